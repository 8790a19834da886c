#include "game/seasons/boards/FestivalSystem.h"
#include "base/AnalyticsUtil.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "base/SaveUtils.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/events/cyclegift/CycleGiftBoxes.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/seasons/boards/BranchDefinition.h"
#include "game/seasons/boards/FestivalRewardDefinition.h"
#include "game/seasons/branch/UIPanelData_BranchTask.h"
#include "game/seasons/festival/UIPanelData_FestivalRedeem.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/panels/UISystem.h"
#include <QRegularExpression>

using L = MergeLevelType;
using enum RewardLadder::Side;
using Localization::Translate;

static constexpr auto festivalsKey = "FestivalData", wallpaper = "MainBG_F01";

// Each festival begins at midnight UTC. Release a day in another year only once the last festival is over: its players
// would begin anew at once.
QMap<L, QDate> FestivalSystem::firstDays {
    { L::christmas, { 2026, 12, 20 } },
    { L::newYear, { 2027, 1, 27 } },
    { L::lover, { 2027, 2, 11 } },
    { L::halloween, { 2027, 10, 20 } },
    { L::thanksgiving, { 2027, 11, 20 } },
};
static constexpr int days = 15, lastStep = 300; // points

static QString firstDayOf(L board) { return FestivalSystem::firstDays.value(board).toString(Qt::ISODate); }
static QDateTime endOf(const QDate& firstDay)
{
    return firstDay.isValid() ? QDateTime(firstDay.addDays(days), {}, Qt::UTC) : QDateTime();
}

// Older games saved no day. They had each festival once, from December 2026 to November 2027.
static QString firstDayInOlderGames(L board)
{
    const QDate day = FestivalSystem::firstDays.value(board);
    return day.addYears((board == L::christmas ? 2026 : 2027) - day.year()).toString(Qt::ISODate);
}

FestivalSystem& FestivalSystem::Instance() { return single<FestivalSystem>(); }

const QList<MergeLevelType>& FestivalSystem::All()
{
    static const auto all = firstDays.keys(); // in the order of MergeLevelType
    return all;
}

// ---- What is saved

static QString choicesOf(L board) { return "festivalbranch_" + GetName(board); }

// True: a name in `saved` is damaged. It has as many members as expected, but one of the known names is missing.
static bool lacksOne(const Json& saved, const Json& known)
{
    const auto isMissing = [&](auto& member) { return !saved.find(member.first); };
    return saved.object().size() >= known.object().size() && std::ranges::any_of(known.object(), isMissing);
}

// A part of a damaged text, found by its name or, if that is damaged, by its place. `end` is the sign that ends each
// part.
static QString partOf(const QString& text, const char* name, QChar end, int place)
{
    const QRegularExpression named(QString("%1..\\{?([^{%2]*)").arg(name, end));
    const auto found = named.match(text);
    return found.hasMatch() ? found.captured(1) : text.section(end, place, place);
}

// A digit that can't be read may have been any digit. In doubt a gift counts as claimed, so that none comes twice.
static bool mayHold(const QString& damagedList, int number)
{
    static const QRegularExpression digit("(\\d)");
    const QString digits = QString::number(number).replace(digit, R"((?:\1|[^\d,\[\]]))");
    return damagedList.contains(QRegularExpression("(?<!\\d)" + digits + "(?!\\d)"));
}

FestivalSystem::Festival FestivalSystem::NewFestival(L board)
{
    Festival festival { .firstDay = firstDayOf(board) };
    if (const auto& orders = BranchDefinition::Of(board); !orders.isEmpty())
        festival.curTaskIdList << orders.first().order.id;
    return festival;
}

