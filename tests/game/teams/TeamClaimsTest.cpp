// Members give each other energy, coins and cards, while answers come late, twice, never, or after a restart.
#include "engine/run/Clock.h"
#include "engine/run/Random.h"
#include "engine/wiring/Upstairs.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/module/CollectCardSystem_Vorl.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/teams/LeagueManager.h"
#include "sdk/cloud/SnapMessageSystem.h"
#include "tests/support/OnlineGame.h"
#include "ui/panels/UISystem.h"

namespace {
// The counts lie in the save under "test " keys, so they outlast a restart, while this object
// belongs to the fixture and is put in place again by begin() at each start.
struct TestAlbum : CardSeason { // saved with the game, which may be killed
    void open()
    {
        setUpstairs<CardSeason>(this);
        // A card given away is taken off the count only here, when the teams report that it has
        // left. Until then it is still counted and merely listed in OnTheirWay().
        upstairs<CardTeam>().cardLeft.listen(nullptr, [this](auto& gone) { AddCardByNameAndCount(gone.card, -1); });
    }
    // The album dies with the fixture, so the global pointer to it must be cleared.
    ~TestAlbum() override { setUpstairs<CardSeason>(nullptr); }
    int Count(const QString& card) const { return SaveUtils::GetInt("test " + card); }
    void Set(const QString& card, int count) const { SaveUtils::SetInt("test " + card, count); }
    QString Album() const override { return "Spring"; }
    bool CanTrade(const QString& card) const override { return card == "Tea" || card == "Cat"; }
    // One copy stays with the player, and each copy on its way is taken off though still counted.
    // With 3 Teas and one on its way, 3 - 1 - 1 = 1 is spare. With no Tea at all the result is -1,
    // so test for more than zero, not for nonzero.
    int Spare(const QString& card) const override
    {
        const auto partings = upstairs<CardTeam>().OnTheirWay();
        return Count(card) - 1 - int(std::ranges::count(partings, card, &CardTeam::Parting::card));
    }
    void AddCardByNameAndCount(const QString& card, int count) override { Set(card, Count(card) + count); }
};

// The player leads a team; Ann, on the other phone, is in it.
struct TeamClaims : OnlineGameTest {
    // Level and gems must be there before the team is founded. Founding costs 50 gems, so the 100
    // pay for this team and for another that a test may found.
    TeamClaims()
    {
        PlayerData::Instance().curLevelIndex = 20;
        Currencies::Instance().Add(CurrencyID::Gems, 100, "test");
        begin();
        teams().CreateLeague({ .leagueName = "Tea" });
        run(1);
        // If the founding failed, this gives an empty id for the next line to report, where
        // reading an empty optional would be undefined.
        team = teams().leagueData.value_or(LeagueData()).LeagueID;
        EXPECT_FALSE(team.isEmpty());
        otherPhone().settings.Set("town", "none");
        otherPhone().CallStatic("signIn", {});
        run(.2);
        // Ann's calls act for the account signed in on her phone, so her sign-in comes first. She
        // needs a player on the server before she can join.
        ask("league-init", { { "name", "Ann" }, { "score", 20 } });
        ask("league-join", { { "league_id", team } });
        run(1.5);
        EXPECT_EQ(teams().GetLeagueChatData().size(), 2) << "both have come";
    }
    // One start of the game, used for the first and for each later one. The album must be in place
    // before the teams begin, since claims left over from the last game may be settled at once and
    // bring or take cards. The second that passes is for the answer to league-init; a test in
    // which that call fails can't use begin().
    void begin()
    {
        phone().settings.Set("town", "none");
        TaskGoalsManager::Instance().LoadData();
        album.open();
        teams().InitLeagueManager();
        run(1);
        EXPECT_TRUE(teams().isInitSucess);
    }
    void startAgain() // the new game gets all its answers
    {
        restart();
        goOnline();
        begin();
        // Time for the claims kept in the save to be asked for again and answered.
        run(2);
    }
    static LeagueManager& teams() { return LeagueManager::Instance(); }
    static int coins() { return Currencies::Instance().Coins(); }

    // ---- Ann
    void ask(const char* function, Json::Object given)
    {
        otherPhone().CallStatic("cloudfunction", { QString(function), text(given) });
    }
    // Puts a message of Ann's into the chat with the server's time. With 0 for untilHeard the
    // caller goes on before the game has had time to hear it.
    void say(Json::Object message, double untilHeard = 1.5)
    {
        message.emplace_back("timestamp", QString::number(clocks().server.now()));
        otherPhone().CallStatic("sendChat", { QString("-"), "chats/" + team, text(message) });
        run(untilHeard);
    }
    static QString text(const Json& json) { return QString::fromStdString(json.write()); }

