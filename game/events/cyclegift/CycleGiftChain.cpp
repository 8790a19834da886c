/*
 * Runs a chain of gifts that are taken one after another: free, for gems, after an advert or for
 * money. InitActivity checks the settings, opens the round and brings the saved index into range;
 * CanBuy then admits just the gift at that index. Take handles free and gem gifts, Give also
 * serves adverts, and Bought handles purchases. They meet in ClaimReward, which removes the
 * place's dynamic reward and moves the index on, so the rewards must be worked out before it runs.
 */
#include "game/events/cyclegift/CycleGiftChain.h"
#include "base/AnalyticsUtil.h"
#include "base/SaveUtils.h"
#include "game/events/cyclegift/Activity_CycleGift2.h"
#include "game/events/cyclegift/Activity_CycleGift_Vorl2_Manager.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/mainline/orders/Openings.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/RewardPack.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/panels/UISystem.h"

using namespace Quelto::Activity;
using enum ActivityModuleState;

static constexpr auto anyBox = "RewardBox";

QList<CycleGiftChain*> CycleGiftChain::All()
{
    auto& others = Activity_CycleGift_Vorl2_Manager::Instance();
    // The order decides which chain wins: if several are on offer, OnOffer returns the earliest of
    // them here.
    return { &Activity_CycleGift2::Instance(), &others.cycleGift3, &others.cycleGift4 };
}

static CycleGiftChain* first(const std::function<bool(const CycleGiftChain&)>& fits)
{
    for (auto* chain : CycleGiftChain::All())
        if (fits(*chain))
            return chain;
    return nullptr;
}

CycleGiftChain* CycleGiftChain::Find(const QString& name)
{
    return first([&](auto& chain) { return chain.name == name; });
}

CycleGiftChain* CycleGiftChain::OnOffer() { return first(&CycleGiftChain::IsOnOffer); }

// ---- Settings from afar

static CycleGiftPack readPack(const Json& json)
{
    using Pack = CycleGiftPack;
    static const QMap<QString, Pack::Price> prices { { "free", Pack::Free }, { "ad", Pack::Advert },
        { "ads", Pack::Advert }, { "gems", Pack::Gems }, { "pay", Pack::Money } };
    const auto price = prices.constFind(json["type"].toQString());
    // An unknown type becomes Free just so that the pack can be built; hasPrice refuses it below.
    const Pack pack { price == prices.cend() ? Pack::Free : *price, Quelto::ConvertExtensions::Int(json["cost"]),
        QString::number(Quelto::ConvertExtensions::Int(json["pay_id"])),
        RewardText::FromPacks(Quelto::RewardPackContainer::JsonArrayToContainer(json["rewards"])) };
    // The box name is a placeholder that RewardsOf replaces later, so CanGive isn't asked about
    // it.
    const auto canGive
        = [](const auto& reward) { return reward.name == anyBox || MainlineDynamicRewardManager::CanGive(reward); };
    const bool hasPrice = price != prices.cend() && (pack.price != Pack::Gems || pack.cost > 0)
        && (pack.price != Pack::Money || pack.payID.toInt() > 0);
    // The counts are compared so that a gift isn't sold with less than its settings list: three
    // entries that yield two rewards are refused.
    const bool isWhole = !pack.rewards.isEmpty() && size_t(pack.rewards.size()) == json["rewards"].array().size();
    if (!hasPrice || !isWhole || !std::ranges::all_of(pack.rewards, canGive))
        throw Quelto::Error("nobody could take " + QString::fromStdString(json.write()));
    return pack;
}

