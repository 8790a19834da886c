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

void OfferPushChain::ChickContinuousPushGift()
{
    const int remote = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int("pushpopcd");
    const int rest = remote > 0 ? remote : 60; // seconds
    if (Currencies::Instance().Energy() > 1
        || (LastPushTime.isValid() && LastPushTime.secsTo(TimeManager::ServerUtcNow()) < rest))
        return;

    const QString merge; // has no panel here
    const std::pair<QString, bool> all[] {
        { "UIPanel_OneAddOneGift", OneAddOneGiftManager::Instance().ChickOpen() },
        { "UIPanel_NewComerGift", NewComerGiftManager::Instance().ChickOpen() },
        { "UIPanel_CombinatieGift", CombinatieGiftManager::Instance().IsOpen() },
        { "UIPanel_DailyGift", DailyGiftManager::Instance().ChickOpen() },
        { merge, quickMerge.isHeard() },
    };
    QStringList open;
    for (const auto& [panel, isOpen] : all)
        if (isOpen)
            open << panel;
    if (open.isEmpty())
        return;
    const QString chosen = Quelto::RandomUtil::RandomElement<QString>(open);
    if (chosen == merge)
        quickMerge();
    else
        UISystem::Instance().AddToWaitShowList(UIPanelDataBase(chosen, UIShowLayer::Popup));
    Rest();
}
