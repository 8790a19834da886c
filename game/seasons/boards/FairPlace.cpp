#include "game/seasons/boards/FairPlace.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(FairPlace)

// A picture has room for tall phones and for tablets around its middle, and the table's edge at its foot.
static constexpr QSizeF middle(1080, 640), whole(1620, 960);
static constexpr double houseAside = 354; // how far right of the middle a festival's house stands

static void paintPlace(QPainter& painter, MergeLevelType board, QPointF foot, double scale)
{
    const QSizeF size = QSizeF(whole.width(), whole.height() + FairPlace::edge) * scale;
    const QPointF corner = foot - QPointF(whole.width() / 2, whole.height()) * scale;
    paintPicture(painter, { corner, size }, { .address = "Place_" + GetName(board) });
}

// Some houses are painted with their door shut. An open door is painted over it.
static void openDoor(QPainter& painter, MergeLevelType board, QPointF foot, double scale)
{
    using L = MergeLevelType;
    static const QMap<L, double> heights { { L::halloween, 73 }, { L::christmas, 67 }, { L::lover, 78 } };
    if (!heights.contains(board))
        return;
    const auto& c = palette();
    const double height = heights[board], width = .74 * height;
    painter.save();
    painter.translate(foot + QPointF(houseAside + 66, -94) * scale);
    painter.scale(scale, scale);
    const QRectF opening(-width / 2, -height, width, height);
    paint::box(painter, opening, 10, paint::down(opening, { { 0, c.sunTop }, { 1, c.sunFoot } }));
    QPolygonF wing { { opening.topRight(), opening.topRight() + QPointF(.45 * width, 8),
        opening.bottomRight() + QPointF(.45 * width, 10), opening.bottomRight() } };
    painter.setBrush(c.wood);
    painter.drawPolygon(wing);
    painter.restore();
}

void FairPlace::paint(QPainter& painter, const QRectF& rect) const
{
    if (MergeLevelType(board()) == MergeLevelType::none) // the board isn't known yet
        return;
    const double width = rect.width(), height = rect.height();
    const double scale = std::max(
        { std::min(width / middle.width(), height / middle.height()), width / whole.width(), height / whole.height() });
    const double below = std::max(0., middle.height() * scale - height) / 2; // a low item shows the picture's middle
    QPointF foot(rect.center().x(), rect.bottom() + below);
    if (isAlone()) {
        foot.rx() -= houseAside * scale;
        painter.save(); // beyond the picture's right end, its mirror image goes on
        painter.translate(2 * foot.x() + whole.width() * scale - 2, 0);
        painter.scale(-1, 1);
        paintPlace(painter, MergeLevelType(board()), foot, scale);
        painter.restore();
    }
    paintPlace(painter, MergeLevelType(board()), foot, scale);
    if (isAlone())
        openDoor(painter, MergeLevelType(board()), foot, scale);
    if (radius() <= 0)
        return;
    QPainterPath outside; // the corners are painted away: a clip path would leave a jagged edge
    outside.addRect(rect.adjusted(-1, -1, 1, 1));
    outside.addRoundedRect(rect, radius(), radius());
    painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
    painter.fillPath(outside, Qt::black);
}

void FairPlace::PaintEdge(QPainter& painter, const QRectF& table, MergeLevelType board)
{
    painter.save();
    painter.setClipRect(QRectF(table.x(), table.y(), table.width(), edge));
    paintPlace(painter, board, { table.center().x(), table.y() }, std::max(1., table.width() / whole.width()));
    painter.restore();
}
