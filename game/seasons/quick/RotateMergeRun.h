// One run at Andrew's belt, on a board of its own: goods ride by on plates, are merged there, and he takes the dishes that he
// has ordered, one after the other, before the bell rings. It ends with its screen, or when another board opens, and is never
// saved.
//
// Each call books all that it does. The screen shows it, and says when time passes: not while it is covered.
#pragma once
#include "game/board/model/BoardOrders.h"
#include "game/board/model/BoardRules.h"
#include "game/seasons/quick/RotateMergeDefinition.h"

class MergeMapData;

class RotateMergeRun : public BoardOrders {
public:
    ~RotateMergeRun() override { All().removeOne(this); }
    // It opens its board, on which the first goods lie. Ask before whether the row can be played.
    static std::shared_ptr<RotateMergeRun> Begin(const RotateMergeDefinition& row, int level);
    const QDateTime openTime; // by the server's clock

    // ---- The belt. A plate goes when its goods are laid on the board, or when it has reached the end.
    struct Plate {
        MergeItemPtr item;
        double way = 0; // since it left the oven, in canvas units
    };
    const QList<Plate>& Plates() const { return m_plates; } // the oldest first
    double beltLength = 4400;                               // as the screen has drawn it
    static constexpr double moveSpeed = 300;                // canvas units a second

    void Tick(double seconds); // goods come and ride on, and the clock runs
    // Also when its plate has left meanwhile, under the finger.
    BoardEvents Put(const MergeItemPtr& item); // a tapped one: on the first empty cell
    BoardEvents Drop(const MergeItemPtr& item, BoardCell cell);

    // ---- The order
    const QList<const MergeItemDefinition*>& goalList() const { return m_goalList; } // small dishes first
    int goalItemIndex() const { return m_goalItemIndex; } // of the next one; the size of the list: all are served
    const MergeItemDefinition* goalItemDef() const { return m_goalList.value(m_goalItemIndex); } // null: all are served
    const MergeRewardItem& reward() const { return m_reward; }
    bool IsWon() const { return m_goalItemIndex == m_goalList.size(); }
    bool IsOn() const; // neither won nor left
    // Takes it off the board, if it is the dish that is wanted now. With the last one the run is won, and has paid.
    bool Deliver(const MergeItemPtr& item);
    bool Serves(MergeLevelType type) const override { return IsOrderQuickly(type) && IsOn(); }
    QList<BoardOrder> Open(MergeLevelType) const override; // all that is still to come, which the board marks

    // ---- What runs out, and can be bought
    int leftItemCount() const { return m_leftItemCount; } // still in the oven
    double leftTime() const { return m_leftTime; }        // seconds; 0: the bell has rung
    int price() const { return m_row.costItem.num; }      // in coins, of either
    int addItemCount() const { return m_row.addItemCount; }
    void AddItems() { m_leftItemCount += addItemCount(); }
    static constexpr int moreSeconds = 30;
    void AddTime(); // an empty oven gets something to use it for

private:
    RotateMergeRun(const RotateMergeDefinition& row, int level);
    bool CanTake(const MergeItemPtr& item) const;
    MergeItemPtr NextItem() const;
    BoardEvents Taken(const MergeItemPtr& item, const BoardEvents& events);

    const RotateMergeDefinition m_row;
    std::shared_ptr<MergeMapData> m_board;
    QList<const MergeItemDefinition*> m_goalList;
    int m_goalItemIndex = 0;
    MergeRewardItem m_reward;
    QList<Plate> m_plates;
    QList<MergeItemPtr> m_missed; // their plates have left. A finger may still hold one
    double m_sinceItem = 0;
    int m_leftItemCount;
    double m_leftTime;
};
