// The card album when it is closed, and what lies in it beside its cards.
#include "tools/scenes/album/Postcards.h"

// Defined in AlbumPlaces.cpp and declared just here, so a change of name or signature has to be
// made in both places.
void neighboursPlace(Scene&), forestPlace(Scene&), platformPlace(Scene&), lookoutPlace(Scene&), bandstandPlace(Scene&),
    meadowPlace(Scene&);

static void closedAlbum(Scene& s) // the closed album, seen a little from above
{
    s.cutOut();
    s.shadow(540, 930, 1000, 150, .5);
    s.painter.translate(540, 520);
    s.painter.rotate(-6);
    QTransform lean; // the album's upper edge is further away, and so narrower
    // The corners are matched in order: the upper edge shrinks from 800 to 690 while the lower one
    // keeps its 800, and the height goes from 920 to 750.
    QTransform::quadToQuad(QPolygonF({ { -400, -460 }, { 400, -460 }, { 400, 460 }, { -400, 460 } }),
        QPolygonF({ { -345, -380 }, { 345, -380 }, { 400, 370 }, { -400, 370 } }), lean);
    // Combined with the shift and the turn above instead of replacing them, so the rest is drawn
    // in flat coordinates around the album's middle.
    s.painter.setTransform(lean, true);
    // Cards look out of the album: it is too full.
    for (const auto& [x, turn, colour] :
        { std::tuple(-170., -9., 0xFFB84Au), { 190., 8., 0x5AC0F0u }, { 20., 2., 0xF07A9Au } }) {
        // A card reaches from y -520 to -220 before its turn. The front cover, painted later,
        // begins at -410, so roughly the upper 110 stay in sight.
        s.painter.save();
        s.painter.translate(x, -420);
        s.painter.rotate(turn);
        s.fill(rounded({ -110, -100, 220, 300 }, 18), { 0xC9A26C, 0xC9A26C });
        s.fill(rounded({ -105, -95, 210, 290 }, 14), { 0xFFFFFF, 0xFFF3DC });
        s.fill(rounded({ -86, -76, 172, 200 }, 8), { lighter(colour, 125), colour });
        s.painter.restore();
    }
    s.fill(rounded({ -400, -400, 800, 880 }, 50), { 0x0F665C, 0x0A4A44 }); // the back of the cover
    // The longest page comes first and each next one is 7 shorter, which leaves a strip of the one
    // below it: page 5 ends at y 469, page 0 at 434 and the front cover at 416. The alternating
    // colours keep the strips apart.
    for (int page = 5; page >= 0; --page)
        s.fill(rounded({ -380, -396, 768, 830. + 7 * page }, 30),
            { 0xFFF3DC, page % 2 ? 0xE8C898u : 0xFFF3DCu, page % 2 ? 0xD0A870u : 0xF6DDB0u });
    s.fill(rounded({ -400, -410, 800, 826 }, 50), { 0x0F665C, 0x0F665C });
    s.fill(rounded({ -394, -404, 788, 806 }, 46), { 0x6FE3CC, 0x25B7A5, 0x1C9A8C });
    s.fill(rounded({ -394, -404, 110, 806 }, 46), { 0x1C9A8C, 0x158578 }); // the spine
    s.fill(QRectF(-300, -404, 12, 806), { 0x0F665C, 0x0F665C }, .6);
    s.painter.strokePath(rounded({ -250, -360, 600, 718 }, 30), QPen(QColor(0xFFD45C), 9));
    for (const auto& [x, y] : { std::pair(394., -404.), { 394., 402. } }) {
        const double in = y < 0 ? 1 : -1;
        s.painter.save();
        // Without the clip the triangle's tip would stick out of the cover's rounded corner. The
        // restore below lifts it again before the next corner.
        s.painter.setClipPath(rounded({ -394, -404, 788, 806 }, 46));
        s.fill(polygon({ { x, y }, { x, y + in * 150 }, { x - 150, y } }), { 0xFFE27A, 0xE89A22 });
        s.painter.restore();
    }
    s.ball(50, 0, 218, 0xF0A52A);
    s.ball(50, 0, 194, 0x7C46D6);
    // A radius of half the side makes a circle of the square. Its middle is (50, 0), as for the
    // two balls, which is the middle of the golden frame and not of the whole cover.
    s.painter.strokePath(rounded({ -130, -180, 360, 360 }, 180), QPen(QColor(0xFFE9B8), 5));
    s.thing("🌛", 50, 135, 270, hidden);
    s.things({ { "✨", 210, -190, 130, hidden }, { "✨", -130, 330, 100, hidden } });
}

