// Members give each other energy, coins and cards, while answers come late, twice, never, or after a restart.
#include "engine/Clock.h"
#include "engine/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/teams/LeagueManager.h"
#include "tests/support/OnlineGame.h"

namespace {
struct TestAlbum : CardSeason { // lasts longer than the game
    QMap<QString, int> cards { { "Tea", 3 }, { "Cat", 3 } };
    QString name = "Spring";

    void open()
    {
        setUpstairs<CardSeason>(this);
        upstairs<CardTeam>().cardLeft.listen(nullptr, [this](auto& gone) { cards[gone.card] -= gone.album == name; });
    }
    ~TestAlbum() override { setUpstairs<CardSeason>(nullptr); }
    QString Album() const override { return name; }
    bool CanTrade(const QString& card) const override { return cards.contains(card); }
    int Spare(const QString& card) const override
    {
        return cards[card] - 1
            - int(std::ranges::count(upstairs<CardTeam>().OnTheirWay(), card, &CardTeam::Parting::card));
    }
    void AddCardByNameAndCount(const QString& card, int count) override { cards[card] += count; }
};

// The player leads a team; Ann, on the other phone, is in it.
struct TeamClaims : OnlineGameTest {
    TeamClaims()
    {
        PlayerData::Instance().curLevelIndex = 20;
        Currencies::Instance().Add(CurrencyID::Gems, 100, "test");
        begin();
        teams().CreateLeague({ .leagueName = "Tea" });
        run(1);
        const QString team = teams().leagueData.value_or(LeagueData()).LeagueID;
        EXPECT_FALSE(team.isEmpty());
        otherPhone().CallStatic("signIn", {});
        run(.2);
        ask("league-init", { { "name", "Ann" }, { "score", 20 } });
        ask("league-join", { { "league_id", team } });
        run(1.5);
        EXPECT_EQ(teams().GetLeagueChatData().size(), 2) << "both have come";
    }
    void begin()
    {
        TaskGoalsManager::Instance().LoadData();
        album.open();
        teams().InitLeagueManager();
        run(1);
        EXPECT_TRUE(teams().isInitSucess);
    }
    void startAgain() // from then on all calls are answered
    {
        restart();
        goOnline();
        begin();
        run(2);
    }
    static LeagueManager& teams() { return LeagueManager::Instance(); }
    static int coins() { return Currencies::Instance().Coins(); }

    // ---- Ann
    void ask(const char* function, Json::Object given)
    {
        otherPhone().CallStatic("cloudfunction", { QString(function), text(given) });
    }
    void say(Json::Object message, double untilHeard = 1.5)
    {
        message.emplace_back("timestamp", QString::number(clocks().server.now()));
        otherPhone().CallStatic("sendChat", { QString("-"), "chats/" + teams().leagueData->LeagueID, text(message) });
        run(untilHeard);
    }
    static QString text(const Json& json) { return QString::fromStdString(json.write()); }

    template <class Message> std::shared_ptr<const Message> last() const // of that kind in the chat
    {
        std::shared_ptr<const Message> found = std::make_shared<Message>();
        for (const auto& message : teams().GetLeagueChatData())
            if (const auto one = std::dynamic_pointer_cast<const Message>(message))
                found = one;
        return found;
    }
    void passHour()
    {
        setClocks(clocks().server.now() + 3'601'000);
        run(1);
    }
    void answers(const char* function, const Json& way)
    {
        phone().settings.Set("cloudCalls", Json::Object { { function, way } });
    }

    TestAlbum album;
};
const Json ways[] { "succeed", "twice", "unheard", "later", "silent", "fail", 3, 40 };
}

TEST_F(TeamClaims, HelpPaysOnce)
{
    for (const Json& way : ways) {
        SCOPED_TRACE(way.write());
        const int before = coins();
        say({ { "type", "helps" } });
        answers("league-helps_add", way);
        for (int tap = 0; tap < 2; ++tap)
            teams().HelpOthers(*last<ChatMsg_Helps>(), {});
        run(way.isNumber() ? way.toDouble() + 1 : .5);
        startAgain();
        startAgain();
        EXPECT_EQ(coins(), before + 5);
        EXPECT_TRUE(last<ChatMsg_Helps>()->HadHelp());
        passHour();
    }
}

TEST_F(TeamClaims, EnergyComesOnceFromEachMember)
{
    int count = 0;
    for (const Json& way : ways) {
        SCOPED_TRACE(way.write());
        teams().RequestHelp();
        run(1);
        answers("league-helps_claim", way);
        ask("league-helps_add", { { "add_helps", 1 }, { "message_id", last<ChatMsg_Helps>()->messageID } });
        run(2);
        startAgain();
        startAgain();
        EXPECT_EQ(teams().chatMsgProfileCores().size(), ++count);
        passHour();
    }
    Currencies::Instance().Spend(CurrencyID::Energy, 50, "test");
    const int energy = Currencies::Instance().Energy();
    EXPECT_TRUE(teams().TakeEnergy({}));
    EXPECT_EQ(Currencies::Instance().Energy(), energy + 5);
    EXPECT_EQ(teams().chatMsgProfileCores().size(), count - 1);
    Currencies::Instance().Add(CurrencyID::Energy, 100, "test");
    EXPECT_FALSE(teams().TakeEnergy({}));
    EXPECT_EQ(teams().chatMsgProfileCores().size(), count - 1);
}

