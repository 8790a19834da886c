#include "game/seasons/pass/BattlePassSystem.h"
#include "base/AnalyticsUtil.h"
#include "base/ExtensionTool.h"
#include "base/GameConfig.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/seasons/pass/UIPanelData_EndBattlePass.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/AvatarSystem.h"
#include "game/shell/tips/UIPanel_ShowText.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/run/EventManager.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/panels/UISystem.h"
#include <QRegularExpression>

using enum RewardLadder::Side;
using Localization::Translate;
using PassStage = BattlePassDefinition;
using Quelto::ConvertExtensions::Bool, Quelto::ConvertExtensions::Int;
using PassDate = Quelto::DateTimeOffsetString2JsonConverter;

static constexpr auto passName = "battlepass"; // in reports, and where its dynamic rewards are remembered
static constexpr std::array claimKeys { "BP_FreeClaimed", "BP_PayClaimed" };

BattlePassSystem& BattlePassSystem::Instance() { return single<BattlePassSystem>(); }

// Claims are saved by the stage's index: {"-1":true,"0":true} are the gift and the first stage.
static QList<int> claimsIn(const QString& text)
{
    QList<int> stages;
    static const QRegularExpression whole(R"re("(-?\d+)"\s*:\s*true)re"); // works in a damaged text, too
    for (const auto& one : whole.globalMatch(text))
        stages << one.captured(1).toInt() + 1;
    return stages;
}

static QString claimText(const QList<int>& stages)
{
    Json all = Json::Object();
    for (const int stage : stages)
        all.set(std::to_string(stage - 1), true);
    return QString::fromStdString(all.write());
}

void BattlePassSystem::SaveClaims() const
{
    for (const auto side : { Free, Paid })
        SaveUtils::SetString(claimKeys[side], claimText(m_ladder.taken[side]));
}

void BattlePassSystem::InitSystem()
{
    if (const auto remote = GameConfig::GetRemote("battlepassOpen")) {
        const TableRow set(*remote);
        set.Read("isOpen", m_isSetOpen);
        set.Read("openTime", m_openTime);
    }
    bool isDamaged = false;
    for (const auto side : { Free, Paid }) {
        const QString text = SaveUtils::GetString(claimKeys[side]);
        m_ladder.taken[side] = claimsIn(text);
        if (!text.isEmpty() && !Json::parse(text.toUtf8()).isObject()) {
            SaveUtils::SetAside(claimKeys[side]);
            isDamaged = true;
        }
    }
    if (isDamaged)
        SaveClaims(); // as whole texts, so that the next start finds no damage
    m_ladder.isOpen = [this](int key, auto side) {
        const auto* stage = PassStage::Find(key);
        const bool isReached = key == PassStage::gift || (stage && stage->allExp <= TotalExp());
        return m_month > 0 && isReached && (side == Free || IsPay());
    };
    FillLadder();
    if (!PassStage::All().isEmpty()) // without stages nobody could tell what the last month owes
        AwaitMonth();
}

bool BattlePassSystem::IsOpen() const
{
    return m_isSetOpen && m_month > 0 && !PassStage::All().isEmpty()
        && (!m_openTime.isValid() || TimeManager::ServerUtcNow() > m_openTime);
}

bool BattlePassSystem::IsUnlocked() const
{
    return IsOpen() && TaskGoalsManager::Instance().curLevelIndex() >= PassStage::openLv;
}

// ---- Points

int BattlePassSystem::TotalExp() const
{
    const bool isMaybeOfNow = m_waitingExp > 0 && (IsRunning() || !TimeManager::IsGetServerUtcSuccess());
    const int all = ExtensionTool::SumInRange(m_exp, isMaybeOfNow ? m_waitingExp.get() : 0);
    return std::min(all, PassStage::MaxExperience());
}

int BattlePassSystem::GetLvIndexByExp(int exp)
{
    int level = 0;
    for (const auto& stage : PassStage::All())
        if (stage.allExp <= exp)
            level = stage.stage;
    return level;
}

