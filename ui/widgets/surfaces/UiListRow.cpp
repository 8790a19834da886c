#include "ui/widgets/surfaces/UiListRow.h"
#include "engine/drawing/Picture.h"

REGISTER(UiListRow)

static const QRectF portrait { 22, 17, 122, 122 };

UiListRow::UiListRow(QQuickItem* parent) : UiClickable(parent)
{
    setFlag(ItemHasContents);
    setImplicitSize(908, 160);
    connect(this, &UiListRow::lookChanged, this, &QQuickItem::update);
}

QSGNode* UiListRow::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, "list row|" + ramp().key(), paint::shadowSpill(6, 14), [this](QPainter& painter) {
        const auto& c = palette();
        paint::shadow(painter, boundingRect(), 40, 6, 14, .35);
        paint::slab(painter, boundingRect(), 40, c.line, c.cardTop, c.cardTop, 4, 8);
        paint::box(painter, portrait, 61, ramp().lip);
        paint::box(painter, portrait.adjusted(6, 6, -6, -6), 55, c.sky);
    });
}
