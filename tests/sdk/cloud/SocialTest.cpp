/*
 * Plays the server for the friends, help, invite and leaderboard systems. A test makes a call,
 * takes the request with asked or askedText, and sends an answer with reply, which puts the
 * request's id back in; the callbacks write to told, whose new lines reply returns. Messages that
 * nobody asked for come through notice instead, by way of the snapshot system that the fixture
 * starts. The requests wait in calls, oldest first, so the order in which a test takes them
 * matters.
 */
#include "sdk/cloud/SnapMessageSystem.h"
#include "sdk/cloud/social/FriendsHelpSystem.h"
#include "sdk/cloud/social/FriendsSystem.h"
#include "sdk/cloud/social/InvitePlayerSystem.h"
#include "sdk/cloud/social/SampleActivity_WeekendActivity.h"
#include "tests/sdk/cloud/CloudPhone.h"

using namespace Quelto;

struct SocialTest : CloudPhoneTest {
    SocialTest() { SnapMessageSystem::Instance().InitSystem(); }

    struct Call {
        QString function, id;
        Json params; // without the id
    };
    Call asked() // the oldest call that the test hasn't looked at
    {
        // The phone hands over a request once, so those not looked at yet are kept in calls. Two
        // requests of one moment come out one by one, in the order they were made.
        calls << phone.askedFor("cloudfunction");
        const QString call = calls.isEmpty() ? "" : calls.takeFirst();
        // The function's name ends at the first ", " and the parameters run to the last bracket,
        // so commas and brackets inside the JSON do no harm. Without a request nothing matches,
        // and the result is an empty Call.
        const auto parts = QRegularExpression("^cloudfunction\\((.*?), (.*)\\)$").match(call);
        Json::Object params = Json::parse(parts.captured(2).toUtf8()).object();
        // The id is the last parameter. It differs from call to call, so it is taken off here, and
        // tests can compare the rest as fixed text.
        const QString id = params.empty() ? "" : params.back().second.toQString();
        if (!params.empty())
            params.pop_back();
        return { parts.captured(1), id, params };
    }
    QString askedText() // like friends-add {"tag":"K7","friend_uid":""}
    {
        const Call call = asked();
        return call.function + ' ' + call.params.write().c_str();
    }
    QStringList reply(const Call& call, const QByteArray& body)
    {
        // Only an object can carry the id. Other text is sent just as it is, and the call that
        // waits for this function still has to hear of it.
        Json json = Json::parse(body);
        if (json.isObject())
            json.set("func_unique_id", call.id);
        const QByteArray sent = json.isObject() ? QByteArray::fromStdString(json.write()) : body;
        return answer("onCloudFunctionResult", call.function + '|' + sent);
    }
    QStringList notice(const QByteArray& json) { return answer("onFirestoreSnapshot", "messages|" + json); }

    QStringList calls;
    FriendsSystem& friends = FriendsSystem::Instance();
    FriendsHelpSystem& help = FriendsHelpSystem::Instance();
    InvitePlayerSystem& invite = InvitePlayerSystem::Instance();
    LeaderboardSystem& boards = LeaderboardSystem::Instance();
    const CloudFuncParamsCore race { "race", "r1" };
};

