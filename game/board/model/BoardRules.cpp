#include "game/board/model/BoardRules.h"
#include "base/RandomTools.h"
#include "base/TimeManager.h"
#include "game/ads/InterstitialADManager.h"
#include "game/board/model/Farewell.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/ProducerDraw.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/model/StoreManager.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeRewardItemPool.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shell/wallet/InfiniteEnergySystem.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "ui/tutorial/UI_TutorManager.h"

using Item = MergeItemDefinition;
using Event = BoardEvent;
using Quelto::ConvertExtensions::Parse;

namespace {
struct BubbleChances : std::map<float, RandomTools> {}; // by chance in %: items with the same chance take turns

// One action of the player or the clock, and all that follows from it.
class Play {
public:
    explicit Play(MergeMapData& board = *MergeMapData::Open()) : board(board) {}
    BoardEvents end() // tells the board what has come and gone, and the caller what has happened
    {
        if (m_cameOrWent)
            board.AddOrRemoveItemData();
        return std::move(m_events);
    }

    MergeMapData& board;
    BoardCell kept; // stays empty unless the player fills it

    Play& tell(Event::Kind kind, const MergeItemPtr& item, const MergeItemPtr& other = nullptr)
    {
        m_events << Event { kind, item, other };
        return *this;
    }

    void put(const MergeItemPtr& item, BoardCell cell, Event::Kind how, const MergeItemPtr& from = nullptr)
    {
        board.ChangeItemData(cell, item);
        m_cameOrWent = true;
        tell(how, item, from);
    }

    void take(const MergeItemPtr& item, Event::Kind how = Event::Gone, const MergeItemPtr& by = nullptr)
    {
        if (board.Has(item))
            board.ChangeItemData(item->GridPos, nullptr);
        else
            board.storePackList.remove(item);
        m_cameOrWent = true;
        tell(how, item, by);
    }

    // Puts a new item on the empty cell nearest to `from`, out of which it flies.
    bool throwOut(const MergeItemPtr& item, const MergeItemPtr& from)
    {
        const auto cell = board.TryGetNearEmptyGrid(from->GridPos);
        if (cell)
            put(item, *cell, Event::Thrown, from);
        else
            tell(Event::NoRoom, from);
        return cell.has_value();
    }

    void openNearBox(BoardCell cell);
    bool merge(const MergeItemPtr& item, const MergeItemPtr& target);
    void spawn(const MergeItemPtr& producer);
    void spawnByItself(const MergeItemPtr& producer);
    void goIfUsedUp(const MergeItemPtr& item, bool isUsedUp, Event::Kind how = Event::UsedUp);
    void release(const MergeItemPtr& bubble, const QString& content);
    void passTime(bool producersWork);

private:
    BoardEvents m_events;
    bool m_cameOrWent = false;
};
}

// `name` is an item, or a loot table that one is drawn from.
static MergeItemPtr create(const QString& name)
{
    return MergeItemData::Create(MergeRewardItemPool::GetRandomRewardItemFromPool(name).name);
}

// ---- Dropping

void Play::openNearBox(BoardCell cell)
{
    for (const auto side : { BoardCell(1, 0), BoardCell(-1, 0), BoardCell(0, 1), BoardCell(0, -1) })
        if (const auto item = board.ItemAt(cell + side); item && item->IsInBox)
            item->SetData_OpenBox();
}

static void askForAdvert(const Item& made, MergeLevelType board)
{
    if (IsOrderQuickly(board)) // no adverts at Andrew's belt, where every second counts
        return;
    auto& adverts = InterstitialADManager::Instance();
    adverts.TryPlayInterstitialAD(InterstitialADManager::waitTimeMerge);
    const bool isHigh
        = made.CategoryType == Item::container && made.ChainObj && made.ChainObj->ChainSize() - made.ChainPosition <= 1;
    if (isHigh)
        adverts.TryPlayInterstitialAD(InterstitialADManager::mergeHeightLv);
}