// A gift that nobody could take would block the chain, so then the whole chain stays shut.
CycleGiftConfig::CycleGiftConfig(const QString& config, const QString& key) : ActivityConfigBase(config)
{
    // Closed is a regular state and isn't logged; other failed states go on to the throw below.
    if (LoadState == Closed)
        return;
    try {
        if (LoadState != Success || !Window.end.isValid())
            throw Quelto::Error("its text or its dates are damaged");
        title = json["title"].toQString();
        desc = json["desc"].toQString();
        for (const Json& pack : json["packages"].array())
            packs << readPack(pack);
        if (packs.isEmpty())
            throw Quelto::Error("it has no gifts");
    } catch (const Quelto::Error& error) {
        Quelto::LogUtils::LogErrorToSDK('[' + key + ']', error);
        // Gifts read before the damaged one are already in packs, and would otherwise stay as half
        // a chain.
        packs.clear();
        LoadState = ActivityModuleState::Error;
    }
}

// ---- What is saved

CycleGiftData::CycleGiftData(int version, const QString& keysBegin, const QString& keysEnd)
    : version(version),
      versionKey(keysBegin + "Version" + keysEnd),
      endKey(keysBegin + "EndDate" + keysEnd),
      indexKey(keysBegin + "Index" + keysEnd)
{
}

void CycleGiftData::LoadFromLocal()
{
    EndDate = SaveUtils::GetDate(endKey);
    currentIndex = SaveUtils::GetInt(indexKey);
    LoadState = Success;
}

void CycleGiftData::SaveToLocal()
{
    SaveUtils::SetInt(versionKey, version);
    SaveUtils::SetDate(endKey, EndDate);
    SaveUtils::SetInt(indexKey, currentIndex);
}

ActivityKeys CycleGiftData::Keys() const
{
    return { { { versionKey, ActivityKeys::Int }, { endKey, ActivityKeys::Text }, { indexKey, ActivityKeys::Int } } };
}

Json CycleGiftChain::GetLocalDataForCloudData() const { return m_data.Keys().Read(); }
void CycleGiftChain::SetCloudDataToLocalData(const Json& block) { m_data.Keys().Write(block); }

// ---- The chain's rounds

CycleGiftChain::CycleGiftChain(const QString& name, const QString& number, const CycleGiftData& data)
    : name(name),
      remoteKey("activity_cyclegift" + number),
      m_label("cyclegift" + number),
      m_paidKey("CycleGift" + number + "_Buy"),
      m_data(data),
      m_boxes("CycleGift" + number + "_RewardBox")
{
}

void CycleGiftChain::InitActivity(const QString& config)
{
    m_config = CycleGiftConfig(config, remoteKey);
    // The old end must be read before OpenRound, which may set a new one. If they differ, a new
    // round has begun, and the dynamic rewards named after this chain are removed.
    const QDateTime lastEnd = SaveUtils::GetDate(m_data.endKey);
    if (!OpenRound(m_config, m_data))
        return;
    if (m_data.EndDate != lastEnd)
        MainlineDynamicRewardManager::Instance().TryRemoveByStartWithName(m_label);
    // New settings may have fewer gifts: a saved index of 5 with four gifts goes back to 0. Other
    // methods use the index on Packs without a lower check.
    if (m_data.currentIndex < 0 || m_data.currentIndex >= Packs().size()) {
        m_data.currentIndex = 0;
        m_data.SaveToLocal();
    }
}

bool CycleGiftChain::HasCycleGift() const { return IsOpen() && m_data.EndDate > Quelto::TimerSystem::ServerUtcNow(); }

bool CycleGiftChain::IsOnOffer() const
{
    const int remote = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int("activity_cyclegift_level");
    return HasCycleGift() && Openings::Instance().Has("CycleGift", remote > 0 ? remote : 6);
}

bool CycleGiftChain::CanBuy(int index) const
{
    return IsOpen() && index == m_data.currentIndex && index < Packs().size();
}

bool CycleGiftChain::IsNextFree() const
{
    return CanBuy(CurrentIndex()) && Packs()[CurrentIndex()].price == CycleGiftPack::Free;
}