    // Without such a message the result is a blank one and not null, so callers may dereference it
    // and a failed expectation doesn't crash the test.
    template <class Message> std::shared_ptr<const Message> last() const // the latest message of this kind in the chat
    {
        std::shared_ptr<const Message> found = std::make_shared<Message>();
        for (const auto& message : teams().GetLeagueChatData())
            if (const auto one = std::dynamic_pointer_cast<const Message>(message))
                found = one;
        return found;
    }
    // Requests and gifts have an hour to run. 3,601,000 ms is that hour and one second, just past
    // the limit.
    void passHour()
    {
        setClocks(clocks().server.now() + 3'601'000);
        run(1);
    }
    // Replaces the whole table, so the way of a function named in an earlier call is gone. A test
    // that needs two functions at once writes the setting itself, as CardsComeOnce does.
    void answers(const char* function, const Json& way)
    {
        phone().settings.Set("cloudCalls", Json::Object { { function, way } });
    }

    TestAlbum album;
    // Kept here because leagueData no longer tells it once the player has left.
    QString team;
};
// How a call may go. A number is a delay in seconds. With "fail" and "silent" the server does
// nothing; with "unheard" it does what was asked, but the game isn't told. Tests that go through
// all of them expect the same end for each, except where a card is given.
const Json ways[] { "succeed", "twice", "unheard", "later", "silent", "fail", 3, 40 };
}

// Help with energy is remembered and asked for again, so even "fail" and "silent" must end with 5
// coins more. The second start shows that a claim already paid isn't paid again.
TEST_F(TeamClaims, HelpPaysOnce)
{
    for (const Json& way : ways) {
        SCOPED_TRACE(way.write());
        const int before = coins();
        say({ { "type", "helps" } });
        answers("league-helps_add", way);
        // The second tap comes before any answer, when the chat doesn't show the first one yet.
        for (int tap = 0; tap < 2; ++tap)
            teams().HelpOthers(*last<ChatMsg_Helps>(), {});
        // A late answer gets its full delay and one second more, so 40 waits 41 seconds. It then
        // arrives in the same game, and the starts after it must not pay again.
        run(way.isNumber() ? way.toDouble() + 1 : .5);
        startAgain();
        startAgain();
        EXPECT_EQ(coins(), before + 5);
        EXPECT_TRUE(last<ChatMsg_Helps>()->HadHelp());
        // The old request runs out, so the next way begins with a fresh one.
        passHour();
    }
}

// The player taps nothing here: the game fetches the energy by itself when it hears of Ann's help.
// The waiting energy is never taken inside the loop, so it must grow by exactly one for each way,
// to 8 at the end.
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
        // A player may ask for energy once an hour, so without this the next RequestHelp() would
        // do nothing.
        passHour();
    }
    // Makes room first, so the first take is allowed: 5 energy more, and 7 of the 8 left waiting.
    // With 100 more the purse is full enough for a take to be refused, and a refused one must not
    // use up what waits.
    Currencies::Instance().Spend(CurrencyID::Energy, 50, "test");
    const int energy = Currencies::Instance().Energy();
    EXPECT_TRUE(teams().TakeEnergy({}));
    EXPECT_EQ(Currencies::Instance().Energy(), energy + 5);
    EXPECT_EQ(teams().chatMsgProfileCores().size(), count - 1);
    Currencies::Instance().Add(CurrencyID::Energy, 100, "test");
    EXPECT_FALSE(teams().TakeEnergy({}));
    EXPECT_EQ(teams().chatMsgProfileCores().size(), count - 1);
}

// Once the server has noted the help, the chat shows it as given and there is no button left to
// tap. The game itself must then go on asking until it hears that it was paid.
TEST_F(TeamClaims, WhatNobodyCanTapForIsAskedForAgain)
{
    const int before = coins();
    say({ { "type", "helps" } });
    answers("league-helps_add", "unheard");
    teams().HelpOthers(*last<ChatMsg_Helps>(), {});
    run(2);
    EXPECT_TRUE(last<ChatMsg_Helps>()->HadHelp());
    // For these 90 seconds each answer is still lost, so no coins may come on mere hope.
    run(90);
    EXPECT_EQ(coins(), before);
    answers("league-helps_add", "succeed");
    // 62 seconds are enough for the game's next try to come round.
    run(62);
    EXPECT_EQ(coins(), before + 5);

    // The same for the player's own request. Here the server refuses for two minutes, and the
    // energy must be neither booked early nor forgotten.
    teams().RequestHelp();
    run(1);
    answers("league-helps_claim", "fail");
    ask("league-helps_add", { { "add_helps", 1 }, { "message_id", last<ChatMsg_Helps>()->messageID } });
    run(120);
    EXPECT_TRUE(teams().chatMsgProfileCores().isEmpty());
    answers("league-helps_claim", "succeed");
    run(62);
    EXPECT_EQ(teams().chatMsgProfileCores().size(), 1);
}