bool Play::merge(const MergeItemPtr& item, const MergeItemPtr& target)
{
    const auto& definition = item->Definition;
    const auto made = create(definition.MergeOutputPrefab);
    if (!made)
        return false;
    if (definition.CategoryType == Item::container) // the new producer can give all that the two still had
        made->charge.remainUseTimes = item->LeftSpawnCount() + target->LeftSpawnCount();
    const auto cell = target->GridPos;
    take(item);
    take(target);
    put(made, cell, Event::Merged, target);
    openNearBox(cell);
    MergeActionSystem::Instance().merged(board.levelType);
    askForAdvert(made->Definition, board.levelType);
    if (IsOrderQuickly(board.levelType))
        return true;

    for (const auto& [name, count, source] : definition.fixedSpawnList)
        for (int i = 0; i < count; ++i)
            if (const auto extra = create(name); !extra || !throwOut(extra, made))
                break;
    auto& chances = single<BubbleChances>();
    if (definition.BubbleEqul > 0 && !UI_TutorManager::Instance().IsTutoring()
        && chances.try_emplace(definition.BubbleEqul, definition.BubbleEqul / 100).first->second.NextRandomResult()) {
        const auto bubble = std::make_shared<MergeItemData>(made->Definition);
        bubble->IsInBubble = true;
        bubble->bubbleDieTime = TimeManager::ServerUtcNow().addSecs(definition.DieTime);
        board.bubbleDataList.insert(bubble);
        tell(Event::Bubble, bubble, made);
    }
    return true;
}

// What a tool would make of an item; null: this tool can't change this item.
static const Item* changedBy(const MergeItemData& tool, const MergeItemData& target)
{
    if (!target.Definition.IsCanUseSplitUpAndUniversal() || target.PrefabName().contains("PiggyBank_"))
        return nullptr;
    if (tool.Definition.CategoryType == Item::universal && target.CanMerge())
        return MergeItemChain::GetAfterChainItem(&target.Definition);
    const auto* before = MergeItemChain::GetBeforeChainItem(&target.Definition);
    const bool splits = tool.Definition.CategoryType == Item::splitUp && target.IsFree() && before && before->CanMerge;
    return splits ? before : nullptr;
}

bool BoardRules::CanUseTool(const MergeItemData& tool, const MergeItemData& target) { return changedBy(tool, target); }

BoardEvents BoardRules::Drop(MergeItemPtr item, BoardCell target)
{
    Play play;
    auto& board = play.board;
    const auto from = item->GridPos;
    const auto other = board.ItemAt(target);
    if (!board.HasCell(target) || other == item || !board.Has(item) || !item->IsFree() || !item->Definition.CanMove)
        return play.tell(Event::Returned, item).end();
    if (!other) {
        board.ChangeItemData(target, item);
        return play.tell(Event::Moved, item).end();
    }
    if (item->CanMergeWith(*other) && play.merge(item, other))
        return play.end();
    if (other->IsFree() && other->SwallowMergeItem(item->PrefabName())) {
        play.take(item, Event::Eaten, other);
        return play.end();
    }
    if (item->Definition.CategoryType == Item::clean && other->IsLocked && !other->IsInBox) {
        play.take(item);
        other->SetData_OpenPack();
        play.openNearBox(target);
        return play.end();
    }
    if (changedBy(*item, *other))
        return play.tell(Event::Asks, item, other).end();
    if (!other->IsFree())
        return play.tell(Event::Returned, item).end();
    board.ChangeItemData(target, item);
    // `other` steps aside; without room there, the two change places.
    board.ChangeItemData(board.TryGetEmptyGridAround(target, true).value_or(from), other);
    return play.tell(Event::Moved, item).tell(Event::Moved, other).end();
}

BoardEvents BoardRules::UseTool(MergeItemPtr tool, MergeItemPtr target)
{
    Play play;
    const auto* changed = play.board.Has(tool) && play.board.Has(target) ? changedBy(*tool, *target) : nullptr;
    if (!changed) // the tool or its target has changed or gone while the player thought about it
        return play.tell(Event::Returned, tool).end();
    const auto cell = target->GridPos;
    const auto made = std::make_shared<MergeItemData>(*changed);
    play.take(tool);
    play.take(target);
    play.put(made, cell, Event::Merged, target);
    if (tool->Definition.CategoryType == Item::splitUp)
        play.throwOut(std::make_shared<MergeItemData>(*changed), made);
    else
        play.openNearBox(cell);
    return play.end();
}

