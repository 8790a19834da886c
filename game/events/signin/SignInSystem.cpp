#include "game/events/signin/SignInSystem.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "base/SavedTexts.h"
#include "base/TimeManager.h"
#include "engine/wiring/Upstairs.h"
#include "game/events/signin/DressNpcManager.h"
#include "game/events/signin/UIPanelData_DressNpcPreview.h"
#include "game/items/CardSeason.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/panels/UISystem.h"

using enum RewardLadder::Side;
using DateText = Quelto::DateTimeOffsetString2JsonConverter;
using namespace Quelto::ConvertExtensions;

static constexpr auto signInKey = "saveKey_SignInData", slot = "signin";
static constexpr int gemsOfOutfit = 300; // gems in place of an outfit that the player has already

SignInSystem& SignInSystem::Instance() { return single<SignInSystem>(); }

// ---- What the days pay

MergeRewardItem SignInSystem::Prize() const
{
    return m_hadSkin ? MergeRewardItem { "gems", gemsOfOutfit } : MergeRewardItem { Outfit(), 1 };
}

void SignInSystem::InitReward()
{
    const bool hasCards = upstairs<CardSeason>().HasCollectCard();
    const auto cards = [&](const char* pack, const char* others) { return hasCards ? pack : others; };
    const struct {
        QString free, vip;
    } days[CycleDay] {
        { "energy,10", RewardText::WriteList({ Prize() }) + ";energy,50" },
        { cards("Season_Pack1,1", "DynamicReward_2,1"), "gems,10;energy,100" },
        { cards("Season_Pack2,1", "coins,100"), cards("gems,15;Season_Pack2,1", "gems,15;InfiniteEnergy,60") },
        { "energy,20", "gems,20;energy,100" },
        { "gems,10", cards("gems,30;Season_Pack3,1", "gems,30;InfiniteEnergy,60") },
        { cards("Season_Pack3,1", "energy,30"), "gems,40;energy,100" },
        { "energy,50", "gems,50;energy,100" },
    };
    m_ladder.steps.clear();
    for (const auto& [free, vip] : days) {
        auto& lacking = MainlineDynamicRewardManager::Instance();
        const Rewards gift { lacking.Choose(slot, RewardText::ParseList(free).first()) };
        m_ladder.steps << RewardLadder::Step { int(m_ladder.steps.size()) + 1, { gift, RewardText::ParseList(vip) } };
    }
}

Rewards SignInSystem::RewardsOf(int day, RewardLadder::Side side) const
{
    return m_ladder.steps.value(day - 1).rewards[side];
}

// ---- The days

void SignInSystem::Init()
{
    if (TaskGoalsManager::Instance().curLevelIndex() < UnlockLv)
        return;
    m_ladder.isOpen = [this](int day, auto side) { return day <= m_day && (side == Free || m_isVip); };
    // No outfit was saved, or one that only a newer game knows. A VIP has paid for that one, and keeps it.
    if (m_skinKey.isEmpty() || (!m_isVip && !DressNpcAsset::Instance().Find(m_skinKey))) {
        ChooseSkin();
        Save();
    }
    InitReward();
    ChickDay();
}

// A day counts when the server's date differs from the last one, even if it is an earlier date.
void SignInSystem::ChickDay()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    if (ExtensionTool::IsDateToday(m_lastSignIn, now))
        return;
    if (m_lastSignIn.isValid() && ++m_day > CycleDay)
        Restart();
    m_lastSignIn = now;
    Save();
}

void SignInSystem::Restart()
{
    ChickLostReward();
    ++m_cycle;
    m_day = 1;
    m_isVip = false;
    m_ladder.taken = {};
    ChooseSkin();
    MainlineDynamicRewardManager::Instance().TryRemoveDynamicRewardName(slot);
    InitReward();
}

void SignInSystem::ChooseSkin()
{
    const auto& outfits = DressNpcManager::Instance();
    m_skinKey = outfits.TryGetNotAcquiredSkin(m_cycle);
    const auto* skin = DressNpcAsset::Instance().Find(m_skinKey);
    // An outfit that came as the VIP gift of these seven days doesn't count as one that the player had before.
    m_hadSkin = skin && outfits.IsOwned(*skin) && !ChickClaimPassReward(1, false);
}

void SignInSystem::ChickLostReward()
{
    if (m_isVip)
        for (const auto& step : m_ladder.steps)
            for (const auto side : { Free, Paid })
                if (!m_ladder.taken[side].contains(step.key))
                    m_lost << RewardText::WriteList(step.rewards[side]);
}

// ---- Claims

bool SignInSystem::HasCanClaim() const
{
    return !m_ladder.AllReady(Free).isEmpty() || !m_ladder.AllReady(Paid).isEmpty();
}

