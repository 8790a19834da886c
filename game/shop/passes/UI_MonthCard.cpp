/*
 * Shows one ticket, the week's or the month's, either as an offer or as a card to punch. Now()
 * gathers what the look depends on, and m_shown keeps what is on screen; onTick() compares the two
 * and calls RefreshState() when they differ. So a purchase, a new day or the arrival of the
 * server's time needs no signal of its own. Receive() is the exception: it delays that refresh
 * until the punch lands.
 */
#include "game/shop/passes/UI_MonthCard.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/scene/Scene.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shop/passes/CardManager.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/UiPart.h"

REGISTER(UI_MonthCard)

using Localization::Translate;

CardManager& UI_MonthCard::Card() const
{
    if (m_isForWeek)
        return WeekCardManager::Instance();
    return MonthCardManager::Instance();
}

void UI_MonthCard::onCreated()
{
    btn_receive->onClick = [this] { Receive(); };
    motion::turn(go_waiting);
}

void UI_MonthCard::onEnabled()
{
    // Asks for the server's time without waiting for an answer. When it comes, isTimeKnown differs
    // from m_shown and onTick() refreshes the ticket.
    if (!TimeManager::IsGetServerUtcSuccess())
        TimeManager::TryExcuteWithServerUtc({});
    if (!m_shown) // if the ticket was shown before, onTick() sees what has changed
        Refresh();
}

UI_MonthCard::State UI_MonthCard::Now() const
{
    const auto& card = Card();
    return { TimeManager::IsGetServerUtcSuccess(), card.IsBought(), card.CanReceive(), card.DaysLeft() };
}

// Notices a new day, the ticket's end or a delivery. After a purchase, the ticket waits until the prizes were shown.
void UI_MonthCard::onTick(double)
{
    // While the punch is moving, canReceive has already changed; without this check the hole would
    // turn dark before the punch reaches it. An empty m_shown never equals Now(), so it leads to a
    // refresh as well.
    if (m_punch || Now() == m_shown)
        return;
    auto& panels = UISystem::Instance();
    if (!panels.HasInShowingUI() && !panels.TryGetUIOnlyOpen("UIPanel_ShowRewards"))
        RefreshState();
}

void UI_MonthCard::Refresh()
{
    RefreshText();
    RefreshState();
}

void UI_MonthCard::RefreshText()
{
    const auto show = [](const Rewards& rewards, UiPlate* gems, UiPlate* energy) {
        // Each list has a single plate for gems and one for the rest, so a second reward of the
        // same sort would overwrite the first one's count.
        for (const auto& reward : rewards)
            (reward.IsRewardGems() ? gems : energy)->SetText(reward.ShowRewardCountTxt());
    };
    show(Card().ImmRewardList(), t_immediate_gemsCount, t_immediate_energyCount);
    show(Card().DailyRewardList(), t_dailycollection_gemsCount, t_dailycollection_energyCount);
    text_title->SetText(Translate("Obj/Name/" + Card().ItemKey()));
    t_immediate_title->SetText(Translate("Obj/Chain/MonthDescribe3"));
    t_everyDay_title->SetText(Translate("Obj/Chain/MonthDescribe2"));
    t_dailycollection_title->SetText(Translate("Ferry/Delivery"));
    btn_receive->SetText(Translate("Obj/SpurLine/Reward/Btn1"));
}

void UI_MonthCard::RefreshState()
{
    const auto& card = Card();
    // At the first showing, before equals now. A ticket that was bought earlier therefore neither
    // jumps nor swallows taps.
    const State now = Now(), before = m_shown.value_or(now);
    m_shown = now;
    if (now != before)
        SwallowTaps(.3); // the button below the finger is another one now
    holes->SetDays(card.Days());
    holes->SetPunched(card.Punched());
    holes->SetDue(now.canReceive);
    // The order matters: daysLeft means something only for a bought ticket, so that case is
    // settled first. What remains at the end is 0, the morning on which the ticket runs out.
    text_days->SetText(!now.isBought ? Translate("Ferry/Days", { QString::number(card.Days()) })
            : now.daysLeft > 1       ? Translate("Ferry/DaysLeft", { QString::number(now.daysLeft) })
            : now.daysLeft == 1      ? Translate("Ferry/DayLeft")
                                     : Translate("Ferry/LastDay"));
    trans_buyPage->setVisible(!now.isBought);
    trans_signInPage->setVisible(now.isBought);
    btn_buy->Sell(card.Pack());
    // Without the server's time nobody can tell whether a ticket is valid, so neither the buy
    // button nor the received mark is shown, and go_waiting takes their place.
    btn_buy->setVisible(now.isTimeKnown && !now.isBought);
    btn_receive->setVisible(now.canReceive);
    go_received->setVisible(now.isTimeKnown && now.isBought && !now.canReceive);
    t_received->SetText(Translate(now.daysLeft > 0 ? "Ferry/Tomorrow" : "Obj/SpurLine/Reward/Btn2"));
    go_waiting->setVisible(!now.isTimeKnown);
    if (now.isBought && !before.isBought)
        Jump();
}

void UI_MonthCard::Jump()
{
    const auto step = [nudge = Nudge::Of(this)](double share) {
        // Half a sine wave: up by 60 in the middle and back to 0 at the end, so the ticket lands
        // where it was.
        nudge->shift.setY(-60 * std::sin(M_PI * share));
        nudge->update();
    };
    motion::play(tw::value(.4, step, QEasingCurve::OutSine), this);
}

// The prizes belong to the player from the tap on. The punch comes down on today's hole afterwards.
void UI_MonthCard::Receive()
{
    if (m_punch)
        return;
    Card().ReceiveToday(FlyTargets::MiddleOf(btn_receive));
    // No punch is made then, so onTick() isn't held up and shows the collected gift by itself.
    if (holes->punched() >= holes->days()) // the ticket has one more morning than holes
        return;
    // holes still has the count from before the gift, which is the index of today's hole: with 12
    // punched, it is hole 12, the one that reads 13.
    const QRectF hole = holes->HoleOf(holes->punched());
    m_punch = new UiPart(holes);
    m_punch->setSize(hole.size());
    m_punch->setPosition(hole.topLeft());
    m_punch->Show(KnobLook(palette().steel, hole.width() * .4));
    m_punch->setScale(3);
    const auto story = tw::sequence();
    // The punch falls from three times its size in .16 seconds. RefreshState() runs at the moment
    // of contact, so the hole turns dark beneath it, and then the punch lifts and fades.
    story->append(tw::scale(m_punch, 1, .16, QEasingCurve::InQuad))
        .call([this] { RefreshState(); })
        .append(tw::scale(m_punch, 1.6, .14))
        .join(tw::fade(m_punch, 0, .14));
    motion::play(story, m_punch)->killed = [punch = m_punch] { destroyItem(punch); };
}
