/*
 * Keeps rewards in two maps by kind of board: what the player owns, and which of it still waits to
 * be shown. Only the first is saved. Methods that add or take rewards change the maps, save at
 * once and then send `changed`, so a listener already finds the new state. What the bag shows
 * isn't stored: ItemsToShow works it out from both maps on each call.
 */
#include "game/board/model/RewardBoxManager.h"
#include "base/SaveUtils.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/model/BoardOrders.h"
#include "game/items/CardSeason.h"
#include "game/items/MergeItemDefinition.h"
#include "sdk/core/reports/LogUtils.h"
#include <QRegularExpression>

static constexpr auto key = "RewardBox_Reward", closedKey = "RewardBox_Closed";

// Saves what can be read of a damaged text: every name in it, whatever stands between them. A name that is damaged
// itself is never shown.
static Json wholeNames(const QString& text)
{
    Json boxes = Json::Object();
    std::string board = GetName(MergeLevelType::mainLine).toStdString();
    // An underscore is a word character, so Candy_1 stays whole. Names that come before the first
    // name of a board go to the main board.
    for (const auto& name : text.split(QRegularExpression("\\W+"), Qt::SkipEmptyParts))
        if (GetLevelType(name))
            board = name.toStdString();
        else {
            Json items = boxes[board];
            items.add(name);
            boxes.set(board, std::move(items));
        }
    return boxes;
}

RewardBoxManager::RewardBoxManager()
{
    const QString text = SaveUtils::GetString(key);
    Json::Fault fault;
    Read(Json::parse(text.toUtf8(), &fault));
    if (text.isEmpty() || fault.what.empty())
        return;
    Quelto::LogUtils::LogErrorToSDK("[RewardBoxManager]LoadData error!" + QString::fromStdString(fault.what));
    // Has to come before Save, which writes to the same key. The second Read clears what the first
    // one took from the damaged text, so nothing counts twice.
    SaveUtils::SetAside(key);
    Read(wholeNames(text));
    Save();
}

// Older saved games name packs of cards for their season.
static QString presentName(const QString& name)
{
    const auto parts = name.split('_');
    // If Season_2 is defined, SeasonSpring_2 becomes Season_2; otherwise the name stays as it is.
    const QString present = "Season_" + parts.value(1);
    return name.startsWith("Season") && parts.size() == 2 && MergeItemDefinition::Find(present) ? present : name;
}

// Looks at the last entry only, which keeps the order in which items came: A, A, B, A becomes two
// A, one B, one A.
static void add(Rewards& items, const QString& name, int num)
{
    if (!items.isEmpty() && items.last().name == name)
        items.last().num += num;
    else
        items << MergeRewardItem { name, num };
}

// Takes up to reward.num items of this name, the first ones first. False: there were none.
static bool remove(Rewards& items, const MergeRewardItem& reward)
{
    // With entries of 2 and 3 of one name, taking 4 uses up the first and leaves 1 in the second.
    // Taking 9 removes all 5 and still returns true.
    int left = reward.num;
    for (auto& item : items)
        if (item.name == reward.name) {
            const int taken = std::min(left, item.num);
            item.num -= taken;
            left -= taken;
        }
    items.removeIf([](auto& item) { return !item.num; });
    return left < reward.num;
}

RewardBoxManager& RewardBoxManager::Instance() { return single<RewardBoxManager>(); }

void RewardBoxManager::Read(const Json& boxes)
{
    // Waiting rewards belonged to the boxes that are replaced here. A board whose name
    // GetLevelType doesn't know is skipped, and the next Save drops it for good.
    rewardItemDic.clear();
    waitItemDic.clear();
    for (const auto& [board, items] : boxes.object())
        if (const auto type = GetLevelType(QString::fromStdString(board)))
            for (const auto& item : items.array())
                add(rewardItemDic[*type], presentName(item.toQString()), 1);
}

Json RewardBoxManager::GetSaveDataToFirestore() const
{
    Json boxes = Json::Object();
    for (const auto& [type, items] : rewardItemDic.toStdMap()) {
        Json::Array names;
        // A name is written as often as there are items, so 3 of Candy_1 become three names. Read
        // folds them into one entry again.
        for (const auto& item : items)
            names.insert(names.end(), item.num, item.name);
        boxes.set(GetName(type).toStdString(), std::move(names));
    }
    return boxes;
}

void RewardBoxManager::SetSaveDataFromFirestore(const Json& data)
{
    if (!data.isObject())
        return;
    Read(data);
    Save();
    // The days noted there were about the old boxes; a closed board has to be found closed on two
    // days again.
    SaveUtils::DeleteKey(closedKey);
}

void RewardBoxManager::Save() const
{
    SaveUtils::SetString(key, QString::fromStdString(GetSaveDataToFirestore().write()));
}

