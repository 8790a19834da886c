// One picture of the guide, made of the album's own pieces, and what it tells.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/words/UiText.h"

class GuideStep : public Node {
    Q_OBJECT
    REF(QQuickItem, picture)
    REF(UiText, words)
public:
    using Node::Node;
    void PopIn(double delay); // does nothing once the step is there

private:
    bool m_isThere = false;
};
