// The board on the screen. It hands the player's touches to BoardRules and shows what came of them. Nothing is decided
// or kept here, so a board may be covered or closed in the middle of anything.
//
// The screen follows the open board by itself, whoever changes it. Callers of BoardRules hand its answer to Show(), so
// that the player sees how the change came about. In a template, the board stands last: items fly over everything.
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
    REF_OPT(QQuickItem, rewardBoxTrans) // the bag: an item that finds no cell flies there
public:
    explicit MergeController(QQuickItem* parent = nullptr);
    static MergeController* CurrentController(); // null: no board is shown
    static Signal<int>& energyOut();             // raised by a tap without energy; tells how many came before
    static Signal<>& tapped();                   // raised by each tap on an item, whatever came of it

    void InitMapInfo(UIMergeBase* panel); // builds the open board
    void CleanMap();

    // `from`: a place on the canvas, for items that come from outside the board.
    void Show(const BoardEvents& events, std::optional<QPointF> from = {});

    const MergeItemPtr& currentSelectItemData() const { return m_selected; } // on a cell, or in a bubble; null: none
    void SetCurrentSelectData(const MergeItemPtr& item);
    void Use(const MergeItemPtr& item); // does what a tap on the selected item does
    void SellSelectedItem();            // the item stays selected, and may be bought back
    bool IsRevoking() const { return m_isSold; }

    void RefreshMergeItemByCompleteTask(); // called when orders have come or gone
    void ResetTipCountDown() { m_idle = 0; }

    bool TakeFromStore(const MergeItemPtr& item, QPointF from); // false: the board is full

    // The finger holds an item. `drop` lays it on a cell if it comes from outside the board. Places are on the canvas.
    using DropRule = std::function<BoardEvents(MergeItemPtr, BoardCell)>;
    void TakeItem(const MergeItemPtr& item, QPointF canvas, const DropRule& drop = BoardRules::DropFromStore);
    void DragItem(QPointF canvas);
    void DropItem(QPointF canvas);
    void LetGo(); // the item that the finger holds goes back

    MergeItem* ViewOf(const MergeItemPtr& item) const { return m_views.value(item.get()); } // null: it has no cell
    MergeItem* TakeView(const MergeItemPtr& item); // for an item that has left the board: the caller moves its view on
    BubbleItem* BubbleOf(const MergeItemPtr& item) const { return m_bubbles.value(item.get()); }
    QPointF CanvasCenterOf(BoardCell cell) const;

    void onTick(double seconds) override;
    void onLate(double) override;
    void onDisabled() override { LetGo(); }
    void onDestroyed() override { CleanMap(); }

private:
    struct Held {
        MergeItemPtr item, below;  // below: the equal item under the held one, which leans to it
        QPointF from, finger, lag; // lag: how far the item still is behind the finger
        DropRule drop;
        bool isStored, moves; // moves: false if the item has to stay on its cell
        bool isFar = false;   // false: this may still be a tap
        bool isOverStore = false;
    };
    struct Departed {                                // items that left the board in the answer that is being shown
        QHash<const MergeItemData*, QPointF> places; // where they were: what comes out of them starts there
        QList<MergeItem*> views;                     // they slide into the next merged item; without one, they vanish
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
    BoardEvents Put(const Held& held, QPointF canvas) const; // lays the item on a cell, or into the storage
    void FollowFinger(double seconds);

    // MergeControllerShow.cpp
    void PlaySoundOf(const BoardEvent& first) const; // one sound for all that happens at once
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

    MergeMapData* Board() const; // the board that is shown; null: none, or it isn't open any more

    std::shared_ptr<MergeMapData> m_board;
    QPointer<UIMergeBase> m_panel;
    MergeGrid* const m_grid;
    UiPart *const m_frame, *const m_light;   // frame: around the selected item; light: below the item that would merge
    QQuickItem *const m_items, *const m_air; // items: on the cells; air: effects and bubbles above them
    TouchItem* const m_touch;
    QHash<const MergeItemData*, MergeItem*> m_views; // by item, which the view keeps alive
    QHash<const MergeItemData*, BubbleItem*> m_bubbles;
    bool m_isStale = false; // the model has changed since the views last followed it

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
    struct {
        BoardCell cell;      // where the last producer was used up
        double until = -1e9; // by the loop's unscaledTime: until then, a finger there still taps for that producer
    } m_usedUp;
    quint64 m_boxBroke = 0; // the frame in which a breaking box was last heard: several at once make one sound
};
