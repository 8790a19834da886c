#include "game/events/daily/DailyActiveSystem.h"
#include "base/AnalyticsUtil.h"
#include "base/ExtensionTool.h"
#include "base/GameConfig.h"
#include "base/TimeManager.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/events/daily/EventPrizes.h"
#include "game/events/daily/UIPanelData_DungeonTask.h"
#include "game/items/CardSeason.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/DateTimeExtensions.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/RandomUtil.h"
#include "ui/panels/UISystem.h"

using L = MergeLevelType;

static constexpr auto key = "Save_Key_DailyActiveSystem", background = "MainBG_F01", cardPack = "Season_Pack1";
static const QList boardsInTurn { L::daily1, L::daily2, L::daily3, L::daily4, L::daily5, L::daily6, L::daily7 };

static int level() { return TaskGoalsManager::Instance().curLevelIndex(); }
static QDate today() { return TimeManager::ServerUtcNow().date(); }

DailyActiveSystem& DailyActiveSystem::Instance() { return single<DailyActiveSystem>(); }

// ---- Saving

// Without a record the first day begins; after a damaged one the next day does: today's gifts may have been paid.
bool DailyActiveSystem::LoadData()
{
    const QString saved = SaveUtils::GetString(key);
    try {
        m_state = Quelto::FromJson<State>(Quelto::JsonUtil::Parse(saved));
        if (!IsDailyActive(Daily_Type()))
            m_state.Daily_Type = L::none;
    } catch (const Quelto::Error& error) {
        Quelto::LogUtils::LogErrorToSDK("[ DailyActiveSystem LoadData error]", error);
        SaveUtils::SetAside(key);
        SaveUtils::SetString(key, Quelto::JsonUtil::Serialize(m_state));
    }
    return !saved.isEmpty();
}

void DailyActiveSystem::SaveData()
{
    SaveUtils::SetString(key, Quelto::JsonUtil::Serialize(m_state));
    // A finished event stays that of its own day, even if it is saved after midnight.
    const bool isOver = m_state.IsComplete && m_began > 0;
    m_lastSaved = isOver ? m_began.get() : SaveUtils::Ticks(TimeManager::ServerUtcNow());
}

Json DailyActiveSystem::GetSaveDataToFirestore() const
{
    return Json::Object { { "state", SaveUtils::GetString(key) }, { "savedAt", QString::number(m_lastSaved) },
        { "beganAt", QString::number(m_began) }, { "isLastDayOpen", m_isLastDayOpen.get() },
        { "wasTargetReached", m_wasTargetReached.get() } };
}

void DailyActiveSystem::SetSaveDataFromFirestore(const Json& data)
{
    if (!data.isObject())
        return;
    const auto board = [](const QString& state) { return L(Json::parse(state.toUtf8())["Daily_Type"].toInt()); };
    const QString state = data["state"].toQString();
    const qint64 savedAt = Quelto::ConvertExtensions::Long(data["savedAt"]);
    const bool runsHere = board(SaveUtils::GetString(key)) == board(state)
        && SaveUtils::FromTicks(m_lastSaved).date() == SaveUtils::FromTicks(savedAt).date();
    if (!runsHere && IsDailyActive(board(state))) // what lies on that board is of another day
        MergeLevelManager::Instance().TryDeleteMapDataByDungeonType(board(state));
    SaveUtils::SetString(key, state);
    m_lastSaved = savedAt;
    m_began = Quelto::ConvertExtensions::Long(data["beganAt"]);
    m_isLastDayOpen = Quelto::ConvertExtensions::Bool(data["isLastDayOpen"]);
    m_wasTargetReached = Quelto::ConvertExtensions::Bool(data["wasTargetReached"]);
}

// ---- A new day

void DailyActiveSystem::TryInitDailyActiveSystem()
{
    if (m_isInit || level() < firstLevel)
        return;
    if (!LoadData() || SaveUtils::FromTicks(m_lastSaved).date() != today()) {
        PushNextDailyActive();
        SaveData();
        m_began = m_lastSaved.get();
        refreshDaily();
    }
    m_isInit = true;
}