TEST_F(SocialTest, WhatAnAnswerComesTo)
{
    const auto fails = [this](const QString& why) { told << why; };
    const auto tag = [&] { friends.GetTagAsync([&](const QString& tag) { told << "tag " + tag; }, fails); };
    const auto player = [&] { friends.GetAsync([&](const FriendsData<>& me) { told << "me " + me.tag; }, fails); };
    // The message decides the state: "success" gives 1, "no_gift" 0, and a missing one 2. The
    // giver is passed on with "success" alone, so a reply with a claim but no message still says
    // "nobody".
    const auto gift = [&] {
        friends.ClaimGiftAsync(
            FriendsParams_ClaimGift { "u2" },
            [&](const ClaimGiftResult<>& gift, const FriendsData<>& me) {
                const QString from = gift.claimData ? gift.claimData->uid : "nobody";
                told << QString("gift %1 from %2 to %3").arg(int(gift.claimState)).arg(from, me.tag);
            },
            fails);
    };
    const auto likes = [&] {
        help.GetAllLikeAsync([&](const QList<FriendDataCore<>>& who) { told << "likes " + who.value(0).uid; }, fails);
    };
    const auto claim = [&] {
        boards.ClaimLeaderboardAsync_Group(
            race,
            [&](LeaderboardSystem::ClaimResult result, const LeaderboardPlayerDataBase& me,
                const std::optional<LeaderboardData<>>& board) {
                told << QString("claim %1 %2 %3").arg(int(result)).arg(me.Score).arg(board.has_value());
            },
            fails);
    };
    // A board that is missing or can't be read isn't a failure here: the success callback gets an
    // empty optional.
    const auto board = [&] {
        boards.RequestLeaderboardAsync_Group(
            race,
            [&](const std::optional<LeaderboardData<>>& board) { told << (board ? board->EventID() : "no board"); },
            fails);
    };
    const auto update = [&] {
        boards.UpdateLeaderboardAsync(
            CloudFuncParams_Update { race, 0 }, [&] { told << "sent"; }, fails);
    };
    struct Case {
        std::function<void()> call;
        const char *body, *expected;
    };
    // The result must be exactly "ok"; "OK" is refused. For gifts and likes the number in the
    // error tells how far reading got: 2 means that the reply as a whole was no use, 3 that its
    // result was "ok" but data lacked something. The server's own message reaches the player for a
    // refused likes request and an expired claim, but not where "ok" comes without the data.
    const Case cases[] = {
        { player, R"({"result":"ok","data":{"player":{"tag":"K7"}}})", "me K7" },
        { player, R"({"result":"OK","data":{"player":{"tag":"K7"}}})", "parse_json_error" },
        { player, R"({"result":"ok","message":"why"})", "parse_json_error" },
        { player, R"({"result":"ok","data":[]})", "parse_json_error" },
        { player, R"({"result":"ok","data":{"player":null}})", "parse_json_error" },
        { player, R"({"result":"ok","data":{"player":{"friends":[]}}})", "parse_json_error" },
        { player, "the server is down", "parse_json_error" },
        { tag, R"({"result":"ok","data":{"tag":"K7"}})", "tag K7" },
        { gift, R"({"result":"ok","message":"success","claim":{"uid":"u2"},"data":{"player":{"tag":"K7"}}})",
            "gift 1 from u2 to K7" },
        { gift, R"({"result":"ok","message":"no_gift","data":{"player":{"tag":"K7"}}})", "gift 0 from nobody to K7" },
        { gift, R"({"result":"ok","claim":{"uid":"u2"},"data":{"player":{"tag":"K7"}}})", "gift 2 from nobody to K7" },
        { gift, R"({"result":"no","message":"no_gift","data":{"player":{}}})", "parse_json_error2" },
        { gift, R"({"result":"ok","message":"success","data":{}})", "parse_json_error3" },
        { likes, R"({"result":"ok","data":{"like":[{"uid":"u2"}],"help":[]}})", "likes u2" },
        { likes, R"({"result":"ok","message":"why","data":{"help":[]}})", "parse_json_error3" },
        { likes, R"({"result":"error","message":"no such friend"})", "no such friend" },
        { likes, "?", "parse_json_error2" },
        { claim, R"({"result":"ok","data":{"claim":"claimed","player":{"score":7}}})", "claim 1 7 0" },
        { claim, R"({"result":"ok","message":"too late","data":{"claim":"expired","player":{}}})", "too late" },
        { claim, R"({"result":"ok","data":{"claim":"success"}})", "parse_json_error" },
        { board, R"({"result":"ok","data":{"leaderboard":{"event_type":"race","event_id":"r1"}}})", "r1" },
        { board, R"({"result":"ok","data":{"leaderboard":{}}})", "no board" },
        { board, R"({"result":"ok","data":{}})", "no board" },
        { update, R"({"result":"ok","data":{}})", "sent" },
        { update, R"({"result":"ok"})", "parse_json_error" },
    };
    // The call has to come first, as reply needs the id of the request it has just made.
    for (const auto& [call, body, expected] : cases) {
        call();
        EXPECT_EQ(reply(asked(), body), QStringList(expected)) << body;
    }
    // A failure has no JSON: what follows the bar is passed on word for word.
    player();
    EXPECT_EQ(answer("onCloudFunctionFailed", "friends-get|no network"), QStringList("no network"));
}

