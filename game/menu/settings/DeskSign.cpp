#include "game/menu/settings/DeskSign.h"
#include "engine/drawing/Picture.h"

REGISTER(DeskSign)

DeskSign::DeskSign(QQuickItem* parent) : UiClickable(parent)
{
    setFlag(ItemHasContents);
    setImplicitSize(226, 214);
    connect(this, &DeskSign::lookChanged, this, &QQuickItem::update);
}

QSGNode* DeskSign::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, lookOf(this), paint::shadowSpill(10, 20), [this](QPainter& painter) {
        const QRectF rect = boundingRect();
        paint::shadow(painter, rect, 40, 10, 20);
        const QRectF face = paint::slab(painter, rect, 40, ramp().lip, ramp().pale(), ramp().pale(.15));
        paint::glow(painter, face, .9);
        paint::icon(painter, { rect.center().x() - 57, 20, 114, 114 }, icon());

        const paint::Lettering ink { .size = 34, .color = palette().ink };
        const QRectF room(12, 134, rect.width() - 24, 62);
        paint::words(painter, room,
            paint::set(text(), ink, { .width = room.width(), .height = room.height(), .least = 20 }), ink);
    });
}