void DailyActiveSystem::PushNextDailyActive()
{
    const MergeLevelType before = Daily_Type();
    if (!m_state.IsComplete)
        AnalyticsUtil::trackActivityEnd(GetName(before)); // "none" when a player's first event begins
    if (before != L::none) {
        // The event before the one that ends now may still owe something, if the player hasn't been home since.
        GameManager::Instance().GiveRewardItem(
            TakeLastDay(), GetName(LastDailyType()), {}, { .needFlyCurrency = false });
        m_isLastDayOpen = !m_state.IsComplete;
        // IsTargetMet(): the game may have ended before TargetReached() was called.
        m_wasTargetReached = m_state.IsGetTarget || IsTargetMet();
    }
    const MergeLevelType next = NextType(TimeManager::ServerUtcNow());
    m_state = { .ItemRewardList = RewardsOf(next),
        .LastRewardList = m_state.ItemRewardList,
        .Daily_Type = next,
        .LastDailyType = before };
    AnalyticsUtil::trackActivityStart(GetName(next), "");
    MergeLevelManager::Instance().TryDeleteMapDataByDungeonType(next);
}

QDateTime DailyActiveSystem::End() const // an event that is saved after midnight lasts through the new day, too
{
    const bool lastsToday = SaveUtils::FromTicks(m_lastSaved).date() == today();
    return QDateTime(today().addDays(lastsToday), {}, Qt::UTC);
}

MergeLevelType DailyActiveSystem::NextType(const QDateTime& day) const
{
    if (const auto special = ChickIsSpecialDay(day); special != L::none)
        return special;
    if (const auto last = boardsInTurn.indexOf(Daily_Type()); last >= 0)
        return boardsInTurn[(last + 1) % boardsInTurn.size()];
    const int first = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int("first_daily_event");
    return boardsInTurn[first >= 1 && first <= 6 ? first - 1 : 0];
}

MergeLevelType DailyActiveSystem::ChickIsSpecialDay(const QDateTime& day)
{
    const auto set = Quelto::DateTimeExtensions::ParseDate(
        Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_String("easter_dailyopen"), Qt::UTC);
    const QDate easter = set.isValid() ? set.date() : QDate(2024, 3, 31);
    return day.toUTC().date() == easter ? L::daily8 : L::none;
}

// A producer by chance, of those that the player's level has use for. The numbers are levels of the town.
static MergeRewardItem randomProducer()
{
    static const std::pair<int, const char*> producers[] = {
        { 0, "Blender_1" },
        { 0, "Drawer_1" },
        { 0, "CoffeeCup_1" },
        { 0, "GardeningToolBox_1" },
        { 15, "ToolBox_1" },
        { 30, "FlowerPot_1" },
        { 45, "Tree_1" },
        { 75, "BroomCabinet_1" },
        { 90, "Fishing_1" },
        { 105, "Cupboard_1" },
        { 135, "Fridge_1" },
        { 150, "Heating_1" },
        { 165, "SushiCraft_1" },
        { 180, "Oven_1" },
        { 195, "FoodTruck_1" },
        { 210, "IceMachine_1" },
        { 225, "SnackStorage_1" },
    };
    QStringList useful;
    for (const auto& [before, name] : producers)
        if (const auto* item = MergeItemDefinition::Find(name);
            item && before < level() && item->OutputChainLevel <= level())
            useful << name;
    return { Quelto::RandomUtil::RandomElement(useful), 1 };
}

Rewards DailyActiveSystem::RewardsOf(MergeLevelType type)
{
    static const std::map<MergeLevelType, std::pair<const char*, const char*>> own {
        { L::daily1, { "Booster_1", "EnergyChest" } },
        { L::daily2, { "Energy_4", "CoinChest" } },
        { L::daily3, { "TimeBooster_1", "EnergyChest" } },
        { L::daily4, { "TimeBooster_1", "EnergyChest" } },
        { L::daily5, { "Energy_4", "CoinChest" } },
        { L::daily6, { "TimeBooster_1", "EnergyChest" } },
        { L::daily7, { "Energy_4", "CoinChest" } },
        { L::daily8, { background, "CoinChest" } },
    };
    const auto& [first, chest] = own.at(type);
    return { { first, 1 }, { "Coins", 55 }, { chest, 1 }, randomProducer(), randomProducer() };
}

void DailyActiveSystem::TryAddOrReduceCollectCardReward()
{
    m_state.ItemRewardList.removeIf([](auto& reward) { return reward.name == cardPack; });
    if (upstairs<CardSeason>().IsRunning())
        m_state.ItemRewardList << MergeRewardItem { cardPack, 1 };
    refreshDaily();
}

// ---- Today

bool DailyActiveSystem::GetNoComplete() const
{
    return level() >= firstLevel && Daily_Type() != L::none && !m_state.IsComplete;
}

