/*
 * Picks a motif by the letter's id and paints it as a stamp. The steps build on each other: paper
 * first, then the holes are cut out of it, then the print and, if wanted, the postmark. All
 * measures belong to a stamp of 150 by 170, and paint scales them to the item.
 */
#include "game/menu/panels/PostStamp.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(PostStamp)

struct Motif {
    const char* picture;
    // A pointer to a member, so the colour is looked up in the palette at each painting and not
    // fixed in the table.
    const UiRamp UiPalette::*ground;
};
// A letter's stamp follows from the order and number of these entries; changing either gives
// existing letters other stamps.
static const Motif motifs[] = {
    { "1f9f6", &UiPalette::coral }, // yarn
    { "1f41f", &UiPalette::teal },  // fish
    { "1f4d5", &UiPalette::green }, // book
    { "1f9c0", &UiPalette::berry }, // cheese
    { "1f337", &UiPalette::honey }, // tulip
    { "26f5", &UiPalette::blue },   // boat
    { "1f9c1", &UiPalette::green }, // cupcake
    { "1f40c", &UiPalette::coral }, // snail
    { "1f986", &UiPalette::honey }, // duck
    { "1f353", &UiPalette::blue },  // strawberry
};

// The unsigned value keeps the remainder inside the table for negative ids too: letter 23 gets
// motif 3, and -1 gets 5.
void PostStamp::ShowFor(qint64 letter) { SetMotif(int(quint64(letter) % std::size(motifs))); }

static void perforate(QPainter& painter, const QRectF& paper)
{
    constexpr int across = 9, down = 10;
    // This mode erases what is already painted, and only the brush's opacity counts. The print
    // must therefore come later, and the usual mode must be set again.
    painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
    painter.setBrush(Qt::black);
    const auto hole = [&](double x, double y) { painter.drawEllipse(QPointF(x, y), 6, 6); };
    // Both ends are included, so 9 steps make 10 holes with one at each corner. The steps are 15.8
    // across and 16 down, which look alike.
    for (int i = 0; i <= across; ++i)
        for (const double y : { paper.top() - 1, paper.bottom() + 1 })
            hole(paper.x() + i * paper.width() / across, y);
    for (int i = 0; i <= down; ++i)
        for (const double x : { paper.left() - 1, paper.right() + 1 })
            hole(x, paper.y() + i * paper.height() / down);
    painter.setCompositionMode(QPainter::CompositionMode_SourceOver);
}

static void cancel(QPainter& painter)
{
    QColor stampInk = palette().ink;
    stampInk.setAlphaF(.42);
    painter.setPen(QPen(stampInk, 5, Qt::SolidLine, Qt::RoundCap));
    painter.setBrush(Qt::NoBrush);
    QPainterPath mark;
    // The rings reach past the stamp's left and lower edges, which is why a cancelled stamp has a
    // larger spill.
    for (const double radius : { 52., 38. })
        mark.addEllipse(QPointF(16, 124), radius, radius);
    for (int line = 0; line < 4; ++line) {
        // Four waves at heights 94, 114, 134 and 154, each swinging by 5. They begin at 70, just
        // right of the outer ring, which ends at 68.
        const auto wave = [&](double x) { return QPointF(x, 94 + line * 20 + 5 * std::sin(x / 9)); };
        mark.moveTo(wave(70));
        for (double x = 74; x < 172; x += 4)
            mark.lineTo(wave(x));
    }
    painter.drawPath(mark);
}

void PostStamp::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const auto& [picture, ground] = motifs[motif()];
    painter.save();
    // From here on, all coordinates are those of the 150 by 170 stamp, until restore.
    painter.scale(rect.width() / 150, rect.height() / 170);
    const QRectF paper(4, 4, 142, 160);
    paint::box(painter, paper.translated(0, 4), 0, c.line);
    paint::box(painter, paper, 0, c.cardTop);
    perforate(painter, paper);
    const QRectF print = paper.adjusted(14, 14, -14, -14);
    paint::box(painter, print, 6, (c.*ground).pale());
    paint::icon(painter, paint::square(print.center(), 104), picture);
    if (cancelled())
        cancel(painter);
    painter.restore();
}
