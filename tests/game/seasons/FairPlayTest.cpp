// Each board of the fair, played to its last gift by a player who has a full bar of energy for every visit. The town
// gets all other energy of the day.
#include "engine/run/Random.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/DungeonSystem.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "tests/support/FairPlayer.h"
#include "tests/support/Mainline.h"

using L = MergeLevelType;

struct FairPlay : MainlineTest {
    // The clock and the level come before the restart, so that the boards begin with both.
    void start(const QString& time)
    {
        setClocks(time);
        line().SetSaveDataFromFirestore(Json::Object { { "level", 60 } });
        restartGame();
    }

    struct Habits {
        double minutes, hoursBetween;
        int refills = 0; // refills of energy in each visit
    };
    // Plays in visits until the player is done or 50 visits are reached. With one refill, the
    // first stretch that ends unfinished brings 100 energy and goes on in the same visit. The
    // second ends the visit, and the time until the next one passes.
    int play(L board, const Habits& habits) // returns the number of visits
    {
        EXPECT_TRUE(MergeLevelManager::Instance().ChangeMergeLevelByLevelType(board));
        // Adds just what is missing to 100, so each board begins with the same energy.
        Currencies::Instance().Add(CurrencyID::Energy, 100 - Currencies::Instance().Energy(), "test");
        FairPlayer player;
        int visits = 1, refills = 0;
        while (!player.PlayFor(habits.minutes) && visits < 50)
            if (refills++ < habits.refills)
                Currencies::Instance().Add(CurrencyID::Energy, 100, "test");
            else {
                ++visits;
                refills = 0;
                player.Pass(habits.hoursBetween * 3600);
            }
        const auto& took = player.SoFar();
        std::printf("%-17s %6d %8.1f %10.1f %7d %5d %6d %5d\n", qPrintable(GetName(board)), visits, took.minutes,
            took.lastFind, took.energy, took.taps, took.drags, took.rest);
        EXPECT_GT(took.minutes, 12) << "nobody is done at once";
        EXPECT_GT(took.lastFind, .4 * took.minutes) << "merging is dull where nothing is left to open";
        // Rest is in seconds and play in minutes: of 30 minutes, less than 360 seconds may be
        // rest.
        EXPECT_LT(took.rest, .2 * 60 * took.minutes) << "nobody waits for a producer";
        return visits;
    }
    static void title() { std::puts("board             visits  minutes  last find  energy  taps  drags  rest"); }
    static constexpr int players = 3;
};

// "build/t_game_seasons --gtest_filter=FairPlay.*" prints what each board takes.
TEST_F(FairPlay, ASeasonIsWonInItsThreeDaysWithHalfAnHourADay)
{
    title();
    // Fifteen turns, five days apart: turn 1 begins on March 6. The turn is also the seed, so a
    // result can be had again.
    for (int turn = 0; turn < 5 * players; ++turn) { // each turn has another season
        start(QDateTime::fromString("2026-03-01T08:00:00Z", Qt::ISODate).addDays(5 * turn).toString(Qt::ISODate));
        chance().seed(turn);
        const L season = BranchSystem::Instance().Board();
        const int visits = play(season, { .minutes = 15, .hoursBetween = 11 });
        // Three or four visits pass.
        EXPECT_TRUE(visits > 2 && visits < 5) << visits << " of six: the town wants energy, too";
    }
}

TEST_F(FairPlay, AFestivalIsWonInItsFifteenDaysWithAQuarterOfAnHourADay)
{
    title();
    const char* days[] { "2026-12-20", "2027-01-27", "2027-02-11", "2027-10-20", "2027-11-20" };
    for (const char* day : days) {
        start(QString(day) + "T18:00:00Z");
        // The seed is the second digit of the month, as a character: '2' for December and for
        // February, '0' for October.
        chance().seed(day[6]);
        const int visits = play(FestivalSystem::Instance().OpenFestival(), { .minutes = 15, .hoursBetween = 24 });
        // From six to ten visits pass.
        EXPECT_TRUE(visits > 5 && visits < 11) << visits << " of fifteen";
    }
}

TEST_F(FairPlay, AnExpeditionTakesOneToThreeEvenings)
{
    title();
    for (int player = 0; player < players; ++player) {
        run(.1);
        // An expedition that is finished stays so in the save. Each player needs an empty one, and
        // it has to be wiped before start() begins the game again.
        SaveUtils::DeleteAll();
        start("2026-03-01T18:00:00Z");
        chance().seed(player);
        // One player goes through all expeditions in turn, with no fresh start between them.
        for (const auto& expedition : DungeonDefinition::All()) {
            const int evenings = play(expedition.type, { .minutes = 60, .hoursBetween = 23, .refills = 1 });
            EXPECT_LE(evenings, 3);
        }
    }
}
