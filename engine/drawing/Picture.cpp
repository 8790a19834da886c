#include "engine/drawing/Picture.h"
#include "engine/data/Catalogue.h"
#include "engine/drawing/Fonts.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "engine/scene/Node.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Guard.h"
#include "engine/wiring/Single.h"
#include <QBuffer>
#include <QCache>
#include <QImageReader>
#include <QPainter>
#include <QThreadPool>
#include <future>
#include <span>

REGISTER(Picture)

struct Unpacking {     // a picture that another thread unpacks
    quint64 lastFrame; // from this frame on, the image is taken, ready or not
    std::future<QImage> image;
};

struct MadeImages {
    MadeImages() { unpackers.setMaxThreadCount(2); }

    QThreadPool unpackers;
    std::map<QString, Unpacking> coming;        // by the look's key, without tint and grey
    QCache<QString, QImage> byKey { 36 << 10 }; // KB, for pictures and paintings together; what is on show stays anyway
    QHash<QString, QByteArray> added;           // address -> file
};

static bool isMade(const QString& key) { return single<MadeImages>().byKey.contains(key); }

// Counts only what this thread has worked on: to take a picture that another one has unpacked costs next to nothing,
// and a frame has room for many of them.
static void count(const QImage& image)
{
    constexpr int atLeast = 10'000; // pixels: what any image costs, however small
    pixelsMade() += atLeast + image.width() * image.height();
}

static QImage madeOnce(const QString& key, const std::function<QImage()>& make)
{
    auto& made = single<MadeImages>().byKey;
    if (const auto* image = made.object(key))
        return *image;
    const QImage image = make();
    made.insert(key, new QImage(image), std::max<int>(1, image.sizeInBytes() >> 10));
    return image;
}

static QString keyOf(const PictureLook& look)
{
    return QStringLiteral("%1x%2|%3|%4|")
               .arg(look.pixels.width())
               .arg(look.pixels.height())
               .arg(look.tint.rgb(), 0, 16)
               .arg(look.grey)
        + look.address;
}

void forgetLooks(const QString& address)
{
    auto& made = single<MadeImages>().byKey;
    const auto isMeant = [&](const QString& key) { return address.isEmpty() || key.endsWith('|' + address); };
    std::erase_if(single<MadeImages>().coming, [&](auto& one) { return isMeant(one.first); });
    const auto keys = made.keys();
    for (const QString& key : keys)
        if (isMeant(key))
            made.remove(key);
}

void addPicture(const QString& address, const QByteArray& file)
{
    auto& known = single<MadeImages>().added[address];
    if (known == file)
        return;
    known = file;
    forgetLooks(address);
}

void forgetPicture(const QString& address)
{
    single<MadeImages>().added.remove(address);
    forgetLooks(address);
}

static Catalogue::PictureParts pictureParts(const QString& address)
{
    if (single<MadeImages>().added.contains(address))
        return { address, {} };
    return catalogue().picture(address);
}

static QByteArray fileOf(const QString& address)
{
    const QByteArray added = single<MadeImages>().added.value(address);
    return added.isEmpty() ? catalogue().read(address) : added;
}

