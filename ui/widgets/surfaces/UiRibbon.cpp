#include "ui/widgets/surfaces/UiRibbon.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(UiRibbon)

constexpr double tail = 84, notch = 31, below = .2; // the tails hang this share of the height lower

QMarginsF UiRibbon::spill() const { return paint::shadowSpill(10, 18) + QMarginsF(0, 0, 0, height() * below); }

static void paintTail(QPainter& painter, double height, const UiRamp& ramp) // the left tail
{
    const double top = height * below + 6, foot = height * (1 + below) - 4, end = tail + 27;
    const QPolygonF cloth { { 3, top }, { end, top }, { end, foot }, { 3, foot }, { 3 + notch, (top + foot) / 2 } };
    const QPolygonF fold { { tail - 10, height - 8 }, { end, height - 8 }, { end, foot } };
    QLinearGradient gradient(0, 0, tail, 0);
    gradient.setStops({ { 0, ramp.base }, { 1, ramp.lip } });
    painter.setPen({ ramp.edge, 5, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin });
    painter.setBrush(gradient);
    painter.drawPolygon(cloth);
    painter.setPen(Qt::NoPen);
    painter.setBrush(ramp.edge);
    painter.drawPolygon(fold);
}

void UiRibbon::paint(QPainter& painter, const QRectF& rect) const
{
    paintTail(painter, rect.height(), ramp());
    painter.save();
    painter.translate(rect.width(), 0);
    painter.scale(-1, 1);
    paintTail(painter, rect.height(), ramp());
    painter.restore();

    const QRectF band = rect.adjusted(tail - 14, 0, 14 - tail, 0), face = band.adjusted(6, 6, -6, -6);
    paint::shadow(painter, band, 18, 10, 18, .4);
    paint::box(painter, band, 18, ramp().edge);
    paint::box(painter, face, 13, paint::down(face, { { 0, ramp().light }, { .5, ramp().base }, { 1, ramp().lip } }));
    const QRectF thread(band.x() + 12, band.y() + 12, band.width() - 24, 4);
    paint::box(painter, thread, 2, QColor(255, 255, 255, 140));
    paint::box(painter, thread.translated(0, band.height() - 30), 2, QColor(255, 255, 255, 76));

    const auto letters = paint::on(ramp(), px(), 5);
    const auto words = paint::set(text(), letters, { band.width() - 60, band.height() - 20 });
    paint::words(painter, band.translated(0, -2), words, letters);
}
