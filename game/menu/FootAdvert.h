// The phone's strip of adverts at the foot of the home screen. The screen makes room for it by ScreenInsets.foot, and only
// where no finger is on its way: while the screen comes, or something covers it. The advert itself leaves whatever covers the
// screen alone.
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
