/*
 * Checks what is kept of a player: experience and levels, id and name, switches, daily offers,
 * achievements and portraits. Most tests change something through the player's methods, restart
 * the game or move the clock, and then ask again, so they see what was saved and not just what is
 * in memory. Levels and achievements come from tables that must be loaded first; a test that
 * doesn't load them checks how the game does without. The clock stands at 1 March 2026, ten
 * o'clock, until a test sets it.
 */
#include "app/start/GameTables.h"
#include "base/AudioManager.h"
#include "base/TimeManager.h"
#include "engine/run/Clock.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/player/AvatarSystem.h"
#include "game/shell/player/MergeLevelDefinition.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/core/config/ConfigService.h"
#include "tests/sdk/Phone.h"
#include "tests/support/SavedGame.h"

struct Player : SavedGameTest {
    Player() { setClocks("2026-03-01T10:00:00Z"); }
    static PlayerData& player() { return PlayerData::Instance(); }
    // Given members are saved as a configuration of version 99, before Initialize() looks for one,
    // and so take the place of the game's tables. The loading goes on in steps of the loop, so
    // nothing can be read from the tables before run() has let it finish.
    void useTables(const char* members = nullptr) // null: the game's own tables
    {
        if (members) {
            SaveUtils::SetLong("net_config_lastversion", 99);
            SaveUtils::SetString("net_config_99", QString(R"({"version": 99, "remoteUrl": "", %1})").arg(members));
        }
        Quelto::ConfigService::Initialize(true);
        loop().startSteps(nullptr, LoadAllConfig);
        run(.5);
    }
};

TEST_F(Player, LevelsChangeExactlyAtTheirEdges)
{
    useTables();
    const auto& levels = MergeLevelDefinition::All();
    ASSERT_EQ(levels.size(), 100);
    int end = 0;
    for (const auto& row : levels) {
        // AllExp is the sum at which a level ends and CountExp its length, so their difference
        // must be the end of the level before. A gap or an overlap would leave a sum with no level
        // or with two.
        EXPECT_EQ(row.AllExp - row.CountExp, end) << row.level; // each level begins where the last one ends
        end = row.AllExp;
        // One point short of the end is still this level. For level 1, which ends at 20, that is
        // 19 points.
        player().Experience = end - 1;
        EXPECT_EQ(player().CurExpLevel(), row.level);
        // In spite of its name, this is what has been gathered within the current level.
        EXPECT_EQ(player().UnCollectedExp(), row.CountExp - 1);
        EXPECT_FALSE(row.levelRewardList.isEmpty() || row.levelVipRewardList.isEmpty());
    }
    for (const int beyond : { 0, 1, 100'000 }) { // there is no level beyond the last
        player().Experience = end + beyond;
        EXPECT_EQ(player().CurExpLevel(), 100);
        // The last level then simply stays full.
        EXPECT_EQ(player().UnCollectedExp(), player().NextExpLevelNeedExp());
    }
}

TEST_F(Player, WithoutATableEverybodyHasLevelOne)
{
    // The table isn't loaded here. Experience still adds up, so nothing is lost until there are
    // levels to count it by.
    player().AddExperience(500);
    EXPECT_EQ(player().Experience, 500);
    EXPECT_EQ(player().CurExpLevel(), 1);
    EXPECT_EQ(player().NextExpLevelNeedExp(), 0);
    EXPECT_EQ(player().UnCollectedExp(), 0);
}

TEST_F(Player, ADamagedLevelTableKeepsWhatCanBeRead)
{
    // The first two rows have no usable level, and the fourth repeats level 1, so two rows remain.
    // A number written as text, as "10", is read all the same. Of the gifts only "coins,5" is
    // whole; one without a number or with a letter for it is left out, but its row stays.
    useTables(R"("LevelAndReward": [{"IntervalEXP": 5}, {"Level": "x", "SumEXP": 5},
        {"Level": 1, "IntervalEXP": "10", "SumEXP": 10, "Reward1": "coins,5", "Reward2": "coins", "VIPReward3": "gems,x"},
        {"Level": 1, "IntervalEXP": 90, "SumEXP": 100}, {"Level": 2, "IntervalEXP": 20, "SumEXP": 30}])");
    ASSERT_EQ(MergeLevelDefinition::All().size(), 2);
    EXPECT_EQ(MergeLevelDefinition::All()[0].levelRewardList, Rewards({ { "coins", 5 } }));
    EXPECT_TRUE(MergeLevelDefinition::All()[0].levelVipRewardList.isEmpty());
    // The sum at which level 1 ends belongs to level 2 already.
    EXPECT_EQ(MergeLevelDefinition::OfExperience(10)->level, 2);
    EXPECT_EQ(MergeLevelDefinition::maxLevel(), 2);
}

