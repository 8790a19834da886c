#include "app/savegame/CloudSystem.h"
#include "app/savegame/PlayerFirestoreData.h"
#include "app/savegame/UI_NewFiling.h"
#include "app/start/GameLoader.h"
#include "app/start/Start.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/run/Random.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/events/signin/DressNpcManager.h"
#include "game/events/signin/SignInSystem.h"
#include "game/items/CardTeam.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/offers/savingpot/SavingPotManager.h"
#include "game/promotion/InviteSystem.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/DungeonSystem.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/tips/UIPanel_ShowText.h"
#include "game/shop/passes/ADGift.h"
#include "game/shop/passes/CardManager.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/OrderBook.h"
#include "game/teams/LeagueManager.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "native/Records.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/RewardCodeSystem.h"
#include "sdk/cloud/activity/ActivitySystem.h"
#include "sdk/cloud/mail/MailClaims.h"
#include "sdk/core/config/ServedContent.h"
#include "tests/support/Boards.h"
#include "tests/support/RandomPlayer.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorData.h"
#include "ui/tutorial/UI_TutorManager.h"

using Quelto::FirebaseSystem, Quelto::SignInOperationResult;

static const QString owner = "LOCAL_DATA_FIREBASE_ID"; // key: the account that the game on the phone belongs to
static CloudSystem& saved() { return CloudSystem::Instance(); }
static FirebaseSystem& cloud() { return FirebaseSystem::Instance(); }
static PlayerData& player() { return PlayerData::Instance(); }

// There are two phones, and the player holds one of them. The game starts on it as the program does.
struct CloudCopyTest : BoardTest {
    CloudCopyTest() { signIn(); }

    void signIn()
    {
        for (const auto& [name, value] : m_settings.object())
            phone().settings.Set(name, value);
        Quelto::BraxoSdkListener::Instance().Enable();
        GameLoader::Instance().IsLoadingFinish = true;
        GameLoader::Instance().SignIn();
        settle(4);
    }
    // Lets time pass. If a cloud copy is taken over meanwhile, the game begins anew with it, as in the program.
    void settle(double seconds)
    {
        for (double end = loop().unscaledTime + seconds; !IsBeginningAnew() && loop().unscaledTime < end;)
            run(1 / 60.);
        if (!IsBeginningAnew())
            return;
        restartGame();
        signIn();
        saved().TakenGameHasComeUp();
    }
    void end(const std::function<void()>& how)
    {
        restartGame(how);
        signIn();
    }

    // Signs in as the account panel does: Mia by e-mail, Ben by a player's name, so that each leaves the other's
    // account.
    void enterAccount(const QString& who)
    {
        const auto check = [](const QString& result) { saved().LookAfterSignIn(result); };
        const auto refused = [=](auto& code, auto&) {
            if (code == SignInOperationResult::ChangeAccountManual)
                cloud().RelinkLastChooseProvider(check, {});
        };
        set("signIn", "succeed");
        set("playerName", who);
        if (who.contains('@'))
            cloud().SignIn_WithEmail(who, "secret1", check, refused);
        else
            cloud().SignIn_WithGooglePlayGames(check, refused);
        settle(4);
    }
    void purchase(const char* pack)
    {
        Billing::Instance().TryMakePurchase(*PayPackDefinition::Find(pack), {});
        run(3);
    }
    bool save()
    {
        const auto hasArrived = std::make_shared<bool>(); // shared: if the player is asked, the answer may come late
        saved().SavePlayerDataAndUploadCloud([=](bool done) { *hasArrived = done; });
        run(1);
        return *hasArrived;
    }
    int gems() // after the store has delivered what was paid for
    {
        Billing::Instance().QueryOrder();
        run(1);
        return Currencies::Instance().Gems();
    }
    int enterMiaAfterBen() // on another phone; tells how many gems Ben's game has, which is in the cloud
    {
        enterAccount("Ben");
        const int bens = gems();
        EXPECT_TRUE(save());
        end([this] { pickUp(1); });
        enterAccount("mia@home.example");
        return bens;
    }
    void letMiaGo()
    {
        cloud().SignOut_With(FirebaseSystem::AccountProvider_Email, {}, {});
        settle(1);
    }
    void keep() // saves this game in the cloud, even over that of another phone
    {
        if (save())
            return;
        ASSERT_TRUE(question());
        click(question()->btn_Cancel);
        settle(2);
        EXPECT_EQ(differences(game(), inCloud()), "");
    }
    static Match::JigsawActiveManager& jigsaw() { return Match::JigsawActiveManager::Instance(); }
    static void winPiece(int piece)
    {
        jigsaw()._GameItemIndex = piece;
        EXPECT_TRUE(jigsaw().DoCompleteLevelAction());
    }
    static MergeMapData& seasonsBoard()
    {
        return *MergeLevelManager::Instance().Find(BranchSystem::Instance().Board());
    }
    void playABitOfEverything()
    {
        MergeLevelManager::Instance().TryNewDiscoveryItemByEnterNewDungeon();
        RandomPlayer somebody;
        for (int i = 0; i < 300; ++i) {
            somebody.Play();
            run(1 / 60.);
        }
        RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Candy_1", 3 });
        BranchSystem::Instance().InitBranchSystem();
        seasonsBoard().storePackList.insert(MergeItemData::Create("Candy_2"));
        seasonsBoard().Save();
        player().AddExperience(700);
        player().SetPlayerName("Märta | {\"[");
        MonthCardManager::Instance().AddCard();
        MonthCardManager::Instance().AddCard();
        MonthCardManager::Instance().ReceiveToday({});
        OwedRewards::Instance().Keep({ "gems", 33 }, "Gift", MergeLevelType::mainLine);
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 15 } });
        SignInSystem::Instance().Init(); // level 15 has this feature and the next two
        DailyActiveSystem::Instance().TryInitDailyActiveSystem();
        SavingPotManager::Instance().Init();
        Currencies::Instance().Spend(CurrencyID::Energy, 50, "tap"); // some of it falls into the jar
        EXPECT_GT(SavingPotManager::Instance().GetPotValue(), 0);
        ASSERT_TRUE(jigsaw().ChickActive_Jigsaw());
        winPiece(3);
        CollectCardSystem::Instance().InitSystem();
        CollectCardSystem::Instance().AddCardByNameAndCount("Season1_Town_3", 2);
        CollectCardSystem::Instance().AddCardByNameAndCount("Joker_Card", 1);
    }
    void set(const char* name, const Json& value) // a setting of the phone, which holds after restarts, too
    {
        m_settings.set(name, value);
        phone().settings.Set(name, value);
    }
    UI_NewFiling* question() { return UISystem::Instance().TryGetUI<UI_NewFiling>("UI_NewFiling"); }
    Json inCloud() { return phone().cloud.Get("documents", cloud().FirebaseID() + "/player_data"); }
    void setInCloud(const Json& copy) { phone().cloud.Set("documents", cloud().FirebaseID() + "/player_data", copy); }

    static Json game() { return Json::parse(PlayerFirestoreData::LocalToFirestoreJson().toUtf8()); }
    static std::string differences(const Json& one, const Json& other,
        const QStringList& passing // what belongs to a phone or a moment, such as hearts that grow back
        = { "dataDate", "onlineSeconds", "localid", "firebaseID", "push_token", "matchActiveData" })
    {
        std::string all;
        for (const auto& [name, value] : one.object())
            if (value != other[name] && !passing.contains(QString::fromStdString(name)))
                all += name + ": " + value.write().substr(0, 300) + " / " + other[name].write().substr(0, 300) + '\n';
        return all;
    }

