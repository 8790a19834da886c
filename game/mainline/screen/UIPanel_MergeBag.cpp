// The bag, which hands the player's rewards to the board, and the storage beside it.
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/controller/MergeController.h"
#include "game/board/controller/UIPanel_OpenCardPakageData.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/model/StoreManager.h"
#include "game/board/view/StoreItem.h"
#include "game/items/CardSeason.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/words/UiTip.h"

void UIPanel_Merge::RefreshRewardBox()
{
    const auto items = RewardBoxManager::Instance().ItemsToShow(MergeLevelManager::Instance().CurrentLevelType());
    const QString next = items.value(0).name;
    bagItem->Show(next);
    bagItem->parentItem()->setVisible(!next.isEmpty());
    int count = 0;
    for (const auto& item : items)
        count += item.num;
    bagCount->SetText(QString::number(count));
}

static void openCards(const QString& name)
{
    const auto& season = upstairs<CardSeason>();
    const auto bag = MergeLevelManager::Instance().CurrentLevelType();
    if (season.Pack(name))
        UISystem::Instance().ShowUI(UIPanel_OpenCardPakageData(name, bag));
    else if (season.IsJoker(name) && RewardBoxManager::Instance().ReduceRewardItem(bag, { name, 1 }))
        GameManager::Instance().GiveRewardItem(Rewards { { name, 1 } }, "collectCard");
}

void UIPanel_Merge::TryMoveItemToMapByClick()
{
    mergeController->ResetTipCountDown();
    m_sinceBagTap = 0;
    const QString name = bagItem->shown();
    const auto* item = MergeItemDefinition::Find(name);
    if (!item)
        return UiTip::Say(btn_spawn, Localization::Translate("Obj/Eliminate/Bag/Empty"));
    if (item->CategoryType == MergeItemDefinition::cardpack)
        return openCards(name);
    if (item->CategoryType == MergeItemDefinition::bag) {
        BoardRules::OpenBag(name);
        return;
    }
    const auto events = BoardRules::FromRewardBox(name);
    mergeController->Show(events, FlyTargets::MiddleOf(btn_spawn));
    if (events.isEmpty() || events.first().kind != BoardEvent::Made)
        return;
    AudioManager::PlayEffect(&AudioClipSO::Get_Reward);
    UI_TutorManager::SetKnown("YurnGetReward"); // the player has found the bag: no lesson needs to show it
    const bool isInTheWay // items to be tapped, or that an order wants, must not end up in the storage
        = item->CategoryType == MergeItemDefinition::simple
        && !BoardOrders::WantedItems(MergeLevelManager::Instance().CurrentLevelType()).contains(name);
    if (isInTheWay)
        loop().after(.4, this, [this, made = events.first().item] {
            if (mergeController->currentSelectItemData() == made) // a quick player may have selected something else
                UI_TutorManager::Instance().TeachOnce("YurnBackPack");
        });
}

void UIPanel_Merge::TeachBag() // called once a second
{
    const auto board = m_board.lock();
    const bool isFirstPack = upstairs<CardSeason>().Pack(bagItem->shown())
        && TaskGoalsManager::Instance().curLevelIndex() == upstairs<CardSeason>().StartLevel();
    const bool hasRoom // a lesson would fail: on a full board, the bag keeps what it has
        = isFirstPack || (board && board->TryGetNearEmptyGrid({ 4, 4 }));
    const bool isLevelDone = TaskGoalsManager::Instance().CanCompleteLevel(); // the level's end is celebrated first
    const bool isTime = hasRoom && !isLevelDone && !bagItem->shown().isEmpty()
        && UISystem::Instance().IsFirstUI("UIPanel_Merge") && UI_TutorManager::IsKnown("YurnGuide");
    m_bagWaits = isTime ? m_bagWaits + 1 : 0;
    if (m_bagWaits > 3) // waits 3 seconds, so that the lesson doesn't come between a level's prizes and its picture
        UI_TutorManager::Instance().TeachOnce(isFirstPack ? "OpenCollectCardPack" : "YurnGetReward");
}

// A hand points at the bag. On the first levels it does so once after a tap on the bag; for a producer again and again,
// on any level, since the next orders can't be served without it.
void UIPanel_Merge::RefreshSpawnTip(double seconds)
{
    constexpr double wait = 8, shown = 4.2;
    const auto* next = MergeItemDefinition::Find(bagItem->shown());
    const bool isProducer = next && next->CategoryType == MergeItemDefinition::container;
    const bool isWorthIt = next && !UI_TutorManager::Instance().IsTutoring()
        && UISystem::Instance().IsFirstUI("UIPanel_Merge")
        && (isProducer || TaskGoalsManager::Instance().curLevelIndex() < 3)
        && MergeLevelManager::Instance().CurrentLevelType() == MergeLevelType::mainLine;
    if (isProducer && m_sinceBagTap < 0)
        m_sinceBagTap = 0;
    if (m_sinceBagTap >= 0 && (m_sinceBagTap < wait || isWorthIt))
        m_sinceBagTap += seconds;
    if (m_sinceBagTap > wait + shown)
        m_sinceBagTap = -1;
    spawnTipAnim->setVisible(isWorthIt && m_sinceBagTap >= wait);
}

static void swell(QQuickItem* item, double size, double seconds, int times)
{
    tw::kill(item, true);
    const auto swelling = tw::play(tw::scale(item, size, seconds), item);
    swelling->loops = 2 * times;
    swelling->yoyo = true;
}

void UIPanel_Merge::RefreshBottomStore(int, bool animated)
{
    const auto* board = MergeMapData::Open();
    const bool isMainLine = board && board->levelType == MergeLevelType::mainLine;
    mergeController->storeTrans->setVisible(isMainLine);
    if (!isMainLine)
        return;
    const int places = std::max<int>(StoreManager::Instance().curMaxStoreGridCount(), int(board->storePackList.size()));
    if (std::exchange(m_storePlaces, places) != places)
        emit storePlacesChanged();
    int place = 0;
    for (auto* child : grid_Store->childItems())
        if (auto* item = qobject_cast<StoreItem*>(child)) {
            item->InitItem(place, board->storePackList.items().value(place));
            ++place;
        }
    if (animated)
        swell(grid_Store, 1.06, .2, 1);
}

void UIPanel_Merge::StoreTipTween() { swell(btn_OpenStore, 1.15, .375, 2); }