void RewardBoxManager::AddRewardItem(MergeLevelType type, const MergeRewardItem& reward, bool waits)
{
    if (!reward.IsValidReward())
        return;
    add(rewardItemDic[type], reward.name, reward.num);
    if (waits)
        add(waitItemDic[type], reward.name, reward.num);
    Save();
    changed(type);
}

bool RewardBoxManager::ReduceRewardItem(MergeLevelType type, const MergeRewardItem& reward)
{
    const bool wasThere = remove(rewardItemDic[type], reward);
    // A waiting entry left behind would hide the next reward of this name.
    remove(waitItemDic[type], reward);
    Save();
    changed(type);
    return wasThere;
}

void RewardBoxManager::RemoveWaitReward(MergeLevelType type, const MergeRewardItem& reward)
{
    remove(waitItemDic[type], reward);
    changed(type);
}

void RewardBoxManager::RemoveWaitTypeReward(MergeLevelType type)
{
    waitItemDic.remove(type);
    changed(type);
}

Rewards RewardBoxManager::ItemsToShow(MergeLevelType type) const
{
    Rewards items = rewardItemDic.value(type);
    // Turned round before the waiting rewards are taken off, so that `remove` hides the newest of
    // equal items and the older ones stay visible.
    std::reverse(items.begin(), items.end());
    for (const auto& waiting : waitItemDic.value(type))
        remove(items, waiting);
    const auto isOf = [](const MergeRewardItem& reward, auto... kinds) {
        const auto* item = MergeItemDefinition::Find(reward.name);
        return item && ((item->CategoryType == kinds) || ...);
    };
    const auto& season = upstairs<CardSeason>();
    // What is filtered out here stays in the box: a pack of cards appears once a season runs in
    // which it can be opened.
    items.removeIf([&](auto& item) {
        return !MergeItemDefinition::Find(item.name)
            || (isOf(item, MergeItemDefinition::cardpack) && !(season.IsRunning() && season.CanOpen(item.name)));
    });
    std::stable_partition(items.begin(), items.end(),
        [&](auto& item) { return isOf(item, MergeItemDefinition::cardpack, MergeItemDefinition::bag); });
    return items;
}

QMap<MergeLevelType, Rewards> RewardBoxManager::TakeOutOfClosed()
{
    QMap<MergeLevelType, Rewards> all;
    const Json before = Json::parse(SaveUtils::GetString(closedKey).toUtf8()); // {"halloween":"2027-11-05"}
    Json closed = Json::Object();
    for (const auto board : rewardItemDic.keys()) {
        const auto* event = BoardOrders::Of(board);
        // `closed` is built anew on each call, so a board that can be entered again loses its date
        // and starts over when it closes.
        if (!event || event->CanEnter(board))
            continue;
        const auto name = GetName(board).toStdString();
        // Noted on 2027-11-05, a board is left alone for the rest of that day and emptied by a
        // call on 2027-11-06.
        const QString today = event->Now(board).date().toString(Qt::ISODate), first = before[name].toQString();
        if (first.isEmpty() || first == today)
            closed.set(name, today);
        else
            all[board] = TakeOut(board);
    }
    SaveUtils::SetString(closedKey, QString::fromStdString(closed.write()));
    return all;
}

Rewards RewardBoxManager::TakeOut(MergeLevelType type)
{
    constexpr int share = 4; // a quarter of the item's price
    Rewards useful, unknown; // unknown: a newer version of the game may know these items
    int coins = 0;
    for (const auto& item : rewardItemDic.take(type))
        if (const auto* definition = MergeItemDefinition::Find(item.name); !definition)
            unknown << item;
        else if (definition->isOfEvent)
            coins += std::max(1, definition->PriceCoins / share) * item.num;
        else
            useful << item;
    if (!unknown.isEmpty())
        rewardItemDic[type] = unknown;
    if (coins)
        useful << MergeRewardItem { "coins", coins };
    waitItemDic.remove(type);
    Save();
    changed(type);
    return useful;
}

Rewards RewardBoxManager::ChearCollectCardItemOnChangeSeason()
{
    Rewards gone;
    const auto isCard = [](const MergeRewardItem& item) { return item.IsCollectCardItem(); };
    for (auto& items : rewardItemDic) {
        std::ranges::copy_if(items, std::back_inserter(gone), isCard);
        items.removeIf(isCard);
    }
    for (auto& items : waitItemDic)
        items.removeIf(isCard);
    Save();
    // Signals are sent after all boxes are changed and saved. keys() is a copy, so a listener may
    // add to a box meanwhile.
    for (const auto type : rewardItemDic.keys())
        changed(type);
    return gone;
}
