#include "app/drive/Sight.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"

static void collect(QQuickItem* item, QStringList path, QRectF window, QList<SeenItem>& seen)
{
    if (!item->isVisible() || item->opacity() == 0)
        return;
    // displayText: what an input field shows, with dots for a password.
    const QVariant shown = item->property("displayText");
    const QString name = item->objectName(), text = (shown.isValid() ? shown : item->property("text")).toString();
    const bool isNamed = !(name.isEmpty() && text.isEmpty());
    if (!name.isEmpty())
        path << name;
    if (isNamed || item->clip()) { // only if needed: mapping a place to the canvas takes long
        const QRectF rect = item->mapRectToItem(stage().canvas, { {}, item->size() });
        if (isNamed && rect.intersects(window))
            seen << SeenItem { item, path, text, rect, rect & window };
        if (item->clip())
            window &= rect;
    }
    for (auto* child : inDrawingOrder(item->childItems()))
        collect(child, path, window, seen);
}

QList<SeenItem> SeenItems()
{
    QList<SeenItem> seen;
    for (auto* child : inDrawingOrder(stage().canvas->childItems()))
        collect(child, {}, { {}, stage().canvas->size() }, seen);
    return seen;
}

const QQuickItem* ListAround(const QQuickItem* item)
{
    while (item && !item->inherits("QQuickFlickable"))
        item = item->parentItem();
    return item;
}

static bool matches(const QStringList& path, QStringList wanted) // `wanted` may leave out names in between
{
    if (path.isEmpty() || path.last() != wanted.last())
        return false;
    for (const auto& name : path)
        if (!wanted.isEmpty() && name == wanted.first())
            wanted.removeFirst();
    return wanted.isEmpty();
}

DrivePlace PlaceOf(const QString& path)
{
    const auto seen = SeenItems();
    for (auto one = seen.rbegin(); one != seen.rend(); ++one)
        if (matches(one->path, path.split('/')))
            return { one->rect.center(), one->item };
    throw DriveFault("no visible item is called '" + path + "'");
}

void RequireReachable(const DrivePlace& place)
{
    if (!place.item)
        return;
    const auto* front = itemUnder(stage().canvas, stage().canvas->mapToScene(place.point));
    if (!front)
        throw DriveFault("'" + place.item->objectName() + "' takes no touch");
    if (front != place.item && !front->isAncestorOf(place.item) && !place.item->isAncestorOf(front))
        throw DriveFault("'" + place.item->objectName() + "' lies under another item");
}
