/*
 * Turns an emoji into a picture, either read from a .webp file or put together from several
 * others. Callers go through pictureOf: a name listed in busts is handed to bust, which asks
 * pictureOf for the emoji of each layer, cuts a piece out of it and paints it over the layers
 * before. A layer's emoji must therefore not lead back to the same bust, or the calls would never
 * end.
 */
#include "Townsfolk.h"

struct Layer { // in pixels of an emoji's picture
    const char* emoji;
    QRectF place;
    // Stays empty for a layer that is shown entire; cut then has no area to clear.
    QPolygonF without {}; // what is cut out of it
};

constexpr int size = 256;
constexpr QRectF whole(0, 0, size, size);

// Somebody else's body without that one's head, and the own one over it.
static const QHash<QString, QList<Layer>> busts {
    { george, { { "🤴🏼", whole, QRectF(0, 0, 256, 142) }, { "👴🏼", { 49, 18, 158, 158 } } } },
    { lily, { { "🕵🏾‍♂️", whole, QRectF(0, 0, 256, 102) }, { "👧🏾", { 41, 26, 158, 158 } } } },
    { max,
        { { "🗞️", { 0, 0, 102, 102 } },
            { "🙋🏻", whole,
                QList<QPointF> { { 100, 0 }, { 256, 0 }, { 256, 167 }, { 181, 167 }, { 175, 160 }, { 130, 160 },
                    { 122, 166 }, { 98, 156 } } },
            { "👦🏻", { 74, 22, 160, 160 } } } },
    { victoria,
        { { "👸🏻", whole,
              QList<QPointF> { { 0, 0 }, { 256, 0 }, { 256, 166 }, { 173, 166 }, { 164, 161 }, { 164, 156 },
                  { 160, 152 }, { 157, 150 }, { 99, 150 }, { 95, 152 }, { 92, 157 }, { 92, 162 }, { 84, 166 },
                  { 0, 166 } } },
            { "👵🏻", { 51, 20, 154, 154 } }, { "🧶", { 152, 150, 92, 92 } } } },
};

static void cut(QImage& picture, const QPolygonF& piece)
{
    QPainter scissors(&picture);
    scissors.setRenderHint(QPainter::Antialiasing);
    // Clear makes the covered pixels transparent whatever the brush's colour, but without a brush
    // the inside of the polygon would stay untouched.
    scissors.setCompositionMode(QPainter::CompositionMode_Clear);
    scissors.setPen(Qt::NoPen);
    scissors.setBrush(Qt::black);
    scissors.drawPolygon(piece);
}

static QImage bust(const QDir& emoji, const QList<Layer>& layers)
{
    QImage image(size, size, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    for (const auto& layer : layers) {
        QImage picture = pictureOf(emoji, layer.emoji);
        cut(picture, layer.without);
        painter.drawImage(layer.place, picture);
    }
    return image;
}

QImage pictureOf(const QDir& emoji, const QString& name)
{
    if (const auto layers = busts.find(name); layers != busts.end())
        return bust(emoji, *layers);
    QStringList codes; // they name the files
    for (const char32_t code : name.toStdU32String())
        codes << QString::number(code, 16).rightJustified(4, '0');
    const QString file = emoji.filePath(codes.join('-') + ".webp");
    // For 🗞️ the name is 1f5de-fe0f.webp, and where that file does not exist 1f5de.webp is read
    // instead.
    const QImage picture(QFile::exists(file) ? file : QString(file).remove("-fe0f"));
    if (picture.isNull())
        qFatal("there is no picture of %s", qPrintable(name));
    return picture.convertToFormat(QImage::Format_ARGB32_Premultiplied);
}
