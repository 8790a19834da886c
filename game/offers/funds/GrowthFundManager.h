// Two funds: rewards for the player's star levels, and for levels of the town. At each step there is something for everybody
// and something for who has bought the group to which the step belongs.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/RewardLadder.h"
#include "game/shop/purchase/PayPackDefinition.h"

struct GrowthFundGroupInfo {
    int group = 0;
    QList<int> defList; // its steps: levels, in the table's order
    QString PayIdText;
    bool isWhole = true; // this game can give all that its buyers get
};

class GrowthFund {
public:
    RewardLadder::State Of(int level, RewardLadder::Side side) const { return m_ladder.Of(level, side); }
    bool IsReady(int level) const; // on either side
    const QList<RewardLadder::Step>& Steps() const { return m_ladder.steps; }
    const QList<GrowthFundGroupInfo>& Groups() const { return m_groups; }
    const GrowthFundGroupInfo* GroupOf(int level) const; // null: there is no such step
    bool IsBought(int group) const { return m_bought.contains(group); }
    PayPackDefinition Pack(int group) const; // no valid one: it isn't sold

private:
    friend class GrowthFundManager;
    void Begin(const char* saveId, bool (*isPassed)(int level));
    void Add(const RewardLadder::Step& step, int group, const QString& payId);
    // It was paid for. One that he has, or that has left the table, opens the first that he lacks; false: he has them all.
    bool Open(int group);
    Rewards AllPaid(int group) const;                  // what is for its buyers alone
    Rewards TakeAll(const GrowthFundGroupInfo& group); // that is ready
    bool HasReady() const;

    QString m_saveId; // of a pack; the group's number follows
    RewardLadder m_ladder;
    QList<GrowthFundGroupInfo> m_groups;
    QList<int> m_bought; // groups, as they were bought
};

class GrowthFundManager {
public:
    static GrowthFundManager& Instance();

    void Init(); // once tables, player and main line are there
    const GrowthFund& LevelFund() const { return m_levelFund; }
    const GrowthFund& CheckPointFund() const { return m_checkPointFund; }
    void Bought(const PayPackDefinition& pack); // the route of all their groups

    // The fund for star levels. Raises the bus event "LevelGFRedTipRefresh" whenever the answer may be another.
    int LevelHasReward() const; // the first level with something to take; 0: none
    bool TryClaimLevelReward(int level, RewardLadder::Side side, QPointF from);

    // The fund for levels of the town. Groups that are behind the player pay what he has left there. Raises the bus event
    // "CheckPointGrowthFundBuyRefresh" once a group was bought.
    bool TryChickCanClaimCheckPoint() const;
    int GetCPCurGroup() const;
    double GetCheckPointProgressValue(int level) const; // from the one before: 0 to 1, where it is passed
    bool TryClaimCheckPointReward(int level, QPointF free, QPointF paid); // both sides, as far as they are open
    bool SettlePastGroups(const RewardPopup& popup = {});                 // false: nothing was left

    Json GetSaveDataToFirestore() const;             // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data); // saves it, for the next start

private:
    QList<std::pair<const char*, QList<int>*>> Saved(); // by the names that they have in the saved text
    void Load();
    void Repair(const QString& text, const QStringList& whole); // the lists of these names are
    void Save();

    GrowthFund m_levelFund, m_checkPointFund;
};

inline GrowthFundManager& funds() { return GrowthFundManager::Instance(); }
