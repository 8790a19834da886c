// A chain of gifts: one after the other is taken, for nothing, an advert, gems or money, and after the last one comes the
// first again. It runs for some days, then it rests. There are three; panel, home page, offers and notices treat them alike:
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
    Rewards rewards; // "RewardBox" and "DynamicReward_3" stand for what the orders lack
};

struct CycleGiftConfig : Quelto::Activity::ActivityConfigBase {
    explicit CycleGiftConfig(const QString& config = {}, const QString& key = {});
    QString title, desc; // keys of texts, or empty
    QList<CycleGiftPack> packs;
};

struct CycleGiftData : Quelto::Activity::ActivityDataBase {
    int currentIndex = 0; // of the next gift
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
    static CycleGiftChain* OnOffer();                 // the first one that is; null: none

    const QString name;      // "CycleGift3": of its panel, of what it sells, and for what it gives
    const QString remoteKey; // where it is set

    QString Panel() const { return "UIPanel_" + name; }

    void InitActivity(const QString& config) override;
    Json GetLocalDataForCloudData() const override;
    void SetCloudDataToLocalData(const Json& block) override;

    bool HasCycleGift() const; // it runs
    bool IsOnOffer() const;    // and the player has come far enough
    QDateTime GetEndTime() const { return m_data.EndDate; }
    QString Title() const { return m_config.title.isEmpty() ? "CycleGift/Machine" : m_config.title; } // its key
    const CycleGiftConfig& ActivityConfig() const { return m_config; }
    const QList<CycleGiftPack>& Packs() const { return m_config.packs; }
    int CurrentIndex() const { return m_data.currentIndex; }
    int Moves() const { return m_moves; } // how often it has moved on since the game began

    bool CanBuy(int index) const;
    bool IsNextFree() const;
    bool ClaimReward(int index); // it moves on, no more: who calls it gives what was in the pack

    Rewards RewardsOf(int index); // as the player gets them now
    bool Take(int index); // for nothing or for gems, and they are his. False: it isn't its turn, or he can't pay
    // For an advert, which pays what it promised, also when that round has ended.
    void Give(int index, const Rewards& promised, const QDateTime& endOfRound);

    // For money. Delivered before the chain is open, or after its end, a pack leaves a mark: then the next one for money
    // costs nothing and holds nothing, since the player has paid for what comes behind it.
    PayPackDefinition ForSale(int index);
    void Bought(const PayPackDefinition& pack); // its route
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
