#include "engine/run/Random.h"
#include "tests/minigame/package/TileGame.h"

using Match::JigsawActiveManager;

struct JigsawTurn : TileGameTest {
    void use(const std::string& entries)
    {
        schedule = Json::parse(entries, nullptr, true);
        type = JigsawActiveManager::remote;
    }
    static QString end()
    {
        return jigsaw().ChickActive_Jigsaw() ? jigsaw().GetNowTurnOverTime().toString(Qt::ISODate) : "";
    }
    static QString group() { return jigsaw().Group() ? jigsaw().Group()->mId_ : ""; }
    static void expectWhole() // three pictures of 25 pieces, each with a level of its kind
    {
        ASSERT_EQ(jigsaw().NowActiveJigsaw().size(), 3);
        for (const auto& picture : jigsaw().NowActiveJigsaw())
            EXPECT_EQ(picture.GameLevelIndex.size() + picture.JigsawItemLockDic.size(), 50);
    }
};

TEST_F(JigsawTurn, ComesAsTheScheduleSays)
{
    const char* once
        = R"([{start_time: "2026-12-01T00:00:00Z", end_time: "2026-12-08T00:00:00Z", openlv: "9", isopen: 2,
                            activeid: "sea", cycle: -1}])";
    const char* again
        = R"([{start_time: "2026-12-01T00:00:00Z", end_time: "2026-12-08T00:00:00Z", isopen: "2", activeid: "sea", cycle: 14},
                            {start_time: "12/8/2026 12:00:00 AM +00:00", end_time: "2026-12-15T00:00:00Z", isopen: 2, activeid: "land", cycle: 14}])";
    const char* yearly // the last line takes the place of another turn that begins on the same day
        = R"([{start_time: "2026-12-01T00:00:00Z", end_time: "2026-12-08T00:00:00Z", isopen: 2, activeid: "sea", cycle: 7},
                            {start_time: "2026-12-15T00:00:00Z", end_time: "2026-12-22T00:00:00Z", isopen: 2, activeid: "land", cycle: 364}])";
    const struct {
        const char *schedule, *now;
        int level;
        const char *end, *group;
    } cases[] {
        { once, "2026-12-02T12:00:00Z", 9, "2026-12-08T00:00:00Z", "sea" },
        { once, "2026-12-02T12:00:00Z", 8, "", "" },
        { once, "2026-11-30T23:59:59Z", 9, "", "" },
        { once, "2026-12-08T00:00:00Z", 9, "", "" },
        { again, "2026-12-02T12:00:00Z", 0, "2026-12-08T00:00:00Z", "sea" },
        { again, "2026-12-09T12:00:00Z", 0, "2026-12-15T00:00:00Z", "land" },
        { again, "2027-01-13T12:00:00Z", 0, "2027-01-19T00:00:00Z", "sea" },  // the "sea" for the fourth time
        { again, "2036-01-13T12:00:00Z", 0, "2036-01-15T00:00:00Z", "land" }, // the turns go on for ever
        { yearly, "2026-12-09T12:00:00Z", 0, "2026-12-15T00:00:00Z", "sea" },
        { yearly, "2027-12-15T12:00:00Z", 0, "2027-12-21T00:00:00Z", "land" },
        { R"([{start_time: "2026-12-01", end_time: "2026-12-08", isopen: 1, activeid: "sea", cycle: -1}])",
            "2026-12-02T12:00:00Z", 9, "", "" },
        { R"([{start_time: "2026-12-01", end_time: "2026-12-08", isopen: 2, activeid: "moon", cycle: -1}])",
            "2026-12-02T12:00:00Z", 9, "", "" },
        { R"([{end_time: "2026-12-08", isopen: 2, activeid: "sea"}, 5, "x", {}])", "2026-12-02T12:00:00Z", 9, "", "" },
        { R"({isopen: 2})", "2026-12-02T12:00:00Z", 9, "", "" },
        { R"("soon")", "2026-12-02T12:00:00Z", 9, "", "" },
    };
    for (const auto& [entries, now, atLevel, over, about] : cases) {
        SCOPED_TRACE(std::string(entries) + now);
        Quelto::SaveUtils::DeleteAll();
        use(entries);
        level = atLevel;
        restartAt(now);
        EXPECT_EQ(end(), over);
        EXPECT_EQ(group(), about);
        if (*over)
            expectWhole();
    }
}

