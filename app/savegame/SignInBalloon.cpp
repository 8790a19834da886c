/*
 * Shows one sign-in as a balloon and carries it between loose and tied. m_isTied holds the goal
 * and switches at once, while m_tied runs after it between 0 and 1 and blends the string's shape
 * and the coloured skin over the grey one. Refresh answers lookChanged and ends in Show with the
 * present m_tied, so a new look may arrive in mid-glide without a jump. The string, the skin and
 * the basket share one system of coordinates, which begins at this item's corner.
 */
#include "app/savegame/SignInBalloon.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "ui/widgets/motion/IdleMotion.h"
#include "ui/widgets/motion/ObjectAnim.h"
#include "ui/widgets/motion/UiMotion.h"
#include <QPainterPath>

REGISTER(SignInBalloon)

constexpr QSizeF balloon { 276, 344 };
constexpr QPointF knot { 138, 338 };

static QPainterPath skin(double inset)
{
    const double middle = balloon.width() / 2, left = 4 + inset, right = balloon.width() - 4 - inset;
    QPainterPath path({ middle, 316 - inset });
    path.cubicTo(middle - 60, 300 - inset, left, 230, left, 138);
    path.cubicTo(left, 50, 62, left, middle, left);
    path.cubicTo(right - 58, left, right, 50, right, 138);
    path.cubicTo(right, 230, middle + 60, 300 - inset, middle, 316 - inset);
    return path;
}

static UiLook skinLook(const UiRamp& ramp)
{
    const auto paint = [ramp](QPainter& painter, const QRectF&) {
        // fillPath needs no pen, but the knot and the gleam would get an outline.
        painter.setPen(Qt::NoPen);
        painter.setBrush(ramp.edge);
        // The tip at 304 lies within the skin, which ends at 316, so no gap shows between them.
        painter.drawPolygon(QPolygonF { { knot.x(), 304 }, knot + QPointF(-24, 0), knot + QPointF(24, 0) });
        painter.fillPath(skin(0), ramp.edge);
        QRadialGradient light({ balloon.width() * .5, 150 }, 200, { balloon.width() * .36, 84 });
        light.setStops({ { 0, ramp.light.lighter(110) }, { .45, ramp.base }, { 1, ramp.lip } });
        painter.fillPath(skin(6), light);
        painter.translate(70, 74);
        painter.rotate(-40);
        painter.setBrush(QColor(255, 255, 255, 153));
        painter.drawEllipse(QPointF(), 36, 16);
    };
    return { "balloon|" + ramp.key(), paint };
}

// The balloon's string, from the knot down: tied to the basket, or loose.
class BalloonString : public QQuickItem {
public:
    explicit BalloonString(QQuickItem* parent) : QQuickItem(parent) { setFlag(ItemHasContents); }
    void Show(QPointF basket, double tied)
    {
        // Leaves room on three sides for the bends, whose loose control points lie up to 42 left
        // and 56 right of the knot. With the basket at (200, 500) the item begins at (78, 338), so
        // the knot becomes (60, 0) and the basket (122, 162).
        const QRectF room = QRectF(knot, basket).normalized().adjusted(-air, 0, air, air);
        setPosition(room.topLeft());
        setSize(room.size());
        m_from = knot - room.topLeft();
        m_basket = basket - room.topLeft();
        m_tied = tied;
        update();
    }

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override
    {
        const bool rests = m_tied == 0 || m_tied == 1;
        const QString key = QString("string|%1|%2|%3").arg(m_tied).arg(m_from.x()).arg(m_basket.x());
        return paintedNode(old, this, rests ? key : "", {}, [this](QPainter& painter) { Paint(painter); });
    }

private:
    static constexpr double air = 60;
    void Paint(QPainter& painter) const
    {
        // Tied, the string is a quadratic curve written as a cubic one, hence the thirds. The bend
        // lies straight above or below the basket's point, so the string meets it upright.
        const QPointF bend(m_basket.x(), m_from.y() + .4 * (m_basket.y() - m_from.y()));
        const auto between = [this](QPointF loose, QPointF tied) { return loose + (tied - loose) * m_tied; };
        QPainterPath path(m_from);
        path.cubicTo(between(m_from + QPointF(-42, 84), (m_from + 2 * bend) / 3),
            between(m_from + QPointF(56, 154), (m_basket + 2 * bend) / 3),
            between(m_from + QPointF(-20, 238), m_basket));
        const auto& c = palette();
        for (const auto& [color, width] : { std::pair(c.bark, 9), { c.lamp, 4 } })
            painter.strokePath(path, QPen(color, width, Qt::SolidLine, Qt::RoundCap));
    }
    QPointF m_from, m_basket;
    double m_tied = 0;
};

