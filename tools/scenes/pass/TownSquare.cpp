// The town square in spring. The game puts it together from its pieces, whose places stand in TownSquare.json beside the
// pictures: each is only as large as what is on it.
#include "tools/scenes/pass/TownSquare.h"
#include "tools/scenes/drawing/Townsfolk.h"
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <cmath>
#include <span>

static constexpr Colour springAir = 0xFFE9DC;
static constexpr double millX = 196, millFoot = 712, millHeight = 230;
static constexpr QPointF hub(846, 531); // the middle of the Ferris wheel
static constexpr double wheelRadius = 100;

static void springSky(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 900), { 0x2F8FE6, 0x6FC4F6, 0xCBEBFA, 0xFFEBDD });
    s.rays(540, 600, 1500, 0xFFF8DC, .42, 18);
    s.glow(540, 620, 700, 0xFFF0C4, .85);
    s.things({ { "☁️", 250, 420, 260, hidden }, { "☁️", 870, 360, 300, hidden },
        { "☁️", 610, 330, 150, hidden } });
    s.land({ 640, 590, 640, 600, 650, 600 }, 900, { 0xBFE8CC, 0x9AD8A8 });
    for (int i = 0; i < 10; ++i)
        s.thing("🌲", 20 + 118 * i, 668 + 22 * (i % 3), 96, away(.32, 0xCFEBD8));
    for (const int side : { -1, 1 })
        s.bar(hub, hub + QPointF(side * 64, 170), 9, 0xCDB6D8);
    s.mill(millX, millFoot, millHeight, 0xFFE9C8);
}

static void wheel(Scene& s)
{
    for (int spoke = 0; spoke < 8; ++spoke) {
        const double angle = spoke * M_PI / 4;
        s.bar(hub, hub + wheelRadius * QPointF(std::cos(angle), std::sin(angle)), 7, 0x9A7AD0);
    }
    for (const double radius : { .9 * wheelRadius, .62 * wheelRadius })
        s.painter.strokePath(oval(hub, radius, radius), QPen(QColor(0xF8BE55), 8));
    s.ball(hub.x(), hub.y(), 23, 0xFFC54F);
}

static void cabin(Scene& s, QPointF middle)
{
    const QRectF box(middle - QPointF(19, 19), QSizeF(38, 38));
    s.fill(rounded(box, 8), { 0x9E7BE8, 0x7E5ACB });
    s.fill(rounded(box.adjusted(0, 0, 0, -19), 7), { 0xE8E0EC, 0xC9BBD2 });
}
static void cabin(Scene& s) { cabin(s, hub); }

static void sails(Scene& s) { s.sails(millX, millFoot, millHeight); }

static void houses(Scene& s)
{
    s.land({ 700, 690, 700, 690, 700, 690 }, 900, { 0xB8E57A, 0x8FD25A });
    s.street(8,
        { .x = 30,
            .foot = 830,
            .width = 142,
            .height = 116,
            .roofHeight = 78,
            .door = 0x8A5A30,
            .haze = .08,
            .air = springAir },
        { 0xFFE2B0, 0xF9B9B0, 0xBFE6EC, 0xFFF0C8, 0xD9C6F2 }, { 0xE0604A, 0x4E8FC0, 0xC8553F });
    s.house({ .x = 540, // the town hall
        .foot = 836,
        .width = 178,
        .height = 386,
        .roofHeight = 128,
        .wall = 0xFFE9C4,
        .roof = 0x4A86C8,
        .door = 0,
        .floors = 3 });
    s.ball(540, 440, 45, 0xB8733C);
    s.ball(540, 438, 38, 0xFFFBEF);
    s.bar({ 540, 438 }, { 540, 412 }, 6, 0x5A3216);
    s.bar({ 540, 438 }, { 558, 446 }, 6, 0x5A3216);
}

static void stones(Scene& s)
{
    for (const double left : { 0., 640. }) { // the stones are smaller than elsewhere: the square is wide
        s.painter.save();
        s.painter.translate(left, 0);
        s.painter.scale(.64, .64);
        s.cobbles(830 / .64, 2160 / .64, 0xEDC9A0);
        s.painter.restore();
    }
    for (const int side : { -1, 1 }) { // lawns with a kerb
        const auto at = [side](double out, double y) { return QPointF(540 + side * out, y); };
        QPainterPath lawn(at(250, 838));
        lawn.cubicTo(at(420, 900), at(470, 1080), at(350, 1210));
        lawn.cubicTo(at(320, 1300), at(470, 1340), at(560, 1330));
        lawn.lineTo(at(560, 838));
        lawn.closeSubpath();
        s.line(lawn.translated(0, 12), 22, clear(0x46200A, .25));
        s.line(lawn, 24, QColor(0xC9A276));
        s.line(lawn.translated(0, -4), 16, QColor(0xFFF1D8));
        s.fill(lawn, { 0xB2E765, 0x7FCB48, 0x67B93C });
    }
    QPen ring(clear(0xFFFBEF, .5), 26);
    s.painter.strokePath(oval({ 540, 1318 }, 330, 112), ring);
    ring.setWidth(8);
    s.painter.strokePath(oval({ 540, 1318 }, 372, 130), ring);
    for (int i = 0; i < 60; ++i) { // petals on the ground
        const double x = s.chance(0, 1080), y = 880 + 1200 * std::pow(s.chance(0, 1), 1.2), size = 5 + (y - 880) / 110;
        s.painter.save();
        s.painter.translate(x, y);
        s.painter.rotate(s.chance(0, 180));
        s.painter.fillPath(oval({}, size, size * .5), clear(i % 3 ? 0xFFA9CB : 0xFFD9E8, .9));
        s.painter.restore();
    }
    s.glow(540, 900, 900, 0xFFE0B0, .22);
}

