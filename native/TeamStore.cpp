/*
 * Keeps teams, players and chats as JSON records in the cloud. Membership stands twice, as
 * "league_id" in the player's record and as a row in the team's "members"; Join and Leave write
 * both. Records in hand are copies, so after a call that writes one, it must be read again, or the
 * next write puts the old state back. The way in leads through whyNot, GoFromDoor, both records,
 * the chat and BringAlong, which fetches help left from an ended team. All dates, message ids and
 * time limits rest on the object's one `now`.
 */
#include "native/TeamStore.h"
#include "native/Records.h"

static constexpr qint64 energyLasts = 3'600'000; // ms: how long members can help with a request for energy

// Copies only the members that the player has. The row is a second copy, so a change to one of
// these must go through PutPlayer or SetMembers, or the team goes on seeing the old value.
static Json rowOf(const Json& player) // what a player's team sees of them
{
    Json row = Json::Object();
    for (const char* name : { "uid", "name", "avatar", "score", "helps", "refresh", "bp" })
        if (const Json* value = player.find(name))
            row.set(name, *value);
    return row;
}

Json TeamStore::ProfileOf(const Json& player)
{
    return Json::Object { { "uid", player["uid"] }, { "name", player["name"] }, { "avatar", player["avatar"] } };
}

static constexpr qint64 ticksBegin = -62'135'596'800'000; // year 1, in Unix ms: a team's dates count ticks from there
// There are 10,000 ticks in a millisecond: Unix time 0 gives 621'355'968'000'000'000, and
// FoundedAt turns that back into 0.
static qint64 ticks(qint64 ms) { return (ms - ticksBegin) * 10'000; }
qint64 TeamStore::FoundedAt(const Json& team) { return TimeIn(team["create"]) / 10'000 + ticksBegin; }

// Text that is no number gives 0, which counts as long past.
qint64 TeamStore::TimeIn(const Json& date) { return date.isText() ? date.toQString().toLongLong() : date.toInt(); }

std::vector<Json> TeamStore::Teams()
{
    std::vector<Json> teams;
    for (const auto& id : m_cloud.Keys("teams"))
        if (const Json team = Team(id); !team.isNull())
            teams.push_back(team);
    return teams;
}

void TeamStore::Found(Json team, Id leader)
{
    const QString id = team["league_id"].toQString();
    for (const char* date : { "create", "change" })
        team.set(date, QString::number(ticks(now)));
    team.set("leader_uid", leader);
    team.set("join", Json::Array());
    SetMembers(team, Json::Object());
    m_cloud.Set("chats", KeyOfChat(id), {}); // somebody may have written there before the team began
    // The chat must be emptied before this, since Join posts the first message there. The leader
    // gets in by the same checks as others, so "members" has to be empty and the leader's score
    // has to reach the team's "limit".
    Join(id, leader);
}

void TeamStore::SetMembers(Json team, Json members)
{
    // The count is taken before the members are moved away in the next step.
    team.set("members_count", members.object().size());
    team.set("members", std::move(members));
    PutTeam(team);
}

void TeamStore::PutPlayer(const Json& player)
{
    const auto user = player["uid"].toText();
    m_cloud.Set("players", player["uid"].toQString(), player);
    const Json team = Team(player["league_id"].toQString());
    // Only a row that is there already is renewed; this makes nobody a member. Whoever adds
    // members in bulk puts their ids into "members" first and then calls PutPlayer for each.
    if (team["members"].find(user))
        SetMembers(team, With(team["members"], user, rowOf(player)));
}

Json TeamStore::Player(Id user)
{
    return m_cloud.GetWhole("players", user, [&]() -> Json { // damaged: the team's list still has the player
        for (const Json& team : Teams())
            if (const Json* row = team["members"].find(user.toStdString()))
                return With(*row, "league_id", team["league_id"]);
        return {};
    });
}

void TeamStore::Hear(Id user)
{
    const Json nobody
        = Json::Object { { "uid", user }, { "name", "" }, { "avatar", "" }, { "score", 0 }, { "league_id", "" } };
    // What is stored goes over the defaults, so a new player gets every basic member and a known
    // one loses nothing.
    Json player = With(Merged(nobody, Player(user)), "refresh", QString::number(now));
    if (!Team(player["league_id"].toQString())["members"].find(user.toStdString()))
        player.set("league_id", ""); // the team's record was damaged: the player may join another
    PutPlayer(player);
    BringAlong(user);
}

bool TeamStore::IsBanned(Id user)
{
    // The latest of four dates decides, two of the player and two of their team; a ban ends by
    // itself once `now` reaches it.
    const auto end = [](const Json& one) { return std::max(TimeIn(one["banned_chat"]), TimeIn(one["banned_all"])); };
    const Json player = Player(user);
    return std::max(end(player), end(Team(player["league_id"].toQString()))) > now;
}

static Json withoutAtDoor(Json team, const Json& user)
{
    Json::Array others = team["join"].array();
    std::erase_if(others, [&](const Json& one) { return one["uid"] == user; });
    return With(std::move(team), "join", std::move(others));
}

static bool waitsAt(const Json& player, const QString& team)
{
    return player["join_result"].toText() == "wait" && player["join_league_id"].toQString() == team;
}

// Gives the first reason that applies, so the order matters: a player in another team hears
// "no_right" even if this one is full.
static TeamStore::Refusal whyNot(const Json& team, const Json& player)
{
    if (team.isNull())
        return "gone";
    if (!player["league_id"].toText().empty())
        return "no_right"; // the player is in another team
    // With no "count" of its own, a team has room for 50: at 49 rows one more may come in, at 50
    // nobody.
    if (team["members"].object().size() >= size_t(team["count"].toInt(TeamStore::room)))
        return "full";
    // Who has asked to join may come in, even if the leader has raised the level since.
    const bool isHighEnough
        = player["score"].toInt() >= team["limit"].toInt() || waitsAt(player, team["league_id"].toQString());
    return isHighEnough ? nullptr : "too_low";
}

TeamStore::Refusal TeamStore::Join(Id id, Id user)
{
    Json player = Player(user);
    // A player without a team has an empty "league_id", so an empty id would otherwise look like a
    // team they are in already.
    if (!id.isEmpty() && player["league_id"].toQString() == id)
        return nullptr;
    if (const auto why = whyNot(Team(id), player))
        return why;
    // This stands after whyNot, which needs the open request to let in a player whose level is too
    // low by now. It may write both records, so player and team are read anew below.
    GoFromDoor(user);
    player = Without(Without(Player(user), "join_league_id"), "join_result");
    player.set("league_id", id);
    player.set("change", QString::number(now));
    m_cloud.Set("players", user, player);
    const Json team = Team(id);
    SetMembers(team, With(team["members"], user.toStdString(), rowOf(player)));
    Post(id, user, Json::Object { { "type", "join" } });
    // Works only after the player's new "league_id" is stored, because it finds the team by that.
    BringAlong(user);
    NotifyMembers(id, "league_change", user);
    return nullptr;
}

TeamStore::Refusal TeamStore::Knock(Id id, Id user)
{
    const Json player = Player(user);
    if (waitsAt(player, id) || (!id.isEmpty() && player["league_id"].toQString() == id))
        return nullptr;
    if (const auto why = whyNot(Team(id), player))
        return why;
    // A player waits at one door at a time: asking here takes back an older request. The team is
    // read after it.
    GoFromDoor(user);
    const Json team = Team(id);
    Json waiting = team["join"];
    waiting.add(rowOf(player));
    PutTeam(With(team, "join", waiting));
    m_cloud.Set("players", user, With(With(Player(user), "join_league_id", id), "join_result", "wait"));
    Notify(team["leader_uid"].toQString(), "league_change");
    return nullptr;
}

void TeamStore::GoFromDoor(Id user)
{
    const Json player = Player(user);
    // Only an open request is taken back. An answer, "accept" or "reject", stays in the player's
    // record until they join or ask again.
    if (player["join_result"].toText() != "wait")
        return;
    if (const Json team = Team(player["join_league_id"].toQString()); !team.isNull())
        PutTeam(withoutAtDoor(team, user));
    m_cloud.Set("players", user, Without(Without(player, "join_league_id"), "join_result"));
}

TeamStore::Refusal TeamStore::AnswerKnock(Id id, Id user, bool lets)
{
    if (!waitsAt(Player(user), id))
        return nullptr; // the player has gone, or has an answer already
    if (lets)
        if (const auto why = Join(id, user))
            return why;
    // Join has already cleared an accepted request, so this matters for a rejected one. The answer
    // is written last, since both calls would remove or need the "wait" before it.
    GoFromDoor(user);
    m_cloud.Set(
        "players", user, With(With(Player(user), "join_league_id", id), "join_result", lets ? "accept" : "reject"));
    Notify(user, "league_join");
    return nullptr;
}

// Who leads next. Players come first, since townsfolk would let nobody in.
static Json highestIn(const Json& members)
{
    const auto rank = [](const Json& one) {
        // Compared from left to right: a player with score 5 goes before one of the townsfolk with
        // 40. The id comes last, so that equal members always give the same leader.
        return std::tuple(!TeamStore::IsOfTown(one["uid"].toQString()), one["score"].toInt(), one["helps"].toInt(),
            TeamStore::TimeIn(one["refresh"]), one["uid"].toText());
    };
    const auto& rows = members.object();
    // There must be at least one member, as the result is read without a check. Leave calls this
    // only when somebody is left.
    return std::max_element(rows.begin(), rows.end(), [&](auto& a, auto& b) {
        return rank(a.second) < rank(b.second);
    })->second["uid"];
}

// For a member who leaves: nobody is asked to help them any more, but help that they haven't fetched yet stays.
static Json::Object withoutRequests(const Json& messages, const QString& user)
{
    Json::Object left;
    for (const auto& [id, message] : messages.object()) {
        const auto helpers = message["current_helps"].object().size();
        if (!message.find("need_helps") || message["uid"].toQString() != user)
            left.emplace_back(id, message);
        else if (helpers)
            left.emplace_back(id, With(message, "need_helps", helpers));
    }
    return left;
}

// Whether the message has help that its sender can still fetch.
static bool isUnfetched(const Json& message)
{
    const auto& helpers = message["current_helps"].object();
    return !TeamStore::IsOfTown(message["uid"].toQString())
        && std::any_of(
            helpers.begin(), helpers.end(), [&](auto& helper) { return !message["claimed_helps"].find(helper.first); });
}

void TeamStore::BringAlong(Id user)
{
    const QString team = TeamOf(user);
    const Json unfetched = m_cloud.GetWhole("unfetched", user);
    // Without a team the help stays stored, and the next Join or Hear tries again.
    if (team.isEmpty() || unfetched.isNull())
        return;
    Json::Object messages = Messages(team).object();
    for (const Json& message : unfetched.array())
        AddMessage(messages, message, now);
    m_cloud.Set("chats", KeyOfChat(team), messages);
    // Emptied at once, or each later Hear would add the same messages again.
    m_cloud.Set("unfetched", user, {});
}

void TeamStore::Leave(Id user)
{
    const Json player = Player(user);
    const QString id = player["league_id"].toQString();
    if (id.isEmpty())
        return;
    m_cloud.Set("players", user, With(With(player, "league_id", ""), "change", QString::number(now)));
    Json team = Team(id);
    const Json others = Without(team["members"], user.toStdString());
    const auto& left = others.object();
    // One of the town's teams goes on with anybody in it, a player's team only with another
    // player: three townsfolk alone don't keep it.
    const auto keepsIt = [&](auto& one) { return IsOfTown(id) || !IsOfTown(one.first.c_str()); };
    if (std::none_of(left.begin(), left.end(), keepsIt)) {
        // Help that members, or those who left before, haven't fetched yet waits for them in their next team.
        for (const auto& [_, message] : withoutRequests(Messages(id), user))
            if (const QString sender = message["uid"].toQString(); isUnfetched(message)) {
                // Read anew for each message, because one sender may have several.
                Json unfetched = m_cloud.GetWhole("unfetched", sender);
                unfetched.add(message);
                m_cloud.Set("unfetched", sender, unfetched);
            }
        for (const auto& [one, _] : left) // townsfolk can join another team now
            m_cloud.Set("players", one.c_str(), With(Player(one.c_str()), "league_id", ""));
        // The loop runs over the copy in `team`, so AnswerKnock may change the stored list
        // meanwhile.
        for (const auto& one : team["join"].array())
            AnswerKnock(id, one["uid"].toQString(), false);
        m_cloud.Set("teams", id, {});
        m_cloud.Set("ended", id, now); // keeps the chat a team's, as phones may still write there: see IsTeam
        m_cloud.Set("chats", KeyOfChat(id), {});
        return;
    }
    const bool hasLed = team["leader_uid"].toQString() == user;
    if (hasLed)
        team.set("leader_uid", highestIn(others));
    SetMembers(team, others);
    m_cloud.Set("chats", KeyOfChat(id), withoutRequests(Messages(id), user));
    Post(id, user, Json::Object { { "type", "leave" } });
    NotifyMembers(id, hasLed ? "league_leader" : "league_change");
}

std::string TeamStore::AddMessage(Json::Object& messages, Json message, qint64 at)
{
    constexpr int longest = 200;
    // The list is in order of arrival, so its last id is the newest.
    const qint64 last = messages.empty() ? 0 : QString::fromStdString(messages.back().first).toLongLong();
    // An id is its message's time. False: a clock that was far ahead gave the last one.
    const bool wasRight = last < at + energyLasts;
    // Ids stay unique and rising: if the last is 1000 and `at` is 1000 too, this one becomes 1001.
    // If the last is an hour or more ahead, `at` is taken as it is, or all later ids would follow
    // the wrong clock.
    const std::string id = std::to_string(wasRight ? std::max(at, last + 1) : at);
    message.set("_id", id);
    messages.emplace_back(id, std::move(message));
    // Beyond 200 messages, the oldest without unfetched help goes. If all have some, none goes and
    // the chat grows longer.
    if (messages.size() > longest)
        if (const auto oldest
            = std::find_if(messages.begin(), messages.end(), [](auto& one) { return !isUnfetched(one.second); });
            oldest != messages.end())
            messages.erase(oldest);
    return id;
}

void TeamStore::PutMessage(Id team, const Json& message)
{
    m_cloud.Set("chats", KeyOfChat(team), With(Messages(team), message["_id"].toText(), message));
}

std::string TeamStore::Post(Id team, Id user, Json message)
{
    Json::Object messages = Messages(team).object();
    if (!message.find("timestamp"))
        message.set("timestamp", QString::number(now));
    // The sender's profile goes over the message, so a "uid" given by the caller is replaced. Name
    // and avatar stay as they were at this time.
    const auto id = AddMessage(messages, Merged(std::move(message), ProfileOf(Player(user))), now);
    m_cloud.Set("chats", KeyOfChat(team), messages);
    return id;
}

TeamStore::Refusal TeamStore::Help(Id team, const std::string& id, Id user)
{
    // All checks come before the first write, so a refusal changes nothing. A message that the
    // chat no longer has is "gone" by its missing type.
    const Json message = Messages(team)[id], player = Player(user), helpers = message["current_helps"];
    const auto& type = message["type"].toText();
    if (type != "helps" && type != "collectcard")
        return "gone";
    if (player["league_id"].toQString() != team || message["uid"].toQString() == user)
        return "no_right";
    if (helpers.find(user.toStdString()))
        return "done";
    if (int64_t(helpers.object().size()) >= message["need_helps"].toInt())
        return "enough";
    // The id is the time of asking. Exactly an hour later help still counts, a millisecond after
    // that it doesn't; cards have no such limit.
    if (type == "helps" && now - QString::fromStdString(id).toLongLong() > energyLasts)
        return "too_late";
    PutMessage(team, With(message, "current_helps", With(helpers, user.toStdString(), ProfileOf(player))));
    // PutPlayer also renews the row in the team, where "helps" counts when a new leader is chosen.
    PutPlayer(With(player, "helps", player["helps"].toInt() + 1));
    return nullptr;
}

void TeamStore::Notify(Id user, const char* notice)
{
    const QString key = user + "/messages";
    if (!IsOfTown(user))
        m_cloud.Set("documents", key, With(m_cloud.GetWhole("documents", key), notice, now));
}

void TeamStore::NotifyMembers(Id team, const char* notice, Id butFor)
{
    // Reads the members as stored now, so whoever has just left isn't told.
    const Json members = Team(team)["members"];
    for (const auto& [user, _] : members.object())
        if (user != butFor.toStdString())
            Notify(QString::fromStdString(user), notice);
}
