// The first seven days, by touch alone, of people who play as they like: each looks what is new in town, stays as long as he
// has time and energy, and comes back later. Their phones end the program at any moment.
#include "tests/journeys/Neighbour.h"
#include "tests/journeys/Wallet.h"
#include <QDateTime>
#include <gtest/gtest.h>

namespace {
struct Visit {
    int day, hour;
    double minutes;
};
struct Habits {
    const char* name;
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

// One after the other, so that everybody meets most screens in each. What has no texts yet is made up, and longer.
static const char* const languages[] { "en", "de", "ja" };

static void begin(Player& player, const Visit& visit)
{
    static const QDateTime monday = QDateTime::fromString("2026-03-02T00:30:00Z", Qt::ISODate);
    player.clock = monday.addDays(visit.day).addSecs(3600 * visit.hour).toString(Qt::ISODate);
    player.start();
    if (!player.refused(QString("speak ") + languages[visit.day % std::size(languages)]).isEmpty())
        player.command("speak long");
    player.command("seed " + QString::number(24 * visit.day + visit.hour));
    for (const char* question : { "payment", "advert", "notifications", "share" })
        player.command(QString("set %1 succeed").arg(question));
}

class FirstWeek : public testing::TestWithParam<Habits> {};
INSTANTIATE_TEST_SUITE_P(Of, FirstWeek,
    testing::Values(Habits { "saver", twiceADay(10) }, Habits { "buyer", twiceADay(8) },
        Habits { "sunday",
            { { 0, 20, 10 }, { 1, 20, 5 }, { 4, 20, 5 }, { 6, 9, 30 }, { 6, 12, 20 }, { 6, 15, 20 }, { 6, 19, 30 } } }),
    [](auto& info) { return std::string(info.param.name); });

TEST_P(FirstWeek, IsAGoodOne)
{
    const auto& [name, visits] = GetParam();
    Neighbour neighbour(1, false);
    auto& player = neighbour.player;
    Wallet wallet(player);
    neighbour.looked = [&](const Json& state) { wallet.Look(state); };
    int day = -1;
    for (const auto& visit : visits) {
        SCOPED_TRACE(testing::Message() << "day " << visit.day + 1 << ", " << visit.hour << " o'clock");
        player.kill();
        begin(player, visit);
        neighbour.pictures = QString("week-%1-%2").arg(name, languages[visit.day % std::size(languages)]);
        if (neighbour.Level() > 1) // else the story has hardly begun
            neighbour.ComeHome();
        if (std::exchange(day, visit.day) != visit.day && neighbour.Level() > 1)
            neighbour.LookAround();
        neighbour.Play(visit.minutes);

        EXPECT_LT(player.memory(), 250);
        EXPECT_EQ(player.state()["faults"].write(), "[]");
        std::printf("%s, day %d: level %d, %.0f MB\n", name, visit.day + 1, neighbour.Level(), player.memory());
        if (HasFailure())
            break;
    }
    EXPECT_GT(neighbour.Level(), 8);
    player.picture(QString("week-%1-end").arg(name));
    player.quit();
}