// Unlike energy, a card isn't offered again later. If the server never got the help, the promise
// is dropped and the card stays; if it did, the card leaves once, whether or not the game heard
// the answer.
TEST_F(TeamClaims, ACardThatHelpsLeavesOnce)
{
    for (const Json& way : ways) {
        SCOPED_TRACE(way.write());
        album.Set("Tea", 2);
        say({ { "type", "collectcard" }, { "need_item", "Tea" } });
        answers("league-helps_add", way);
        teams().HelpOthers(*last<ChatMsg_CollectCard>(), {});
        teams().HelpOthers(*last<ChatMsg_CollectCard>(), {});
        // Two cards, one kept and one promised: 2 - 1 - 1 = 0. Were the second tap counted as
        // well, this would be -1.
        EXPECT_EQ(album.Spare("Tea"), 0) << "it is promised";
        // Too short for the delays of 3 and 40, so those answers miss the game that asked. The
        // next one has to learn from the server that the card is gone.
        run(.5);
        startAgain();
        startAgain();
        const bool gotThere = !(way == "fail" || way == "silent");
        EXPECT_EQ(album.Count("Tea"), gotThere ? 1 : 2) << "only a tap gives a card";
        EXPECT_TRUE(teams().OnTheirWay().isEmpty());
        passHour();
    }
}

// Cards reach the player in two ways: Tea as Ann's gift to all, Cat as her answer to the player's
// request. Each has its own server function. Both claims are kept until they are answered, so
// "fail" and "silent" also end with one card of each.
TEST_F(TeamClaims, CardsComeOnce)
{
    for (const Json& way : ways) {
        SCOPED_TRACE(way.write());
        album.Set("Tea", 0);
        album.Set("Cat", 0);
        say({ { "type", "share" }, { "share_item", "Tea" } });
        teams().RequestCard("Cat");
        // The request must be in the chat before Ann can help, for last() reads its id from there.
        run(1);
        ask("league-helps_add", { { "add_helps", 1 }, { "message_id", last<ChatMsg_CollectCard>()->messageID } });
        run(1.5);
        EXPECT_TRUE(teams().HasGift());
        // Both functions are set in one table, since a second call of answers() would undo the
        // first.
        phone().settings.Set(
            "cloudCalls", Json::Object { { "league-helps_claim", way }, { "league-share_claim", way } });
        for (int tap = 0; tap < 2; ++tap) {
            teams().ClaimOtherSendCard(*last<ChatMsg_Share>());
            teams().ClaimRequestCardAsync(*last<ChatMsg_CollectCard>());
        }
        run(.5);
        startAgain();
        startAgain();
        EXPECT_EQ(album.Count("Tea"), 1);
        EXPECT_EQ(album.Count("Cat"), 1);
        EXPECT_FALSE(teams().HasGift());
        passHour();
    }
}

// A gift goes through two stages: promised, when it is no longer spare but still counted, and
// gone, when the chat shows it. Each part below breaks off at another point between them.
TEST_F(TeamClaims, AGiftHasLeftOnceTheTeamHasIt)
{
    album.Set("Tea", 3);
    album.Set("Cat", 3);
    teams().SendCardToLeague("Tea");
    // 3 counted, one kept, one promised leaves 1. The count itself falls to 2 only after the chat
    // has answered.
    EXPECT_EQ(album.Spare("Tea"), 1);
    EXPECT_EQ(album.Count("Tea"), 3);
    run(1);
    EXPECT_EQ(album.Count("Tea"), 2);

    answers("sendChat", "silent");
    teams().SendCardToLeague("Cat");
    run(1);
    // Neither a new start nor a later message in the chat may free the card, because the gift
    // could still be under way.
    startAgain();
    say({ { "type", "text" }, { "content", "Hello" } });
    EXPECT_EQ(album.Spare("Cat"), 1) << "it may still come";
    // After its hour the gift can't arrive any more, and 61 seconds leave time for the game to
    // notice. The promise ends and 3 - 1 = 2 are spare again.
    passHour();
    run(61);
    EXPECT_EQ(album.Spare("Cat"), 2) << "it was never sent";

    answers("listen", "silent"); // the gift leaves, but the player's phone doesn't hear it
    teams().SendCardToLeague("Cat");
    run(1);
    EXPECT_EQ(album.Count("Cat"), 3);
    // The new game reads the chat, finds the gift there and only now takes the card off: 3 becomes
    // 2.
    startAgain();
    EXPECT_EQ(album.Count("Cat"), 2);

    answers("listen", "silent");
    teams().SendCardToLeague("Cat");
    passHour();
    // So many lines push the gift out of the chat, and that it isn't there proves nothing now.
    // Above, the chat still reached back to the time of sending, so a gift not found in it was
    // never sent. Here the card must count as gone: 2 becomes 1.
    for (int line = 0; line < 200; ++line)
        say({ { "type", "text" }, { "content", "Hello" } }, 0);
    startAgain();
    EXPECT_EQ(album.Count("Cat"), 1) << "the chat has forgotten it, but somebody may have taken it";

    answers("sendChat", "silent");
    teams().SendCardToLeague("Tea");
    // Leaving must not free the card at once: of 2 Teas one is kept and one still promised, so
    // none is spare. When the hour has passed the promise ends, and one is spare again.
    teams().LeaveLeague();
    run(1);
    EXPECT_EQ(album.Spare("Tea"), 0) << "it may still come";
    passHour();
    startAgain();
    EXPECT_EQ(album.Count("Tea"), 2) << "the player has left the team, and still has the card";
    EXPECT_EQ(album.Spare("Tea"), 1);
}