TEST_F(TeamClaims, ACardThatHelpsLeavesOnce)
{
    for (const Json& way : ways) {
        SCOPED_TRACE(way.write());
        album.cards["Tea"] = 2;
        say({ { "type", "collectcard" }, { "need_item", "Tea" } });
        answers("league-helps_add", way);
        teams().HelpOthers(*last<ChatMsg_CollectCard>(), {});
        teams().HelpOthers(*last<ChatMsg_CollectCard>(), {});
        EXPECT_EQ(album.Spare("Tea"), 0) << "it is promised";
        run(.5);
        startAgain();
        startAgain();
        EXPECT_EQ(album.cards["Tea"], 1);
        EXPECT_TRUE(teams().OnTheirWay().isEmpty());
        passHour();
    }
}

TEST_F(TeamClaims, CardsComeOnce)
{
    for (const Json& way : ways) {
        SCOPED_TRACE(way.write());
        album.cards["Tea"] = album.cards["Cat"] = 0;
        say({ { "type", "share" }, { "share_item", "Tea" } });
        teams().RequestCard("Cat");
        run(1);
        ask("league-helps_add", { { "add_helps", 1 }, { "message_id", last<ChatMsg_CollectCard>()->messageID } });
        run(1.5);
        phone().settings.Set(
            "cloudCalls", Json::Object { { "league-helps_claim", way }, { "league-share_claim", way } });
        for (int tap = 0; tap < 2; ++tap) {
            teams().ClaimOtherSendCard(*last<ChatMsg_Share>());
            teams().ClaimRequestCardAsync(*last<ChatMsg_CollectCard>());
        }
        run(.5);
        startAgain();
        startAgain();
        EXPECT_EQ(album.cards["Tea"], 1);
        EXPECT_EQ(album.cards["Cat"], 1);
        passHour();
    }
}

TEST_F(TeamClaims, AGiftHasLeftOnceTheChatTellsOfIt)
{
    teams().SendCardToLeague("Tea");
    EXPECT_EQ(album.Spare("Tea"), 1);
    EXPECT_EQ(album.cards["Tea"], 3);
    run(1);
    EXPECT_EQ(album.cards["Tea"], 2);

    answers("sendChat", "silent");
    teams().SendCardToLeague("Cat");
    run(1);
    startAgain();
    say({ { "type", "text" }, { "content", "Hello" } });
    EXPECT_EQ(album.Spare("Cat"), 1) << "it may still come";
    passHour();
    say({ { "type", "text" }, { "content", "Anybody?" } });
    EXPECT_EQ(album.Spare("Cat"), 2) << "it was never sent";

    answers("listen", "silent"); // it leaves, but nobody tells
    teams().SendCardToLeague("Cat");
    run(1);
    EXPECT_EQ(album.cards["Cat"], 3);
    startAgain();
    EXPECT_EQ(album.cards["Cat"], 2);

    answers("listen", "silent");
    teams().SendCardToLeague("Cat");
    passHour();
    for (int line = 0; line < 200; ++line)
        say({ { "type", "text" }, { "content", "Hello" } }, 0);
    startAgain();
    EXPECT_EQ(album.cards["Cat"], 1) << "the chat has forgotten it, but somebody may have taken it";
}

TEST_F(TeamClaims, ATeamCostsItsGemsOnce)
{
    const auto gems = [] { return Currencies::Instance().Gems(); };
    const int before = gems();
    teams().LeaveLeague();
    run(1);
    answers("league-create", "unheard");
    teams().CreateLeague({ .leagueName = "Coffee" });
    run(1);
    EXPECT_EQ(gems(), before);
    startAgain();
    startAgain();
    EXPECT_EQ(gems(), before - 50);
    EXPECT_EQ(teams().leagueData->LeagueName, "Coffee");

    QString why;
    teams().LeaveLeague();
    run(1);
    teams().CreateLeague({ .leagueName = "tea" }, {}, [&](const QString& error) { why = error; });
    run(1);
    EXPECT_EQ(why, "same_name");
    EXPECT_EQ(gems(), before - 50);
}

TEST_F(TeamClaims, AnotherAccountKnowsNothingOfTheTeam)
{
    say({ { "type", "helps" } });
    const auto request = last<ChatMsg_Helps>();
    ASSERT_TRUE(request->CanHelp());
    SaveUtils::SetString("LOCAL_DATA_FIREBASE_ID", "somebody"); // whose game is this?
    const int before = coins();
    teams().HelpOthers(*request, {});
    run(1);
    EXPECT_FALSE(teams().isInitSucess || teams().leaguePlayerData || teams().leagueData);
    EXPECT_TRUE(teams().GetLeagueChatData().isEmpty());
    teams().TryAgain();
    run(1);
    EXPECT_FALSE(teams().isInitSucess);
    EXPECT_EQ(coins(), before);
}
