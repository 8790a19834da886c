/*
 * Turns a name into a picture, either from an emoji's file or by painting a figure from several
 * layers. pictureOf() looks into the table of figures first; bust() then paints the layers of an
 * entry in order, and gets the picture for each through pictureOf() again. A figure can therefore
 * be made of other figures, as the outfits are, but must not contain itself, even indirectly, or
 * the calls wouldn't end. Nothing is remembered here: each call loads or paints anew.
 */
#include "tools/scenes/drawing/Townsfolk.h"

struct Layer { // a part of a figure, in pixels of an emoji's picture
    const char* emoji;
    // Where the whole picture lands in the figure, before anything is cut. A negative width
    // mirrors it.
    QRectF place;
    // Measured in the picture before it is placed, so the points stay the same when place moves,
    // scales or mirrors the layer.
    QPolygonF without {}; // the part that is cut out of the emoji
    double turn = 0;      // clockwise
};

// Side of a figure, and the side that the pictures of its layers are expected to have: bust()
// draws them from their corner without fitting them first.
constexpr int size = 256;
// mirrored starts at the right edge and goes left, so its centre is the same as that of whole.
constexpr QRectF whole(0, 0, size, size), mirrored(size, 0, -size, size);

static QPolygonF circle(QPointF middle, double radius)
{
    QPainterPath path;
    path.addEllipse(middle, radius, radius);
    return path.toFillPolygon();
}
// Turns a piece to keep into a piece to cut: the frame of the picture with the piece as a hole.
// The outline runs around the frame, over to the piece, around it and back the same way, so the
// bridge has no area. The piece needs at least one point.
static QPolygonF outside(const QPolygonF& piece)
{
    // The hole relies on the odd-even rule, drawPolygon's default: points inside the piece are
    // enclosed twice and stay untouched.
    return QPolygonF(whole) + piece + QList<QPointF> { piece.first(), whole.topLeft() };
}

// Figures put together from emoji: mostly somebody else's body without its head, and the own head over it.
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

    // Hosts at the fair
    { "Raccoon", // his right arm, mirrored, is his left one, too
        { { "👨🏼‍🔧", { 246, 0, -256, 256 }, outside({ { 0, 130 }, { 64, 130 }, { 64, 256 }, { 0, 256 } }) },
            { "👨🏼‍🔧", whole,
                QList<QPointF> { { 0, 0 }, { 256, 0 }, { 256, 256 }, { 183, 256 }, { 183, 156 }, { 160, 128 },
                    { 140, 137 }, { 112, 137 }, { 92, 128 }, { 0, 134 } } },
            { "🦝", { 44, -8, 168, 168 } }, { "🔧", { 168, 150, 88, 88 } } } },
    { "Fox",
        { { "🤵🏾‍♂️", whole, QRectF(0, 0, 256, 137) }, { "🦊", { 44, -2, 164, 164 } },
            { "🪄", { 176, 124, 84, 84 } } } },
    { "Wolf", // a second collar closes the first one
        { { "🧛🏻‍♂️", { 0, -14, 256, 256 }, QRectF(0, 0, 256, 137) },
            { "🧛🏻‍♂️", whole,
                QList<QPointF> { { 0, 0 }, { 256, 0 }, { 256, 60 }, { 190, 60 }, { 176, 110 }, { 160, 134 },
                    { 96, 134 }, { 80, 110 }, { 66, 60 }, { 0, 60 } } },
            { "🐺", { 44, -4, 168, 168 } } } },

    // Outfits of the townsfolk
    { "Rozez_1", // Rosalie without her fork: her other side, mirrored, fills its place
        { { rosalie, mirrored,
              outside({ { 0, 112 }, { 69, 112 }, { 69, 80 }, { 73, 68 }, { 84, 58 }, { 100, 52 }, { 128, 52 },
                  { 128, 256 }, { 0, 256 } }) },
            { rosalie, whole,
                outside({ { 0, 112 }, { 69, 112 }, { 69, 80 }, { 73, 68 }, { 84, 58 }, { 100, 52 }, { 156, 52 },
                    { 172, 58 }, { 183, 68 }, { 187, 87 }, { 177, 87 }, { 177, 160 }, { 186, 160 }, { 186, 256 },
                    { 0, 256 } }) },
            { "👒", { 30, -36, 196, 115 } } } },
    { "Rozez_2",
        { { rosalie, mirrored, QRectF(128, 0, 128, 256) },
            { rosalie, whole,
                QList<QPointF> { { 177, 87 }, { 240, 87 }, { 240, 184 }, { 186, 184 }, { 186, 160 }, { 177, 160 } } },
            { "💐", { 144, 86, 118, 118 }, {}, 42 } } },
    { "Lily_1", // with a magnifying glass in which her eye is large
        { { lily, whole,
              QList<QPointF> {
                  { 178, 106 }, { 238, 106 }, { 238, 166 }, { 217, 166 }, { 217, 192 }, { 196, 192 }, { 178, 160 } } },
            { lily, { -89, -79, 448, 448 }, outside(circle({ 142, 112 }, 21)) },
            { "🔍", { 104, 68, 130, 130 }, circle({ 103, 103 }, 71), 13 } } },
    { "George_1", { { george, whole }, { "⚓", { 140, 134, 114, 114 } } } },
    { "Max_1", { { max, whole }, { "🧢", { 80, -14, 150, 106 } } } },
    { "Victoria_1", { { victoria, whole }, { "👑", { 84, -18, 90, 90 } } } },
    { dancingVictoria, // in the dress of another emoji, without that one's long hair
        { { "💃🏻", whole,
              QList<QPointF> { { 0, 0 }, { 133, 0 }, { 133, 69 }, { 84, 70 }, { 75, 74 }, { 66, 78.5 }, { 56, 83.5 },
                  { 48, 88.5 }, { 43, 94 }, { 37, 99 }, { 55, 102 }, { 66, 95 }, { 77, 89 }, { 77, 98 }, { 81, 111 },
                  { 65, 114 }, { 52, 110 }, { 55, 102 }, { 37, 99 }, { 0, 99 } } },
            { "👵🏻", { 57, -5, 84, 84 } }, { "🌺", { 112, 10, 28, 28 } } } },
};

