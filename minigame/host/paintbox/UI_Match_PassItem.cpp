/*
 * Shows one day of the pass and works out its state: still papered, ready to claim, waiting for a
 * purchase, or done. SetData ties the pan to a day, and RefreshUI then derives everything else
 * from the host, so it can run after any change. The host grants the prizes; the pan's owner hears
 * of claims and wishes to buy through onClaimed and onBuy, which must be set before the player can
 * tap.
 */
#include "minigame/host/paintbox/UI_Match_PassItem.h"
#include "base/LanguageManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "minigame/host/MatchGameManager.h"
#include "ui/widgets/motion/ObjectAnim.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UI_Match_PassItem)

using Localization::Translate;
using enum RewardLadder::Side;

void UI_Match_PassItem::onCreated()
{
    btn_Claim->SetText(Translate("Match/Pass/Claim"));
    btn_Claim->onClick = [this] { Claim(); };
    btn_buy->SetText(Translate("SignIn/Get"));
    // The panel sets onBuy after it has instantiated the pan, so the lambda reads it at the tap
    // instead of copying it here.
    btn_buy->onClick = [this] { onBuy(); };
    btn_Lock->onClick = [this] {
        motion::refuse(btn_Lock);
        UiTip::Say(btn_Lock, Translate("Match/Pass/NotYet", { QString::number(m_pos) }));
    };
    t_maker->SetText(Translate("Match/Pass/Maker"));
    t_label->SetText(Translate("Match/Pass/Label"));
    for (auto* prize : { vip1.data(), vip2.data() })
        prize->t_count->SetEdge(palette().berry.edge);
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, &UI_Match_PassItem::WriteDay);
}

void UI_Match_PassItem::SetData(int pos)
{
    const auto& host = MatchGameManager::Instance();
    m_pos = pos;
    m_isToday = pos == host.signinDay();
    emit filled();
    WriteDay();
    t_day->SetEdge(PaintBoxPart::ColourOf(pos).edge);
    // Remembers the purchase as the pan last showed it. If the pass is already bought, the lock is
    // hidden at once and RefreshUI() has no fall to play.
    m_isBought = host.isbuypass();
    go_lock_vip->setVisible(!m_isBought);
}

void UI_Match_PassItem::WriteDay()
{
    t_day->SetText(Translate("Puzzle/7DaysGift/Time", { QString::number(m_pos) }).replace('\n', ' '));
}

static void showPrize(SimpleItem* place, const MergeRewardItem& reward, bool isTaken)
{
    if (!reward.IsValidReward())
        return place->setVisible(false);
    place->RefreshItem(reward, { .hasInfo = !isTaken, .hasCount = !isTaken, .showYes = isTaken });
    place->trans_icon->setOpacity(isTaken ? .45 : 1);
}

void UI_Match_PassItem::RefreshUI()
{
    const auto& host = MatchGameManager::Instance();
    const auto& ladder = host.Pass();
    const auto rewards = ladder.steps.value(m_pos - 1).rewards;
    const auto isTaken = [&](auto side) { return ladder.Of(m_pos, side) == RewardLadder::Taken; };
    showPrize(free, rewards[Free].value(0), isTaken(Free));
    showPrize(vip1, rewards[Paid].value(0), isTaken(Paid));
    showPrize(vip2, rewards[Paid].value(1), isTaken(Paid));
    // The exchange runs only once the pass is bought, and returns false just the first time: the
    // lock falls once. It also brings m_isBought up to date for the lines below.
    if (host.isbuypass() && !std::exchange(m_isBought, true))
        ObjectAnim::PlayFallOff(go_lock_vip);

    const auto ready = ladder.AllReady(Free) + ladder.AllReady(Paid);
    const bool isReached = m_pos <= host.signinDay(), canClaim = ready.contains(m_pos);
    // A reached day with nothing to claim is done only for who has the pass. Without it, the same
    // pan shows btn_buy instead.
    const bool isDone = isReached && !canClaim && m_isBought;
    btn_Lock->setVisible(!isReached);
    btn_Claim->setVisible(canClaim);
    // canClaim is tested first because the maximum of an empty list is undefined. With prizes
    // ready on days 2 and 4, only pan 4 pulses.
    btn_Claim->SetPulse(canClaim && m_pos == std::ranges::max(ready)); // of all days with a prize, only the latest
    btn_buy->setVisible(isReached && !canClaim && !m_isBought);
    btn_Claimed->setVisible(isDone);
    pan->SetIsEmpty(isDone);
}

void UI_Match_PassItem::TearOff()
{
    // RefreshUI() has already hidden the paper of a day that is reached, so it has to come back
    // before it can fall.
    btn_Lock->setVisible(true);
    ObjectAnim::PlayFallOff(btn_Lock);
}

void UI_Match_PassItem::Claim()
{
    if (MatchGameManager::Instance().TryClaimPassReward(m_pos, FlyTargets::MiddleOf(this)))
        onClaimed();
}
