// What the edges of the screen take from the game, in canvas units: the notch above; at the foot its round corners and
// the banner of an advert. A template that binds to it follows every change:
//
//   UiCard { anchors { bottom: parent.bottom; bottomMargin: 20 + ScreenInsets.foot } }
//
// What stands in a UI_NotchAdapter or UI_BottomAdapter keeps clear of them by itself.
#pragma once
#include "engine/scene/Stage.h"
#include "engine/wiring/Single.h"

class ScreenInsets : public QObject {
    Q_OBJECT
    Q_PROPERTY(double notch READ MNotchAdaptY_ NOTIFY changed)
    Q_PROPERTY(double foot READ Foot NOTIFY changed)
    Q_PROPERTY(double banner READ BottomAdaptY_ NOTIFY changed) // the height of the advert's banner alone
public:
    static ScreenInsets& Instance();
    ScreenInsets();

    double MNotchAdaptY_() const { return stage().safeArea().top(); }
    double BottomAdaptY_() const { return m_banner / stage().scale(); }
    double Foot() const { return BottomAdaptY_() + stage().safeArea().bottom(); }
    void SetBanner(double windowPixels); // the banner's height; 0: none is shown

signals:
    void changed();

private:
    double m_banner = 0;
};