// The same promise with the game's real album in place of the test's. It has to hold in a start
// where the chat can't be read.
TEST_F(TeamClaims, APromisedCardIsNotSpareEvenWithoutANetwork)
{
    // Puts the real album where begin() had put the test's. A failed ASSERT in here leaves only
    // the lambda, so the test itself goes on.
    const auto openAlbum = [] {
        CollectCardSystem_Vorl::Instance().InitCollectCardSystem();
        setUpstairs<CardSeason>(&CollectCardSystem_Vorl::Instance());
        ASSERT_TRUE(CollectCardSystem::Instance().IsRunning());
    };
    const char* card = "Season1_Town_1";
    openAlbum();
    CollectCardSystem::Instance().AddCardByNameAndCount(card, 2);
    // The gift reaches the chat but the game doesn't hear it, so both cards are still counted.
    answers("listen", "silent");
    CollectCardSystem::Instance().SendCard(card);
    EXPECT_EQ(CollectCardSystem::Instance().Count(card), 2);

    // This start has neither goOnline() nor InitLeagueManager(), so the promise and today's count
    // of gifts can come only from the save.
    restart();
    PlugInFeatures();
    Quelto::ConfigService::Initialize(true);
    TaskGoalsManager::Instance().LoadData();
    openAlbum();
    EXPECT_EQ(CollectCardSystem::Instance().Spare(card), 0);
    EXPECT_FALSE(CollectCardSystem::Instance().CanChangeScore(card));
    EXPECT_EQ(CollectCardSystem::Instance().HasSendCountToday(), 1);

    // The third start reads the chat and takes the card off. It doesn't use begin(), which would
    // put the test's album back in place of the real one.
    restart();
    goOnline();
    TaskGoalsManager::Instance().LoadData();
    openAlbum();
    teams().InitLeagueManager();
    run(2);
    EXPECT_EQ(CollectCardSystem::Instance().Count(card), 1);
}

// The server founds the team but the game isn't told. The gems may go only when the game learns
// that the team exists, which is at the next start, and the start after that must not charge
// again.
TEST_F(TeamClaims, ATeamCostsItsGemsOnce)
{
    const auto gems = [] { return Currencies::Instance().Gems(); };
    const int before = gems();
    // The player already leads a team and has to leave it before founding another.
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
    // Ann still lives in "Tea", so the name is taken, and "tea" counts as the same name. A refused
    // founding costs nothing.
    teams().CreateLeague({ .leagueName = "tea" }, {}, [&](const QString& error) { why = error; });
    run(1);
    EXPECT_EQ(why, "same_name");
    EXPECT_EQ(gems(), before - 50);
}

// Founding spends gems, so a failed one must not be made up for later without the player. Contrast
// this with help and claims, which the game repeats by itself.
TEST_F(TeamClaims, OnlyATapFoundsATeam)
{
    const auto gems = [] { return Currencies::Instance().Gems(); };
    const int before = gems();
    teams().LeaveLeague();
    run(1);
    for (const char* way : { "fail", "silent" }) {
        answers("league-create", way);
        teams().CreateLeague({ .leagueName = "Coffee" });
        run(31);
        answers("league-create", "succeed");
        // The server would agree now. Neither this minute nor a new start may bring a team that
        // the player was told nothing of.
        run(62);
        startAgain();
        EXPECT_FALSE(teams().IsInLeague()) << way;
        EXPECT_EQ(gems(), before) << way;
    }

    // The first founding is left open: its call got no answer, and what the server said later was
    // lost too. The tap for Cocoa has to clear that up and found the new team in one go, for 50
    // gems and not 100.
    answers("league-create", "silent");
    teams().CreateLeague({ .leagueName = "Coffee" });
    run(31);
    answers("league-create", "unheard"); // the server says no for good, and the game doesn't know
    run(62);
    answers("league-create", "succeed");
    teams().CreateLeague({ .leagueName = "Cocoa" });
    run(1);
    EXPECT_TRUE(teams().IsInLeague()) << "one tap is enough";
    EXPECT_EQ(teams().leagueData->LeagueName, "Cocoa");
    EXPECT_EQ(gems(), before - 50);
}

