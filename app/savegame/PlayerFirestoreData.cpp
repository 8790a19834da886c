#include "app/savegame/PlayerFirestoreData.h"
#include "base/LanguageManager.h"
#include "base/TimeManager.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/model/StoreManager.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/events/cyclegift/Activity_CycleGift_Vorl2_Manager.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/events/signin/DressNpcManager.h"
#include "game/events/signin/SignInSystem.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/offers/savingpot/SavingPotManager.h"
#include "game/promotion/InviteSystem.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/DungeonSystem.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/seasons/orders/SpecialOrdersManager.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/player/AvatarSystem.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shell/wallet/InfiniteEnergySystem.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/purchase/OrderBook.h"
#include "game/teams/LeagueManager.h"
#include "minigame/host/MatchGameManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/mail/MailClaims.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/reports/LogUtils.h"
#include "sdk/core/run/GameUtil.h"
#include <ranges>

using Quelto::ConvertExtensions::Bool, Quelto::ConvertExtensions::Int, Quelto::ConvertExtensions::Long,
    Quelto::ConvertExtensions::Text;
using DateText = Quelto::DateTimeOffsetString2JsonConverter;

static constexpr const char* laterBoards = "totalMapDataDict3";
static constexpr const char* never = "1/1/0001 12:00:00 AM +00:00";

namespace {
struct Member {
    const char* name;
    std::function<Json()> write;
    // Null: the copy lacks this member. No `read`: it is only for others to see.
    std::function<void(const Json& value)> read {};
};
}

// ---- Kinds of members

static Member always(const char* name, const Json& value)
{
    return { name, [value] { return value; } };
}

static Member number(const char* name, Saved<int>& field)
{
    return { name, [&] { return field.get(); }, [&](const Json& value) { field = std::max(0, Int(value)); } };
}

static Member flag(const char* name, const char* key)
{
    return { name, [=] { return SaveUtils::GetBool(key); },
        [=](const Json& value) {
            if (!value.isNull()) // older copies lack this member, and the value here stays
                SaveUtils::SetBool(key, Bool(value));
        } };
}
static Member flag(const char* name) { return flag(name, name); }

static Member date(const char* name, Saved<QDateTime>& field, const char* none = "")
{
    return { name, [&, none] { return field->isValid() ? DateText::Write(field) : Json(none); },
        [&, none](const Json& value) {
            if (const QDateTime date = DateText::Read(value); date.isValid() && date.date().year() > 1)
                field = date;
            else if (value == Json(none))
                field = QDateTime();
        } };
}

template <class Feature> static Member feature(const char* name, Feature& feature)
{
    return { name, [&] { return feature.GetSaveDataToFirestore(); },
        [&](const Json& block) { feature.SetSaveDataFromFirestore(block); } };
}

static Member boards(const char* name, int group)
{
    return { name, [=] { return MergeLevelManager::Instance().GetSaveDataToFirestore(group); },
        [](const Json& boards) { MergeLevelManager::Instance().SetSaveDataFromFirestore(boards); } };
}

// ---- Members that no kind fits

static void readLanguage(const Json& code)
{
    const auto& all = Localization::Languages();
    const bool isKnown = std::any_of(all.begin(), all.end(), [&](auto& one) { return one.code == code.toQString(); });
    if (isKnown && code.toQString() != Localization::CurrentCode())
        Localization::SetCurrentCode(code.toQString());
}

static Json now() { return DateText::Write(TimeManager::ServerUtcNow()); }

static void readFirstPlayDate(const Json& value)
{
    if (const QDateTime date = DateText::Read(value); date.isValid())
        PlayerData::Instance().SetFirstPlayDate(date);
}

// Names that the till remembers. The phone also keeps its own.
static constexpr const char *askedPacks = "Till_Asked", *buyers = "Till_Buyers";
static Member names(const char* key)
{
    return { key,
        [=] {
            const QStringList names = SaveUtils::GetNames(key);
            return Json(Json::Array(names.begin(), names.end()));
        },
        [=](const Json& value) {
            QStringList names = SaveUtils::GetNames(key);
            for (const Json& name : value.array())
                names << name.toQString();
            names.removeDuplicates();
            SaveUtils::SetNames(key, names);
        } };
}

// ---- The document. The servers know its members and their order: what is new comes last. It leaves out what is
// the phone's (how many adverts were seen, how far a lesson has come, red dots) and what lasts for minutes (bubbles).

