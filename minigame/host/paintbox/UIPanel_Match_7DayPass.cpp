/*
 * Builds one pan for each day of the pass and keeps the pans in step with MatchGameManager, which
 * holds the state. OnInitUI makes the pans, OnShowUI gives them their days and refreshes them, and
 * later changes of the host run Refresh again. A pan answers through two callbacks: a wish to buy
 * goes to the panel's own pay button, and a claim that succeeded sends the brush to that pan.
 */
#include "minigame/host/paintbox/UIPanel_Match_7DayPass.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/paintbox/UI_Match_PassItem.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_Match_7DayPass)

using Localization::Translate;

static MatchGameManager& host() { return MatchGameManager::Instance(); }

void UIPanel_Match_7DayPass::OnInitUI()
{
    UIPanelBase::OnInitUI();
    t_title->SetText(Translate("Match/Pass/Title"));
    t_lives->SetText(QString("+%1").arg(MatchGameManager::passLives));
    t_bought->SetText(Translate("GrowthFund/Yours"));
    for (int day = 1; day <= MatchGameManager::passDays; ++day) {
        auto* pan
            = qobject_cast<UI_Match_PassItem*>(AssetSystem::Instance().Instantiate("UI_Match_PassItem", trans_content));
        pan->setObjectName("day" + QString::number(day));
        // Looks up btn_buy's onClick at the tap, so a purchase begun on a pan takes the same path
        // as one begun on the pay button.
        pan->onBuy = [this] { btn_buy->onClick(); };
        pan->onClaimed = [this, pan] { DipInto(pan); };
        passItemList << pan;
    }
    host().changed.listen(this, &UIPanel_Match_7DayPass::Refresh);
}

Steps UIPanel_Match_7DayPass::OnShowUI()
{
    t_count->SetText(QString::number(host().Pass().All(RewardLadder::Paid).size()));
    // The list counts from 0, the days from 1. SetData() has to come before Refresh(), as
    // RefreshUI() looks everything up by the day stored there.
    for (int i = 0; i < passItemList.size(); ++i)
        passItemList[i]->SetData(i + 1);
    btn_buy->Sell(host().GetBuyPayBack());
    Refresh();
    co_await UIPanelBase::OnShowUI();
    SwingOpen();
    PaintOn();
}

void UIPanel_Match_7DayPass::Refresh()
{
    btn_buy->setVisible(!host().isbuypass());
    t_bought->setVisible(host().isbuypass());
    for (auto* pan : passItemList)
        pan->RefreshUI();
}

// ---- How the box opens, and what the brush does

void UIPanel_Match_7DayPass::SwingOpen()
{
    constexpr double seconds = .45;
    const auto swing = [this, nudge = Nudge::Of(lid)](double share) { // turns the lid on its hinges
        // At share 0 the lid is flat and half its height lower, at 1 it is in its normal pose.
        // OutBack runs a little past 1 before it settles, so the shift is briefly negative.
        nudge->pose.stretch.setY(share);
        nudge->pose.shift.setY((1 - share) * lid->height() / 2);
        nudge->update();
    };
    motion::play(tw::value(seconds, swing, QEasingCurve::OutBack), lid)->begin();
    SwallowTaps(seconds);
}

// Paints the week up to today, and tears off the paper while today's free prize waits.
void UIPanel_Match_7DayPass::PaintOn()
{
    const int day = host().signinDay();
    // On day 3 this runs from 2 to 3: the days before are painted from the start, and only today's
    // stroke is seen to grow.
    const auto stroke = [=, this](double share) {
        progress_day = day - 1 + share;
        emit painting();
    };
    motion::play(tw::value(.6, stroke, QEasingCurve::InOutSine), this)->begin();
    if (host().Pass().Of(day, RewardLadder::Free) == RewardLadder::Ready)
        passItemList[day - 1]->TearOff();
}

void UIPanel_Match_7DayPass::DipInto(const QQuickItem* pan)
{
    const QPointF way = pan->mapToItem(brush->parentItem(), pan->boundingRect().center())
        - brush->boundingRect().center() - brush->position();
    const auto dip = [=, nudge = Nudge::Of(brush)](double share) {
        // The sine goes from 0 to 1 at half time and back to 0, so one run describes both the way
        // to the pan and the way back.
        nudge->shift = way * std::sin(M_PI * share);
        nudge->update();
    };
    motion::play(tw::value(.6, dip, QEasingCurve::InOutSine), brush);
}
