#include "minigame/package/levels/MatchItemsSpriteConfig.h"
#include "minigame/package/levels/MatchLevelConfig.h"
#include <gtest/gtest.h>

using namespace Match;

TEST(MatchLevel, CoversFollowFromTheDrawing)
{
    const auto level = MatchLevelConfig::Read(Json::parse(R"({ "kinds": 2, "close": 0.4, "seconds": 90, "layers": [
        { "at": [0, 1], "rows": ["x x", "xx "] },
        { "at": [0.5, 1.5], "rows": ["x"] } ],
        "fans": [ { "at": [0, 4], "to": "right", "tiles": 4 } ] })"));
    ASSERT_TRUE(level);
    EXPECT_EQ(level->mLevelLimitTime_, 90);
    const auto& pile = level->mGroupsConfigList_.at(0);
    ASSERT_EQ(pile.items.size(), 9u);
    EXPECT_EQ(pile.size, QSizeF(3, 4)); // places count from the pile's corner, wherever it was drawn

    // A fan: the first tile, on the left, lies on the others.
    EXPECT_TRUE(pile.items[3].isFanTop && !pile.items[3].isFan && pile.items[0].isFan);
    EXPECT_EQ(pile.items[3].mGridPosition_, QPointF(.5, 3.5));
    EXPECT_NEAR(pile.items[0].mGridPosition_.x(), 1.1, 1e-9);
    EXPECT_EQ(pile.items[0].mHighLevelItems_, QList({ 1, 2, 3 }));

    EXPECT_EQ(pile.items[4].mGridPosition_, QPointF(.5, .5));
    EXPECT_EQ(pile.items[4].mHighLevelItems_, QList { 8 });
    EXPECT_EQ(pile.items[5].mHighLevelItems_, QList<int> {}); // lies beside tile 8
    EXPECT_EQ(pile.items[8].mLowLevelItems_, QList({ 4, 6, 7 }));
    EXPECT_EQ(pile.items.back().layer, 1); // the uppermost tile comes last, also beside a fan
}

TEST(MatchLevel, ALetterFixesATilesFace)
{
    const auto level = MatchLevelConfig::Read(Json::parse(R"({ "kinds": 2, "close": 0.4,
        "faces": { "f": "Fox", "a": "Anchor" }, "layers": [ { "at": [0, 0], "rows": ["f-xa"] } ],
        "fans": [ { "at": [0, 4], "to": "down", "tiles": "xxf", "step": 0.3 } ] })"));
    ASSERT_TRUE(level);
    const auto& pile = level->mGroupsConfigList_.at(0);
    QStringList faces;
    for (const auto& item : pile.items)
        faces << item.mLockFaceTypeStr_ + (item.isFan ? " late" : "");
    EXPECT_EQ(faces, QStringList({ "Fox", " late", "", "Fox", "", "Anchor" }));
    EXPECT_NEAR(pile.items[0].mGridPosition_.y() - pile.items[2].mGridPosition_.y(), .6, 1e-9);
    EXPECT_EQ(pile.faces, QStringList({ "Fox", "Anchor" }));
}

TEST(MatchLevel, RefusesWhatCantBeWon)
{
    for (const char* file :
        { "null", "[]", R"({ "kinds": 3, "layers": [] })", R"({ "kinds": 3, "layers": [{ "rows": ["xxxx"] }] })",
            R"({ "kinds": 0, "layers": [{ "rows": ["xxx"] }] })", R"({ "piles": [] })",
            R"({ "kinds": 3, "faces": { "f": "Fox", "d": "Duck" }, "layers": [{ "rows": ["ffffdx"] }] })" })
        EXPECT_FALSE(MatchLevelConfig::Read(Json::parse(file))) << file;
}

TEST(MatchLevel, CurvesHaveStraightLines)
{
    const MatchCurve curve(Json::parse("[[0, 2], [0.5, 4], [1, 3]]"));
    for (const auto& [time, value] :
        { std::pair(-1., 2.), { 0., 2. }, { .25, 3. }, { .5, 4. }, { .75, 3.5 }, { 1., 3. }, { 2., 3. } })
        EXPECT_DOUBLE_EQ(curve.At(time), value) << time;
    EXPECT_EQ(MatchCurve(Json(), 5).At(.3), 5);
}

TEST(MatchLevel, EachOneThereIsCanBePlayed)
{
    const auto& faces = MatchItemsSpriteConfig::GetConfig();
    EXPECT_EQ(faces.Common().size(), 18);
    for (const auto set : { JigsawDifficulty::Easy, JigsawDifficulty::Hard }) {
        EXPECT_GT(MatchLevelConfig::Count(set), 0);
        for (int index = 0; index < MatchLevelConfig::Count(set); ++index)
            EXPECT_TRUE(MatchLevelConfig::Load(set, index)) << index;
    }
}
