/*
 * Dresses a cell for one of three roles. In a chain, the picture, lock and edge follow from
 * whether the item is discovered and whether it is the one explained. Contents and origins show
 * their picture at once, and an origin also gets an info part. The price button and the info part
 * are made as children of the cell.
 */
#include "game/shell/tips/UI_ShowTip_Item.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/tips/ItemBook.h"
#include "game/shell/tips/ItemShop.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"

REGISTER(UI_ShowTip_Item)

constexpr int cellsInRow = 4;
constexpr char questionMark[] = "2754"; // the picture's name

void UI_ShowTip_Item::RefreshChain(const MergeItemDefinition& item, bool showSelect, bool isShowBuy)
{
    const bool isDiscovered = upstairs<ItemBook>().IsDiscovered(item.PrefabName);
    // The explained item is never secret: undiscovered, it shows its picture under a lock, while
    // an undiscovered neighbour shows the question mark without one.
    const bool isSecret = !isDiscovered && !showSelect;
    bg->SetIcon(isSecret ? questionMark : AssetSystem::PictureOfItem(item.PrefabName));
    bg->SetLocked(!isDiscovered && showSelect);
    bg->SetSelected(showSelect);
    m_Index->SetText(QString::number(item.ChainPosition));
    m_Index->SetEdge(showSelect ? palette().green.edge : palette().ink);
    // No arrow follows the chain's last item or the end of a row: in a chain of 6, positions 4 and
    // 6 have none.
    m_ArrowGO->setVisible(item.ChainPosition < item.ChainObj->ChainSize() && item.ChainPosition % cellsInRow);
    if (isShowBuy && !isSecret)
        RefreshBuy(item.PrefabName);
}

void UI_ShowTip_Item::RefreshBuy(const QString& prefabName)
{
    // A button is made only for an item on sale. Once made it is hidden, not removed, so a later
    // refresh can reuse it.
    const bool isSold = upstairs<ItemShop>().ChickItemCanBuy(prefabName);
    if (isSold && !btn_buy)
        btn_buy = qobject_cast<UiButton*>(AssetSystem::Instance().Instantiate("TipPrice", this));
    if (!btn_buy)
        return;
    btn_buy->setVisible(isSold);
    btn_buy->SetText(QString::number(upstairs<ItemShop>().GetItemPrice(prefabName)));
    btn_buy->SetSub(Localization::Translate("Obj/Shop/Buy"));
    btn_buy->onClick = [=, this] {
        // The cell may be destroyed before the purchase answers, hence the QPointer.
        const auto refresh = [=, cell = QPointer(this)](bool) { // the item may no longer be on sale
            if (cell)
                cell->RefreshBuy(prefabName);
        };
        upstairs<ItemShop>().BuyShopItem(prefabName, FlyTargets::MiddleOf(this), refresh);
    };
}

void UI_ShowTip_Item::RefreshContaner(const QString& prefabName, bool isLock)
{
    bg->SetIcon(AssetSystem::PictureOfItem(prefabName));
    bg->SetLocked(isLock);
}

void UI_ShowTip_Item::RefreshOrigin(const QString& prefabName, UIPanelBase* tip)
{
    RefreshContaner(prefabName, false);
    m_info = qobject_cast<ShowItemInfo*>(AssetSystem::Instance().Instantiate("ShowItemInfo", this));
    m_info->RefreshPrefabName(prefabName, { .curPanel = tip, .isTipUI = true });
}
