/*
 * Draws the month's sky and land, and the things that fall in front of them. MonthLand paints a
 * still picture: sky, shine, then either the fair's ground or woods between two hills. MonthFall
 * uses scene graph nodes instead: onTick() adds up time, and updatePaintNode() works out every
 * place from that time and the thing's index, so no positions are stored.
 */
#include "game/seasons/pass/look/MonthSky.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "ui/panels/UIPanelBase.h"
#include <QMatrix4x4>
#include <QPainterPath>
#include <QSGNode>

REGISTER(MonthLand)
REGISTER(MonthFall)

// A hill. Its crest ends `left` and `right` below the rectangle's top.
static void paintLand(
    QPainter& painter, const QRectF& rect, double left, double right, const QColor& top, const QColor& foot)
{
    QPainterPath crest(rect.topLeft() + QPointF(0, left));
    // With left 40 and right 20 the curve starts 40 below the top, is pulled towards 60 above it,
    // then towards 84 below, and ends at 20: a rise followed by a dip.
    crest.cubicTo(rect.topLeft() + QPointF(rect.width() * .3, -left - 20),
        rect.topLeft() + QPointF(rect.width() * .62, right + left * 1.6), rect.topRight() + QPointF(0, right));
    QPainterPath hill = crest;
    hill.lineTo(rect.bottomRight());
    hill.lineTo(rect.bottomLeft());
    // The blend is 1100 long whatever the hill's height, so a hill of 660 gets only the first .6
    // of it.
    painter.fillPath(hill, paint::down({ 0, rect.top(), 1, 1100 }, { { 0, top }, { 1, foot } }));
    // Half the pen's width lower, so the light edge lies on the hill and not in the sky.
    painter.strokePath(crest.translated(0, 4), QPen(paint::faint(Qt::white, .3), 8));
}

void MonthLand::FairGround(QPainter& painter, const QRectF& rect, const MonthLook& look)
{
    paintLand(painter, rect.adjusted(0, 370, 0, 0), 40, 20, look.ground, look.groundFoot);
}

void MonthLand::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& l = look();
    // Only the blend ends here; the fill covers the whole rectangle, so no gap can show behind the
    // uneven crest.
    const QRectF sky = fair() ? QRectF(0, 0, rect.width(), above() + 520) : rect.adjusted(0, 0, 0, -690);
    painter.fillRect(rect, paint::down(sky, { { 0, l.skyTop }, { .62, l.skyMiddle }, { 1, l.skyLow } }));
    const auto shine = [&](double y, double rays, double glow) {
        paint::icon(painter, paint::square({ rect.center().x(), y }, rays), "rays", {}, .35);
        paint::icon(painter, paint::square({ rect.center().x(), y }, glow), "glow", {}, .6);
    };
    if (fair()) {
        shine(above() + 300, 1080, 800);
        return FairGround(painter, rect.adjusted(0, above(), 0, 0), l);
    }
    shine(700, 1800, 1600);
    const double foot = rect.bottom();
    // Drawn before the hills, which hide their feet: the woods end 720 above the bottom, while the
    // far crest meets the edges at 780 and 870.
    for (const auto& [x, size] : { std::pair(50., 400.), { rect.width() - 40, 440. } })
        paint::icon(painter, { x - size / 2, foot - 720 - size, size, size }, l.woods, {}, .9);
    paintLand(painter, { 0, foot - 900, rect.width(), 900 }, 120, 30, paint::mix(l.ground, l.groundFoot, .35),
        paint::mix(l.groundFoot, l.skyTop, .1));
    paintLand(painter, { 0, foot - 660, rect.width(), 660 }, 20, 100, l.ground, l.groundFoot);
}

MonthFall::MonthFall(QQuickItem* parent) : Node(parent)
{
    // Without this flag Qt Quick doesn't call updatePaintNode().
    setFlag(ItemHasContents);
    connect(this, &MonthFall::changed, this, &QQuickItem::update);
}

void MonthFall::onTick(double seconds)
{
    const UIPanelBase* panel = nullptr;
    for (auto* item = parentItem(); item && !panel; item = item->parentItem())
        panel = qobject_cast<UIPanelBase*>(item);
    // Time isn't added while resting or covered, so things go on from where they were. Outside a
    // panel only the rest counts.
    if (loop().idleMotionsRest() || (panel && panel->IsCovered()))
        return;
    m_time += seconds;
    update();
}

QSGNode* MonthFall::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    constexpr int count = 16;
    // One size more at either end, so things enter and leave out of sight.
    const double size = m_look.fallSize, way = height() + 2 * size;
    auto* all = old ? old : new QSGTransformNode; // below a plain node the software renderer forgets where the item is
    for (int i = 0; i < count; ++i) {
        auto* node = static_cast<QSGTransformNode*>(i < all->childCount() ? all->childAtIndex(i) : nullptr);
        if (!node)
            all->appendChildNode(node = new QSGTransformNode);
        // Steps of the golden ratio, without the whole part: 0, .618, .236, .854. The same share
        // sets the column and a speed between .7 and 1.3 times the month's.
        const double own = i * .618034, share = own - std::floor(own); // evenly, and never in a row
        const double speed = m_look.fallSpeed * (.7 + .6 * share);
        // fmod keeps the sign, so rising things get a negative result: with a way of 1000, -30
        // becomes 970.
        const double down = std::fmod(i * way / count + m_time * speed, way), y = (down < 0 ? down + way : down) - size;
        QMatrix4x4 place;
        place.translate(float(share * width() + 24 * std::sin(m_time + 5 * i)), float(y));
        // The factor is 0 in a month without turning, so its things all stand upright instead of
        // at angles of 47 degrees times their index.
        place.rotate(float(i * 47 * (m_look.fallTurn != 0) + m_look.fallTurn * m_time), 0, 0, 1);
        // The last 160 above the lower edge shrink a thing: at 80 it has half its size, at the
        // edge none.
        const double melting = std::clamp((height() - y) / 160, 0., 1.); // flakes melt near the ground
        place.scale(float((.6 + .2 * (i % 3)) * melting));
        node->setMatrix(place);
        QSGNode* image = node->firstChild();
        QSGNode* shown = pictureNode(image, this, { -size / 2, -size / 2, size, size }, { .address = m_look.falls });
        // Only a new node needs its picture attached; later frames find it as the first child.
        if (!image)
            node->appendChildNode(shown);
    }
    return all;
}
