// The frame of every dialog. It darkens the screen and takes all touches there, comes and goes, and while it moves
// nothing on it can be tapped, so that no button works twice.
//
//   UiPopup { id: popup; title: "Level complete!"; hero: "1f381"; prizes: [coins, gems]
//       UiText { text: "The market square is open again!" }
//       Row { UiPlate { id: coins; … } UiPlate { id: gems; … } }
//       buttons: [ UiButton { id: collect; text: "Collect" } ] }
//
//   collect->onClick = [this] { popup->Close(); };
#pragma once
#include "engine/run/Steps.h"
#include "engine/scene/Touch.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/paint/UiPainted.h"

class UiPopup : public TouchItem {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().coral) // the ribbon's colour
    LOOK(QString, title, SetTitle)
    LOOK(QString, hero, SetHero) // a large picture above, in a shine; empty: none
    LOOK(bool, closable, SetClosable, true)
    REF(QQuickItem, veil)
    REF(QQuickItem, panel)
    REF(UiButton, close)
    REF_OPT(QQuickItem, behind) // the covered screen, as large as the canvas: one picture while the popup moves
    Q_PROPERTY(QList<QQuickItem*> prizes MEMBER prizes) // come one after the other, once the panel stands
public:
    QList<QQuickItem*> prizes;
    std::function<void()> onClosed; // called when the popup is gone

    void Open();
    void Close();
    bool isOpen() const { return m_open; } // until Close()

    void onCreated() override;
    void onDisabled() override;

signals:
    void lookChanged();

private:
    void Play(Steps (UiPopup::*motion)());
    Steps Come();
    Steps Go();
    void SetMoving(bool moving);
    RunPtr m_motion;
    bool m_open = false;
};