TEST_F(Player, OnlyANewLevelIsReported)
{
    useTables();
    AchievementManager::Instance().InitSystem();
    const auto levelReports = [this] { return reports().count("PlayerLv"); };
    // Neither nothing nor a negative amount may change the sum.
    for (const int nothing : { 0, -100 })
        player().AddExperience(nothing);
    EXPECT_EQ(player().Experience, 0);
    player().AddExperience(19);
    EXPECT_EQ(levelReports(), 0);
    // Makes 20, the end of level 1, so just this one point brings a report.
    player().AddExperience(1);
    EXPECT_EQ(player().CurExpLevel(), 2);
    EXPECT_EQ(levelReports(), 1);
    restart();
    EXPECT_EQ(player().Experience, 20);
}

TEST_F(Player, ExperienceNeverTurnsNegative)
{
    useTables();
    constexpr int most = std::numeric_limits<int>::max();
    for (int i = 0; i < 2; ++i) {
        // The second time the sum would go beyond the highest int, where adding is undefined in
        // C++; it must stop at the maximum instead.
        player().AddExperience(most - 5);
        EXPECT_EQ(player().Experience, i ? most : most - 5);
        EXPECT_EQ(player().CurExpLevel(), MergeLevelDefinition::maxLevel());
        EXPECT_EQ(player().UnCollectedExp(), player().NextExpLevelNeedExp());
    }
    player().Experience = -7; // as an older game may have saved it
    player().AddExperience(5);
    // A negative sum counts as 0 before the five are added, so the result isn't -2.
    EXPECT_EQ(player().Experience, 5);
}

TEST_F(Player, ANewPlayerHasAnIdAndANameOfIt)
{
    const QString id = player().GetLocalPlayerID(), name = player().GetLocalPlayerName();
    EXPECT_EQ(name, "Player_" + id.right(6));
    EXPECT_EQ(player().GetLocalPlayerHeadIconWithAtlas(), "UISpriteAtlas_Avatar[Avatar6]");
    EXPECT_EQ(player().firstPlayDate(), timeFrom("2026-03-01T10:00:00Z"));
    restart(); // restarts, while the clock goes on
    EXPECT_EQ(player().GetLocalPlayerID(), id);
    EXPECT_EQ(player().firstPlayDate(), timeFrom("2026-03-01T10:00:00Z"));

    // Empty names are ignored, so the player keeps what was there.
    player().SetPlayerName("");
    player().SetLocalPlayerHeadIcon("");
    EXPECT_EQ(player().GetLocalPlayerName(), name);
    player().SetPlayerName("Ida");
    player().SetLocalPlayerHeadIcon("Avatar2");
    restart();
    // May only fill in a name where none was chosen, so Ida stays.
    player().TrySetLoginpLatformDefaultName();
    EXPECT_EQ(player().GetLocalPlayerName(), "Ida");
    EXPECT_EQ(player().GetLocalPlayerHeadIcon(), "Avatar2");
    EXPECT_EQ(player().GetLocalPlayerID(), id);
}

TEST_F(Player, TheFirstDayOfAnOlderGameIsThatOfItsFirstBoard)
{
    // The older text has the month first: 1/5/2026 is 5 January. The year 1 means that no date was
    // ever set, so the first day is today.
    for (const auto& [saved, first] : { std::pair { "1/5/2026 7:30:00 AM +00:00", "2026-01-05T07:30:00Z" },
             { "1/1/0001 12:00:00 AM +00:00", "2026-03-01T10:00:00Z" } }) {
        // The restart of the round before has saved a date of its own, which would be taken before
        // the older one.
        SaveUtils::DeleteKey("firstPlayDate");
        SaveUtils::SetString("GameData_FirstGame", saved);
        restart();
        EXPECT_EQ(player().firstPlayDate(), timeFrom(first));
    }
}

TEST_F(Player, SoundsFollowTheSwitches)
{
    player().SetMusicOn(false);
    EXPECT_FALSE(AudioManager::Instance().isMusicOn);
    EXPECT_TRUE(AudioManager::Instance().isEffectOn);
    restart();
    // Hands the saved switches to the AudioManager, which is asked right after.
    player().TellAudio();
    EXPECT_FALSE(player().IsMusicOn() || AudioManager::Instance().isMusicOn);
    player().SetMusicOn(true);
    player().SetEffectOn(false);
    EXPECT_TRUE(AudioManager::Instance().isMusicOn);
    EXPECT_FALSE(AudioManager::Instance().isEffectOn);
}