// When the last player goes, nobody is left in the team to fetch anything from. Leaving must
// therefore first bring in the energy, the card asked for and the untouched gift, and must fail as
// long as one of these can't be had.
TEST_F(TeamClaims, TheLastPlayerTakesAlongWhatWaits)
{
    album.Set("Tea", 0);
    album.Set("Cat", 0);
    // Keeps Ann's help from being fetched at once, so that it is still waiting when the player
    // wants to leave.
    answers("league-helps_claim", "fail");
    teams().RequestHelp();
    teams().RequestCard("Cat");
    run(1);
    // Both ids are read before Ann helps with either request.
    for (const QString& request : { last<ChatMsg_Helps>()->messageID, last<ChatMsg_CollectCard>()->messageID })
        ask("league-helps_add", { { "add_helps", 1 }, { "message_id", request } });
    say({ { "type", "share" }, { "share_item", "Tea" } });
    teams().RequestMyselfLeagueAsync();
    run(.5);
    EXPECT_FALSE(teams().IsLastPlayer());
    ask("league-leave", {});
    // The game learns from this answer how many members are left, so it must be asked again after
    // Ann has gone.
    teams().RequestMyselfLeagueAsync();
    run(1.5);
    ASSERT_TRUE(teams().IsLastPlayer());

    bool hasFailed = false;
    teams().LeaveLeague({}, [&] { hasFailed = true; });
    run(1);
    EXPECT_TRUE(hasFailed);
    ASSERT_TRUE(teams().IsInLeague()) << "what the player fetches isn't answered yet";

    // Now all three come with the leaving: one energy, the Cat and the Tea, which the player never
    // tapped.
    answers("league-helps_claim", "succeed");
    teams().LeaveLeague();
    run(2);
    EXPECT_FALSE(teams().IsInLeague());
    EXPECT_EQ(teams().chatMsgProfileCores().size(), 1);
    EXPECT_EQ(album.Count("Cat"), 1);
    EXPECT_EQ(album.Count("Tea"), 1);
}

// The game can't fetch what it doesn't know of, so leaving succeeds here. Ann's help must outlive
// the team, and be fetched when the player is in the next one.
TEST_F(TeamClaims, HelpThatTheLastPlayerHasNotHeardOfWaitsInTheNextHouse)
{
    teams().RequestHelp();
    run(1);
    answers("listen", "silent");
    ask("league-helps_add", { { "add_helps", 1 }, { "message_id", last<ChatMsg_Helps>()->messageID } });
    ask("league-leave", {});
    teams().RequestMyselfLeagueAsync();
    run(1);
    teams().LeaveLeague();
    run(1);
    ASSERT_FALSE(teams().IsInLeague());
    answers("listen", "succeed");
    teams().CreateLeague({ .leagueName = "Cocoa" });
    run(2);
    EXPECT_EQ(teams().chatMsgProfileCores().size(), 1);
}

// The player's purse and cards must agree with the chat, where only the server writes who gave and who took.
struct RandomMember : TeamClaims {
    // Enough cards for many gifts. given() begins with the same 20, so change both together.
    RandomMember()
    {
        album.Set("Tea", 20);
        album.Set("Cat", 20);
    }
    // Keeps each message in its latest known state, also after the chat has dropped it. Look after
    // each step: a change that the chat forgets before the next look is missing from the sum.
    void look() // reads the chat, which forgets its oldest messages
    {
        m_chat = phone().cloud.Get("chats", "chats/" + team);
        for (const auto& [id, message] : m_chat.object())
            m_said[id] = message;
    }
    // Works out from the messages alone what the player should have. Of the player's own requests
    // each fetched help counts 1, so two fetched from a "helps" give 2 energy. Of Ann's, the
    // player's name among the helpers means 5 coins more or one card fewer. An own gift costs a
    // card as soon as it is in the chat, taken or not; one of Ann's counts when the player has
    // claimed it.
    QMap<QString, int> given() const
    {
        const auto me = Quelto::cloud().FirebaseID().toStdString();
        QMap<QString, int> all { { "Tea", 20 }, { "Cat", 20 }, { "coins", 0 }, { "energy", 0 } };
        for (const auto& [id, message] : m_said) {
            const auto& type = message["type"].toText();
            const bool isMine = message["uid"].toText() == me;
            const int fetched = int(message["claimed_helps"].object().size());
            if (type == "helps")
                all[isMine ? "energy" : "coins"] += isMine ? fetched : message["current_helps"].find(me) ? 5 : 0;
            else if (type == "collectcard")
                all[message["need_item"].toQString()] += isMine ? fetched : message["current_helps"].find(me) ? -1 : 0;
            else if (type == "share")
                all[message["share_item"].toQString()] += isMine ? -1 : message["claimed"].find(me) ? 1 : 0;
        }
        return all;
    }
    // What the player really has, under the same keys as given(). The energy is what waits to be
    // taken, which works because act() never takes any.
    QMap<QString, int> owned() const
    {
        return { { "Tea", album.Count("Tea") }, { "Cat", album.Count("Cat") }, { "coins", coins() - m_coins },
            { "energy", int(teams().chatMsgProfileCores().size()) } };
    }

