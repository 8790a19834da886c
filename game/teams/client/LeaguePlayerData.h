// People as the teams' server knows them: a member of a team (LeagueMemberData), and the player (LeaguePlayerData).
#pragma once
#include "game/teams/client/TeamClock.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/PlainName.h"

struct LeagueMemberCore {
    QString FirebaseID, PlayerName;
    QString PlayerAvatar;        // a name from the game's portraits, unless it is forged
    int Score = 0;               // level of the town that this member has reached
    int HelpsCount = 0;          // how often this member has helped, as the server counts
    QDateTime RefreshDate;       // when the server last heard from this member
    QDateTime battlePassEndDate; // end of the month's pass; no date: not bought

    bool IsOfTown() const { return FirebaseID.startsWith("town"); } // townsfolk: nobody plays them, and they never lead
    bool IsOnline() const { return RefreshDate.isValid() && RefreshDate.secsTo(TeamClock::Now()) < 600; }
    void Members(auto& member)
    {
        member("uid", FirebaseID);
        member("name", PlayerName, Quelto::PlainNameJsonConverter());
        member("avatar", PlayerAvatar, Quelto::IfAny());
        member("score", Score);
        member("helps", HelpsCount, Quelto::IfAny());
        member("refresh", RefreshDate);
        member("bp", battlePassEndDate, Quelto::IfAny());
    }
};

struct LeagueMemberData : LeagueMemberCore {
    int Post = 0; // kept by the server; the game doesn't ask for it
    bool IsLeader = false;
    int OrderIndex = 0; // place in the team, from 1

    void Members(auto& member)
    {
        LeagueMemberCore::Members(member);
        member("post", Post);
    }
};

enum class LeaguePlayerState { NoLeague, WaitForJoin, InLeague };
enum class AcceptResultState { None, Wait, Accept, Reject };
AcceptResultState AcceptStateOf(const QString& joinResult);

struct JoinLeagueInfo { // a team that somebody wants to join
    QString LeagueID, LeagueName, LeagueFlag;
    QDateTime RefreshDate;
    QString JoinResult, inviter_uid;

    AcceptResultState AcceptState() const { return AcceptStateOf(JoinResult); }
    void Members(auto& member)
    {
        member("league_id", LeagueID);
        member("name", LeagueName, Quelto::PlainNameJsonConverter());
        member("flag", LeagueFlag);
        member("refresh", RefreshDate);
        member("join_result", JoinResult, Quelto::IfAny());
        member("inviter_uid", inviter_uid, Quelto::IfAny());
    }
};

struct InvitePlayerInfo : LeagueMemberCore {
    QString inviter_uid, JoinResult;

    AcceptResultState AcceptState() const { return AcceptStateOf(JoinResult); }
    void Members(auto& member)
    {
        LeagueMemberCore::Members(member);
        member("inviter_uid", inviter_uid, Quelto::IfAny());
        member("join_result", JoinResult, Quelto::IfAny());
    }
};

struct LeaguePlayerData : LeagueMemberCore {
    QString LeagueID; // empty: the player is in no team. A team's chat has the same id
    QDateTime ChangeDate, BannedDate_Chat, BannedDate_All;
    QString JoinLeagueID, JoinResult;    // the team that the player last asked to join, and its answer
    QMap<QString, QDateTime> AskedDates; // by type of message: when the player last sent one, in whatever team
    QStringList Gifts;                   // when the player gave the last cards away, in ms
    QMap<QString, JoinLeagueInfo> JoinLeagueIDDict, WaitLeagueIDDict;
    QMap<QString, InvitePlayerInfo> InvitePlayerDict;

    bool IsBanned_Chat() const { return BannedDate_Chat > TeamClock::Now(); }
    bool IsBanned_All() const { return BannedDate_All > TeamClock::Now(); }
    AcceptResultState AcceptState() const { return AcceptStateOf(JoinResult); }
    LeaguePlayerState JoinState() const;

    void Members(auto& member)
    {
        LeagueMemberCore::Members(member);
        member("league_id", LeagueID);
        member("change", ChangeDate);
        member("banned_chat", BannedDate_Chat, Quelto::IfAny());
        member("banned_all", BannedDate_All, Quelto::IfAny());
        member("join_league_id", JoinLeagueID, Quelto::IfAny());
        member("join_result", JoinResult, Quelto::IfAny());
        member("asked", AskedDates);
        member("gifts", Gifts, Quelto::IfAny());
        member("join_dict", JoinLeagueIDDict);
        member("wait_dict", WaitLeagueIDDict);
        member("invite_dict", InvitePlayerDict);
    }
};
