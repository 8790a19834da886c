#include "game/shop/purchase/PurchaseRoutes.h"
#include "base/TimeManager.h"
#include "game/shell/player/PlayerData.h"

static PurchaseRoute date(const char* saveId, std::initializer_list<Saved<QDateTime>*> dates)
{
    return { saveId, [dates = QList(dates)](auto&) {
                for (auto* date : dates)
                    *date = TimeManager::ServerUtcNow();
            } };
}

static PurchaseRoute mark(const char* saveId, const char* key) // its feature may load only later
{
    return { saveId, [key](auto&) { SaveUtils::SetBool(key, true); } };
}

QList<PurchaseRoute> PurchaseRoutes()
{
    auto& player = PlayerData::Instance();
    return {
        { "skipAd", [](auto&) { PlayerData::Instance().AddADGift(); } },
        date("monthlyCard", { &player.BuyMonthlyCardTime, &player.ReceiveRewardsTime }),
        date("card_Weekly", { &player.BuyMonthlyCardTime, &player.ReceiveRewardsTime }),
        date("MonthCard", { &player.BuyMonthlyCardTime }),
        date("WeeklyCard", { &player.BuyWeeklyCardTime }),
        mark("CycleGift", "CycleGift2_Buy"),
        mark("CycleGift3", "CycleGift3_Buy"),
        mark("CycleGift4", "CycleGift4_Buy"),
    };
}
