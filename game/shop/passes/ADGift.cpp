#include "game/shop/passes/ADGift.h"
#include "base/TimeManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shop/purchase/Billing.h"
#include "ui/widgets/controls/UiButton.h"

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

PayPackDefinition ADGift::Pack()
{
    return { .SaveID = "skipAd",
        .PayIdText = "46",
        .RewardItems = Now() == ForSaleAgain ? Rewards { { "gems", 100 } } : Rewards(),
        .Cost = 14.99f };
}

void ADGift::SellAt(UiButton* button, std::function<void()> bought)
{
    button->onClick = [=, button = QPointer(button)] {
        const auto tell = [=](const PayPackDefinition&) {
            if (button)
                bought();
        };
        Billing::Instance().TryMakePurchase(Pack(), FlyTargets::MiddleOf(button), tell);
    };
}