TEST_F(SocialTest, WhatTheServerIsAsked)
{
    // An avatar left as {} is missing from the request, while the empty text in the next call is
    // sent as "". The server can so tell "not given" from "none".
    friends.InitAsync(FriendsParams_Init { "Ada", {}, 5 });
    EXPECT_EQ(askedText(), R"(friends-init {"name":"Ada","level":5})");
    friends.UpdateAsync(FriendsParams_Update { "Ada", "", 5 });
    EXPECT_EQ(askedText(), R"(friends-update {"name":"Ada","avatar":"","level":5})");
    // The flag says whether the text is a tag or a player's id; the field that isn't meant is sent
    // empty.
    friends.AddAsync(FriendsParams_Add(true, "K7"));
    EXPECT_EQ(askedText(), R"(friends-add {"tag":"K7","friend_uid":""})");
    friends.AddAsync(FriendsParams_Add(false, "u2"));
    EXPECT_EQ(askedText(), R"(friends-add {"tag":"","friend_uid":"u2"})");
    friends.GetAsync();
    EXPECT_EQ(askedText(), "friends-get {}");
    help.RequestOrderAsync(Params_RequestOrder { "o1", { { "item", "Bread_3" } } });
    EXPECT_EQ(askedText(), R"(friends-request_order {"order_id":"o1","order":{"item":"Bread_3"}})");
    // A list that isn't given goes out as null, which differs from a list of one order below.
    help.CancelRequestOrderAsync(Params_CancelRequest {});
    EXPECT_EQ(askedText(), R"(friends-cancel_request {"order_id_list":null})");
    help.CancelRequestOrderAsync(Params_CancelRequest { QList<QString> { "o1" } });
    EXPECT_EQ(askedText(), R"(friends-cancel_request {"order_id_list":["o1"]})");
    // Unlike the friends request above, this one sends its unset fields too, as "" and 0.
    invite.InitAsync(InvitePlayerParams_Init { {}, "Ada" });
    EXPECT_EQ(askedText(), R"(invite-init {"join":"","name":"Ada","level":0})");

    boards.RequestLeaderboardAsync_Global(CloudFuncParams_Global { race, 50 });
    EXPECT_EQ(
        askedText(), R"(leaderboard-global {"event_type":"race","event_id":"r1","members_count":50,"region":""})");
    // The prefix replaces "leaderboard" in the functions' names from here on, so the later update
    // goes to town-update.
    boards.OverrideFunctionPrefix("town");
    // No region is given, yet the request names one, where the plain global call sent it empty.
    // Both ask the same function, global.
    const CloudFuncParams_Region near("race", "r1", 50);
    boards.RequestLeaderboardAsync_Region(near);
    EXPECT_EQ(askedText(),
        R"(town-global {"event_type":"race","event_id":"r1","members_count":50,"region":"United States"})");
    // A score below zero or an empty event id stops the call before it is sent. Zero is a valid
    // score, as the third call shows.
    boards.UpdateLeaderboardAsync(CloudFuncParams_Update { race, -1 });
    boards.UpdateLeaderboardAsync(CloudFuncParams_Update { { "race", "" }, 1 });
    EXPECT_EQ(phone.askedFor("cloudfunction"), QStringList());
    boards.UpdateLeaderboardAsync(CloudFuncParams_Update { race, 0 });
    EXPECT_EQ(askedText(), R"(town-update {"event_type":"race","event_id":"r1","score":0})");

    // An empty tag opens nothing, so the phone sees just the second call.
    friends.ShareTag("");
    invite.Share("K7");
    EXPECT_EQ(phone.askedFor("invitePlayers"), QStringList("invitePlayers(K7)"));
}

