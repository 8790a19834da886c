// What a level brings, and the chests of the collection.
#include "engine/run/Random.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/shell/GameManager.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/package/levels/GlobalGameConfig.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "sdk/core/reports/AnalyticsUtils.h"

static constexpr auto lackingSlot = "matchjigsaw"; // where the main line keeps the prize that its orders lack

static constexpr int allPrizes = 100, helpersOnly = 55;

static QString drawPrize(int below)
{
    static constexpr struct {
        const char* name;
        int upTo;
    } pool[] { { "Remove", 20 }, { "Undo", 45 }, { "Random", helpersOnly }, { "Season_Pack1", 80 },
        { "Season_Pack2", 95 }, { "Season_Pack3", allPrizes } };
    const int drawn = chance().below(below);
    return std::ranges::find_if(pool, [drawn](auto& prize) { return drawn < prize.upTo; })->name;
}

static bool canBePrize(const QString& name)
{
    const MergeRewardItem prize { name, 1 };
    return prize.IsValidReward() && GameManager::Instance().CanGive(prize)
        && (!prize.IsCollectCardItem() || upstairs<CardSeason>().CanOpen(name));
}

const Rewards& MatchGameManager::SetCurLvReward()
{
    for (const int prizes : { allPrizes, helpersOnly })
        if (!canBePrize(m_drawn))
            m_drawn = drawPrize(prizes);
    const auto lacking = MainlineDynamicRewardManager::Instance().TryGetDynamicRewardName(lackingSlot, 1, 1);
    m_levelReward = { { "energy", 50 }, { "matchJigsawItem", 1 } };
    if (lacking.name == m_levelReward[0].name) // the orders lack nothing, and more energy comes in its place
        m_levelReward[0].num += lacking.num;
    else
        m_levelReward << lacking;
    m_levelReward << MergeRewardItem { m_drawn, 1 };
    return m_levelReward;
}

void MatchGameManager::WinLevel()
{
    auto& jigsaw = Match::JigsawActiveManager::Instance();
    if (!jigsaw.DoCompleteLevelAction())
        return;
    MainlineDynamicRewardManager::Instance().TryRemoveDynamicRewardName(lackingSlot);
    m_drawn = QString();
    auto& game = GameManager::Instance();
    game.GiveRewardItem(m_levelReward, "matchLvPass", {}, { .needFlyCurrency = false });
    const auto picture = jigsaw.NowActiveJigsaw().value(jigsaw.UnlockGroup);
    if (picture.IsAllComplete() && jigsaw.CollectionGetTimeDict().value(picture.BGid).Count > 1)
        game.GiveRewardItem({ "energy", energyForRepeat }, "MatchCollect", {}, { .needFlyCurrency = false });
    Quelto::AnalyticsUtils::TrackEvent(
        "match_gamefinish", { { "label", NameOf(jigsaw.UnlockGroup, jigsaw.UnlockIndex) } });
}

// ---- Chests

MatchGameManager::Chest MatchGameManager::ChestState(const QString& id, int pos) const
{
    if (m_chests->contains(NameOf(id, pos)))
        return Chest::Claimed;
    const auto* group = Match::GlobalGameConfig::GetConfig().GetJigsawCollectGroupConfigBy(id);
    if (!group || !group->rewardDict.contains(pos))
        return Chest::Shut;
    return Match::JigsawActiveManager::Instance().CollectedOf(*group) < pos ? Chest::Shut : Chest::Ready;
}

Rewards MatchGameManager::GetGroupChestReward(const QString& id, int pos) const
{
    const auto* group = Match::GlobalGameConfig::GetConfig().GetJigsawCollectGroupConfigBy(id);
    return group ? RewardText::ParseList(group->rewardDict.value(pos).join(';')) : Rewards();
}

bool MatchGameManager::TryClaimChest(const QString& id, int pos)
{
    if (ChestState(id, pos) != Chest::Ready)
        return false;
    m_chests = m_chests.get() + QStringList(NameOf(id, pos));
    GameManager::Instance().GiveRewardItem(GetGroupChestReward(id, pos), "matchCollectChest");
    changed();
    return true;
}
