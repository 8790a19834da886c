// The first seven days, by touch alone, of people who play as they like: each looks what is new in town, stays as long as he
// has time and energy, and comes back later. Their phones end the program at any moment.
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
    int purchases; // a day
    std::vector<Visit> visits;
};
void PrintTo(const Habits& habits, std::ostream* to) { *to << habits.name; }
}

static std::vector<Visit> twiceADay(double minutes)
{
    std::vector<Visit> visits;
    for (int day = 0; day < 7; ++day)
        for (int hour : { 7, 18 })
            visits.push_back({ day, hour, minutes });
    return visits;
}

static const Habits all[] {
    { "saver", 0, twiceADay(8) },
    { "buyer", 2, twiceADay(6) },
    { "sunday", 0,
        { { 0, 20, 10 }, { 1, 20, 5 }, { 4, 20, 5 }, { 6, 9, 20, 15 }, { 6, 13, 20 }, { 6, 18, 20 } } },
};

class FirstWeek : public testing::TestWithParam<Habits> {
protected:
    FirstWeek()
    {
        neighbour.looked = [this](const Json& state) { wallet.Look(state); };
    }

    void Begin(const QDateTime& now)
    {
        player.clock = now.toString(Qt::ISODate);
        player.start();
        welcome.Begin();
        // One after the other, so that everybody meets most screens in each.
        const QString language = std::array { "en", "de", "ja" }[now.date().day() % 3];
        player.command("speak " + language);
        neighbour.pictures = QString("week-%1-%2").arg(GetParam().name, language);
        player.command("seed " + QString::number(now.toSecsSinceEpoch() % 1'000'000));
        for (const char* question : { "payment", "advert", "notifications", "share" })
            player.command(QString("set %1 succeed").arg(question));
    }

    void ComeHome() { welcome.Expect(neighbour.ComeHome(), neighbour.Level(), player.now().date()); }

    void BeInterrupted() // while something moves
    {
        player.patienceLeft = .02 * double(++kills % 16);
        neighbour.Act();
        player.patienceLeft = 1;
        const auto before = wallet.All();
        player.kill();
        Begin(player.now());
        player.wait(4);
        EXPECT_EQ(wallet.All(), before);
        wallet.Restart();
    }

    void Play(double minutes)
    {
        const auto end = player.now().addSecs(qint64(60 * minutes));
        for (int acts = 1; player.now() < end && neighbour.Act() && !HasFailure(); ++acts) {
            player.wait(.4);                                       // a hand needs its time
            if (acts % 70 == 0 && player.now().time().hour() > 12) // a morning shows what memory a whole visit takes
                BeInterrupted();
            if (player.sees("UI_MainMenu/start"))
                ComeHome();
        }
    }

    Neighbour neighbour { 1, false };
    Player& player = neighbour.player;
    Wallet wallet { player };
    Welcome welcome;
    int kills = 0;
};
INSTANTIATE_TEST_SUITE_P(
    Of, FirstWeek, testing::ValuesIn(all), [](auto& info) { return std::string(info.param.name); });

TEST_P(FirstWeek, IsAGoodOne)
{
    const auto& [name, purchases, visits] = GetParam();
    const auto monday = QDateTime::fromString("2026-03-02T00:30:00Z", Qt::ISODate);
    int today = -1;
    for (const auto& [day, hour, minutes, atFair] : visits) {
        SCOPED_TRACE(testing::Message() << "day " << day + 1 << ", " << hour << " o'clock");
        player.kill();
        Begin(monday.addDays(day).addSecs(3600 * hour));
        if (neighbour.Level() > 1) { // else the story has hardly begun
            ComeHome();
            if (std::exchange(today, day) != day) {
                neighbour.purchases = purchases;
                neighbour.LookAround();
            }
        }
        if (atFair > 0) {
            neighbour.GoToFair();
            Play(atFair);
            neighbour.FindHome();
        }
        Play(minutes);

        player.wait(3);
        wallet.ExpectCounters();
        EXPECT_LT(player.memory(), 250);
        EXPECT_EQ(player.state()["faults"].write(), "[]");
        std::printf("%s, day %d: level %d, %.0f MB\n", name, day + 1, neighbour.Level(), player.memory());
        if (HasFailure())
            break;
    }
    EXPECT_GT(neighbour.Level(), 6);
    player.picture(QString("week-%1-end").arg(name));
    player.quit();
}