// ---- The jokers, as photographs: whoever is missing may be drawn in

static void joker(Scene& s)
{
    // Sixteen points, 22.5 degrees apart, lie by turns 215 and 140 from the middle, which gives a
    // star with eight tips. It is moved down by 140 to sit under the chin.
    QPolygonF collar;
    for (int i = 0; i < 16; ++i)
        collar << QTransform().rotate(i * 22.5).map(QPointF(i % 2 ? 140 : 215, 0)) + QPointF(0, 140);
    s.round(polygon(collar), 0x6A4AC8);
    for (const int side : { -1, 1 }) { // the joker's cap has three ends, with a bell on each
        QPainterPath end({ side * 20., -60 });
        end.cubicTo({ side * 60., -260 }, { side * 250., -290 }, { side * 260., -60 });
        end.cubicTo({ side * 210., -150 }, { side * 150., -110 }, { side * 140., 0 });
        s.round(end, side < 0 ? 0xFF4A7A : 0x3AB4F8);
        s.ball(side * 260, -45, 38, side < 0 ? 0xFF4A7A : 0x3AB4F8);
    }
    s.ball(0, 70, 132, 0xFFC8A8);
    // The third end of the cap is painted after the face, so that it lies on the forehead.
    QPainterPath middle({ -110, -20 });
    middle.cubicTo({ -80, -160 }, { -40, -220 }, { 0, -300 });
    middle.cubicTo({ 40, -220 }, { 80, -160 }, { 110, -20 });
    s.round(middle, 0xFFD040);
    s.ball(0, -310, 40, 0xFFD040);
    // The band covers y -62 to 8 and with it the lower edge of the middle end, at -20.
    s.round(rounded({ -138, -62, 276, 70 }, 30), 0x6A4AC8);
    for (const int side : { -1, 1 }) {
        s.ball(side * 50, 62, 17, 0x3A2A50);
        s.ball(side * 84, 104, 26, 0xFF8A9A, .6);
    }
    QPainterPath smile({ -50, 105 });
    smile.cubicTo({ -30, 175 }, { 30, 175 }, { 50, 105 });
    smile.closeSubpath();
    s.fill(smile, { 0xD8204A });
}

struct JokersCard {
    QList<Colour> paper;
    Colour edge;
    double turn;
};
// The address of golden matters too: jokerItem compares it to decide about the sparkles, so a copy
// would get none.
static const JokersCard plain { { 0xFFFFFF, 0xFFF8FF }, 0x8A4AE0, 5 },
    golden { { 0xFFFBD0, 0xFFE06A, 0xFFC83A }, 0xE8901A, -5 };

static void bigCard(Scene& s, const JokersCard& card, double size = 1, double face = .85)
{
    s.painter.save();
    s.painter.rotate(card.turn);
    s.painter.scale(size, size);
    s.fill(rounded({ -310, -370, 620, 740 }, 64), { lighter(card.edge, 120), card.edge });
    s.fill(rounded({ -286, -346, 572, 684 }, 46), card.paper);
    // This scale comes on top of the card's. The collar's lowest tip is at 355, and the paper ends
    // at 338: a face of .85 brings the tip to 302, one of .95 to just over 337.
    s.painter.scale(face, face);
    joker(s);
    s.painter.restore();
}

