/*
 * Shows a picture that its caller describes by key, painter and spill; Show keeps the look, and
 * updatePaintNode paints it on the next update.
 */
#include "ui/widgets/paint/UiPart.h"
#include "engine/drawing/Picture.h"

UiLook KnobLook(const UiRamp& ramp, double dot)
{
    const auto paint = [ramp, dot](QPainter& painter, const QRectF& rect) {
        paint::shadow(painter, rect, rect.width() / 2, 6, 14);
        paint::slab(painter, rect, rect.width() / 2, ramp.edge, ramp.light, ramp.base, 6, 10);
        paint::box(painter, paint::square(rect.center(), dot), dot / 2, QColor(255, 255, 255, 217));
    };
    // Ramp and dot both shape the picture, so both stand in the key.
    return { QString("knob|%1|%2").arg(ramp.key()).arg(dot), paint, paint::shadowSpill(6, 14) };
}

UiPart::UiPart(QQuickItem* parent) : QQuickItem(parent) { setFlag(ItemHasContents); }

void UiPart::Show(UiLook look)
{
    // Only the key is compared: a new painter or spill under the same key is ignored.
    if (look.key == m_look.key)
        return;
    m_look = std::move(look);
    update();
}

QSGNode* UiPart::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    // Nothing to paint yet: the old node belongs to this function, so it is deleted here.
    if (!m_look.paint) {
        delete old;
        return nullptr;
    }
    return paintedNode(
        old, this, m_look.key, m_look.spill, [this](QPainter& painter) { m_look.paint(painter, boundingRect()); });
}
