#include "game/cards/packs/PackFoil.h"
#include "engine/Node.h"
#include "engine/Picture.h"
#include <QPainterPath>

REGISTER(PackFoil)

static constexpr QSizeF drawn { 560, 780 }; // all the figures below

PackFoil::PackFoil(QQuickItem* parent) : UiPainted(drawn, parent) {}

static QPainterPath tornEdge() // from left to right
{
    QPainterPath path;
    constexpr int teeth = 16;
    constexpr double left = 11, wide = drawn.width() - 2 * left;
    for (int i = 0; i <= teeth; ++i) {
        const QPointF at(left + wide * i / teeth, PackFoil::tear + (i % 2 ? 11 : -11) + 9 * std::sin(i * 1.7));
        i ? path.lineTo(at) : path.moveTo(at);
    }
    return path;
}

static void mouth(QPainter& painter) // as far as one can see into it
{
    const QRectF mouth(12, PackFoil::tear - 44, drawn.width() - 24, 110);
    painter.setPen(Qt::NoPen);
    painter.setBrush(palette().bark);
    painter.drawEllipse(mouth);
    painter.setBrush(palette().lamp);
    painter.drawEllipse(mouth.adjusted(8, 6, -8, -6));
}

void PackFoil::paint(QPainter& painter, const QRectF& rect) const
{
    const QRectF all({}, drawn);
    painter.scale(rect.width() / all.width(), rect.width() / all.width());
    if (piece() == Pouch)
        mouth(painter);
    painter.save();
    if (piece() != Whole) {
        QPainterPath kept = tornEdge();
        const double end = piece() == Strip ? all.top() : all.bottom();
        for (const QPointF corner : { QPointF(all.right(), end), { all.left(), end } })
            kept.lineTo(corner);
        painter.setClipPath(kept);
    }
    const QString pack = QString("Pack_%1").arg(std::clamp(rarity(), 1, 5));
    painter.drawImage(all, pictureOf({ .address = pack })); // unpacked once for all pieces, whatever their size
    painter.restore();
    if (piece() != Whole)
        painter.strokePath(tornEdge(), QPen(palette().milk, 6, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}
