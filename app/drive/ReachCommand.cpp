// What a finger would miss: everything that can be tapped needs 110 x 110 of its own, even if it is drawn smaller.
#include "app/drive/DriveCommand.h"
#include "app/drive/Sight.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "game/seasons/pass/DressUpItem.h"
#include "ui/widgets/controls/ToggleView.h"
#include "ui/widgets/controls/UI_CheckBox.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/controls/UiToggle.h"

static constexpr double finger = 110, tolerance = 10; // neighbours may share a little

static bool canBeTapped(QQuickItem* item)
{
    const auto* touch = qobject_cast<TouchItem*>(item);
    const bool isDot = qobject_cast<ToggleView*>(item->parentItem()); // dots may be small: the player can also swipe
    const bool isScenery = qobject_cast<DressUpItem*>(item);          // missing a piece of scenery does no harm
    return touch && !isDot && !isScenery
        && (touch->onClick || qobject_cast<UI_CheckBox*>(item) || qobject_cast<UiField*>(item)
            || qobject_cast<UiToggle*>(item));
}

static const QQuickItem* hitAt(QPointF canvas)
{
    return itemUnder(stage().canvas, stage().canvas->mapToScene(canvas));
}

static bool takes(const QQuickItem* item, QPointF canvas)
{
    const auto* hit = hitAt(canvas);
    if (const auto* list = ListAround(item); list && !(hit && list->isAncestorOf(hit)))
        return item->contains(item->mapFromItem(stage().canvas, canvas)); // the list can scroll the item free
    return hit == item;
}

static double reachFrom(const QQuickItem* item, QPointF middle, QPointF way) // up to what a finger needs
{
    constexpr double step = 4;
    double reach = 0;
    while (reach < finger && takes(item, middle + way * (reach + step)))
        reach += step;
    return reach;
}

static QSizeF roomOf(const QQuickItem* item, QPointF middle)
{
    constexpr double half = (finger - tolerance) / 2;
    const auto both = [&](QPointF way) {
        if (takes(item, middle + way * half) && takes(item, middle - way * half))
            return finger;
        return reachFrom(item, middle, way) + reachFrom(item, middle, -way);
    };
    return { both({ 1, 0 }), both({ 0, 1 }) };
}

static bool isWhole(const QQuickItem* item, const QRectF& rect) // false: its list can scroll the rest into sight
{
    for (const auto* around = item->parentItem(); around; around = around->parentItem())
        if (around->clip() && !around->mapRectToItem(stage().canvas, around->boundingRect()).contains(rect))
            return false;
    return QRectF({}, stage().canvas->size()).contains(rect);
}

static Json Small(Drive&)
{
    Json::Array small;
    const auto look = [&](const auto& self, QQuickItem* item, const QString& path) -> void {
        if (!item->isVisible() || !item->isEnabled() || item->opacity() == 0)
            return;
        const QString name = item->objectName().isEmpty() ? path : path + '/' + item->objectName();
        const QRectF rect = item->mapRectToItem(stage().canvas, item->boundingRect());
        if (canBeTapped(item) && isWhole(item, rect) && hitAt(rect.center()) == item) {
            const QSizeF room = roomOf(item, rect.center());
            if (std::min(room.width(), room.height()) < finger - tolerance)
                small.push_back(QString("%1 %2 has %3 x %4 to touch")
                                    .arg(item->metaObject()->className(), name.mid(1))
                                    .arg(room.width())
                                    .arg(room.height()));
        }
        for (auto* child : item->childItems())
            self(self, child, name);
    };
    for (auto* layer : stage().canvas->childItems())
        look(look, layer, "");
    return Json::Object { { "small", small } };
}

static const DriveCommand small("small", "what a finger would miss: all that has less than 110 x 110 to touch", Small);
