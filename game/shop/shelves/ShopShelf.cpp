#include "game/shop/shelves/ShopShelf.h"
#include "base/AssetSystem.h"
#include "base/ExtensionTool.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/purchase/Billing.h"

constexpr int perRow = 3;
constexpr double margin = 20, gap = 16, rowGap = 34, underSign = 102;

template <class Pack> bool ShopShelf::Lay(const QList<Pack>& packs)
{
    if (lbl_CountDown)
        lbl_CountDown->Until(ExtensionTool::TodayZeroUtcTime().addDays(1));
    while (m_cells.size() < packs.size())
        m_cells << qobject_cast<UI_Shop_NormalItem*>(AssetSystem::Instance().Instantiate("UI_Shop_NormalItem", this));
    bool isOther = packs.size() < m_filled;
    for (int i = 0; i < std::min<int>(m_filled, packs.size()); ++i)
        isOther |= !m_cells[i]->Shows(packs[i]);
    if (isOther)
        SwallowTaps(.3);
    m_filled = packs.size();
    Arrange();
    return m_filled > 0;
}

void ShopShelf::Arrange()
{
    const double room = std::min(width(), 1080.), cell = (room - 2 * margin - (perRow - 1) * gap) / perRow;
    for (int i = 0; i < m_cells.size(); ++i) {
        m_cells[i]->setVisible(i < m_filled);
        m_cells[i]->setWidth(cell);
        m_cells[i]->setPosition({ (width() - room) / 2 + margin + i % perRow * (cell + gap),
            underSign + i / perRow * (m_cells[i]->height() + rowGap) });
    }
    const int rows = (m_filled + perRow - 1) / perRow;
    setHeight(underSign + rows * (m_cells.isEmpty() ? 0 : m_cells[0]->height() + rowGap) - rowGap + m_foot);
}

void ShopShelf::geometryChange(const QRectF& now, const QRectF& before)
{
    ShopSection::geometryChange(now, before);
    if (now.width() != before.width())
        Arrange();
}

bool ShopShelf::Fill(ShopTag shelf, const QList<ShopPack>& packs)
{
    const auto goods = packs; // a purchase may change the shelf's own list
    const bool isFull = Lay(goods);
    for (int i = 0; i < goods.size(); ++i)
        m_cells[i]->SetItemInfo(
            goods[i], [=, pack = goods[i], cell = QPointer(m_cells[i]), self = QPointer(this)](QPointF from) {
                if (!ShopSystem::Instance().BuyShopItem(shelf, pack, from) || !self)
                    return;
                cell->Hop();
                self->RefreshUIData();
            });
    return isFull;
}

bool ShopShelf::Fill(const QList<PayPackDefinition>& packs, const Bought& bought)
{
    const bool isFull = Lay(packs);
    for (int i = 0; i < packs.size(); ++i)
        m_cells[i]->SetItemInfo(packs[i], [=, pack = packs[i], self = QPointer(this)](QPointF from) {
            Billing::Instance().TryMakePurchase(pack, from, [=](const PayPackDefinition& delivered) {
                if (bought)
                    bought(delivered);
                if (self)
                    self->RefreshUIData();
            });
        });
    return isFull;
}
