// What the server does for teams, by the name of its function. The caller is whoever is signed in on the phone. What
// they have no right to is refused, and a refusal is an answer. Where a call gives or takes something, its id is a
// token: the same token gets the same answer, however often it comes and whatever has changed since. A refusal is kept,
// too, so that an earlier call with the same token, still on its way, does nothing any more.
#include "native/services/TeamFunctions.h"
#include "native/Cloud.h"
#include "native/Records.h"
#include "native/TeamStore.h"
#include "native/TownTeams.h"
#include <QRegularExpression>
#include <QUuid>

namespace {
struct TeamCall {
    struct Refused {
        TeamStore::Refusal why;
    };
    static void Check(TeamStore::Refusal why)
    {
        if (why)
            throw Refused { why };
    }
    static void Need(bool isSo, TeamStore::Refusal otherwise) { Check(isSo ? nullptr : otherwise); }

    TeamStore& teams;
    const QString user;
    const Json& given;

    QString Given(const char* name) const { return given[name].toQString(); }
    QString GivenName(const char* name) const { return IsPlainName(Given(name)) ? Given(name) : QString(); }
    int64_t Level(const char* name) const { return std::clamp<int64_t>(given[name].toInt(), 0, 1'000'000); }
    QString Own() const { return teams.TeamOf(user); }

    // ---- Players

    Json Update()
    {
        Json player = teams.Player(user);
        player.set("name", Given("name").simplified().left(40));
        player.set("avatar", GivenName("avatar"));
        player.set("score", Level("score"));
        player.set("bp", QString::number(TeamStore::TimeIn(given["bp"])));
        teams.PutPlayer(player);
        return {};
    }
    Json Request() { return {}; } // every answer brings the player's records

    // ---- Finding a team

    static QString Comparable(const QString& name) { return name.simplified().toCaseFolded(); }

    Json Found(const std::function<bool(const Json& team)>& fits)
    {
        const auto lives = [&](const Json& team) {
            return std::ranges::any_of(team["members"].object(),
                [&](auto& member) { return TeamStore::TimeIn(member.second["refresh"]) > teams.now - 86'400'000; });
        };
        std::vector<Json> all = teams.Teams();
        std::ranges::stable_partition(all, lives); // teams where nobody plays any more come last
        Json found = Json::Object();
        for (const Json& team : all)
            if (int64_t(found.object().size()) < std::min<int64_t>(given["count"].toInt(), 50) && fits(team))
                found.set(team["league_id"].toText(), team);
        return Json::Object { { "leagues", found } };
    }
    Json Search()
    {
        const QString key = Comparable(Given("key"));
        return Found([&](const Json& team) { return Comparable(team["name"].toQString()).contains(key); });
    }
    Json Recommend() // teams that would take the player
    {
        const auto level = teams.Player(user)["score"].toInt();
        return Found([&](const Json& team) {
            return team["members"].object().size() < size_t(team["count"].toInt()) && level >= team["limit"].toInt();
        });
    }
    Json RequestOther()
    {
        const Json team = teams.Team(Given("league_id"));
        Need(!team.isNull(), "gone");
        return Json::Object { { "league", team } };
    }

    // ---- Coming and going

    Json Described(Json team) // with what the leader has written into the form
    {
        static const QRegularExpression isName(QRegularExpression::anchoredPattern("[a-zA-Z0-9]{3,15}"));
        const QString name = Given("name");
        if (name.isEmpty() || name != team["name"].toQString()) {
            Need(isName.match(name).hasMatch(), "no_name");
            for (const Json& other : teams.Teams())
                Need(other["league_id"] == team["league_id"]
                        || Comparable(other["name"].toQString()) != Comparable(name),
                    "same_name");
        }
        team.set("name", name);
        team.set("flag", GivenName("flag"));
        team.set("lang", GivenName("lang"));
        team.set("type", Given("type") == "private" ? "private" : "public");
        team.set("desc", Given("desc").left(500));
        team.set("count", std::clamp<int64_t>(given["count"].toInt(), 1, TeamStore::room));
        team.set("limit", Level("limit"));
        return team;
    }
    Json Create()
    {
        MaySpeak();
        Need(Own().isEmpty(), "no_right");
        const Json id = Json::Object { { "league_id", QUuid::createUuid().toString(QUuid::Id128) } };
        teams.Found(Described(id), user);
        return {};
    }

    Json Join()
    {
        const QString id = Given("league_id");
        Check(teams.Team(id)["type"].toText() == "private" ? teams.Knock(id, user) : teams.Join(id, user));
        return {};
    }
    Json CancelJoin()
    {
        teams.GoFromDoor(user);
        return {};
    }
    Json HearAnswer() // the player has seen the answer to their request to join
    {
        const Json player = teams.Player(user);
        if (player["join_result"].toText() != "wait")
            teams.PutPlayer(Without(Without(player, "join_result"), "join_league_id"));
        return {};
    }
    Json Leave()
    {
        teams.Leave(user);
        return {};
    }

    // ---- Leading

