#include "game/events/daily/UI_Panel_Daily.h"
#include "base/Localization.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/events/daily/DailyItem.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UI_Panel_Daily)

using Localization::Translate;

static DailyActiveSystem& daily() { return DailyActiveSystem::Instance(); }

void UI_Panel_Daily::OnInitUI()
{
    UIPanelBase::OnInitUI();
    text_des->SetText(Translate("Obj/DailyEvent/DailyEventRewards"));
    text_awardDes->SetText(Translate("Obj/DailyEvent/DailyEventParticipationRewards"));
    btn_enter->SetText(Translate("Obj/Dungeon/ButtonText2"));
    btn_award->SetText(Translate("Obj/Chain/Level_Button"));
    btn_enter->onClick = [this] {
        Close();
        EnterBoard();
    };
    btn_award->onClick = [this] { Close(); };
}

// TODO(seasons): BRANCHEND; its title, its gifts and its consolation come with the request
static bool hasNews(DailyOpenType kind)
{
    return kind == DailyOpenType::NORMAL
        ? daily().GetNoComplete()
        : kind == DailyOpenType::DAILYEND && daily().LastDay() == DailyActiveSystem::DayEnd::Missed;
}

Steps UI_Panel_Daily::OnShowUI()
{
    const auto kind = data<UIPanelData_Daily>()->dailyOpen;
    m_isEnd = kind == DailyOpenType::DAILYEND;
    if (!hasNews(kind)) {
        Close();
        co_return;
    }
    if (m_isEnd)
        Fill(daily().LastDailyType(), daily().LastRewardList());
    else
        Fill(daily().Daily_Type(), daily().ItemRewardList());
    co_await UIPanelBase::OnShowUI();
    int i = 0;
    for (auto* gift : rewardGrid->childItems())
        motion::play(tw::scale(gift, 1, .3, QEasingCurve::OutBack), gift)->delay = .2 + .06 * i++;
}

void UI_Panel_Daily::Fill(MergeLevelType board, const Rewards& gifts)
{
    place->SetBoard(int(board));
    place->SetIsEvening(m_isEnd);
    host->setSource(DailyDefinition::HostOf(board));
    text_title->SetText(DailyDefinition::TitleOf(board));
    speech->SetText(Translate(m_isEnd ? "Obj/DailyEvent/Missed" : "Obj/Host/" + GetName(board)));
    DailyItem::Fill(rewardGrid, gifts, board);
    for (auto* gift : rewardGrid->childItems())
        gift->setScale(0);
    control->SetData(DailyActiveSystem::GuaranteedRewards().first());
    text_countDown->over = Translate("Obj/DailyEvent/Late");
    text_countDown->RefreshEndTime(daily().End());
    emit filled();
}

void UI_Panel_Daily::EnterBoard()
{
    if (!BoardEntry::ShowMergePanelByLevelType(daily().Daily_Type()))
        UISystem::Instance().ShowUI(UIPanelData_LockAndComingSoon(Translate("Obj/Home/NotYet")));
}

Steps UI_Panel_Daily::OnHideUI()
{
    if (m_isEnd)
        daily().PayConsolation(FlyTargets::MiddleOf(control));
    co_await UIPanelBase::OnHideUI();
}
