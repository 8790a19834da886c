// A team, as the server tells it.
#pragma once
#include "game/teams/client/LeaguePlayerData.h"

struct LeagueData {
    static constexpr int largest = 50; // members

    QString LeagueID; // the team's chat has the same id
    QString LeagueName;
    QString LeagueFlag; // "flag_7", unless it is forged
    QString LeagueType; // "public" or "private": whoever likes may come, or the leader is asked
    QString LeagueLanguage, LeagueDescription;
    int MaxCount = 0;   // members
    int LimitCount = 0; // the lowest level of the town that may join
    QDateTime CreateDate, ChangeDate;
    QString LeaderFirebaseID;
    QList<LeagueMemberData> WaitJoinList;         // players who have asked to join
    QMap<QString, LeagueMemberCore> WaitJoinDict; // what some servers send in place of WaitJoinList
    QMap<QString, InvitePlayerInfo> InviteJoinPlayerDict;
    int MembersCount = 0;
    QMap<QString, LeagueMemberData> Members; // by user
    QList<LeagueMemberData> Members_InOrder; // the best first
    int TotalHelps = 0, TotalScore = 0;
    QDateTime BannedDate_Chat, BannedDate_All;

    bool IsOfTown() const { return LeagueID.startsWith("town"); } // such a team stays even if all players leave
    bool IsOpen() const { return LeagueType == "public"; }
    bool IsBanned_Chat() const { return BannedDate_Chat > TeamClock::Now(); }
    bool IsBanned_All() const { return BannedDate_All > TeamClock::Now(); }
    int GetPost(const QString& member) const { return Members.value(member).Post; }
    QString Description() const; // as the player reads it: the town's own teams have a key of the texts

    // False: the record lacks its id or its members.
    bool FromJsonObject(const Json& team);
    Json ToJsonObject() const; // for a server: the game itself never sends a team
    void SortMembers();
};

namespace Quelto {
template <> struct PlainJson<LeagueData> {
    static LeagueData Read(const Json& team);
};
}