static std::vector<Member> members()
{
    auto& player = PlayerData::Instance();
    auto& line = TaskGoalsManager::Instance();
    auto& cloud = Quelto::FirebaseSystem::Instance();
    auto& phone = Quelto::BraxoSdk::Instance();
    auto& energy = InfiniteEnergySystem::Instance();
    return {
        always("dataVersion", 1),
        { "dataDate", now },
        always("needDownload", false), // true if the makers of the game want this copy to be taken
        { "onlineSeconds", [] { return QString::number(GameManager::Instance().GetOnlineSeconds()); },
            [](const Json& value) { SaveUtils::SetLong("total_online_second", std::max(0ll, Long(value))); } },
        { "localid", [&] { return player.GetLocalPlayerID(); } }, // each phone keeps its own
        { "playerName", [&] { return player.GetLocalPlayerName(); },
            [&](const Json& value) { player.SetPlayerName(Text(value)); } },
        { "profile", [&] { return player.GetLocalPlayerHeadIcon(); },
            [&](const Json& value) { player.SetLocalPlayerHeadIcon(Text(value)); } },
        { "app_version", Quelto::GameUtil::GetVersion },
        { "firebaseID", [&] { return cloud.FirebaseID(); } },
        { "push_token", [&] { return phone.GetPushToken(); } },
        { "language", [] { return Localization::CurrentCode(); }, readLanguage },
        { "first_session", [&] { return DateText::Write(player.firstPlayDate()); }, readFirstPlayDate },
        date("last_session", player.Last_Active_Day, never),
        number("total_active_days", player.Total_Active_Days),
        { "user_level", [&] { return line.curLevelIndex(); } },
        number("total_full_ads", player.Total_Full_Ads),
        number("total_rewards_ads", player.Total_Reward_Ads),
        number("total_app_open", player.Total_App_Open_Count),
        { "pay_orders", [&] { return QString::number(player.Pay_Orders); },
            [&](const Json& value) { player.Pay_Orders = std::max(0, Int(value, player.Pay_Orders)); } },
        { "pay_total", [&] { return SaveUtils::FloatText(player.Pay_Totals); },
            [&](const Json& value) {
                player.Pay_Totals = std::max(0.f, Quelto::ConvertExtensions::Float(value, player.Pay_Totals));
            } },
        number("currentPlayLevel", player.CurrentPlayLevel),
        { "currencies", [] { return Currencies::Instance().GetData_ToFirestore(); },
            [](const Json& block) { Currencies::Instance().ResetData_ByFirestore(block); } },
        always("lastShopRefreshData", nullptr),
        number("Experience", player.Experience),
        always("CurrentExpLevel", 0),
        { "IsEffectOn", [&] { return player.IsEffectOn(); },
            [&](const Json& value) { player.SetEffectOn(Bool(value)); } },
        { "IsMusicOn", [&] { return player.IsMusicOn(); }, [&](const Json& value) { player.SetMusicOn(Bool(value)); } },
        { "IsHapticOn", [&] { return player.IsHapticOn.get(); },
            [&](const Json& value) { player.IsHapticOn = Bool(value); } },
        boards("totalMapDataDict", 1),
        boards("totalMapDataDict2", 2),
        feature("rewardItemDic", RewardBoxManager::Instance()),
        feature("bookUnlockState", BookSaveSystem::Instance()),
        feature("storeDic", StoreManager::Instance()),
        { "infiniteTicks", [&] { return energy.GetLocalData(); },
            [&](const Json& value) { energy.SetLocalDataFromFirestore(Text(value)); } },
        flag("invitewithlink_version2"),

        // What the player has learned, and what is shown only once.
        flag("Tutorial_ClearCD", "SaveKey_Tutorial_ClearCD"),
        flag("Tutorial_OpenBox", "SaveKey_Tutorial_OpenBox"),
        flag("Tutorial_YurnGuide"),
        flag("Tutorial_YurnTask"),
        flag("Tutorial_YurnGetReward"),
        flag("Tutorial_YurnBackPack"),
        flag("Tutorial_YurnEndLevel"),
        flag("Tutorial_YurnEndLevel2"),
        flag("Tutorial_YurnLevelReward1"),
        flag("Tutorial_YurnLevelReward2"),
        flag("Tutorial_YurnLevelChest1"),
        flag("Tutorial_YurnLevelChest2"),
        flag("Tutorial_YurnStarChest1"),
        flag("Tutorial_YurnStarChest2"),
        flag("Tutorial_GetEnergy"),
        flag("Tutorial_YurnAdventure1"),
        flag("Tutorial_YurnLeagueGuide"),
        flag("Tutorial_MergeOpenTopStore"),
        flag("Tutorial_QuicklyMergeActive"),
        flag("Tutorial_RotateMergeAddItem"),
        flag("Tutorial_UseUniversal"),
        flag("Tutorial_UseMagicWand"),
        flag("Tutorial_UseEnergyBox"),
        flag("Tutorial_DoubleEnergyOpen"),
        flag("Tutorial_BranchChangePos"),
        flag("Tutorial_SettingChangePos"),
        flag("Tutorial_MatchGameOpen"),
        flag("Tutorial_GetMatchCollect"),
        flag("Tutorial_DressNpc", "Tutorial_OpenDressNpc"),
        flag("Tutorial_SpecialOrderStart"),
        flag("Tutorial_ShowPage"),
        flag("Tutorial_OpenCardPack", "Tutorial_OpenCollectCardPack"),
        flag("Tutorial_OpenCardIcon", "Tutorial_OpenCollectCardIcon"),
        flag("OncePop_DailyTaskPop", "SaveKey_OncePop_DailyTask"),
        flag("OncePop_FaceBookFollow", "SaveKey_OncePop_FaceBookFollow"),
        flag("OpenCardPack", "SaveKey_OpenCardPack"),

        feature("mainLineTask", line),
        feature("branchTask", BranchSystem::Instance()),
        feature("dungeonSystem", DungeonSystem::Instance()),
        feature("giftPackage", GiftPackageManager::Instance()),
        date("SpinTime", player.SpinWheelFreeTime, never),
        always("SpinWheelItemDic", Json::Object()),
        { "BuyEnergyCost", [&] { return player.EnergyCost.get(); },
            [&](const Json& value) { player.EnergyCost = std::max(0, Int(value, 10)); } },
        date("BuyEnergyTime", player.BuyEnergyTime, never),
        number("BuyDailyEnergyCount", player.BuyDailyEnergyCount),
        date("BuyDailyEnergyTime", player.BuyDailyEnergyTime, never),
        date("BuyMonthlyTime", player.BuyMonthlyCardTime),
        date("BuyWeeklyTime", player.BuyWeeklyCardTime),
        date("ReceiveMonthlyTime", player.ReceiveRewardsTime),
        date("ReceiveWeeklyTime", player.ReceiveWeekRewardsTime),
        date("BuyADTime", player.buyADTime),
        flag("BuyLimitGift"),
        number("levelReward", line.ChapterRewardLastGotId),
        number("starReward", line.StarRewardLastGotID),
        feature("avatar", AvatarSystem::Instance()),
        feature("battlePass", BattlePassSystem::Instance()),
        feature("dressUp", DressUpManager::Instance()),
        feature("shopSystem", ShopSystem::Instance()),
        always("dailyTask", nullptr),
        feature("festivalDic", FestivalSystem::Instance()),
        feature("chooseSkinDic", ChooseSkinSystem::Instance()),
        feature("achievementDic", AchievementManager::Instance()),
        feature("mainlineDynamicReward", MainlineDynamicRewardManager::Instance()),
        feature("collectCardData", CollectCardSystem::Instance()),
        feature("dailyTaskData", DailyTaskSystem::Instance()),
        feature("cycleGift3", Activity_CycleGift_Vorl2_Manager::Instance()),
        feature("growthFundData", GrowthFundManager::Instance()),
        feature("newComerData", NewComerGiftManager::Instance()),
        feature("InviteRewardData", InviteSystem::Instance()),
        feature("matchActiveData", MatchGameManager::Instance()),
        feature("SignInData", SignInSystem::Instance()),
        feature("dressNpcData", DressNpcManager::Instance()),
        feature("specialOrderData", SpecialOrdersManager::Instance()),
        { "firstPlayGameData", [] { return SaveUtils::GetString("GameData_FirstGame", never); },
            [](const Json& value) { SaveUtils::SetString("GameData_FirstGame", Text(value)); } },
        feature("owedRewards", OwedRewards::Instance()),
        feature("paidMails", Quelto::Mail::MailClaims::Instance()),
        feature("billings", OrderBook::Instance()),
        feature("oneAddOneGift", OneAddOneGiftManager::Instance()),
        flag("CycleGift2_Buy"),
        flag("CycleGift3_Buy"),
        flag("CycleGift4_Buy"),
        feature("dailyEvent", DailyActiveSystem::Instance()),
        feature("inAppMessages", InAppMessageSystem::Instance()),
        feature("savingPot", SavingPotManager::Instance()),
        number("MonthlyCardLeft", player.MonthlyCardLeft),
        number("MonthlyCardSeen", player.MonthlyCardSeen),
        number("WeeklyCardLeft", player.WeeklyCardLeft),
        number("WeeklyCardSeen", player.WeeklyCardSeen),
        number("ADLeft", player.ADLeft),
        number("ADSeen", player.ADSeen),
        feature("chatMsgProfileCores", LeagueManager::Instance()),
        date("RotateMergeTime", RotateMergeManager::Instance().lastOpenTime),
        { laterBoards, [] { return MergeLevelManager::Instance().GetSaveDataToFirestore(3); } },
        flag("Tutorial_FirstMatchTile"),
        flag("Tutorial_BackMain"),
        flag("League_PassParcel"),
        names(askedPacks), // packs that may be paid for already: the till warns who buys one of them again
        names(buyers),
    };
}

