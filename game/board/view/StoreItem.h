// A place in the row of stored items below the board. A tap, or a pull out of the row, brings its item back to the
// board; a pull sideways scrolls the row.
#pragma once
#include "game/board/model/MergeItemData.h"
#include "ui/widgets/controls/UiClickable.h"

class MergeController;
class MergeItem;

class StoreItem : public TouchItem {
    Q_OBJECT
public:
    explicit StoreItem(QQuickItem* parent = nullptr);
    void InitItem(int index, const MergeItemPtr& item); // null: the place is empty
    MergeItemPtr ItemData() const;
    void Await(double seconds); // the item is still flying here, and stays hidden until then
    bool contains(const QPointF& point) const override { return IsInReach(this, point); }

    static StoreItem* Find(const QQuickItem* strip, const std::function<bool(const StoreItem&)>& fits);
    // The place that an item gets if it is dropped at `canvas`: that of the first item to its right; -1: the end.
    static int IndexAt(const QQuickItem* strip, QPointF canvas);

protected:
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void Bring();
    void Pull(QPointF canvas);
    void PutBack(const std::function<void(MergeController&)>& letGo); // shown here again, if the board hasn't taken it

    int curIndex = -1;
    QPointer<MergeItem> m_view;
    QPointF m_from;
    bool m_isOut = false; // the finger has pulled the item out of the row
};
