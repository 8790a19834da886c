#include "game/shell/GameManager.h"
#include "engine/AppPause.h"
#include "game/shell/wallet/Currencies.h"

void GameManager::onCreated()
{
    appPause().changed.listen(this, [this](bool pause) { paused(pause); });
}

void GameManager::onLate(double seconds)
{
    OwedRewards::Instance().GiveLeftOver();
    m_sinceTick += seconds;
    if (m_sinceTick < 1)
        return;
    m_sinceTick -= 1; // a long frame is made up for, one tick a frame
    Currencies::Instance().RefreshEnergyValue();
    UpdateEnergyCountDownEvent();
}