    Json Led() // the team that the caller leads; refuses all others
    {
        const Json team = teams.Team(Own());
        Need(!team.isNull(), "no_team");
        const Json* named = given.find("league_id"); // the caller may lead another team by now
        Need(team["leader_uid"].toQString() == user && (!named || *named == team["league_id"]), "no_right");
        return team;
    }
    Json AnswerKnock()
    {
        Check(teams.AnswerKnock(Led()["league_id"].toQString(), Given("join_id"), given["accept"].toBool()));
        return {};
    }
    Json Remove()
    {
        const QString member = Given("member_uid");
        Need(Led()["leader_uid"].toQString() != member, "no_right");
        if (teams.TeamOf(member) == Own()) {
            teams.Leave(member);
            teams.Notify(member, "league_change");
        }
        return {};
    }
    Json ChangeLeader()
    {
        const Json team = Led();
        const QString member = Given("member_uid");
        Need(team["members"].find(member.toStdString()), "gone");
        Need(!TeamStore::IsOfTown(member), "no_right"); // townsfolk would never hand the team back
        teams.PutTeam(With(team, "leader_uid", member));
        teams.NotifyMembers(Own(), "league_leader", user);
        return {};
    }
    Json ChangeInfo()
    {
        MaySpeak();
        teams.PutTeam(Described(Led()));
        teams.NotifyMembers(Own(), "league_change", user);
        return {};
    }

    // ---- What members give each other

    void MaySpeak() { Need(!teams.IsBanned(user), "banned"); }

    Json Help()
    {
        MaySpeak();
        Need(!Own().isEmpty(), "no_team");
        Check(teams.Help(Own(), Given("message_id").toStdString(), user));
        return {};
    }

    Json Message()
    {
        Need(!Own().isEmpty(), "no_team");
        const Json message = teams.Messages(Own())[Given("message_id").toStdString()];
        Need(!message.isNull(), "gone");
        return message;
    }
    Json ClaimHelps()
    {
        const Json message = Message();
        Need(message["uid"].toQString() == user, "no_right");
        Json claimed = message["claimed_helps"], claim = Json::Array();
        for (const auto& [helper, profile] : message["current_helps"].object())
            if (!claimed.find(helper)) {
                claimed.set(helper, profile);
                claim.add(profile);
            }
        Need(!claim.array().empty(), "done");
        teams.PutMessage(Own(), With(message, "claimed_helps", claimed));
        return Json::Object { { "claim", claim } };
    }
    Json ClaimShare()
    {
        const Json message = Message(), claimed = message["claimed"];
        Need(message.find("share_count"), "gone");
        Need(message["uid"].toQString() != user, "no_right");
        Need(!claimed.find(user.toStdString()), "done");
        Need(int64_t(claimed.object().size()) < message["share_count"].toInt(), "enough");
        const Json profile = TeamStore::ProfileOf(teams.Player(user));
        teams.PutMessage(Own(), With(message, "claimed", With(claimed, user.toStdString(), profile)));
        return {};
    }
};

struct TeamFunction {
    Json (TeamCall::*run)();
    bool givesOrTakes = false;
};
}

static const std::map<QString, TeamFunction> teamFunctions {
    { "league-init", { &TeamCall::Update } },
    { "league-update", { &TeamCall::Update } },
    { "league-request", { &TeamCall::Request } },
    { "league-request_other", { &TeamCall::RequestOther } },
    { "league-search", { &TeamCall::Search } },
    { "league-recommend", { &TeamCall::Recommend } },
    { "league-create", { &TeamCall::Create, true } },
    { "league-join", { &TeamCall::Join } },
    { "league-cancel_join", { &TeamCall::CancelJoin } },
    { "league-process_join", { &TeamCall::AnswerKnock } },
    { "league-process_join_callback", { &TeamCall::HearAnswer } },
    { "league-leave", { &TeamCall::Leave } },
    { "league-remove", { &TeamCall::Remove } },
    { "league-change_leader", { &TeamCall::ChangeLeader } },
    { "league-change_info", { &TeamCall::ChangeInfo } },
    { "league-helps_add", { &TeamCall::Help, true } },
    { "league-helps_claim", { &TeamCall::ClaimHelps, true } },
    { "league-share_claim", { &TeamCall::ClaimShare, true } },
};

static Json outcomeOf(const TeamFunction& function, TeamCall& call)
{
    try {
        return Json::Object { { "result", "ok" }, { "data", Merged(Json::Object(), (call.*function.run)()) } };
    } catch (const TeamCall::Refused& refused) { // functions refuse before they change anything
        return Json::Object { { "result", "error" }, { "message", refused.why } };
    }
}

// Adds the records as they stand now, even to an answer that is repeated.
static Json withRecords(const Json& outcome, TeamCall& call, bool needsTeam)
{
    Json data = outcome["data"];
    data.set("player", call.teams.Player(call.user));
    if (const Json team = call.teams.Team(call.Own()); !team.isNull() && !data.find("league"))
        data.set("league", team);
    else if (needsTeam) // the game takes an answer without "league" for damaged
        data.set("league", Json::Object { { "league_id", "" }, { "members", Json::Object() } });
    return With(outcome, "data", data);
}

Json RunTeamFunction(LocalNative& phone, const QString& name, const Json& given, const QString& id)
{
    const auto found = teamFunctions.find(name);
    if (found == teamFunctions.end())
        throw std::runtime_error("not_supported");
    const auto& function = found->second;
    const bool isKept = function.givesOrTakes && !id.isEmpty();
    const QString user = UserOf(phone), key = user + ' ' + name + ' ' + id;
    Json answer;
    phone.cloud.Together([&] {
        CatchUpWithTown(phone);
        TeamStore teams(phone.cloud);
        TeamCall call { teams, user, given };
        teams.Hear(user);
        Json outcome = isKept ? phone.cloud.GetWhole("answers", key) : Json();
        if (outcome.isNull())
            outcome = outcomeOf(function, call);
        if (isKept)
            phone.cloud.Set("answers", key, outcome);
        answer = outcome["result"].toText() == "ok" ? withRecords(outcome, call, function.givesOrTakes) : outcome;
    });
    return answer;
}
