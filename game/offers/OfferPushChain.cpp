#include "game/offers/OfferPushChain.h"
#include "base/TimeManager.h"
#include "game/offers/bundle/CombinatieGiftManager.h"
#include "game/offers/remote/DailyGiftManager.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/goods/SeenOffers.h"
#include "game/shop/purchase/OrderBook.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/RandomUtil.h"
#include "ui/panels/UISystem.h"

static int restSeconds()
{
    const int remote = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int("pushpopcd");
    return remote > 0 ? remote : 60;
}

OfferPushChain& OfferPushChain::Instance() { return single<OfferPushChain>(); }

void OfferPushChain::Rest() { LastPushTime = TimeManager::ServerUtcNow(); }

bool OfferPushChain::IsResting() const
{
    if (OrderBook::Instance().HasPaidToday()) // no more offers for a player who has paid today
        return true;
    if (NewComerGiftManager::Instance().IsAboutToCome()) // nothing may spoil the moment of the starter pack
        return true;
    return LastPushTime.isValid() && LastPushTime.secsTo(TimeManager::ServerUtcNow()) < restSeconds();
}

bool OfferPushChain::HasJustBegun() const { return pace().sinceStart() - m_begin < restSeconds(); }

void OfferPushChain::ChickContinuousPushGift()
{
    if (Currencies::Instance().Energy() > 1 || HasJustBegun() || IsResting())
        return;

    QStringList panels;
    for (const auto& [isOpen, name] : std::initializer_list<std::pair<bool, QString>> {
             { OneAddOneGiftManager::Instance().ChickOpen(), "UIPanel_OneAddOneGift" },
             { NewComerGiftManager::Instance().ChickOpen(), "UIPanel_NewComerGift" },
             { CombinatieGiftManager::Instance().IsOpen(), "UIPanel_CombinatieGift" },
             { DailyGiftManager::Instance().ChickOpen(), "UIPanel_DailyGift" },
         })
        if (isOpen)
            panels << name;
    for (const auto& other : others)
        panels << other();

    panels.removeIf([](auto& name) { return name.isEmpty() || SeenOffers::Instance().Has(name); });
    if (panels.isEmpty())
        return;
    Rest();
    UISystem::Instance().AddToWaitShowList(
        UIPanelDataBase(Quelto::RandomUtil::RandomElement(panels), UIShowLayer::Popup));
}