QString PlayerFirestoreData::LocalToFirestoreJson()
{
    try {
        Json::Object document;
        for (const Member& member : members())
            document.emplace_back(member.name, member.write());
        return QString::fromStdString(Json(std::move(document)).write());
    } catch (const std::exception& error) {
        Quelto::LogUtils::LogErrorToSDK(QString(error.what()) + "[ConvertLocalDataToJson]");
        return {};
    }
}

// ---- What is played: all of a copy but for what changes by itself. In doubt a member counts, since a question too
// many costs nothing. So do a new day and a burst bubble: what they leave may be in this game alone.

static void leaveOut(Json& of, std::initializer_list<const char*> members)
{
    for (const char* member : members)
        of.set(member, nullptr);
}

// What lies on the boards, and where. Left out is what clocks change: producers fill up, boosters run, boxes open.
static Json itemsOn(const Json& boards)
{
    Json all = boards;
    for (const auto& [board, lists] : boards.object()) {
        Json itsLists = lists;
        for (const auto& [list, items] : lists.object()) {
            Json places = Json::Array();
            for (const Json& item : items.array())
                places.add(Json::Array { item["name"], item["x"], item["y"], item["lock"], item["box"] });
            itsLists.set(list, std::move(places));
        }
        all.set(board, std::move(itsLists));
    }
    return all;
}

