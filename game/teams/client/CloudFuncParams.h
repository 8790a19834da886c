// What the server's functions for teams are told. The table in LeagueSystem says which function gets what.
#pragma once
#include "sdk/cloud/social/SocialClient.h"

// Members ties each field to the key it travels under. The keys are what the server knows, so a
// field can be renamed freely but a key can't.
struct UpdateCloudFuncParams { // how the player looks to others
    QString playerName;
    QString playerAvatar;
    int score = 0;               // the player's level of the town
    QDateTime battlePassEndDate; // end of the month's pass; no date: the player hasn't bought it

    void Members(auto& member)
    {
        member("name", playerName);
        member("avatar", playerAvatar);
        member("score", score);
        member("bp", battlePassEndDate, Quelto::IfAny());
    }
};
struct InitCloudFuncParams : UpdateCloudFuncParams {
    // Hides the base's Members instead of calling it, because the avatar is marked IfAny here. A
    // key added to the base must be added here as well.
    void Members(auto& member)
    {
        member("name", playerName);
        member("avatar", playerAvatar, Quelto::IfAny());
        member("score", score);
        member("bp", battlePassEndDate, Quelto::IfAny());
    }
};

struct SearchCloudFuncParams {
    QString leagueName;
    int maxCount = 0;

    // maxCount starts at 0, so the parameters are incomplete until the caller sets it. An empty
    // name passes.
    bool IsComplete() const { return maxCount >= 1; }
    void Members(auto& member)
    {
        member("key", leagueName);
        member("count", maxCount);
    }
};
struct RecommendCloudFuncParams {
    int recommend_count = 0;

    // Zero, the default, and negative counts are refused.
    bool IsComplete() const { return recommend_count >= 1; }
    void Members(auto& member) { member("count", recommend_count); }
};

struct CreateCloudFuncParams {
    QString leagueName, leagueFlag, leagueLanguage;
    QString leagueType = "public"; // or "private"
    QString leagueDescription;
    // The same number as LeagueData::largest; the two aren't linked, so change them together.
    int maxCount = 50;
    int limitCount = 0; // the lowest level that may join

    // Only the name and room for at least one member are required. Flag, language and description
    // may stay empty, and limitCount isn't looked at.
    bool IsComplete() const { return !leagueName.isEmpty() && maxCount >= 1; }
    void Members(auto& member)
    {
        member("name", leagueName);
        member("flag", leagueFlag, Quelto::IfAny());
        member("lang", leagueLanguage, Quelto::IfAny());
        member("type", leagueType);
        member("desc", leagueDescription);
        member("count", maxCount);
        member("limit", limitCount);
    }
};
struct ChangeLeagueInfoCloudFuncParams : CreateCloudFuncParams {
    QString leagueID;

    // IsComplete isn't virtual: called through a CreateCloudFuncParams reference, it would skip
    // the check of the team's id.
    bool IsComplete() const { return !leagueID.isEmpty() && CreateCloudFuncParams::IsComplete(); }
    void Members(auto& member)
    {
        member("league_id", leagueID);
        // Sends the base's keys after the id, so a key added for creating a team goes along with a
        // change too.
        CreateCloudFuncParams::Members(member);
    }
};

struct LeagueParams { // for functions that only need to know which team
    QString leagueID;

    bool IsComplete() const { return !leagueID.isEmpty(); }
    void Members(auto& member) { member("league_id", leagueID); }
};
// These add no fields, so they send the same single key under the same check. As separate types,
// one can't be passed by mistake where another is wanted.
struct JoinCloudFuncParams : LeagueParams {};
struct CancelJoinCloudFuncParams : LeagueParams {};
struct RequestOtherParams : LeagueParams {};
// The using line settles which Members is meant, whatever NoParams declares under that name.
struct ProcessJoinCallBackCFP : Quelto::NoParams, LeagueParams { // NoParams: the team may be left out
    using LeagueParams::Members;
};

struct ChangeLeaderCloudFuncParams {
    QString leagueID, firebaseID; // the team, and its new leader

    bool IsComplete() const { return !leagueID.isEmpty() && !firebaseID.isEmpty(); }
    void Members(auto& member)
    {
        member("league_id", leagueID);
        member("member_uid", firebaseID);
    }
};
// Names only the member; which team it is about isn't among the parameters.
struct RemoveMemberCloudFuncParams {
    QString firebaseID;

    bool IsComplete() const { return !firebaseID.isEmpty(); }
    void Members(auto& member) { member("member_uid", firebaseID); }
};
struct ProcessJoinCloudFuncParams {
    bool acceptJoin = false;
    QString player_id, league_id; // who wants to join, and which team

    // acceptJoin isn't checked, since false is a full answer: the player is turned away.
    bool IsComplete() const { return !player_id.isEmpty() && !league_id.isEmpty(); }
    void Members(auto& member)
    {
        member("accept", acceptJoin);
        // The key is join_id here, while other structs send a player_id under its own name.
        member("join_id", player_id);
        member("league_id", league_id);
    }
};

struct AddHelpsParams {
    int add_helps = 1;
    QString message_id;

    // One help is the default; zero or less is refused, as is a missing message.
    bool IsComplete() const { return add_helps >= 1 && !message_id.isEmpty(); }
    void Members(auto& member)
    {
        member("add_helps", add_helps);
        member("message_id", message_id);
    }
};
struct ClaimHelpsParams {
    QString message_id;

    bool IsComplete() const { return !message_id.isEmpty(); }
    void Members(auto& member) { member("message_id", message_id); }
};
// IsComplete comes unchanged from the base, so an empty reward passes, as it must for energy.
struct ClaimCardHelpsParams : ClaimHelpsParams {
    QString reward; // the card's name; empty: energy

    void Members(auto& member)
    {
        ClaimHelpsParams::Members(member);
        member("reward", reward, Quelto::IfAny());
    }
};

// No screen has these yet.
struct RequestHelpParams {
    Json chat_msg; // ChatMsgBase::ToJsonObject
    QString league_id;

    // A Json that was never filled in is null, so forgetting the message is caught here.
    bool IsComplete() const { return !chat_msg.isNull() && !league_id.isEmpty(); }
    void Members(auto& member)
    {
        member("chat_msg", chat_msg);
        member("league_id", league_id);
    }
};
struct CancelHelpParams {
    QString msg_id, league_id;

    bool IsComplete() const { return !msg_id.isEmpty() && !league_id.isEmpty(); }
    void Members(auto& member)
    {
        // This key is msg_id, where the structs for helping and claiming use message_id.
        member("msg_id", msg_id);
        member("league_id", league_id);
    }
};
struct PostCloudFuncParams {
    int post = 0;
    QString player_id;

    // Any post passes, 0 included; only the player must be named.
    bool IsComplete() const { return !player_id.isEmpty(); }
    void Members(auto& member)
    {
        member("post", post);
        member("player_id", player_id);
    }
};
struct PlayerParams {
    QString player_id;

    bool IsComplete() const { return !player_id.isEmpty(); }
    void Members(auto& member) { member("player_id", player_id); }
};
struct InviteJoinCloudFuncParams : PlayerParams {};
struct CancelInviteJoinCFP : PlayerParams {};
struct ProcessInviteJoinCallBackCFP : PlayerParams {};
struct ProcessInviteJoinCFP {
    bool acceptJoin = false;
    QString league_id;

    // As with ProcessJoinCloudFuncParams, a refusal is complete too. Here the team is named and no
    // player.
    bool IsComplete() const { return !league_id.isEmpty(); }
    void Members(auto& member)
    {
        member("accept", acceptJoin);
        member("league_id", league_id);
    }
};
