#include "minigame/host/collection/ExhibitionWall.h"
#include "engine/scene/Node.h"
#include <QPainterPath>
#include <array>

REGISTER(ExhibitionWall)

using paint::faint;

// Heights: of the white stones on top of a wall, and of the wall down to the path.
constexpr double coping = 34, foot = 526;

QMarginsF ExhibitionWall::spill() const { return piece() == Terrace ? QMarginsF(0, coping, 0, 26) : QMarginsF(); }

void ExhibitionWall::paint(QPainter& painter, const QRectF& rect) const
{
    static constexpr decltype(&ExhibitionWall::PaintTerrace) pieces[] { &ExhibitionWall::PaintTerrace,
        &ExhibitionWall::PaintHills, &ExhibitionWall::PaintNail, &ExhibitionWall::PaintCord,
        &ExhibitionWall::PaintChalk };
    (this->*pieces[piece()])(painter, rect);
}

void ExhibitionWall::PaintHills(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    painter.scale(rect.width() / 1080, 1);
    for (const auto& [crest, colour] : { std::pair(20, c.farHill), { 70, c.hill } }) {
        QPainterPath hill(QPointF(0, crest + 60));
        hill.cubicTo(260, crest - 40, 420, crest + 80, 620, crest + 30);
        hill.cubicTo(800, crest - 20, 960, crest + 10, 1080, crest + 50);
        hill.lineTo(1080, rect.bottom());
        hill.lineTo(0, rect.bottom());
        painter.fillPath(hill, colour);
    }
}

static void paintStones(QPainter& painter, double width, int kind)
{
    static constexpr std::array<QRgb, 3> kinds[] { { 0xF2A98A, 0xD97F66, 0xB5604E }, { 0x9CC3DE, 0x6E9CC4, 0x4E7AA4 },
        { 0xB9D3A0, 0x86AE7C, 0x628A60 }, { 0xCDB6E2, 0xA48AC8, 0x7C64A4 } }; // light, dark and seam
    const auto& [light, dark, seam] = kinds[kind % std::size(kinds)];
    const QRectF wall(0, 0, width, foot);
    painter.fillRect(wall, QColor(seam));
    const QBrush face = paint::down(wall, { { 0, QColor(light) }, { 1, QColor(dark) } });
    for (int row = 0; row * 64 < foot; ++row) {
        double x = -(row * 83 % 150);
        for (int i = 0; x < width; ++i) {
            const double length = 118 + (row * 31 + i * 47) % 70;
            painter.setOpacity(.78 + (row * 5 + i * 3) % 4 * .07);
            paint::box(painter, { x + 3, row * 64 + 3., length - 6, 58 }, 16, face);
            x += length;
        }
    }
    painter.setOpacity(1);
    const QRectF shade(0, foot - 130, width, 130);
    painter.fillRect(
        shade, paint::down(shade, { { 0, faint(palette().shadow, 0) }, { 1, faint(palette().shadow, .35) } }));
}

static void paintPath(QPainter& painter, const QRectF& path)
{
    const auto& c = palette();
    painter.fillRect(path, paint::down(path, { { 0, c.lane.darker(108) }, { .3, c.stoneTop }, { 1, c.laneFoot } }));
    painter.setPen(QPen(faint(c.wood, .35), 4));
    for (double y : { 46, 114 })
        painter.drawLine(QPointF(0, path.y() + y), QPointF(path.right(), path.y() + y));
    for (int i = -8; i <= 8; ++i)
        painter.drawLine(
            QPointF(path.center().x() + i * 130, path.top()), QPointF(path.center().x() + i * 176, path.bottom()));
    painter.setPen(Qt::NoPen);
}

static void paintCoping(QPainter& painter, double width, double y) // the wall begins at `y`
{
    const auto& c = palette();
    const QRectF top(0, y - coping, width, coping), below(0, y + 10, width, 16);
    painter.fillRect(top.adjusted(0, 0, 0, 10), c.shelfRim.darker(108));
    painter.fillRect(top, paint::down(top, { { 0, c.milk }, { 1, c.lane } }));
    painter.fillRect(below, paint::down(below, { { 0, faint(c.shadow, .38) }, { 1, faint(c.shadow, 0) } }));
}

void ExhibitionWall::PaintTerrace(QPainter& painter, const QRectF& rect) const
{
    paintStones(painter, rect.width(), stone());
    paintPath(painter, { 0, foot, rect.width(), rect.height() - foot });
    // Paints the top of the next wall, too: below the last one there is no wall that would do it.
    for (double wall : { 0., rect.height() })
        paintCoping(painter, rect.width(), wall);
}

void ExhibitionWall::PaintNail(QPainter& painter, const QRectF& rect) const
{
    const double radius = rect.width() / 2;
    paint::box(painter, rect, radius, palette().bark.darker(130));
    paint::box(painter, rect.adjusted(4, 2, -4, -6), radius - 4, palette().honey.light);
}

void ExhibitionWall::PaintCord(QPainter& painter, const QRectF& rect) const
{
    painter.setPen(QPen(palette().bark, 6, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.drawPolyline(QPolygonF {
        rect.bottomLeft() + QPointF(3, 0), { rect.center().x(), rect.top() + 4 }, rect.bottomRight() - QPointF(3, 0) });
}

void ExhibitionWall::PaintChalk(QPainter& painter, const QRectF& rect) const
{
    QPen chalk(faint(Qt::white, .9), 7, Qt::CustomDashLine, Qt::RoundCap);
    chalk.setDashPattern({ 5, 2.6 });
    painter.setPen(chalk);
    painter.setBrush(faint(Qt::white, .14));
    painter.drawRoundedRect(rect.adjusted(8, 8, -8, -8), 18, 18);
}
