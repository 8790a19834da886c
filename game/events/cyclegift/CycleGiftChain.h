// A chain of gifts: one after the other is taken, for nothing, an advert, gems or money, and after the last one comes
// the first again. A chain runs for some days, then it rests. There are three; panel, home page, offers and notices
// treat them alike:
//
//   for (auto* chain : CycleGiftChain::All())
//       if (chain->IsOnOffer()) …
#pragma once
#include "game/events/cyclegift/CycleGiftBoxes.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include "sdk/cloud/activity/ActivityBase.h"
#include "sdk/cloud/activity/ActivityKeys.h"

struct CycleGiftPack {
    enum Price { Free, Advert, Gems, Money };
    Price price = Free;
    int cost = 0;    // in gems
    QString payID;   // for money: the store's number
    Rewards rewards; // "RewardBox" and "DynamicReward_3" stand for goods that the orders lack
};

struct CycleGiftConfig : Quelto::Activity::ActivityConfigBase {
    explicit CycleGiftConfig(const QString& config = {}, const QString& key = {});
    QString title, desc; // keys of texts, or empty
    QList<CycleGiftPack> packs;
};

struct CycleGiftData : Quelto::Activity::ActivityDataBase {
    int currentIndex = 0; // the next gift's place in the chain
    int version;
    QString versionKey, endKey, indexKey;

    CycleGiftData(int version, const QString& keysBegin, const QString& keysEnd = {});
    int DataVersion() const override { return version; }
    void LoadFromLocal() override;
    void SaveToLocal() override;
    void Clear() override { currentIndex = 0; }
    Quelto::Activity::ActivityKeys Keys() const;
};

class CycleGiftChain : public Quelto::Activity::ActivityBase {
public:
    static QList<CycleGiftChain*> All();
    static CycleGiftChain* Find(const QString& name); // null: there is none
    static CycleGiftChain* OnOffer();                 // the first chain on offer; null: none is

    const QString name;      // "CycleGift3": the panel, the purchase and the source of the rewards have this name, too
    const QString remoteKey; // the remote value with the chain's settings

    QString Panel() const { return "UIPanel_" + name; }

    void InitActivity(const QString& config) override;
    Json GetLocalDataForCloudData() const override;
    void SetCloudDataToLocalData(const Json& block) override;

    bool HasCycleGift() const; // a round is running
    bool IsOnOffer() const;    // a round is running, and the player's level has opened the gift machines
    QDateTime GetEndTime() const { return m_data.EndDate; }
    QString Title() const { return m_config.title.isEmpty() ? "CycleGift/Machine" : m_config.title; } // the text's key
    const CycleGiftConfig& ActivityConfig() const { return m_config; }
    const QList<CycleGiftPack>& Packs() const { return m_config.packs; }
    int CurrentIndex() const { return m_data.currentIndex; }
    int Moves() const { return m_moves; } // how often the chain has moved on since the game started

    bool CanBuy(int index) const;
    bool IsNextFree() const;
    bool ClaimReward(int index); // only moves on to the next gift: the caller gives the rewards

    Rewards RewardsOf(int index); // what the player gets now, with real things in place of "RewardBox" and the like
    // Takes a gift that costs nothing or gems. False: it isn't this gift's turn, or the player has too few gems.
    bool Take(int index);
    // After an advert: gives what was promised, even if the round has ended meanwhile.
    void Give(int index, const Rewards& promised, const QDateTime& endOfRound);

    // For money. The store gives what is in a pack. If it delivers before the chain is open, or after the round has
    // ended, the purchase leaves a mark (IsPaid): it lets the player pass the next pack for money, which then costs
    // nothing and gives nothing. So they reach the gifts behind it, for which they have paid.
    PayPackDefinition ForSale(int index);
    void Bought(const PayPackDefinition& pack); // called when the store delivers
    bool IsPaid() const;
    bool MoveOnPaid(int index);

    void ReportPress(int index) const;

protected:
    CycleGiftChain(const QString& name, const QString& number, const CycleGiftData& data);

private:
    QString Slot(int index) const { return m_label + "_" + QString::number(index); }

    const QString m_label, m_paidKey; // "cyclegift3", "CycleGift3_Buy"
    CycleGiftConfig m_config;
    CycleGiftData m_data;
    CycleGiftBoxes m_boxes;
    int m_moves = 0;
};