// What can be read of a festival. Between two colons stand a value and the next one's name: 15,"gemBuy"
FestivalSystem::Festival FestivalSystem::ReadDamaged(const QString& text, L board)
{
    const QString record = partOf(text, qPrintable(GetName(board)), '}', int(All().indexOf(board)));
    const auto valueOf = [&](const char* name, int place) {
        return partOf(record, name, ':', place).section(QRegularExpression("[\"\\]]"), 0, 0);
    };
    Festival festival;
    // "true" is followed by a comma at 4; "false" is longer.
    festival.gemBuy = record.contains("true") || valueOf("gemBuy", 2).indexOf(',') == 4;
    static const QRegularExpression number("\\d+");
    festival.scorePoint = number.match(valueOf("score", 1)).captured().toInt();
    const std::array claims { valueOf("claimIndexs", 4), valueOf("gemClaimIndexs", 5) };
    for (const auto& row : FestivalRewardDefinition::Of(board))
        for (const auto side : { Free, Paid })
            if (mayHold(claims[side], row.goalPoint)) {
                festival.track.taken[side] << row.goalPoint;
                // A claimed gift had been reached: there were at least so many points.
                festival.scorePoint = std::max(festival.scorePoint, row.goalPoint);
            }
    for (const auto& one : BranchDefinition::Of(board))
        if (record.contains('"' + one.order.id + '"'))
            festival.curTaskIdList << one.order.id;
    static const QRegularExpression date("\\d{4}-\\d\\d-\\d\\d");
    const auto firstDay = date.match(record);
    festival.firstDay = firstDay.hasMatch() ? firstDay.captured() : firstDayOf(board);
    return festival;
}

void FestivalSystem::InitSystem()
{
    const QString text = SaveUtils::GetString(festivalsKey);
    const Json saved = Json::parse(text.toUtf8());
    const bool isReadable = text.isEmpty() || (saved.isObject() && !lacksOne(saved, GetSaveDataToFirestore()));
    bool isWhole = true;
    for (const auto board : All()) {
        const Json& record = saved[GetName(board).toStdString()];
        const auto read = Quelto::TryFromJson<Festival>(record);
        const bool isDamaged = !isReadable || !read || lacksOne(record, Quelto::ToJson(Festival()));
        isWhole &= !isDamaged;
        auto& festival = m_festivals[board] = isDamaged ? ReadDamaged(text, board) : *read;
        if (festival.scorePoint == 0 && festival.curTaskIdList.isEmpty())
            festival.curTaskIdList = NewFestival(board).curTaskIdList;
        if (festival.firstDay.isEmpty())
            festival.firstDay = firstDayInOlderGames(board);
        const QDate firstDay = QDate::fromString(festival.firstDay, Qt::ISODate);
        if (!firstDay.isValid() || firstDay.year() == firstDays[board].year()) // the day may have moved
            festival.firstDay = firstDayOf(board);
        if (!IsRunning(board) || IsOver(board)) {
            GiveLeft(board);
            MainlineDynamicRewardManager::Instance().TryRemoveByStartWithName(choicesOf(board));
        }
    }
    if (!isWhole)
        SaveUtils::SetAside(festivalsKey);
    Save();
}

void FestivalSystem::BeginNextYear()
{
    for (const auto board : All())
        if (m_festivals[board].firstDay < firstDayOf(board)) {
            m_festivals[board] = NewFestival(board);
            MergeLevelManager::Instance().TryDeleteMapDataByDungeonType(board);
        }
    Save();
}

Json FestivalSystem::GetSaveDataToFirestore() const
{
    Json records = Json::Object();
    for (const auto board : All())
        records.set(GetName(board).toStdString(), Quelto::ToJson(m_festivals[board]));
    return records;
}

void FestivalSystem::Save() const
{
    SaveUtils::SetString(festivalsKey, QString::fromStdString(GetSaveDataToFirestore().write()));
}

void FestivalSystem::SetSaveDataFromFirestore(const Json& data)
{
    if (!data.isNull()) // an older game's copy has no festivals: those here go on
        SaveUtils::SetString(festivalsKey, QString::fromStdString(data.write()));
}