BattlePassSystem::Progress BattlePassSystem::ProgressOf(int exp)
{
    Progress progress;
    int before = 0;
    for (const auto& stage : PassStage::All()) {
        progress = { stage.stage, std::min(exp, stage.allExp) - before, stage.allExp - before };
        if (exp < stage.allExp)
            break;
        before = stage.allExp;
    }
    return progress;
}

static void tellLater(const char* text)
{
    guard("what is told of the pass",
        [text] { UISystem::Instance().AddToWaitShowList(UIPanelData_ShowText(Translate(text), UIShowLayer::Popup)); });
}

void BattlePassSystem::AddExpByCompleteDailyTask(int points)
{
    const bool isFirst = m_waitingExp == 0;
    m_waitingExp = ExtensionTool::SumInRange(m_waitingExp, points);
    if (IsRunning())
        TakeWaiting();
    else if (isFirst && IsUnlocked() && TimeManager::IsGetServerUtcSuccess())
        tellLater("BP/Points/NextMonth");
    refreshed();
}

void BattlePassSystem::BuySpeedUpPackage()
{
    m_exp = PassStage::MaxExperience();
    refreshed();
}

// Until the server's time is known, nobody can tell to which month new points belong. If the player claims a gift with
// them, they belong to the month of that gift.
void BattlePassSystem::SpendPoints()
{
    if (!TimeManager::IsGetServerUtcSuccess())
        TakePoints();
}

void BattlePassSystem::TakePoints()
{
    m_exp = ExtensionTool::SumInRange(m_exp, m_waitingExp);
    m_waitingExp = 0;
}

// ---- Stages

static bool isPiece(const MergeRewardItem& reward) { return reward.name == "BPDecoration" && reward.num > 0; }

// What this game can't give isn't offered: the table may be newer.
void BattlePassSystem::FillLadder()
{
    m_ladder.steps = { { PassStage::gift, { Rewards { PassStage::FreeReward }, Rewards() } } };
    int pieces = 0;
    for (const auto& stage : PassStage::All()) {
        const auto rewards = [&](Side side, const char* name) -> Rewards {
            constexpr int anyMonth = 0;
            const MergeRewardItem& ofMonth = stage.Reward(side, m_month);
            // Nobody wins a portrait twice: who has it from an earlier year finds the usual reward there. Who has
            // claimed the stage but has no portrait got the usual reward, too.
            const bool isTaken = m_ladder.taken[side].contains(stage.stage);
            const bool isOwned = AvatarSystem::Instance().mySpecialAvatarList().contains(ofMonth.name);
            const bool isUsual = ofMonth.IsAvatarItem() && isTaken != isOwned;
            const MergeRewardItem& reward = isUsual ? stage.Reward(side, anyMonth) : ofMonth;
            if (isPiece(reward))
                return side == Free && ++pieces <= DressUpManager::Pieces ? Rewards { reward } : Rewards();
            if (!MainlineDynamicRewardManager::CanGive(reward))
                return {};
            const QString slot = QString("%1_%2_%3").arg(passName).arg(stage.stage).arg(name);
            return { MainlineDynamicRewardManager::Instance().Choose(slot, reward) };
        };
        m_ladder.steps << RewardLadder::Step { stage.stage, { rewards(Free, "free"), rewards(Paid, "vip") } };
    }
}

MergeRewardItem BattlePassSystem::RewardOf(int stage, Side side) const
{
    const auto step = std::ranges::find(m_ladder.steps, stage, &RewardLadder::Step::key);
    return step == m_ladder.steps.end() ? MergeRewardItem() : step->rewards[side].value(0);
}

MergeRewardItem BattlePassSystem::UnknownReward(const PassStage& stage, Side side) const
{
    return RewardOf(stage.stage, side).IsValidReward() ? MergeRewardItem() : stage.Reward(side, m_month);
}

static void reportClaims(int count)
{
    AnalyticsUtil::trackActivityStep(passName, count);
    if (count == 1)
        AnalyticsUtil::trackActivityStart(passName, "");
    else if (count == PassStage::All().size())
        AnalyticsUtil::trackActivityEnd(passName);
}

