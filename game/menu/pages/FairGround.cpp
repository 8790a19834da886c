#include "game/menu/pages/FairGround.h"
#include "engine/scene/Node.h"
#include "engine/scene/Stage.h"
#include <QPainterPath>

REGISTER(FairGround)

using paint::faint;

static void paintHill(QPainter& painter, const QRectF& area, const QColor& light, const QColor& dark)
{
    painter.setPen(Qt::NoPen);
    painter.setBrush(paint::down(area, { { 0, light }, { .4, dark } }));
    painter.drawEllipse(area);
}

static void paintPennants(QPainter& painter, QPointF from, QPointF to)
{
    const auto& c = palette();
    QPainterPath string(from);
    string.quadTo((from + to) / 2 + QPointF(0, 110), to);
    painter.strokePath(string, QPen(c.bark, 5));
    const UiRamp* const colours[] { &c.coral, &c.honey, &c.teal, &c.berry };
    const int count = int(QLineF(from, to).length() / 74);
    for (int i = 0; i < count; ++i) {
        const QPointF at = string.pointAtPercent((i + .5) / count);
        painter.setPen(Qt::NoPen);
        painter.setBrush(colours[i % 4]->base);
        painter.drawPolygon(QPolygonF { at + QPointF(-24, 0), at + QPointF(24, 0), at + QPointF(0, 54) });
    }
}

void FairGround::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const double width = rect.width(), left = (Stage::design.width() - width) / 2;
    painter.fillRect(rect, paint::down(rect, { { 0, c.skyTop }, { .34, c.skyLow }, { .56, c.horizon } }));
    painter.translate(-left, rect.height() - Stage::design.height());
    paint::icon(painter, paint::square({ 540, 520 }, 1500), "rays", {}, .45);

    struct Thing {
        const char* picture;
        double x, foot, side;
    };
    const auto stand = [&](std::initializer_list<Thing> things) {
        for (const auto& [picture, x, foot, side] : things)
            paint::icon(painter, { x, foot - side, side, side }, picture);
    };
    stand({ { "2601-fe0f", 700, 300, 190 }, { "2601-fe0f", 90, 420, 240 }, { "2601-fe0f", 860, 640, 150 } });
    paintHill(painter, { left - 200, 980, width * .8 + 200, 700 }, c.farHill, c.farHillFoot);
    paintHill(painter, { 400, 1020, width - 100, 700 }, c.farHill, c.farHillFoot);
    stand({ { "1f332", 20, 1090, 110 }, { "1f3a1", 60, 1140, 640 }, { "1f3a2", 620, 1120, 420 } });
    paintHill(painter, { left - 300, 1070, width + 600, 1500 }, c.hill, c.hillFoot);
    stand({ { "1f333", -180, 1190, 200 }, { "1f3aa", 700, 1250, 330 }, { "1f3a0", 400, 1230, 240 },
        { "1f333", 1100, 1230, 220 } });
    paintPennants(painter, { left - 20, 860 }, { 480, 840 });
    paintPennants(painter, { 480, 840 }, { left + width + 20, 880 });

    const QRectF meadow(left, 1240, width, 920);
    paintHill(painter, { left - 400, 1210, width + 800, 2400 }, c.meadow, c.meadowFoot);
    QPainterPath lane({ 470, 1214 });
    lane.cubicTo({ 400, 1400 }, { 300, 1500 }, { 190, 2160 });
    lane.lineTo(890, 2160);
    lane.cubicTo({ 780, 1500 }, { 640, 1400 }, { 580, 1212 });
    painter.fillPath(lane, paint::down(meadow, { { 0, c.lane }, { 1, c.laneFoot } }));
    stand({ { "1f33c", 40, 1420, 80 }, { "1f337", 930, 1400, 90 }, { "1f338", 140, 1330, 60 },
        { "1f33b", 980, 1560, 120 }, { "1f33c", -120, 1500, 90 }, { "1f337", 1160, 1480, 100 } });
}
