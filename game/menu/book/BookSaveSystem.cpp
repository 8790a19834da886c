/*
 * Keeps each item's state in memory and in one saved record per item. LoadData() reads the
 * records, or works out a start from the game's progress if it gets none. A state moves from not
 * found to Unlock in TryNewDiscoveryItem() and on to Discovered in OpenGift(). Changes to a found
 * state pass through SaveData(), which keeps memory and record alike. The last two methods carry
 * the states to the cloud copy and back.
 */
#include "game/menu/book/BookSaveSystem.h"
#include "base/SaveUtils.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/run/EventManager.h"

using enum MergeItemDiscoveryState;

static constexpr const char* saveKey = "BookMap_"; // "BookMap_Lamp_7": {"prefab":"Lamp_7","state":"unlock"}

BookSaveSystem& BookSaveSystem::Instance() { return single<BookSaveSystem>(); }

void BookSaveSystem::LoadData()
{
    // Records are looked up by the defined items, so one for an item that is no longer defined is
    // left alone.
    m_states.clear();
    for (const auto* item : MergeItemDefinition::All())
        if (SaveUtils::HasKey(saveKey + item->PrefabName))
            Load(item->PrefabName);
    if (m_states.isEmpty())
        BeginLate();
}

void BookSaveSystem::Load(const QString& key)
{
    const QString text = SaveUtils::GetString(saveKey + key);
    const QString state = Json::parse(text.toUtf8())["state"].toQString();
    if (state == "unlock" || state == "discovered")
        m_states[key] = state == "unlock" ? Unlock : Discovered;
    else if (state != "undiscovered") {
        qCritical("The book can't read what it knows of %s: %s", qPrintable(key), qPrintable(text));
        // The old text is set aside first, as SaveData() writes to the same key. A record cut off
        // after "state":"un can't be parsed but still holds the mark that is searched for, and so
        // keeps its gift.
        SaveUtils::SetAside(saveKey + key);
        // In doubt, the item's gift counts as opened: none is paid twice.
        SaveData(key, text.contains("\"u") ? Unlock : Discovered);
    }
}

// For a game that was saved before there was a book. The player has found what they have delivered, what they own, and
// all that these were merged from. The best item of each chain waits as a gift, the others are in the book already.
void BookSaveSystem::BeginLate()
{
    const auto& line = TaskGoalsManager::Instance();
    QStringList had;
    // Goes from the current level back to 1. An order that is still left hasn't been delivered, so
    // its items don't count.
    for (int level = line.curLevelIndex(); level > 0; --level)
        if (const auto* orders = TaskLevelData::Find(level))
            for (const QString& id : orders->taskIdList)
                if (!line.leftTaskIdList().contains(id))
                    for (const auto& item : TaskGoalsDefinition::Find(id)->needItemList)
                        had << item.name;
    if (const auto* board = MergeLevelManager::Instance().Find(MergeLevelType::mainLine); board && board->IsSaved())
        for (const auto* list : { &board->Items(), &board->storePackList, &board->topStorePackList })
            for (const auto& item : *list)
                if (item->IsFree())
                    had << item->PrefabName();

    // This pass has to come before the gifts. With Lamp_3 and Lamp_5 in hand it marks Lamp_1 to
    // Lamp_4 as Discovered, and only Lamp_5 gets a gift below. The other way round, Lamp_3 would
    // already be Unlock, would end the walk back from Lamp_5 and would keep a gift of its own.
    // Stopping at a known item is enough, as the walk that marked it went on down the chain.
    for (const QString& key : had)
        for (const auto* item = MergeItemDefinition::Find(key);
             (item = MergeItemChain::GetBeforeChainItem(item)) && !IsDiscovered(item->PrefabName);)
            SaveData(item->PrefabName, Discovered);
    for (const QString& key : had)
        TryNewDiscoveryItem(key);
}

// Takes only Unlock or Discovered: any state but Unlock is written as "discovered".
void BookSaveSystem::SaveData(const QString& key, MergeItemDiscoveryState state)
{
    m_states[key] = state;
    const Json record = Json::Object { { "prefab", key }, { "state", state == Unlock ? "unlock" : "discovered" } };
    SaveUtils::SetString(saveKey + key, QString::fromStdString(record.write()));
}

bool BookSaveSystem::TryNewDiscoveryItem(const QString& key)
{
    // True only for the first find. An item whose gift is opened counts as discovered too, so
    // finding it again brings no second gift.
    if (IsDiscovered(key) || !MergeItemDefinition::Find(key))
        return false;
    SaveData(key, Unlock);
    return true;
}

bool BookSaveSystem::OpenGift(const QString& key, QPointF from)
{
    const auto* item = MergeItemDefinition::Find(key);
    if (!item || State(key) != Unlock)
        return false;
    // Saved before the reward is given, so that a second call finds no gift and returns false.
    SaveData(key, Discovered);
    GameManager::Instance().GiveRewardItem(item->BookUnlockReward, "ClickDiscover", from);
    Quelto::EventManager::ExecuteEvent("refreshcollectpointevent");
    return true;
}

Json BookSaveSystem::GetSaveDataToFirestore() const
{
    Json::Object block;
    // Only found items go into the block, with 2 for Unlock and 3 for Discovered.
    for (const auto* item : MergeItemDefinition::All())
        if (IsDiscovered(item->PrefabName))
            block.emplace_back(item->PrefabName.toStdString(), int(State(item->PrefabName)));
    return block;
}

void BookSaveSystem::SetSaveDataFromFirestore(const Json& block)
{
    if (!block.isObject()) // the cloud copy is from before there was a book
        return;
    // The cloud copy replaces what is known here and isn't merged with it: an item that it doesn't
    // give as found loses its local record as well.
    m_states.clear();
    for (const auto* item : MergeItemDefinition::All()) {
        const auto state
            = MergeItemDiscoveryState(Quelto::ConvertExtensions::Int(block[item->PrefabName.toStdString()]));
        if (state == Unlock || state == Discovered)
            SaveData(item->PrefabName, state);
        else
            SaveUtils::DeleteKey(saveKey + item->PrefabName);
    }
}