bool BattlePassSystem::TryClaimReward(int stage, Side side, QPointF from)
{
    const Rewards rewards = m_ladder.Take(stage, side);
    if (rewards.isEmpty())
        return false;
    SpendPoints();
    SaveClaims();
    if (isPiece(rewards.first()))
        DressUpManager::Instance().TryUnlockNext();
    else
        GameManager::Instance().GiveRewardItem(
            rewards, side == Free ? "battlepassFreeReward" : "battlepassGoldReward", from);
    if (side == Free)
        reportClaims(int(m_ladder.taken[Free].size()));
    refreshed();
    return true;
}

BattlePassSystem::State BattlePassSystem::GetGrandPrizeRewardState() const
{
    const bool isReached = m_month > 0 && !PassStage::All().isEmpty() && TotalExp() >= PassStage::MaxExperience();
    return m_hasGrandPrize ? RewardLadder::Taken
        : !isReached       ? RewardLadder::Locked
        : IsPay()          ? RewardLadder::Ready
                           : RewardLadder::Unpaid;
}

bool BattlePassSystem::TryClaimGrandPrize()
{
    if (GetGrandPrizeRewardState() != RewardLadder::Ready)
        return false;
    SpendPoints();
    m_hasGrandPrize = true;
    GameManager::Instance().GiveRewardItem(PassStage::finallyVipReward, "battlepassGrandPrizeReward");
    refreshed();
    return true;
}

bool BattlePassSystem::HasRewerdCanClaim() const
{
    return !m_ladder.AllReady(Free).isEmpty() || !m_ladder.AllReady(Paid).isEmpty()
        || GetGrandPrizeRewardState() == RewardLadder::Ready;
}

// ---- The month

QDateTime BattlePassSystem::TryGetCurrentMonthFinishDate() const
{
    const QDate began = SaveUtils::FromTicks(m_began).date();
    return QDate(began.year(), began.month(), 1).addMonths(1).startOfDay(Qt::UTC);
}

static bool isSameMonth(const QDateTime& one, const QDateTime& other)
{
    return one.date().year() == other.date().year() && one.date().month() == other.date().month();
}

bool BattlePassSystem::IsRunning() const
{
    return m_month > 0 && TimeManager::IsGetServerUtcSuccess()
        && isSameMonth(SaveUtils::FromTicks(m_began), TimeManager::ServerUtcNow());
}

// By the phone's date alone no month begins: a wrong one would end the pass that was paid for.
void BattlePassSystem::AwaitMonth(int milliseconds)
{
    constexpr int later = 30'000;
    TimeManager::TryExcuteWithServerUtc(
        [this] { TryRefreshMonthlyDate(); }, [this] { AwaitMonth(later); }, milliseconds);
}

void BattlePassSystem::TryRefreshMonthlyDate()
{
    if (!IsRunning()) {
        EndMonth();
        BeginMonth(TimeManager::ServerUtcNow());
    }
    TakeWaiting();
    refreshed();
}

void BattlePassSystem::EndMonth()
{
    if (m_month > 0 && m_exp > 0) { // without points, the player has taken no part
        Rewards owed = RewardText::ParseList(m_owed);
        for (const auto side : { Free, Paid }) {
            for (const int stage : m_ladder.AllReady(side))
                if (!isPiece(RewardOf(stage, side)))
                    owed << m_ladder.Take(stage, side);
            for (const auto& stage : PassStage::All()) // what only a newer game can give stays owed until then
                if (const auto reward = UnknownReward(stage, side); reward.IsValidReward() && !isPiece(reward)
                    && m_ladder.isOpen(stage.stage, side) && !m_ladder.taken[side].contains(stage.stage)) {
                    m_ladder.taken[side] << stage.stage;
                    owed << reward;
                }
        }
        if (GetGrandPrizeRewardState() == RewardLadder::Ready) {
            owed << PassStage::finallyVipReward;
            m_hasGrandPrize = true;
        }
        m_owed = RewardText::WriteList(owed);
        m_endedMonth = MonthIndex();
        SaveClaims();
    }
    hasShownPanel = false;
    MainlineDynamicRewardManager::Instance().TryRemoveByStartWithName(passName);
}

