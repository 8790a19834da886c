// The first seven days, by touch alone, of players with different habits: each looks what is new in town, stays as long
// as there is time and energy, and comes back later. Their phones end the program at any moment.
//
// VANTOREL_DAYS=30 lets them go on. Then the phone may end the program anywhere in town, its clock is wrong for days,
// and the players change to new phones, where the cloud gives them their game back. VANTOREL_SEED sends other players,
// who begin as many months later.
#include "tests/journeys/EventBook.h"
#include "tests/journeys/Neighbour.h"
#include "tests/journeys/Wallet.h"
#include "tests/journeys/Welcome.h"
#include <gtest/gtest.h>

namespace {
struct Visit {
    int day, hour;
    double minutes, atFair = 0;
};
struct Habits {
    const char* name;
    int purchases; // how many a day
    std::vector<Visit> visits;
    bool isKeen = false;     // gets as far on the first evening as others in weeks
    bool leavesOpen = false; // never closes the game: the phone only sleeps
};
void PrintTo(const Habits& habits, std::ostream* to) { *to << habits.name; }
}

static int fromOutside(const char* name, int otherwise)
{
    return qEnvironmentVariableIsSet(name) ? qEnvironmentVariableIntValue(name) : otherwise;
}
#ifdef __SANITIZE_ADDRESS__
constexpr double mostMegabytes = 5000; // the sanitizer keeps freed memory for a while
#else
constexpr double mostMegabytes = 200;
#endif
static const int days = fromOutside("VANTOREL_DAYS", 7), seed = fromOutside("VANTOREL_SEED", 0);
static const bool isLong = days > 7;

static std::vector<Visit> eachDay(std::initializer_list<int> hours, double minutes)
{
    std::vector<Visit> visits;
    for (int day = 0; day < days; ++day)
        for (int hour : hours)
            visits.push_back({ day, hour, minutes });
    return visits;
}

static const Habits all[] {
    { "saver", 0, eachDay({ 7, 18 }, 6) },
    { "buyer", 2, eachDay({ 7, 18 }, 4), !isLong },
    { "sleeper", 0, eachDay({ 20 }, 3), true, true },
    { "sunday", 0,
        { { 0, 20, 10 }, { 1, 20, 5 }, { 4, 20, 5 }, { 6, 9, 20, 15 }, { 6, 13, 20 }, { 6, 18, 20 }, { 27, 9, 20 },
            { 27, 20, 20, 10 }, { 28, 20, 20 }, { 29, 20, 20 } } },
};

class FirstWeek : public testing::TestWithParam<Habits> {
protected:
    FirstWeek()
    {
        neighbour.looked = [this](const Json& state) { wallet.Look(state); };
        neighbour.picnics = 1 + seed % 3;
    }

    void Start(const QDateTime& now)
    {
        player.kill();
        player.clock = now.toString(Qt::ISODate);
        player.start();
        memory.clear();
        Begin(now);
    }

    void WakeUp(const QDateTime& now) // wakes the phone, and the game begins anew by itself
    {
        player.command("away");
        player.setClock(now);
        player.wait(1);
        player.command("back");
        player.wait(2);
        Begin(now);
    }

    void Begin(const QDateTime& now)
    {
        welcome.Begin();
        // The languages take turns by day, so that every player meets most screens in each.
        const QString language = std::array { "en", "de", "ja" }[now.date().day() % 3];
        player.command("speak " + language);
        neighbour.pictures = QString("week-%1-%2").arg(GetParam().name, language);
        player.command("seed " + QString::number(now.toSecsSinceEpoch() % 1'000'000));
        for (const char* question : { "payment", "advert", "notifications", "share" })
            player.command(QString("set %1 succeed").arg(question));
        player.wait(4);
        wallet.Restart(); // what was still owed comes without a number on the screen
    }

    void ComeHome() { welcome.Expect(neighbour.ComeHome(), neighbour.Level(), player.now().date()); }