TEST_F(Player, EnergyForGemsIsCheapAgainEveryDay)
{
    player().TryRefreshBuyEnergyData();
    EXPECT_EQ(player().EnergyCost, 5);
    player().EnergyCost = 40;
    // The last second of the same day must not yet bring the price back; the next midnight in UTC
    // does.
    setClocks("2026-03-01T23:59:59Z");
    player().TryRefreshBuyEnergyData();
    EXPECT_EQ(player().EnergyCost, 40);
    setClocks("2026-03-02T00:00:00Z");
    player().TryRefreshBuyEnergyData();
    EXPECT_EQ(player().EnergyCost, 5);
}

TEST_F(Player, TheDaysEnergyPackIsSoldFourTimes)
{
    const auto offer = [] { return player().BuyEnergyDailyCurrentDayWithLevel(); };
    // Step 0 is for a player who has never bought the pack. After a purchase the offer is one step
    // ahead of the count and stays at 4: one bought gives step 2, three give step 4, and the
    // fourth sells it out.
    EXPECT_EQ(offer().step, 0);
    player().BuyDailyEnergyTime = TimeManager::ServerUtcNow();
    for (int bought = 1; bought <= 4; ++bought) {
        player().BuyDailyEnergyCount = bought;
        EXPECT_EQ(offer().step, std::min(bought + 1, 4));
        EXPECT_EQ(offer().soldOut, bought == 4);
    }
    // The count is still 4, but it was for yesterday, so the offer begins again at step 1.
    setClocks("2026-03-02T00:00:00Z");
    EXPECT_EQ(offer().step, 1);
    EXPECT_FALSE(offer().soldOut);
}

TEST_F(Player, AMonthWithoutAdverts)
{
    const std::pair<int, bool> offered[] = { { 0, false }, { 1, true }, { 2, false }, { 51, true } };
    for (const auto& [watched, isOffered] : offered) {
        SaveUtils::SetInt("showADCount", watched);
        EXPECT_EQ(player().IsShowADGift(), isOffered) << watched;
    }
    EXPECT_FALSE(player().IsBuyADGift());
    player().buyADTime = TimeManager::UtcNow();
    // The count is still 51, which would bring the offer, but whoever has bought it isn't asked
    // again.
    EXPECT_FALSE(player().IsShowADGift());
    restart();
    // Thirty days after the purchase to the second: a second before it still holds, and at ten
    // o'clock sharp it is over.
    setClocks("2026-03-31T09:59:59Z");
    EXPECT_TRUE(player().IsBuyADGift());
    setClocks("2026-03-31T10:00:00Z");
    EXPECT_FALSE(player().IsBuyADGift());
}

struct Achievements : PhoneTest {
    Achievements()
    {
        connect();
        Quelto::ConfigService::Initialize(true);
        AchievementManager::LoadTable(); // 1,000, 10,000 and 50,000 coins
        setClocks("2026-03-01T10:00:00Z");
    }
    QStringList earn(int coins) // returns what the phone hears of it
    {
        // Clears the list first, so that only what this one call causes is returned.
        phone.asked.clear();
        AchievementManager::Instance().UpdateAchievement(AchievementType::getCoins, coins);
        return phone.asked.filter("updateGoogleAchievement");
    }
};

TEST_F(Achievements, HalfWaysIsToldEveryTenMinutesAndTheGoalAtOnce)
{
    const auto told = [](const char* what) { return QStringList(QString("updateGoogleAchievement(%1)").arg(what)); };
    // These coins are lost on purpose: the next 300 are told as 30 percent of 1,000, not as 60.
    EXPECT_EQ(earn(300), QStringList()); // before the saved sums are read
    AchievementManager::Instance().InitSystem();
    EXPECT_EQ(earn(-1), QStringList());
    EXPECT_EQ(earn(300), told("'sgetCoins_1', 30"));
    // Exactly ten minutes aren't enough. The 400 coins are added in silence, and a second later
    // even earn(0) tells the 70 percent they have made.
    setClocks("2026-03-01T10:10:00Z");
    EXPECT_EQ(earn(400), QStringList());
    setClocks("2026-03-01T10:10:01Z");
    EXPECT_EQ(earn(0), told("'sgetCoins_1', 70"));
    // Reaches 1,000 in the same second as the last report, so a goal doesn't wait for the ten
    // minutes. The two greater goals aren't told of yet.
    EXPECT_EQ(earn(300), told("'sgetCoins_1', 100"));
    EXPECT_EQ(earn(std::numeric_limits<int>::max()).size(), 3); // the sum stops at the highest number
    // If the sum had overflowed, it would be negative now and no goal would count as reached.
    EXPECT_EQ(earn(5).size(), 3);
}