static QImage unpack(QByteArray file, QSize pixels) // runs in any thread
{
    QBuffer buffer(&file);
    QImageReader reader(&buffer);
    if (reader.format() == "jpeg") // JPEGs are large, and are read faster at a small size
        reader.setScaledSize(pixels);
    const QImage image = reader.read();
    const bool fits = pixels.isEmpty() || image.isNull();
    // Not converted in place: Qt would then paint as if the image had its old format.
    return (fits ? image : image.scaled(pixels, Qt::IgnoreAspectRatio, Qt::SmoothTransformation))
        .convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

static QImage load(const QString& address, QSize pixels)
{
    auto& coming = single<MadeImages>().coming;
    QImage image;
    if (const auto unpacking = coming.find(keyOf({ address, pixels })); unpacking != coming.end()) {
        image = unpacking->second.image.get();
        coming.erase(unpacking);
    } else {
        image = unpack(fileOf(address), pixels);
        count(image);
        pixelsMade() += image.width() * image.height(); // to unpack it is most of the work
    }
    if (image.isNull())
        qWarning("'%s' is no picture", qPrintable(address));
    return image;
}

static void recolour(QImage& image, QColor tint, bool grey) // premultiplied, so that the alpha stays as it is
{
    const int red = tint.red(), green = tint.green(), blue = tint.blue();
    for (int y = 0; y < image.height(); ++y) {
        auto* line = reinterpret_cast<QRgb*>(image.scanLine(y));
        for (QRgb& pixel : std::span(line, image.width())) {
            const QRgb from = grey ? qRgb(qGray(pixel), qGray(pixel), qGray(pixel)) : pixel;
            pixel = qRgba(qRed(from) * red / 255, qGreen(from) * green / 255, qBlue(from) * blue / 255, qAlpha(pixel));
        }
    }
}

// What nobody sees yet is unpacked beside the game. That takes a few frames, the same number each time, so that a game
// which is played again goes the same way.
static bool isComing(const PictureLook& look)
{
    constexpr int frames = 3;
    const QString address = isMade(keyOf(look)) ? QString() : pictureParts(look.address).picture;
    if (address.isEmpty())
        return false;
    auto& coming = single<MadeImages>().coming;
    // What was unpacked long ago and never shown, nobody wants any more.
    std::erase_if(coming, [](auto& one) { return loop().frame > one.second.lastFrame + 600; });
    auto& unpacking = coming[keyOf({ address, look.pixels })];
    if (!unpacking.image.valid()) {
        const auto task = std::make_shared<std::packaged_task<QImage()>>(
            [file = fileOf(address), pixels = look.pixels] { return unpack(file, pixels); });
        unpacking = { loop().frame + frames, task->get_future() };
        single<MadeImages>().unpackers.start([task] { (*task)(); });
    }
    return loop().frame < unpacking.lastFrame;
}

// A large painting that nobody sees yet gets its pictures first: it is rehearsed on a single pixel.
static struct {
    bool runs = false, lacksPictures = false;
} rehearsal;

// Drawn in software, an opaque image is only copied, and nothing is drawn that lies behind it.
static void forgetAlpha(QImage& image)
{
    const std::span pixels(reinterpret_cast<const QRgb*>(image.constBits()), image.width() * image.height());
    if (std::ranges::all_of(pixels, [](QRgb pixel) { return qAlpha(pixel) == 255; }))
        image.reinterpretAsFormat(QImage::Format_RGB32);
}

QImage pictureOf(const PictureLook& look)
{
    if (rehearsal.runs && isComing(look)) {
        rehearsal.lacksPictures = true;
        return {};
    }
    return madeOnce(keyOf(look), [&] {
        const auto parts = pictureParts(look.address);
        QImage image = parts.picture.isEmpty() ? QImage() : load(parts.picture, look.pixels);
        if (image.isNull())
            return image;
        if (!parts.badge.isEmpty()) {
            const QSize size = (image.size() * .45).expandedTo({ 1, 1 });
            const QSize corner = image.size() - size;
            QPainter(&image).drawImage(QPoint(corner.width(), corner.height()), load(parts.badge, size));
        }
        if (look.tint != Qt::white || look.grey) {
            recolour(image, look.tint, look.grey);
            count(image);
        }
        forgetAlpha(image);
        return image;
    });
}

static bool isBlownUp(const PictureLook& look) // a glow, say, which is larger than its file
{
    const QString address = look.pixels.width() < 400 ? QString() : pictureParts(look.address).picture;
    if (address.isEmpty())
        return false;
    QByteArray file = fileOf(address);
    QBuffer buffer(&file);
    const QSize size = QImageReader(&buffer).size();
    return 2 * size.width() < look.pixels.width();
}

void paintPicture(QPainter& painter, const QRectF& rect, PictureLook look)
{
    const QTransform toPixels = painter.worldTransform();
    const QRectF place = toPixels.mapRect(rect);
    look.pixels = place.size().toSize();
    if (look.pixels.isEmpty() || look.address.isEmpty())
        return;
    const bool isScaledHere = isBlownUp(look); // faster than to make a picture of this size, and to keep it
    if (isScaledHere)
        look.pixels = {};
    if (rehearsal.runs) {
        pictureOf(look);
        return;
    }
    if (isScaledHere || toPixels.type() > QTransform::TxScale || toPixels.m11() < 0) { // turned, or seen in a mirror
        painter.drawImage(rect, pictureOf(look));
        return;
    }
    painter.save(); // drawn pixel by pixel, the picture stays sharp
    painter.resetTransform();
    painter.drawImage(place.topLeft().toPoint(), pictureOf(look));
    painter.restore();
}

// Pixels to one canvas unit. An item that grows or shrinks for a while keeps its picture.
static double screenScale() { return stage().scale() * stage().window.effectiveDevicePixelRatio(); }

static QSize pixelsFor(QSizeF size)
{
    const QSizeF exact = size * screenScale();
    return { int(std::ceil(exact.width() - .01)), int(std::ceil(exact.height() - .01)) };
}

// A rectangle of whole pixels that lies on the screen's own: its image is drawn pixel by pixel and stays sharp. Counted
// from where the item rests; a panel that just pops in is not yet there.
static QRectF rectOf(const QQuickItem* item, QPointF corner, QSize pixels)
{
    const double scale = screenScale();
    QPointF place = corner;
    for (; item && item != stage().canvas; item = item->parentItem())
        place += item->position();
    return { corner + QPointF((place * scale).toPoint()) / scale - place, QSizeF(pixels) / scale };
}

QSGNode* pictureNode(QSGNode* old, QQuickItem* item, const QRectF& rect, PictureLook look)
{
    look.pixels = pixelsFor(rect.size());
    const bool isNothing = look.address.isEmpty() || look.pixels.isEmpty();
    const auto make = [&] {
        if (isNothing || isSeen(item) || !isComing(look))
            return isNothing ? QImage() : pictureOf(look);
        askAgain(item);
        return QImage();
    };
    const QString key = keyOf(look);
    return imageNode(old, item, rectOf(item, rect.topLeft(), look.pixels), key, make, isNothing || isMade(key));
}

QImage paintedImage(QSize pixels, const std::function<void(QPainter&)>& paint)
{
    QImage image(pixels, QImage::Format_ARGB32_Premultiplied);
    if (image.isNull())
        return image;
    image.fill(Qt::transparent);
    QImage canvas(image.bits(), image.width(), image.height(), image.bytesPerLine(), image.format());
    QPainter painter(&canvas);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    paint(painter);
    return image;
}

static QImage painted(QPointF corner, QSize pixels, const std::function<void(QPainter&)>& paint)
{
    QImage image = paintedImage(pixels, [&](QPainter& painter) {
        painter.scale(screenScale(), screenScale());
        painter.translate(-corner);
        guard("paint", [&] { paint(painter); });
    });
    forgetAlpha(image);
    return image;
}

static bool isRehearsed(QPointF corner, const std::function<void(QPainter&)>& paint)
{
    const auto before = pixelsMade();
    rehearsal = { .runs = true };
    painted(corner, { 1, 1 }, paint);
    rehearsal.runs = false;
    return !rehearsal.lacksPictures && pixelsMade() == before;
}

QSGNode* paintedNode(
    QSGNode* old, QQuickItem* item, const QString& key, QMarginsF spill, const std::function<void(QPainter&)>& paint)
{
    const QRectF wanted = item->boundingRect().marginsAdded(spill);
    const QSize pixels = pixelsFor(wanted.size());
    const QPointF corner = wanted.topLeft();
    const QRectF rect = rectOf(item, corner, pixels);
    if (key.isEmpty())
        return imageNode(old, item, rect, {}, [&] { return painted(corner, pixels, paint); });
    const QString full = QStringLiteral("%1x%2|%3|%4|painted|")
                             .arg(pixels.width())
                             .arg(pixels.height())
                             .arg(corner.x())
                             .arg(corner.y())
        + fonts().key() + '|' + key;
    const auto make = [&] {
        const bool isLarge = pixels.width() * pixels.height() > 100'000;
        if (isLarge && !isMade(full) && !isSeen(item) && !isRehearsed(corner, paint)) {
            askAgain(item);
            return QImage();
        }
        return madeOnce(full, [&] {
            const QImage image = painted(corner, pixels, paint);
            count(image);
            return image;
        });
    };
    return imageNode(old, item, rect, full, make, isMade(full));
}

Picture::Picture(QQuickItem* parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    connect(this, &Picture::changed, this, &QQuickItem::update);
}

void Picture::setSource(const QString& address)
{
    if (address != std::exchange(m_look.address, address))
        emit changed();
}

void Picture::setTint(QColor tint)
{
    if (tint != std::exchange(m_look.tint, tint))
        emit changed();
}

void Picture::setGrey(bool grey)
{
    if (grey != std::exchange(m_look.grey, grey))
        emit changed();
}

QSGNode* Picture::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return pictureNode(old, this, boundingRect(), m_look);
}
