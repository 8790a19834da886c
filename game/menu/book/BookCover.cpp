/*
 * Paints a book cover in layers from the back to the front: shadow, back cover, pages, front
 * cover, hinge, gilt line, then the sign and the name. The locked state swaps the volume's ramp
 * for grey and changes the details that would give the volume away. PaintSign() decides by the
 * name's length whether the name is written as a number or handed to PaintLabel(). The order of
 * the calls matters, as each layer covers part of the one before.
 */
#include "game/menu/book/BookCover.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

REGISTER(BookCover)

void BookCover::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const UiRamp& cloth = locked() ? c.grey : ramp();
    painter.save();
    // From here on all measures are in the units of `size`, 220 by 276; a rect of 110 by 138
    // halves everything.
    painter.scale(rect.width() / size.width(), rect.height() / size.height());
    paint::ground(painter, { -2, 240, 236, 58 }, .55);
    paint::box(painter, { 4, 0, 214, 262 }, 18, cloth.edge);
    for (int i = 0; i < 4; ++i) // the pages, seen from above
        paint::box(painter, { 12, 2. + 4 * i, 200. - i, 252 }, 8, i % 2 ? c.awningMilk : c.line);
    // The front cover begins at 18, below the pages' upper edges at 2, 6, 10 and 14, so only these
    // strips of the pages stay in sight.
    paint::box(painter, { 0, 18, 214, 250 }, 18, cloth.edge);
    const QRectF face(4, 21, 206, 240);
    paint::box(painter, face, 15, paint::down(face, { { 0, cloth.light }, { .35, cloth.base }, { 1, cloth.lip } }));

    if (locked()) { // a hint of the volume's own colour, under the grey
        QColor below = ramp().base;
        below.setAlphaF(.25);
        paint::box(painter, face, 15, below);
    }

    QColor hinge = cloth.edge;
    hinge.setAlphaF(.35);
    paint::box(painter, { 4, 28, 30, 226 }, 10, hinge);
    QColor gilt = c.sunTop;
    gilt.setAlphaF(.5);
    painter.setPen({ gilt, 3 });
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(QRectF(47.5, 35.5, 149, 211), 13, 13);
    PaintSign(painter, cloth);
    painter.restore();
}

// Expects the painter as paint() has scaled it. `cloth` is already grey for a locked volume.
void BookCover::PaintSign(QPainter& painter, const UiRamp& cloth) const
{
    const auto& c = palette();
    const QRectF medal(54, 44, 136, 136);
    paint::box(painter, medal, 68, locked() ? cloth.base.darker(108) : c.honey.base.lighter(112));
    paint::box(painter, medal.adjusted(5, 5, -5, -5), 63, locked() ? cloth.light.darker(108) : c.awningMilk);
    const QRectF picture = paint::square(medal.center(), 104);
    if (!locked())
        paint::icon(painter, picture, icon());
    else if (!icon().isEmpty()) { // only the picture's outline
        // The opacity has to go back to 1 afterwards, or the number and the lock would be faint
        // too.
        painter.setOpacity(.35);
        paintPicture(painter, picture, { .address = icon(), .tint = c.ink.darker(170) });
        painter.setOpacity(1);
    }
    if (name().size() <= 2) // a volume's number
        paint::text(painter, { 51, 180, 142, 64 }, name(),
            { .size = 48, .color = locked() ? c.milk : c.sunTop, .outline = 4, .edge = cloth.edge });
    else
        PaintLabel(painter);
    // The lock is 64 high. Above a label it starts at 116 and so ends at 180, just where the label
    // begins; a number lets it hang lower, to 198.
    if (locked())
        paint::icon(painter, { 150, name().size() > 2 ? 116. : 134., 64, 64 }, "1f512");
}

void BookCover::PaintLabel(QPainter& painter) const // for a volume with a name
{
    const auto& c = palette();
    const QRectF label(36, 180, 172, 66);
    painter.setOpacity(locked() ? .8 : 1);
    paint::box(painter, label, 8, c.line);
    paint::box(painter, label.adjusted(2, 2, -2, -2), 6, c.cardTop);
    painter.setOpacity(1);
    const paint::Lettering letters { .size = 30, .color = c.ink };
    // 5 units stay free at either side, which leaves 162 of the label's 172 for the words.
    const QRectF room = label.adjusted(5, 0, -5, 0);
    paint::words(painter, room,
        paint::set(name(), letters, { .width = room.width(), .height = room.height(), .lines = 2, .least = 20 }),
        letters);
}