TEST_F(Player, AchievementsCountOnAfterARestart)
{
    // The restart stands in the loop's last part, so the second round begins with what the first
    // has saved: 7 becomes 14.
    for (int start = 1; start <= 2; ++start, restart()) {
        auto& achievements = AchievementManager::Instance();
        achievements.InitSystem();
        achievements.UpdateAchievement(AchievementType::costEnergy, 7);
        achievements.UpdateAchievement(AchievementType::warehouse, 7); // places in the storage aren't summed up
        EXPECT_EQ(achievements.GetSaveDataToFirestore()["costEnergy"].toInt(), 7 * start);
        EXPECT_FALSE(achievements.GetSaveDataToFirestore().find("warehouse"));
    }
}

TEST_F(Player, ANameIsPlainTextInOneLine)
{
    // Line breaks and tabs become one space, control and direction marks vanish, and 20 places of
    // a QString are the limit. The farmer takes five places, so after 19 digits she is left out
    // whole rather than cut into a broken sign; alone she stays as she is. A name of which nothing
    // visible is left doesn't replace Mia.
    const std::pair<QString, QString> names[] { { "Ann", "Ann" },
        { " <b>Ann</b>\n\tof the mill ", "<b>Ann</b> of the mi" }, { "A\u0007nn\x1b", "Ann" },
        { "\u202Enn\u2066A", "nnA" }, { "1234567890123456789\U0001F469\u200D\U0001F33E", "1234567890123456789" },
        { "1234567 012345678 \U0001F469\u200D\U0001F33E", "1234567 012345678" },
        { "\U0001F469\u200D\U0001F33E", "\U0001F469\u200D\U0001F33E" }, { " \n", "Mia" }, { "\u200B", "Mia" },
        { "", "Mia" } };
    for (const auto& [typed, shown] : names) {
        player().SetPlayerName("Mia");
        player().SetPlayerName(typed);
        EXPECT_EQ(player().GetLocalPlayerName(), shown);
    }
    // Written past SetPlayerName(), so the name has to be put right when it is read.
    SaveUtils::SetString("playerName", "Ida\nof the mill behind the bridge");
    restart();
    EXPECT_EQ(player().GetLocalPlayerName(), "Ida of the mill behi") << "an older game kept it as it was typed";
}

TEST_F(Player, APortraitIsWonOnceAndForGood)
{
    const auto won = [] { return AvatarSystem::Instance().mySpecialAvatarList(); };
    const auto restore = [](const char* names) {
        AvatarSystem::Instance().SetSaveDataFromFirestore(Json::Object { { "AvatarList", names } });
    };
    // Only the two special portraits may be kept, each once and in the order they were won; an
    // ordinary one and an unknown name leave no trace.
    for (const char* name : { "Avatar3", "Avatar_BP2", "Avatar_BP1", "Avatar_BP2", "Avatar_of_tomorrow" })
        AvatarSystem::Instance().GetNewAvatar(name);
    // The time in which the win must have been saved, before kill() ends the game.
    run(.02);
    kill();
    EXPECT_EQ(won(), QStringList({ "Avatar_BP2", "Avatar_BP1" }));
    // An empty list or none at all must not take away what was won here, whereas the list with
    // Avatar_BP5 further down replaces it.
    restore("[]");
    AvatarSystem::Instance().SetSaveDataFromFirestore(nullptr);
    restart();
    EXPECT_EQ(won().size(), 2);
    const std::string copy = AvatarSystem::Instance().GetSaveDataToFirestore()["AvatarList"].toText();
    restore(R"(["Avatar_BP5"])");
    restart();
    EXPECT_EQ(won(), QStringList("Avatar_BP5"));
    restore(copy.c_str());
    // The cut goes through the end of the list, where Avatar_BP1 stands. Avatar_BP2 before it can
    // still be read, and the damaged text is put aside under a key of its own instead of being
    // lost.
    SaveUtils::SetString("saveKey_myAvatarList", QString::fromStdString(copy).chopped(4));
    restart();
    EXPECT_EQ(won(), QStringList("Avatar_BP2")) << "what is whole";
    EXPECT_FALSE(SaveUtils::GetString("saveKey_myAvatarList_damaged").isEmpty());
}
