/*
 * Lists a board's orders and lets the points of a served one count up as their pictures land. The
 * score already holds these points, so flyPointCount keeps those in the air and RefreshUI takes
 * them off what it shows. Each landing gives its share back and refreshes again.
 */
#include "game/seasons/branch/UIPanel_BranchTask.h"
#include "base/Localization.h"
#include "game/mainline/panels/orders/Item_Task.h"
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "game/seasons/boards/FairBoard.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/seasons/branch/UIPanelData_BranchRedeem.h"
#include "game/seasons/branch/UIPanelData_BranchTask.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_BranchTask)

using Localization::Translate;

void UIPanel_BranchTask::OnInitUI()
{
    FairPanel::OnInitUI();
    curLevelType = data<UIPanelData_BranchTask>()->levelType;
    completeBtn->onClick = [this] { OpenGifts(); };
    // The flight comes first, as it adds to flyPointCount. The other way round, the counter would
    // show the full score at once and then fall back.
    itemGrid->served.listen(this, [this](const BoardOrders::Delivered& delivered, QPointF from) {
        PlayTweenPointsFly(delivered.rewards, from);
        RefreshUI();
    });
}

Steps UIPanel_BranchTask::OnShowUI()
{
    if (!IsOnOffer()) { // the festival has ended
        Close();
        co_return;
    }
    t_Title->SetText(Translate(PointsBoard::Of(curLevelType)->Title(curLevelType)));
    t_curScoreText->SetText(Translate("Obj/SpurLine/SpurLine1Button1"));
    t_NoOrders->SetText(Translate("Obj/Festival/NoOrders"));
    place->SetBoard(int(curLevelType));
    host->setSource(UI_TaskItemEvent::HostOf(curLevelType));
    // Before RefreshUI, which reads the rows to tell whether any orders are left.
    itemGrid->Show(curLevelType);
    RefreshUI();
    co_await FairPanel::OnShowUI();
}

void UIPanel_BranchTask::RefreshUI()
{
    const auto& fair = *PointsBoard::Of(curLevelType);
    const bool hasGifts = fair.HasCanClaim(curLevelType);
    // Shares can be fractions, so the rest is rounded. With 50 booked and 10 flying in 3 pictures
    // the counter shows 40, 43, 47 and 50; a tiny remainder after the last landing rounds to 0.
    const int points = fair.ReturnCurScore(curLevelType) - int(std::lround(flyPointCount));
    t_curScore->SetText(QString::number(points));
    slider->Show(curLevelType, points);
    canClaimTag->setVisible(itemGrid->Rows().isEmpty());
    completeBtn->SetText(Translate(hasGifts ? "Obj/SpurLine/SpurLine1Button3" : "Obj/SpurLine/SpurLine1Button4"));
    completeBtn->SetPulse(hasGifts);
    redPoint->setVisible(hasGifts);
}

void UIPanel_BranchTask::PlayTweenPointsFly(const Rewards& rewards, QPointF from)
{
    for (const auto& reward : rewards) {
        if (!reward.IsRewardBranchPoint())
            continue;
        // Must be at least 1, since the points are divided by it.
        const int icons = GameManager::FlyingIcons(reward.num);
        flyPointCount += reward.num;
        // The panel may be gone before a picture lands; the QPointer is null then, and the landing
        // does nothing.
        GameManager::Instance().PlayTweenRewardFly(FairBoard::Of(curLevelType).picture, icons,
            FlyTargets::MiddleOf(slider->icon), from, [panel = QPointer(this), share = double(reward.num) / icons] {
                if (!panel)
                    return;
                panel->flyPointCount -= share;
                panel->RefreshUI();
            });
    }
}

void UIPanel_BranchTask::OpenGifts()
{
    if (IsFestivalBranch(curLevelType))
        FestivalSystem::OpenFestivalRedeem(curLevelType);
    else
        UISystem::Instance().ShowUI(UIPanelData_BranchRedeem(curLevelType));
}