    void BeInterrupted() // kills the program while something moves
    {
        player.patienceLeft = .02 * double(++kills % 16);
        neighbour.Act();
        player.patienceLeft = 1;
        BeginAgain();
    }

    void GoOut() // the phone may end the program anywhere on the way
    {
        struct End {};
        const auto look = neighbour.looked;
        const bool mayEnd = isLong && !GetParam().leavesOpen;
        neighbour.looked = [&, left = mayEnd ? 10 + ++kills * 37 % 400 : -1](const Json& state) mutable {
            look(state);
            if (--left == 0)
                throw End();
        };
        try {
            neighbour.GoOut();
            neighbour.looked = look;
        } catch (End) {
            neighbour.looked = look;
            BeginAgain();
            ComeHome();
            neighbour.GoOut(); // goes everywhere again: what was taken is gone
        }
    }

    void BeginAgain()
    {
        const auto before = wallet.All();
        const auto things = neighbour.Things();
        Start(player.now());
        EXPECT_EQ(wallet.All(), before);
        EXPECT_EQ(neighbour.Things(), things);
    }

    std::string Progress() // of pass, season, album and star levels
    {
        QString all;
        for (const char* key : { "BP_TotalExp", "Branch_Point", "PlayerData_Exp" })
            all += player.ask("mmGetIntValue", { key, 0 }).toQString() + '\n';
        for (const char* key : { "BP_FreeClaimed", "BP_PayClaimed", "SaveKey_CollectCard" })
            all += player.ask("mmGetStringValue", { key, "" }).toQString() + '\n';
        return all.toStdString();
    }

    void ChangePhone()
    {
        OpenAccount(std::exchange(hasName, true) ? "save" : "games");
        neighbour.FindHome();
        const auto before = wallet.All();
        const auto things = neighbour.Things();
        const auto progress = Progress();
        const int level = neighbour.Level();
        const auto look = std::exchange(neighbour.looked, [](auto&) {});
        player.quit();
        player.clock = player.now().toString(Qt::ISODate);
        player.changePhone();
        player.start();
        player.comeHome();
        OpenAccount("games");
        player.touch("UIPanel_LoginTip/okay");
        player.wait(8);
        player.comeHome();
        memory.clear();
        neighbour.looked = look;
        wallet.Restart();
        EXPECT_EQ(wallet.All(), before);
        EXPECT_EQ(neighbour.Things(), things);
        EXPECT_EQ(Progress(), progress);
        EXPECT_EQ(neighbour.Level(), level);
    }

    void OpenAccount(const char* button)
    {
        player.command("set signIn succeed");
        neighbour.FindHome();
        for (const char* way : { "TopResource/settings", "UIPanel_Setting/account" }) {
            player.touch(way);
            player.wait(1.5);
        }
        player.touch(QString("UIPanel_AccountLogin/") + button);
        player.wait(4);
    }

    void Play(double minutes)
    {
        const auto end = player.now().addSecs(qint64(60 * minutes));
        for (int acts = 1; player.now() < end && neighbour.Act() && !HasFailure(); ++acts) {
            player.wait(.4); // a hand needs its time
            // No kills in the morning: this shows what memory a whole visit takes.
            const bool isMorning = player.now().time().hour() < 12;
            if (acts % 110 == 0 && !isMorning && !GetParam().leavesOpen)
                BeInterrupted();
            if (neighbour.IsHome())
                ComeHome();
        }
    }

    void GetAhead() // serves orders by command, so no screen says what they pay
    {
        const auto look = std::exchange(neighbour.looked, [](auto&) {});
        for (int acts = 0; neighbour.Level() < 15 && !HasFailure(); ++acts) {
            ASSERT_LT(acts, 400);
            player.refused("serve");
            neighbour.Act();
            player.wait(.4);
        }
        neighbour.looked = look;
        wallet.Restart();
    }

