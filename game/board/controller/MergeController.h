// The board on the screen. It hands the player's touches to BoardRules and shows what came of them; nothing is decided or
// kept here, so a board may be covered or closed in the middle of anything.
//
// It follows the open board by itself, whoever changes it. Who calls BoardRules hands the answer to Show(), so that it is
// seen as what it was. In a template it stands in front of the rest: items fly over all of it.
#pragma once
#include "engine/scene/Touch.h"
#include "engine/wiring/Signal.h"
#include "game/board/model/BoardRules.h"
#include "game/board/model/MergeMapData.h"

class BubbleItem;
class MergeGrid;
class MergeItem;
class UIMergeBase;
class UiPart;

class MergeController : public Node {
    Q_OBJECT
    REF_OPT(QQuickItem, storeTrans)     // the storage, which takes what is dropped on it; only the main board has one
    REF_OPT(QQuickItem, rewardBoxTrans) // the bag: where an item flies that finds no cell
public:
    explicit MergeController(QQuickItem* parent = nullptr);
    static MergeController* CurrentController(); // null: no board is shown
    static Signal<int>& energyOut();             // a tap found no energy: how often that had happened before
    static Signal<>& tapped();                   // an item, whatever came of it

    void InitMapInfo(UIMergeBase* panel); // builds the open board
    void CleanMap();

    // `from`: a place on the canvas, for what comes from elsewhere than the board.
    void Show(const BoardEvents& events, std::optional<QPointF> from = {});

    const MergeItemPtr& currentSelectItemData() const { return m_selected; } // on a cell, or in a bubble. Null: none
    void SetCurrentSelectData(const MergeItemPtr& item);
    void Use(const MergeItemPtr& item); // as a tap on the selected one does
    void SellSelectedItem();            // it stays selected, and may be bought back
    bool IsRevoking() const { return m_isSold; }

    void RefreshMergeItemByCompleteTask(); // orders have come or gone
    void ResetTipCountDown() { m_idle = 0; }

    bool TakeFromStore(const MergeItemPtr& item, QPointF from); // back to the board; false: that is full

    // A finger holds an item, from a cell or from elsewhere: then `drop` lays it on one. Places on the canvas.
    using DropRule = std::function<BoardEvents(MergeItemPtr, BoardCell)>;
    void TakeItem(const MergeItemPtr& item, QPointF canvas, const DropRule& drop = BoardRules::DropFromStore);
    void DragItem(QPointF canvas);
    void DropItem(QPointF canvas);
    void LetGo(); // it goes back

    MergeItem* ViewOf(const MergeItemPtr& item) const { return m_views.value(item.get()); } // null: it is on no cell
    MergeItem* TakeView(const MergeItemPtr& item); // it has left the board: who takes its view shows where it goes
    BubbleItem* BubbleOf(const MergeItemPtr& item) const { return m_bubbles.value(item.get()); }
    QPointF CanvasCenterOf(BoardCell cell) const;

    void onTick(double seconds) override;
    void onLate(double) override;
    void onDisabled() override { LetGo(); }
    void onDestroyed() override { CleanMap(); }

private:
    struct Held {
        MergeItemPtr item, below;  // the equal one that it leans to
        QPointF from, finger, lag; // how far behind the finger it still is
        DropRule drop;
        bool isStored, moves; // or stays on its cell
        bool isFar = false;   // else it may still be a tap
        bool isOverStore = false;
    };
    struct Departed {                                // while one answer of the rules is shown
        QHash<const MergeItemData*, QPointF> places; // where they were, for what comes out of them
        QList<MergeItem*> views;                     // they go into the next merged one, if there is any
    };

    // MergeController.cpp: the views, which follow the model
    MergeItem* AddView(const MergeItemPtr& item);
    BubbleItem* AddBubble(const MergeItemPtr& bubble);
    void Follow();
    void RefreshLooks();
    void ItemChanged(MergeItem* view, MergeItemData::Change change);
    void ShowFrame(double delay = 0);
    void TellPanel(const char* what, const std::function<void(UIMergeBase&)>& tell) const;
    QPointF OnBoard(QPointF canvas) const;
    QPointF OnCanvas(QPointF board) const;

    // MergeControllerTouch.cpp
    void Press(QPointF canvas);
    void Release(QPointF canvas);
    void Tap(const MergeItemPtr& item);
    void ShowLight(const MergeItemPtr& under);
    void LeanTo(const MergeItemPtr& below);
    BoardCell CellUnder(QPointF canvas, const Held& held) const;
    bool IsOverStore(QPointF canvas) const;
    BoardEvents Put(const Held& held, QPointF canvas) const; // to the rules, or into the storage
    void FollowFinger(double seconds);

    // MergeControllerShow.cpp
    void PlaySoundOf(const BoardEvent& first) const; // of all that happens at once one is heard
    QPointF PlaceOf(const MergeItemPtr& item, const Departed& departed) const;
    void ShowEvent(const BoardEvent& event, std::optional<QPointF> from, Departed& departed);
    void ShowAtHome(const MergeItemPtr& item);
    void ShowMade(const MergeItemPtr& item, std::optional<QPointF> from);
    void ShowUsedUp(const MergeItemPtr& item, QPointF place);
    void ShowEaten(const MergeItemPtr& food, const MergeItemPtr& eater, QPointF mouth);
    void ShowToBag(const MergeItemPtr& item, QPointF from);
    void ShowToStore(const MergeItemPtr& item, MergeItem* view);
    void ShowMerge(const MergeItemPtr& made, const QList<MergeItem*>& of);
    void ShowAsk(const MergeItemPtr& tool, const MergeItemPtr& target);
    void ShowNoEnergy(const MergeItemPtr& item);
    void Refuse(const MergeItemPtr& item) const;
    void Say(QPointF board, const char* text) const;
    void ShowTimeBoosterEffect(BoardCell from);

    // MergeControllerFrame.cpp
    void ShowHint();
    void StopHint();
    void CommitCounts(bool leaves);

    MergeMapData* Board() const; // the one that is shown, as long as it is open; null: another one is, or none

    std::shared_ptr<MergeMapData> m_board;
    QPointer<UIMergeBase> m_panel;
    MergeGrid* const m_grid;
    UiPart *const m_frame, *const m_light;   // around the selected one; under the one that would merge
    QQuickItem *const m_items, *const m_air; // what lies there; effects and bubbles
    TouchItem* const m_touch;
    QHash<const MergeItemData*, MergeItem*> m_views; // each holds its item
    QHash<const MergeItemData*, BubbleItem*> m_bubbles;
    bool m_isStale = false; // the model has changed

    MergeItemPtr m_selected;
    bool m_isSold = false;

    std::optional<Held> m_held;
    static constexpr double untilHint = 5; // seconds without a touch
    double m_second = 0, m_idle = 0, m_untilReport = 600;
    QList<MergeItemPtr> m_hinted;
    struct Count {
        const char* label;
        int number = 0;
    } m_merges { "merge" }, m_taps { "click" };
    quint64 m_boxBroke = 0; // the frame in which it last sounded
};