private:
    Json m_settings = Json::Object();
};

TEST_F(CloudCopyTest, ARichGameIsTheSameOnANewPhone)
{
    playABitOfEverything();
    for (const QString& lesson : UI_TutorData::Names())
        UI_TutorManager::SetKnown(lesson);
    LeagueManager::Instance().SharePass();
    enterAccount("mia@home.example");
    ASSERT_TRUE(save());
    const Json mine = game();

    end([this] { pickUp(1); });
    EXPECT_NE(differences(mine, game()), "");
    enterAccount("mia@home.example");
    EXPECT_EQ(differences(mine, game()), "");
    CollectCardSystem::Instance().InitSystem();
    EXPECT_EQ(CollectCardSystem::Instance().Count("Season1_Town_3"), 2);
    EXPECT_TRUE(CollectCardSystem::Instance().HasJokeyCard());
    EXPECT_TRUE(jigsaw().CanStartGame(0, 2));
    EXPECT_FALSE(jigsaw().CanStartGame(0, 3));
    EXPECT_EQ(seasonsBoard().storePackList.items().size(), 1);
    for (const QString& lesson : UI_TutorData::Names())
        EXPECT_TRUE(UI_TutorManager::IsKnown(lesson)) << lesson.toStdString();
    EXPECT_TRUE(SaveUtils::GetBool("League_PassParcel")) << "the team hasn't got it yet";
}

// If this weren't so, a game would be replaced without a question, or the player asked for no reason.
TEST_F(CloudCopyTest, WhatIsPlayedStandsStillForAnHourAndChangesWithAllThatAPlayerDoes)
{
    const auto played = [] { return PlayerFirestoreData::WhatIsPlayed(game()); };
    const auto passAnHour = [this] {
        for (int minutes = 0; minutes < 60; minutes += 5) {
            passSeconds(5 * 60);
            BoardRules::Tick();
            settle(1);
        }
    };
    playABitOfEverything();
    enterAccount("mia@home.example");
    passAnHour(); // the last bubbles burst, and leave their coins
    emptyBoard();
    const auto producer = put({ 3, 3 }, "Blender_4");
    while (producer->CanSpawnItem())
        producer->SpawnOneItem();
    auto& wallet = Currencies::Instance();
    ASSERT_TRUE(wallet.Spend(CurrencyID::Energy, wallet.Energy() - 10, "tap"));
    Match::GameManager::Instance().ChangePower(-3);
    Match::GameManager::Instance().ChangeGamePropCount(Match::GamePropType::ePowerUnlimitTimeProp, 2 * 60 * 60);
    OrderBook::Instance().Add({ .payID = 1, .purchaseToken = "token", .payload = "{}" });
    ASSERT_TRUE(save());
    const Json before = played();
    passAnHour();
    OrderBook::Instance().Shipped("token", true);
    player().Total_App_Open_Count = player().Total_App_Open_Count + 1;
    EXPECT_TRUE(producer->CanSpawnItem());
    EXPECT_EQ(differences(before, played(), {}), "");
    EXPECT_TRUE(saved().IsSavedAsItIs());
    end([this] { restart(); });
    EXPECT_TRUE(saved().IsSavedAsItIs()) << differences(before, played(), {});

    CollectCardSystem::Instance().InitSystem();
    const std::pair<const char*, std::function<void()>> ways[] {
        { "the main board", emptyBoard },
        { "a season's board", [] { seasonsBoard().storePackList.insert(MergeItemData::Create("Candy_2")); } },
        { "a season's points", [] { BranchSystem::Instance().AddScore(BranchSystem::Instance().Board(), 5); } },
        { "an expedition", [] { DungeonSystem::Instance().AddScore(DungeonDefinition::All().first().type, 1); } },
        { "the pass", [] { BattlePassSystem::Instance().AddExpByCompleteDailyTask(300); } },
        { "a picnic", [] { winPiece(4); } },
        { "a card", [] { CollectCardSystem::Instance().AddCardByNameAndCount("Season1_Town_4", 1); } },
        { "a present",
            [] {
                OwedRewards::Instance().Keep({ "gems", 1 }, "Gift", MergeLevelType::mainLine);
            } },
        { "coins", [] { Currencies::Instance().Add(CurrencyID::Coins, 1, "Gift"); } },
        { "an outfit", [] { DressNpcManager::Instance().TryAddNewSkin("Rosalie", 1); } },
    };
    for (const auto& [what, happens] : ways) {
        ASSERT_TRUE(save());
        EXPECT_TRUE(saved().IsSavedAsItIs());
        happens();
        EXPECT_FALSE(saved().IsSavedAsItIs()) << what;
    }
    ASSERT_TRUE(save());
    setInCloud(With(inCloud(), "localid", "another phone"));
    EXPECT_FALSE(save());
    EXPECT_FALSE(saved().IsSavedAsItIs()) << "another phone's game lies there now";
}

TEST_F(CloudCopyTest, AnOlderCopyLeavesAsItIsWhatItDoesNotKnow)
{
    // An older copy lacks "festivalDic": its boards of the fair are from before anybody could play there.
    const auto items = [] { return MergeLevelManager::Instance().Find(MergeLevelType::branch1)->Items().size(); };
    const auto asItBegins = items();
    enterAccount("mia@home.example");
    MergeLevelManager::Instance().Find(MergeLevelType::branch1)->Read(Json::Object { { "mapData", Json::Array() } });
    player().Experience = 5;
    ASSERT_TRUE(save());
    for (const bool isOlder : { false, true }) {
        if (isOlder)
            setInCloud(With(inCloud(), "festivalDic", nullptr));
        end([this] { pickUp(1); });
        Quelto::SaveUtils::DeleteAll();
        end([this] { restart(); });
        enterAccount("mia@home.example");
        EXPECT_EQ(player().Experience, 5);
        EXPECT_EQ(items(), isOlder ? asItBegins : 0);
    }

    LeagueManager::Instance().SharePass();
    setInCloud(With(With(inCloud(), "League_PassParcel", nullptr), "needDownload", true));
    saved().RecoveryFirestorePlayerData();
    run(2);
    ASSERT_TRUE(question());
    click(question()->btn_OK);
    settle(4);
    EXPECT_FALSE(inCloud()["needDownload"].toBool()) << "it was taken";
    EXPECT_TRUE(SaveUtils::GetBool("League_PassParcel"));
}

