#include "game/shop/shelves/UI_Shop_OfferItem.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include <QPainterPath>

REGISTER(UI_Shop_OfferItem)

// ---- How packs look, by their tag

struct Piece {
    const char* picture;
    double x, y, size;
};
struct Dress {
    const UiRamp& ramp;
    QList<Piece> hero; // later pictures stand in front
};

static Dress dressOf(const QString& tag)
{
    const auto& c = palette();
    const Piece gem { "1f48e", 320, 196, 140 }, coin { "1fa99", 30, 196, 140 }, sparkle { "2728", 380, 44, 100 };
    const QList<Dress> dresses {
        // Dragon's Pocket Money
        { c.coral, { { "1f409", 96, 50, 290 }, coin, gem, { "1f451", 380, 44, 100 } } },
        // Cat's Savings
        { c.teal, { { "1f408", 96, 50, 290 }, { "1f41f", 30, 196, 150 }, { "1f437", 320, 196, 140 }, sparkle } },
        // Maker's Bundle
        { c.berry, { { "1f9f0", 96, 50, 290 }, { "1f4b0", 30, 196, 150 }, gem, sparkle } },
        // Whale of a Time
        { c.blue, { { "1f433", 96, 50, 290 }, coin, gem, sparkle } },
        // Mayor's Knitting Bag
        { c.berry, { { "1f9f6", 96, 50, 290 }, { "1f9e3", 30, 196, 150 }, gem, { "26a1", 380, 44, 100 } } },
        // Rabbit in the Hat
        { c.steel, { { "1f430", 146, 26, 190 }, { "1f3a9", 116, 120, 250 }, { "1f955", 30, 196, 140 }, gem, sparkle } },
        // Welcome Pie
        { c.berry, { { "1f967", 96, 50, 290 }, { "1f490", 30, 196, 150 }, gem, sparkle } },
    };
    return dresses[std::clamp<int>(tag.last(1).toInt(), 1, dresses.size()) - 1];
}

// ---- All that doesn't move is painted as one picture

static const QString& pictureOf(const MergeRewardItem& currency)
{
    static const QString gems = "1f48e", coins = "1fa99", energy = "26a1";
    return currency.IsRewardGems() ? gems : currency.IsRewardCoins() ? coins : energy;
}

static void paintLight(QPainter& painter, const QRectF& face, double radius)
{
    QPainterPath shape;
    shape.addRoundedRect(face, radius, radius);
    painter.save();
    painter.setClipPath(shape);
    paint::icon(painter, { face.x() - 174, face.y() - 274, 860, 860 }, "rays", {}, .5);
    paint::icon(painter, { face.x() - 4, face.y() - 104, 520, 520 }, "glow", {}, .65);
    painter.restore();
}

static void paintCard(
    QPainter& painter, const QRectF& rect, const Dress& dress, const QString& name, const Rewards& money)
{
    const UiRamp& ramp = dress.ramp;
    paint::shadow(painter, rect, 52, 14, 24, .55);
    paint::box(painter, rect, 52, ramp.edge);
    paint::box(painter, rect.adjusted(5, 5, -5, -12), 47, palette().sunLow);
    const QRectF face = rect.adjusted(14, 14, -14, -20);
    paint::box(painter, face, 38, paint::down(face, { { 0, ramp.base.lighter(112) }, { 1, ramp.lip } }));
    paintLight(painter, face, 38);

    for (const Piece& piece : dress.hero)
        paint::icon(painter, { piece.x, piece.y, piece.size, piece.size }, piece.picture);

    const paint::Lettering title { .size = 58, .outline = 5, .edge = ramp.edge };
    paint::words(painter, { 506, 26, 500, 80 }, paint::set(name, title, { .width = 500, .lines = 1 }), title,
        Qt::AlignLeft | Qt::AlignVCenter);

    const double width = std::min(190., (500 - 14 * (money.size() - 1.)) / money.size());
    QRectF plate(506, 114, width, 96);
    for (const auto& reward : money) {
        QColor dark = ramp.edge;
        dark.setAlphaF(.55);
        paint::box(painter, plate, 28, dark);
        paint::icon(painter, { plate.x() + 8, plate.y() + 16, 64, 64 }, pictureOf(reward));
        const paint::Lettering count { .size = 40, .outline = 3, .edge = ramp.edge };
        const QRectF room = plate.adjusted(74, 0, -8, 0);
        paint::words(painter, room,
            paint::set(ExtensionTool::toAbbr(reward.num), count, { .width = room.width(), .lines = 1 }), count);
        plate.translate(width + 14, 0);
    }
}

void UI_Shop_OfferItem::onCreated()
{
    m_face = new UiPart(ground);
    m_face->setSize(ground->size());
}

bool UI_Shop_OfferItem::SetItemInfo(const PayPackDefinition& pack)
{
    const bool isOther = btn_buy->Pack() != pack;
    Rewards money, things;
    for (const auto& reward : pack.RewardItems)
        (reward.IsCurrency() ? money : things) << reward;
    const QString name = Localization::Translate(pack.sameKind);
    QString key = "offer|" + pack.tag + '|' + name;
    for (const auto& reward : money)
        key += QString("|%1,%2").arg(reward.name).arg(reward.num);
    m_face->Show({ key,
        [dress = dressOf(pack.tag), name, money](
            QPainter& painter, const QRectF& rect) { paintCard(painter, rect, dress, name, money); },
        paint::shadowSpill(14, 24) });
    goods->Show(things, { .hasInfo = true, .showBG = true, .hidesOne = true });

    const char* says = pack.payType == "HOT" ? "Obj/Shop/Popular"
        : pack.payType == "POP"              ? "Obj/Shop/Pop"
                                             : "Obj/Shop/Best";
    tag->setVisible(!pack.payType.isEmpty());
    tag->SetText(Localization::Translate(says));
    btn_buy->Sell(pack);
    return isOther;
}
