#include "game/mainline/panels/storage/Item_Storage.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"
#include "game/board/view/MergeItem.h"

Item_Storage::Item_Storage(const MergeItemPtr& item, bool isWanted, QPointF place, QQuickItem* parent)
    : TouchItem(parent), itemData(item), m_place(place)
{
    constexpr QSizeF size { 130, 130 };
    setObjectName(item->PrefabName());
    setSize(size);
    setPosition(place);
    auto* view = new MergeItem(item, this);
    view->setSize(size);
    view->RefreshAllStates({ .isWanted = isWanted, .works = false });
    onPress = [this](QPointF canvas) { m_grip = canvas - position(); };
    onDrag = [this](QPointF canvas) {
        tw::kill(this, true); // true: an item that still shakes its head would stay beside its place
        setZ(1);
        setPosition(canvas - m_grip);
    };
    onDrop = [this](QPointF canvas) {
        if (onMoved)
            onMoved(canvas);
    };
    onCancel = [this] { GoTo(m_place); };
    componentComplete();
}

void Item_Storage::GoTo(QPointF place)
{
    m_place = place;
    tw::play(tw::move(this, place, .2), this)->completed = [this] { setZ(0); }; // an item may shake its head meanwhile
}

void Item_Storage::Leave()
{
    setEnabled(false);
    tw::kill(this);
    tw::play(tw::scale(this, 0, .3, QEasingCurve::InBack), this)->completed = [this] { destroyItem(this); };
}
