/*
 * Fills the panel for one board, then follows that board's `refreshed` signal: each time
 * RefreshView brings points, gifts and button up to date and looks whether the last gift has just
 * been claimed. OnInitUI sets the board on which all the rest depends.
 */
#include "game/seasons/branch/UIPanel_BranchRedeem.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "game/seasons/branch/UIPanelData_BranchRedeem.h"
#include "ui/widgets/controls/UiButton.h"

REGISTER(UIPanel_BranchRedeem)

using Localization::Translate;

void UIPanel_BranchRedeem::OnInitUI()
{
    FairPanel::OnInitUI();
    curLevelType = data<UIPanelData_BranchRedeem>()->levelType;
    btnEnterGame->onClick = [this] {
        PointsBoard::Of(curLevelType)->EnterGame(curLevelType);
        Close();
    };
}

// During the fireworks the panel counts as on offer, whatever the base says.
bool UIPanel_BranchRedeem::IsOnOffer() const { return m_celebrates || FairPanel::IsOnOffer(); }

Steps UIPanel_BranchRedeem::OnShowUI()
{
    if (!IsOnOffer()) { // the season has ended
        Close();
        co_return;
    }
    auto& fair = *PointsBoard::Of(curLevelType);
    emit dressed();
    textTitle->SetText(Translate(fair.Title(curLevelType)));
    host->setSource(UI_TaskItemEvent::HostOf(curLevelType));
    textPointdes->SetText(Translate("Obj/SpurLine/SpurLine1Button1"));
    textLeftTime->RefreshEndTime(fair.End(curLevelType), TimeManager::UtcNow);
    btnEnterGame->SetText(Translate("Obj/Fair/To_" + GetName(curLevelType)));
    t_CanNotEnter->SetText(Translate("Obj/Chain/EctypeDescribe2", { QString::number(fair.OpenLevel()) }));
    t_CanNotEnter->parentItem()->setVisible(!fair.IsUnlocked());
    // Set before the first RefreshView, so a panel opened with everything claimed does not
    // celebrate.
    m_hasAll = fair.HasClaimAllReward(curLevelType);
    RefreshView();
    fair.refreshed.listen(this, &UIPanel_BranchRedeem::RefreshView);
    co_await FairPanel::OnShowUI();
    // Taps are held off while the list glides to the current step, and a little longer: a glide of
    // .5 blocks them for .75. No glide, no block.
    if (const double glide = scrollController->JumpToCurrentData())
        column->SwallowTaps(glide + .25);
}

void UIPanel_BranchRedeem::RefreshView()
{
    const auto& fair = *PointsBoard::Of(curLevelType);
    textPoint->SetText(QString::number(fair.ReturnCurScore(curLevelType)));
    scrollController->SetData(curLevelType);
    btnEnterGame->setVisible(fair.CanEnter(curLevelType));
    // exchange returns the old value and stores the new one, which the second half then reads.
    // Only the change from false to true gets past, so the fireworks start once.
    if (std::exchange(m_hasAll, fair.HasClaimAllReward(curLevelType)) || !m_hasAll)
        return;
    m_celebrates = true; // the last gift ends the season, but the panel stays for the fireworks
    fireworks->Play(8);
    loop().after(3, this, [this] { Close(); });
}