BoardEvents BoardRules::DropFromStore(MergeItemPtr item, BoardCell target)
{
    Play play;
    auto& board = play.board;
    const auto other = board.ItemAt(target);
    const bool fits = board.HasCell(target) && board.storePackList.contains(item);
    if (fits && other && item->CanMergeWith(*other) && play.merge(item, other))
        return play.end();
    if (!fits || (other && !other->IsFree()))
        return play.tell(Event::Returned, item).end();
    const auto place = board.storePackList.remove(item);
    if (other) {
        play.take(other);
        board.storePackList.insert(other, place);
    }
    play.put(item, target, Event::Made);
    return play.end();
}

BoardEvents BoardRules::DropNew(MergeItemPtr item, BoardCell target)
{
    Play play;
    const auto other = play.board.ItemAt(target);
    if (other && item->CanMergeWith(*other) && play.merge(item, other))
        return play.end();
    if (!play.board.IsEmpty(target))
        return play.tell(Event::Returned, item).end();
    play.put(item, target, Event::Made);
    return play.end();
}

BoardEvents BoardRules::PutNew(MergeItemPtr item)
{
    Play play;
    if (const auto cell = play.board.TryGetNearEmptyGrid({ 1, 1 }))
        play.put(item, *cell, Event::Made);
    else
        play.tell(Event::NoRoom, item);
    return play.end();
}

// ---- Using

void Play::goIfUsedUp(const MergeItemPtr& item, bool isUsedUp, Event::Kind how)
{
    if (!isUsedUp)
        return;
    const auto cell = item->GridPos;
    const auto place = board.storePackList.items().indexOf(item);
    take(item, how);
    const auto left = create(item->Definition.DieCreatePrefab);
    if (left && place >= 0)
        board.storePackList.insert(left, place);
    else if (left)
        put(left, cell, Event::Made);
}

static bool hasEnergy(int count)
{
    return InfiniteEnergySystem::Instance().IsInInfiniteEnergy()
        || Currencies::Instance().CanAfford(CurrencyID::Energy, count);
}

QString BoardRules::PlaceOfSpending()
{
    const auto type = MergeLevelManager::Instance().CurrentLevelType();
    return type == MergeLevelType::mainLine ? "Lv" + QString::number(PlayerData::Instance().curLevelIndex)
                                            : GetName(type);
}

namespace {
struct Spending {
    BoardCell producer;
};
}
BoardCell BoardRules::LastProducer() { return single<Spending>().producer; }

static void spendEnergy(const MergeItemPtr& producer, int count)
{
    single<Spending>().producer = producer->GridPos;
    Currencies::Instance().Spend(CurrencyID::Energy, count, BoardRules::PlaceOfSpending());
}

void Play::spawn(const MergeItemPtr& producer)
{
    if (IsOrderQuickly(board.levelType)) // Andrew's belt brings all items
        return;
    // Energy and room are asked for before an item is drawn. If not, players without energy could tap until a free pack
    // of cards comes.
    const auto& definition = producer->Definition;
    const auto cell = board.TryGetNearEmptyGrid(producer->GridPos);
    const bool isDouble
        = definition.NeedEnergy && definition.CanUseDoubleEnergy() && MergeTwoSystem::Instance().DoubleEnergyType();
    int energy = isDouble ? 2 : definition.NeedEnergy;
    if (const bool isShort = energy && !hasEnergy(energy); isShort || !cell) {
        tell(isShort ? Event::NoEnergy : Event::NoRoom, producer);
        return;
    }
    auto made = MergeItemData::Create(FindItemFromPool(*producer).name);
    if (!made) {
        producer->CheckFirstOpenTaskBoxPond(); // the parcel's pool may have left the tables: another one is chosen
        return qCritical("%s has wrong data", qPrintable(producer->PrefabName()));
    }
    if (made->Definition.CategoryType == Item::cardpack) {
        RewardBoxManager::Instance().AddRewardItem(board.levelType, { made->PrefabName(), 1 }, true);
        producer->SpawnOneItem();
        tell(Event::ToBag, made, producer);
        return;
    }
    if (isDouble) {
        if (const auto* next = MergeItemChain::GetAfterChainItem(&made->Definition))
            made = std::make_shared<MergeItemData>(*next);
        else
            energy = 1;
    }
    if (energy) {
        InfiniteEnergySystem::Instance().Begin();
        spendEnergy(producer, energy);
    }
    made->IsLocked = definition.CategoryType == Item::boxed;
    producer->SpawnOneItem();
    put(made, *cell, Event::Thrown, producer);
}

