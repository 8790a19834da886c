#include "game/shell/GameManager.h"
#include "base/SaveUtils.h"
#include "engine/run/AppPause.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "game/shell/wallet/Currencies.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QKeyEvent>

static constexpr auto onlineKey = "total_online_second";

GameManager& GameManager::Instance() { return service<GameManager>(); }

void GameManager::onCreated()
{
    appPause().changed.listen(this, &GameManager::Pause);
    stage().window.installEventFilter(this);
    m_countedUntil = loop().unscaledTime;
}

void GameManager::onLate(double seconds)
{
    OwedRewards::Instance().GiveLeftOver();
    m_sinceTick += seconds;
    if (m_sinceTick < 1)
        return;
    m_sinceTick -= 1; // what is left over stays: after a long frame, the next ones tick until it is made up for
    Currencies::Instance().RefreshEnergyValue();
    UpdateEnergyCountDownEvent();
}

bool GameManager::eventFilter(QObject*, QEvent* event)
{
    if (event->type() != QEvent::KeyPress)
        return false;
    const auto& key = static_cast<QKeyEvent&>(*event);
    const bool isBack = key.key() == Qt::Key_Escape || key.key() == Qt::Key_Back;
    if (isBack && !key.isAutoRepeat())
        guard("the back key", AskToLeave);
    return isBack; // true for a key held down, too, or the phone would close the game by itself
}

// The back key goes to the panel in front, and most do nothing with it. If none is open, the game asks whether the
// player wants to leave. During a lesson or an advert the key does nothing.
void GameManager::AskToLeave()
{
    auto& panels = UISystem::Instance();
    if (appPause().isOn() || UI_TutorManager::Instance().IsBinding())
        return;
    if (panels.HasUIInShow())
        panels.PressBack();
    else
        panels.ShowUI(UIPanelDataBase("UIPanel_ExitGame", UIShowLayer::Top));
}

void GameManager::Pause(bool pause)
{
    if (pause)
        GetOnlineSeconds();
    else
        m_countedUntil = loop().unscaledTime;
    paused(pause);
    if (pause)
        Currencies::Instance().TrickEnergy();
}

// Reads the saved sum each time: at the first pause, nothing saved may have been readable yet.
qint64 GameManager::GetOnlineSeconds()
{
    const double now = loop().unscaledTime;
    const qint64 seconds = SaveUtils::GetLong(onlineKey) + qint64(now - std::exchange(m_countedUntil, now));
    SaveUtils::SetLong(onlineKey, seconds);
    return seconds;
}
