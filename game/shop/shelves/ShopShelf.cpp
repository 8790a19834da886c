#include "game/shop/shelves/ShopShelf.h"
#include "base/AssetSystem.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/purchase/Billing.h"

REGISTER(ShopShelf)

using Localization::Translate;

constexpr int perRow = 3;
constexpr double gap = 16, rowGap = 34, belowSign = 102;

// ---- The cells

static qint64 endOf(const ShopPack& pack) { return pack->refreshTime; }
static qint64 endOf(const PayPackDefinition& pack) { return pack.refreshTime; }

template <class Pack> void ShopShelf::Lay(const QList<Pack>& packs)
{
    sign->SetText(Translate(title));
    while (m_cells.size() < packs.size())
        m_cells << qobject_cast<UI_Shop_NormalItem*>(AssetSystem::Instance().Instantiate("UI_Shop_NormalItem", this));
    bool isOther = packs.size() < m_filled;
    m_end = 0;
    for (int i = 0; i < packs.size(); ++i) {
        isOther |= i < m_filled && !m_cells[i]->Shows(packs[i]);
        if (const qint64 end = endOf(packs[i]); end > 0)
            m_end = m_end > 0 ? std::min(m_end, end) : end;
    }
    if (isOther)
        SwallowTaps(.3);
    m_filled = packs.size();
    Arrange();
    if (lbl_CountDown)
        lbl_CountDown->Until(ExtensionTool::TodayZeroUtcTime().addDays(1));
}

void ShopShelf::Arrange()
{
    const double cell = (width() - (perRow - 1) * gap) / perRow;
    double foot = belowSign;
    for (int i = 0; i < m_cells.size(); ++i) {
        const double y = belowSign + i / perRow * (m_cells[i]->height() + rowGap);
        m_cells[i]->setVisible(i < m_filled);
        m_cells[i]->setWidth(cell);
        m_cells[i]->setPosition({ i % perRow * (cell + gap), y });
        if (i < m_filled)
            foot = y + m_cells[i]->height();
    }
    setImplicitHeight(foot + m_foot);
}

void ShopShelf::geometryChange(const QRectF& now, const QRectF& before)
{
    ShopSection::geometryChange(now, before);
    if (now.width() != before.width())
        Arrange();
}

void ShopShelf::onTick(double)
{
    if (m_end == 0 || TimeManager::ServerUtcNow().toSecsSinceEpoch() <= m_end)
        return;
    m_end = 0;
    ShopSystem::Instance().refreshShopAction();
}

// ---- The goods

struct Stock {
    ShopTag shelf;
    QList<ShopPack> packs; // a copy: a purchase may change the shop's own list
};

static Stock stockOf(ShopShelf::Goods goods)
{
    auto& shop = ShopSystem::Instance();
    switch (goods) {
    case ShopShelf::Today:
        return { ShopTag::daily, shop.DailyGoods() };
    case ShopShelf::ForOrders:
        return { ShopTag::mainLineTask, shop.GetMainLineTaskList() };
    case ShopShelf::Baskets:
        return { ShopTag::personal, shop.ShopRandomBagList() };
    case ShopShelf::Chests:
        return { ShopTag::boxpack, shop.boxPackDataList() };
    case ShopShelf::OfTheBoard:
        return { ShopTag::discount, shop.GetDiscountList() };
    }
    return {};
}

bool ShopShelf::RefreshUIData()
{
    const auto [shelf, packs] = stockOf(m_goods);
    const auto wanted = TaskGoalsManager::Instance().GetLackTaskItemList();
    Lay(packs);
    for (int i = 0; i < packs.size(); ++i) {
        const auto buy = [=, pack = packs[i], cell = QPointer(m_cells[i])](QPointF from) {
            if (ShopSystem::Instance().BuyShopItem(shelf, pack, from) && cell && cell->Shows(pack))
                cell->Hop();
        };
        m_cells[i]->SetItemInfo(packs[i], buy);
        if (packs[i]->IsSoldOut())
            continue;
        if (packs[i]->currencyID == CurrencyID::Free)
            m_cells[i]->SetTag(Translate("Obj/Shop/Gift"), palette().berry);
        // An offer with an end has a clock where the tag would be.
        else if (packs[i]->refreshTime == 0 && wanted.contains(packs[i]->rewardItem[0].name))
            m_cells[i]->SetTag(Translate("Obj/Shop/Wanted"), palette().coral);
    }
    return !packs.isEmpty();
}

void ShopShelf::Fill(const QList<PayPackDefinition>& packs)
{
    Lay(packs);
    for (int i = 0; i < packs.size(); ++i)
        m_cells[i]->SetItemInfo(packs[i], [pack = packs[i], cell = QPointer(m_cells[i])](QPointF from) {
            Billing::Instance().TryMakePurchase(pack, from, [cell](const PayPackDefinition& bought) {
                if (cell && cell->Shows(bought))
                    cell->Hop();
            });
        });
}
