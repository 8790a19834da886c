/*
 * Turns the rows of the remote table into offers, kept by id in one shared map. Init has to run
 * before the other methods find anything. It drops offers that can't be sold or given, while Shown
 * asks the running season anew at each call.
 */
#include "game/cards/CollectCardShopConfig.h"
#include "base/GameConfig.h"
#include "engine/wiring/Single.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/ConvertExtensions.h"
#include <map>

static constexpr auto configKey = "collectCardShop";

static auto& offers() { return single<std::map<QString, CollectCardShopConfig>>(); }

static Rewards rewardsOf(const TableRow& row) // a count that can't be read becomes 1
{
    Rewards rewards;
    // A part without exactly two pieces is skipped; "a,5" gives five of a, and "a,x" gives one.
    for (const QString& part : row.Parts("reward"))
        if (const auto pieces = part.split(','); pieces.size() == 2)
            rewards << MergeRewardItem { pieces[0], Quelto::ConvertExtensions::Parse<int>(pieces[1]).value_or(1) };
    rewards.removeIf([](auto& reward) { return !reward.IsValidReward(); });
    return rewards;
}

void CollectCardShopConfig::Init()
{
    for (const TableRow row : GameTable(GameConfig::GetRemote(configKey))) {
        CollectCardShopConfig offer { row.Text("id"), 0, rewardsOf(row) };
        row.Read("cost", offer.cost);
        // Of two rows with the same id the later one wins. The map isn't emptied first, so a
        // second Init keeps offers that have left the table.
        if (offer.cost > 0 && !offer.rewardList.isEmpty() // without a price it could be bought for ever
            && GameManager::Instance().CanGive(offer.rewardList))
            offers().insert_or_assign(offer.id, offer);
    }
}

bool CollectCardShopConfig::Isinit() { return !Shown().isEmpty(); }

const CollectCardShopConfig* CollectCardShopConfig::Find(const QString& id)
{
    const auto offer = offers().find(id);
    return offer == offers().end() ? nullptr : &offer->second;
}

QList<const CollectCardShopConfig*> CollectCardShopConfig::Shown()
{
    const auto isOfUse = [](const MergeRewardItem& reward) { // the season may not know a newer pack
        return !reward.IsCollectCardItem() || upstairs<CardSeason>().CanOpen(reward.name);
    };
    QList<const CollectCardShopConfig*> shown;
    // Going by number fixes the order on the shelf, whatever the order of the rows.
    for (int id = 1; id <= 6; ++id)
        if (const auto* offer = Find(QString::number(id)); offer && std::ranges::all_of(offer->rewardList, isOfUse))
            shown << offer;
    return shown;
}
