// The phone's strip of adverts at the foot of the home screen. The screen makes room for it by ScreenInsets.foot, but
// only while the screen comes or something covers it: otherwise buttons would move under the finger. While something
// covers the screen, the advert itself is hidden.
#pragma once
#include "engine/scene/Node.h"

class FootAdvert : public Behaviour {
    Q_OBJECT
public:
    void onEnabled() override;
    void onDisabled() override;

private:
    void Cover(bool covered);
    void MakeRoom(bool room);
    void Show(bool on);

    bool m_hasRoom = false, m_isShown = false;
};
