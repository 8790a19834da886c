/*
 * Paints the large puzzle piece behind a panel and the faded sketch of a piece. sheetShape() makes
 * an outline whose knobs are set side by side, and PieceSheet lays strokes and a fill over one
 * another along it. PieceSketch cuts the surroundings of one piece out of the whole sketch, then
 * takes away opacity towards the edges.
 */
#include "minigame/host/jigsaw/PieceSheet.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "ui/widgets/paint/JigsawShape.h"

REGISTER(PieceSheet)
REGISTER(PieceSketch)

// Knobs by their size, from the top on clockwise; below 0 they point inwards.
static QPainterPath sheetShape(const QRectF& body, const std::array<double, 4>& knobs)
{
    // The first corner stands at the end again, so that the fourth side has an end point, too.
    const std::array corners { body.topLeft(), body.topRight(), body.bottomRight(), body.bottomLeft(), body.topLeft() };
    QPainterPath path(corners[0]);
    for (int side = 0; side < 4; ++side) {
        const QLineF way(corners[side], corners[side + 1]);
        // `half` is the share of the side that half a knob takes. A knob of 46 on a side 860 long
        // gives 4.4 * 46 / 860, about .24, so the knob runs from about .26 to .74 of the side.
        // Size 0 leaves a straight side.
        const double size = std::abs(knobs[side]), half = 4.4 * size / way.length();
        if (size > 0) {
            path.lineTo(way.pointAt(.5 - half));
            jigsawSide(path, way.pointAt(.5 + half), knobs[side] > 0 ? 1 : -1, size);
        }
        path.lineTo(way.p2());
    }
    path.closeSubpath();
    return path;
}

void PieceSheet::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    // The foot's notch of -46 and the next piece's upper knob of 46 belong together: change one
    // and the two sheets no longer fit.
    const auto shape = below() ? sheetShape(rect, { 46, 0, 0, 0 }) : sheetShape(rect, { -62, 34, -46, 34 });
    const QColor edge = below() ? c.berry.edge : c.bark;
    const auto stroke = [&](const QBrush& brush, double width) {
        painter.strokePath(shape, QPen(brush, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    };
    paint::shadow(painter, rect.adjusted(-20, -20, 20, 20), 22, 22, 44, .6);
    // Strokes are centred on the outline, and the fill later covers their inner half. Outside
    // remain 4 of dark edge, then rim up to 17, then dark again up to 22. So the order must be
    // from wide to narrow, with the fill last.
    stroke(edge, 44);
    stroke(below() ? paint::down(rect, { { 0, c.honey.light }, { 1, c.honey.lip } })
                   : paint::down(rect, { { 0, c.woodLight.lighter(118) }, { 1, c.wood } }),
        34);
    stroke(edge, 8);
    painter.fillPath(shape,
        below() ? paint::down(rect, { { 0, c.berry.light }, { 1, c.berry.base } })
                : paint::down(rect, { { 0, c.cardTop }, { 1, c.cardFoot } }));
    // Clipped to the shape, the white line of 16 shows its inner 8 alone and leaves the rim
    // untouched.
    painter.setClipPath(shape);
    stroke(paint::faint(Qt::white, .85), 16);
}

void PieceSketch::paint(QPainter& painter, const QRectF& rect) const
{
    const QImage sketch = pictureOf({ .address = picture() });
    if (sketch.isNull())
        return;
    using Match::JigsawActiveManager;
    constexpr double around = 1.5; // the sketch shows 1.5 times the piece's width
    const QSizeF piece(
        double(sketch.width()) / JigsawActiveManager::width, double(sketch.height()) / JigsawActiveManager::height);
    // The part has the proportions of the item, or the sketch would be stretched. For a sketch
    // 1000 wide and an item of 812 by 716, a piece is 200 wide and the part 300 by about 265.
    QRectF part(0, 0, around * piece.width(), around * piece.width() * rect.height() / rect.width());
    constexpr double lower = .1; // the piece stands lower than the middle: a ribbon hangs above
    part.moveCenter({ (number() % JigsawActiveManager::width + .5) * piece.width(),
        (number() / JigsawActiveManager::width + .5) * piece.height() - lower * part.height() });
    // At the picture's edge the part is pushed back inside, so an outer piece is seen off the
    // middle.
    part.moveLeft(std::clamp(part.x(), 0., sketch.width() - part.width()));
    part.moveTop(std::clamp(part.y(), 0., sketch.height() - part.height()));
    painter.drawImage(rect, sketch, part);

    // From here on painting adds no colour: what is there stays as far as the gradient is opaque.
    // The two passes multiply, so the corners fade both ways.
    painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
    const auto fade = [&](QPointF to, double edge) {
        QLinearGradient light(rect.topLeft(), to);
        light.setStops(
            { { 0, Qt::transparent }, { edge, Qt::black }, { 1 - edge, Qt::black }, { 1, Qt::transparent } });
        painter.fillRect(rect, light);
    };
    fade(rect.topRight(), .11);
    fade(rect.bottomLeft(), .12);
}
