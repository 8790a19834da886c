#include "game/menu/pages/DailyGoItem.h"
#include "base/Localization.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/events/daily/DailyItem.h"
#include "game/events/daily/UI_Panel_Daily.h"
#include "game/shell/tips/UIPanel_ShowText.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/ObjectAnim.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(DailyGoItem)

using Localization::Translate;

static const DailyActiveSystem& daily() { return DailyActiveSystem::Instance(); }

void DailyGoItem::onCreated()
{
    btn_enter->onClick = UI_Panel_Daily::EnterBoard;
    btn_desc->onClick = [] {
        const QString words = Translate(DailyDefinition::DescriptionOf(daily().Daily_Type()));
        UISystem::Instance().ShowUI(
            UIPanelData_ShowText(words + "\n\n" + Translate("Obj/DailyEvent/Rules"), UIShowLayer::Popup));
    };
}

void DailyGoItem::Init()
{
    const MergeLevelType board = daily().Daily_Type();
    place->SetBoard(int(board));
    host->setSource(DailyDefinition::HostOf(board));
    text_title->SetText(DailyDefinition::TitleOf(board));
    text_desc->SetText(Translate("Obj/Host/" + GetName(board)));
    btn_enter->SetText(Translate("Obj/Dungeon/ButtonText2"));
    DailyItem::Fill(rewardRoot, daily().ItemRewardList(), board);
    text_countDown->over = Translate("Obj/DailyEvent/Late");
    text_countDown->RefreshEndTime(daily().End());
}

void DailyGoItem::RollOut()
{
    const auto show = [nudge = Nudge::Of(awning), high = awning->height()](double share) {
        nudge->pose = { .stretch { 1, share }, .shift { 0, (share - 1) * high / 2 } }; // from its upper edge
        nudge->update();
    };
    show(.1);
    const auto roll = motion::play(tw::value(.32, show, QEasingCurve::OutBack), awning);
    roll->delay = .2; // the page is still on its way
    roll->completed = [this] { ObjectAnim::PlayGrabbed(host); };
}
