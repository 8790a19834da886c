// The screen of the boards: orders at the top, the board, the selected item below it, and storage and bag at the foot.
//
// Its sources: UIPanel_Merge.cpp, UIPanel_MergeOrders.cpp and UIPanel_MergeBag.cpp.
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
    REF(IconRoot, taskBgRoot) // this and the next two: backgrounds of an event's board, in place of the main board's
    REF(IconRoot, tableBgRoot)
    REF(IconRoot, mapBgRoot)
    REF(UiText, t_EventTitle)
    REF(UiText, txtDailyTime) // how long the event still lasts

    REF(QQuickItem, taskViewScrollView) // the view of the strip of orders
    REF(SmoothTweenScrollRectExtend, smoothTweenScroll)
    REF(IconRoot, targetItemParent)           // the counter of an event that wants one thing, in place of order cards
    REF(IconRoot, nextGiftRoot)               // the way to the next gift, if the event's points open gifts
    REF(SmoothTweenItem, completeAllTaskRoot) // the card that stands in the strip when there are no orders
    Q_PROPERTY(QStringList guests MEMBER m_guests NOTIFY guestsChanged) // figures behind completeAllTaskRoot
    REF(UiButton, btn_OpenTask)
    REF(UiText, t_CompleteAllTask)
    REF(QQuickItem, trans_ShowCompleteTask) // a bar that tells of an order that can be served now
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
    REF(QQuickItem, spawnTipAnim) // a hand that points at the bag
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    void onTick(double seconds) override;
    void onLate(double) override;

    void InitTask(); // shows the orders; called once the board is built

    void RefreshSelectItemInfo() override;
    void RefreshRewardBox() override;
    void RefreshBottomStore(int index, bool animated) override;
    void StoreTipTween() override;
    void ShowNewDiscoveryView(const QString& key) override;

    static Signal<>& onEnterAndRefreshRedPointState(); // raised after the player has left a board, with new finds maybe
    static Signal<>& wantsHome();                      // raised by a tap on btn_Close while a level ends

signals:
    void storePlacesChanged();
    void guestsChanged();

private:
    void BindButtons();
    static QString OwnTemplate(const QString& layer); // the open board's template for this layer; empty: it has none
    void SetMergeBg();
    void RefreshDailyTime();
    void Teach();
    void AskForAdvert() const;
    bool IsQuiet() const;                        // only the board is on the screen, and no level is ending
    bool IsCalm() const { return m_calm >= .4; } // nobody has touched anything for a moment
    void ShowNews(double seconds);
    void TellFlyTargets(bool here) const;
    void ShieldButtons(bool shielded) { IsCanClickButton = !shielded; }

    // UIPanel_MergeOrders.cpp
    void RefreshTaskItem();
    void AddCard(const BoardOrder& order);
    bool IsServing() const;                 // an order was served, and that is being shown
    UI_TaskItemEvent* EventCounter() const; // null: the board has order cards, or the event is over
    void RefreshCounter();
    void ResetTaskLayout();
    void LeadToFront();
    void LookForFeatures();
    void RefreshTopTaskUI();
    void DestroyTaskItem(UI_TaskItem* card);
    void DestroyAllTaskItem();
    bool TeachCards() const; // true: a card's lesson begins now
    void IntroduceNext();
    void RefreshCompleteTask(UI_TaskItem& card);
    void HideCompleteTask();

    // UIPanel_MergeBag.cpp
    void TryMoveItemToMapByClick();
    void TeachBag();
    void RefreshSpawnTip(double seconds);

    std::weak_ptr<MergeMapData> m_board; // the board that is shown
    bool IsCanClickButton = true;        // false while a level ends: btn_Close doesn't lead home then
    bool m_isLeftByHand = false;         // the player has tapped btn_Close
    QList<QPointer<UI_TaskItem>> m_cards;
    QPointer<UI_TaskItem> m_completeTask; // the order that trans_ShowCompleteTask tells of
    int m_completeTaskLeft = 0;           // seconds until trans_ShowCompleteTask goes
    bool m_leadsToFront = false;          // an order can be served now: the strip glides to its front
    bool m_isLevelServed = false;         // the level's last order was served: UIPanel_Task is about to open
    bool m_isStale = false;               // items have come to the board, or have left it
    QList<bool> m_openFeatures;           // which features of the strip were open a second ago
    double m_second = 0;
    QStringList m_finds; // first finds that are still to be celebrated
    double m_calm = 0;   // seconds since a finger touched the screen, or anything else went on
    int m_bagWaits = 0;  // for how many seconds the lesson on the bag could have begun

    int m_storePlaces = 0;
    QStringList m_guests;
    double m_sinceBagTap = -1; // seconds; -1: spawnTipAnim isn't due
};
