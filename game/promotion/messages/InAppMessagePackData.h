// A message that the game's makers send into the running game: a few words, a gift, something for gems, coins, money or
// an advert.
#pragma once
#include "game/promotion/messages/InAppMessageData.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include "sdk/core/data/RewardPack.h"
#include <QDateTime>

enum class InAppMessagePackType {
    None,
    Gems,
    Coins,
    Pay,
    AD,
    Free,
    UI,
    remote_config,
    CrossPromotion,
    CycleGift,
    Event
};

struct InAppMessagePackData {
    static constexpr const char* SaveID_InAppMessagePack = "iam_"; // how the save id of a message for money begins

    QString id, catalog;
    InAppMessagePackType packType = InAppMessagePackType::None;
    QString titleStr, bodyStr, imageStr;
    Quelto::RewardPackContainer RewardsContainer { "inappmessage" };
    int costNum = 0;       // gems or coins
    QString payID;         // the store's number
    int lifeTime = -1;     // seconds from when the message was first seen; below 1: it ends when its panel closes
    QDateTime ShowEndDate; // server's time
    QString crossPromotion_packageID;                          // the game that the message recommends
    QString cycleGift_RemoteConfigKey, cycleGift_RemoteConfig; // the chain of gifts that the message starts
    bool hasShow = false;

    // Kept for makers who send them; nothing in the game asks yet.
    QString itemid, uiType, packArea, flagType, actionStr;
    float discount = 2;
    int sort = 0;

    InAppMessagePackData() = default;
    explicit InAppMessagePackData(InAppMessageData message);

    bool IsValid() const { return !id.isEmpty() && packType != InAppMessagePackType::None; }
    bool Lasts() const { return lifeTime >= 1; }
    PayPackDefinition ForSale() const;

    Json Saved() const;
    static InAppMessagePackData FromSaved(const Json& saved); // an invalid message if it can't be read
    void Members(auto& member);

private:
    void Read(const InAppMessageData& message);
};
