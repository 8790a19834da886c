/*
 * Fills a card's look from the album and paints it. Show copies the album's facts into the
 * properties and asks for the photograph; when that comes, the signal of the inner Picture hands
 * its source on. While there is no photograph, a card on its front side is painted as a back. The
 * painting turns by the tilt first and then leaves the rest to CardPainter, which works in a space
 * 292 wide. Whatever is drawn beyond the card's rect needs its room in spill.
 */
#include "game/cards/CardFace.h"
#include "base/Localization.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/shell/GameManager.h"
#include <QPainterPath>

REGISTER(CardFace)

static constexpr double drawn = 292; // the card's width, in the unit of all figures below

CardFace::CardFace(QQuickItem* parent) : UiPainted({ drawn, 392 }, parent), m_original(new Picture(this))
{
    connect(m_original, &Picture::changed, this, [this] { SetPicture(m_original->source()); });
}

void CardFace::Show(const QString& name)
{
    const auto& album = CollectCardSystem::Instance();
    const auto* card = album.Card(name);
    // A name that the album doesn't know changes nothing, so card() stays as it was, empty on a
    // new face. SeasonCard relies on this to tell that nothing was shown.
    if (!card)
        return;
    m_card = name;
    const bool isJoker = card->itemType == CollectCardDefinition::jokey;
    GameManager::ShowPicture(m_original, (isJoker ? "Photo_" : "") + name);
    SetTitle(card->Name());
    SetStars(card->rarity);
    SetGolden(card->isGold || card->IsGoldJokeyCard());
    SetSpare(album.Spare(name));
    // A joker is seen from the front even if the album doesn't have it.
    SetSide(album.Has(name) || isJoker ? Front : Missing);
    SetNew(album.IsNewCard(name));
}

void CardFace::SetNew(bool isNew)
{
    // The painting doesn't use this text, so it is no part of the shared picture. The signal is
    // sent only if the text differs from the old one.
    const QString news = isNew ? Localization::Translate("Obj/CollectCards/New") : QString();
    if (news != std::exchange(m_news, news))
        emit newsChanged();
}

QMarginsF CardFace::spill() const // no more room than the card needs: a page has nine of them
{
    // Left, top, right, bottom, for a card 292 wide. The union below takes the larger figure of
    // each side, while the tilt adds to them: a golden front with spare cards gets 28, 28, 24, 28,
    // and 48, 40, 44, 40 if it is turned too.
    QMarginsF room(14, 8, 14, 24);
    // The paper corners reach 8 beyond the card, and nothing else of a missing card does.
    if (side() == Missing)
        room = { 8, 8, 8, 8 };
    else if (golden()) // room for the sparkles
        room = { 28, 28, 20, 24 };
    if (side() == Front && spare() > 0) // spare cards stick out at the corners
        room = room | QMarginsF(24, 14, 24, 28);
    if (tilt() != 0)
        room = room + QMarginsF(20, 12, 20, 12);
    // Scaled to the item's width and rounded up to a multiple of 4: on a card 146 wide, 14 becomes
    // 7 and then 8.
    const auto whole = [unit = width() / drawn](double side) { return 4 * std::ceil(side * unit / 4); };
    return { whole(room.left()), whole(room.top()), whole(room.right()), whole(room.bottom()) };
}

namespace {

class CardPainter {
public:
    // The width becomes 292 and the height follows the item's shape: 146 x 250 is drawn as 292 x
    // 500. The origin isn't moved to the rect's corner, so the rect has to begin at 0, 0.
    CardPainter(QPainter& painter, const QRectF& rect, const CardFace& card)
        : p(painter), card(card), all(0, 0, drawn, rect.height() * drawn / rect.width())
    {
        p.scale(rect.width() / drawn, rect.width() / drawn);
    }

