// The screen of the boards: orders at the top, the board, the selected item below it, and at the foot storage and bag.
//
// Its concerns stand in files of their own: UIPanel_MergeOrders, UIPanel_MergeSelected, UIPanel_MergeBag.
#pragma once
#include "game/board/controller/UIMergeBase.h"
#include "game/board/model/MergeItemData.h"

enum class CurrencyID;
class IconRoot;
class MergeMapData;
class SmoothTweenScrollRectExtend;
class UI_TaskItem;
class UiButton;
class UiText;

class UIPanel_Merge : public UIMergeBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/SmoothTweenScrollRectExtend.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiButton, btn_Close)

    REF(SmoothTweenScrollRectExtend, smoothTweenScroll)
    REF(QQuickItem, completeAllTaskRoot) // the level is done, and the next one waits
    REF(UiButton, btn_OpenTask)
    REF(UiText, t_CompleteAllTask)

    REF(IconRoot, showItem)
    REF(UiText, showTip_ItemName)
    REF(UiText, showTip_ItemDescribe)
    REF(UiButton, btn_ItemTips)
    REF(UiButton, btn_Sell)
    REF(UiButton, btn_RevokeSell)
    REF(UiButton, btn_Unlock) // sets free what is in a bubble or a web
    REF(UiButton, btn_Needle) // pops the bubble
    REF(UiButton, btn_Speed)  // uses a booster
    REF(UiButton, btn_ClearCDbyGem)
    REF(UiButton, btn_OpenBox)
    REF(QQuickItem, swallowLayout) // what a hungry producer wants

    REF(QQuickItem, grid_Store)
    Q_PROPERTY(int storePlaces MEMBER m_storePlaces NOTIFY storePlacesChanged)
    REF(UiButton, btn_spawn) // the bag, and what comes out of it next
    REF(IconRoot, bagItem)
    REF(QQuickItem, spawnTipAnim) // a hand that points at it
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    void onTick(double seconds) override;
    void onLate(double) override;

    void InitTask(); // the strip of orders, once the board stands

    void RefreshSelectItemInfo() override;
    void RefreshRewardBox() override;
    void RefreshBottomStore(int index, bool animated) override;
    void StoreTipTween() override;

signals:
    void storePlacesChanged();

private:
    void TellFlyTargets(bool here) const;

    // UIPanel_MergeOrders.cpp
    void RefreshTaskItem();
    void ResetTaskLayout();
    void RefreshTopTaskUI();
    void DestroyTaskItem(UI_TaskItem* card);
    void DestroyAllTaskItem();

    // UIPanel_MergeSelected.cpp
    void InitSelected();
    void RefreshCountDown();
    void ShowAbout(const MergeItemData& item);
    void SellClick();
    void RevokeSellClick();
    void UnlockClick(CurrencyID with);
    void ShowWishes(const MergeItemData* eater);
    void ClearCDClick();

    // UIPanel_MergeBag.cpp
    void TryMoveItemToMapByClick();
    void RefreshSpawnTip(double seconds);

    std::weak_ptr<MergeMapData> m_board; // that it shows
    QList<QPointer<UI_TaskItem>> m_cards;
    bool m_isStale = false; // what lies on the board has changed
    double m_second = 0;
    int m_storePlaces = 0;
    double m_sinceBagTap = -1; // seconds; -1: no hint is due
};
