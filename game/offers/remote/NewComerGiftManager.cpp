#include "game/offers/remote/NewComerGiftManager.h"
#include "base/AnalyticsUtil.h"
#include "base/TimeManager.h"
#include "game/offers/OfferPushChain.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shell/wallet/TopPopupData.h"
#include "game/shop/goods/SeenOffers.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "ui/panels/UISystem.h"

static const RemoteGiftInfo own { .isOpen = true, // the pack while none is set from afar
    .pack = { .PayIdText = "14",
        .RewardItems = { { "energy", 200 }, { "Blender_7", 1 }, { "RewardChest_1", 1 } },
        .Cost = .99f } };

NewComerGiftManager& NewComerGiftManager::Instance() { return single<NewComerGiftManager>(); }

void NewComerGiftManager::Init()
{
    const auto remote = RemoteGiftInfo::ReadAll("newcomer_pack");
    m_gift = remote ? RemoteGiftInfo::InForce(*remote) : own;
    m_gift.pack.SaveID = remote ? "newComerGift_remote" : "newComerGift_local";
}

bool NewComerGiftManager::ChickOpen() const
{
    return m_gift.isOpen && hasbought < m_gift.buyCount && TimeManager::ServerUtcNow() <= time_End;
}

static UIPanelDataBase lunchBox() { return { "UIPanel_NewComerGift", UIShowLayer::Popup }; }

void NewComerGiftManager::OpenGift(bool isWait)
{
    const auto panel = lunchBox();
    isWait ? UISystem::Instance().AddToWaitShowList(panel) : UISystem::Instance().ShowUI(panel);
}

void NewComerGiftManager::TryOpenGift()
{
    if (time_End->isValid()) // the pack has come before
        return;
    time_End = TimeManager::ServerUtcNow().addDays(3);
    if (!ChickOpen()) // the player has bought the pack already
        return;
    auto panel = lunchBox();
    panel.HideEndCallBack = [this](auto*) {
        if (ChickOpen()) // not bought, and still no energy: the energy popup has some for free
            UISystem::Instance().AddToWaitShowList(TopPopupData());
    };
    UISystem::Instance().ShowUI(panel);
    OfferPushChain::Instance().Rest();
}

bool NewComerGiftManager::IsAboutToCome() const
{
    const bool mayStillCome = !time_End->isValid() && m_gift.isOpen && hasbought < m_gift.buyCount;
    return mayStillCome && Currencies::Instance().Energy() <= 10; // enough energy for ten taps
}

bool NewComerGiftManager::OfferOnce()
{
    if (!ChickOpen() || SeenOffers::Instance().Has(lunchBox().UIPrefabName))
        return false;
    OpenGift(true);
    return true;
}

PayPackDefinition NewComerGiftManager::Pack() const { return m_gift.Pack("newcomergift"); }

void NewComerGiftManager::Bought(const PayPackDefinition& pack)
{
    hasbought = hasbought + 1;
    AnalyticsUtil::trackActivityEvent(m_gift.saveID, "newComerGift:" + m_gift.saveID, pack.Cost, true);
}

void NewComerGiftManager::SetSaveDataFromFirestore(const Json& data)
{
    hasbought = std::max(0, Quelto::ConvertExtensions::Int(data));
}