// If the clock was wrong for a while, other months may have begun in between. A month that runs again goes on as it was
// left.
void BattlePassSystem::BeginMonth(const QDateTime& now)
{
    constexpr int most = 4;
    const auto beganOf = [](const Json& month) { return PassDate::Read(month["lastRefresh"]); };
    Json::Array months = Json::wholeObjects(m_lastMonths->toUtf8()); // also reads the single record of an older game
    Json month = Json::Object { { "month", now.date().month() }, { "lastRefresh", PassDate::Write(now) } };
    const auto left = std::ranges::find_if(months, [&](auto& one) { return isSameMonth(beganOf(one), now); });
    const bool goesOn = left != months.end();
    if (goesOn) {
        month = *left;
        months.erase(left);
    }
    if (m_month > 0)
        months.insert(months.begin(), MonthRecord());
    if (months.size() > most) {
        // The clock was ahead when the pass was bought.
        if (Bool(months.back()["isPay"]) && beganOf(months.back()) > now)
            m_waitingPasses = m_waitingPasses + 1;
        months.pop_back();
    }
    m_lastMonths = QString::fromStdString(Json(months).write());
    TakeUp(month);
    m_isNew = !goesOn;
    if (goesOn) // the month isn't over: the player isn't told of an end
        m_endedMonth = -1;
    FillLadder();
    DressUpManager::Instance().ResetDressUp(
        int(std::ranges::count_if(m_ladder.taken[Free], [this](int stage) { return isPiece(RewardOf(stage, Free)); })));
}

void BattlePassSystem::TakeUp(const Json& month)
{
    const QDateTime began = PassDate::Read(month["lastRefresh"]);
    m_month = began.isValid() ? Int(month["month"], -1) : -1;
    m_began = began.isValid() ? SaveUtils::Ticks(began) : 0;
    m_isPay = Bool(month["isPay"]);
    for (const auto side : { Free, Paid }) {
        const QString claims = month[side == Free ? "freeClaimed" : "payClaimed"].toQString();
        SaveUtils::SetString(claimKeys[side], claims);
        m_ladder.taken[side] = claimsIn(claims);
    }
    m_hasGrandPrize = Bool(month["grandPrizeClaimed"]);
    m_exp = std::max(0, Int(month["totalExp"]));
    m_shownExp = 0;
}

void BattlePassSystem::TakeWaiting()
{
    TakePoints();
    if (m_isPay || m_waitingPasses < 1)
        return;
    m_isPay = true;
    m_waitingPasses = m_waitingPasses - 1;
    Quelto::EventManager::ExecuteEvent("refreshavatar");
    bought();
}

const BattlePassData* BattlePassSystem::GetBPAssetData() const { return BattlePassAsset::Find(m_month); }

QString BattlePassSystem::GetBattlePassTitle() const
{
    const auto* look = GetBPAssetData();
    return look && !look->Title.isEmpty() ? Translate(look->Title) : "spring Holiday";
}

bool BattlePassSystem::IsNewMonth() const
{
    return TaskGoalsManager::Instance().curLevelIndex() >= PassStage::openLv
        && ((m_isNew && IsOpen()) || !m_owed->isEmpty());
}

bool BattlePassSystem::TellLastMonth()
{
    if (m_endedMonth < 0 && m_owed->isEmpty())
        return false;
    OwedRewards::Instance().KeepForHome(RewardText::ParseList(m_owed), "lastBP", Translate("BP/Left"));
    m_owed = "";
    const int month = m_endedMonth;
    m_endedMonth = -1;
    if (month > 0)
        UISystem::Instance().AddToWaitShowList(UIPanelData_EndBattlePass(month));
    return month > 0;
}

void BattlePassSystem::WelcomeMonth()
{
    TellLastMonth();
    if (m_isNew && IsOpen())
        OpenBPTutorPanel(true);
}

// ---- Buying it

bool BattlePassSystem::HasAllGolden() const
{
    const auto isUnknown = [this](const PassStage& stage) { return UnknownReward(stage, Paid).IsValidReward(); };
    return !m_ladder.All(Paid).isEmpty() && std::ranges::none_of(PassStage::All(), isUnknown);
}

