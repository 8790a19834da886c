#include "game/mainline/screen/UIPanel_Merge.h"
#include "base/AudioManager.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/UiButton.h"

REGISTER(UIPanel_Merge)

void UIPanel_Merge::OnInitUI()
{
    UIMergeBase::OnInitUI();
    btn_Close->onClick = [this] {
        btn_Close->setEnabled(false); // until the next time
        UISystem::Instance().HideMergeUIAndShowMain();
    };
    btn_spawn->onClick = [this] { TryMoveItemToMapByClick(); };
    // TODO(mainline): UIPanel_Task shows how far the level is, and ends it
    btn_OpenTask->onClick = [] { TaskGoalsManager::Instance().CompleteLevel(); };
    // TODO(shop): btn_openShop
    InitSelected();
}

static void refreshDoubleEnergy()
{
    if (auto* bar = UISystem::Instance().TryGetUI<TopResourceManager>("UI_TopResource"))
        bar->SetDoubleButtonState();
}

Steps UIPanel_Merge::OnShowUI()
{
    // TODO(seasons): event boards have backgrounds of their own
    m_board = MergeLevelManager::Instance().CurrentMapData();
    btn_Close->setEnabled(true);
    m_sinceBagTap = -1;
    TellFlyTargets(true);
    UISystem::Instance().Curtain()->needTween = true;
    RefreshRewardBox();
    RefreshBottomStore(-1, false);

    const auto changed = [this] { m_isStale = true; };
    MergeActionSystem::Instance().AddOrRemoveItem.listen(this, changed);
    RewardBoxManager::Instance().changed.listen(this, [this](MergeLevelType) { RefreshRewardBox(); });
    TaskGoalsManager::Instance().changeLevelAction.listen(this, [this](int) { InitTask(); });

    co_await UIMergeBase::OnShowUI();
    RewardBoxManager::Instance().RemoveWaitTypeReward(MergeLevelManager::Instance().CurrentLevelType());
    RefreshSelectItemInfo();
    MergeLevelManager::Instance().TryNewDiscoveryItemByEnterNewDungeon();
    refreshDoubleEnergy();
    // TODO(ui/tutorial): the first lessons, "DoubleEnergyOpen" and "MergeTopStoreOpen"
}

Steps UIPanel_Merge::OnHideUI()
{
    MergeActionSystem::Instance().AddOrRemoveItem.forget(this);
    RewardBoxManager::Instance().changed.forget(this);
    TaskGoalsManager::Instance().changeLevelAction.forget(this);
    TellFlyTargets(false);
    // TODO(ads): an advert may come with the way back

    co_await UIMergeBase::OnHideUI();
    DestroyAllTaskItem();
    if (auto& boards = MergeLevelManager::Instance(); boards.CurrentMapData() == m_board.lock()) // not the next one
        boards.CloseMapData();
    refreshDoubleEnergy();
}

void UIPanel_Merge::TellFlyTargets(bool here) const
{
    auto& targets = FlyTargets::Instance();
    if (!here && targets.boardGoods != btn_spawn) // the next board is there already
        return;
    targets.board = here ? MergeLevelManager::Instance().CurrentLevelType() : MergeLevelType::none;
    targets.boardGoods = here ? btn_spawn : nullptr;
    targets.otherBoard = here ? btn_Close : nullptr;
}

void UIPanel_Merge::onTick(double seconds)
{
    RefreshSpawnTip(seconds);
    m_second += seconds;
    if (m_second < 1)
        return;
    m_second -= 1;
    RefreshCountDown();
}

void UIPanel_Merge::onLate(double)
{
    if (std::exchange(m_isStale, false))
        RefreshTaskItem();
}