    void Front()
    {
        // Counting down paints the lowest card first: of two, the one turned by -4 degrees, then
        // the one turned by 4. Three or more spare cards look like two.
        for (int i = std::min(card.spare(), 2); i > 0; --i) { // spare cards lie below the card
            p.save();
            p.translate(all.center());
            p.rotate(i == 2 ? -4 : 4);
            p.translate(-all.center());
            paint::shadow(p, all, 22, 4, 10, .4);
            Paper();
            p.restore();
        }
        paint::shadow(p, all, 22, 10, 18, .6);
        Paper();
        const bool isGolden = card.golden();
        paint::box(p, photo.adjusted(-3, -3, 3, 3), 10, isGolden ? c.honey.edge : c.grooveTop);
        Photograph({ .address = card.picture() });
        p.fillRect(QRectF(photo.topLeft(), QSizeF(photo.width(), 5)), paint::faint(Qt::white, .4)); // light on its edge
        Stars(false);
        Name(isGolden ? c.bark : c.ink);
        if (isGolden) {
            // These two reach 28 above the card and 10 past its right edge, so moving them may
            // need more room in spill.
            paint::icon(p, { -26, -28, 88, 88 }, "2728");
            paint::icon(p, { 232, photo.bottom() - 72, 70, 70 }, "2728");
        }
    }

    void Missing() // the place of a missing card, like a shadow that it left
    {
        paint::box(p, all, 22, paint::faint(c.berry.edge, .5));
        if (!card.picture().isEmpty()) {
            p.setOpacity(.6);
            Photograph({ .address = card.picture(), .tint = c.berry.lip, .grey = true });
            p.setOpacity(1);
        }
        Line(all.adjusted(16, 16, -16, -16), 14, card.golden() ? c.honey.light : paint::faint(Qt::white, .28),
            card.golden() ? 7 : 4);
        paint::text(p, { 0, photo.center().y() - 75, drawn, 150 }, "?",
            { .size = 130, .color = c.berry.pale(.6), .outline = 8, .edge = c.berry.edge });
        Stars(true);
        Name(c.berry.pale(.7));
    }

    void Back()
    {
        paint::shadow(p, all, 24, 12, 20, .7);
        paint::box(p, all, 24, c.berry.edge);
        paint::box(p, all.adjusted(3, 3, -3, -8), 22, c.lamp);
        const QRectF face = all.adjusted(17, 17, -17, -22);
        paint::box(
            p, face, 14, paint::down(face, { { 0, paint::mix(c.berry.light, c.berry.base, .6) }, { 1, c.berry.lip } }));
        p.save();
        // The clip cuts the big picture, 442 across, and the outer ones of the pattern to the
        // face, which is only 258 wide.
        p.setClipRect(face.adjusted(5, 5, -5, -5));
        p.setOpacity(.45);
        paintPicture(p, paint::square(face.center(), 442), { .address = "rays", .tint = c.berry.light });
        for (int i = 0; i < 20; ++i) {
            // Five rows of four, with every other row shifted to the right. For i = 5 that is row
            // 1, column 1: x = 69 + 18 = 87, and y = 353 / 4.6 - 10, about 67, on a card 392 high.
            const double x = i % 4 * 69 + (i / 4 % 2 ? 18 : -16), y = i / 4 * face.height() / 4.6 - 10;
            paintPicture(p, { face.x() + x, face.y() + y, 34, 34 }, { .address = "2728", .tint = c.berry.light });
        }
        p.restore();
        Line(face.adjusted(9, 9, -9, -9), 10, paint::faint(c.honey.light, .55), 3);
        paint::box(p, paint::square(face.center() + QPointF(0, 3), 163), 82, c.berry.edge);
        paint::box(p, paint::square(face.center(), 154), 77, paint::mix(c.honey.light, c.honey.base, .5));
        paint::box(p, paint::square(face.center(), 138), 69, c.berry.lip);
        paintPicture(p, paint::square(face.center(), 120), { .address = "1f31b" });
    }

