#include "game/menu/pages/DailyGoItem.h"
#include "base/Localization.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/events/daily/UI_Panel_Daily.h"

REGISTER(DailyGoItem)

using Localization::Translate;

void DailyGoItem::Show(MergeLevelType board)
{
    const auto& daily = DailyActiveSystem::Instance();
    Fill(board, daily.ItemRewardList());
    text_countDown->over = Translate("Obj/DailyEvent/Late");
    text_countDown->RefreshEndTime(daily.End());
}

QString DailyGoItem::Description() const
{
    return Translate(
        "{0}\n\n{1}", { Translate(DailyDefinition::DescriptionOf(m_board)), Translate("Obj/DailyEvent/Rules") });
}

bool DailyGoItem::Enter() { return UI_Panel_Daily::EnterBoard(); }