static void ground(Scene& s)
{
    springSky(s);
    houses(s);
    stones(s);
}

// The square as it is at the month's end: for the gallery of wallpapers, and while the game loads.
static void wholeSquare(Scene& s)
{
    springSky(s);
    sails(s);
    wheel(s);
    for (int i = 0; i < 8; ++i)
        cabin(s, hub + wheelRadius * QPointF(std::cos(i * M_PI / 4), std::sin(i * M_PI / 4)));
    houses(s);
    stones(s);
    for (const int number : { 5, 8, 6, 3, 2, 7, 4, 1, 10, 11, 9, 12 }) { // from far to near
        if (number == 2)
            s.thing(victoria, 262, 1098, 196, hidden);
        if (number == 7)
            s.thing(george, 812, 1098, 196, hidden);
        const auto& piece = squarePieces[number - 1];
        piece.paint(s);
        if (piece.moving)
            piece.moving(s);
        if (number == 6) {
            s.thing("👩🏼‍🎤", 540, 948, 190, hidden);
            bandstandRail(s);
        }
    }
}

static QRect extentOf(const QImage& image)
{
    const auto isEmpty = [](QRgb pixel) { return qAlpha(pixel) == 0; };
    QRect extent;
    for (int y = 0; y < image.height(); ++y) {
        const std::span line(reinterpret_cast<const QRgb*>(image.constScanLine(y)), image.width());
        const auto first = std::ranges::find_if_not(line, isEmpty);
        if (first == line.end())
            continue;
        const auto last = std::find_if_not(line.rbegin(), line.rend(), isEmpty).base();
        extent |= QRect(int(first - line.begin()), y, int(last - first), 1);
    }
    return extent;
}

void paintTownSquare(const QDir& emoji, const QDir& to)
{
    QJsonObject places;
    const auto save = [&to](const QImage& image, const QString& file, int quality = 90) {
        if (!image.save(to.filePath(file), nullptr, quality))
            qFatal("%s can't be written", qPrintable(file));
    };
    const auto painted = [&](const auto&... strokes) {
        Scene scene(emoji);
        scene.cutOut();
        (strokes(scene), ...);
        scene.painter.end();
        return scene.image;
    };
    const auto keep = [&](const QString& name, const QRect& place) {
        places[name] = QJsonArray { place.x(), place.y(), place.width(), place.height() };
    };
    const auto cutOut = [&](const QImage& image, const QString& name) {
        const QRect place = extentOf(image);
        keep(name, place);
        save(image.copy(place), name + ".webp");
    };

    const QImage empty = painted(ground);
    save(empty.convertToFormat(QImage::Format_RGB32), "square_ground.jpg");
    save(painted(wholeSquare).convertToFormat(QImage::Format_RGB32), "square_Skin.jpg");
    const auto inFrontOfSails = [&empty](Scene& s) {
        s.painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
        s.painter.drawImage(0, 0, empty);
        s.painter.setCompositionMode(QPainter::CompositionMode_Clear);
        s.painter.fillRect(QRectF(0, 0, 1080, 540), Qt::black);
        s.painter.fillRect(QRectF(0, 710, 1080, 1450), Qt::black);
    };
    cutOut(painted(houses, inFrontOfSails), "square_roofs");
    cutOut(painted(sails), "square_sails");
    cutOut(painted(wheel), "square_wheel");
    cutOut(painted([](Scene& s) { cabin(s); }), "square_cabin");
    cutOut(painted(water), "square_water");
    cutOut(painted(bandstandRail), "square_rail");
    cutOut(painted(bakersCloth), "square_cloth");
    for (int i = 0; i < pennantCount; ++i)
        cutOut(painted([i](Scene& s) { pennant(s, i); }), QString("square_pennant%1").arg(i));
    int number = 0;
    for (const auto& [paint, moving] : squarePieces) {
        const QString name = QString("square_%1").arg(++number);
        const QImage still = painted(paint), whole = moving ? painted(paint, moving) : still;
        const QImage chalk = inChalk(whole), covered = underCloth(whole);
        const QRect place = extentOf(whole) | extentOf(covered);
        keep(name, place);
        save(still.copy(place), name + ".webp");
        save(chalk.copy(place), name + "_chalk.webp", 50);
        save(covered.copy(place), name + "_covered.webp");
    }
    QFile table(to.filePath("TownSquare.json"));
    if (!table.open(QFile::WriteOnly) || table.write(QJsonDocument(places).toJson()) < 0)
        qFatal("%s can't be written", qPrintable(table.fileName()));
}