// The player takes the prizes of the event and of the message on one phone. Then they go on with that phone's cloud
// copy, or an older one, on another phone.
TEST_F(CloudCopyTest, TheDaysEventAndAMessageAreAsTheCopyHasThem)
{
    enterAccount("mia@home.example");
    player().Experience = 5;
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 7 } });
    const auto day = []() -> auto& { return DailyActiveSystem::Instance(); };
    const auto message = [] { return InAppMessageSystem::Instance().CurrentPackData(); };
    const auto send = [this](const char* id) {
        const Json letter = Json::Object { { "id", id }, { "action", "app://pack?type=free&rewards=gems:5" } };
        phone().SendCallback("onInAppMessageDisplayed", QString::fromStdString(letter.write()));
        run(1.2);
    };
    day().TryInitDailyActiveSystem();
    send("roses");
    ASSERT_TRUE(day().GetNoComplete() && message());
    ASSERT_TRUE(save());
    const Json before = inCloud();

    const auto type = day().Daily_Type();
    for (const auto& aim : DailyDefinition::Find(type)->AmiMergeItems)
        for (int i = 0; i < aim.num; ++i)
            MergeLevelManager::Instance().Find(type)->storePackList.insert(MergeItemData::Create(aim.name));
    ASSERT_TRUE(day().HandIn());
    InAppMessageSystem::Instance().SetPackCollect(*message(), {});
    ASSERT_TRUE(save());

    end([this] { pickUp(1); });
    enterAccount("mia@home.example");
    settle(4);
    EXPECT_FALSE(day().GetNoComplete());
    send("roses");
    EXPECT_FALSE(message());
    for (const bool isOlder : { false, true }) {            // isOlder: the copy lacks the day's event
        const char* unseen = isOlder ? "lilies" : "tulips"; // a message that no copy has
        send(unseen);
        setInCloud(isOlder ? With(before, "dailyEvent", nullptr) : before);
        saved().ForceDownloadCloudData();
        settle(6);
        EXPECT_TRUE(day().GetNoComplete());
        EXPECT_EQ(day().Daily_Type(), type);
        EXPECT_FALSE(day().IsTargetMet());
        for (const char* id : { "roses", unseen }) {
            ASSERT_TRUE(message());
            EXPECT_EQ(message()->id, id);
            InAppMessageSystem::Instance().SetPackCollect(*message(), {});
            run(1.2);
        }
    }
}

TEST_F(CloudCopyTest, TheOneThatHasComeFurtherWins)
{
    const auto wins = [](const char* copy) { return CloudSystem::IsCloudAhead(Json::parse(copy), 50, 7); };
    EXPECT_TRUE(wins(R"({"Experience":51,"user_level":1})"));
    EXPECT_TRUE(wins(R"({"Experience":0,"user_level":8})"));
    EXPECT_TRUE(wins(R"({"Experience":0,"user_level":1,"needDownload":true})"));
    EXPECT_FALSE(wins(R"({"Experience":50,"user_level":7,"needDownload":false})"));
    EXPECT_FALSE(wins(R"({"Experience":"a lot","user_level":{}})"));

    const auto isNewer = [](const char* theirs, const char* ours = "1.9.5") {
        return CloudSystem::CloudIsLargerThanLocalVersion(theirs, ours);
    };
    for (const char* newer : { "1.10.0", "2", "1.9.5.1" })
        EXPECT_TRUE(isNewer(newer)) << newer;
    for (const char* older : { "", "1.9", "1.9.5", "1.8.99", "1.x.9", "9.9.9" })
        EXPECT_FALSE(isNewer(older)) << older;
    EXPECT_FALSE(isNewer("1.0", ""));
}

TEST_F(CloudCopyTest, APlayedGameIsReplacedOnlyWhenThePlayerSaysSo)
{
    player().Experience = 5;
    ASSERT_TRUE(save());
    const Json ahead = With(With(inCloud(), "Experience", 60), "pay_orders", "3");
    setInCloud(ahead);
    for (const bool isFirst : { true, false }) {
        saved().SavePlayerDataAndUploadCloud(); // as after a purchase
        run(1);
        EXPECT_EQ(inCloud(), ahead) << "a game that has come further";
        ASSERT_EQ(bool(question()), isFirst) << "once a start";
        if (isFirst)
            click(question()->btn_Cancel);
        settle(2);
    }
    EXPECT_EQ(player().Experience, 5);

    restartGame();
    signIn();
    ASSERT_TRUE(question());
    click(question()->btn_OK);
    settle(4);
    EXPECT_EQ(player().Experience, 60);
    EXPECT_EQ(player().Pay_Orders, 3);
    EXPECT_FALSE(question());
    EXPECT_TRUE(save());
}

TEST_F(CloudCopyTest, ThePhoneKnowsWhatIsItsOwnWhateverIsDamagedOrLost)
{
    const auto elsewhere = [this](const Json& copy) { setInCloud(With(copy, "localid", "another phone")); };
    const auto setsFail = [this](const char* way) {
        set("cloudCalls", Json::Object { { "setFirestore player_data", way } });
        save();
        set("cloudCalls", Json::Object());
    };
    const struct {
        const char* what;
        std::function<void()> happens;
        bool isOurs = true, asksAtStart = false;
    } cases[] {
        { "nothing", [] {} },
        { "a damaged id", [] { SaveUtils::SetString(owner, "damaged"); } },
        { "a lost id", [] { SaveUtils::DeleteKey(owner); } },
        { "an upload without an answer", [&] { setsFail("unheard"); } },
        { "one that is answered after the next start", [&] { setsFail("later"); } },
        { "one that never got there", [&] { setsFail("silent"); } },
        { "a game from before there were prints, whose phone had another id with each start",
            [] {
                for (const char* key : { "playerid", "CloudCopy_Ours" })
                    SaveUtils::DeleteKey(key);
            } },
        { "the same, and a copy that began with another first board",
            [&] {
                setInCloud(With(inCloud(), "firstPlayGameData", "3/1/2025 10:00:00 AM +00:00"));
                SaveUtils::DeleteKey("CloudCopy_Ours");
            },
            false },
        { "the same, and a copy with a purchase that this phone doesn't know",
            [&] {
                setInCloud(With(inCloud(), "billings", Json::Object { { "token", Json::Object() } }));
                SaveUtils::DeleteKey("CloudCopy_Ours");
            },
            false },
        { "another phone that has merged", [&] { elsewhere(inCloud()); }, false },
        { "another phone that has come further", [&] { elsewhere(With(inCloud(), "user_level", 3)); }, false, true },
        { "another phone, and a damaged id",
            [&] {
                elsewhere(inCloud());
                SaveUtils::SetString(owner, "damaged");
            },
            false, true },
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.what);
        player().Experience = player().Experience + 1;
        keep();
        player().Experience = player().Experience + 1; // the player has played on since
        one.happens();
        const Json copy = inCloud();
        end([this] { restart(); });
        const Json mine = game();
        EXPECT_EQ(bool(question()), one.asksAtStart);
        if (question())
            click(question()->btn_Cancel);
        settle(2);
        EXPECT_EQ(inCloud(), copy);
        saved().SavePlayerDataAndUploadCloud();
        settle(2);
        EXPECT_EQ(inCloud() != copy, one.isOurs) << "an upload by itself";
        EXPECT_EQ(save(), one.isOurs);
        EXPECT_EQ(bool(question()), !one.isOurs);
        settle(2); // the player reads the question
        if (question())
            click(question()->btn_Cancel);
        settle(2);
        EXPECT_EQ(differences(mine, inCloud()), "");
        EXPECT_EQ(differences(mine, game()), "");
        EXPECT_TRUE(cloud().IsGameOfAccount());
    }
}