TEST_F(SocialTest, CallsOfOneMomentGetTheirOwnAnswers)
{
    // Reads the board without asking whether there is one, so the replies below must contain a
    // leaderboard with its type and id, even if these are empty.
    const auto note = [this](const char* who) {
        return [=, this](const std::optional<LeaderboardData<>>& board) { told << who + board->LeaderboardID(); };
    };
    boards.RequestLeaderboardAsync_Global(CloudFuncParams_Global { race, 9 }, note("world: "));
    boards.RequestLeaderboardAsync_Global(CloudFuncParams_Global { race, 9, "Norway" }, note("Norway: "));
    const Call world = asked(), norway = asked();
    // The text stops inside the board's id; each reply adds its own ending and so shows whose
    // answer was heard.
    const QByteArray board
        = R"({"result":"ok","data":{"leaderboard":{"event_type":"","event_id":"","leaderboard_id":")";
    // The answers come in the opposite order of the requests, so only the id can match them. A
    // second answer to the same id finds nobody waiting and is dropped, and the other request is
    // still open afterwards.
    EXPECT_EQ(reply(norway, board + R"(b"}}})"), QStringList("Norway: b"));
    EXPECT_EQ(reply(norway, board + R"(twice"}}})"), QStringList());
    EXPECT_EQ(reply(world, board + R"(a"}}})"), QStringList("world: a"));
}

TEST_F(SocialTest, NoticesAreHeardFromTheFirstInitOn)
{
    friends.ReceiveGiftEvent.listen(nullptr, [&] { told << "a gift"; });
    invite.PlayerDonateEvent.listen(nullptr, [&] { told << "a donation"; });
    boards.GroupRankChanged.listen(nullptr, [&](auto& ranks) { told << QString("rank %1").arg(ranks["r1"]); });
    // The ranks come here as JSON inside a text and further down as a plain object; both must be
    // understood.
    const QByteArray all = R"({"friends_gift":1,"invite_donate":{},"leaderboard":"{\"r1\":3}"})";
    // The listeners are in place, but the systems don't pass notices on before their first init.
    EXPECT_EQ(notice(all), QStringList());

    // Goes through the init twice, as a second one mustn't make an event fire twice. The inner
    // loop answers the three requests of each round.
    for (int i = 0; i < 2; ++i) {
        friends.InitAsync(FriendsParams_Init { "Ada" });
        invite.InitAsync(InvitePlayerParams_Init { {}, "Ada" });
        boards.InitLeaderboardAsync(CloudFuncParams_Init { race, 5, "Ada" });
        for (int client = 0; client < 3; ++client)
            reply(asked(), R"({"result":"ok","data":{"player":{}}})");
    }
    EXPECT_EQ(notice(all), QStringList({ "a gift", "a donation", "rank 3" }));
    EXPECT_EQ(notice(R"({"leaderboard":{"r1":2}})"), QStringList("rank 2"));
    // An empty object and a list hold no ranks, so the event isn't raised at all.
    EXPECT_EQ(notice(R"({"leaderboard":{}})"), QStringList());
    EXPECT_EQ(notice(R"({"leaderboard":["r1"]})"), QStringList());
}

