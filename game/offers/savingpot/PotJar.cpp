#include "game/offers/savingpot/PotJar.h"
#include "base/Localization.h"
#include "engine/drawing/Picture.h"
#include <QPainterPath>

REGISTER(PotGlass)
REGISTER(PotLid)
REGISTER(PotShelf)
REGISTER(LidRattle)
REGISTER(JarShake)
REGISTER(JamLabel)

using paint::faint;

QString PotGlass::Counted(PotType type, int number)
{
    const char* gems = number == 1 ? "SavingPot_Gem" : "SavingPot_Gems";
    return Localization::Translate(type == PotType::Gems ? gems : "SavingPot_Energy", { QString::number(number) });
}

static void begin(QPainter& painter, const QRectF& rect, QSizeF design)
{
    painter.translate(rect.topLeft());
    painter.scale(rect.width() / design.width(), rect.height() / design.height());
}

// ---- The glass

void PotGlass::Show(PotType type, int value)
{
    SetContent(PictureOf(type));
    const double full = columns() * Rows();
    SetPieces(int(std::ceil(full * value / SavingPotManager::PotMaxValue)));
}

// Draws from the back to the front: the pieces at the top first. The uppermost row begins in the middle.
void PotGlass::PaintContent(QPainter& painter) const
{
    const bool areSlim = content() == PictureOf(PotType::Energy);
    const double side = (areSlim ? 1320. : 980.) / columns(), step = 610. / Rows(),
                 floor = design.height() - side * .62;
    const QTransform toPixels = painter.worldTransform();
    const QSize pixels = (QSizeF(side, side) * toPixels.m11()).toSize();
    // By turn and shade; each picture is made once, or a full jar would take too long.
    QHash<std::pair<int, int>, QImage> ways;
    const auto put = [&](QPointF middle, int turn, int shade) {
        QImage& image = ways[{ turn, shade }];
        if (image.isNull())
            image = pictureOf(
                { .address = content(), .pixels = pixels, .tint = QColor::fromHsv(areSlim ? 30 : 240, shade, 255) })
                        .transformed(QTransform().rotate(turn), Qt::SmoothTransformation);
        painter.drawImage((toPixels.map(middle) - QRectF(image.rect()).center()).toPoint(), image);
    };
    painter.resetTransform();
    if (!pieces()) {
        painter.setOpacity(.45);
        put({ design.width() / 2, floor }, -12, 0);
        painter.setOpacity(1);
    }
    for (int i = pieces() - 1; i >= 0; --i) {
        const int row = i / columns(), place = i % columns();
        const double fromMiddle = (place + 1) / 2 * (place % 2 ? -1 : 1) + (row % 2 ? .25 : -.25);
        const double x = design.width() / 2 + fromMiddle * 590 / columns() + i * 29 % 13 - 6;
        put({ x, floor - row * step + i * 31 % 11 * 2 }, i * 53 % 5 * 18 - 36, 3 * row / Rows() * 35);
    }
    painter.setWorldTransform(toPixels);
}

void PotGlass::paint(QPainter& painter, const QRectF& rect) const
{
    constexpr double round = 130;
    const auto& water = palette().blue;
    const QRectF body = QRectF({}, design).adjusted(6, 6, -6, -6);
    begin(painter, rect, design);
    paint::box(
        painter, body, round, paint::down(body, { { 0, faint(palette().sky, .55) }, { 1, faint(water.light, .6) } }));

    QPainterPath inside;
    inside.addRoundedRect(body.adjusted(6, 6, -6, -6), round - 6, round - 6);
    painter.save();
    painter.setClipPath(inside);
    PaintContent(painter);
    painter.restore();

    QLinearGradient depth(body.topLeft(), body.topRight());
    depth.setStops({ { 0, faint(water.edge, .45) }, { .12, faint(water.light, .08) }, { .85, faint(water.light, .05) },
        { 1, faint(water.edge, .5) } });
    paint::box(painter, body, round, depth);
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(faint(water.lip, .45), 5));
    painter.drawRoundedRect(body.adjusted(8, 8, -8, -8), round - 8, round - 8);
    painter.setPen(QPen(faint(Qt::white, .95), 10));
    painter.drawRoundedRect(body, round, round);

    const QColor light = faint(Qt::white, .62);
    paint::box(painter, { 52, 130, 34, 400 }, 17, light);
    paint::box(painter, { 52, 552, 34, 60 }, 17, light);
    paint::box(painter, { 104, 170, 16, 250 }, 8, faint(light, .3));
}

