/*
 * Makes images from catalogued files or painter callbacks and shows them as scene graph nodes.
 * Both ways go through one cache, keyed by everything that shapes the result, and end in the same
 * node helper. Images are made at the size they have on the screen, so a change of size asks for
 * another image. Picture's setters only store the look and emit changed(), which schedules the
 * repaint where the image is fetched.
 */
#include "engine/Picture.h"
#include "engine/Catalogue.h"
#include "engine/Node.h"
#include "engine/Stage.h"
#include <QCache>
#include <QPainter>
#include <QQuickWindow>
#include <QSGImageNode>

REGISTER(Picture)

static QCache<QString, QImage>& madePictures()
{
    // The limit is 65536 KB, that is 64 MB; beyond it the cache drops what was used least
    // recently.
    static QCache<QString, QImage> cache(64 << 10); // KB
    return cache;
}

template <class F> static QImage madeOnce(const QString& key, F make)
{
    // Returned by value, since a later insert may delete the cached object. The copy shares its
    // pixels.
    if (const auto* image = madePictures().object(key))
        return *image;
    const QImage image = make();
    // The cost is in KB and at least 1: 256x256 pixels of 4 bytes cost 256, a null image 1. The
    // cache owns its own copy and may delete it at once if it is too large, so the local one is
    // returned.
    madePictures().insert(key, new QImage(image), std::max<int>(1, image.sizeInBytes() >> 10));
    return image;
}

QImage pictureOf(const PictureLook& look)
{
    // Whatever alters the pixels below must be part of the key, or two looks would share one
    // image.
    const QString key = QString("%1|%2x%3|%4|%5")
                            .arg(look.address)
                            .arg(look.pixels.width())
                            .arg(look.pixels.height())
                            .arg(look.tint.rgba())
                            .arg(look.grey);
    return madeOnce(key, [&] {
        QImage image(":/" + catalogue().picture(look.address).picture);
        if (image.isNull())
            return image;
        // An empty size leaves the image as large as its file.
        if (!look.pixels.isEmpty())
            image = image.scaled(look.pixels, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
        // Gives the painter a format that it can draw on, with an alpha channel; it cannot draw on
        // an indexed image.
        image.convertTo(QImage::Format_ARGB32_Premultiplied);
        if (look.tint != Qt::white) {
            // Multiplying also fills the transparent parts with the tint. Drawing the untouched
            // copy with DestinationIn cuts them out again, so a white pixel takes the tint and a
            // clear one stays clear.
            const QImage mask = image;
            QPainter painter(&image);
            painter.setCompositionMode(QPainter::CompositionMode_Multiply);
            painter.fillRect(image.rect(), look.tint);
            painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
            painter.drawImage(0, 0, mask);
        }
        return image;
    });
}

// Pixels to one canvas unit. What an item's own scale does to it for a while changes no picture.
static double screenScale() { return stage().scale() * stage().window.effectiveDevicePixelRatio(); }

static QSGNode* imageNode(QSGNode* old, QQuickItem* item, const QImage& image, const QRectF& rect)
{
    auto* node = static_cast<QSGImageNode*>(old);
    // Qt leaves the old node to the item that returns none, so it is deleted here.
    if (image.isNull()) {
        delete node;
        return nullptr;
    }
    if (!node) {
        node = item->window()->createImageNode();
        // The node frees its texture with itself and when it gets another, as happens at each
        // update.
        node->setOwnsTexture(true);
        node->setFiltering(QSGTexture::Linear);
    }
    node->setTexture(item->window()->createTextureFromImage(image));
    node->setRect(rect);
    return node;
}

QSGNode* paintedNode(
    QSGNode* old, QQuickItem* item, const QString& key, QMarginsF spill, const std::function<void(QPainter&)>& paint)
{
    // With a spill of 10 on each side, a 100x40 item gets a 120x60 rectangle from (-10, -10); at a
    // screen scale of 2 that is 240x120 pixels.
    const QRectF rect = item->boundingRect().marginsAdded(spill);
    const double scale = screenScale();
    const QSize pixels = (rect.size() * scale).toSize();
    if (pixels.isEmpty()) {
        delete old;
        return nullptr;
    }
    // Only the size is added to the key. The caller's key must name all else that paint() depends
    // on, or an earlier drawing is shown.
    const QImage image = madeOnce(QString("painted|%1|%2x%3").arg(key).arg(pixels.width()).arg(pixels.height()), [&] {
        QImage canvas(pixels, QImage::Format_ARGB32_Premultiplied);
        canvas.fill(Qt::transparent);
        QPainter painter(&canvas);
        painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
        // The pixel size was rounded, so each axis gets its exact factor and the drawing fills the
        // image. The shift then lets paint() use the item's own coordinates.
        painter.scale(pixels.width() / rect.width(), pixels.height() / rect.height());
        painter.translate(-rect.topLeft());
        paint(painter);
        return canvas;
    });
    return imageNode(old, item, image, rect);
}

Picture::Picture(QQuickItem* parent) : QQuickItem(parent)
{
    // Without this flag Qt never calls updatePaintNode().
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
    PictureLook look = m_look;
    // Taken at each repaint and kept out of m_look, as it depends on the item's size and the
    // screen.
    look.pixels = (size() * screenScale()).toSize();
    return imageNode(old, this, look.address.isEmpty() ? QImage() : pictureOf(look), boundingRect());
}

void Picture::geometryChange(const QRectF& now, const QRectF& before)
{
    QQuickItem::geometryChange(now, before);
    // A mere move keeps the image.
    if (now.size() != before.size())
        update();
}