TEST_F(CloudCopyTest, OneThatMustBeTakenIsTakenOnce)
{
    player().Experience = 5;
    ASSERT_TRUE(save());
    player().Experience = 9;
    set("cloudCalls", Json::Object { { "updateFirestore player_data", "fail" } });
    setInCloud(With(inCloud(), "needDownload", true));
    phone().cloud.Set("documents", cloud().FirebaseID() + "/messages", Json::Object { { "force_download", true } });
    settle(4);
    EXPECT_EQ(player().Experience, 5);
    EXPECT_FALSE(question());
    EXPECT_FALSE(saved().IsReplacing());
    player().Experience = 7;
    end([this] { restart(); });
    EXPECT_EQ(player().Experience, 7);
    EXPECT_FALSE(question());
    EXPECT_TRUE(save());
    EXPECT_FALSE(inCloud()["needDownload"].toBool());
}

TEST_F(CloudCopyTest, ARepairedOneIsTakenAsSoonAsItCanBeHad)
{
    for (const char* trouble : { "readFirestore player_data", "readFirestore messages", "setFirestore messages" }) {
        player().Experience = 9;
        keep();
        const Json repaired = With(inCloud(), "Experience", 5);
        setInCloud(repaired);
        set("cloudCalls", Json::Object { { trouble, "fail" } });
        phone().cloud.Set("documents", cloud().FirebaseID() + "/messages", Json::Object { { "force_download", true } });
        for (int start = 0; start < 2; ++start) {
            settle(70);
            EXPECT_FALSE(save());
            EXPECT_FALSE(question());
            EXPECT_EQ(inCloud(), repaired) << trouble;
            EXPECT_EQ(player().Experience, 9);
            end([this] { restart(); });
        }
        set("cloudCalls", Json::Object());
        if (trouble == QString("setFirestore messages"))
            end([this] { restart(); }); // the phone tells of the notice once more
        settle(70);
        EXPECT_EQ(player().Experience, 5) << trouble;
        EXPECT_TRUE(save());
    }
}

TEST_F(CloudCopyTest, ADamagedCopyCostsWhatIsDamagedOrNothing)
{
    player().Experience = 5;
    ASSERT_TRUE(save());
    const Json copy = With(With(inCloud(), "Experience", 60), "totalMapDataDict2",
        Json::parse(R"({"MergeFestival2Config":{"mapData":[]}})")); // this board isn't kept if the rest is damaged
    const Json mine = game();
    const std::pair<const char*, Json> half[] = {
        { "mainLineTask", {} },
        { "mainLineTask", Json::parse(R"({"level":1000000})") },
        { "totalMapDataDict", "[" },
        { "totalMapDataDict", Json::parse(R"({"MergeMapConfig":{"mapData":7}})") },
    };
    for (const auto& [name, value] : half) {
        setInCloud(With(copy, name, value));
        end([this] { restart(); });
        ASSERT_TRUE(question()) << name;
        click(question()->btn_OK);
        settle(4);
        EXPECT_EQ(differences(mine, game()), "");
        EXPECT_FALSE(question());
        EXPECT_FALSE(saved().IsReplacing());
        EXPECT_TRUE(UISystem::Instance().TryGetUI("UIPanel_LoginTip")) << "the player is told";
        EXPECT_FALSE(save());
        picture("cloud copy damaged");
    }

    Json odd = copy; // each member of another kind than it should have
    for (const auto& [name, value] : copy.object())
        if (!QStringList { "mainLineTask", "totalMapDataDict", "Experience", "user_level" }.contains(name.c_str()))
            odd.set(name, value.isText() ? Json::Array { -1 } : Json("1e99"));
    setInCloud(odd);
    end([this] { restart(); });
    ASSERT_TRUE(question());
    click(question()->btn_OK);
    settle(4);
    EXPECT_EQ(player().Experience, 60);
    EXPECT_EQ(Localization::CurrentCode(), "en");
    EXPECT_EQ(Currencies::Instance().Coins(), 100);
}

TEST_F(CloudCopyTest, NothingOfOnePlayerIsLeftInTheGameOfAnother)
{
    enterAccount("mia@home.example");
    Json poor = With(inCloud(), "currencies", nullptr); // a copy that lacks what may be lacking
    for (const char* name : { "owedRewards", "achievementDic", "rewardItemDic", "storeDic", "playerName" })
        poor.set(name, nullptr);
    poor.set("mainLineTask", Json::Object { { "level", 3 } });
    setInCloud(poor);

    end([this] { pickUp(1); });
    Currencies::Instance().Add(CurrencyID::Coins, 5000, "Gift");
    RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Candy_1", 3 });
    OwedRewards::Instance().Keep({ "gems", 33 }, "Gift", MergeLevelType::mainLine);
    player().SetPlayerName("Ben");
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 9 }, { "starNum", 40 } });
    SaveUtils::SetString("LevelData_SomeEvent", "[]");
    const QString phoneId = player().GetLocalPlayerID();
    Quelto::Mail::MailClaims::Instance().Begin("Ben's letter", clocks().server.now());
    enterAccount("mia@home.example");

    EXPECT_EQ(TaskGoalsManager::Instance().curLevelIndex(), 3);
    EXPECT_EQ(TaskGoalsManager::Instance().YellowStarNum(), 0);
    EXPECT_EQ(Currencies::Instance().Coins(), 100);
    EXPECT_EQ(AchievementManager::Instance().GetSaveDataToFirestore()["getCoins"].toInt(), 0);
    EXPECT_EQ(RewardBoxManager::Instance().GetSaveDataToFirestore().write(), "{}");
    EXPECT_EQ(OwedRewards::Instance().GetSaveDataToFirestore().write(), "[]");
    EXPECT_NE(player().GetLocalPlayerName(), "Ben");
    EXPECT_FALSE(SaveUtils::HasKey("LevelData_SomeEvent"));
    EXPECT_EQ(player().GetLocalPlayerID(), phoneId);
    EXPECT_TRUE(Quelto::Mail::MailClaims::Instance().Find("Ben's letter")) << "it pays once Ben's game is back";
}

TEST_F(CloudCopyTest, APackIsGivenOnceInWhicheverGameThePlayerGoesOn)
{
    const auto buy = [&](const char* pack) {
        Billing::Instance().TryMakePurchase(*PayPackDefinition::Find(pack), {});
        return gems();
    };
    set("payment", "succeed");
    enterAccount("Ben");
    player().Experience = 5;
    const int start = gems();
    ASSERT_TRUE(save());

    end([this] { pickUp(1); });
    enterAccount("mia@home.example");
    ASSERT_TRUE(save());
    const Json withoutPack = inCloud();
    Billing::Instance().TryMakePurchase(ADGift::Pack(), {});
    EXPECT_EQ(buy("Gems1"), start + 60);
    const QDateTime noAdverts = player().buyADTime;
    EXPECT_EQ(inCloud()["billings"].object().size(), 2) << "the copy goes up at once";
    setInCloud(withoutPack);
    saved().ForceDownloadCloudData();
    settle(4);
    EXPECT_EQ(Currencies::Instance().Gems(), start);
    EXPECT_EQ(gems(), start + 60) << "this copy lacked it";
    EXPECT_EQ(gems(), start + 60);
    EXPECT_LT(noAdverts.daysTo(player().buyADTime), 2);

    set("shipping", "fail"); // so the store will deliver the next pack again
    EXPECT_EQ(buy("Gems2"), start + 190);
    enterAccount("Ben");
    EXPECT_EQ(gems(), start) << "it is in Mia's game";
    enterAccount("mia@home.example");
    EXPECT_EQ(gems(), start + 190);
}

