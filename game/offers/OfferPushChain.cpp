#include "game/offers/OfferPushChain.h"
#include "base/TimeManager.h"
#include "game/offers/bundle/CombinatieGiftManager.h"
#include "game/offers/remote/DailyGiftManager.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/RandomUtil.h"
#include "ui/panels/UISystem.h"

void OfferPushChain::Rest() { LastPushTime = TimeManager::ServerUtcNow(); }

bool OfferPushChain::IsResting() const
{
    const int remote = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int("pushpopcd");
    const int rest = remote > 0 ? remote : 60; // seconds
    return LastPushTime.isValid() && LastPushTime.secsTo(TimeManager::ServerUtcNow()) < rest;
}

void OfferPushChain::ChickContinuousPushGift()
{
    if (Currencies::Instance().Energy() > 1 || IsResting())
        return;

    const auto panel = [](const QString& name) {
        return [=] { UISystem::Instance().AddToWaitShowList(UIPanelDataBase(name, UIShowLayer::Popup)); };
    };
    const std::pair<bool, std::function<void()>> all[] {
        { OneAddOneGiftManager::Instance().ChickOpen(), panel("UIPanel_OneAddOneGift") },
        { NewComerGiftManager::Instance().ChickOpen(), [] { NewComerGiftManager::Instance().OpenGift(true); } },
        { CombinatieGiftManager::Instance().IsOpen(), panel("UIPanel_CombinatieGift") },
        { DailyGiftManager::Instance().ChickOpen(), panel("UIPanel_DailyGift") },
        { quickMerge.isHeard(), [this] { quickMerge(); } },
    };
    QList<std::function<void()>> open;
    for (const auto& [isOpen, show] : all)
        if (isOpen)
            open << show;
    for (const auto& other : others)
        if (const QString name = other(); !name.isEmpty())
            open << panel(name);
    if (open.isEmpty())
        return;
    Rest();
    Quelto::RandomUtil::RandomElement(open)();
}
