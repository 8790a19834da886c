#include "game/mainline/panels/storage/UIPanel_Store.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/scene/Stage.h"
#include "game/board/controller/MergeController.h"
#include "game/board/controller/UIMergeBase.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/StoreManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/panels/lessons/UIPanelData_Tutorial.h"
#include "game/mainline/panels/storage/ItemBg_Storage.h"
#include "game/mainline/panels/storage/Item_Storage.h"
#include "game/mainline/panels/storage/Item_TopStorage.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_Store)

static constexpr int columns = 6;
static constexpr double step = 136;

static QPointF placeOf(qsizetype index) { return QPointF(index % columns, index / columns) * step; }
static double heightOf(qsizetype places) { return (places + columns - 1) / columns * step - 6; }

static void refreshStrip() // the row of stored items below the board
{
    if (auto* screen = UISystem::Instance().TryGetUI<UIMergeBase>("UIPanel_Merge"))
        screen->RefreshBottomStore(-1, false);
}

static StoreManager& store() { return StoreManager::Instance(); }

void UIPanel_Store::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    if (!MergeMapData::Open())
        return Close();
    lbl_Title->SetText(Translate("Obj/Eliminate/Backpack/Title"));
    lblDiscribe->SetText(Translate("Obj/Eliminate/Backpack/Text1"));
    t_UnlockByGem->SetText(Translate("Obj/Eliminate/Backpack/Text3"));
    t_topDescribe->SetText(Translate("Obj/Eliminate/Backpack/Container"));
    toggleGroup->SetLabels({ Translate("Obj/Eliminate/Backpack/Tab1"), Translate("Obj/Eliminate/Backpack/Tab2") });
    btn_ShowNormalTutorial->onClick = [] { UISystem::Instance().ShowUI(UIPanelData_Tutorial(TutorialType::store)); };
    btn_BuyGridByGem->onClick = [this] { BuyGrid(store().UnlockStoreGridByGem()); };
    toggleGroup->onChange = [this](int page) { ShowPage(page); };
    AchievementManager::Instance().UpdateAchievement(AchievementType::warehouse, store().curMaxStoreGridCount());
    const int topLevel = store().TopOpenLV();
    toggleGroup->setVisible(topLevel >= 0 && PlayerData::Instance().curLevelIndex >= topLevel);
    toggleGroup->SetBadge(1, store().IsTipsTopStore() ? "!" : "");
    InitGridBg();
    InitItem();
    ShowPage(0);
}

// ---- Places

void UIPanel_Store::InitGridBg()
{
    const int own = store().curMaxStoreGridCount();
    const auto places
        = std::max<qsizetype>(std::min(own + 1, StoreManager::MaxGridNum), MergeMapData::Open()->storePackList.size());
    const bool areNew = !gridBgList.isEmpty();
    for (int delay = 0; gridBgList.size() < places; ++delay) {
        auto* place = qobject_cast<ItemBg_Storage*>(AssetSystem::Instance().Instantiate("ItemBg_Storage", itemBgGrid));
        place->setPosition(placeOf(gridBgList.size()));
        place->m_UnLockBtn->onClick = [this] { BuyGrid(store().UnlockStoreGridByCoin()); };
        gridBgList << place;
        if (areNew) {
            place->setScale(0);
            motion::play(tw::scale(place, 1, .15), place)->delay = .15 * delay;
        }
    }
    for (int i = 0; i < places; ++i)
        gridBgList[i]->RefreshGridBg(i == own ? store().NextGridCoins() : 0);
    itemBgGrid->setHeight(heightOf(places));
    gemOffer->setVisible(store().CanBuyByGem());
    btn_BuyGridByGem->SetText(QString::number(store().NextGridsGems()));
}

void UIPanel_Store::BuyGrid(bool isBought)
{
    if (!isBought)
        return;
    AudioManager::PlayEffect(&AudioClipSO::unlockStorePackOne);
    InitGridBg();
    refreshStrip();
}

// ---- Items

void UIPanel_Store::InitItem()
{
    const auto* board = MergeMapData::Open();
    const auto wanted = BoardOrders::WantedItems(board->levelType);
    for (const auto& item : board->storePackList) {
        auto* view
            = new Item_Storage(item, wanted.contains(item->PrefabName()), placeOf(storeItemList.size()), itemGrid);
        view->onClick = [this, view] { TrySetItemToMap(view); };
        view->onMoved = [this, view](QPointF canvas) { MoveItem(view, canvas); };
        storeItemList << view;
    }
}

void UIPanel_Store::TrySetItemToMap(Item_Storage* view)
{
    auto* board = MergeController::CurrentController();
    const bool isTaken = board && board->TakeFromStore(view->itemData, FlyTargets::MiddleOf(view));
    if (!isTaken && MergeMapData::Open()->storePackList.contains(view->itemData)) // no longer stored: worn out
        return void(motion::refuse(view));
    ArrangeItems();
}

void UIPanel_Store::MoveItem(Item_Storage* view, QPointF canvas)
{
    const QPointF at = itemGrid->mapFromItem(stage().canvas, canvas) / step;
    const int place = int(at.y()) * columns + int(at.x());
    const bool isPlace = at.x() >= 0 && at.x() < columns && at.y() >= 0 && place < store().curMaxStoreGridCount();
    if (isPlace) {
        MergeMapData::Open()->storePackList.move(view->itemData, place);
        refreshStrip();
    }
    ArrangeItems();
}

void UIPanel_Store::ArrangeItems() // moves the items to where the storage has them
{
    const auto& items = MergeMapData::Open()->storePackList.items();
    for (auto* view : QList(storeItemList))
        if (const auto place = items.indexOf(view->itemData); place >= 0)
            view->GoTo(placeOf(place));
        else {
            storeItemList.removeOne(view);
            view->Leave();
        }
}

// ---- The top store

void UIPanel_Store::InitTopItem()
{
    const int townsLastLevel = TaskGoalsManager::Instance().PlayerMaxLevel(); // a place for a later one would never open
    int places = 0;
    for (const auto* item : MergeItemDefinition::All()) {
        if (item->TopStoreLevel < 1 || item->TopStoreLevel > townsLastLevel)
            continue;
        auto* place
            = qobject_cast<Item_TopStorage*>(AssetSystem::Instance().Instantiate("Item_TopStorage", trans_topItemRoot));
        place->setPosition(placeOf(places++));
        place->SetData(*item);
    }
    trans_topItemRoot->setHeight(heightOf(places));
}

void UIPanel_Store::ShowPage(int page)
{
    const bool isTop = page == 1;
    trans_normalStore->setVisible(!isTop);
    trans_topStore->setVisible(isTop);
    if (!isTop)
        return;
    if (trans_topItemRoot->childItems().isEmpty())
        InitTopItem();
    store().RefreshTips();
    toggleGroup->SetBadge(1, "");
}
