// Below the board: what the selected item is, and what the player can do with it. BoardPrices and BoardRules know what
// that costs, and whether it is possible.
#pragma once
#include "game/board/controller/MergeController.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/surfaces/UiTray.h"
#include "ui/widgets/words/UiText.h"

class SelectedItemBar : public Node {
    Q_OBJECT
    REF_OPT(MergeController, mergeController) // the board that the bar belongs to
    REF(UiTray, showItemBox)
    REF(IconRoot, showItem)
    REF(UiText, showTip_ItemName)
    REF(UiText, showTip_ItemDescribe)
    REF(QQuickItem, swallowLayout) // what a hungry producer wants
    Q_PROPERTY(int rarity MEMBER m_rarity NOTIFY rarityChanged)

    REF(UiButton, btn_MergeTutorial)
    REF(UiButton, btn_needleTutor) // a lesson on needles; shows how many the player has
    REF(UiButton, btn_ItemTips)
    REF(UiButton, btn_Sell)
    REF(UiButton, btn_RevokeSell)
    REF(UiButton, btn_Unlock) // frees an item from its bubble or web
    REF(UiButton, btn_Needle) // pops the bubble, for needles or an advert
    REF(UiButton, btn_Speed)  // uses a booster
    REF(UiButton, btn_ClearCDbyGem)
    REF(UiButton, btn_ClearCDbyAD)
    REF(UiButton, btn_OpenBox)
public:
    void onCreated() override;

    void Refresh();          // called when another item is selected, or the selected one can do more or less now
    void RefreshCountDown(); // called once a second
    const MergeItemPtr& item() const { return m_item; } // the item that the bar shows

signals:
    void rarityChanged();

private:
    void RefreshLanguageText();
    void RefreshButtons(const MergeItemPtr& item);
    void ShowAbout(const MergeItemData& item);
    void ShowNeedles(const MergeItemData& bubble);
    void ShowClearCD(const MergeItemData& waiting);
    void ShowWishes(const MergeItemData* eater);
    void SellClick();
    void RevokeSellClick();
    void NeedleClick();

    MergeItemPtr m_item;
    int m_rarity = 0;
};