bool DailyActiveSystem::IsTargetMet() const
{
    const auto* event = DailyDefinition::Find(Daily_Type());
    if (!event)
        return false;
    if (event->CountsScore())
        return m_state.Score >= event->Score.num;
    return !event->AmiMergeItems.isEmpty() && MergeLevelManager::Instance().HasItems(event->type, event->AmiMergeItems);
}

// Hangs the event's picture on the home page at once, and takes it out of `rewards`: a popup shows the others.
static void giveBackground(Rewards& rewards, const QString& reason, MergeLevelType board)
{
    if (rewards.removeIf([](auto& reward) { return reward.name == background; }))
        GameManager::Instance().GiveRewardItem(MergeRewardItem { background, 1 }, reason, {}, { .levelType = board });
}

bool DailyActiveSystem::HandIn(double popupDelay)
{
    if (!GetNoComplete() || !IsTargetMet())
        return false;
    m_state.IsComplete = m_state.IsGetTarget = true;
    giveBackground(m_state.ItemRewardList, "Complete:" + GetName(Daily_Type()), Daily_Type());
    SaveData();
    EventPrizes::Pay(Daily_Type(), ItemRewardList(), popupDelay);
    AnalyticsUtil::trackActivityEnd(GetName(Daily_Type()));
    refreshDaily();
    return true;
}

// ---- The day before

DailyActiveSystem::DayEnd DailyActiveSystem::LastDay() const
{
    if (!m_isLastDayOpen || LastRewardList().isEmpty())
        return DayEnd::None;
    return m_wasTargetReached ? DayEnd::Reached : DayEnd::Missed;
}

Rewards DailyActiveSystem::GuaranteedRewards() { return { { "Coins_2", 1 } }; }

void DailyActiveSystem::PayConsolation(QPointF from)
{
    if (LastDay() == DayEnd::Missed)
        GameManager::Instance().GiveRewardItem(TakeLastDay(), "DAILYEND", from);
}

Rewards DailyActiveSystem::TakeLastDay()
{
    const auto end = LastDay();
    m_isLastDayOpen = false;
    m_wasTargetReached = false;
    Rewards rewards = end == DayEnd::Reached ? LastRewardList()
        : end == DayEnd::Missed              ? GuaranteedRewards()
                                             : Rewards();
    giveBackground(rewards, GetName(LastDailyType()), LastDailyType());
    return rewards;
}

void DailyActiveSystem::PayLastDay(const RewardPopup& popup)
{
    if (LastDay() != DayEnd::None)
        GameManager::Instance().GiveRewardItem(TakeLastDay(), GetName(LastDailyType()), popup);
}

// ---- The event's board

QString DailyActiveSystem::Title(MergeLevelType type) const
{
    const auto* event = DailyDefinition::Find(type);
    return event ? event->textTitle : QString();
}

QList<BoardOrder> DailyActiveSystem::Open(MergeLevelType type) const
{
    const auto* event = IsOpen(type) ? DailyDefinition::Find(type) : nullptr;
    if (!event || event->CountsScore() || event->AmiMergeItems.isEmpty())
        return {};
    return { { GetName(type), event->pictureName, event->characterPic, event->textTitle, event->AmiMergeItems, {} } };
}

std::optional<BoardOrders::Delivered> DailyActiveSystem::CompleteTask(MergeLevelType type, const QString&)
{
    constexpr double itemsFly = .9;
    if (!IsOpen(type) || !HandIn(itemsFly))
        return {};
    return Delivered {
        MergeLevelManager::Instance().RemoveDateFromMap(type, DailyDefinition::Find(type)->AmiMergeItems), {}
    };
}

BoardScore DailyActiveSystem::Score(MergeLevelType type) const
{
    const auto* event = DailyDefinition::Find(type);
    if (!event || !event->CountsScore() || type != Daily_Type())
        return {};
    return { m_state.Score, event->Score.num, m_state.IsComplete, m_state.Score >= event->Score.num };
}

void DailyActiveSystem::AddScore(MergeLevelType type, int hearts)
{
    if (type != Daily_Type())
        return;
    m_state.Score = ExtensionTool::SumInRange(m_state.Score, hearts);
    SaveData();
}

void DailyActiveSystem::TargetReached(MergeLevelType type)
{
    if (!IsOpen(type) || m_state.IsGetTarget)
        return;
    m_state.IsGetTarget = true;
    SaveData();
}

void DailyActiveSystem::ShowPanel(MergeLevelType type) { UISystem::Instance().ShowUI(UIPanelData_DungeonTask(type)); }
