// A player who invites friends by a link is thanked: once one of them has got far enough, that one's game leaves word here,
// and it is worth some energy. How link and word travel: InvitePlayerWithLinkSystem.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include <QMap>

class InviteSystem {
public:
    static InviteSystem& Instance();

    void InitRemote(); // the terms, and what friends have left since the last start
    bool IsOpen() const;
    bool OfferOnce(); // by itself, once a week
    int GetRewardCount() const { return rewardNum; }
    int GoalLevel() const { return goalLV; }

    static void ShareLink();
    void CompleteInviteTask(int level) const; // it is reached: at the goal, who invited this player hears so

    using Notices = QMap<QString, QString>; // by the service's name for each friend
    void GetReward(const Notices& notices); // each is worth something once, if a friend's game has written it

    // Friends write to the phone, whoever plays on it. Who was paid for in this game stands in its copy in the cloud, beside
    // the wallet: where an older copy takes its place, what that one lacks is given once more. The game of another account
    // gets none of it.
    void LeaveGame(); // another one takes its place
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

private:
    int EnergyIn(const QString& notice) const; // 0: this game hasn't written it
    bool IsPaid(const QString& id) const;      // here, or in the game of another account

    bool isOpen = false;
    int unlockLV = 9999; // of the main line, as the goal
    int goalLV = 6;
    int rewardNum = 50;
    int rewardMax = 100; // a friend's game may have other terms; it gives no more than this
    Saved<QDateTime> lastPopTime { "InvitePopTime" };
    Saved<QStringList> saveGetRewardList { "InviteRewardID" }; // the friends who were paid for
    Saved<QStringList> m_left { "InviteRewardID_left" };       // "ACCOUNT/FRIEND", of games that were here before
};