PayPackDefinition BattlePassSystem::Pack() const
{
    const auto* row = HasAllGolden() ? PayPackDefinition::Find("batterpass") : nullptr;
    PayPackDefinition pack = row ? *row : PayPackDefinition();
    pack.refreshTime = TryGetCurrentMonthFinishDate().toSecsSinceEpoch(); // next month, the pass is another pack
    return pack;
}

bool BattlePassSystem::CanBuy() const
{
    constexpr int lastHour = 60 * 60; // a buyer would have next to nothing of the month
    return IsOpen() && IsRunning() && !IsPay() && Pack().IsValid()
        && TimeManager::ServerUtcNow().addSecs(lastHour) < TryGetCurrentMonthFinishDate();
}

// A pass counts for the month that runs, or for the next one if this one is paid for.
void BattlePassSystem::Bought(int passes)
{
    m_waitingPasses = m_waitingPasses + passes;
    if (IsRunning())
        TakeWaiting();
    if (m_waitingPasses > 0 && TimeManager::IsGetServerUtcSuccess())
        tellLater(IsRunning() ? "BP/Buy/NextMonth" : "BP/Buy/Over");
    refreshed();
}

// ---- The panels of the pass

static void showPass(const QString& name, bool isAddWait = false)
{
    if (name.isEmpty())
        return;
    const UIPanelDataBase request(name, UIShowLayer::Popup);
    if (isAddWait)
        UISystem::Instance().AddToWaitShowList(request);
    else
        UISystem::Instance().ShowUI(request, { .skipHide = true });
}

static void tellWhyNot(const QString& why)
{
    UISystem::Instance().ShowUI(UIPanelData_LockAndComingSoon(why), { .skipHide = true });
}

void BattlePassSystem::OpenBPPanel()
{
    if (!IsOpen())
        tellWhyNot(Translate("BP/ComingSoon"));
    else if (!IsUnlocked())
        tellWhyNot(Translate("Obj/Team/JoinCondition", { QString::number(PassStage::openLv) }));
    else if (const auto* look = GetBPAssetData(); look && !look->Str_BPPanel.isEmpty())
        UISystem::Instance().ShowUI(UIPanelDataBase(look->Str_BPPanel, UIShowLayer::Popup));
}

void BattlePassSystem::OpenBPVipBuyPanel()
{
    if (!IsPay() && !Pack().IsValid())
        tellWhyNot(Translate("BP/ComingSoon"));
    else if (const auto* look = GetBPAssetData())
        showPass(look->Str_BPBuyPanel);
}

void BattlePassSystem::OpenBPTutorPanel(bool isWait)
{
    m_isNew = false;
    if (const auto* look = GetBPAssetData())
        showPass(look->Str_BPTutorPanel, isWait);
}

// ---- The cloud copy

Json BattlePassSystem::MonthRecord() const
{
    return Json::Object {
        { "month", m_month.get() },
        { "lastRefresh", PassDate::Write(SaveUtils::FromTicks(m_began)) },
        { "isPay", m_isPay.get() },
        { "freeClaimed", SaveUtils::GetString(claimKeys[Free]) },
        { "payClaimed", SaveUtils::GetString(claimKeys[Paid]) },
        { "grandPrizeClaimed", m_hasGrandPrize ? "True" : "False" },
        { "totalExp", m_exp.get() },
    };
}

Json BattlePassSystem::GetSaveDataToFirestore() const
{
    Json all = MonthRecord();
    if (m_waitingExp > 0)
        all.set("waitingExp", m_waitingExp.get());
    if (m_waitingPasses > 0)
        all.set("waitingPasses", m_waitingPasses.get());
    if (!m_owed->isEmpty())
        all.set("owed", m_owed.get());
    if (!m_lastMonths->isEmpty())
        all.set("lastMonths", m_lastMonths.get());
    return all;
}

// A cloud copy without a pass counts, too: what was given here isn't in its wallet.
void BattlePassSystem::SetSaveDataFromFirestore(const Json& data)
{
    TakeUp(data);
    m_waitingExp = std::max(0, Int(data["waitingExp"]));
    m_waitingPasses = std::max(0, Int(data["waitingPasses"]));
    m_owed = data["owed"].toQString();
    m_endedMonth = -1;
    m_lastMonths = data["lastMonths"].toQString();
}
