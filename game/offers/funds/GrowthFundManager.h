// Two funds: rewards for the player's star levels, and for levels of the town. Steps are sold in groups. At each step
// there is something for everybody, and something for players who have bought its group.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/RewardLadder.h"
#include "game/shop/purchase/PayPackDefinition.h"

struct GrowthFundGroupInfo {
    int group = 0;
    QList<int> defList; // the group's levels, in the table's order
    QString PayIdText;
    bool isWhole = true; // this game can give all that the group's buyers get
};

class GrowthFund {
public:
    RewardLadder::State Of(int level, RewardLadder::Side side) const { return m_ladder.Of(level, side); }
    bool IsReady(int level) const; // there is something to take, on either side
    const QList<RewardLadder::Step>& Steps() const { return m_ladder.steps; }
    const QList<GrowthFundGroupInfo>& Groups() const { return m_groups; }
    const GrowthFundGroupInfo* GroupOf(int level) const; // null: there is no such step
    bool IsBought(int group) const { return m_bought.contains(group); }
    PayPackDefinition Pack(int group) const; // not valid: the group isn't for sale

private:
    friend class GrowthFundManager;
    void Begin(const char* saveId, bool (*isPassed)(int level));
    void Add(const RewardLadder::Step& step, int group, const QString& payId);
    // Books a purchase. If the player has this group already, or it has left the table, the first one that they lack is
    // opened. False: they have all groups.
    bool Open(int group);
    Rewards AllPaid(int group) const;                  // what only the group's buyers get
    Rewards TakeAll(const GrowthFundGroupInfo& group); // takes all that is ready in the group
    bool HasReady() const;

    QString m_saveId; // start of the packs' save ids; the group's number follows
    RewardLadder m_ladder;
    QList<GrowthFundGroupInfo> m_groups;
    QList<int> m_bought; // groups, in the order in which they were bought
};

class GrowthFundManager {
public:
    static GrowthFundManager& Instance();

    void Init(); // called once tables, player and main line are there
    const GrowthFund& LevelFund() const { return m_levelFund; }
    const GrowthFund& CheckPointFund() const { return m_checkPointFund; }
    void Bought(const PayPackDefinition& pack); // called when the store delivers a group of either fund

    // The fund for star levels. Raises the bus event "LevelGFRedTipRefresh" whenever there may be more or less to take.
    int LevelHasReward() const; // the first level with something to take; 0: none
    bool TryClaimLevelReward(int level, RewardLadder::Side side, QPointF from);

    // The fund for levels of the town. What the player has left in groups that they have passed is paid by
    // SettlePastGroups. Raises the bus event "CheckPointGrowthFundBuyRefresh" once a group was bought.
    bool TryChickCanClaimCheckPoint() const;
    int GetCPCurGroup() const;
    double GetCheckPointProgressValue(int level) const;                   // the way from the step before: 0 to 1
    bool TryClaimCheckPointReward(int level, QPointF free, QPointF paid); // takes both sides, as far as they are open
    bool SettlePastGroups(const RewardPopup& popup = {});                 // false: nothing was left

    Json GetSaveDataToFirestore() const;             // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data); // takes effect at the next start of the game

private:
    QList<std::pair<const char*, QList<int>*>> Saved(); // the saved lists, by their names in the text
    void Load();
    void Repair(const QString& text, const QStringList& whole); // `whole`: names of undamaged lists
    void Save();

    GrowthFund m_levelFund, m_checkPointFund;
};

inline GrowthFundManager& funds() { return GrowthFundManager::Instance(); }
