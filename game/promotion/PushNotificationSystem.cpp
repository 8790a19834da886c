/*
 * Plans the phone's notices when the game is paused and cancels them when it goes on. Each row of
 * the table has a function that tells in how many seconds its notice is due, with 0 or less for
 * none. PushNotification asks all rows, drops some by chance if the day's limit is exceeded, gives
 * the rest to the phone and saves their times by key. InitSystem reads those times back, counts
 * the ones that have passed today as shown, and empties the plan.
 */
#include "game/promotion/PushNotificationSystem.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/run/Random.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/events/cyclegift/CycleGiftChain.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/items/CardSeason.h"
#include "game/offers/bundle/CombinatieGiftManager.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/offers/savingpot/SavingPotManager.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/passes/CardManager.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/data/JsonConverters.h"

using DateText = Quelto::DateTimeOffsetString2JsonConverter;

// ---- When: seconds from now. 0 or less: there is nothing to tell

static qint64 soonest(const std::vector<qint64>& moments)
{
    // 0 means that none is found yet, and is also the answer if none lies ahead: { 0, -30, 900,
    // 600 } gives 600.
    qint64 first = 0;
    for (const qint64 seconds : moments)
        if (seconds > 0 && (!first || seconds < first))
            first = seconds;
    return first;
}

// Two hours before an offer ends that the player can buy. If there are several, only the first to end is told.
static qint64 untilAnOfferEnds()
{
    const auto secondsOf = [](const auto& offer, bool canBuy) {
        // An offer that ends in three hours gives 3600. With less than two hours left the result
        // is negative, and soonest() passes over it.
        return canBuy ? TimeManager::ServerUtcNow().secsTo(offer.GetEndTime()) - 2 * 60 * 60 : 0;
    };
    const auto& bundle = CombinatieGiftManager::Instance();
    const auto& pair = OneAddOneGiftManager::Instance();
    const auto& pot = SavingPotManager::Instance();
    std::vector<qint64> moments {
        secondsOf(bundle, bundle.IsOpen()),
        secondsOf(pair, pair.ChickOpen() && pair.CanBuy()),
        secondsOf(pot, pot.IsOpenSavingPot() && pot.GetPotValue() >= pot.CanBuyValue),
    };
    for (const auto* gifts : CycleGiftChain::All())
        moments.push_back(secondsOf(*gifts, gifts->IsOnOffer()));
    return soonest(moments);
}

static qint64 untilTheFerryComes() // at noon, with what a ticket gives every day
{
    const auto secondsOf = [](const CardManager& ticket) -> qint64 {
        const QDateTime now = TimeManager::ServerUtcNow();
        QDateTime noon(now.date(), { 12, 0 }, Qt::UTC);
        // Today's noon counts only if it is still ahead and today's gift hasn't been taken;
        // otherwise it is tomorrow's. The ticket must still be valid at that noon, or there is no
        // notice.
        if (noon <= now || ticket.IsReceiveTodayGift())
            noon = noon.addDays(1);
        return ticket.IsBought() && noon < ticket.GetEndTime() ? now.secsTo(noon) : 0;
    };
    return soonest({ secondsOf(MonthCardManager::Instance()), secondsOf(WeekCardManager::Instance()) });
}

// Two hours before the fair closes; nothing if that is within the next hour, as the player has just been here.
static qint64 untilTheFairCloses()
{
    const auto& daily = DailyActiveSystem::Instance();
    const qint64 left = TimeManager::ServerUtcNow().secsTo(daily.End()), hour = 60 * 60;
    // With exactly three hours left the notice comes in one hour; with a second less there is
    // none.
    return daily.GetNoComplete() && left >= 3 * hour ? left - 2 * hour : 0;
}

static qint64 untilTheSeasonEnds() // four hours before the end, as the fair's notice comes two hours before
{
    const auto& season = BranchSystem::Instance();
    const qint64 left = TimeManager::UtcNow().secsTo(season.End(season.Board())), hour = 60 * 60;
    // The same rule as for the fair: five hours left gives one hour, anything less gives nothing.
    return season.IsOpen(season.Board()) && left >= 5 * hour ? left - 4 * hour : 0;
}

static qint64 untilAnotherSeason() // a day after the last season's end
{
    const auto& season = BranchSystem::Instance();
    // More than a day after the end this is negative, which PushNotification takes as nothing to
    // tell.
    return season.IsUnlocked() ? TimeManager::UtcNow().secsTo(season.End(season.Board()).addDays(1)) : 0;
}

