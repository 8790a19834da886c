#include "game/shop/shelves/UI_Shop_GemsOrCoins.h"
#include "base/Localization.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/purchase/StorePrices.h"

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

UI_Shop_GemsOrCoins::UI_Shop_GemsOrCoins(QQuickItem* parent) : ShopShelf(parent)
{
    StorePrices::Instance().came.listen(this, [this](auto&) { ShowTags(); });
}

bool UI_Shop_GemsOrCoins::RefreshUIData()
{
    const auto& shop = ShopSystem::Instance();
    m_packs = isForCoins ? shop.coinsPayPackDefList() : shop.gemsPayPackDefList();
    addCards(m_packs);
    sign->SetIcon(isForCoins ? "1fa99" : "1f48e");
    title = isForCoins ? "Obj/Name/Icon_Reward_Coins" : "Obj/Name/Icon_Reward_Gems";
    Fill(m_packs);
    ShowTags();
    return !m_packs.isEmpty();
}

void UI_Shop_GemsOrCoins::ShowTags()
{
    QList<double> perDollar;
    for (const auto& pack : m_packs)
        if (const auto* price = StorePrices::Instance().Find(pack.PayID()); price && price->UsdCost > 0)
            perDollar << pack.RewardItems[0].num / price->UsdCost;
    if (perDollar.size() < m_packs.size())
        return;

    constexpr int popular = 2;
    const auto best = std::ranges::max_element(perDollar) - perDollar.begin();
    for (int i = 1; i < perDollar.size(); ++i) {
        const int more = 5 * int(20 * (perDollar[i] / perDollar[0] - 1)); // percent, rounded down to fives
        if (i == best)
            Cells()[i]->SetTag(Translate("Obj/Shop/BestValue"), palette().coral);
        else if (i == popular)
            Cells()[i]->SetTag(Translate("Obj/Shop/Popular"), palette().honey);
        else if (more >= 10)
            Cells()[i]->SetTag(QString("+%1%").arg(more), palette().coral);
    }
}