TEST_F(CloudCopyTest, WhatIsOnItsWayComesToWhoHasPaidForIt)
{
    const auto payAndSwitchTo = [this](const char* who) {
        set("payment", "later"); // the store delivers it after its next start
        purchase("Gems1");
        set("payment", "succeed");
        enterAccount(who);
        end([this] { restart(); });
    };
    enterAccount("Ben");
    const int start = gems();
    ASSERT_TRUE(save());
    const QString ben = cloud().FirebaseID();
    end([this] { pickUp(1); });
    enterAccount("mia@home.example");
    ASSERT_TRUE(save());
    payAndSwitchTo("Ben");
    EXPECT_EQ(gems(), start) << "it is Mia's";
    enterAccount("mia@home.example");
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(gems(), start + 60);

    phone().cloud.Set("documents", ben + "/player_data", nullptr);
    payAndSwitchTo("Ben"); // Ben's account has no game now, so Mia's goes on in it
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(gems(), start + 120);
}

TEST_F(CloudCopyTest, WhatIsOnItsWayFindsATownThatHasMovedAndLeftThePhoneMeanwhile)
{
    enterAccount("mia@home.example");
    ASSERT_TRUE(save());
    const QString mia = cloud().FirebaseID();
    const Json town = With(With(inCloud(), "localid", "Lily's phone"), "firebaseID", "lily");
    phone().cloud.Set("accounts", "lily", Json::Object { { "playgames.example", "Lily" } });
    phone().cloud.Set("logins", "playgames.example lily", Json::Object { { "user", "lily" } });
    phone().cloud.Set("documents", "lily/player_data", town);

    end([this] { pickUp(1); });
    enterAccount("Ben");
    const int start = gems();
    ASSERT_TRUE(save());
    set("payment", "later"); // the store delivers it after its next start
    purchase("Gems1");
    set("payment", "succeed");
    phone().cloud.Set("documents", mia + "/player_data", nullptr);
    enterAccount("mia@home.example"); // there is no game, so Ben's town moves there
    ASSERT_TRUE(save());
    enterAccount("Lily");
    EXPECT_EQ(cloud().AccountOfGame(), "lily");
    end([this] { restart(); });
    EXPECT_EQ(gems(), start) << "it isn't Lily's";
    enterAccount("mia@home.example");
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(gems(), start + 60);
}

TEST_F(CloudCopyTest, WhatWasPaidForIsNotLostWithAnAccountThatIsLetGo)
{
    const int start = enterMiaAfterBen();
    ASSERT_TRUE(save());
    set("payment", "later");
    purchase("Gems1");
    set("payment", "succeed");
    purchase("Gems2"); // this one is in Mia's game
    EXPECT_EQ(gems(), start + 130);
    letMiaGo();
    ASSERT_TRUE(cloud().IsAnonymous());
    enterAccount("Ben"); // nobody can go back to Mia's account
    end([this] { restart(); });
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(gems(), start + 60 + 130);
}

TEST_F(CloudCopyTest, WhatWasPaidForIsNotLostWithAnAccountThatIsLetGoBeforeTheGameHasSignedIn)
{
    const int start = enterMiaAfterBen();
    purchase("Gems1");
    set("cloud", "fail");
    end([this] { restart(); });
    set("cloud", "succeed");
    ASSERT_FALSE(cloud().IsFirebaseLinked());
    letMiaGo();
    enterAccount("Ben"); // nobody can go back to Mia's account
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(gems(), start + 60);
}

TEST_F(CloudCopyTest, WhatWasPaidForIsNotLostWithAnAccountWhoseGameNeverCame)
{
    const int start = enterMiaAfterBen();
    purchase("Gems1");
    EXPECT_EQ(gems(), start + 60);
    ASSERT_TRUE(save());
    enterAccount("Ben");
    EXPECT_EQ(gems(), start) << "it is in Mia's game";
    set("cloudCalls", Json::Object { { "readFirestore player_data", "fail" } });
    enterAccount("mia@home.example");
    ASSERT_FALSE(cloud().IsGameOfAccount());
    letMiaGo();
    set("cloudCalls", Json::Object());
    enterAccount("Ben"); // nobody can go back to Mia's account
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(gems(), start + 60);
}

TEST_F(CloudCopyTest, WhatCameWhileAnotherAccountWasHereIsThereOnceItsPlayerIsBack)
{
    const int start = enterMiaAfterBen();
    ASSERT_TRUE(save());
    set("payment", "later");
    purchase("Gems1");
    set("payment", "succeed");
    set("cloudCalls", Json::Object { { "readFirestore player_data", "fail" } });
    enterAccount("Ben");
    end([this] { restart(); }); // the store delivers now
    ASSERT_FALSE(cloud().IsGameOfAccount());
    EXPECT_EQ(gems(), start) << "it is Mia's";
    set("cloudCalls", Json::Object { { "signIn", "silent" } });
    enterAccount("mia@home.example");
    ASSERT_FALSE(cloud().IsFirebaseLinked());
    EXPECT_EQ(Currencies::Instance().Gems(), start) << "somebody else could still come in";
    set("cloudCalls", Json::Object());
    settle(60); // back in Ben's account
    enterAccount("mia@home.example");
    EXPECT_EQ(Currencies::Instance().Gems(), start + 60);
}

TEST_F(CloudCopyTest, WhatAGuestHasPaidForComesIntoTheGameOfTheirAccount)
{
    enterAccount("mia@home.example");
    const int start = gems();
    ASSERT_TRUE(save());
    end([this] { pickUp(1); });
    set("payment", "later");
    purchase("Gems1");
    enterAccount("mia@home.example");
    end([this] { restart(); });
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(gems(), start + 60);
}

TEST_F(CloudCopyTest, WhoIsBackIsStillWarnedOfPayingTwice)
{
    set("payment", "none"); // the store can't tell whether a purchase is paid
    const auto isWarned = [this] {
        gems();
        purchase("Gems1");
        const auto* told = UISystem::Instance().TryGetUI<UIPanel_ShowText>("UIPanel_ShowText");
        return told && told->tmp_desc->text() == Localization::Translate("Shop/MaybePaid");
    };
    enterAccount("Ben");
    ASSERT_TRUE(save());
    end([this] { pickUp(1); });
    enterAccount("mia@home.example");
    EXPECT_FALSE(isWarned());
    ASSERT_TRUE(save());
    enterAccount("Ben");
    EXPECT_FALSE(isWarned()) << "it is Mia's";
    enterAccount("mia@home.example");
    EXPECT_TRUE(isWarned());
}

TEST_F(CloudCopyTest, ACardThatTheTeamHasDoesNotComeBack)
{
    const auto album = []() -> auto& { return CollectCardSystem::Instance(); };
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 15 } });
    album().InitSystem();
    album().AddCardByNameAndCount("Season1_Town_3", 2);
    ASSERT_TRUE(save());
    upstairs<CardTeam>().cardLeft({ "Season1_Town_3", upstairs<CardSeason>().Album(), true });
    settle(4);
    EXPECT_EQ(album().Count("Season1_Town_3"), 1);
    EXPECT_EQ(inCloud()["collectCardData"], game()["collectCardData"]);
}