TEST_F(JigsawTurn, BeginsWithEachFriday)
{
    const struct {
        const char *now, *end, *group;
        int newTurns;
    } days[] {
        { "2026-12-02T12:00:00Z", "2026-12-04T00:00:00Z", "sea", 0 }, // begun by TileGameTest, on a Wednesday
        { "2026-12-03T23:59:59Z", "2026-12-04T00:00:00Z", "sea", 0 },
        { "2026-12-04T00:00:00Z", "2026-12-11T00:00:00Z", "land", 1 },
        { "2026-12-10T12:00:00Z", "2026-12-11T00:00:00Z", "land", 0 },
        { "2026-12-12T12:00:00Z", "2026-12-18T00:00:00Z", "sea", 1 },
        { "2026-12-19T12:00:00Z", "2026-12-25T00:00:00Z", "tree", 1 }, // the week of the 24th
        { "2026-12-24T12:00:00Z", "2026-12-25T00:00:00Z", "tree", 0 },
        { "2026-12-27T12:00:00Z", "2027-01-01T00:00:00Z", "land", 1 }, // the other jigsaws go on where they were
    };
    for (const auto& [now, over, about, begun] : days) {
        newTurns = 0;
        restartAt(now);
        EXPECT_EQ(end(), over) << now;
        EXPECT_EQ(group(), about) << now;
        EXPECT_EQ(newTurns, begun) << now;
        EXPECT_EQ(jigsaw().GetFaceIconList().size(), 1);
        setClocks("2027-03-01T12:00:00Z"); // a turn whose time is up goes on while the game runs
        EXPECT_EQ(end(), over);
    }
    level = 8;
    restartAt("2027-02-01T12:00:00Z");
    EXPECT_EQ(end(), "");
}

TEST_F(JigsawTurn, ThatIsSavedGoesOnWhateverElseThereIs)
{
    const char* sea = R"({start_time: "2026-12-01", end_time: "2026-12-20", isopen: 2, activeid: "sea", cycle: -1})";
    const char* land = R"({start_time: "2026-12-05", end_time: "2026-12-25", isopen: 2, activeid: "land", cycle: -1})";
    use("[" + std::string(sea) + "]");
    restartAt("2026-12-02T12:00:00Z");
    EXPECT_TRUE(win(3));
    for (const auto& both : { std::string(sea) + "," + land, std::string(land) + "," + sea }) {
        use("[" + both + "]");
        restartAt("2026-12-06T12:00:00Z");
        EXPECT_EQ(group(), "sea");
        EXPECT_EQ(jigsaw().GameCompleteIndex(), 1);
    }
    newTurns = 0;
    restartAt("2026-12-21T12:00:00Z");
    EXPECT_EQ(group(), "land");
    EXPECT_EQ(jigsaw().GameCompleteIndex(), 0);
    EXPECT_EQ(newTurns, 1);
    EXPECT_TRUE(win(7));
    restartAt("2026-12-10T12:00:00Z"); // the clock was ahead: what was won then still counts
    EXPECT_EQ(jigsaw().GameCompleteIndex(), 1);
}

TEST_F(JigsawTurn, LosesNoPieceToAWrongClock)
{
    const char* inTurns = R"([{start_time: "2026-01-06", end_time: "2026-01-13", isopen: 2, activeid: "sea", cycle: 14},
              {start_time: "2026-01-13", end_time: "2026-01-20", isopen: 2, activeid: "land", cycle: 14}])";
    for (const char* wrong :
        { "2026-12-09T12:00:00Z", "2027-05-05T12:00:00Z", "2026-11-25T12:00:00Z", "1970-01-01T12:00:00Z" }) {
        SCOPED_TRACE(wrong);
        Quelto::SaveUtils::DeleteAll();
        use(inTurns);
        restartAt("2026-12-02T12:00:00Z");
        EXPECT_TRUE(win(3));
        restartAt(wrong);
        if (jigsaw().ChickActive_Jigsaw()) {
            EXPECT_TRUE(win(7));
        }
        restartAt("2026-12-03T12:00:00Z");
        EXPECT_FALSE(jigsaw().CanStartGame(0, 3));
        restartAt("2026-12-09T12:00:00Z");
        EXPECT_EQ(jigsaw().GameCompleteIndex(), wrong == now().toString(Qt::ISODate)) << "its time has come";
    }
}

TEST_F(JigsawTurn, GoesOnWhereverThePlayerTravels)
{
    const QByteArray home = qgetenv("TZ");
    const auto travel = [](const QByteArray& zone) {
        zone.isNull() ? qunsetenv("TZ") : qputenv("TZ", zone);
        tzset();
    };
    use(R"([{start_time: "2026-12-01", end_time: "2026-12-08", isopen: 2, activeid: "sea", cycle: -1}])");
    restartAt("2026-12-02T12:00:00Z");
    EXPECT_TRUE(win(3));
    for (const char* zone : { "UTC+8", "UTC-3" }) {
        travel(zone);
        restartAt("2026-12-03T12:00:00Z");
        EXPECT_EQ(jigsaw().GameCompleteIndex(), 1) << zone;
    }
    travel(home);
}