    // Calls act for the messages of this kind and skips the others. Message may also be a base:
    // with ChatMsg_Request it finds requests for energy and for cards.
    template <class Message> void forAll(const std::function<void(const Message&)>& act)
    {
        for (const auto& message : teams().GetLeagueChatData())
            if (const auto* one = dynamic_cast<const Message*>(message.get()))
                act(*one);
    }
    // One random step. The card is drawn even if the step needs none. Of 16 equal chances only the
    // last, 15, falls to default and ends the game.
    void act()
    {
        const char* card = chance().below(2) ? "Tea" : "Cat";
        switch (chance().below(16)) {
        case 0:
            return say({ { "type", "helps" } }, 0);
        case 1:
            return say({ { "type", "collectcard" }, { "need_item", card } }, 0);
        case 2:
            return say({ { "type", "share" }, { "share_item", card } }, 0);
        case 3:
        case 4: // Ann helps, takes what the player gives away, and fetches what the player gave
            // Ann tries all three functions on each message, fitting or not, so the server also
            // has to turn down what makes no sense. She works from the last look, not from the
            // chat as it is now.
            for (const auto& [id, message] : m_chat.object())
                for (const char* function : { "league-helps_add", "league-share_claim", "league-helps_claim" })
                    ask(function, { { "message_id", id } });
            return;
        case 5:
            return teams().RequestHelp();
        case 6:
            return teams().RequestCard(card);
        case 7:
            return teams().SendCardToLeague(card);
        case 8:
        case 9:
            return forAll<ChatMsg_Request>([](auto& request) { teams().HelpOthers(request, {}); });
        case 10:
            return forAll<ChatMsg_CollectCard>([](auto& request) { teams().ClaimRequestCardAsync(request); });
        case 11:
            return forAll<ChatMsg_Share>([](auto& gift) { teams().ClaimOtherSendCard(gift); });
        case 12:
            return passHour();
        case 13:
            if (!teams()
                     .OnTheirWay()
                     .isEmpty()) // who leaves can't hear any more what became of a gift: it counts as taken
                return;
            phone().settings.Set("cloud", "succeed");
            teams().LeaveLeague();
            return run(1);
        case 14:
            return teams().JoinLeague({ team });
        default:
            // A game may end in order or be killed. The next step follows without the extra
            // seconds of startAgain(), so it can fall among claims that are still being settled.
            chance().below(2) ? restart() : kill();
            goOnline();
            begin();
        }
    }

    // Set after the base has founded the team, so coins from before don't count.
    const int m_coins = coins();
    Json m_chat;
    std::map<std::string, Json> m_said; // all messages, with those that the chat has forgotten
};

// The game goes on from round to round, so a failure in round 5 needs the five before it to show
// again, though each round has its own seed.
TEST_F(RandomMember, HasWhatWasGivenAndNoMore)
{
    for (int round = 0; round < 6; ++round) {
        chance().seed(round);
        for (int step = 0; step < 30; ++step) {
            // The trouble strikes only the calls made within this step. Those of the following
            // wait succeed, and that wait is shorter than a second, so late answers overlap with
            // later steps.
            phone().settings.Set("cloud", ways[chance().below(std::size(ways))]);
            act();
            phone().settings.Set("cloud", "succeed");
            run(chance().unit());
            look();
        }
        // Brings all to rest before the sums are compared. The player may have left in some step
        // and must come back to read the chat; the hour ends the gifts that never arrived; the
        // last start settles what remains. A look follows each stage, so the sum holds the final
        // state of the messages.
        startAgain();
        look();
        teams().JoinLeague({ team });
        passHour();
        look();
        say({ { "type", "text" }, { "content", "Good night" } });
        startAgain();
        look();
        ASSERT_EQ(owned(), given()) << "round " << round;
        ASSERT_TRUE(teams().OnTheirWay().isEmpty());
    }
}

// The wait belongs to the player and not to the team. A new team must not seem to allow a request
// that the server would ignore.
TEST_F(TeamClaims, ARequestCountsForItsHourInEveryTeam)
{
    teams().RequestHelp();
    run(1);
    teams().LeaveLeague();
    run(1);
    teams().CreateLeague({ .leagueName = "Coffee" });
    run(20);
    ASSERT_TRUE(teams().IsInLeague());
    EXPECT_TRUE(teams().GetNearHelpTimeOffset().isValid()) << "the server would swallow another one";
    EXPECT_FALSE(teams().IsRequestInCD());
    passHour();
    EXPECT_FALSE(teams().GetNearHelpTimeOffset().isValid());
}

// Talk and gifts are both sent into the chat, and the player must learn of either failing, but
// must not be bothered when it went well.
TEST_F(TeamClaims, WhoWasNotHeardIsToldSo)
{
    const auto isTold = [] { return !UISystem::Instance().GetUIParent(UIShowLayer::Dialog)->childItems().isEmpty(); };
    const auto talk = [] { teams().SendLeagueChatMsg("Who took the other ladder?"); };
    const auto give = [] { teams().SendCardToLeague("Tea"); };
    album.Set("Tea", 5);
    for (const auto& say : { std::function<void()>(talk), std::function<void()>(give) })
        for (const bool gets : { true, false }) {
            answers("sendChat", gets ? "succeed" : "fail");
            say();
            run(10.5);
            EXPECT_EQ(isTold(), !gets);
            // The dialog must be gone before the next case, or isTold() would see the old one.
            run(5);
        }
}

