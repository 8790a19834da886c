/*
 * Shows the jar that stands there now and follows it while it fills. OnShowUI() first settles
 * m_type, because the words, colours and picture in RefreshValue() and the answer of IsOnOffer()
 * go by it. After that DataRefreshAction runs RefreshValue() again, which reads the value afresh
 * and sets glass, bar, texts and button together. HideTween() lets a bought jar pour out before
 * the usual closing.
 */
#include "game/offers/savingpot/UIPanel_SavingPot.h"
#include "base/Localization.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_SavingPot)

using Localization::Translate;

void UIPanel_SavingPot::OnInitUI()
{
    OfferPanel::OnInitUI();
    btn_tutor->onClick
        = [] { UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_SavingPot_tutor", UIShowLayer::Popup)); };
    pot().DataRefreshAction.listen(this, &UIPanel_SavingPot::RefreshValue);
}

bool UIPanel_SavingPot::IsOnOffer() const
{
    // A bought jar is no longer open, so without m_isPouring the offer would count as over while
    // the jar still pours out. A jar of the other kind that has taken its place doesn't count
    // either.
    return m_isPouring || (pot().IsOpenSavingPot() && pot().m_openType() == m_type);
}

Steps UIPanel_SavingPot::OnShowUI()
{
    m_type = pot().m_openType();
    t_Title->SetText(Translate("SavingPot_Title"));
    clockitem->RefreshEndTime(pot().GetEndTime());
    RefreshValue();
    co_await OfferPanel::OnShowUI();
    constexpr double height = 60; // the jar falls from this height onto the shelf
    // y is read once, as the jar's resting place: at t = 0 the jar is at y - 60, at t = 1 back at
    // y.
    motion::play(tw::value(
                     .6, [this, y = jar->y()](double t) { jar->setY(y - height * (1 - t)); }, QEasingCurve::OutBounce),
        jar);
}

// If the jar was bought, the lid comes off, and everything pours out.
Steps UIPanel_SavingPot::HideTween()
{
    if (pot().IsBought()) {
        m_isPouring = true;
        // The flag falls at the end of this block, before OfferPanel::HideTween() begins, and also
        // if the coroutine is dropped during the wait.
        const auto over = qScopeGuard([this] { m_isPouring = false; });
        constexpr double seconds = .3;
        const auto leap = tw::sequence();
        leap->append(tw::move(lid, lid->position() + QPointF(330, -420), seconds))
            .join(tw::turn(lid, 70, seconds))
            .join(tw::fade(lid, 0, seconds, QEasingCurve::InQuad));
        motion::play(leap, lid);
        spill->play(14);
        co_await WaitSeconds { seconds, true };
    }
    co_await OfferPanel::HideTween();
}

void UIPanel_SavingPot::RefreshValue()
{
    constexpr int enough = SavingPotManager::CanBuyValue, full = SavingPotManager::PotMaxValue;
    const bool isGems = m_type == PotType::Gems;
    const int value = pot().GetPotValue();
    const auto counted = [&](int number) { return PotGlass::Counted(m_type, number); };
    m_content = PotGlass::PictureOf(m_type);
    m_canBuy = value >= enough;
    m_isFull = value >= full;
    emit refreshed();
    glass->Show(m_type, value);
    t_MyCount->SetText(QString::number(value));
    t_MyCount->SetRamp(isGems ? palette().blue : palette().honey);
    progress_value->SetRamp(t_MyCount->ramp());
    // 150 of 300 gives .5. Without the cast whole numbers would be divided, and the bar would stay
    // at 0 until the jar is full.
    progress_value->SetValue(double(value) / full);
    t_Count1->SetText(QString::number(enough));
    t_Count2->SetText(QString::number(full));
    go_full->SetText(Translate("SavingPot_Tag"));
    const QString invitation = Translate("SavingPot_Desc5");
    // The order of the tests matters: 0 explains the rate, 1 to 199 names the mark to reach, 300
    // says full, and what is left, 200 to 299, invites to buy.
    t_Desc->SetText(!value
            ? Translate(isGems ? "SavingPot_Gems_Desc" : "SavingPot_Energy_Desc", { counted(pot().Rate()) })
            : !m_canBuy ? Translate("SavingPot_Desc3", { counted(value), QString::number(enough) })
            : m_isFull  ? Translate("SavingPot_Full", { counted(value) })
                        : Translate("{0} {1}", { Translate("SavingPot_Desc4", { counted(value) }), invitation }));
    // The pack carries the value of this moment, so the button needs a new one at every refresh.
    btn_Buy->Sell(pot().Pack());
    btn_Buy->SetSub(m_canBuy ? Translate("SavingPot_All", { counted(value) }) : QString());
    btn_Buy->SetDisabled(!m_canBuy);
    btn_Buy->SetPulse(m_canBuy);
    btn_Buy->whyNot = Translate("SavingPot_NotYet", { counted(enough) });
}