BoardEvents BoardRules::Tap(MergeItemPtr item, QPointF from)
{
    Play play;
    if (!play.board.Has(item) || !item->IsFree())
        return play.end();
    switch (item->Definition.CategoryType) {
    case Item::consumable:
        if (!item->Definition.Strength.IsValidReward()) // a faulty table costs nobody an item
            break;
        play.take(item);
        GameManager::Instance().GiveRewardItem(item->Definition.Strength, "CollectOnMap", from);
        break;
    case Item::booster:
        if (!item->IsBoosterStart())
            item->StartUpBooster();
        break;
    case Item::nocdbuff:
        if (!item->IsBuffStart())
            item->StartUpBuff();
        break;
    case Item::timeBoster:
        if (play.board.ClearMapItemCD(item->Definition.SpeedUpSenconds))
            play.take(item);
        else
            play.tell(Event::Waits, item);
        break;
    case Item::container:
    case Item::finiteContainer:
    case Item::boxed:
    case Item::wake:
    case Item::dualSkills:
    case Item::modelSwitch:
    case Item::taskBox:
    case Item::swallowC:
    case Item::swallowF:
        if (item->CanSpawnItem() && !Farewell::WhyAsleep(*item))
            play.spawn(item);
        else
            play.tell(Event::Waits, item);
        play.goIfUsedUp(item, item->IsSpawnFinish());
        break;
    default:
        break;
    }
    return play.end();
}

BoardEvents BoardRules::Sell(MergeItemPtr item)
{
    Play play;
    if (play.board.Has(item) && item->IsFree() && item->Definition.SellValue > 0) {
        play.take(item);
        play.board.lastSold = item;
        Currencies::Instance().Add(CurrencyID::Coins, item->Definition.SellValue, "sell");
    }
    return play.end();
}

BoardEvents BoardRules::Revoke(MergeItemPtr sold)
{
    Play play;
    if (sold != play.board.lastSold) // the item was bought back already
        return play.end();
    const auto cell = play.board.TryGetNearEmptyGrid(sold->GridPos);
    if (!cell)
        play.tell(Event::NoRoom, sold);
    else if (Currencies::Instance().Spend(CurrencyID::Coins, sold->Definition.SellValue, "revoke")) {
        play.board.lastSold = nullptr;
        play.put(sold, *cell, Event::Made);
    }
    return play.end();
}

// ---- Bubbles, storage and reward box

void Play::release(const MergeItemPtr& bubble, const QString& content)
{
    board.bubbleDataList.remove(bubble);
    tell(Event::Gone, bubble);
    const auto item = create(content);
    if (!item)
        return;
    if (const auto cell = board.TryGetNearEmptyGrid(bubble->GridPos, kept))
        return put(item, *cell, Event::Thrown, bubble);
    RewardBoxManager::Instance().AddRewardItem(board.levelType, { item->PrefabName(), 1 }, true);
    tell(Event::ToBag, item, bubble);
}

BoardEvents BoardRules::OpenBubble(MergeItemPtr bubble)
{
    auto* board = MergeLevelManager::Instance().BoardOf(*bubble);
    if (!board || !bubble->IsInBubble)
        return {};
    Play play(*board);
    play.release(bubble, bubble->PrefabName());
    return play.end();
}

BoardEvents BoardRules::OpenPack(MergeItemPtr webbed)
{
    Play play;
    if (play.board.Has(webbed) && webbed->IsLocked && !webbed->IsInBox) {
        webbed->SetData_OpenPack();
        play.openNearBox(webbed->GridPos);
        play.board.AddOrRemoveItemData();
    }
    return play.end();
}