TEST_F(CloudCopyTest, TheGemsForATeamDoNotComeBack)
{
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 15 } });
    LeagueManager::Instance().InitLeagueManager();
    ASSERT_TRUE(save());
    const int before = Currencies::Instance().Gems();
    LeagueManager::Instance().CreateLeague({ .leagueName = "Tea" });
    settle(4);
    EXPECT_EQ(Currencies::Instance().Gems(), before - LeagueManager::cost);
    EXPECT_EQ(inCloud()["currencies"], game()["currencies"]);
}

TEST_F(CloudCopyTest, AFriendIsPaidForOnceInWhicheverGameThePlayerGoesOn)
{
    const auto energy = [] { // after a friend has come: some of it lies in a popup
        InviteSystem::Instance().GetReward({ { "friend-1", R"({"name":"energy","num":50})" } });
        int sum = Currencies::Instance().Energy();
        const Json owed = OwedRewards::Instance().GetSaveDataToFirestore();
        for (const Json& parcel : owed.array())
            sum += int(parcel["rewards"].array().front()["num"].toInt());
        return sum;
    };
    enterAccount("Ben");
    const int start = Currencies::Instance().Energy();
    ASSERT_TRUE(save());

    end([this] { pickUp(1); });
    enterAccount("mia@home.example");
    ASSERT_TRUE(save());
    const Json before = inCloud();
    EXPECT_EQ(energy(), start + 50);
    setInCloud(before);
    saved().ForceDownloadCloudData();
    settle(4);
    EXPECT_EQ(Currencies::Instance().Energy(), start);
    EXPECT_EQ(energy(), start + 50) << "this copy lacked it";
    EXPECT_EQ(energy(), start + 50);

    ASSERT_TRUE(save());
    enterAccount("Ben");
    EXPECT_EQ(energy(), start) << "it is in Mia's game";
    enterAccount("mia@home.example");
    EXPECT_EQ(energy(), start + 50);
}

TEST_F(CloudCopyTest, APackWaitsForItsPlayerWhereItsGameWasNeverSaved)
{
    set("payment", "succeed");
    enterAccount("Ben");
    ASSERT_TRUE(save());
    end([this] { pickUp(1); });
    enterAccount("mia@home.example");
    const int start = gems();
    ASSERT_TRUE(save());
    set("cloudCalls", Json::Object { { "setFirestore player_data", "fail" } });
    Billing::Instance().TryMakePurchase(*PayPackDefinition::Find("Gems1"), {});
    EXPECT_EQ(gems(), start + 60);
    enterAccount("Ben");
    set("cloudCalls", Json::Object());
    EXPECT_EQ(gems(), start) << "it is Mia's";
    enterAccount("mia@home.example");
    EXPECT_EQ(gems(), start + 60);
    EXPECT_EQ(gems(), start + 60);
}

TEST_F(CloudCopyTest, APackIsOnBothPhonesOfAPlayer)
{
    set("payment", "succeed");
    enterAccount("Ben");
    player().Experience = 5;
    ASSERT_TRUE(save());
    end([this] { pickUp(1); });
    enterAccount("Ben");
    Billing::Instance().QueryOrder();
    const int start = Currencies::Instance().Gems();
    Billing::Instance().TryMakePurchase(*PayPackDefinition::Find("Gems1"), {});
    run(3);
    EXPECT_EQ(inCloud()["billings"].object().size(), 1);

    for (const int phone : { 0, 1, 0 }) { // neither has come further, so each goes on with its own game
        end([=, this] { pickUp(phone); });
        Billing::Instance().QueryOrder();
        run(3);
        EXPECT_FALSE(question());
        EXPECT_EQ(Currencies::Instance().Gems(), start + 60) << phone;
        keep();
        EXPECT_EQ(inCloud()["billings"].object().size(), 1);
    }
}

TEST_F(CloudCopyTest, APackThatNeverGotIntoACopyIsOnANewPhone)
{
    set("payment", "succeed");
    enterAccount("Ben");
    const int start = gems();
    ASSERT_TRUE(save());
    set("cloudCalls", Json::Object { { "setFirestore player_data", "fail" }, { "mergeFirestore billings", "fail" } });
    Billing::Instance().TryMakePurchase(*PayPackDefinition::Find("Gems1"), {});
    EXPECT_EQ(gems(), start + 60);
    set("cloudCalls", Json::Object { { "setFirestore player_data", "fail" } });
    end([this] { restart(); });
    EXPECT_EQ(gems(), start + 60);

    end([this] { pickUp(1); });
    enterAccount("Ben");
    settle(4);
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(gems(), start + 60);
}

TEST_F(CloudCopyTest, ADamagedOrderBookPaysNothingTwice)
{
    set("payment", "succeed");
    Billing::Instance().QueryOrder();
    purchase("Gems1");
    keep();
    // The next purchase gets into the account's list, but not into the cloud copy.
    set("cloudCalls", Json::Object { { "setFirestore player_data", "fail" } });
    purchase("Gems2");
    const int gems = Currencies::Instance().Gems();
    for (const char* book : { "", R"({"x":{"payID")" })
        for (const bool isOther : { false, true }) {
            if (isOther)
                setInCloud(With(inCloud(), "localid", "another phone"));
            SaveUtils::SetString("billings_purchase_token", book);
            end([this] { restart(); });
            Billing::Instance().QueryOrder();
            run(2);
            EXPECT_EQ(Currencies::Instance().Gems(), gems) << book << isOther;
        }
}

TEST_F(CloudCopyTest, ADamagedOrderBookStaysIncompleteUntilTheAccountHasToldWhatWasBought)
{
    set("payment", "succeed");
    Billing::Instance().QueryOrder();
    purchase("Gems1");
    keep();
    setInCloud(With(With(inCloud(), "localid", "another phone"), "billings", Json::Object()));
    SaveUtils::SetString("billings_purchase_token", "{");
    set("cloudCalls", Json::Object { { "readFirestore billings", "fail" } });
    end([this] { restart(); });
    Billing::Instance().QueryOrder();
    purchase("Gems2");
    const int gems = Currencies::Instance().Gems();
    set("cloudCalls", Json::Object());
    for (int start = 0; start < 2; ++start) {
        end([this] { restart(); });
        EXPECT_EQ(this->gems(), gems);
    }
}

// The cloud copies of older games don't say what was bought.
TEST_F(CloudCopyTest, ACopyThatDoesntSayWhatWasBoughtPaysNothingTwice)
{
    set("payment", "succeed");
    enterAccount("Ben");
    player().Experience = 5;
    const int start = gems();
    purchase("Gems1");
    ASSERT_TRUE(save());
    const Json copy = With(inCloud(), "billings", nullptr);
    purchase("Gems2"); // after this copy was made
    EXPECT_EQ(gems(), start + 190);

    for (const int phone : { 1, 0 }) {
        setInCloud(copy);
        end([=, this] { pickUp(phone); });
        if (phone == 1)
            enterAccount("Ben");
        else
            saved().ForceDownloadCloudData();
        settle(4);
        EXPECT_EQ(player().Experience, 5);
        for (int i = 0; i < 2; ++i)
            EXPECT_EQ(gems(), start + 190) << phone;
    }
}

