/*
 * Works out whether the advert-free days are running from two things only: the saved end date and
 * the server's clock. With an end on the 10th at noon, the state is Running until that moment,
 * ForSaleAgain until noon on the 13th, and ForSale afterwards or if the date is invalid.
 */
#include "game/shop/passes/ADGift.h"
#include "base/TimeManager.h"
#include "game/shell/player/PlayerData.h"

constexpr int daysToReturn = 3;

static QDateTime end() { return PlayerData::Instance().ADGiftEnd(); }

ADGift::State ADGift::Now()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    if (!end().isValid() || now >= end().addDays(daysToReturn))
        return ForSale;
    return now < end() ? Running : ForSaleAgain;
}

QDateTime ADGift::EndOfState()
{
    const State state = Now();
    return state == Running ? end() : state == ForSaleAgain ? end().addDays(daysToReturn) : QDateTime();
}

// The pack must be fetched anew when the state may have changed, because the gems are in it only
// during ForSaleAgain.
PayPackDefinition ADGift::Pack()
{
    return { .SaveID = "skipAd",
        .PayIdText = "46",
        .RewardItems = Now() == ForSaleAgain ? Rewards { { "gems", 100 } } : Rewards(),
        .Cost = 14.99f };
}
