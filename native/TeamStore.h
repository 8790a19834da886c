// Teams in the cloud: who is in them, who has asked to join and what members say to each other. The rules that hold for
// every member stand here, for players as for townsfolk, whose ids begin with "town".
//
//   phone.cloud.Together([&] {
//       TeamStore teams(phone.cloud); // at another time than now: TeamStore teams(phone.cloud, ms);
//       teams.PutPlayer(Json::Object { { "uid", "townMia" }, { "name", "Mia" }, { "avatar", "…" }, { "score", 12 } });
//       teams.Join("town1", "townMia");
//       teams.Post("town1", "townMia", Json::Object { { "type", "text" }, { "content", "Town/Talk/1" } });
//       for (const auto& [id, message] : teams.Messages("town1").object())
//           teams.Help("town1", id, "townMia");
//   });
//
// An operation that refuses has changed nothing. To join, to ask or to be answered a second time isn't refused, and
// changes nothing either.
#pragma once
#include "engine/run/Clock.h"
#include "native/CloudStore.h"

class TeamStore {
public:
    using Id = const QString&;
    using Refusal = const char*; // the reason as the game hears it, such as "full"; null: it is done
    static constexpr int room = 50;

    explicit TeamStore(CloudStore& cloud, qint64 now = clocks().server.now()) : now(now), m_cloud(cloud) {}
    static bool IsOfTown(Id team) { return team.startsWith("town"); } // the id may be a member's, too
    static qint64 TimeIn(const Json& date);                           // Unix ms; most records have them as text
    static qint64 FoundedAt(const Json& team);

    Json Team(Id team) { return m_cloud.GetWhole("teams", team); } // null: there is none
    std::vector<Json> Teams();
    bool IsTeam(Id team) { return !Team(team).isNull() || !m_cloud.Get("ended", team).isNull(); } // ended ones count
    void PutTeam(const Json& team) { m_cloud.Set("teams", team["league_id"].toQString(), team); }
    // `team` has "league_id", "name", "type" and so on. The leader must be in no team, and is the first member.
    void Found(Json team, Id leader);
    static Json ProfileOf(const Json& player); // what messages show of their sender
    Json Player(Id user);
    void PutPlayer(const Json& player); // the player's team sees the changes, too
    void Hear(Id user);                 // notes that the user is online
    bool IsBanned(Id user);             // the user or their team is: they can't write, ask or give
    QString TeamOf(Id user) { return Player(user)["league_id"].toQString(); }

    Refusal Join(Id team, Id user);                   // at once, even if the team is private
    Refusal Knock(Id team, Id user);                  // asks to join; AnswerKnock answers
    Refusal AnswerKnock(Id team, Id user, bool lets); // tells the user, too
    void GoFromDoor(Id user);                         // takes back the request to join
    void Leave(Id user);                              // the team ends with its last player, but not the town's own

    Json Messages(Id team) { return m_cloud.GetWhole("chats", KeyOfChat(team)); } // by "_id", the oldest first
    void PutMessage(Id team, const Json& message);                                // changes a message that the chat has
    std::string Post(Id team, Id user, Json message);           // returns its "_id"; fills in that and the sender
    Refusal Help(Id team, const std::string& message, Id user); // with energy, or with the card that it asks for

    void Notify(Id user, const char* notice); // the user's game hears it in SnapMessageSystem
    void NotifyMembers(Id team, const char* notice, Id butFor = {});

    static QString KeyOfChat(Id id) { return "chats/" + id; }
    static std::string AddMessage(Json::Object& messages, Json message, qint64 at); // returns its id

    const qint64 now;

private:
    void SetMembers(Json team, Json members);
    void BringAlong(Id user); // help that the user hadn't fetched in an ended team waits in their next one
    CloudStore& m_cloud;
};