static std::function<qint64()> untilItOpens(MergeLevelType event)
{
    // The table is built when the program starts, so this returns a function instead of an answer:
    // the fair is asked only when a notice is planned. Rows whose event isn't the next one answer
    // 0.
    return [=] {
        const auto& daily = DailyActiveSystem::Instance();
        const bool isNext = daily.GetNoComplete() && daily.NextType(daily.End()) == event;
        return isNext ? TimeManager::ServerUtcNow().secsTo(daily.End()) : 0;
    };
}

static qint64 untilNewGoals()
{
    const auto& goals = DailyTaskSystem::Instance();
    const qint64 left = TimeManager::ServerUtcNow().secsTo(goals.DayEnd());
    // The check of left must come before the five minutes are added: a day that ended 100 seconds
    // ago would otherwise give 200 and look like a moment ahead.
    return goals.IsDailyTaskOpen() && left > 0 ? left + 5 * 60 : 0;
}

static qint64 untilTheAlbumCalls() // at noon on every third day of its season
{
    const auto& season = upstairs<CardSeason>();
    if (!season.IsRunning())
        return 0;
    const QDateTime now = TimeManager::ServerUtcNow();
    // A season that starts on the 1st calls on the 3rd, 6th, 9th and so on, at noon UTC. A noon
    // that is just now counts as past.
    QDateTime noon(season.StartDate().date().addDays(2), { 12, 0 }, Qt::UTC);
    while (noon <= now)
        noon = noon.addDays(3);
    return noon < season.EndDate() ? now.secsTo(noon) : 0;
}

static qint64 untilThePlayerIsMissed() // at eight in the morning, a day from now at least
{
    const QDateTime now = TimeManager::UtcNow();
    // At 22:00 the next eight o'clock is 10 hours away, so it becomes 34; at 07:00 it is 25 hours
    // away and stays. The result is at least 24 hours and less than 48.
    const qint64 seconds = now.secsTo(QDateTime(now.date().addDays(1), { 8, 0 }, Qt::UTC)), day = 24 * 60 * 60;
    return seconds < day ? seconds + day : seconds;
}

// ---- What

namespace {
struct Notice {
    const char* key;              // the phone keeps one notice for each key
    std::function<qint64()> when; // seconds from now
    const char* text;             // "#" stands for 1 or 2
    const char* title = "Title/GameName";
    int times = 1; // so many notices, twelve hours apart

    void Push(const QString& phoneKey, qint64 seconds) const
    {
        // One draw serves both keys, so the first title comes with the first text and never with
        // the second.
        const QString which = QString::number(1 + chance().below(2));
        const QString titleKey = QString(title).replace('#', which), textKey = QString(text).replace('#', which);
        const QString heading = Localization::Translate(titleKey), words = Localization::Translate(textKey);
        if (heading != titleKey && words != textKey) // if not, the text isn't written yet
            Quelto::BraxoSdk::Instance().PushLocalNotification(
                phoneKey, heading, words, int(seconds), 0, false, "", "");
    }
};

// The rows hold functions, so nothing here is asked before the game is paused. The last row's 14
// notices end 156 hours after its first one.
const Notice notices[] {
    { "key_EnergyFull", [] { return Currencies::Instance().ReturnRecoveryEnergyTime(); }, "Obj/Notice/Energy/Text#" },
    { "key_ChargeOver", [] { return MergeLevelManager::Instance().ReturnCurrentChargeOverTime(); },
        "Obj/Notice/Container/Text#" },
    { "key_OpenBox", [] { return MergeLevelManager::Instance().ReturnCurrentBoxOpenTime(); },
        "Obj/Notice/BoxOpen/Text#" },
    { "key_BranchStart", untilAnotherSeason, "Obj/Notice/SpurLineNew/Text#" },
    { "key_BranchEnd", untilTheSeasonEnds, "Obj/Notice/SpurLineEnd/Text#" },
    { "GiftEndTimeTips", untilAnOfferEnds, "Notice/Pack/Text#", "Notice/Pack/Title#" },
    { "key_TicketGift", untilTheFerryComes, "Notice/Ticket/Text", "Notice/Ticket/Title" },
    { "key_Daily1Open", untilItOpens(MergeLevelType::daily1), "Obj/Notice/DailyEvent1/Text" },
    { "key_Daily2Open", untilItOpens(MergeLevelType::daily2), "Obj/Notice/DailyEvent2/Text" },
    { "key_Daily3Open", untilItOpens(MergeLevelType::daily3), "Obj/Notice/DailyEvent3/Text" },
    { "key_Daily4Open", untilItOpens(MergeLevelType::daily4), "Obj/Notice/DailyEvent4/Text" },
    { "key_Daily5Open", untilItOpens(MergeLevelType::daily5), "Obj/Notice/DailyEvent5/Text" },
    { "key_Daily6Open", untilItOpens(MergeLevelType::daily6), "Obj/Notice/DailyEvent6/Text" },
    { "key_Daily7Open", untilItOpens(MergeLevelType::daily7), "Obj/Notice/DailyEvent7/Text" },
    { "key_Daily8Open", untilItOpens(MergeLevelType::daily8), "Obj/Notice/DailyEvent8/Text" },
    { "key_DailyEnd", untilTheFairCloses, "Obj/Notice/DailyEventEnd/Text" },
    { "key_DailyTask", untilNewGoals, "Notice/DailyChallenge/Text", "Notice/DailyChallenge/Title" },
    { "key_CollectCard", untilTheAlbumCalls, "Notice/CollectCard/Text", "Notice/CollectCard/Title" },
    { "key_OneDayNoPlay", untilThePlayerIsMissed, "Notice/Unlogin/Text#", "Notice/Unlogin/Title#", 14 },
};
}

