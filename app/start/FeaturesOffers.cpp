#include "app/start/Features.h"
#include "app/start/LoadGroup.h"
#include "game/board/controller/MergeController.h"
#include "game/offers/OfferPushChain.h"
#include "game/offers/bundle/CombinatieGiftManager.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/offers/remote/DailyGiftManager.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/offers/savingpot/UI_TopSavingPot.h"
#include "game/shell/player/PlayerData.h"
#include "game/shop/EnergyOffer.h"
#include "game/shop/panels/UIPanel_TopPopup.h"
#include "game/shop/purchase/Billing.h"

void PlugInOffers()
{
    auto& purchases = Billing::Instance().purchaseRoutes;
    purchases << QList<PurchaseRoute> {
        { "OneAddOneGift", [](auto& pack) { OneAddOneGiftManager::Instance().Bought(pack); } },
        { "DailyGift:", [](auto& pack) { DailyGiftManager::Instance().Bought(pack); } },
        { "newComerGift_remote", [](auto& pack) { NewComerGiftManager::Instance().Bought(pack); } },
        { "newComerGift_local", [](auto& pack) { NewComerGiftManager::Instance().Bought(pack); } },
        { "levelGrowthfund group:", [](auto& pack) { GrowthFundManager::Instance().Bought(pack); } },
        { "CheckPointGrowthfund group:", [](auto& pack) { GrowthFundManager::Instance().Bought(pack); } },
        { "PotEnergy", [](auto& pack) { SavingPotManager::Instance().Bought(pack); } },
        { "PotGems", [](auto& pack) { SavingPotManager::Instance().Bought(pack); } },
    };
    for (const char* part : { "CombinatieGift1", "CombinatieGift2", "CombinatieGift3", "CombinatieGiftAll" })
        purchases << PurchaseRoute { part, [](auto& pack) { CombinatieGiftManager::Instance().Bought(pack); } };

    UIPanel_TopPopup::closed().listen(nullptr, [] { OfferPushChain::Instance().ChickContinuousPushGift(); });
    MergeController::energyOut().listen(nullptr, [](int before) {
        if (before > 0 && !EnergyOffer::IsFree()) // the free energy comes first, even after a restart
            NewComerGiftManager::Instance().TryOpenGift();
    });
    PlayerData::Instance().hasLevelReward = [] { return GrowthFundManager::Instance().LevelHasReward() > 0; };
    StripFeature::All() << &single<SavingPotStrip>();
}

void BeginOffers()
{
    LoadGroup({ { "SavingPotManager", [] { SavingPotManager::Instance().Init(); } },
        { "CombinatieGiftManager", [] { CombinatieGiftManager::Instance().Init(); } },
        { "OneAddOneGiftManager", [] { OneAddOneGiftManager::Instance().Init(); } },
        { "DailyGiftManager", [] { DailyGiftManager::Instance().Init(); } },
        { "NewComerGiftManager", [] { NewComerGiftManager::Instance().Init(); } } });
}
