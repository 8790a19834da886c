// A place of the storage strip. A tap or a pull out of the strip brings its item back to the board, a pull sideways scrolls
// the strip.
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
    void Await(double seconds); // it is on its way, and not to be seen before
    bool contains(const QPointF& point) const override { return IsInReach(this, point); }

    static StoreItem* Find(const QQuickItem* strip, const std::function<bool(const StoreItem&)>& fits);
    // Where an item comes to lie that is dropped there: the first place to the right of it; -1: behind all.
    static int IndexAt(const QQuickItem* strip, QPointF canvas);

protected:
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void Bring();
    void Pull(QPointF canvas);
    void PutBack(const std::function<void(MergeController&)>& letGo); // if the board doesn't take it

    int curIndex = -1;
    QPointer<MergeItem> m_view;
    QPointF m_from;
    bool m_isOut = false; // in the finger
};
