#include "game/teams/look/TeamPhoto.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

REGISTER(TeamPhoto)

static void paintPeople(QPainter& painter, const QStringList& people)
{
    static constexpr QRectF places[] = { { 390, 132, 166, 166 }, { 530, 126, 170, 170 }, { 250, 128, 170, 170 },
        { 664, 134, 164, 164 }, { 398, 186, 206, 206 }, { 534, 194, 194, 194 }, { 270, 190, 198, 198 },
        { 662, 190, 196, 196 }, { 130, 196, 190, 190 }, { 790, 198, 186, 186 } };
    const double nearer = people.size() > 4 ? 0 : 48; // up to four people stand in one row, nearer to the camera
    for (int i = 0; i < std::min<int>(people.size(), std::size(places)); ++i)
        paintPicture(painter, places[i].translated(0, nearer), { people[i] });
}

static void paintGarden(QPainter& painter, const QRectF& glass)
{
    const auto& c = palette();
    painter.fillRect(glass,
        paint::down(glass,
            { { 0, c.skyTop.lighter(112) }, { .62, c.sky.lighter(108) }, { .63, c.meadow.lighter(106) },
                { 1, c.meadowFoot.lighter(115) } }));
    painter.setOpacity(.6);
    paintPicture(painter, { -60, -420, 1060, 1060 }, { "rays" });
    painter.setOpacity(1);
    paintPicture(painter, { 60, 20, 130, 130 }, { "2601-fe0f" });
    paintPicture(painter, { 300, -50, 340, 340 }, { "1f3e1" });
    paintPicture(painter, { 20, 90, 170, 170 }, { "1f333" });
    paintPicture(painter, { 760, 80, 180, 180 }, { "1f333" });
}

static void paintShine(QPainter& painter) // on the glass over the photograph
{
    for (const auto& [from, wide] : { std::pair { 620., 110. }, { 770., 40. } }) {
        const QPolygonF light({ { from, 0 }, { from + wide, 0 }, { from + wide - 260, 384 }, { from - 260, 384 } });
        painter.setBrush(paint::faint(Qt::white, .16));
        painter.drawPolygon(light);
    }
}

void TeamPhoto::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    paint::shadow(painter, rect, 26, 16, 28, .6);
    const QRectF gold = rect.adjusted(4, 4, -4, -8);
    paint::box(painter, rect, 26, c.bark);
    paint::box(
        painter, gold, 23, paint::down(gold, { { 0, c.honey.light }, { .5, c.honey.base }, { 1, c.honey.lip } }));
    paint::box(painter, rect.adjusted(22, 22, -22, -26), 10, c.bark);

    const QRectF glass(0, 0, rect.width() - 52, rect.height() - 56);
    const auto scene = [&](QPainter& on) {
        on.setClipRect(glass);
        on.setPen(Qt::NoPen);
        paintGarden(on, glass);
        paintPeople(on, people().split('\n', Qt::SkipEmptyParts));
        paintPicture(on, { 20, 270, 120, 120 }, { "1f408" });
        paintShine(on);
    };
    painter.translate(26, 26);
    if (!blurred())
        return scene(painter);
    constexpr double coarse = .04;
    const QImage small = paintedImage((glass.size() * coarse).toSize(), [&](QPainter& on) {
        on.scale(coarse, coarse);
        scene(on);
    });
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    painter.drawImage(glass, small);
}
