/*
 * Checks the small helpers that the rest of the game leans on: texts with values, short numbers,
 * versions, chance, curves, the search for items, saved values and events. The tests are
 * independent of each other. Those on saving use the phone of SavedGameTest, whose values outlast
 * a restart().
 */
#include "base/AnimTools.h"
#include "base/EventManager.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "base/RandomTools.h"
#include "base/SaveUtils.h"
#include "base/Saved.h"
#include "base/TransformExtension.h"
#include "engine/run/Random.h"
#include "sdk/bridge/Preferences.h"
#include "sdk/core/run/EventManager.h"
#include "tests/support/SavedGame.h"

struct ToolsTest : SavedGameTest {};

TEST_F(ToolsTest, ValuesTakeTheirPlacesInATextOnce)
{
    // The value for {0} is itself "{1}" and must stay so, instead of being filled in again. A
    // place without a value, like {2} here, disappears.
    const std::pair<const char*, const char*> cases[] = { { "{1} and {0}, {0}", "b and {1}, {1}" }, { "{2}{", "{" },
        { "{x} {{0}}", "{x} {{1}}" }, { "none", "none" } };
    for (const auto& [text, expected] : cases) // a key without a text is shown itself
        EXPECT_EQ(Localization::Translate(text, { "{1}", "b" }), expected);
}

