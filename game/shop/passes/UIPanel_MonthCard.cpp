/*
 * Brings the ferry in from the side while the panel opens, and remembers the server's date of the
 * last opening so that WasShownToday() can answer without a panel.
 */
#include "game/shop/passes/UIPanel_MonthCard.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_MonthCard)

static constexpr auto lastShown = "monthCardPop";

bool UIPanel_MonthCard::WasShownToday()
{
    return ExtensionTool::IsDateToday(SaveUtils::GetDate(lastShown), TimeManager::ServerUtcNow());
}

Steps UIPanel_MonthCard::OnShowUI()
{
    SaveUtils::SetDate(lastShown, TimeManager::ServerUtcNow());
    text_title->SetText(Localization::Translate("Ferry/Title"));
    // The shift runs from the ferry's full width down to 0, its resting place.
    const auto sail = [nudge = Nudge::Of(ferry), from = ferry->width()](double share) {
        nudge->shift.setX(from * (1 - share));
        nudge->update();
    };
    motion::play(tw::value(.6, sail, QEasingCurve::OutCubic), ferry)->begin();
    co_await UIPanelBase::OnShowUI();
}