// ---- Planning

PushNotificationSystem::PushNotificationSystem()
{
    // Nothing is planned or cancelled until the instance exists, so Instance() has to be called
    // before the first pause that matters.
    GameManager::Instance().paused.listen(nullptr, [this](bool leaves) { leaves ? PushNotification() : InitSystem(); });
}

PushNotificationSystem& PushNotificationSystem::Instance() { return single<PushNotificationSystem>(); }

int PushNotificationSystem::ShownToday() const
{
    // The saved count belongs to the day of curTime. On a later day it is simply ignored, and
    // needs no reset at midnight.
    return ExtensionTool::IsDateToday(curTime, TimeManager::UtcNow()) ? pushCountToday : 0;
}

void PushNotificationSystem::InitSystem()
{
    const QDateTime now = TimeManager::UtcNow();
    // Read this before curTime is set below, or a count from an earlier day would pass for
    // today's.
    int shown = ShownToday();
    const Json planned = Json::parse(pushDataDic->toUtf8());
    for (const auto& [key, time] : planned.object()) {
        const QDateTime at = DateText::Read(time);
        // Adds 1 for a notice whose time was today and has passed. With 09:00 and 21:00 planned, a
        // return at 12:00 counts one; notices of earlier days count nothing.
        shown += ExtensionTool::IsDateToday(at, now) && at <= now;
        Quelto::BraxoSdk::Instance().CancelLocalNotification(QString::fromStdString(key));
    }
    // Without this, a second call would count the same notices again.
    pushDataDic = QString();
    pushCountToday = shown;
    curTime = now;
}

void PushNotificationSystem::PushNotification()
{
    constexpr qint64 quiet = 5 * 60; // seconds: the player may only be looking at an advert, or at the store
    // The pointers stay valid, as the table lives as long as the program.
    QList<std::pair<const Notice*, qint64>> chosen;
    // A moment nearer than five minutes is put off, not dropped: 40 seconds become 300.
    for (const auto& notice : notices)
        if (const qint64 seconds = notice.when(); seconds > 0)
            chosen.append({ &notice, std::max(seconds, quiet) });
    // With 18 shown today and 5 chosen, three go, each drawn by chance. The lower bound of 0
    // matters if more than 20 were shown: an empty list is still larger than a negative limit, and
    // the loop would go on. A row counts once here, however many times it repeats.
    while (chosen.size() > std::max(0, maxPushCount - ShownToday()))
        chosen.removeAt(chance().below(int(chosen.size())));

    Json planned = Json::Object();
    for (const auto& [notice, first] : chosen)
        for (int i = 0; i < notice->times; ++i) {
            // The phone keeps one notice for each key, so repeated ones are numbered:
            // key_OneDayNoPlay1 to key_OneDayNoPlay14. A single notice keeps its plain key.
            const QString key = notice->key + (notice->times > 1 ? QString::number(i + 1) : QString());
            const qint64 seconds = first + i * 12 * 60 * 60;
            notice->Push(key, seconds);
            // Saved as a point in time, not as seconds from now, since InitSystem compares it with
            // a later clock.
            planned.set(key.toStdString(), DateText::Write(TimeManager::UtcNow().addSecs(seconds)));
        }
    pushDataDic = QString::fromStdString(planned.write());
}