// 30 hours put the phone on another day, once ahead and once behind. Ann's request must still
// count as open, and the player's gift must still be recognised in the chat, so its card goes from
// 2 to 1.
TEST_F(TeamClaims, APhoneWhoseClockIsWrongTakesPart)
{
    for (const int hours : { 30, -30 }) {
        SCOPED_TRACE(hours);
        restart();
        clocks().server.release(); // without the server's clock, the game goes by the phone's
        clocks().device.set(QDateTime::currentMSecsSinceEpoch() + hours * 3'600'000);
        goOnline();
        begin();
        say({ { "type", "helps" } });
        EXPECT_TRUE(teams().IsShowRedPoint());
        album.Set("Tea", 2);
        teams().SendCardToLeague("Tea");
        run(1);
        EXPECT_EQ(album.Count("Tea"), 1);
    }
}

// Two ways for an answer to do harm: none comes, and what the game knew must stay; or an old one
// comes late, and must not bring back what has changed since.
TEST_F(TeamClaims, NothingChangesUntilTheServerAnswers)
{
    int told = 0;
    teams().MessageCallBackEvent.listen(nullptr, [&](auto&) { ++told; });
    answers("league-init", "silent");
    teams().InitLeagueManager(); // as after another level
    run(1);
    EXPECT_TRUE(teams().IsInLeague() && teams().leagueData);
    say({ { "type", "text" }, { "content", "Hello" } });
    // A second InitLeagueManager() must not listen to the chat twice, or one message would be told
    // twice. The three messages are the two arrivals and this one.
    EXPECT_EQ(told, 1);
    EXPECT_EQ(teams().GetLeagueChatData().size(), 3);

    answers("league-request", 3);
    // Asked while the player is still in the team and answered after 3 seconds, when the leaving
    // is long done. That answer still names the old team and has to be dropped.
    teams().RequestMyselfLeagueAsync();
    teams().LeaveLeague();
    run(1);
    EXPECT_FALSE(teams().IsInLeague());
    run(3);
    EXPECT_FALSE(teams().IsInLeague()) << "an older answer came later";
    EXPECT_TRUE(teams().GetLeagueChatData().isEmpty());
}

// Ann leads from here on, so what she decides reaches the player from outside, without a tap on
// this phone. The team is made private so that a later JoinLeague() has to wait at the door.
TEST_F(TeamClaims, WhoIsRemovedOrLetInHearsOfIt)
{
    const QString me = Quelto::cloud().FirebaseID(), ann = otherPhone().CallStatic("getFirebaseUserId", {}).toString();
    Quelto::SnapMessageSystem::Instance().InitSystem();
    teams().ChangeLeader({ team, ann });
    run(1);
    EXPECT_FALSE(teams().IsLeagueLeader());
    ask("league-change_info", { { "league_id", team }, { "name", "Tea" }, { "type", "private" }, { "count", 50 } });
    ask("league-remove", { { "member_uid", me } });
    run(2);
    EXPECT_EQ(teams().JoinState(), LeaguePlayerState::NoLeague);

    // Refused first, then let in: a refusal must not keep the player from asking again.
    for (const bool lets : { false, true }) {
        teams().JoinLeague({ team });
        run(1);
        EXPECT_EQ(teams().JoinState(), LeaguePlayerState::WaitForJoin);
        EXPECT_EQ(teams().otherLeagueData->LeagueName, "Tea");
        ask("league-process_join", { { "league_id", team }, { "join_id", me }, { "accept", lets } });
        run(2);
        EXPECT_EQ(teams().IsInLeague(), lets);
        EXPECT_EQ(teams().IsWaitOrReject(), !lets) << "the page hasn't told the player yet";
    }
}

// Takes the steps of a start by hand, since begin() expects the first one to succeed. Nobody calls
// InitLeagueManager() again; the game must do it itself within the minute.
TEST_F(TeamClaims, AFailedStartIsTriedAgain)
{
    restart();
    goOnline();
    TaskGoalsManager::Instance().LoadData();
    answers("league-init", "silent");
    teams().InitLeagueManager();
    run(2);
    EXPECT_FALSE(teams().isInitSucess);
    answers("league-init", "succeed");
    run(60);
    EXPECT_TRUE(teams().IsInLeague());
}

// Ann lets the player in before the request is withdrawn, but the game doesn't know yet. The
// server's word counts: the player must end up inside, and not believe to be without a team.
TEST_F(TeamClaims, WhoTurnsAwayFromTheDoorAsItOpensIsIn)
{
    ask("league-leave", {});
    ask("league-create", { { "name", "Cocoa" }, { "type", "private" }, { "count", 50 } });
    // Read straight from the server's data, because the player's game has no way to know the id of
    // Ann's new team.
    const QString cocoa
        = phone()
              .cloud.Get("players", otherPhone().CallStatic("getFirebaseUserId", {}).toString())["league_id"]
              .toQString();
    teams().LeaveLeague();
    run(1);
    teams().JoinLeague({ { cocoa } });
    run(1);
    ASSERT_EQ(teams().JoinState(), LeaguePlayerState::WaitForJoin);
    ask("league-process_join",
        { { "accept", true }, { "join_id", teams().leaguePlayerData->FirebaseID }, { "league_id", cocoa } });
    teams().CancelJoinLeague();
    run(1);
    EXPECT_TRUE(teams().IsInLeague());
    EXPECT_EQ(teams().leagueData->LeagueName, "Cocoa");
}

