#include "game/cards/CardFace.h"
#include "engine/Node.h"
#include "engine/Picture.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/shell/GameManager.h"

REGISTER(CardFace)

static constexpr QSizeF drawn { 292, 392 };
static constexpr QRectF photo { 19, 19, 254, 278 };

CardFace::CardFace(QQuickItem* parent) : UiPainted(drawn, parent), m_original(new Picture(this))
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
    SetGolden(card->isGold);
    SetSpare(album.Spare(name));
    SetSide(album.Has(name) ? Front : Missing);
}

QMarginsF CardFace::spill() const { return paint::shadowSpill(10, 18) + QMarginsF(16, 16, 16, 16); }

static void paintStars(QPainter& painter, int count, bool isGrey)
{
    constexpr double size = 44, step = 35;
    const double middle = (count - 1) / 2.;
    for (int i = 0; i < count; ++i) {
        const double drop = count > 2 ? 10 * std::pow((i - middle) / 2, 2) : 0;
        painter.setOpacity(isGrey ? .7 : 1);
        paintPicture(painter, { drawn.width() / 2 + (i - middle) * step - size / 2, 276 + drop, size, size },
            { .address = "2b50", .grey = isGrey });
    }
    painter.setOpacity(1);
}

static void paintPaper(QPainter& painter, bool isGolden)
{
    const QRectF all({}, drawn);
    paint::box(painter, all, 22, QColor(isGolden ? "#A95A05" : "#B98A52"));
    const auto paper = isGolden
        ? std::initializer_list<QGradientStop> { { 0, "#FFF3A6" }, { .45, "#FFC62E" }, { .55, "#FFE274" },
              { 1, "#F09A12" } }
        : std::initializer_list<QGradientStop> { { 0, "#FFFFFF" }, { .55, "#FFFCF2" }, { 1, "#FBE8C6" } };
    const QRectF face = all.adjusted(3, 3, -3, -8);
    paint::box(painter, face, 20, paint::down(face, paper));
}

void CardFace::paint(QPainter& painter, const QRectF& rect) const
{
    painter.scale(rect.width() / drawn.width(), rect.height() / drawn.height());
    const QRectF all({}, drawn);
    const bool isFront = side() == Front && !picture().isEmpty();
    if (side() != Missing)
        paint::shadow(painter, all, 22, 10, 18, .6);
    for (int i = isFront ? std::min(spare(), 2) : 0; i > 0; --i) { // spare ones lie below
        painter.save();
        painter.translate(all.center());
        painter.rotate(i == 2 ? -4 : 5);
        painter.translate(-all.center());
        paintPaper(painter, golden());
        painter.restore();
    }
    if (side() == Missing) {
        paint::box(painter, all, 22, QColor("#4A2A1A5E"));
        paint::text(painter, { 0, 92, drawn.width(), 150 }, "?",
            { .size = 130, .color = "#CDBBFF", .outline = 8, .edge = "#4B3690" });
    } else if (!isFront) {
        paint::box(painter, all, 22, QColor("#3F1C86"));
        paint::box(painter, all.adjusted(3, 3, -3, -8), 20, QColor("#FFE9B8"));
        paint::box(painter, all.adjusted(17, 17, -17, -22), 14, QColor("#7C46D6"));
        paintPicture(painter, { 86, 130, 120, 120 }, { .address = "1f31b" });
        return;
    } else {
        paintPaper(painter, golden());
        paint::box(painter, photo.adjusted(-3, -3, 3, 3), 10, QColor(golden() ? "#8A4A04" : "#C9A26C"));
        paintPicture(painter, photo, { .address = picture() });
    }
    paintStars(painter, stars(), side() == Missing);
    const paint::Lettering letters { .size = 38,
        .color = side() == Missing ? "#D9CBFF"
            : golden()             ? "#7A3C02"
                                   : "#5A3216" };
    paint::words(painter, { 12, 322, 268, 48 }, paint::set(title(), letters, { .width = 268, .lines = 1 }), letters);
}
