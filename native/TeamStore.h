// Teams in the cloud: who is in them, who waits at their door and what they say to each other. The rules that hold for
// every member stand here, for those who play and for the town's own people alike, whose ids begin with "town".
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
// What answers a Refusal has changed nothing where it isn't null, and finds no fault in what is so already.
#pragma once
#include "engine/run/Clock.h"
#include "native/CloudStore.h"

class TeamStore {
public:
    using Id = const QString&;
    using Refusal = const char*; // as the game hears it: "full"; null: it is done
    static constexpr int room = 50;

    explicit TeamStore(CloudStore& cloud, qint64 now = clocks().server.now()) : now(now), m_cloud(cloud) {}
    static bool IsOfTown(Id team) { return team.startsWith("town"); } // or a member
    static qint64 TimeIn(const Json& date);                           // Unix ms, which mostly travel as text
    static qint64 FoundedAt(const Json& team);

    Json Team(Id team) { return m_cloud.GetWhole("teams", team); } // null: there is none
    std::vector<Json> Teams();
    bool IsTeam(Id team) { return !Team(team).isNull() || !m_cloud.Get("ended", team).isNull(); } // or was one
    void PutTeam(const Json& team) { m_cloud.Set("teams", team["league_id"].toQString(), team); }
    void Found(Json team, Id leader); // by "league_id", "name", "type" and so on. He is in none, and its first member
    static Json ProfileOf(const Json& player); // as messages name him
    Json Player(Id user);
    void PutPlayer(const Json& player); // by "uid"; his team sees it too
    void Hear(Id user);                 // he is there
    bool IsBanned(Id user);             // or his team: he writes, asks and gives nothing then
    QString TeamOf(Id user) { return Player(user)["league_id"].toQString(); }

    Refusal Join(Id team, Id user);                   // whatever type the team is of
    Refusal Knock(Id team, Id user);                  // and waits for an answer
    Refusal AnswerKnock(Id team, Id user, bool lets); // he hears of it
    void GoFromDoor(Id user);                         // who waits no more
    void Leave(Id user);                              // the last one who plays ends the team

    Json Messages(Id team) { return m_cloud.GetWhole("chats", KeyOfChat(team)); } // by "_id", the oldest first
    void PutMessage(Id team, const Json& message);                                // a known one
    std::string Post(Id team, Id user, Json message); // gives its "_id"; that, and who speaks, is written here
    Refusal Help(Id team, const std::string& message, Id user); // with energy, or with the card that it asks for

    void Notify(Id user, const char* notice); // as SnapMessageSystem hears it
    void NotifyMembers(Id team, const char* notice, Id butFor = {});

    static QString KeyOfChat(Id id) { return "chats/" + id; }
    static std::string AddMessage(Json::Object& messages, Json message, qint64 at); // gives its id

    const qint64 now;

private:
    void SetMembers(Json team, Json members);
    void BringAlong(Id user); // what others gave him in a team that has ended waits in his next one
    CloudStore& m_cloud;
};