TEST_F(TeamClaims, WhoIsNotSignedInCanTryAgain)
{
    restart();
    // Set before goOnline(), so it is the sign-in itself that fails.
    phone().settings.Set("cloud", "fail");
    goOnline();
    ASSERT_FALSE(Quelto::cloud().IsFirebaseLinked());
    phone().settings.Set("cloud", "succeed");
    teams().TryAgain();
    run(.3);
    EXPECT_TRUE(Quelto::cloud().IsFirebaseLinked());
}

TEST_F(TeamClaims, AnotherAccountKnowsNothingOfTheTeam)
{
    say({ { "type", "helps" } });
    const auto request = last<ChatMsg_Helps>();
    ASSERT_TRUE(request->CanHelp());
    // The pointer in request keeps the message alive when the chat is emptied. This tap is the
    // first thing to happen after the change of account, so it must not earn coins for the wrong
    // one.
    SaveUtils::SetString("LOCAL_DATA_FIREBASE_ID", "somebody"); // now the game is another account's
    const int before = coins();
    teams().HelpOthers(*request, {});
    run(1);
    EXPECT_FALSE(teams().isInitSucess || teams().leaguePlayerData || teams().leagueData);
    EXPECT_TRUE(teams().GetLeagueChatData().isEmpty());
    // Trying again must not bring the team back either, as long as the saved account isn't the one
    // that is signed in.
    teams().TryAgain();
    run(1);
    EXPECT_FALSE(teams().isInitSucess);
    EXPECT_EQ(coins(), before);
}

// To compare account names is not enough here: when the old answer arrives, the name is the right
// one again.
TEST_F(TeamClaims, WhoIsBackInAnAccountHearsNoOlderAnswer)
{
    const QString me = Quelto::cloud().FirebaseID();
    const auto playAs = [this](const QString& account) {
        SaveUtils::SetString("LOCAL_DATA_FIREBASE_ID", account);
        run(1);
    };
    // The first call keeps its delay of 4 seconds although the second is answered at once. One
    // second of waiting and two changes of account make 3, so the slow answer falls into the run
    // after them, and must be ignored.
    answers("league-init", 4);
    teams().InitLeagueManager();
    answers("league-init", "succeed");
    teams().InitLeagueManager();
    run(1);
    playAs("somebody");
    playAs(me);
    run(3);
    EXPECT_FALSE(teams().IsInLeague());
    // The game then asks anew by itself, and that answer counts.
    run(60);
    EXPECT_TRUE(teams().IsInLeague());
}

// The answer takes 2 seconds and the game begins to leave after 1. From then on it must book
// nothing and leave the claim to the next game; if both booked it, there would be 10 coins.
TEST_F(TeamClaims, WhatMembersGiveWhileAnotherGameComesIsForThatOne)
{
    const int before = coins();
    say({ { "type", "helps" } });
    answers("league-helps_add", 2);
    teams().HelpOthers(*last<ChatMsg_Helps>(), {});
    run(1);
    teams().isGameLeaving = true;
    run(2);
    EXPECT_EQ(coins(), before);
    startAgain();
    EXPECT_EQ(coins(), before + 5);
}

static qsizetype parcels()
{
    const auto& all = LeagueManager::Instance().GetLeagueChatData();
    return std::ranges::count(all, QString(ChatMsg_BPSend::type), [](auto& message) { return message->msgType; });
}
// The route takes any reward and does nothing with it, so buying the pass brings only what
// concerns the team. The definition must exist before the system starts, and the system before the
// purchase.
static void buyPass()
{
    GameManager::Instance().rewardRoutes << RewardRoute { [](auto&) { return true; }, [](auto&, auto&, auto&) {} };
    BattlePassDefinition::Init();
    BattlePassSystem::Instance().InitSystem();
    BattlePassSystem::Instance().Bought();
}

TEST_F(TeamClaims, TheTeamHearsOfThePassAtOnce)
{
    buyPass();
    run(2);
    EXPECT_TRUE(teams().IsMemberHasBP(teams().leaguePlayerData->FirebaseID));
    EXPECT_EQ(parcels(), 1);
}

// The parcel waits until the team knows of the pass, which league-update tells it. The first new
// start makes up for both, and the second must not send another parcel.
TEST_F(TeamClaims, WhoBuysThePassHasOneParcelForTheTeamHoweverLateItIsDelivered)
{
    answers("league-update", "silent");
    buyPass();
    run(2);
    EXPECT_EQ(parcels(), 0) << "nobody there knows of the player's pass";
    startAgain();
    EXPECT_EQ(parcels(), 1);
    EXPECT_EQ(last<ChatMsg_BPSend>()->share_count, 20);
    startAgain();
    EXPECT_EQ(parcels(), 1);
}
