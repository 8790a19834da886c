#include "ui/widgets/surfaces/UiCell.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

REGISTER(UiCell)

constexpr double side = 150;
static const QRectF whole(0, 0, side, side);

void paint::cell(QPainter& painter, CellFace face, bool odd)
{
    const auto& c = palette();
    const QRectF tile = whole.adjusted(1, 1, -1, -1), inner = tile.adjusted(4, 9, -4, -4);
    box(painter, tile, 20, odd ? c.oddCellRim : c.cellRim);
    if (face == CellFace::Boxed || face == CellFace::Locked)
        box(painter, whole.adjusted(3, 6, -3, -3), 19, face == CellFace::Boxed ? c.boxed : c.locked);
    else
        box(painter, inner, 17,
            down(inner, { { 0, odd ? c.oddCell : c.cell }, { 1, odd ? c.oddCellFoot : c.cellFoot } }));
    if (face == CellFace::Wanted || face == CellFace::Sunny) {
        const bool isWanted = face == CellFace::Wanted;
        box(painter, whole.adjusted(6, 6, -6, -6), 18, isWanted ? c.wantedRim : c.honey.base);
        box(painter, whole.adjusted(10, 10, -10, -10), 14, isWanted ? c.wanted : c.sunTop);
    }
}

void paint::selection(QPainter& painter, bool isLocked)
{
    const auto& c = palette();
    const double glow = selectionGlow;
    paint::glow(painter, whole.adjusted(-glow, -glow, glow, glow), .9);
    box(painter, whole.adjusted(-3, -3, 3, 3), 26, c.blue.base);
    box(painter, whole.adjusted(1, 1, -1, -1), 22, Qt::white);
    box(painter, whole.adjusted(7, 7, -7, -7), 16, c.blue.base);
    box(painter, whole.adjusted(11, 11, -11, -11), 12, isLocked ? c.locked : c.cellFoot);
}

void paint::onCell(QPainter& painter, const QString& icon, double size, double opacity)
{
    ground(painter, { 25, 104, 100, 34 });
    paint::icon(painter, square(whole.center() - QPointF(0, 3), size), icon, {}, opacity);
}

void paint::boxOnCell(QPainter& painter, int look)
{
    ground(painter, { 15, 100, 120, 40 }, .5);
    if (look == 1) { // seen from the other side
        painter.translate(side, 0);
        painter.scale(-1, 1);
    }
    const QColor tint = look == 2 ? palette().paper : Qt::white;
    paintPicture(painter, square(whole.center(), 132), { .address = "1f4e6", .tint = tint });
}

void paint::webOnCell(QPainter& painter) { icon(painter, whole.adjusted(2, 2, -2, -2), "web"); }

UiCell::UiCell(QQuickItem* parent) : UiPainted({ side, side }, parent)
{
    connect(this, &UiCell::lookChanged, this, [this, raised = false]() mutable {
        if (const bool before = std::exchange(raised, m_selected); before != m_selected)
            setZ(m_selected ? 1 : 0);
    });
}

QMarginsF UiCell::spill() const { return QMarginsF(1, 1, 1, 1) * (selected() ? paint::selectionGlow : 0); }

void UiCell::paint(QPainter& painter, const QRectF& rect) const
{
    using paint::CellFace;
    painter.scale(rect.width() / side, rect.height() / side);
    paint::cell(painter,
        boxed()        ? CellFace::Boxed
            : locked() ? CellFace::Locked
            : wanted() ? CellFace::Wanted
                       : CellFace::Plain,
        odd());
    if (selected())
        paint::selection(painter, locked());
    if (boxed())
        return paint::boxOnCell(painter);
    if (producer() && !selected())
        paint::glow(painter, whole, .95);
    if (!icon().isEmpty())
        paint::onCell(painter, icon(), selected() ? 136 : producer() ? 132 : 120, locked() ? .8 : 1);
    if (locked())
        paint::webOnCell(painter);
    else if (wanted())
        paint::dot(painter, { 102, 100, 44, 44 }, palette().green, {}, "tick");
    else if (producer())
        paint::dot(painter, { 100, 98, 48, 48 }, palette().berry, {}, "26a1");
}
