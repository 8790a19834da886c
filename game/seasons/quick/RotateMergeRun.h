// One run at Andrew's belt, on a board of its own: goods ride by on plates, are merged there, and Andrew takes the
// dishes that he has ordered, one after the other, before the bell rings. A run ends with its screen, or when another
// board opens, and is never saved.
//
// Each call books all that it does; the screen only shows it. Time passes by Tick(), which the screen doesn't call
// while something covers it.
#pragma once
#include "game/board/model/BoardOrders.h"
#include "game/board/model/BoardRules.h"
#include "game/seasons/quick/RotateMergeDefinition.h"

class MergeMapData;

class RotateMergeRun : public BoardOrders {
public:
    ~RotateMergeRun() override { All().removeOne(this); }
    // Opens the run's board, on which the first goods lie. Ask row.CanBePlayed() before.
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
    // Put() and Drop() also work when the item's plate has left meanwhile, under the finger.
    BoardEvents Put(const MergeItemPtr& item); // a tapped item: on the first empty cell
    BoardEvents Drop(const MergeItemPtr& item, BoardCell cell);

    // ---- The order
    const QList<const MergeItemDefinition*>& goalList() const { return m_goalList; } // small dishes first
    int goalItemIndex() const { return m_goalItemIndex; } // of the next dish; the size of the list: all are served
    const MergeItemDefinition* goalItemDef() const { return m_goalList.value(m_goalItemIndex); } // null: all are served
    const MergeRewardItem& reward() const { return m_reward; }
    bool IsWon() const { return m_goalItemIndex == m_goalList.size(); }
    bool IsOn() const; // the run is neither won nor left
    // Takes an item off the board, if it is the dish that is wanted now. The last dish wins the run, which pays then.
    bool Deliver(const MergeItemPtr& item);
    bool Serves(MergeLevelType type) const override { return IsOrderQuickly(type) && IsOn(); }
    QList<BoardOrder> Open(MergeLevelType) const override; // all dishes that are still to come: the board marks them

    // ---- What runs out, and can be bought
    int leftItemCount() const { return m_leftItemCount; } // goods still in the oven
    double leftTime() const { return m_leftTime; }        // seconds; 0: the bell has rung
    int price() const { return m_row.costItem.num; }      // in coins, of more goods or of more time
    int addItemCount() const { return m_row.addItemCount; }
    void AddItems() { m_leftItemCount += addItemCount(); }
    static constexpr int moreSeconds = 30;
    void AddTime(); // an empty oven gets goods, too, so that the time is of use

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