BoardEvents BoardRules::ToStore(MergeItemPtr item, qsizetype index)
{
    Play play;
    auto& board = play.board;
    if (board.levelType != MergeLevelType::mainLine || !board.Has(item) || !item->IsFree() || !item->Definition.CanMove)
        return play.tell(Event::Returned, item).end();
    if (StoreManager::Instance().CanMoveInTopStore(item->PrefabName()))
        board.topStorePackList.insert(item);
    else if (!board.AddToStorePackList(item, index))
        return play.tell(Event::NoRoom, item).end();
    play.take(item);
    return play.end();
}

BoardEvents BoardRules::FromStore(MergeItemPtr item)
{
    Play play;
    const auto cell = play.board.TryGetNearEmptyGrid({ 1, 1 });
    if (!cell)
        return play.tell(Event::NoRoom, item).end();
    if (play.board.storePackList.remove(item) >= 0 || play.board.topStorePackList.remove(item) >= 0)
        play.put(item, *cell, Event::Made);
    return play.end();
}

BoardEvents BoardRules::FromRewardBox(const QString& prefabName)
{
    Play play;
    const auto item = MergeItemData::Create(prefabName);
    if (!item) // the box may have become empty before the tap
        return play.end();
    const auto cell = play.board.TryGetNearEmptyGrid({ 1, 1 });
    if (!cell)
        return play.tell(Event::NoRoom, item).end();
    if (RewardBoxManager::Instance().ReduceRewardItem(play.board.levelType, { prefabName, 1 }))
        play.put(item, *cell, Event::Made);
    return play.end();
}

// How much energy and how many gems a bag holds is drawn from a currency chest.
static Rewards contentsOf(const Item& bag)
{
    Rewards rewards;
    for (const auto& part : bag.PondId.split(';')) {
        const auto pieces = part.split(',');
        if (pieces.size() != 2)
            continue;
        const bool isDrawn = pieces[0] == "energy" || pieces[0] == "gems";
        rewards << MergeRewardItem { pieces[0],
            isDrawn ? GameManager::GetCurrencyChestReward(pieces[1]).num : Parse<int>(pieces[1]).value_or(1) };
    }
    return rewards;
}

bool BoardRules::OpenBag(const QString& prefabName)
{
    const auto* bag = Item::Find(prefabName);
    if (!bag || bag->CategoryType != Item::bag
        || !RewardBoxManager::Instance().ReduceRewardItem(MergeMapData::Open()->levelType, { prefabName, 1 }))
        return false;
    if (const auto rewards = contentsOf(*bag); !rewards.isEmpty())
        GameManager::Instance().GiveRewardItem(rewards, "bag", RewardPopup {});
    return true;
}

// ---- Time

void Play::spawnByItself(const MergeItemPtr& producer)
{
    const auto cell = board.TryGetEmptyGridAround(producer->GridPos, false, kept);
    const bool works = producer->CanSpawnItem_Auto() && !Farewell::WhyAsleep(*producer);
    const auto made = works && cell ? create(producer->Definition.autoSpawnPrefab) : nullptr;
    if (!made)
        return;
    producer->SpawnOneItem_Auto();
    put(made, *cell, Event::Thrown, producer);
    if (producer->Definition.NeedEnergy)
        spendEnergy(producer, 1); // the producer works even if there is no energy left
    goIfUsedUp(producer, producer->Definition.CategoryType == Item::swallowZ && producer->IsSpawnFinish());
}

void Play::passTime(bool producersWork)
{
    for (const auto& item : QList(board.Items().items())) {
        item->Tick();
        if (item->IsFree() && producersWork)
            spawnByItself(item);
        goIfUsedUp(item, item->IsWornOut(), Event::Gone);
    }
    for (const auto& item : QList(board.storePackList.items())) // boosters wear out in the storage, too
        goIfUsedUp(item, item->IsWornOut(), Event::Gone);
    for (const auto& bubble : QList(board.bubbleDataList.items()))
        if (bubble->IsWornOut())
            release(bubble, bubble->Definition.BubbleDieOutputPrefab);
}

BoardEvents BoardRules::Tick(BoardCell kept)
{
    Play play;
    play.kept = kept;
    play.passTime(true);
    return play.end();
}

void BoardRules::CatchUp()
{
    Play play;
    play.passTime(false);
    play.end();
}