TEST_F(ToolsTest, LargeNumbersAreShort)
{
    // Numbers are shortened from 10000 on, and cut rather than rounded: 1234567 is "1m". Billions
    // are the largest unit, so more of them get a comma, and negative numbers keep all their
    // digits.
    const std::pair<qint64, const char*> cases[] = { { 0, "0" }, { 9999, "9,999" }, { 10000, "10k" }, { 12345, "12k" },
        { 1234567, "1m" }, { 3'000'000'000, "3b" }, { 5'000'000'000'000, "5,000b" }, { -20000, "-20,000" } };
    for (const auto& [number, text] : cases)
        EXPECT_EQ(ExtensionTool::toAbbr(number), text);
}

TEST_F(ToolsTest, ComparesVersions)
{
    struct Case {
        const char *first, *second;
        std::optional<int> expected;
    };
    // A part that is missing is less than a 0, so 1.2 comes before 1.2.0. Only four parts are
    // compared, and a text that isn't a version gives no result.
    const Case cases[] = { { "1.2.10", "1.2.9", 1 }, { "1.2", "1.2.0", -1 }, { "1.2.0", "1.2", 1 }, { "1.2", "1.2", 0 },
        { "1.2.3.4.5", "1.2.3.4.6", 0 }, { "1.a", "1.0", {} }, { "", "1", {} } };
    for (const auto& [first, second, expected] : cases)
        EXPECT_EQ(ExtensionTool::TryCompareAppVersion(first, second), expected) << first << " " << second;
}

TEST_F(ToolsTest, EveryCycleOfRollsHasOneSuccess)
{
    // A fixed seed makes the rolls the same in each run, so the check on the places can't fail by
    // chance.
    chance().seed(3);
    // The cycle is 1 / chance as a whole number: .4 gives 2.5 and thus 2 rolls.
    const std::pair<float, int> cases[] = { { 1, 1 }, { .5, 2 }, { .4, 2 }, { 1 / 3.f, 3 }, { .2, 5 }, { .01, 100 } };
    for (const auto& [chance, cycle] : cases) {
        RandomTools tools(chance);
        QSet<int> places;
        for (int round = 0; round < 200; ++round) {
            int successes = 0;
            for (int roll = 0; roll < cycle; ++roll)
                if (tools.NextRandomResult()) {
                    ++successes;
                    places << roll;
                }
            // Exactly one, so there can't be a long run of bad luck: with .2, each group of five
            // rolls holds its success.
            EXPECT_EQ(successes, 1) << chance;
        }
        EXPECT_GE(places.size(), qMin(cycle, 5)); // the success comes at different places
    }
    RandomTools never(0);
    for (int i = 0; i < 200; ++i)
        EXPECT_FALSE(never.NextRandomResult());
}

TEST_F(ToolsTest, FliesOnCurves)
{
    const QPointF a(0, 0), b(10, 20), c(40, 0);
    EXPECT_EQ(AnimTools::Bezier(a, b, c, 0), a);
    // Halfway, the ends weigh a quarter each and the middle point a half: x = .5 * 10 + .25 * 40 =
    // 15, y = .5 * 20 = 10.
    EXPECT_EQ(AnimTools::Bezier(a, b, c, .5), QPointF(15, 10));
    EXPECT_EQ(AnimTools::Bezier(a, b, c, 1), c);
    // y grows downwards, so a height of 8 is -8 at the top of the flight.
    EXPECT_EQ(AnimTools::Parabola(a, c, 8, .5), QPointF(20, -8));
}

TEST_F(ToolsTest, FindsAndRemovesChildren)
{
    auto* root = fromText(R"(Item {
        Item { objectName: "first"; Item { objectName: "wanted"; x: 1 } }
        Item { objectName: "wanted"; x: 2 }
        Item { objectName: "last" }
    })");
    using namespace TransformExtension;
    // With true the search goes into the children, and meets the one inside "first" before the
    // later sibling. With false only direct children count.
    EXPECT_EQ(GetChildByName(root, "wanted", true)->x(), 1);
    EXPECT_EQ(GetChildByName(root, "wanted", false)->x(), 2);
    EXPECT_EQ(GetChildrenByName(root, "wanted", true).size(), 2);
    EXPECT_FALSE(GetChildByName(root, "Wanted", true) || GetChildByName(nullptr, "wanted", true));

    DestoryAllChildren(root, 0, [](QQuickItem* child) { return child->objectName() == "first"; });
    EXPECT_EQ(root->childItems().size(), 2);
    DestoryAllChildren(root, 1);
    // The second argument is a delay in seconds: both children are still there after .9 and gone
    // after 1.1.
    run(.9);
    EXPECT_EQ(root->childItems().size(), 2);
    run(.2);
    EXPECT_EQ(root->childItems().size(), 0);
}

TEST_F(ToolsTest, OldValuesMoveWithoutBeingAskedFor)
{
    // Written to the SDK's older store. Asking through SaveUtils finds the value there and moves
    // it, so that it is gone from the old place and still known afterwards.
    Quelto::preferences().SetInt("old", 7);
    EXPECT_TRUE(SaveUtils::HasKey("old"));
    EXPECT_EQ(SaveUtils::GetInt("old"), 7);
    EXPECT_FALSE(Quelto::preferences().Has("old"));
    EXPECT_TRUE(SaveUtils::HasKey("old"));
}

TEST_F(ToolsTest, AStaticSavedFieldBelongsToTheGameThatRuns)
{
    // Being static, the field outlives the game in which it was set. It must read the saved value
    // of the current one: 5 after a restart, and its default 1 on another phone.
    static Saved<int> level { "level", 1 };
    level = 5;
    restart();
    EXPECT_EQ(level.get(), 5);
    pickUp(1); // where nothing is saved yet
    EXPECT_EQ(level.get(), 1);
}

TEST_F(ToolsTest, AFaultReachesWhoRaisedTheEvent)
{
    struct Ear : QObject {
        void hear() { ++heard; }
        void fail() { throw std::runtime_error("broken ear"); }
        int heard = 0;
    } ear;
    using Kovrel::EventManager;
    EventManager::RegisterEvent("e", &ear, &Ear::hear);
    EventManager::RegisterEvent("e", &ear, &Ear::fail);
    // The exception comes through ExecuteEvent() to the caller, and the listener registered before
    // the failing one has still been called.
    EXPECT_THROW(EventManager::ExecuteEvent("e"), std::runtime_error);
    EXPECT_EQ(ear.heard, 1);
    Quelto::EventManager::ExecuteEvent("e"); // the SDK's bus, which is another one
    EXPECT_EQ(ear.heard, 1);
}
