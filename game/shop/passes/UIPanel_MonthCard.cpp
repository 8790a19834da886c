#include "game/shop/passes/UIPanel_MonthCard.h"
#include "base/Localization.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_MonthCard)

Steps UIPanel_MonthCard::OnShowUI()
{
    text_title->SetText(Localization::Translate("Ferry/Title"));
    const double berth = ferry->x();
    ferry->setX(berth + ferry->width());
    motion::play(tw::x(ferry, berth, .6, QEasingCurve::OutCubic), ferry);
    co_await UIPanelBase::OnShowUI();
}
