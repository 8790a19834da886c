/*
 * Sells the month's pass. Refresh fills in what depends on the month and on whether the pass is
 * paid. It runs when the panel shows, when the pass system signals refreshed, and from onTick when
 * the right to buy changes. A purchase leads to Sold, which notes whether the current pass is now
 * paid and closes the panel after a flash. HideTween reads that note and, if it is set, lets the
 * gifts fly off while the panel goes.
 */
#include "game/seasons/pass/panels/UIPanel_BuyBattlePass.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_BuyBattlePass)

using Localization::Translate;

static BattlePassSystem& pass() { return BattlePassSystem::Instance(); }

void UIPanel_BuyBattlePass::OnInitUI()
{
    MonthPanel::OnInitUI();
    lbl_rewardDesc1->SetText(Translate("BP/Perk/Gifts"));
    lbl_rewardDesc2->SetText(Translate("BP/Perk/Energy"));
    lbl_rewardDesc3->SetText(Translate("BP/Perk/Name"));
    t_energy->SetText(QString::number(Currencies::mostEnergyWithPass));
    lbl_tip->SetText(Translate("BP/Buy/Tip"));
    t_yours->SetText(Translate("Obj/Chain/PaidButton"));
    lbl_CD->over = "0";
    globe->onClick = [this] { Shake(); };
    pass().refreshed.listen(this, &UIPanel_BuyBattlePass::Refresh);
}

Steps UIPanel_BuyBattlePass::OnShowUI()
{
    t_name->SetText(PlayerData::Instance().GetLocalPlayerName());
    Refresh();
    co_await MonthPanel::OnShowUI();
    SetDown();
}

void UIPanel_BuyBattlePass::onTick(double)
{
    // Refresh stores the new answer in m_isOnSale, so a change causes one refresh and not one in
    // each tick.
    if (m_isOnSale != pass().CanBuy()) // the month is over
        Refresh();
}

static bool hasGoldenGift(const BattlePassDefinition& stage)
{
    return pass().RewardOf(stage.stage, RewardLadder::Paid).IsValidReward();
}

void UIPanel_BuyBattlePass::Refresh() // called again when the next month begins meanwhile
{
    Dress(pass().GetBPAssetData());
    lbl_title->SetText(pass().GetBattlePassTitle());
    t_gifts->SetText(QString::number(std::ranges::count_if(BattlePassDefinition::All(), hasGoldenGift)));
    lbl_CD->RefreshEndTime(pass().TryGetCurrentMonthFinishDate());
    btn_Buy->Sell(pass().Pack(), [this] { Sold(); });

    m_isOnSale = pass().CanBuy();
    // The reason is chosen even while the button works. With the server's time known it is the
    // text for a month that is over, otherwise the other one.
    btn_Buy->whyNot = Translate(TimeManager::IsGetServerUtcSuccess() ? "BP/Buy/Over" : "Obj/Chain/WatchVideo_Text6");
    btn_Buy->setVisible(!pass().IsPay());
    btn_Buy->SetDisabled(!m_isOnSale);
    btn_Buy->SetPulse(m_isOnSale);
    yours->setVisible(pass().IsPay());
}

// Moves the globe for half a second along a path given as a function of share, which ends at 1. A
// move that still runs is killed first, or two of them would write the same pose. The path is a
// plain function pointer, so its lambda can't capture anything.
static tw::PlayPtr shove(QQuickItem* globe, QEasingCurve ease, QPointF (*way)(double share))
{
    const auto show = [nudge = Nudge::Of(globe), way](double share) {
        nudge->pose = { .shift = way(share) };
        nudge->update();
    };
    tw::kill(globe);
    return motion::play(tw::value(.5, show, ease), globe);
}

void UIPanel_BuyBattlePass::SetDown()
{
    // Starts 70 above the resting place (share 0) and ends on it (share 1).
    const auto drop = [](double share) { return QPointF(0, -70 * (1 - share)); };
    shove(globe, QEasingCurve::OutBounce, drop)->completed = [this] { Shake(); };
}

void UIPanel_BuyBattlePass::Shake()
{
    gifts->Shake();
    AudioManager::PlayEffect(&AudioClipSO::cardPackShake);
    // Three full swings that die away: at share 1/12 the globe is 22 * 11/12, about 20, to the
    // side, and at share 1 it is back at 0.
    shove(globe, QEasingCurve::Linear,
        [](double share) { return QPointF(22 * (1 - share) * std::sin(6 * M_PI * share), 0); });
}

// The plate with the new owner's name flashes. Then all that was in the globe flies to the pass behind.
void UIPanel_BuyBattlePass::Sold()
{
    m_isSold = pass().IsPay(); // if not, the purchase came late, and is for the next month
    const auto flare = tw::sequence();
    flare->append(tw::fade(flash, 1, .12)).append(tw::fade(flash, 0, .4)).call([this] { Close(); });
    motion::play(flare, flash);
}

Steps UIPanel_BuyBattlePass::HideTween()
{
    double flight = 0;
    if (m_isSold) {
        // Taken before the gifts change their parent, while the old mapping still holds. An item
        // scales about its middle, so the middle is mapped and then subtracted: mapped to (500,
        // 600) with a middle of (100, 100), it gives the position (400, 500).
        const QPointF middle = gifts->boundingRect().center(), place = mapFromItem(gifts, middle) - middle;
        gifts->setScale(mainGroup->scale());
        gifts->setParentItem(this); // the gifts stay while the panel goes
        gifts->setPosition(place);
        constexpr QPointF goldenSide(840, 840); // on the panel of the pass, which lies behind
        flight = gifts->FlyTo(gifts->mapFromItem(mainGroup, goldenSide));
    }
    co_await MonthPanel::HideTween();
    // The flight began before the panel's own tween, so waiting its full length here lets it end
    // before the hiding does. Without a sale, flight is 0.
    co_await WaitSeconds { flight, true };
}
