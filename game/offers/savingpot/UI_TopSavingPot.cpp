/*
 * Puts the small jar into the strip and keeps it in step with SavingPotManager. SavingPotStrip
 * makes the card and hands out the same one until it is cleared or destroyed. The card reads the
 * value as it is created and again at every DataRefreshAction; RefreshFullAnim() then turns
 * m_value into glass and marks, and ShowIconFlyTween() follows only a rise that passes no mark.
 */
#include "game/offers/savingpot/UI_TopSavingPot.h"
#include "base/AssetSystem.h"
#include "engine/run/Loop.h"
#include "game/board/controller/MergeController.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/ObjectAnim.h"

REGISTER(UI_TopSavingPot)

QList<StripCard*> SavingPotStrip::Cards(QQuickItem* strip)
{
    // The QPointer turns null when the card is destroyed, so a new one is made even if Clear()
    // wasn't called.
    if (!m_jar)
        m_jar = qobject_cast<StripCard*>(AssetSystem::Instance().Instantiate("UI_TopSavingPot", strip));
    return { m_jar };
}

void UI_TopSavingPot::onCreated()
{
    isOrder = false;
    btn_open->onClick = [] { UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_SavingPot", UIShowLayer::Popup)); };
    clockItem->RefreshEndTime(pot().GetEndTime());
    m_value = pot().GetPotValue();
    RefreshFullAnim();
    SavingPotManager::Instance().DataRefreshAction.listen(this, [this] {
        // exchange() returns the old number and stores the new one: 120 before 121 is more. A
        // purchase also sends the signal but leaves the value as it is, so nothing flies. couldBuy
        // must be read before RefreshFullAnim() overwrites m_canBuy.
        const bool couldBuy = m_canBuy, hasMore = std::exchange(m_value, pot().GetPotValue()) < pot().GetPotValue();
        RefreshFullAnim();
        if (hasMore && couldBuy == m_canBuy && !m_isFull) // otherwise the panel opens, and nothing may fly over it
            ShowIconFlyTween();
    });
}

void UI_TopSavingPot::RefreshFullAnim()
{
    m_canBuy = m_value >= SavingPotManager::CanBuyValue;
    m_isFull = m_value >= SavingPotManager::PotMaxValue;
    glass->Show(pot().m_openType(), m_value);
    emit refreshed();
}

// If the player taps fast, one icon flies after the other, not a swarm.
void UI_TopSavingPot::ShowIconFlyTween()
{
    constexpr double pause = .8;
    const double now = loop().unscaledTime;
    const auto* board = MergeController::CurrentController();
    const bool isGems = pot().m_openType() == PotType::Gems;
    const auto* counter = FlyTargets::Instance().gems.get();
    const QPointF to = FlyTargets::MiddleOf(glass);
    // A flight that can't start is dropped, not put off: after one at 10.0 seconds a call at 10.5
    // does nothing. Only the starting point that this kind of jar needs has to exist, the counter
    // for gems or the board for energy.
    if (now - m_lastFlight < pause || !UISystem::Instance().IsFirstUI("UIPanel_Merge")
        || !(isGems ? !!counter : !!board) || !stage().canvas->contains(to)) // the jar may be behind the orders
        return;
    m_lastFlight = now;
    const QPointF from = isGems ? FlyTargets::MiddleOf(counter) : board->CanvasCenterOf(BoardRules::LastProducer());
    // The callback may outlive the card, so it holds the button by QPointer.
    GameManager::Instance().PlayTweenRewardFly(
        isGems ? "Icon_Reward_Gems" : "Icon_Reward_Energy", 1, to, from, [jar = QPointer(btn_open.get())] {
            if (jar)
                ObjectAnim::PlayGrabbed(jar);
        });
}
