#include "minigame/package/view/IceFaceController.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"
#include "minigame/package/rules/MatchTile.h"
#include <QPainterPath>

namespace Match {

static void paintIce(QPainter& painter, const QRectF& rect, int cracks)
{
    painter.scale(rect.width() / 138, rect.height() / 158);
    const QRectF block(3, 3, 132, 140);
    const QColor frost = paint::mix(palette().blue.light, Qt::white, .75);
    paint::box(painter, block, 24, paint::faint(paint::mix(palette().blue.light, palette().blue.base, .4), .6));
    painter.setPen(QPen(frost, 7));
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(block, 24, 24);

    static const std::array<QPolygonF, 3> lines { QPolygonF {
                                                      { 20, 96 }, { 50, 80 }, { 66, 98 }, { 96, 70 }, { 128, 82 } },
        QPolygonF { { 66, 98 }, { 74, 134 } }, QPolygonF { { 96, 70 }, { 88, 40 }, { 104, 12 } } };
    painter.setPen(QPen(frost, 5, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    for (int i = 0; i < std::min<int>(cracks, lines.size()); ++i)
        painter.drawPolyline(lines[i]);

    painter.translate(51, 26);
    painter.rotate(-8);
    paint::box(painter, { -31, -8, 62, 16 }, 8, paint::faint(Qt::white, .8));
}

IceFaceController::IceFaceController(QQuickItem* tile) : UiPart(tile) {}

void IceFaceController::SetLeft(int left)
{
    m_left = left;
    const int cracks = MatchTile::wholeIce - left;
    Show({ QString("ice %1").arg(cracks), [cracks](auto& painter, auto& rect) { paintIce(painter, rect, cracks); } });
}

void IceFaceController::FlyTo(const QQuickItem* counter)
{
    auto* layer = parentItem()->parentItem();
    SetLeft(MatchTile::wholeIce);
    reparentInPlace(this, layer);
    setZ(3000);
    const QPointF to = counter ? layer->mapFromItem(counter, QRectF({}, counter->size()).center()) : position();
    constexpr double swells = .2, glides = flies - swells;
    const auto way = tw::sequence();
    way->append(tw::scale(this, 1.2, swells, QEasingCurve::OutBack))
        .append(tw::move(this, to - QPointF(width(), height()) / 2, glides, QEasingCurve::InOutQuad))
        .join(tw::scale(this, .4, glides, QEasingCurve::InQuad))
        .join(tw::turn(this, 366, glides));
    tw::play(way, this)->completed = [this] { destroyItem(this); };
}

}
