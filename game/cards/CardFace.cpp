#include "game/cards/CardFace.h"
#include "base/Localization.h"
#include "engine/Node.h"
#include "engine/Picture.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/shell/GameManager.h"
#include <QPainterPath>

REGISTER(CardFace)

static constexpr double drawn = 292; // its width in all the figures below

CardFace::CardFace(QQuickItem* parent) : UiPainted({ drawn, 392 }, parent), m_original(new Picture(this))
{
    connect(m_original, &Picture::changed, this, [this] { SetPicture(m_original->source()); });
}

void CardFace::Show(const QString& name)
{
    const auto& album = CollectCardSystem::Instance();
    const auto* card = album.Card(name);
    if (!card)
        return;
    m_card = name;
    GameManager::ShowPicture(m_original, name);
    SetTitle(card->Name());
    SetStars(card->rarity);
    SetGolden(card->isGold || card->IsGoldJokeyCard());
    SetSpare(album.Spare(name));
    SetSide(album.Has(name) || card->itemType == CollectCardDefinition::jokey ? Front : Missing);
    SetNew(album.IsNewCard(name));
}

void CardFace::SetNew(bool isNew)
{
    const QString news = isNew ? Localization::Translate("Obj/CollectCards/New") : QString();
    if (news != std::exchange(m_news, news))
        emit newsChanged();
}

QMarginsF CardFace::spill() const
{
    const double unit = 4 * std::ceil(width() / drawn * 30 / 4); // shadow, sparkles, and the corners of spare ones
    return { unit, unit, unit, unit };
}

namespace {

class CardPainter {
public:
    CardPainter(QPainter& painter, const QRectF& rect, const CardFace& card)
        : p(painter), card(card), all(0, 0, drawn, rect.height() * drawn / rect.width())
    {
        p.scale(rect.width() / drawn, rect.width() / drawn);
    }

    void Front()
    {
        for (int i = std::min(card.spare(), 2); i > 0; --i) { // spare ones lie below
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
        paint::box(p, photo.adjusted(-3, -3, 3, 3), 10, QColor(card.golden() ? "#8A4A04" : "#C9A26C"));
        Photograph({ .address = card.picture() });
        p.fillRect(
            photo, paint::down(photo, { { .55, "#00FFFFFF" }, { 1, card.golden() ? "#A0FFD24A" : "#60FFF0D0" } }));
        p.fillRect(QRectF(photo.topLeft(), QSizeF(photo.width(), 5)), QColor("#66FFFFFF")); // a light over it
        Stars(false);
        Name(card.golden() ? "#7A3C02" : "#5A3216");
        if (card.golden()) {
            paint::icon(p, { -26, -28, 88, 88 }, "2728");
            paint::icon(p, { 232, photo.bottom() - 72, 70, 70 }, "2728");
        }
    }

    void Missing() // its place, where it left a shadow
    {
        paint::box(p, all, 22, QColor("#33200A4A"));
        paint::box(p, all.adjusted(0, 5, 0, 0), 20, QColor("#3A2A1A5E"));
        if (!card.picture().isEmpty()) {
            p.setOpacity(.5);
            Photograph({ .address = card.picture(), .tint = "#6A4CC0", .grey = true });
            p.setOpacity(1);
        }
        p.setPen(QPen(QColor(card.golden() ? "#FFC62E" : "#48FFFFFF"), card.golden() ? 7 : 4));
        p.setBrush(Qt::NoBrush);
        p.drawRoundedRect(all.adjusted(16, 16, -16, -16), 14, 14);
        paint::text(p, { 0, photo.center().y() - 75, drawn, 150 }, "?",
            { .size = 130, .color = "#CDBBFF", .outline = 8, .edge = "#4B3690" });
        Stars(true);
        Name("#D9CBFF");
    }

    void Back()
    {
        paint::shadow(p, all, 24, 12, 20, .7);
        paint::box(p, all, 24, QColor("#3F1C86"));
        paint::box(p, all.adjusted(3, 3, -3, -8), 22, QColor("#FFE9B8"));
        const QRectF face = all.adjusted(17, 17, -17, -22);
        paint::box(p, face, 14, paint::down(face, { { 0, "#B07BFF" }, { 1, "#5F2FB4" } }));
        p.save();
        p.setClipRect(face.adjusted(5, 5, -5, -5));
        paintPicture(p, paint::square(face.center(), 442), { .address = "rays", .tint = "#D9B8FF" });
        p.setOpacity(.35);
        for (int i = 0; i < 20; ++i)
            paintPicture(p,
                { face.x() + i % 4 * 69 + (i / 4 % 2 ? 18 : -16), face.y() - 10 + i / 4 * face.height() / 4.6, 34, 34 },
                { .address = "2728", .tint = "#E8D4FF" });
        p.restore();
        p.setPen(QPen(QColor("#90FFE08A"), 3));
        p.setBrush(Qt::NoBrush);
        p.drawRoundedRect(face.adjusted(9, 9, -9, -9), 10, 10);
        paint::box(p, paint::square(face.center() + QPointF(0, 3), 163), 82, QColor("#4A2098"));
        paint::box(p, paint::square(face.center(), 154), 77, QColor("#FFC62E"));
        paint::box(p, paint::square(face.center(), 138), 69, QColor("#7C46D6"));
        paintPicture(p, paint::square(face.center(), 120), { .address = "1f31b" });
    }

private:
    void Photograph(const PictureLook& look) // 540 x 600; what is too wide is cut
    {
        const double width = std::max(photo.width(), photo.height() * .9);
        p.save();
        p.setClipRect(photo);
        paintPicture(p, { photo.center().x() - width / 2, photo.y(), width, photo.height() }, look);
        p.restore();
    }

    void Paper()
    {
        paint::box(p, all, 22, QColor(card.golden() ? "#A95A05" : "#B98A52"));
        const QRectF face = all.adjusted(3, 3, -3, -8);
        paint::box(p, face, 20,
            card.golden()
                ? paint::down(face, { { 0, "#FFF3A6" }, { .45, "#FFC62E" }, { .55, "#FFE274" }, { 1, "#F09A12" } })
                : paint::down(face, { { 0, "#FFFFFF" }, { .55, "#FFFCF2" }, { 1, "#FBE8C6" } }));
    }

    void Stars(bool isGrey)
    {
        constexpr double size = 44, step = 35;
        const double middle = (card.stars() - 1) / 2.;
        p.setOpacity(isGrey ? .7 : 1);
        for (int i = 0; i < card.stars(); ++i) {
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
    const QRectF all, photo = all.adjusted(19, 19, -19, -95);
};

}

void CardFace::paint(QPainter& painter, const QRectF& rect) const
{
    CardPainter card(painter, rect, *this);
    if (side() == Missing)
        card.Missing();
    else if (side() == Back || picture().isEmpty())
        card.Back();
    else
        card.Front();
}