// ---- When the festivals are

QDateTime FestivalSystem::End(L board) const { return endOf(firstDays.value(board)); }

bool FestivalSystem::IsRunning(L board) const // the very first moment doesn't count, the very last one does
{
    const QDateTime now = Now(board), end = End(board);
    return end.isValid() && end.addDays(-days) < now && now <= end;
}

bool FestivalSystem::IsOver(L board) const
{
    return m_festivals[board].firstDay < firstDayOf(board) || Now(board) > End(board);
}

MergeLevelType FestivalSystem::OpenFestival() const
{
    const auto open = std::ranges::find_if(All(), [this](auto board) { return IsRunning(board); });
    return open == All().end() ? L::none : *open;
}

void FestivalSystem::OpenFestivalRedeem(L board)
{
    if (Instance().IsRunning(board))
        UISystem::Instance().ShowUI(UIPanelData_FestivalRedeem(board));
}

// ---- A festival's gifts

int FestivalSystem::ReturnCurScore(L board) const { return m_festivals[board].scorePoint; }
bool FestivalSystem::ChickGemBuy(L board) const { return m_festivals[board].gemBuy; }

int FestivalSystem::GemCost()
{
    const int set = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int("activate_luxuryreward");
    return set > 0 ? set : 100;
}

bool FestivalSystem::IsLuxuryOnSale(L board) const
{
    const auto isSame = [](const FestivalRewardDefinition& row, const RewardLadder::Step& step) {
        return row.gemsRewardData.IsValidReward() == !step.rewards[Paid].isEmpty();
    };
    const auto& track = Ladder(board);
    return IsRunning(board) && !ChickGemBuy(board) && !track.All(Paid).isEmpty()
        && std::ranges::equal(FestivalRewardDefinition::Of(board), track.steps, isSame);
}

bool FestivalSystem::BuyGemReward(L board, int cost)
{
    if (!IsLuxuryOnSale(board) || !Currencies::Instance().Spend(CurrencyID::Gems, cost, "Festival Cost"))
        return false;
    m_festivals[board].gemBuy = true;
    Save();
    refreshed();
    return true;
}

// A chest, if possible with goods that the player's orders ask for. It stays the same for a whole festival.
static QString rewardBox(const QDateTime& end)
{
    static constexpr auto boxKey = "Festival_RewardBox", dateKey = "Festival_RewardBoxDate";
    QString box = SaveUtils::GetString(boxKey);
    if (SaveUtils::GetDate(dateKey) == end && CycleGiftBoxes::RewardBoxStr.contains(box))
        return box;
    box = CycleGiftBoxes::Choose();
    SaveUtils::SetString(boxKey, box);
    SaveUtils::SetDate(dateKey, end);
    return box;
}

static Rewards chosen(L board, const QDateTime& end, const MergeRewardItem& gift, int points, RewardLadder::Side side)
{
    const QString slot = QString("%1%2_reward%3").arg(choicesOf(board)).arg(points).arg(side + 1);
    const auto reward = gift.name == "RewardBox" ? MergeRewardItem { rewardBox(end), gift.num }
                                                 : MainlineDynamicRewardManager::Instance().Choose(slot, gift);
    return reward.IsValidReward() && GameManager::Instance().CanGive(reward) ? Rewards { reward } : Rewards();
}