    void Corners() // the paper corners that hold the card to its page
    {
        for (const double inset : { 0., 3. })
            for (const auto& [corner, x, y] : { std::tuple(all.topLeft(), 1, 1), { all.topRight(), -1, 1 },
                     { all.bottomLeft(), 1, -1 }, { all.bottomRight(), -1, -1 } }) {
                // Each corner is painted twice, first a triangle that starts 8 outside the card,
                // then a smaller one that starts 5 outside and leaves a rim of the first.
                const QPointF start = corner + (inset - 8) * QPointF(x, y);
                // 3.4 is about 2 + √2, by which the short sides shrink for each unit of inset if
                // the rim is to be equally wide along the slanted side too. An inset of 3 gives
                // 39.8.
                const double side = 50 - inset * 3.4;
                QPainterPath paper(start);
                paper.lineTo(start + QPointF(side * x, 0));
                paper.lineTo(start + QPointF(0, side * y));
                p.fillPath(
                    paper, inset ? card.side() == CardFace::Missing ? c.berry.light : c.berry.pale() : c.berry.lip);
            }
    }

private:
    void Line(const QRectF& rect, double radius, const QColor& color, double width)
    {
        p.setPen(QPen(color, width));
        p.setBrush(Qt::NoBrush);
        p.drawRoundedRect(rect, radius, radius);
    }

    void Photograph(const PictureLook& look) // photographs are 540 x 600; what is too wide is cut
    {
        // At the usual height the photo is 254 x 278 and its own width is enough. On a card 500
        // high it is 386 high, so the picture becomes 347 wide and loses about 47 on either side.
        const double width = std::max(photo.width(), photo.height() * .9);
        p.save();
        p.setClipRect(photo);
        paintPicture(p, { photo.center().x() - width / 2, photo.y(), width, photo.height() }, look);
        p.restore();
    }

    void Paper()
    {
        // The face ends 8 above the foot but only 3 from the other sides, so more of the edge
        // shows below and the card looks thick.
        const QRectF face = all.adjusted(3, 3, -3, -8);
        const auto& gold = c.honey;
        paint::box(p, all, 22, card.golden() ? gold.edge : c.boxed);
        paint::box(p, face, 20,
            card.golden() ? paint::down(face,
                { { 0, paint::mix(gold.light, Qt::white, .4) }, { .45, paint::mix(gold.light, gold.base, .5) },
                    { .55, gold.light }, { 1, paint::mix(gold.base, gold.lip, .3) } })
                          : paint::down(face, { { 0, Qt::white }, { .55, c.cardTop }, { 1, c.cardFoot } }));
    }

    void Stars(bool isGrey)
    {
        constexpr double size = 44, step = 35;
        const double middle = (card.stars() - 1) / 2.;
        // The opacity is set outright and left at 1, so a fainter setting of the caller wouldn't
        // last through this.
        p.setOpacity(isGrey ? .7 : 1);
        for (int i = 0; i < card.stars(); ++i) {
            // Three stars or more hang in an arc whose ends are lowest: five of them drop by 10,
            // 2.5, 0, 2.5 and 10.
            const double drop = card.stars() > 2 ? 10 * std::pow((i - middle) / 2, 2) : 0;
            const QPointF place(drawn / 2 + (i - middle) * step, photo.bottom() + 1 + drop);
            paintPicture(p, paint::square(place, size), { .address = "2b50", .grey = isGrey });
        }
        p.setOpacity(1);
    }

    void Name(const QColor& color)
    {
        const paint::Lettering letters { .size = 38, .color = color };
        paint::words(p, { 26, photo.bottom() + 25, drawn - 52, 48 },
            paint::set(card.title(), letters, { .width = drawn - 52, .lines = 1 }), letters);
    }

    QPainter& p;
    const CardFace& card;
    const UiPalette& c = palette();
    // Members are initialised in the order they are declared, so `all` has to stand before
    // `photo`, which is cut from it.
    const QRectF all, photo = all.adjusted(19, 19, -19, -95);
};

}

void CardFace::paint(QPainter& painter, const QRectF& rect) const
{
    painter.translate(rect.center());
    painter.rotate(tilt());
    painter.translate(-rect.center());
    CardPainter card(painter, rect, *this);
    // Missing is asked first because it can be drawn without a photograph; a front can't.
    if (side() == Missing)
        card.Missing();
    else if (side() == Back || picture().isEmpty())
        card.Back();
    else
        card.Front();
    // This goes by the side that is set, not by what was painted: a golden front still waiting for
    // its photograph looks like a back, but gets no corners either.
    if (corners() && !(golden() && side() == Front))
        card.Corners();
}
