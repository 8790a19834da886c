#include "game/offers/remote/OneAddOneGiftManager.h"
#include "base/AnalyticsUtil.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/panels/UISystem.h"

static constexpr auto traySlot = "oaogift", freeKey = "OAOGift_Free";

static Rewards readFree(const Json::Array& saved)
{
    Rewards rewards;
    for (const Json& one : saved)
        if (const auto reward = Quelto::TryFromJson<MergeRewardItem>(one))
            rewards << *reward;
    return rewards;
}

OneAddOneGiftManager::OneAddOneGiftManager() : m_free(readFree(SaveUtils::GetList(freeKey))) {}

OneAddOneGiftManager& OneAddOneGiftManager::Instance() { return single<OneAddOneGiftManager>(); }

void OneAddOneGiftManager::SetFree(const Rewards& rewards)
{
    m_free = rewards;
    SaveUtils::SetString(freeKey, Quelto::JsonUtil::Serialize(rewards));
}

void OneAddOneGiftManager::Init()
{
    auto gifts = RemoteGiftInfo::ReadAll("oneandonegift").value_or(QList<RemoteGiftInfo>());
    gifts.removeIf([](const auto& gift) { return gift.pack.LaterItems.isEmpty(); });
    m_gift = RemoteGiftInfo::InForce(gifts);
    m_gift.pack.SaveID = "OneAddOneGift";
    const bool isNew = LastOpenTime != m_gift.window.start;
    if (isNew) {
        LastOpenTime = m_gift.window.start;
        hasbought = 0;
        MainlineDynamicRewardManager::Instance().TryRemoveByStartWithName(traySlot);
    }
    if (isNew || !ChickOpen())
        GiveLeftOver();
    Quelto::TimerSystem::Instance().AddTimer(GetEndTime().addMSecs(1), nullptr, [this] { GiveLeftOver(); });
}

bool OneAddOneGiftManager::ChickOpen() const
{
    return m_gift.IsUnlocked() && m_gift.window.Holds(TimeManager::ServerUtcNow()) && (CanBuy() || IsFreeReady());
}

void OneAddOneGiftManager::OpenGift() const
{
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_OneAddOneGift", UIShowLayer::Popup));
}

bool OneAddOneGiftManager::CanBuy() const { return !IsFreeReady() && hasbought < m_gift.buyCount; }

PayPackDefinition OneAddOneGiftManager::Pack() const { return m_gift.Pack(traySlot, GetEndTime()); }

Rewards OneAddOneGiftManager::FreeReward() const { return IsFreeReady() ? m_free : Pack().LaterItems; }

void OneAddOneGiftManager::GiveFree(const RewardPopup& popup)
{
    const Rewards free = m_free;
    SetFree({});
    GameManager::Instance().GiveRewardItem(free, "oao_free", popup);
}

void OneAddOneGiftManager::GetFreeReward()
{
    if (IsFreeReady())
        GiveFree({});
}

void OneAddOneGiftManager::GiveLeftOver()
{
    if (IsFreeReady())
        GiveFree({ .isAddWait = true, .desc = Localization::Translate("Package/1and1/LeftOver") });
}

// A pack that was sold in an earlier round doesn't count in this one. Its free half is given at once: nobody would look
// for it here.
void OneAddOneGiftManager::Bought(const PayPackDefinition& pack)
{
    const bool isLate = pack.refreshTime != GetEndTime().toSecsSinceEpoch();
    if (!isLate)
        hasbought = hasbought + 1;
    SetFree(m_free + pack.LaterItems);
    if (isLate || !ChickOpen())
        GiveLeftOver();
    AnalyticsUtil::trackActivityEvent("oneaddonegift", "oneandonebuy", pack.Cost, true);
}

Json OneAddOneGiftManager::GetSaveDataToFirestore() const { return Quelto::ToJson(m_free); }

void OneAddOneGiftManager::SetSaveDataFromFirestore(const Json& data) { SetFree(readFree(data.array())); }
