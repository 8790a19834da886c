/*
 * Fills both sides of the hanger and moves it by two numbers, m_swing and m_turned, whose changes
 * are announced with moved(). It opens on the back if the advert-free days are already running,
 * and otherwise turns over when the purchase calls back.
 */
#include "game/shop/passes/UIPanel_ADGift.h"
#include "base/Localization.h"
#include "game/shop/passes/ADGift.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_ADGift)

using Localization::Translate;

Steps UIPanel_ADGift::OnShowUI()
{
    m_turned = ADGift::Now() == ADGift::Running;
    emit moved();
    RefreshUIData();
    co_await UIPanelBase::OnShowUI();
    Swing();
}

void UIPanel_ADGift::RefreshUIData()
{
    text_title->SetText(Translate("Obj/Shop/SkipAD"));
    text_des->SetText(Translate("Obj/Shop/SkipADDesc"));
    text_free->SetText(Translate("Obj/Shop/SkipAD/Gifts"));
    text_story->SetText(Translate("Obj/Shop/SkipAD/Story"));
    btn_buyAD->Sell(ADGift::Pack(), [this] { TurnOver(); });
    text_thanks->SetText(Translate("Obj/Shop/SkipAD/Thanks"));
    clock->RefreshEndTime(ADGift::EndOfState());
}

void UIPanel_ADGift::Swing()
{
    constexpr double degrees = 3, seconds = 2.4, swings = 2.5;
    const auto show = [this](double share) {
        // The squared factor lets the swing die away: about 2.4 degrees at a tenth of the time,
        // and exactly 0 at the end.
        m_swing = degrees * std::sin(share * swings * 2 * M_PI) * (1 - share) * (1 - share);
        emit moved();
    };
    motion::play(tw::value(seconds, show, QEasingCurve::Linear), this);
}

void UIPanel_ADGift::TurnOver()
{
    // Must come before the turn, so that the clock on the back already has the new end when it
    // comes into view.
    RefreshUIData();
    const auto show = [this](double share) {
        m_turned = share;
        emit moved();
    };
    motion::play(tw::value(.5, show, QEasingCurve::InOutSine), this)->completed = [this] { Swing(); };
}