bool CycleGiftChain::ClaimReward(int index)
{
    if (!CanBuy(index))
        return false;
    MainlineDynamicRewardManager::Instance().TryRemoveDynamicRewardName(Slot(index));
    // After the last gift the chain begins again: with five gifts, index 4 leads to 0.
    m_data.currentIndex = (index + 1) % int(Packs().size());
    m_data.SaveToLocal();
    ++m_moves;
    return true;
}

// ---- The chain's gifts

Rewards CycleGiftChain::RewardsOf(int index)
{
    // This is a copy, so the settings keep the placeholder. The box must be filled in before
    // Choose, which gets its real name. Two placeholders in one gift become the same box, since
    // the place decides.
    Rewards rewards = Packs()[index].rewards;
    for (auto& reward : rewards) {
        if (reward.name == anyBox)
            reward.name = m_boxes.GetCurrentRewardBox(index, m_data.EndDate);
        reward = MainlineDynamicRewardManager::Instance().Choose(Slot(index), reward);
    }
    return rewards;
}

bool CycleGiftChain::Take(int index)
{
    if (!CanBuy(index))
        return false;
    const auto& pack = Packs()[index];
    const QString reason = 'c' + name.mid(1) + "_buy"; // "cycleGift4_buy"
    // Gems are spent after CanBuy has agreed, and a failed Spend leaves the chain where it is.
    // Gifts for an advert or for money give false here.
    const bool isTaken = pack.price == CycleGiftPack::Free
        || (pack.price == CycleGiftPack::Gems && Currencies::Instance().Spend(CurrencyID::Gems, pack.cost, reason));
    if (isTaken)
        Give(index, RewardsOf(index), m_data.EndDate);
    return isTaken;
}

void CycleGiftChain::Give(int index, const Rewards& promised, const QDateTime& endOfRound)
{
    // If the round changed while an advert ran, the index belongs to the old round and must not
    // move the new one. The promised rewards are given all the same.
    if (endOfRound == m_data.EndDate)
        ClaimReward(index);
    // False: the player has left the panel after the advert.
    const bool isAwaited = UISystem::Instance().TryGetUIOnlyOpen(Panel());
    GameManager::Instance().GiveRewardItem(
        promised, name, RewardPopup { .skipHide = isAwaited, .isAddWait = !isAwaited });
}

PayPackDefinition CycleGiftChain::ForSale(int index)
{
    return { .SaveID = name, .PayIdText = Packs()[index].payID, .RewardItems = RewardsOf(index) };
}

void CycleGiftChain::Bought(const PayPackDefinition& pack)
{
    const int index = m_data.currentIndex;
    // The chain may have moved or closed while the payment ran. If the current gift doesn't match
    // the purchase, the payment is kept as a flag for MoveOnPaid, and the chain stays where it is.
    const bool isNext
        = CanBuy(index) && Packs()[index].price == CycleGiftPack::Money && Packs()[index].payID.toInt() == pack.PayID();
    if (!isNext || !ClaimReward(index))
        SaveUtils::SetBool(m_paidKey, true);
    AnalyticsUtil::trackActivityEvent(m_label, m_label, pack.Cost, true);
}

bool CycleGiftChain::IsPaid() const { return SaveUtils::GetBool(m_paidKey); }

bool CycleGiftChain::MoveOnPaid(int index)
{
    // A current gift of another price leaves the flag for later. A money gift uses it up and moves
    // the chain on without a second payment.
    if (!IsPaid() || !CanBuy(index) || Packs()[index].price != CycleGiftPack::Money)
        return false;
    SaveUtils::SetBool(m_paidKey, false);
    return ClaimReward(index);
}

void CycleGiftChain::ReportPress(int index) const
{
    // Steps are reported from 1. With four gifts, index 0 reports the start and step 1, and index
    // 3 reports step 4 and the end; a chain of one gift reports start, step and end together.
    if (index == 0)
        AnalyticsUtil::trackActivityStart(m_label, "");
    AnalyticsUtil::trackActivityStep(m_label, index + 1);
    if (index + 1 == Packs().size())
        AnalyticsUtil::trackActivityEnd(m_label);
}