TEST_F(SocialTest, ABoardRanksItsMembers)
{
    LeaderboardData<> board;
    // Members are known by their uid, not by their key. The second "a" with 99 is dropped in
    // favour of the first, and so are the one without a uid, the null and the one whose score
    // isn't a number.
    EXPECT_TRUE(board.FromJsonObject(Json::parse(R"({"event_type":"race","event_id":"r1","members":{
        "1":{"uid":"a","score":10,"refresh":"5"}, "2":{"uid":"b","score":30,"refresh":"1000"},
        "3":{"uid":"c","score":30,"refresh":"2000"}, "4":{"uid":"a","score":99}, "5":{"score":99}, "6":null,
        "7":{"uid":"d","score":"many"}}})")));
    QStringList order;
    for (const auto& member : board.Members_InOrder())
        order << QString("%1 %2").arg(member.Rank).arg(member.FirebaseID);
    // At equal scores the later refresh wins: c with 2000 comes before b with 1000, and a with 10
    // is third.
    EXPECT_EQ(order, QStringList({ "1 c", "2 b", "3 a" }));
    // Starts with a wrong rank to show that it is written in both cases: 3 when the player is
    // found, 0 when not.
    int rank = 9;
    EXPECT_TRUE(board.TryGetPlayerRank("a", rank));
    EXPECT_EQ(rank, 3);
    EXPECT_FALSE(board.TryGetPlayerRank("", rank));
    EXPECT_EQ(rank, 0);

    LeaderboardData<> again;
    // Written out and read back, a board must give the same JSON again.
    EXPECT_TRUE(again.FromJsonObject(board.ToJsonObject()));
    EXPECT_EQ(again.ToJsonObject(), board.ToJsonObject());
    // Without an event_id it is refused.
    EXPECT_FALSE(again.FromJsonObject(Json::parse(R"({"event_type":"walk","members":{}})")));
}

TEST_F(SocialTest, AnEventWithRecordsOfItsOwn)
{
    SampleActivity_WeekendActivityWithCustomData weekend;
    // Before the event has been joined there is nothing to update, so no request goes out.
    weekend.UpdateLeaderBoardAsync();
    EXPECT_EQ(phone.askedFor("cloudfunction"), QStringList());
    weekend.InitLeaderboardAsync();
    const Call join = asked();
    EXPECT_EQ(join.params["level"].toInt(), 100);
    EXPECT_EQ(join.params["members_count"].toInt(), 50);
    // The level isn't part of the plain records. It has to land in the event's own types, both for
    // the player and for the members on the board.
    reply(join, R"({"result":"ok","data":{"player":{"uid":"a","level":7},"leaderboard":
        {"event_type":"weekend","event_id":"w1","members":{"a":{"uid":"a","level":7}}}}})");
    EXPECT_EQ(weekend.PlayerData.Level, 7);
    EXPECT_EQ(weekend.LeaderboardData->Members()["a"].Level, 7);
    weekend.UpdateLeaderBoardAsync();
    EXPECT_EQ(askedText(), R"(leaderboard-update {"event_type":"weekend","event_id":"w1","score":1})");
}

// Each side claims for itself: the uid must be that side's player and also the one noted as its
// giver, the progress must have reached the goal, and that side mustn't have claimed before.
TEST_F(SocialTest, WhoCanClaimWhatAPairHasGiven)
{
    InvitePlayerTreeDonate pair { .inviter_uid = "a", .invitee_uid = "b", .donate_inviter_uid = "a" };
    pair.donate_invitee_uid = "b";
    pair.progress = 10;
    // Holds pair by reference, so the changes further down count. The default goal equals the
    // progress, the lowest that is enough: 10 passes and 11 doesn't.
    const auto can = [&](const char* uid, int goal = 10) { return invite.CanClaimDonateReward(uid, goal, pair); };
    EXPECT_TRUE(can("a") && can("b"));
    EXPECT_FALSE(can("a", 11) || can("") || can("c") || can("A"));
    // A goal of 0 is met by an empty pair, but "a" is on neither side of it.
    EXPECT_FALSE(invite.CanClaimDonateReward("a", 0, {}));
    // Marks the inviter's side alone, so b can still claim.
    pair.claim_inviter = true;
    EXPECT_FALSE(can("a"));
    EXPECT_TRUE(can("b"));
    pair.invitee_uid = "c"; // not the player who gave
    EXPECT_FALSE(can("b"));
}
