#include "game/board/model/MergeLevelManager.h"
#include "base/AnalyticsUtil.h"
#include "base/TimeManager.h"
#include "engine/data/Store.h"
#include "engine/wiring/Upstairs.h"
#include "game/shell/tips/ItemBook.h"
#include "sdk/core/reports/SDKHelper.h"
#include "sdk/core/run/Error.h"

MergeLevelManager::MergeLevelManager()
{
    beforeLanding().listen(nullptr, [this] { SaveChanges(); });
}

MergeLevelManager::~MergeLevelManager() { SaveChanges(); }

MergeLevelManager& MergeLevelManager::Instance() { return single<MergeLevelManager>(); }

void MergeLevelManager::InitManager()
{
    m_boards.clear();
    for (const auto& map : MapDefinition::All())
        (m_boards[map.type] = std::make_shared<MergeMapData>(map))->Load();
}

void MergeLevelManager::AddTemporarilyManager(std::shared_ptr<MergeMapData> data) { m_boards[data->levelType] = data; }

MergeMapData* MergeLevelManager::Find(MergeLevelType type) const
{
    const bool isMain = GetLevelNameByLevelType(type) == GetLevelNameByLevelType(MergeLevelType::mainLine);
    const auto found = m_boards.find(isMain ? MergeLevelType::mainLine : type);
    return found == m_boards.end() ? nullptr : found->second.get();
}

MergeMapData* MergeLevelManager::BoardOf(const MergeItemData& item) const
{
    const auto has = [&](const std::shared_ptr<MergeMapData>& board) {
        const auto isIt = [&](const MergeItemPtr& other) { return other.get() == &item; };
        return board
            && (item.IsInBubble ? std::ranges::any_of(board->bubbleDataList, isIt) : isIt(board->ItemAt(item.GridPos)));
    };
    if (has(m_current)) // asked first: if an event's board has begun anew while it was open, m_boards has the new one
        return m_current.get();
    const auto found = std::ranges::find_if(m_boards, [&](auto& entry) { return has(entry.second); });
    return found == m_boards.end() ? nullptr : found->second.get();
}

bool MergeLevelManager::ChangeMergeLevelByLevelType(MergeLevelType type)
{
    auto* board = Find(type);
    if (!board)
        return false;
    CloseMapData();
    m_current = m_boards[board->levelType];
    m_currentType = type;
    return true;
}

void MergeLevelManager::CloseMapData()
{
    if (!m_current)
        return;
    // An event's board may have begun anew while it was open: the old one must not be saved over the new one.
    const bool isReplaced = Find(m_current->levelType) != m_current.get();
    if (!IsOrderQuickly(m_currentType) && !isReplaced)
        m_current->Save();
    m_current = nullptr;
    m_currentType = MergeLevelType::none;
    Quelto::SDKHelper::Instance().TrackEngagementTime();
}

void MergeLevelManager::SaveChanges()
{
    for (const auto& [type, board] : m_boards)
        if (!IsOrderQuickly(type)) // Andrew's belt begins anew each time
            board->SaveChanges();
}

void MergeLevelManager::TryDeleteMapDataByDungeonType(MergeLevelType type)
{
    auto* board = Find(type);
    const auto* map = MapDefinition::Find(type);
    if (!board || !map || board->levelType == MergeLevelType::mainLine)
        return;
    board->TryDeleteMapData();
    m_boards[type] = std::make_shared<MergeMapData>(*map);
}

void MergeLevelManager::ForgetFair()
{
    for (const auto& map : MapDefinition::All())
        if (IsDungeon(map.type) || IsBranch(map.type) || IsFestivalBranch(map.type))
            TryDeleteMapDataByDungeonType(map.type);
}

void MergeLevelManager::TryNewDiscoveryItemByEnterNewDungeon()
{
    if (!m_current || IsOrderQuickly(m_currentType))
        return;
    for (const auto& item : m_current->Items()) // every time: a cloud copy may bring boards that were never opened here
        if (item->IsFree())
            upstairs<ItemBook>().TryNewDiscoveryItem(item->PrefabName());
    if (m_current->IsSaved())
        return;
    Quelto::AnalyticsUtils::TrackEvent("event_unlock_" + m_current->LevelName);
    m_current->Save(); // saved even without a move, so that the event is reported only once
}

