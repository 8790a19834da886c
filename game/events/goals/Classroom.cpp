#include "game/events/goals/Classroom.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "ui/widgets/motion/UiMotion.h"
#include <QPainterPath>

REGISTER(ClassroomWall)
REGISTER(Blackboard)
REGISTER(TeacherAtDesk)
REGISTER(GoalBoxes)
REGISTER(ExerciseSheet)
REGISTER(RedPen)
REGISTER(WeekRuler)

using paint::faint;

static QPen pen(const QColor& colour, double width)
{
    return QPen(colour, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin);
}

// ---- The room

void ClassroomWall::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    painter.fillRect(rect, paint::down(rect, { { 0, c.lamp }, { .45, c.sand.lighter(106) }, { 1, c.sandFoot } }));
    painter.setRenderHint(QPainter::Antialiasing, false); // ten times as fast
    for (double x = 0; x < rect.right(); x += 120)
        painter.fillRect(QRectF(x, 0, 60, rect.height()), faint(Qt::white, .12));
    if (floor() <= 0)
        return;
    const QRectF table(0, rect.height() - floor(), rect.width(), floor());
    painter.fillRect(table, c.bark);
    painter.fillRect(
        table.adjusted(0, 6, 0, 0), paint::down(table, { { 0, c.woodLight }, { .1, c.wood }, { 1, c.groove } }));
}

void Blackboard::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    paint::shadow(painter, rect, 44, 18, 30, .55);
    const QRectF wood = paint::slab(painter, rect, 44, c.bark, c.woodLight.lighter(112), c.wood);
    const QRectF board = wood.adjusted(16, 16, -16, -16);
    paint::box(painter, board, 24, c.bark);
    const QRectF slate = board.adjusted(4, 4, -4, -4);
    paint::box(painter, slate, 20, c.slate);

    painter.save();
    painter.setClipRect(slate.adjusted(6, 6, -6, -6));
    painter.translate(slate.topLeft());
    for (int i = 0; i < 9; ++i) {
        QPainterPath wipe(QPointF(40 + i * 37 % 200, 60 + i * 57));
        wipe.quadTo(480, 20 + i * 62, slate.width() - 68 - i * 53 % 160, 90 + i * 50);
        painter.strokePath(wipe, pen(faint(Qt::white, .025 + i % 3 * .012), 60 + i % 4 * 18));
    }
    painter.translate(84, 100); // a sun, for good weather
    painter.setPen(pen(faint(Qt::white, .75), 6));
    painter.drawEllipse(QPointF(), 30, 30);
    for (int i = 0; i < 8; ++i, painter.rotate(45))
        painter.drawLine(44, 0, 60, 0);
    painter.restore();
}

// Miss Lena has a blackboard in her picture, too. This outline leaves that one out.
static QPainterPath outline()
{
    QPainterPath her({ 80, 482 });
    her.cubicTo(82, 360, 104, 306, 162, 274);
    her.cubicTo(128, 252, 130, 200, 140, 168);
    her.cubicTo(146, 96, 186, 34, 256, 31);
    her.cubicTo(318, 34, 362, 84, 366, 140);
    her.cubicTo(384, 196, 384, 254, 342, 274);
    her.cubicTo(404, 300, 434, 360, 434, 482);
    her.closeSubpath();
    return her;
}

void TeacherAtDesk::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    painter.save();
    painter.translate(114, 0);
    painter.scale(446. / 512, 446. / 512);
    paintPicture(painter, { 0, 0, 512, 512 }, { .address = "1f469-1f3fd-200d-1f3eb" });
    QPainterPath around;
    around.addRect(-1, -1, 514, 514);
    painter.setCompositionMode(QPainter::CompositionMode_DestinationOut); // a clip path would leave a jagged edge
    painter.fillPath(around - outline(), Qt::black);
    painter.restore();

    const QRectF desk(0, rect.height() - 110, rect.width(), 110);
    paint::shadow(painter, desk, 24, 10, 20);
    paint::slab(painter, desk, 24, c.bark.darker(125), c.sand, c.wood.darker(110), 5, 18);
    paint::icon(painter, { 344, 332, 100, 100 }, "1f34e");
}

