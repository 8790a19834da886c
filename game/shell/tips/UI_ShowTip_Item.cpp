#include "game/shell/tips/UI_ShowTip_Item.h"
#include "engine/Stage.h"
#include "engine/Upstairs.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/shell/tips/ItemBook.h"
#include "game/shell/tips/ItemShop.h"
#include "ui/widgets/IconRoot.h"
#include "ui/widgets/UiButton.h"
#include "ui/widgets/UiCell.h"
#include "ui/widgets/UiText.h"

REGISTER(UI_ShowTip_Item)

constexpr int cellsInRow = 4;

void UI_ShowTip_Item::RefreshChain(const MergeItemDefinition& item, bool showSelect, bool isShowBuy)
{
    const int count = item.ChainObj->ChainSize();
    m_ArrowGO->setVisible(item.ChainPosition < count && item.ChainPosition % cellsInRow);
    if (count == 1) // there is nothing to find out
        return m_ItemRoot->Show(item.PrefabName);

    const bool isDiscovered = upstairs<ItemBook>().IsDiscovered(item.PrefabName);
    const bool isSecret = !isDiscovered && !showSelect;
    m_Index->SetText(QString::number(item.ChainPosition));
    m_Index->SetColor(showSelect ? palette().tick : palette().ink2);
    m_UnDiscoveredTag->setVisible(isSecret);
    bg->SetSelected(showSelect);
    m_ItemRoot->Show(isSecret ? QString() : item.PrefabName);
    m_ItemRoot->setOpacity(isDiscovered ? 1 : .45);
    if (isShowBuy && !isSecret)
        RefreshBuy(item.PrefabName);
}

void UI_ShowTip_Item::RefreshBuy(const QString& prefabName)
{
    btn_buy->setVisible(upstairs<ItemShop>().ChickItemCanBuy(prefabName));
    btn_buy->SetText(QString::number(upstairs<ItemShop>().GetItemPrice(prefabName)));
    btn_buy->onClick = [=, this] {
        const auto refresh = [=, cell = QPointer(this)](bool bought) {
            if (bought && cell)
                cell->RefreshBuy(prefabName);
        };
        upstairs<ItemShop>().BuyShopItem(prefabName, mapToItem(stage().canvas, boundingRect().center()), refresh);
    };
}

void UI_ShowTip_Item::RefreshContaner(const QString& prefabName, bool isLock)
{
    bg->SetOdd(true);
    m_ItemRoot->Show(prefabName);
    obj_Lock->setVisible(isLock);
}