Json PlayerFirestoreData::WhatIsPlayed(Json copy)
{
    leaveOut(copy,
        {
            "dataDate", "onlineSeconds",           // time passes
            "total_app_open",                      // a start is no play yet
            "localid", "firebaseID", "push_token", // the phone, and whoever is signed in there
            "playerName",                          // the account gives a name to players who have none
            "billings",                            // the store may tell of them later; what was in them lies elsewhere
            askedPacks, buyers,                    // nothing has come of these purchases yet
        });
    for (const char* boards : { "totalMapDataDict", "totalMapDataDict2", laterBoards })
        copy.set(boards, itemsOn(copy[boards]));

    Json wallet = copy["currencies"];
    leaveOut(wallet, { "Energy", "EnergyStartDate" }); // energy grows by itself; whoever spends some has an item for it
    copy.set("currencies", std::move(wallet));

    Json picnics = copy["matchActiveData"];
    Json picnic = Json::parse(picnics["baseData"].toText());
    // Hearts grow, and endless ones run out.
    leaveOut(picnic, { "mPower_", "mPowerRecoverySecond_", "mPowerUnlimitSecond_", "mSaveingTotalSecond_" });
    picnics.set("baseData", std::move(picnic));
    copy.set("matchActiveData", std::move(picnics));
    return copy;
}

// A copy is worth nothing without its orders, or the board on which they are served. A newer version may have more
// levels.
static void requireWhole(const Json& copy)
{
    const std::string board = GetLevelNameByLevelType(MergeLevelType::mainLine).toStdString();
    if (!TaskLevelData::Find(Int(copy["mainLineTask"]["level"])))
        throw Quelto::Error("the cloud copy has a level that this game doesn't know");
    if (!copy["totalMapDataDict"].find(board))
        throw Quelto::Error("the cloud copy has no board");
}

void PlayerFirestoreData::FirestoreDataToLocalData(const Json& copy)
{
    requireWhole(copy);
    const auto all = members();
    // The last member first: what finds no room on a board goes into the reward box, which must have been read.
    for (const Member& member : all | std::views::reverse)
        if (member.read)
            member.read(copy[member.name]);
    // Only now, since seasons and events clear their boards when they are read.
    MergeLevelManager::Instance().SetSaveDataFromFirestore(copy[laterBoards]);
    if (copy["festivalDic"].isNull()) // copies of older games have the fair's boards as they were before it opened
        MergeLevelManager::Instance().ForgetFair();
}

static Json emptied(const Json& block)
{
    Json::Object empty;
    for (const auto& [name, value] : block.object())
        empty.emplace_back(name, value.isText() ? Json("") : Json(0));
    return empty;
}

void PlayerFirestoreData::ForgetLocalData()
{
    auto& line = TaskGoalsManager::Instance();
    auto& achievements = AchievementManager::Instance();
    line.SetSaveDataFromFirestore(emptied(line.GetSaveDataToFirestore()));
    achievements.SetSaveDataFromFirestore(emptied(achievements.GetSaveDataToFirestore()));
}