void FestivalSystem::GiveLeft(L board)
{
    auto& festival = m_festivals[board];
    const QDateTime end = endOf(QDate::fromString(festival.firstDay, Qt::ISODate));
    const bool isLastYears = festival.firstDay < firstDayOf(board); // BeginNextYear() is about to empty its record
    Rewards left;
    for (const auto& [points, free, luxury] : FestivalRewardDefinition::Of(board))
        for (const auto side : { Free, Paid })
            if (points <= festival.scorePoint && (side == Free || festival.gemBuy)
                && !festival.track.taken[side].contains(points)) {
                const auto& reward = side == Free ? free : luxury;
                const Rewards gift = chosen(board, end, reward, points, side);
                if (gift.isEmpty() && !isLastYears) // a newer game may know this gift: it stays owed
                    continue;
                festival.track.taken[side] << points;
                left << gift;
                // A newer game may know this gift: it stays owed without the record.
                if (gift.isEmpty() && reward.IsValidReward())
                    OwedRewards::Instance().Keep(reward, "halloween", L::mainLine);
            }
    left.removeIf([](auto& gift) { return gift.name == wallpaper; }); // LoadFair() gives the wallpaper
    // "Winter Fair 2026 is over": this year's may have begun.
    const QString title = Translate(Title(board)) + (isLastYears ? ' ' + festival.firstDay.left(4) : QString());
    OwedRewards::Instance().KeepForHome(left, "halloween", Translate("Obj/Fair/Left", { title }));
}

// The track is filled only when the festival runs: before that nobody knows what the player's orders will ask for.
RewardLadder& FestivalSystem::Ladder(L board) const
{
    auto& track = m_festivals[board].track;
    if (!track.steps.isEmpty() || !IsRunning(board))
        return track;
    for (const auto& [points, free, luxury] : FestivalRewardDefinition::Of(board))
        track.steps << RewardLadder::Step { points,
            { chosen(board, End(board), free, points, Free), chosen(board, End(board), luxury, points, Paid) } };
    track.isOpen = [this, board](int points, Side side) {
        return IsRunning(board) && ReturnCurScore(board) >= points && (side == Free || ChickGemBuy(board));
    };
    return track;
}

bool FestivalSystem::ClaimReward(L board, int goalPoint, Side side, QPointF from)
{
    auto& track = Ladder(board);
    const Rewards gifts = track.Take(goalPoint, side);
    if (gifts.isEmpty())
        return false;
    Save();
    for (const auto& gift : gifts) // goods go to the main board, the wallpaper to the festival's
        GameManager::Instance().GiveRewardItem(
            gift, "halloween", from, { .levelType = gift.name == wallpaper ? board : L::mainLine });
    if (track.taken[Free].contains(goalPoint) && track.taken[Paid].contains(goalPoint))
        AnalyticsUtil::trackActivityStep(GetName(board), goalPoint / 20);
    if (goalPoint == lastStep)
        AnalyticsUtil::trackActivityEnd(GetName(board));
    refreshed();
    return true;
}

// ---- A festival's board

bool FestivalSystem::IsOpen(L board) const { return CanEnter(board) && (!Open(board).isEmpty() || HasCanClaim(board)); }

QString FestivalSystem::Title(L board) const
{
    return QString("Obj/Festival/Festival%1Title").arg(All().indexOf(board) + 1);
}

QList<BoardOrder> FestivalSystem::Open(L board) const
{
    return CanEnter(board) ? BranchDefinition::Orders(board, m_festivals[board].curTaskIdList) : QList<BoardOrder>();
}

std::optional<BoardOrders::Delivered> FestivalSystem::CompleteTask(L board, const QString& id)
{
    const auto* order = BranchDefinition::Find(board, id);
    const auto delivered = order && CanEnter(board)
        ? BranchDefinition::Deliver(board, id, m_festivals[board].curTaskIdList)
        : std::nullopt;
    if (delivered)
        AddScore(board, order->Points());
    return delivered;
}

void FestivalSystem::AddScore(L board, int points)
{
    auto& score = m_festivals[board].scorePoint;
    if (score == 0 && points > 0)
        AnalyticsUtil::trackActivityStart(GetName(board), "");
    score = ExtensionTool::SumInRange(score, points);
    Save();
    refreshed();
}

void FestivalSystem::ShowPanel(L board) { UISystem::Instance().ShowUI(UIPanelData_BranchTask(board)); }