TEST_F(CloudCopyTest, ALateAnswerIsNotTakenForThatOfAnotherAccount)
{
    enterAccount("mia@home.example");
    player().SetPlayerName("Mia");
    ASSERT_TRUE(save());

    end([this] { pickUp(1); });
    player().SetPlayerName("Ben");
    ASSERT_TRUE(save());
    set("cloudCalls", Json::Object { { "readFirestore player_data", 15 } }); // seconds: few players wait so long
    for (int i = 0; i < 2; ++i) {
        saved().JustifyFirestorePlayerData(false);
        run(.5);
    }
    enterAccount("mia@home.example");
    settle(20);
    EXPECT_EQ(player().GetLocalPlayerName(), "Ben");
    settle(60);
    EXPECT_EQ(player().GetLocalPlayerName(), "Mia");
}

TEST_F(CloudCopyTest, WhoComesBackFromAnAccountThatWasOutOfReachHasTheGameAsItWas)
{
    enterAccount("Ben");
    end([this] { pickUp(1); });
    enterAccount("mia@home.example");
    player().Experience = 5;
    ASSERT_TRUE(save());
    player().Experience = 9;
    set("cloudCalls", Json::Object { { "readFirestore player_data", "fail" } });
    enterAccount("Ben");
    set("cloudCalls", Json::Object());
    EXPECT_EQ(player().Experience, 9);
    EXPECT_FALSE(save());
    enterAccount("mia@home.example");
    EXPECT_EQ(player().Experience, 9);
    EXPECT_TRUE(save());
}

TEST_F(CloudCopyTest, ASwitchThatFailsMixesNothing)
{
    const auto buy = [this] {
        const int gems = Currencies::Instance().Gems();
        Billing::Instance().TryMakePurchase(*PayPackDefinition::Find("Gems1"), {});
        run(1);
        return Currencies::Instance().Gems() > gems;
    };
    set("payment", "succeed");
    enterAccount("Ben");
    player().Experience = 5;
    Billing::Instance().QueryOrder();
    ASSERT_TRUE(buy());
    ASSERT_TRUE(save());
    const Json copy = inCloud();

    end([this] { pickUp(1); });
    for (const bool plays : { false, true }) {
        enterAccount("mia@home.example");
        Billing::Instance().QueryOrder();
        player().Experience = 9;
        ASSERT_TRUE(save());
        const int gems = Currencies::Instance().Gems();
        set("cloudCalls", Json::Object { { "readFirestore player_data", "fail" } });
        enterAccount("Ben");
        EXPECT_EQ(player().Experience, 9) << "the game here goes on";
        EXPECT_FALSE(buy());
        Quelto::RewardCodeSystem::Instance().CollectRewardCodeAsync(
            "LANTERN", [](auto result, auto&) { EXPECT_EQ(result, Quelto::RewardCodeResult::OtherGame); });
        EXPECT_TRUE(saved().IsSavedAsItIs()) << "in Mia's account";
        if (plays)
            BranchSystem::Instance().AddScore(BranchSystem::Instance().Board(), 5);
        EXPECT_EQ(saved().IsSavedAsItIs(), !plays);
        set("cloudCalls", Json::Object());
        settle(70);
        if (!plays) {
            EXPECT_EQ(player().Experience, 5) << "this is what the player wanted";
            continue;
        }
        ASSERT_TRUE(question());
        click(question()->btn_Cancel);
        settle(130);
        EXPECT_FALSE(question()) << "once a start";
        EXPECT_FALSE(buy());
        end([this] { restart(); });
        EXPECT_TRUE(question());
        EXPECT_EQ(player().Experience, 9);
        EXPECT_EQ(Currencies::Instance().Gems(), gems) << "what Ben has paid for is in Ben's game";
        EXPECT_EQ(inCloud(), copy);
    }
}

TEST_F(CloudCopyTest, WhoStartsWithASilentCloudSavesAsSoonAsItSpeaks)
{
    player().Experience = 5;
    ASSERT_TRUE(save());
    set("cloudCalls", Json::Object { { "readFirestore player_data", "fail" } });
    end([this] { restart(); });
    EXPECT_FALSE(save()) << "over a copy that nobody has seen";
    set("cloudCalls", Json::Object());
    EXPECT_TRUE(save());
}

TEST_F(CloudCopyTest, WhoInstallsTheGameAnewHasTheTownOnceTheCloudSpeaks)
{
    player().Experience = 5;
    ASSERT_TRUE(save());
    set("cloudCalls", Json::Object { { "readFirestore player_data", "fail" } });
    end([this] { restart(); });
    Quelto::SaveUtils::DeleteAll();
    end([this] { restart(); });
    EXPECT_EQ(player().Experience, 0);
    set("cloudCalls", Json::Object());
    settle(70);
    EXPECT_EQ(player().Experience, 5);
}

TEST_F(CloudCopyTest, WhatMustBeTakenNowIsNotGivenUpByAnOlderQuestion)
{
    player().Experience = 5;
    ASSERT_TRUE(save());
    setInCloud(With(inCloud(), "localid", "another phone"));
    EXPECT_FALSE(save());
    ASSERT_TRUE(question());
    const Json copy = With(inCloud(), "needDownload", true);
    setInCloud(copy);
    click(question()->btn_Cancel);
    settle(2);
    EXPECT_EQ(inCloud(), copy);
}

TEST_F(CloudCopyTest, AGameThatNeverComesUpGivesWayToTheOneBefore)
{
    player().Experience = 5;
    ASSERT_TRUE(save());
    setInCloud(With(inCloud(), "Experience", 60));
    const auto takeIt = [this] {
        end([this] { restart(); });
        click(question()->btn_OK);
        run(4);
    };
    takeIt();
    for (const int experience : { 60, 60, 60, 60, 5, 5 }) { // starts 3 and 4 leave out served content
        restartGame(&SavedGameTest::kill);
        Quelto::ServedContent::Instance().BeginStart();
        saved().BeginWithTakenGame();
        restartGame();
        EXPECT_EQ(player().Experience, experience);
    }
    EXPECT_FALSE(SaveUtils::HasKey("ACTIVITY_FIRESTORE_COLLECTIONS")) << "its activities would come into this one";
    signIn();
    EXPECT_FALSE(question()) << "it would end in the same way";
    EXPECT_EQ(player().Experience, 5);
}

TEST_F(CloudCopyTest, ABlockedAccountSavesNothingInTheCloud)
{
    const QString board = cloud().FirebaseID() + "/black_board";
    for (const char* block : { "block", "block_local" }) { // the phone doesn't know of the block yet
        setInCloud(nullptr);
        phone().cloud.Set("documents", board, Json::Object { { block, 1 } });
        end([this] { restart(); });
        EXPECT_FALSE(save());
        EXPECT_TRUE(inCloud().isNull()) << block;
        phone().cloud.Set("documents", board, nullptr);
        end([this] { restart(); });
        EXPECT_FALSE(inCloud().isNull());
    }
}

