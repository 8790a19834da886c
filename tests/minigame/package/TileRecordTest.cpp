#include "engine/data/SavingTrouble.h"
#include "tests/minigame/package/TileGame.h"

using enum Match::GamePropType;

struct TileRecord : TileGameTest {
    void load(const QString& text)
    {
        Quelto::SaveUtils::DeleteAll();
        Quelto::SaveUtils::SetString(saveKey, text);
        restartAt("2026-12-02T12:00:00Z");
    }
    static int won()
    {
        int pieces = 0;
        for (const auto& picture : jigsaw().NowActiveJigsaw())
            pieces += picture.CompleteCount();
        return pieces;
    }
};

// A record as it lies on players' phones and in the cloud.
static const QString ofOld
    = R"({"mGold_":7,"mPower_":3,"mMatchProp_RollBack_Count_":1,"mMatchProp_Recycle_Count_":12,"mMatchProp_Shuffle_Count_":4,)"
      R"("mSaveingTotalSecond_":1796212800,"mPowerRecoverySecond_":900,"mPowerUnlimitSecond_":7200,)"
      R"("JigsawActive_BGid":"{\"0\":\"harbour\",\"1\":\"beach\",\"2\":\"lighthouse\"}",)"
      R"("JigsawActive_LockDic":"{\"0\":{\"0\":true,\"1\":false},\"1\":{\"0\":false,\"1\":true},\"2\":{\"0\":false,\"1\":true}}",)"
      R"("JigsawActive_LevelIndex":"{\"0\":{\"0\":1,\"1\":0},\"1\":{\"0\":0,\"1\":1},\"2\":{\"0\":0,\"1\":0}}",)"
      R"("JigsawActive_CollectDate":"{\"harbour\":\"2024/3/7\",\"picnic\":\"2026/11/30\"}",)"
      R"("JigsawActive_CollectCount":"{\"harbour\":2,\"picnic\":1}",)"
      R"("JigsawActive_CollectIsNew":"{\"harbour\":false,\"picnic\":true}",)"
      R"("JigsawStartTime":"12/2/2026 12:00:00 PM +00:00","JigsawOpenCount":5,"JigsawHasCollectCount":1,"JigsawNowActiveIndex":0})";

TEST_F(TileRecord, IsReadAndWrittenAsItAlwaysWas)
{
    level = 0; // too low for a jigsaw, which would add to the record
    load(ofOld);
    Match::GameSaver::SaveGame();
    EXPECT_EQ(saved(), ofOld);
    EXPECT_EQ(player().GetGamePropCount(eMatchRecycleProp), 12);
    setClocks("2026-12-02T13:00:00Z");
    EXPECT_EQ(player().Power(), 5);
    EXPECT_EQ(player().PowerUnlimitSecond(), 3600);

    load(QString(ofOld).replace("\"mPower_\":3", "\"mPower_\":\"9\""));
    EXPECT_EQ(player().Power(), 9);
    EXPECT_EQ(nextTrouble(), SavingTrouble::None);
}

TEST_F(TileRecord, LosesOnlyWhatIsDamaged)
{
    load(ofOld);
    ASSERT_TRUE(jigsaw().ChickActive_Jigsaw());
    ASSERT_EQ(won(), 3);
    const QString whole = saved();
    const struct {
        const char *from, *to;
        int undo, shuffle, won, collected; // what is left after the damage
    } damages[] {
        { "\"mMatchProp_Shuffle_Count_\":4", "\"mMatchProp_Shuffle_Count_\":#", 1, 0, 3, 3 },
        { "{\"mGold_\"", "x\"mGold_\"", 1, 4, 3, 3 },
        { R"(LockDic":"{\"0\":{)", R"(LockDic":"{\"0\":{{)", 1, 4, 2, 3 },
        { R"(LockDic":"{)", R"(LockDic":"[)", 1, 4, 3, 3 },
        { R"(LockDic":)", "LockDic", 1, 4, 0, 3 },
        { R"(LevelIndex":)", "LevelIndex", 1, 4, 3, 3 },
        { R"(BGid":)", "BGid", 1, 4, 3, 3 },
        { R"(\"harbour\":2)", R"(\"harbour\":)", 1, 4, 3, 2 }, // the picture's count is lost, so it counts once
        { R"(CollectDate":)", "CollectDate", 1, 4, 3, 3 },
        { R"("JigsawStartTime":"12/2)", R"("JigsawStartTime":"12)", 1, 4, 3, 3 },
    };
    for (const auto& [from, to, undo, shuffle, pieces, collected] : damages) {
        SCOPED_TRACE(to);
        ASSERT_TRUE(whole.contains(from));
        const QString damaged = QString(whole).replace(from, to);
        load(damaged);
        EXPECT_EQ(player().GetGamePropCount(eMatchRollBackProp), undo);
        EXPECT_EQ(player().GetGamePropCount(eMatchShuffleProp), shuffle);
        EXPECT_EQ(won(), pieces);
        int count = 0;
        for (const auto& info : jigsaw().CollectionGetTimeDict())
            count += info.Count;
        EXPECT_EQ(count, collected);
        EXPECT_TRUE(jigsaw().ChickActive_Jigsaw());
        EXPECT_EQ(Quelto::SaveUtils::GetString(QString(saveKey) + "_damaged"), damaged);
        EXPECT_EQ(nextTrouble(), SavingTrouble::Damaged);
        restartAt("");
        EXPECT_EQ(nextTrouble(), SavingTrouble::None) << "once is enough";
    }
}

TEST_F(TileRecord, ThatIsCutOffAnywhereStillBegins)
{
    load(ofOld);
    const QString whole = saved();
    for (int length = 1; length < whole.size(); length += 41) {
        load(whole.left(length));
        ASSERT_TRUE(jigsaw().ChickActive_Jigsaw()) << length;
        ASSERT_EQ(jigsaw().NowActiveJigsaw().size(), 3);
        for (const auto& picture : jigsaw().NowActiveJigsaw())
            ASSERT_EQ(picture.JigsawItemLockDic.size() + picture.GameLevelIndex.size(), 50) << length;
        ASSERT_TRUE(Match::GameSaver::SetDownLoadDataFromFirestore(saved()));
    }
}

TEST_F(TileRecord, OfTheCloudTakesItsPlaceIfItCanBeRead)
{
    EXPECT_EQ(saved().isEmpty(), false);
    player().ChangeGamePropCount(eMatchShuffleProp, 9);
    const QString before = saved();
    for (const QString& unreadable : { QString(), QString("{}"), QString("[]"), QString("null"), ofOld.left(500),
             QString(ofOld).replace(R"(LockDic":"{)", R"(LockDic":"[)") }) {
        EXPECT_FALSE(Match::GameSaver::SetDownLoadDataFromFirestore(unreadable));
        EXPECT_EQ(saved(), before);
        EXPECT_EQ(player().GetGamePropCount(eMatchShuffleProp), 9);
    }
    EXPECT_TRUE(Match::GameSaver::SetDownLoadDataFromFirestore(ofOld));
    EXPECT_EQ(player().GetGamePropCount(eMatchShuffleProp), 4);
    EXPECT_EQ(won(), 3);
    restartAt("");
    EXPECT_EQ(player().GetGamePropCount(eMatchShuffleProp), 4);
}
