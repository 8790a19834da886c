// The storage: its items, which can be moved and taken out, and more places for sale. The second page is the top store.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiTabs.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class ItemBg_Storage;
class Item_Storage;
class Item_TopStorage;

class UIPanel_Store : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, lbl_Title)
    REF(UiTabs, toggleGroup)

    REF(QQuickItem, trans_normalStore)
    REF(UiText, lblDiscribe)
    REF(UiButton, btn_ShowNormalTutorial)
    REF(QQuickItem, itemBgGrid)
    REF(QQuickItem, itemGrid) // the stored items, in front of the places
    REF(QQuickItem, gemOffer)
    REF(UiText, t_UnlockByGem)
    REF(UiButton, btn_BuyGridByGem)

    REF(QQuickItem, trans_topStore)
    REF(UiText, t_topDescribe)
    REF(QQuickItem, trans_topItemRoot)
public:
    void OnInitUI() override;

private:
    void BuyGrid(bool isBought);
    void InitGridBg();
    void InitItem();
    void TrySetItemToMap(Item_Storage* view);
    void MoveItem(Item_Storage* view, QPointF canvas);
    void ArrangeItems();
    void InitTopItem();
    void ShowPage(int page);

    QList<ItemBg_Storage*> gridBgList;
    QList<Item_Storage*> storeItemList;
};