// ---- The cloth, and the string around it

static QPainterPath cloth(double inset)
{
    const double left = 26 + inset, right = 694 - inset, foot = 250 - inset, top = 14 + inset;
    QPainterPath path({ 84 + inset, 160 });
    path.quadTo(84 + inset, top, 200, top);
    path.lineTo(520, top);
    path.quadTo(636 - inset, top, 636 - inset, 160);
    path.lineTo(right, foot);
    constexpr int waves = 8;
    const double wave = (right - left) / waves;
    for (int i = 1; i <= waves; ++i)
        path.quadTo(right - (i - .5) * wave, 300 - inset, right - i * wave, foot);
    path.closeSubpath();
    return path;
}

void PotLid::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const QRectF all({}, design);
    begin(painter, rect, design);
    painter.fillPath(cloth(0), c.coral.edge);
    painter.save();
    painter.setClipPath(cloth(6));
    painter.fillRect(all, c.awningMilk);
    for (double x = 4; x < all.right(); x += 58)
        painter.fillRect(QRectF(x, 0, 30, all.height()), faint(c.coral.base, .55));
    for (double y = 8; y < all.bottom(); y += 58)
        painter.fillRect(QRectF(0, y, all.width(), 30), faint(c.coral.base, .55));
    painter.fillRect(all,
        paint::down(all,
            { { 0, faint(Qt::white, .5) }, { .45, faint(Qt::white, 0) }, { .5, faint(c.coral.edge, 0) },
                { .62, faint(c.coral.edge, .4) }, { 1, faint(c.coral.edge, 0) } }));
    painter.restore();
    paint::box(painter, { 76, 164, 568, 26 }, 13, c.honey.edge);
    paint::box(painter, { 78, 166, 564, 16 }, 8, c.sunLow);
    paintPicture(painter, { 280, 114, 150, 150 }, { .address = "1f380" });
}

void PotShelf::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const double radius = rect.height() * .34;
    paint::shadow(painter, rect, radius, 12, 24, .6);
    paint::slab(painter, rect, radius, c.bark, c.woodLight.lighter(115), c.wood, 5, 12);
}

Nudge::Pose LidRattle::At(double seconds) const
{
    const double now = std::fmod(seconds, 2.6), high = item()->height() * .05;
    if (!isFull || now > .8)
        return {};
    return { { 1, 1 }, { high * .4 * std::sin(45 * now), -high * std::abs(std::sin(5 * M_PI * now)) } };
}

Nudge::Pose JarShake::At(double seconds) const
{
    constexpr double rest = 2, shake = 1, degrees = 5;
    const double done = (std::fmod(seconds, rest + shake) - rest) / shake;
    return done < 0 ? Pose() : Pose { { 1, 1 }, {}, degrees * (1 - done) * std::sin(10 * M_PI * done) };
}

// ---- The label

void JamLabel::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    painter.translate(rect.center());
    painter.rotate(turn());
    painter.translate(-rect.center());
    paint::shadow(painter, rect, 40, 10, 20);
    const QRectF face = paint::slab(painter, rect, 40, c.shelfRim, c.milk, c.milk, 5, 10);
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(c.cellRim, 4));
    painter.drawRoundedRect(face.adjusted(12, 12, -12, -12), 26, 26);
    if (text().isEmpty())
        return;
    const auto lettering = paint::on(ramp(), rect.height() * .48, 7);
    const double side = rect.height() * .6, gap = 12, wide = paint::measure(text(), lettering).width();
    const double x = rect.center().x() - (side + gap + wide) / 2;
    paint::icon(painter, { x, face.center().y() - side / 2, side, side }, icon());
    paint::text(painter, { x + side + gap, face.y(), wide, face.height() }, text(), lettering);
}
