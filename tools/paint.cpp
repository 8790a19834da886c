// Paints the pictures that no package has: light, patterns and the flags of the teams.
// Usage: paint ANIMALS TO, both folders. A new picture needs one line in main().
#include <QCoreApplication>
#include <QDir>
#include <QImage>
#include <QPainter>
#include <QPainterPath>
#include <cmath>
#include <functional>
#include <numbers>

using std::numbers::pi;

static double smoothstep(double from, double to, double value)
{
    const double t = std::clamp((value - from) / (to - from), 0., 1.);
    return t * t * (3 - 2 * t);
}

// White, as strong as `strength` says; x and y run from -1 to 1, the middle is 0, 0.
static QImage light(int size, const std::function<double(double x, double y)>& strength)
{
    QImage image(size, size, QImage::Format_ARGB32);
    for (int row = 0; row < size; ++row)
        for (int column = 0; column < size; ++column) {
            const auto place = [size](int pixel) { return (pixel + .5) / size * 2 - 1; };
            const double alpha = std::clamp(strength(place(column), place(row)), 0., 1.);
            image.setPixel(column, row, qRgba(255, 255, 255, std::lround(alpha * 255)));
        }
    return image;
}

static double glow(double x, double y) { return std::pow(std::max(0., 1 - std::hypot(x, y)), 1.7); }

static double rays(double x, double y)
{
    const double distance = std::hypot(x, y), wave = std::sin(9 * std::atan2(y, x) + .8);
    return smoothstep(-.15, .15, wave) * std::pow(std::max(0., 1 - distance), 1.1) * smoothstep(0, .1, distance);
}

static double stars(double x, double y) // two four-pointed ones, for a tile of 120
{
    const auto star = [&](double middle) {
        const double across = std::pow(std::abs(x - middle) * 60, .8), down = std::pow(std::abs(y - middle) * 60, .8);
        return 1 - smoothstep(-1, 1, std::pow(across + down, 1.25) - 17);
    };
    return std::max(star(-.5), star(.5));
}

static QImage canvas(int size, const std::function<void(QPainter&)>& draw)
{
    QImage image(size, size, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    draw(painter);
    return image;
}

// A quarter of a spider's web: spokes from the corner, and threads that sag between them.
static QPainterPath webCorner(QPointF corner, double turn, double length)
{
    constexpr int fields = 4;
    const auto at = [&](double spoke, double distance) {
        const double angle = turn + spoke * pi / 2 / fields;
        return corner + QPointF(std::cos(angle), std::sin(angle)) * distance;
    };
    QPainterPath path;
    for (int spoke = 0; spoke <= fields; ++spoke) {
        path.moveTo(corner);
        path.lineTo(at(spoke, length));
    }
    for (int thread = 1; thread <= 3; ++thread) {
        const double distance = length * thread / 3.4;
        path.moveTo(at(0, distance));
        for (int field = 0; field < fields; ++field)
            path.quadTo(at(field + .5, distance * .84), at(field + 1, distance));
    }
    return path;
}

static void web(QPainter& painter)
{
    QPainterPath cell;
    cell.addRoundedRect(3, 3, 294, 294, 40, 40);
    painter.setClipPath(cell);
    for (const auto& [color, width] : { std::pair { QColor(110, 80, 70, 90), 9 }, { QColor(255, 255, 255, 245), 5 } }) {
        painter.setPen(QPen(color, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        painter.drawPath(webCorner({ 8, 8 }, 0, 190));
        painter.drawPath(webCorner({ 292, 292 }, pi, 104));
    }
}

struct Flag {
    const char* animal;
    QColor light, base, edge;
};

static const Flag flags[] = {
    { "1f985", "#FFE066", "#FFAE22", "#A95A05" }, // eagle
    { "1f988", "#A8E6FF", "#4FB4F4", "#155594" }, // shark
    { "1f9ac", "#C6F08A", "#6FBF3C", "#2A6B16" }, // bison
    { "1f989", "#D6A2FF", "#9858EA", "#4F2490" }, // owl
    { "1f418", "#FFB3A0", "#F0625A", "#93222B" }, // elephant
    { "1f40e", "#9BF2DF", "#25B7A5", "#0F665C" }, // horse
    { "1f405", "#BCE0F5", "#5C8FD6", "#2B4A8C" }, // tiger
    { "1f9a4", "#FFD3E6", "#F07BAE", "#99305F" }, // dodo
    { "1f9a5", "#FFF3C4", "#F2CF63", "#9A6B10" }, // sloth
    { "1f428", "#FFCB9A", "#F08A3C", "#98430C" }, // koala
    { "1f40a", "#FFE9D0", "#DDAE72", "#7C4520" }, // crocodile
    { "1f999", "#C9D2FF", "#7C86E8", "#363C96" }, // llama
};

static QPainterPath pennant(double inset)
{
    const double left = 34 + inset, right = 222 - inset, top = 22 + inset, tip = 246 - inset * 1.6;
    QPainterPath path({ left, top });
    for (const QPointF corner :
        { QPointF(right, top), { right, 196 - inset / 2 }, { 128, tip }, { left, 196 - inset / 2 } })
        path.lineTo(corner);
    path.closeSubpath();
    return path;
}

static void paintFlag(QPainter& painter, const Flag& flag, const QImage& animal)
{
    const auto down = [](QColor top, QColor foot) {
        QLinearGradient gradient(0, 20, 0, 240);
        gradient.setColorAt(0, top);
        gradient.setColorAt(.8, foot);
        return QBrush(gradient);
    };
    const auto sheet = [&](double inset, const QBrush& fill) {
        painter.setPen(QPen(fill, 12, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin)); // rounds the corners
        painter.setBrush(fill);
        painter.drawPath(pennant(inset));
    };
    sheet(0, flag.edge);
    sheet(6, QColor(255, 255, 255, 230));
    sheet(11, down(flag.light, flag.base));
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor("#7C4520"));
    painter.drawRoundedRect(12, 6, 232, 24, 12, 12);
    painter.setBrush(down("#D99A58", "#B8733C"));
    painter.drawRoundedRect(16, 9, 224, 15, 7, 7);
    painter.drawImage(QRectF(50, 44, 156, 156), animal);
}

int main(int count, char** arguments)
{
    const QCoreApplication program(count, arguments);
    if (count != 3)
        qFatal("usage: paint ANIMALS TO");
    const QDir animals(arguments[1]), to(arguments[2]);
    const auto save = [&](const QString& name, const QImage& image) {
        if (!image.save(to.filePath(name + ".png")))
            qFatal("%s can't be written", qPrintable(to.filePath(name + ".png")));
    };
    save("glow", light(256, glow));
    save("rays", light(200, rays));
    save("pattern", light(120, stars));
    save("web", canvas(300, web));
    int number = 0;
    for (const auto& flag : flags) {
        const QImage animal(animals.filePath(QString(flag.animal) + ".webp"));
        if (animal.isNull())
            qFatal("%s can't be read", flag.animal);
        save(QString("flag_%1").arg(++number), canvas(256, [&](QPainter& p) { paintFlag(p, flag, animal); }));
    }
}