// Lists the figures by name, except the dancing one. The keys come from a hash, so their order
// means nothing and may differ between runs.
QStringList withBusts()
{
    QStringList names = busts.keys();
    names.removeOne(dancingVictoria);
    return names;
}

static void cut(QImage& picture, const QPolygonF& piece)
{
    QPainter scissors(&picture);
    scissors.setRenderHint(QPainter::Antialiasing);
    // Clear wipes out whatever the shape covers, whatever the brush's colour; the brush is there
    // because without one nothing would be filled. With antialiasing the cut gets a soft edge. An
    // empty piece leaves the picture whole.
    scissors.setCompositionMode(QPainter::CompositionMode_Clear);
    scissors.setPen(Qt::NoPen);
    scissors.setBrush(Qt::black);
    scissors.drawPolygon(piece);
}

static QImage bust(const QDir& emoji, const QList<Layer>& layers)
{
    QImage image(size, size, QImage::Format_ARGB32_Premultiplied);
    // A new QImage holds arbitrary pixels until it is filled.
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    for (const auto& layer : layers) {
        // The cut is made in this layer's own picture, so another layer may use the same emoji
        // with a different piece missing.
        QImage picture = pictureOf(emoji, layer.emoji);
        cut(picture, layer.without);
        // Puts the layer's middle at the middle of its place. For { 49, 18, 158, 158 } that is
        // (128, 97), with a scale of 158 / 256 = .62.
        QTransform place = QTransform::fromTranslate(layer.place.center().x(), layer.place.center().y());
        place.rotate(layer.turn).scale(layer.place.width() / size, layer.place.height() / size);
        // Moves the picture's middle to the origin, so that it turns and scales around it.
        // setTransform replaces the previous layer's transform instead of adding to it.
        painter.setTransform(place.translate(-size / 2, -size / 2));
        painter.drawImage(0, 0, picture);
    }
    return image;
}

QImage pictureOf(const QDir& emoji, const QString& name)
{
    // The names in the table are plain words, and must be caught before they are spelled out as
    // character codes below.
    if (const auto layers = busts.find(name); layers != busts.end())
        return bust(emoji, *layers);
    QStringList codes; // the emoji's codes, which name its file
    // Whole code points are needed here; Qt's own strings would split most emoji into two halves.
    // The fox becomes 1f98a, and a cook with a skin tone 1f468-1f3fe-200d-1f373.
    for (const char32_t code : name.toStdU32String())
        codes << QString::number(code, 16).rightJustified(4, '0');
    const QString file = emoji.filePath(codes.join('-') + ".webp");
    // Some emoji carry the variation selector fe0f in their text though the file's name lacks it.
    // If 2601-fe0f.webp doesn't exist, 2601.webp is tried.
    const QImage picture(QFile::exists(file) ? file : QString(file).remove("-fe0f"));
    // Ends the program, so callers needn't test for an empty picture.
    if (picture.isNull())
        qFatal("there is no picture of %s", qPrintable(name));
    // cut() needs an alpha channel to make holes in, even if the file had none.
    return picture.convertToFormat(QImage::Format_ARGB32_Premultiplied);
}
