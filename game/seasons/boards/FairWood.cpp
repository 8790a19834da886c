#include "game/seasons/boards/FairWood.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(FairWood)

using paint::faint;

static void paintBeam(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    const QColor rim = c.bark.darker(150);
    paint::box(painter, rect, 20, rim);
    const QRectF face = rect.adjusted(5, 4, -5, -8);
    paint::box(painter, face, 17, paint::down(face, { { 0, c.woodLight.darker(118) }, { 1, c.bark } }));
    const double nail = 8, side = 28;
    painter.setPen(Qt::NoPen);
    painter.setBrush(rim);
    for (const double x : { face.left() + side, face.right() - side })
        for (const double y : { face.top() + face.height() * .26, face.bottom() - face.height() * .26 })
            painter.drawEllipse(QPointF(x, y), nail, nail);
}

static void paintCurtain(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    painter.fillRect(rect, paint::down(rect, { { 0, c.berry.lip }, { 1, c.berry.base } }));
    constexpr double fold = 84;
    QLinearGradient folds(0, 0, fold, 0);
    folds.setSpread(QGradient::RepeatSpread);
    folds.setStops(
        { { 0, faint(c.berry.edge, .55) }, { .35, faint(c.berry.light, .3) }, { 1, faint(c.berry.edge, .55) } });
    painter.fillRect(rect, folds);
    paint::icon(painter, paint::square({ rect.width() * .22, rect.height() * .6 }, rect.width() * .9), "rays", {}, .4);
    paint::icon(painter, paint::square({ rect.width() * .22, rect.height() * .6 }, rect.width() * .6), "glow", {}, .8);

    QPainterPath string({ -10, 60 });
    string.quadTo({ rect.width() / 4, 150 }, { rect.width() / 2, 70 });
    string.quadTo({ rect.width() * 3 / 4, 150 }, { rect.width() + 10, 60 });
    paint::lamps(painter, string, 12);
}

QMarginsF FairWood::spill() const
{
    return piece() == Frame ? paint::shadowSpill(16, 26) : piece() == Sign ? paint::shadowSpill(8, 14) : QMarginsF();
}

void FairWood::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const QColor rim = c.bark.darker(130);
    switch (piece()) {
    case Frame:
        paint::shadow(painter, rect, 36, 16, 26, .75);
        paint::box(painter, rect, 36, rim);
        break;
    case Shade:
        painter.fillRect(rect, paint::down(rect, { { 0, faint(c.shadow, .44) }, { 1, faint(c.shadow, 0) } }));
        break;
    case Counter:
    case Ledge: {
        const auto tone = [&](const QColor& wood) {
            return piece() == Counter ? wood : paint::mix(wood.darker(112), c.clubShade, .45);
        };
        paint::box(painter, rect, 34, rim);
        const QRectF face = rect.adjusted(5, 4, -5, -8);
        paint::box(painter, face, 31,
            paint::down(face,
                { { 0, tone(c.sandFoot.lighter(112)) }, { .14, tone(c.woodLight) }, { 1, tone(c.wood.lighter(102)) } }));
        break;
    }
    case Beam:
        paintBeam(painter, rect);
        break;
    case Sign: {
        paint::shadow(painter, rect, 34, 8, 14, .6);
        paint::box(painter, rect, 34, ramp().edge);
        const QRectF face = rect.adjusted(4, 4, -4, -9);
        paint::box(
            painter, face, 31, paint::down(face, { { 0, ramp().light }, { .6, ramp().base }, { 1, ramp().lip } }));
        paint::box(painter, { face.x() + 10, face.y() + 5, face.width() - 20, 34 }, 17, faint(Qt::white, .22));
        break;
    }
    case Curtain:
        paintCurtain(painter, rect);
    }
}
