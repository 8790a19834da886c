#include "game/teams/chat/ChatBubble.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

REGISTER(ChatBubble)

void ChatBubble::paint(QPainter& painter, const QRectF& rect) const
{
    const bool isPlain = !ramp().dark;
    const QColor rim = isPlain ? palette().line : paint::mix(ramp().lip, ramp().light, .4);
    const QColor paper = isPlain ? QColor(Qt::white) : ramp().pale(.7);
    const double out = own() ? 1 : -1, side = own() ? rect.right() : rect.left();
    const auto tip = [&](double inset, const QColor& colour) {
        const QPointF corners[] { { side - 14 * out, 30 + .8 * inset }, { side + (20 - 1.6 * inset) * out, 46 },
            { side - 14 * out, 72 - 1.4 * inset } };
        painter.setPen(Qt::NoPen);
        painter.setBrush(colour);
        painter.drawPolygon(corners, 3);
    };
    paint::shadow(painter, rect, 34, 6, 14, .4);
    tip(0, rim);
    paint::slab(painter, rect, 34, rim, paper, paper, 4, 8);
    tip(5, paper);
    if (light().isEmpty())
        return;
    const bool isGlow = light() == "glow";
    const QPointF middle(isGlow ? 90 : 125, rect.center().y() - 2);
    paintPicture(painter, paint::square(middle, (isGlow ? .85 : 1.07) * rect.height()),
        { .address = light(), .tint = paint::mix(ramp().light, ramp().base, .5) });
    painter.translate(middle);
    painter.rotate(-6);
    paint::icon(painter, paint::square({}, 128), icon());
}