namespace {
struct Float : IdleMotion { // each balloon in its own time
    // QML calls componentComplete for the objects it creates; one made with new has to do it
    // itself.
    explicit Float(QQuickItem* item)
    {
        setParent(item);
        componentComplete();
    }
    Pose At(double seconds) const override
    {
        // Balloons 300 apart are 2 seconds apart. The way sideways and back takes about 7 seconds,
        // up and down about 4.2.
        const double own = seconds + item()->x() / 150;
        return { { 1, 1 }, { 6 * std::sin(own * .9), 12 * std::sin(own * 1.5) } };
    }
};
}

SignInBalloon::SignInBalloon(QQuickItem* parent)
    : UiClickable(parent),
      m_string(new BalloonString(this)),
      m_balloon(new QQuickItem(this)),
      m_grey(new UiPart(m_balloon)),
      m_skin(new UiPart(m_balloon)),
      m_picture(new Picture(m_balloon)),
      m_hourglass(new Picture(m_balloon)),
      m_title(new UiTitle(m_balloon)),
      m_dot(new UiDot(m_balloon))
{
    setImplicitSize(balloon.width(), balloon.height());
    m_balloon->setSize(balloon);
    // The origin lies just below the knot, so a lean hardly moves the knot away from the string,
    // which does not turn along.
    m_balloon->setTransformOrigin(Bottom);
    for (auto* part : { m_grey, m_skin })
        part->setSize(balloon);
    m_grey->Show(skinLook(palette().grey));
    m_picture->setPosition({ 78, 46 });
    m_picture->setSize({ 120, 120 });
    m_title->setPosition({ 26, 166 });
    m_title->setSize({ balloon.width() - 52, 66 });
    m_title->SetAlignment(Qt::AlignCenter);
    m_title->SetLines(1);
    m_dot->setPosition({ 194, -2 });
    m_dot->setHeight(72);
    m_hourglass->setSource("231b");
    m_hourglass->setPosition({ 190, -6 });
    m_hourglass->setSize({ 80, 80 });
    connect(this, &SignInBalloon::lookChanged, this, &SignInBalloon::Refresh);
    new Float(this);
    Refresh();
}

void SignInBalloon::Refresh()
{
    m_balloon->setRotation(lean());
    m_skin->Show(skinLook(ramp()));
    m_picture->setSource(icon());
    m_title->SetText(text());
    if (waiting() != m_hourglass->isVisible()) {
        // Stamped at both ends of the waiting; only the later stamp matters, since takesClick
        // refuses during the waiting anyway.
        if (isActive())
            m_answered = loop().unscaledTime;
        m_hourglass->setVisible(waiting());
        m_dot->setVisible(!waiting());
        // Stopped first, or the turning would go on from the angle set here.
        tw::kill(m_hourglass);
        m_hourglass->setRotation(0);
        if (waiting())
            motion::turn(m_hourglass);
    }
    Show(m_tied);
}

void SignInBalloon::Tie(bool tied)
{
    // The panel calls this every second, so a repeated state must not start the glide again.
    if (tied == std::exchange(m_isTied, tied))
        return;
    if (isActive())
        ObjectAnim::PlayGrabbed(m_balloon);
    motion::glide(this, m_string, m_tied, tied, .7, [this](double share) { Show(share); });
}

void SignInBalloon::Show(double tied)
{
    m_tied = tied;
    m_string->Show(basket(), tied);
    m_skin->setOpacity(tied);
    m_picture->setOpacity(.75 + .25 * tied);
    m_title->SetEdge(m_isTied ? ramp().edge : palette().grey.edge);
    m_dot->SetRamp(m_isTied ? palette().green : palette().blue);
    m_dot->SetIcon(m_isTied ? "tick" : "plus");
}

bool SignInBalloon::takesClick() // an impatient tap must not untie what has just been tied
{
    return !waiting() && loop().unscaledTime > m_answered + LastClick::patience && UiClickable::takesClick();
}