static void jokerItem(Scene& s, const JokersCard& card) // the joker as an item on the board
{
    s.cutOut();
    s.painter.translate(540, 540);
    // At 1.34 the card is 831 by 992, and turned by 5 degrees its bounding box is about 1060 high,
    // so little room is left within 1080.
    bigCard(s, card, 1.34, .95);
    if (&card == &golden)
        for (const int side : { -1, 1 }) {
            // The offsets are not mirrored, because the golden card is turned by -5 degrees: its
            // upper end moves about 30 to the left and its lower end as much to the right.
            s.sparkle(side * 290 - 25, -350, 75);
            s.sparkle(side * 290 + 30, 375, 60);
        }
}

static void jokerPhoto(Scene& s, const QList<Colour>& sky, Colour curtain, Colour light)
{
    s.fill(s.all, sky);
    s.rays(540, 560, 1300, light, .45, 16);
    s.glow(540, 560, 620, light, .8);
    for (const bool isLeft : { true, false })
        for (int fold = 0; fold < 4; ++fold) {
            // Folds go from the side inwards, 62 apart, and out points to the middle of the
            // picture. The outer edge lies 200 behind x, so even the innermost fold, at 126 on the
            // left, reaches past the picture's border.
            const double x = isLeft ? -60 + 62 * fold : 1140 - 62 * fold, out = isLeft ? 1 : -1;
            QPainterPath cloth({ x, -20 });
            cloth.cubicTo({ x + out * 100, 400 }, { x + out * (60 - 40 * fold), 700 }, { x - out * 30 * fold, 1200 });
            cloth.lineTo(x - out * 200, 1200);
            cloth.lineTo(x - out * 200, -20);
            s.round(cloth, lighter(curtain, 118 - 9 * fold));
        }
    s.awning({ -20, -10, 1120, 130 }, curtain, 9);
    // Painted after the curtains, whose cloth runs down to 1200, so that the floor hides their
    // ends.
    s.boards({ 0, 960, 1080, 240 }, 3, 0xC98A52);
}

static void standing(Scene& s, const JokersCard& card)
{
    s.shadow(550, 985, 680, 120, .5);
    s.painter.translate(540, 620);
    bigCard(s, card);
    // Back to plain picture coordinates, in which the callers place the things before the card.
    // This drops every transform of the painter, also one set before the call.
    s.painter.resetTransform();
}

static void jokerCard(Scene& s)
{
    jokerPhoto(s, { 0x5A3AB8, 0xA86AE0, 0xE8A0E8 }, 0xE0526A, 0xFFE0F8);
    standing(s, plain);
    s.things({ { "🎩", 220, 1040, 230 }, { "🐇", 850, 1050, 250, { .flip = true } } });
}

static void goldenJokerCard(Scene& s)
{
    jokerPhoto(s, { 0xF09A22, 0xFFC84A, 0xFFF0A8 }, 0xE8A020, 0xFFFBD0);
    standing(s, golden);
    // The middle of the leaning card's upper edge is near (508, 251), hence a crown left of 540
    // and turned the same way.
    s.things({ { "👑", 500, 300, 300, { .turn = -8, .ground = 0 } }, { "🌟", 220, 1030, 200 }, { "🌟", 880, 1030, 230 } });
}

QList<Postcard> albumPictures()
{
    // The places are painted down to y 2160 and ask for that height. The lambdas are there to bind
    // a card, since an entry takes a function of the scene alone.
    return {
        { "Season1_Town", neighboursPlace, 2160 },
        { "Season1_Wild", forestPlace, 2160 },
        { "Season1_Ride", platformPlace, 2160 },
        { "Season1_Sky", lookoutPlace, 2160 },
        { "Season1_Band", bandstandPlace, 2160 },
        { "Season1_Play", meadowPlace, 2160 },
        { "Season1_Book", closedAlbum, 1080 },
        { "Photo_Joker_Card", jokerCard },
        { "Photo_Joker_GoldenCard", goldenJokerCard },
        { "Joker_Card", [](Scene& s) { jokerItem(s, plain); }, 1080, 256 },
        { "Joker_GoldenCard", [](Scene& s) { jokerItem(s, golden); }, 1080, 256 },
    };
}
