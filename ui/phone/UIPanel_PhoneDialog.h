// What a phone shows over a game: its store, a sign-in. Plain, and gone with the answer.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/paint/UiPainted.h"
#include "ui/widgets/popup/UiPopup.h"

class UIPanel_PhoneDialog : public Node {
    Q_OBJECT
    LOOK(QString, title, SetTitle)
    LOOK(QString, picture, SetPicture)
    LOOK(QString, heading, SetHeading)
    LOOK(QString, text, SetText)
    LOOK(QString, yes, SetYes) // texts of the buttons; one without a text isn't shown
    LOOK(QString, no, SetNo)
    LOOK(bool, asksName, SetAsksName) // with a line to write in
    REF(UiPopup, popup)
    REF(UiButton, agree)
    REF(UiButton, refuse)
    REF(UiField, field)
public:
    std::function<void(bool yes, const QString& name)> onAnswer; // called once
    void Open(const QString& name = {});

    void onCreated() override;

signals:
    void lookChanged();

private:
    bool m_agreed = false;
};