    void ExpectSameMemory() // the same screens need no more memory than the first time
    {
        for (const char* place : { "tabs/tab0", "tabs/tab1", "tabs/tab3", "tabs/tab4", "left/cards", "start" }) {
            neighbour.FindHome();
            player.touch(QString("UI_MainMenu/") + place);
            player.wait(3);
        }
        neighbour.FindHome();
        const double now = player.command("memory")["MB"].toDouble();
        // One day may need more, for its language and events. Only a leak is still there the next day.
        EXPECT_LT(std::min(now, memory.value(memory.size() - 1, now)), memory.value(0, now) + (isLong ? 16 : 8));
        memory << now;
    }

    QTemporaryDir cloud;
    Neighbour neighbour { 1 + seed, false, { "--cloud", cloud.path() } };
    Player& player = neighbour.player;
    Wallet wallet { player };
    Welcome welcome;
    int kills = 0;
    bool hasName = false; // the player has tied the game to an account
    QList<double> memory; // MB at each look since the game was started
};
INSTANTIATE_TEST_SUITE_P(
    Of, FirstWeek, testing::ValuesIn(all), [](auto& info) { return std::string(info.param.name); });

TEST_P(FirstWeek, IsAGoodOne)
{
    const auto& [name, purchases, visits, isKeen, leavesOpen] = GetParam();
    const auto monday = QDateTime::fromString("2026-03-02T00:30:00Z", Qt::ISODate).addDays(28 * seed);
    bool hasBegun = false;
    int today = -1, idleVisits = 0;
    for (const auto& [day, hour, minutes, atFair] : visits) {
        if (day >= days)
            break;
        SCOPED_TRACE(testing::Message() << "day " << day + 1 << ", " << hour << " o'clock");
        player.ahead
            = day >= 7 && day % 7 < 3 ? (day % 7 - 1) * 3 * 86'400 : 0; // three days behind, then right, then ahead
        const auto now = monday.addDays(day).addSecs(3600 * hour);
        std::exchange(hasBegun, true) && leavesOpen ? WakeUp(now) : Start(now);
        if (neighbour.Level() > 1) { // in level 1 the story has hardly begun
            ComeHome();
            if (leavesOpen)
                ExpectSameMemory();
            if (std::exchange(today, day) != day) {
                neighbour.purchases = purchases;
                neighbour.LookAround();
                if (neighbour.Level() >= 15)
                    neighbour.ReadAlbum();
                if (isLong || day % 3 == 1)
                    GoOut();
                if (day % 7 == 5 && isLong && !leavesOpen)
                    ChangePhone();
            }
        }
        if (atFair > 0) {
            neighbour.GoToFair();
            Play(atFair);
            neighbour.FindHome();
        }
        Play(minutes);
        if (isKeen && day == 0 && hour > 12)
            GetAhead();

        player.wait(3);
        wallet.ExpectCounters();
        EXPECT_LT(player.memory(), mostMegabytes);
        EXPECT_EQ(player.state()["faults"].write(), "[]");
        const int energy = std::exchange(wallet.energySpent, 0);
        std::printf("%s, day %d: level %d, %.0f MB, %d energy spent, %d coins, %d gems\n", name, day + 1,
            neighbour.Level(), player.memory(), energy, wallet.All().coins, wallet.All().gems);
        std::fflush(stdout);
        idleVisits = energy ? 0 : idleVisits + 1;
        EXPECT_LT(idleVisits, 5) << "there is nothing left to do";
        if (HasFailure())
            break;
    }
    EXPECT_GT(neighbour.Level(), 6);
    for (const char* panel :
        { "UIPanel_OpenCardPakage", "UIPanel_CollectCard-5", "UIPanel_CardTip", "UIPanel_CardShop" })
        EXPECT_TRUE(!isKeen || neighbour.HasSeen(panel)) << panel;
    for (const char* place : { "UIPanel_DailyTask", "UIPanel_BattlePass", "UI_MainMenu-team", "UIPanel_BranchRedeem",
             "UIPanel_RotateMerge", "Match_InGame" })
        EXPECT_TRUE(!isLong || neighbour.Level() < 15 || neighbour.HasSeen(place)) << place;
    player.picture(QString("week-%1-end").arg(name));
    player.quit();
}