TEST_F(CloudCopyTest, ACloudThatFallsSilentLeavesThePlayerTheGame)
{
    struct Race : Quelto::Activity::ActivityBase {
        void InitActivity(const QString&) override {}
    } race;
    using namespace Quelto::Activity;
    ActivitySystem::Instance().InitSystemAsync({ { ActivityType::Jigsaw, "", "activities", "race", &race } });
    set("cloudCalls", Json::Object { { "readFirestore activities", "silent" } });
    ASSERT_TRUE(save());
    player().Experience = 5;
    saved().RecoveryFirestorePlayerData();
    run(2);
    ASSERT_TRUE(question());
    click(question()->btn_OK);
    run(29);
    EXPECT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_Loading"));
    run(3);
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_Loading"));
    EXPECT_TRUE(UISystem::Instance().TryGetUI("UIPanel_LoginTip")) << "the player is told";
    picture("cloud copy out of reach");
    EXPECT_TRUE(UISystem::Instance().TryGetUI("UI_MainMenu")) << "no other screen was open";
    EXPECT_EQ(player().Experience, 5);
    EXPECT_FALSE(save());
}

TEST_F(CloudCopyTest, ANoticeThatStaysDoesNotBringTheSameGameForEver)
{
    ASSERT_TRUE(save());
    set("cloudCalls", Json::Object { { "setFirestore messages", "fail" } });
    phone().cloud.Set("documents", cloud().FirebaseID() + "/messages", Json::Object { { "force_download", true } });
    for (int i = 0; i < 3; ++i) {
        player().Experience = 9;
        settle(5);
        EXPECT_EQ(player().Experience, 9);
    }
}

// ---- Two phones, two accounts, and a cloud on which there is no relying

struct TwoPhones : CloudCopyTest, testing::WithParamInterface<int> {
    static bool perhaps(int percent) { return chance().below(100) < percent; }

    // All figures of one game are equal, and its name tells it from all others: so a mixture of two shows.
    void play()
    {
        const int before = player().Total_App_Open_Count;
        player().Total_App_Open_Count = int(m_before.size());
        m_before << before;
        if (!player().Experience) {
            player().Total_Full_Ads = ++m_games;
            player().SetPlayerName("Game " + QString::number(m_games));
        }
        player().Experience = player().Experience + 1;
        player().Total_Reward_Ads = player().Experience.get();
        Currencies::Instance().Add(CurrencyID::Coins, 1, "Gift");
        RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Candy_1", 1 });
        OwedRewards::Instance().Keep({ "gems", 1 }, "Gift", MergeLevelType::mainLine);
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(
            Json::Object { { "starNum", player().Experience.get() } });
        m_played << nameOf(game());
    }
    static QString nameOf(const Json& copy) // "damaged" where the figures differ
    {
        const auto experience = copy["Experience"].toInt();
        const bool isWhole = copy["total_rewards_ads"].toInt() == experience
            && copy["currencies"]["Coins"].toInt() == 100 + experience
            && qint64(copy["rewardItemDic"]["mainLine"].array().size()) == experience
            && qint64(copy["owedRewards"].array().size()) == experience
            && copy["mainLineTask"]["starNum"].toInt() == experience
            && (!experience
                || copy["playerName"].toQString() == "Game " + QString::number(copy["total_full_ads"].toInt()));
        return isWhole ? QString("%1: %2").arg(copy["total_full_ads"].toInt()).arg(experience)
                       : "damaged: " + QString::fromStdString(copy.write()).left(3000);
    }

    void check()
    {
        const QString here = nameOf(game());
        EXPECT_TRUE(m_played.contains(here) || here == "0: 0") << here.toStdString();
        auto& phone = m_phones[m_held];
        const int now = player().Total_App_Open_Count;
        if (!comesOf(now, std::exchange(phone.game, now))) {
            EXPECT_TRUE(std::exchange(phone.mayChange, false)) << "nobody wanted another game here";
        }
        const QString known = SaveUtils::GetString(owner);
        const QStringList owners { std::exchange(m_owner, known), known };
        for (const QString& key : this->phone().cloud.Keys("documents"))
            if (key.endsWith("/player_data")) {
                const Json copy = this->phone().cloud.Get("documents", key);
                EXPECT_TRUE(m_played.contains(nameOf(copy)) || nameOf(copy) == "0: 0") << nameOf(copy).toStdString();
                if (const Json date = copy["dataDate"]; std::exchange(m_copies[key], date) != date) {
                    EXPECT_TRUE(owners.contains(key.section('/', 0, 0))) << "over the game of another account";
                }
                const int now = int(copy["total_app_open"].toInt());
                if (!comesOf(now, std::exchange(m_inCloud[key], now))) {
                    EXPECT_TRUE(std::exchange(m_mayGoUp, false))
                        << "what another phone had saved went without a question";
                }
            }
    }

    void change() // one of the things that players, phones and clouds do
    {
        const int what = chance().below(100);
        if (question()) {
            m_phones[m_held].mayChange |= what < 50;
            m_mayGoUp |= what >= 50;
            click(what < 50 ? question()->btn_OK : question()->btn_Cancel);
            settle(perhaps(50) ? 4 : .2);
        } else if (what < 40)
            play();
        else if (what < 50)
            saved().SavePlayerDataAndUploadCloud();
        else if (what < 60)
            saved().SavePlayerDataAndUploadCloud([](bool) {}); // somebody waits for it: the player may be asked
        else if (what < 65)
            saved().RecoveryFirestorePlayerData();
        else if (what < 75)
            settle(chance().below(40));
        else if (what < 80) {
            m_phones[m_held].mayChange = true;
            enterAccount(perhaps(70) ? "mia@home.example" : "Ben");
        } else if (what < 83 && !inCloud().isNull()) { // the makers of the game want this copy to be taken
            m_phones[0].mayChange = m_phones[1].mayChange = true;
            if (perhaps(50))
                setInCloud(With(inCloud(), "needDownload", true));
            else
                phone().cloud.Set(
                    "documents", cloud().FirebaseID() + "/messages", Json::Object { { "force_download", true } });
        } else if (what < 90) {
            const Json ways[] { "succeed", "succeed", "fail", "silent", "unheard", "twice", "later", 2, 35 };
            set("cloud", ways[chance().below(int(std::size(ways)))]);
        } else if (what < 95) {
            if (perhaps(20))
                SaveUtils::SetString(owner, "damaged");
            end([this] { perhaps(50) ? kill() : restart(); });
        } else
            end([this] { pickUp(m_held = 1 - m_held); });
    }

    QSet<QString> m_played;
    bool comesOf(int game, int former) const
    {
        while (game > former)
            game = m_before[game];
        return game == former;
    }

    QList<int> m_before { 0 };    // for each state of a game: the state before it
    QMap<QString, int> m_inCloud; // the state of each cloud copy
    bool m_mayGoUp = false;       // the player has agreed to replace the cloud copy
    QMap<QString, Json> m_copies; // the date of each cloud copy
    QString m_owner;              // the account of the game on the phone
    int m_games = 0, m_held = 0;
    struct {
        int game = 0;
        bool mayChange = false; // the player has agreed to another game here
    } m_phones[2];
};

TEST_P(TwoPhones, AlwaysHoldWholeGamesThatSomebodyPlayed)
{
    chance().seed(GetParam());
    check();
    for (int i = 0; i < 120 && !HasFailure(); ++i) {
        change();
        settle(1 / 60.);
        check();
    }
}
INSTANTIATE_TEST_SUITE_P(Random, TwoPhones, testing::Range(1, 5));
