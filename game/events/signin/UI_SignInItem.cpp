/*
 * Shows one day as a drawer with a free prize and up to two for VIPs. SetData gives it the day and
 * the padlock's first state, and RefreshUI then works out from SignInSystem what is taken and
 * which button fits. Claim only asks SignInSystem for the prizes; the new look comes with the next
 * RefreshUI.
 */
#include "game/events/signin/UI_SignInItem.h"
#include "base/LanguageManager.h"
#include "game/events/signin/SignInSystem.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/ObjectAnim.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UI_SignInItem)

using Localization::Translate;

void UI_SignInItem::onCreated()
{
    btn_Claim->SetText(Translate("Obj/SpurLine/Reward/Btn1"));
    btn_Claim->onClick = [this] { Claim(); };
    btn_buy->SetText(Translate("SignIn/Get"));
    btn_buy->onClick = [this] { onBuy(); };
    btn_Lock->onClick = [this] {
        motion::refuse(btn_Lock);
        UiTip::Say(btn_Lock, Translate("SignIn/NotYet", { QString::number(m_day) }));
    };
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, &UI_SignInItem::WriteDay);
}

static void show(SimpleItem* place, const MergeRewardItem& reward, bool isTaken, bool isLocked = false)
{
    // Callers take prizes with value(), so a day with fewer of them passes an empty reward, and
    // its place is hidden.
    if (!reward.IsValidReward())
        return place->setVisible(false);
    place->RefreshItem(reward, { .hasCount = !isTaken && !reward.IsDressNpcSkin(), .showYes = isTaken });
    place->trans_icon->setOpacity(isTaken ? .5 : 1);
    if (!isTaken && !reward.IsCurrency()) // packs of cards tell what is in them, too
        place->m_info->RefreshPrefabName(reward.name, { .isTipUI = true });
    // The padlock hangs over the info dot, but a tap still tells what the prize is.
    place->m_info->setOpacity(!isLocked);
}

void UI_SignInItem::SetData(int day)
{
    m_day = day;
    m_isToday = day == signIn().curDay();
    emit filled();
    WriteDay();
    m_isVip = signIn().IsVip();
    go_lock_vip->setVisible(!m_isVip);
}

void UI_SignInItem::WriteDay()
{
    // The last line of the translation goes into t_day and the lines before it into t_word:
    // "Day\n3" gives "3" and "Day". A text of one line leaves t_word empty. split() returns at
    // least one entry here, so takeLast() has something to take.
    QStringList lines = Translate("Puzzle/7DaysGift/Time", { QString::number(m_day) }).split('\n');
    t_day->SetText(lines.takeLast());
    t_word->SetText(lines.join(' '));
}

void UI_SignInItem::RefreshUI()
{
    const bool isReached = m_day <= signIn().curDay(), isVip = signIn().IsVip();
    const bool isFreeTaken = signIn().ChickClaimPassReward(m_day, true),
               isVipTaken = signIn().ChickClaimPassReward(m_day, false);
    const Rewards velvet = signIn().VipRewards(m_day);
    show(free, signIn().FreeRewards(m_day).value(0), isFreeTaken);
    show(vip1, velvet.value(0), isVipTaken, !isVip);
    show(vip2, velvet.value(1), isVipTaken, !isVip);
    // The padlock falls once, at the first refresh after the purchase: exchange notes VIP, and
    // later calls find it noted. For a player who was VIP at SetData it is hidden already.
    if (isVip && !std::exchange(m_isVip, isVip))
        ObjectAnim::PlayFallOff(go_lock_vip);

    // Just one of the four buttons below is shown. On a reached day with the free prize taken, a
    // player without VIP sees btn_buy; after the purchase the same drawer offers btn_Claim again,
    // for the velvet prizes.
    const bool canClaim = isReached && (!isFreeTaken || (isVip && !isVipTaken));
    btn_Lock->setVisible(!isReached);
    btn_Claim->setVisible(canClaim);
    btn_buy->setVisible(isReached && !canClaim && !isVip);
    btn_Claimed->setVisible(isReached && !canClaim && isVip);
}

void UI_SignInItem::Claim()
{
    // If nothing was claimed, the drawer stays still.
    if (!signIn().TryClaimReward(m_day))
        return;
    const auto jump = [nudge = Nudge::Of(this)](double share) { // the drawer flies open
        nudge->scale = 1 + .05 * std::sin(M_PI * share);
        nudge->update();
    };
    motion::play(tw::value(.3, jump, QEasingCurve::OutSine), this);
}