void GoalBoxes::paint(QPainter& painter, const QRectF& rect) const
{
    if (count() < 1)
        return;
    const double gap = count() > 6 ? 4 : 9, most = 104;
    const double width = std::min(most, (rect.width() + gap) / count() - gap), line = std::min(6., width / 8);
    for (int i = 0; i < count(); ++i) {
        const QRectF box(i * (width + gap), 0, width, rect.height());
        painter.setPen(pen(faint(palette().chalk, .9), line));
        painter.setBrush(Qt::NoBrush);
        painter.drawRoundedRect(box.adjusted(line / 2, line / 2, -line / 2, -line / 2), width / 5, width / 5);
        if (i >= done())
            continue;
        const QRectF filled = box.adjusted(2 * line, 2 * line, -2 * line, -2 * line);
        paint::box(painter, filled, width / 10, palette().sunLow);
        paint::icon(
            painter, paint::square(box.center(), std::min(filled.width(), 38.)), "tick", { .color = palette().slate });
    }
}

// ---- The sheet

void ExerciseSheet::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    paint::shadow(painter, rect, 24, 16, 26);
    paint::box(painter, rect.adjusted(0, 10, 0, 8), 24, c.oddCellRim.darker(112)); // the sheets below
    paint::box(painter, rect, 24, c.oddCellRim);
    const QRectF page = rect.adjusted(3, 2, -3, -6);
    paint::box(painter, page, 22, c.cardTop);
    painter.fillRect(QRectF(68, page.y(), 4, page.height()), faint(c.coral.base, .6));
    painter.setPen(QPen(c.oddCellRim.darker(112), 3));
    painter.setBrush(c.oddCellRim);
    for (double y = 77; y < page.bottom() - 40; y += 164)
        painter.drawEllipse(QPointF(35, y), 16, 16);
}

void RedPen::Draw()
{
    SetDrawn(0);
    motion::play(tw::value(
                     .25, [this](double share) { SetDrawn(share); }, QEasingCurve::InOutSine),
        this);
}

void RedPen::paint(QPainter& painter, const QRectF& rect) const
{
    QPainterPath line;
    if (tick()) {
        line.moveTo(.12, .55);
        line.lineTo(.37, .84);
        line.quadTo(.55, .33, .9, .1);
    } else {
        line.moveTo(.02, .6);
        line.cubicTo(.3, .28, .6, .72, .93, .36);
    }
    line = QTransform::fromScale(rect.width(), rect.height()).map(line);
    QPainterPath written(line.pointAtPercent(0));
    constexpr int parts = 40;
    for (int i = 1; i <= parts; ++i)
        written.lineTo(line.pointAtPercent(drawn() * i / parts));
    painter.strokePath(written, pen(palette().coral.base, tick() ? 14 : 7));
}

QSGNode* RedPen::updatePaintNode(QSGNode* old, UpdatePaintNodeData* data)
{
    if (drawn() >= 1)
        return UiPainted::updatePaintNode(old, data);
    return paintedNode(old, this, {}, {}, [this](QPainter& painter) { paint(painter, boundingRect()); });
}

// ---- The week

void WeekRuler::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const auto& honey = c.honey;
    paint::shadow(painter, rect, 20, 10, 18, .6);
    const QRectF face = paint::slab(painter, rect, 18, honey.edge, c.sunTop, c.sunFoot, 4, 9);
    if (reached() > 0) {
        const QRectF done(face.x(), face.y(), At(reached()) - face.x(), 34);
        paint::box(painter, done, 12, c.green.base);
        paint::box(painter, done.adjusted(0, 0, 0, -22), 6, c.green.light);
    }
    const int marks = 10 * std::max(steps(), 1);
    const double apart = (At(1) - At(0)) / marks;
    const int each = apart < 8 ? 5 : 1;
    for (int i = each; i * apart < face.right() - At(0) - 8; i += each) {
        const double tall = i % 10 == 0 ? 46 : i % 5 == 0 ? 34 : 22;
        painter.fillRect(QRectF(At(0) + i * apart - 2, face.y(), 4, tall), faint(honey.edge.darker(120), .75));
    }
}

// Other widgets share their painted pictures. There is only one ruler, so it keeps its own.
QSGNode* WeekRuler::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, {}, spill(), [this](QPainter& painter) { paint(painter, boundingRect()); });
}