bool SignInSystem::ChickClaimPassReward(int day, bool isFree) const
{
    return m_ladder.taken[isFree ? Free : Paid].contains(day);
}

bool SignInSystem::TryClaimReward(int day)
{
    const Rewards rewards = m_ladder.Take(day, Free) + m_ladder.Take(day, Paid);
    if (!rewards.isEmpty()) {
        Save();
        const RewardPopup afterJump { .delay = .3 }; // seconds: first the drawer jumps
        GameManager::Instance().GiveRewardItem(rewards, "SignIn", afterJump);
    }
    refreshed(); // even if there was nothing: a screen may have shown the day as ready
    return !rewards.isEmpty();
}

void SignInSystem::ChickClaimLostReward()
{
    Rewards rewards;
    const QString left = std::exchange(m_lost, {}).join(';');
    for (const QString& reward : left.split(';', Qt::SkipEmptyParts)) // a day's text may end with ';'
        rewards << RewardText::ParseList(reward);
    if (rewards.isEmpty())
        return;
    Save();
    GameManager::Instance().GiveRewardItem(
        rewards, "SignInLostReward", RewardPopup { .desc = Localization::Translate("SignIn/LeftOver") });
}

// ---- VIP

PayPackDefinition SignInSystem::VipPack() const
{
    return { .SaveID = "SignInVipBuy",
        .PayIdText = QString::number(VipPayID),
        .Cost = 9.99f,
        .LaterItems = m_ladder.All(Paid) };
}

// If the pack's seven days are over, or were paid for already, all that is in the pack comes at once.
void SignInSystem::Bought(const PayPackDefinition& pack)
{
    const auto isPrize = [this](const MergeRewardItem& reward) { return reward.name == Outfit() || reward == Prize(); };
    if (!pack.LaterItems.isEmpty() && (m_isVip || !std::ranges::any_of(pack.LaterItems, isPrize)))
        return GameManager::Instance().GiveRewardItem(pack.LaterItems, "SignInLostReward",
            RewardPopup { .isAddWait = true, .desc = Localization::Translate("Shop/CameLater") });
    m_isVip = true;
    Save();
    refreshed();
}

// ---- The outfit

const NPCDressData* SignInSystem::GetCurDressNpcData() const
{
    return m_hadSkin ? nullptr : DressNpcAsset::Instance().Find(m_skinKey);
}

void SignInSystem::TryShowSkinPreview() const
{
    if (!m_skinKey.isEmpty())
        UISystem::Instance().ShowUI(UIPanelData_DressNpcPreview(m_skinKey));
}

// ---- Saving. All members are texts: {"cycleIndex":"0","curDay":"2",…,"curClaim_Free":"[1,2]",…}

SignInSystem::SignInSystem()
{
    QMap<QString, QString> saved;
    const bool isWhole = SavedTexts::Read(signInKey, saved);
    m_cycle = std::max(0, Int(saved["cycleIndex"]));
    m_day = std::clamp(Int(saved["curDay"]), 1, CycleDay);
    m_lastSignIn = DateText::Read(saved["lastSignIn"]);
    m_isVip = Bool(saved["isVip"]);
    m_skinKey = saved["SkinIndex"];
    m_hadSkin = Bool(saved["hadSkin"]);
    using Quelto::JsonUtil::Deserialize;
    m_ladder.taken
        = { Deserialize<QList<int>>(saved["curClaim_Free"]), Deserialize<QList<int>>(saved["curClaim_Vip"]) };
    if (Bool(saved["hasLostReward"]))
        m_lost = Deserialize<QStringList>(saved["lostRewardList"]);
    if (!isWhole)
        Save(); // a damaged text is set aside once, not at every start
}

void SignInSystem::Save() const
{
    using Quelto::JsonUtil::Serialize;
    Json all = Json::Object {
        { "cycleIndex", Text(m_cycle) },
        { "curDay", Text(m_day) },
        { "lastSignIn", DateText::Write(m_lastSignIn) },
        { "isVip", Text(m_isVip) },
        { "curClaim_Free", Serialize(m_ladder.taken[Free]) },
        { "curClaim_Vip", Serialize(m_ladder.taken[Paid]) },
        { "SkinIndex", m_skinKey },
        { "hasLostReward", Text(!m_lost.isEmpty()) },
        { "lostRewardList", m_lost.isEmpty() ? "null" : Serialize(m_lost) },
    };
    if (m_hadSkin)
        all.set("hadSkin", Text(true));
    SaveUtils::SetString(signInKey, QString::fromStdString(all.write()));
}

Json SignInSystem::GetSaveDataToFirestore() const { return SaveUtils::GetString(signInKey); }

// A cloud copy without this record empties it: what was claimed here isn't in that copy's wallet.
void SignInSystem::SetSaveDataFromFirestore(const Json& data) { SaveUtils::SetString(signInKey, data.toQString()); }
