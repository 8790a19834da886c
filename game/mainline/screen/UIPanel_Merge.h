// The screen of the boards: orders at the top, the board, the selected item below it, and at the foot storage and bag.
//
// Its concerns stand in files of their own, UIPanel_MergeOrders and UIPanel_MergeBag. SelectedItemBar is a class.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/wiring/Signal.h"
#include "game/board/controller/UIMergeBase.h"
#include "game/board/model/MergeItemData.h"
#include "game/mainline/screen/SelectedItemBar.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/scroll/SmoothTweenItem.h"
#include "ui/widgets/scroll/SmoothTweenScrollRectExtend.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/words/UiText.h"

enum class CurrencyID;
class MergeMapData;
class StripCard;
class UI_TaskItem;
class UI_TaskItemEvent;
struct BoardOrder;

class UIPanel_Merge : public UIMergeBase {
    Q_OBJECT
    REF(UiButton, btn_Close)
    REF(UiButton, btn_openShop)
    REF(IconRoot, taskBgRoot) // the backgrounds of an event's board, in place of those of the main line
    REF(IconRoot, tableBgRoot)
    REF(IconRoot, mapBgRoot)
    REF(UiText, t_EventTitle)
    REF(UiText, txtDailyTime) // until its end

    REF(QQuickItem, taskViewScrollView) // in it, the strip of orders
    REF(SmoothTweenScrollRectExtend, smoothTweenScroll)
    REF(IconRoot, targetItemParent)           // the counter of an event that wants one thing, in place of cards
    REF(IconRoot, nextGiftRoot)               // beside the cards of one whose points open gifts: the way to them
    REF(SmoothTweenItem, completeAllTaskRoot) // the card that stands there when no order does
    Q_PROPERTY(QStringList guests MEMBER m_guests NOTIFY guestsChanged) // behind it, who lives here
    REF(UiButton, btn_OpenTask)
    REF(UiText, t_CompleteAllTask)
    REF(QQuickItem, trans_ShowCompleteTask) // the bar of an order that has just become complete, over the next one
    REF(Picture, taskHeadIcon)
    REF(UiText, t_ShowTaskDesc)
    REF(QQuickItem, group_TaskReward)
    REF(UiButton, btn_CompleteTask)

    REF(SelectedItemBar, group_ShowCommonInfo)

    REF(QQuickItem, grid_Store)
    Q_PROPERTY(int storePlaces MEMBER m_storePlaces NOTIFY storePlacesChanged)
    REF(UiButton, btn_OpenStore)
    REF(QQuickItem, storeRedTip)
    REF(UiButton, btn_spawn) // the bag, and what comes out of it next
    REF(IconRoot, bagItem)
    REF(UiDot, bagCount)
    REF(QQuickItem, spawnTipAnim) // a hand that points at it
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    void onTick(double seconds) override;
    void onLate(double) override;

    void InitTask(); // what the board asks for, once it stands

    void RefreshSelectItemInfo() override;
    void RefreshRewardBox() override;
    void RefreshBottomStore(int index, bool animated) override;
    void StoreTipTween() override;
    void ShowNewDiscoveryView(const QString& key) override;

    static Signal<>& onEnterAndRefreshRedPointState(); // the player has left a board, where much may have been found
    static Signal<>& wantsHome();                      // while a level ends, and nobody leaves

signals:
    void storePlacesChanged();
    void guestsChanged();

private:
    void BindButtons();
    static QString OwnTemplate(const QString& layer); // of the open board; empty: it has none
    void SetMergeBg();
    void RefreshDailyTime();
    void Teach();
    void AskForAdvert() const;
    bool IsQuiet() const;                        // nothing but the board is there, and nobody leaves it
    bool IsCalm() const { return m_calm >= .4; } // for that long nobody has touched anything
    void ShowNews(double seconds);
    void TellFlyTargets(bool here) const;
    void ShieldButtons(bool shielded) { IsCanClickButton = !shielded; }

    // UIPanel_MergeOrders.cpp
    void RefreshTaskItem();
    void AddCard(const BoardOrder& order);
    bool IsServing() const;                 // somebody is, and it is being shown
    UI_TaskItemEvent* EventCounter() const; // null: the board has orders, or wants nothing more
    void RefreshCounter();
    void ResetTaskLayout();
    void LeadToFront();
    void LookForFeatures();
    void RefreshTopTaskUI();
    void DestroyTaskItem(UI_TaskItem* card);
    void DestroyAllTaskItem();
    bool TeachCards() const; // true: one of them has a lesson that begins now
    void IntroduceNext();
    void RefreshCompleteTask(UI_TaskItem& card);
    void HideCompleteTask();

    // UIPanel_MergeBag.cpp
    void TryMoveItemToMapByClick();
    void TeachBag();
    void RefreshSpawnTip(double seconds);

    std::weak_ptr<MergeMapData> m_board; // that it shows
    bool IsCanClickButton = true;        // the one that leads home; false while a level ends
    bool m_isLeftByHand = false;         // by that button
    QList<QPointer<UI_TaskItem>> m_cards;
    QPointer<UI_TaskItem> m_completeTask; // in the bar
    int m_completeTaskLeft = 0;           // seconds that it is still there
    bool m_leadsToFront = false;          // where an order can be served now
    bool m_isLevelServed = false;         // the last order has just gone, and the level's panel is due
    bool m_isStale = false;               // what lies on the board has changed
    QList<bool> m_openFeatures;           // of the strip
    double m_second = 0;
    QStringList m_finds; // not celebrated yet
    double m_calm = 0;   // seconds since a finger was there, or anything else went on
    int m_bagWaits = 0;  // for so many seconds it could have been explained

    int m_storePlaces = 0;
    QStringList m_guests;
    double m_sinceBagTap = -1; // seconds; -1: no hint is due
};
