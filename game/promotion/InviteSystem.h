// A player who invites friends by a link is thanked: once a friend has got far enough, the friend's game leaves a
// notice here, which is worth some energy. How link and notice travel: InvitePlayerWithLinkSystem.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include <QMap>

class InviteSystem {
public:
    static InviteSystem& Instance();

    void InitRemote(); // reads the terms, and the notices that friends have left since the last start
    bool IsOpen() const;
    bool OfferOnce(); // opens the invitation by itself, once a week
    int GetRewardCount() const { return rewardNum; }
    int GoalLevel() const { return goalLV; }

    static void ShareLink();
    void CompleteInviteTask(int level) const; // the player has reached a level: at goalLV, their inviter gets a notice

    using Notices = QMap<QString, QString>; // by the service's name for each friend
    void GetReward(const Notices& notices); // pays for each notice once, if a friend's game has written it

    // Notices come to the phone, whoever plays on it. The friends who were paid for are saved in this game's cloud
    // copy, beside the wallet: if an older copy replaces the game, what that copy lacks is given once more. The game of
    // another account gets none of it.
    void LeaveGame(); // another game takes this one's place
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

private:
    int EnergyIn(const QString& notice) const; // 0: no game of ours has written the notice
    bool IsPaid(const QString& id) const;      // paid in this game, or in that of another account

    bool isOpen = false;
    int unlockLV = 9999; // levels of the town
    int goalLV = 6;
    int rewardNum = 50;
    int rewardMax = 100; // a friend's game may have other terms; it gives no more than this
    Saved<QDateTime> lastPopTime { "InvitePopTime" };
    Saved<QStringList> saveGetRewardList { "InviteRewardID" }; // the friends who were paid for
    Saved<QStringList> m_left { "InviteRewardID_left" };       // "ACCOUNT/FRIEND", of games that were here before
};
