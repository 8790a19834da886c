// The guide's speech: her picture, her name and a few words.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/words/UiText.h"

class UI_TutorDialog : public Node {
    Q_OBJECT
    REF(UiText, nameText)
    REF(UiText, dialogText)
public:
    using Node::Node;
    void Say(const QString& key); // empty: hides the speech

private:
    QString m_key;
};