int MergeLevelManager::ReturnItemNumByPrefabName(const QString& prefabName, MergeLevelType type) const
{
    const auto* board = Find(type);
    return board ? board->ReturnItemNum([&](auto& item) { return item.PrefabName() == prefabName; }) : 0;
}

bool MergeLevelManager::HasItems(MergeLevelType type, const Rewards& items) const
{
    return std::ranges::all_of(
        items, [&](auto& item) { return ReturnItemNumByPrefabName(item.name, type) >= item.num; });
}

QList<MergeItemPtr> MergeLevelManager::RemoveDateFromMap(MergeLevelType type, const Rewards& items)
{
    QList<MergeItemPtr> removed;
    auto* board = Find(type);
    for (const auto& [name, count, source] : board ? items : Rewards())
        for (int i = 0; i < count; ++i)
            if (const auto item = board->DeleteItemInMapAndStore(name))
                removed << item;
            else
                qCritical("MergeLevelManager_RemoveDateFromMapOrBag_Error,prefabName:%s", qPrintable(name));
    return removed;
}

// Seconds until the cool-downs of these kinds of items end, the shortest first.
static QList<int> secondsLeft(const MergeMapData* board, const QList<MergeItemDefinition::MergeItemCategoryType>& kinds)
{
    QList<int> seconds;
    for (const auto& item : board ? board->Items().items() : QList<MergeItemPtr>())
        if (const auto coolDown = item->GetCoolDown(); coolDown && kinds.contains(item->Definition.CategoryType))
            if (const int left = int(TimeManager::UtcNow().secsTo(coolDown->end)); left > 0)
                seconds << left;
    std::sort(seconds.begin(), seconds.end());
    return seconds;
}

int MergeLevelManager::ReturnCurrentChargeOverTime() const
{
    const auto left = secondsLeft(Find(MergeLevelType::mainLine), { MergeItemDefinition::container });
    return left.isEmpty() ? 0 : left.last();
}

int MergeLevelManager::ReturnCurrentBoxOpenTime() const
{
    const auto left = secondsLeft(
        Find(MergeLevelType::mainLine), { MergeItemDefinition::finiteContainer, MergeItemDefinition::taskBox });
    return left.value(0);
}

// The boards fill three members of the cloud copy. Members 1 and 2 have eight kinds of boards each, by the kinds' numbers.
// Member 3 has what those leave out (all seasons but the first, and kinds that came later), and only boards that the player
// has played.
static int groupOf(MergeLevelType type)
{
    return IsBranch(type) && type != MergeLevelType::branch1 ? 3 : std::min((int(type) + 7) / 8, 3);
}

Json MergeLevelManager::GetSaveDataToFirestore(int mapGroup) const
{
    Json::Object boards;
    for (const auto& [type, board] : m_boards)
        if (groupOf(type) == mapGroup && (mapGroup < 3 || board->IsSaved()))
            boards.emplace_back(board->LevelName.toStdString(), board->ToJson());
    return boards;
}

static Json unpacked(const Json& value) // a document may hold a board or a list as text
{
    return value.isText() ? Json::parse(value.toText()) : value;
}

void MergeLevelManager::SetSaveDataFromFirestore(const Json& boards)
{
    std::vector<std::pair<MergeMapData*, Json>> read; // all is read first, so that a damaged copy changes nothing
    for (const auto& [type, board] : m_boards)
        if (const auto* saved = boards.find(board->LevelName.toStdString())) {
            auto data = unpacked(*saved);
            bool isWhole = data.isObject();
            for (const auto& part : { "mapData", "storeData", "topStoreData" })
                if (const auto* list = data.find(part))
                    isWhole &= data.set(part, unpacked(*list)).isArray();
            if (!isWhole)
                throw Quelto::Error("the cloud copy of " + board->LevelName + " is damaged");
            read.emplace_back(board.get(), std::move(data));
        }
    for (const auto& [board, data] : read)
        board->Read(data);
}