TEST_F(JigsawTurn, OfANewerVersionWaitsForIt)
{
    EXPECT_TRUE(win(3));
    Quelto::SaveUtils::SetString(saveKey, saved().replace("harbour", "moon"));
    restartAt("2026-12-03T12:00:00Z");
    EXPECT_FALSE(jigsaw().ChickActive_Jigsaw());
    player().ChangePower(-1); // the game goes on, and saves
    EXPECT_EQ(saved().count("moon"), 1);
    Quelto::SaveUtils::SetString(saveKey, saved().replace("moon", "harbour"));
    restartAt("2026-12-03T12:00:00Z");
    EXPECT_TRUE(jigsaw().ChickActive_Jigsaw());
    EXPECT_EQ(jigsaw().GameCompleteIndex(), 1);
}

TEST_F(JigsawTurn, CanBeFinishedWhateverLevelsAndPiecesAreSaved)
{
    EXPECT_TRUE(win(3));
    const QString record = saved();
    for (const auto& [from, to] : { std::pair(R"(LevelIndex":"{\"0\":{\"0\":)", R"(LevelIndex":"{\"0\":{\"0\":99)"),
             { R"(\"24\":true)", R"(\"94\":true)" }, { R"(LockDic":"{\"0\")", R"(LockDic":"{\"3\")" } }) {
        SCOPED_TRACE(to);
        ASSERT_TRUE(record.contains(from));
        Quelto::SaveUtils::SetString(saveKey, QString(record).replace(from, to));
        restartAt("2026-12-03T12:00:00Z");
        ASSERT_TRUE(jigsaw().ChickActive_Jigsaw());
        expectWhole();
        for (int piece = 0; piece < 25; ++piece) {
            const auto set = jigsaw().GetGameDifficulty(0, piece);
            EXPECT_LT(jigsaw().GetGameLevelIndex(0, piece), Match::MatchLevelConfig::Count(set));
            win(piece);
        }
        EXPECT_EQ(jigsaw().GameGroupIndex(), 1);
    }
}

TEST_F(JigsawTurn, HasHardPiecesAmongTheOthers)
{
    QList<int> hard;
    for (int picture = 0; picture < 3; ++picture)
        for (int piece = 0; piece < 25; ++piece)
            if (jigsaw().GetGameDifficulty(picture, piece) == Match::JigsawDifficulty::Hard)
                hard << piece;
    EXPECT_EQ(hard, QList({ 4, 9, 14, 19, 24, 3, 7, 11, 15, 19, 23, 1, 3, 5, 7, 9, 11, 13, 15, 17, 19, 21, 23 }));
}

TEST_F(JigsawTurn, CountsEachPieceOnce)
{
    EXPECT_FALSE(jigsaw().DoCompleteLevelAction()); // no level was played
    EXPECT_TRUE(win(24));
    EXPECT_EQ(jigsaw().UnlockIndex, 24);
    EXPECT_FALSE(jigsaw().DoCompleteLevelAction());
    EXPECT_FALSE(win(24));
    EXPECT_FALSE(win(25));
    EXPECT_FALSE(jigsaw().CanStartGame(0, 24));
    EXPECT_TRUE(jigsaw().CanStartGame(0, 23));

    jigsaw()._GameItemIndex = 5;
    Match::GameSaver::LoadGame(); // a cloud copy comes while the level is played
    EXPECT_FALSE(jigsaw().DoCompleteLevelAction());
    EXPECT_EQ(jigsaw().GameCompleteIndex(), 1);
}

// The player wins pieces, the game is killed, and starts again hours later: what has landed is there, and the
// collection fits the pictures.
TEST_F(JigsawTurn, LosesNothingThatWasWonWhenItIsKilled)
{
    int finished = 0, won = 0;
    for (int step = 0; step < 1500; ++step) {
        const int picture = jigsaw().GameGroupIndex(), piece = chance().below(25);
        const bool isNew = jigsaw().CanStartGame(picture, piece);
        ASSERT_EQ(win(piece), isNew);
        won += isNew;
        finished += jigsaw().GameGroupIndex() != picture;
        if (chance().below(50))
            continue;
        run(.1);
        kill();
        const auto turns = newTurns;
        begin(now().addSecs(chance().below(40) * 3600).toString(Qt::ISODate));
        if (newTurns != turns)
            won = 0;
        ASSERT_TRUE(jigsaw().ChickActive_Jigsaw());
        ASSERT_EQ(jigsaw().GameGroupIndex() * 25 + jigsaw().GameCompleteIndex(), won);
        int collected = 0;
        for (const auto& info : jigsaw().CollectionGetTimeDict())
            collected += info.Count;
        ASSERT_EQ(collected, finished);
    }
    EXPECT_GT(finished, 3);
}
