/*
 * Checks the random helpers and the weighted list against fixed expectations: the fixture seeds
 * the generator before each test, thousands of draws are counted, and the counts must lie near
 * what range or weights predict. Shuffles are judged by what they must keep, namely the contents
 * and the places outside the given range. The last test changes a weighted list and follows the
 * sum of its weights, without drawing.
 */
#include "sdk/core/data/DataExtensions.h"
#include "sdk/core/data/RandomUtil.h"
#include "tests/support/Game.h"
#include <set>

using namespace Quelto;

struct Draws : GameTest {
    Draws() { chance().seed(3); }
};

TEST_F(Draws, NumbersStayInTheirRange)
{
    for (int first : { 0, 1, -1, -3 }) {
        std::map<int, int> count;
        for (int i = 0; i < 6000; ++i)
            ++count[RandomUtil::RandomInt(first, first + 2)];
        // Both bounds can be drawn, so three values share 6000 draws and each comes about 2000
        // times.
        EXPECT_EQ(count.size(), 3u);
        for (int number : { first, first + 1, first + 2 })
            EXPECT_NEAR(count[number], 2000, 200) << number;
    }
    EXPECT_TRUE(logged.isEmpty());
    EXPECT_EQ(RandomUtil::RandomInt(3, 3), 3);
    EXPECT_EQ(RandomUtil::RandomInt(INT_MAX, INT_MAX), INT_MAX);
    EXPECT_TRUE(RandomUtil::Chance(1));
    EXPECT_FALSE(RandomUtil::Chance(-0.1f));
}

TEST_F(Draws, ListsAreMixedAndStayWhole)
{
    const QList<int> sorted { 1, 2, 3, 4, 5, 6 };
    std::set<QList<int>> orders;
    for (int i = 0; i < 50; ++i) {
        QList<int> all = sorted, middle = sorted, end = sorted;
        DataExtensions::Shuffle(all);
        // Indexes 1 to 3 may change places, the rest may not. An end beyond the list, like 99
        // below, is cut to its last index.
        DataExtensions::ShuffleList(middle, 1, 3);
        DataExtensions::ShuffleList(end, 4, 99);
        for (const auto& mixed : { all, middle, end, RandomUtil::RandomizedListCopy(sorted) }) {
            orders.insert(mixed);
            EXPECT_TRUE(std::is_permutation(mixed.begin(), mixed.end(), sorted.begin(), sorted.end()));
        }
        EXPECT_EQ(middle.first(), 1);
        EXPECT_EQ(middle.mid(4), sorted.mid(4));
        EXPECT_EQ(end.first(4), sorted.first(4));
    }
    // The two partial shuffles give at most 6 and 2 orders, so passing 50 takes the shuffles of
    // the whole list.
    EXPECT_GT(orders.size(), 50u);
    QList<int> one { 7 }, none;
    DataExtensions::ShuffleList(one, 0, 5);
    DataExtensions::ShuffleList(one, 3, 5);
    EXPECT_EQ(RandomUtil::RemoveRandomElement(one), 7);
    EXPECT_EQ(RandomUtil::RandomElement(none), 0);
}

TEST_F(Draws, WeightsDecide)
{
    WeightedList<QString> list;
    EXPECT_TRUE(list.GetRandomElementWeighted().isNull());
    // An entry of weight 0 is left out, so "c" has 3 of 4 shares: 3000 of 4000 draws.
    list.AddRange({ "a", "b", "c", "d" }, { 1, 0, 3 });
    EXPECT_EQ(list.GetTotalItem(), QList<QString>({ "a", "c" }));
    EXPECT_EQ(list.SumOfWeights(), 4);
    int picked = 0, pickedByHand = 0;
    for (int i = 0; i < 4000; ++i) {
        picked += list.GetRandomElementWeighted() == "c";
        pickedByHand += RandomUtil::RandomElementWeighted(list.Elements()) == "c";
    }
    EXPECT_NEAR(picked, 3000, 150);
    EXPECT_NEAR(pickedByHand, 3000, 150);
    EXPECT_EQ(RandomUtil::RandomElementWeighted<int>({ { 5, 0 }, { 6, 0 } }), 5);
}

TEST_F(Draws, WeightedListsCanBeChanged)
{
    WeightedList<int> list;
    // The weights become 2, 3, then 2, 3, 2, 3 when the list is added to itself. Removing 1 takes
    // just the first match and leaves 3, 2, 3, which is 8; removing 9 finds nothing.
    list.Add(1, 2);
    list.Add(1, 3);
    list.AddRange(list);
    list.Remove(1);
    list.Remove(9);
    EXPECT_EQ(list.SumOfWeights(), 8);
    EXPECT_EQ(list[0]->Weight, 3);
    EXPECT_EQ(list[3], nullptr);
    EXPECT_EQ(logged.size(), 1);
    list.Clear();
    EXPECT_TRUE(list.IsNullOrEmpty());
    EXPECT_EQ(list.SumOfWeights(), 0);
}
