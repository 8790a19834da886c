#include "game/shop/shelves/UI_Shop_GemsOrCoins.h"
#include "base/Localization.h"
#include "engine/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/shop/goods/ShopSystem.h"

REGISTER(UI_Shop_GemsOrCoins)

using Localization::Translate;

// While the album has a season, all but the smallest pack bring cards along.
static void addCards(QList<PayPackDefinition>& packs)
{
    static const Rewards cards { { "Season_Pack3", 1 }, { "Season_Pack4", 1 }, { "Season_Pack5", 1 },
        { "Season_Pack5", 2 }, { "Season_Pack5", 4 } };
    if (upstairs<CardSeason>().IsRunning())
        for (int i = 1; i < std::min(packs.size(), cards.size() + 1); ++i)
            packs[i].RewardItems << cards[i - 1];
}

static double perDollar(const PayPackDefinition& pack) { return pack.RewardItems[0].num / std::max(.01f, pack.Cost); }

bool UI_Shop_GemsOrCoins::RefreshUIData()
{
    const auto& shop = ShopSystem::Instance();
    auto packs = isForCoins ? shop.coinsPayPackDefList() : shop.gemsPayPackDefList();
    addCards(packs);
    sign->SetIcon(isForCoins ? "1fa99" : "1f48e");
    title = isForCoins ? "Obj/Name/Icon_Reward_Coins" : "Obj/Name/Icon_Reward_Gems";
    Fill(packs);

    constexpr int popular = 2;
    const auto best = std::ranges::max_element(packs, {}, perDollar) - packs.begin();
    for (int i = 1; i < packs.size(); ++i) {
        const int more = 5 * int(20 * (perDollar(packs[i]) / perDollar(packs[0]) - 1)); // percent, and rather too few
        if (i == best)
            Cells()[i]->SetTag(Translate("Obj/Shop/BestValue"), palette().coral);
        else if (i == popular)
            Cells()[i]->SetTag(Translate("Obj/Shop/Popular"), palette().honey);
        else if (more >= 10)
            Cells()[i]->SetTag(QString("+%1%").arg(more), palette().coral);
    }
    return !packs.isEmpty();
}
