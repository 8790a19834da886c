/*
 * Builds a balance from painted parts and two pictures and tips it towards the higher level. One
 * number, the lean, drives it all: Show turns it into the angle of the beam and the places of both
 * pans, and Weigh animates it from wherever it stands. Whatever moves the beam must go through
 * Show, or the pans come loose from its ends.
 */
#include "app/savegame/SavedGameScales.h"
#include "engine/drawing/Picture.h"
#include "ui/widgets/motion/UiMotion.h"
#include <QPainterPath>
#include <QtMath>

REGISTER(SavedGameScales)

constexpr QSizeF scales { 836, 326 };
constexpr QPointF hinge { 418, 128 };
// The pans hang at x 156 and 680, so dishes 300 wide reach from 6 to 830 of the 836.
constexpr double arm = 262;         // from the hinge to the middle of a pan
constexpr double tilt = 5.4;        // degrees, at most
constexpr QSizeF dish { 300, 160 }; // with the rod that carries it

static QBrush gold(const QRectF& rect)
{
    const auto& c = palette();
    return paint::down(rect, { { 0, c.sunTop }, { .5, c.sunFoot }, { 1, c.honey.lip } });
}

static void paintBar(QPainter& painter, const QRectF& rect)
{
    const double radius = std::min(rect.width(), rect.height()) / 2, inner = std::max(radius - 5, 4.);
    paint::box(painter, rect, radius, palette().honey.edge);
    paint::box(painter, rect.adjusted(5, 5, -5, -7), inner, gold(rect));
}

static void paintStand(QPainter& painter, const QRectF&)
{
    paint::ground(painter, { 268, 288, 300, 44 }, .3);
    paintBar(painter, { 398, hinge.y() - 8, 40, 190 });
    paintBar(painter, { 298, 270, 240, 52 });
    const auto& coral = palette().coral;
    painter.setPen({ palette().honey.edge, 7 });
    painter.setBrush(paint::down(paint::square(hinge, 66), { { 0, coral.light }, { .4, coral.base } }));
    painter.drawEllipse(hinge, 32, 32);
}

static void paintDish(QPainter& painter, const QRectF& rect)
{
    const QColor rim = palette().honey.edge;
    const double middle = rect.width() / 2, top = 90;
    paint::box(painter, { middle - 8, 0, 16, top }, 6, rim);
    // The curve passes halfway between its ends and the control point: the outer bowl is deepest
    // at 145, the inner one at 139.5, which leaves a thin rim below.
    const auto bowl = [&](double inset) {
        QPainterPath path({ 10 + inset, top + inset / 2 });
        path.quadTo(middle, top + 110 - inset * 1.5, rect.width() - 10 - inset, top + inset / 2);
        return path;
    };
    painter.fillPath(bowl(0), rim);
    painter.fillPath(bowl(11), gold({ 0, top, rect.width(), 60 }));
    paint::box(painter, { 0, top - 12, rect.width(), 24 }, 12, rim);
    paint::box(painter, { 5, top - 9, rect.width() - 10, 13 }, 6, palette().sunTop);
}

static UiPart* part(QQuickItem* parent, const char* name, QSizeF size, void (*paint)(QPainter&, const QRectF&))
{
    auto* part = new UiPart(parent);
    part->setSize(size);
    part->Show({ name, paint, { 2, 2, 2, 6 } });
    return part;
}

static QQuickItem* load(QQuickItem* parent, const char* source, double size)
{
    auto* picture = new Picture(parent);
    picture->setSource(source);
    picture->setSize({ size, size });
    return picture;
}

// Later children are painted over earlier ones, so m_beam stays declared before m_stand, and each
// dish before its load.
SavedGameScales::SavedGameScales(QQuickItem* parent)
    : Node(parent),
      m_beam(part(this, "scales-beam", { 2 * arm + 50, 36 }, paintBar)),
      m_stand(part(this, "scales-stand", scales, paintStand)),
      m_phone { part(this, "scales-dish", dish, paintDish), load(this, "1f4f1", 176) },
      m_cloud { part(this, "scales-dish", dish, paintDish), load(this, "2601-fe0f", 216) }
{
    setImplicitSize(scales.width(), scales.height());
    m_beam->setPosition(hinge - m_beam->boundingRect().center());
    Show(0);
}

void SavedGameScales::Weigh(int phone, int cloud)
{
    const double from = m_lean, to = phone == cloud ? 0 : phone > cloud ? -1 : 1;
    tw::kill(m_beam);
    QEasingCurve swing(QEasingCurve::OutElastic);
    swing.setPeriod(.42);
    // OutElastic runs past 1 before it settles, so the lean briefly goes beyond its end: that is
    // the swing.
    const auto show = [=, this](double share) { Show(from + (to - from) * share); };
    motion::play(tw::value(1.6, show, swing), m_beam)->delay = .35; // the dialog has opened by then
}

void SavedGameScales::Show(double lean)
{
    m_lean = lean;
    m_beam->setRotation(tilt * lean);
    // At a lean of 1 this is 262 * sin(5.4 degrees), about 25: the right end drops to 153 and the
    // left one rises to 103. The sideways shift, about 1, is left out.
    const double down = arm * std::sin(qDegreesToRadians(tilt * lean));
    const auto place = [&](const Pan& pan, double side, double sunk) {
        const QPointF end = hinge + QPointF(side * arm, side * down);
        pan.dish->setPosition({ end.x() - dish.width() / 2, end.y() });
        const double size = pan.load->width();
        // The size cancels out for the picture's lower edge: it lies 82 + sunk below the beam's
        // end, for the phone at 90, where the bowl begins.
        pan.load->setPosition({ end.x() - size / 2, end.y() + 82 - size + sunk });
    };
    place(m_phone, -1, 8);
    place(m_cloud, 1, 30); // the cloud is soft, and sinks into its pan
}
