#include "game/shop/shelves/ShopCard.h"
#include "base/AssetSystem.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "game/items/RewardText.h"
#include <QLocale>

REGISTER(ShopCard)

static QString addressOf(const QString& prefab)
{
    const bool isKnown = AssetSystem::Instance().ContainsKey(prefab); // a newer version's goods may have no picture
    return isKnown ? AssetSystem::PictureOfItem(prefab) : "1f381";
}

static QString countOf(const MergeRewardItem& reward)
{
    if (reward.IsInfiniteEnergyTime())
        return reward.ShowRewardCountTxt();
    return reward.IsCurrency() ? QLocale("en").toString(reward.num) : QString("x%1").arg(reward.num);
}

void ShopCard::Show(const Rewards& rewards, const QString& prefab)
{
    const auto& first = rewards[0];
    SetRamp(first.IsRewardGems() ? palette().blue : first.IsRewardCoins() ? palette().honey : palette().cream);
    SetIcon(addressOf(prefab.isEmpty() ? first.ShowRewardPrefabName() : prefab));
    SetText(countOf(first));
    QStringList others;
    for (const auto& reward : rewards.mid(1))
        others << reward.name + ',' + QString::number(reward.num);
    SetMore(others.join(';'));
}

static QRectF faceOf(const QRectF& card) { return { card.x() + 16, card.y() + 14, card.width() - 32, 214 }; }

QList<QRectF> ShopCard::PlacesOfMore() const
{
    const QRectF face = faceOf(boundingRect());
    const int count = int(RewardText::ParseList(more()).size());
    const double size = std::min(78., (face.height() - 20) / std::max(1, count));
    QList<QRectF> places;
    for (int i = count; i > 0; --i)
        places << QRectF(face.right() - size - 14, face.bottom() - 10 - i * size, size, size);
    return places;
}

void ShopCard::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    paint::shadow(painter, rect, 36, 10, 20);
    paint::slab(painter, rect, 36, c.bark, c.cardTop, c.cardFoot, 4, 9);

    const QRectF face = faceOf(rect);
    const bool isPlain = ramp() == c.cream;
    paint::box(painter, face, 24,
        paint::down(face, { { 0, isPlain ? c.cell : ramp().light }, { 1, isPlain ? c.sunLow : ramp().base } }));
    paint::glow(painter, paint::square(face.center(), face.height()), .8);

    const double middle = face.center().x() - (more().isEmpty() ? 0 : 44);
    painter.setOpacity(sold() ? .3 : .7);
    paintPicture(painter, { middle - 110, face.bottom() - 62, 220, 52 },
        { .address = "glow", .tint = c.shadow }); // looks like paint::ground, but is drawn faster
    painter.setOpacity(sold() ? .45 : 1);
    paint::icon(painter, { middle - 82, face.bottom() - 194, 164, 164 }, icon());
    PaintMore(painter);
    const paint::Lettering letters { .size = 44, .outline = 4, .edge = c.ink };
    const auto words = paint::set(text(), letters, { .width = face.width() - 12, .lines = 1 });
    paint::words(painter, { middle - face.width() / 2, face.bottom() - 50, face.width(), 52 }, words, letters);
    painter.setOpacity(1);

    const paint::Lettering small { .size = 28, .color = isPlain ? c.ink2 : c.ink, .weight = QFont::DemiBold };
    paint::text(painter, { face.x(), face.y() + (hasClock() ? 24 : 6), face.width() - 14, 40 }, note(), small,
        Qt::AlignRight | Qt::AlignVCenter);
    if (sold())
        paint::dot(painter, paint::square(face.center() - QPointF(0, 18), 96), c.green, {}, "tick");
}

void ShopCard::PaintMore(QPainter& painter) const
{
    const auto rewards = RewardText::ParseList(more());
    const auto places = PlacesOfMore();
    for (int i = 0; i < places.size(); ++i) {
        paint::icon(painter, places[i], addressOf(rewards[i].ShowRewardPrefabName()));
        paint::text(painter, places[i].adjusted(0, places[i].height() - 34, 8, 4), countOf(rewards[i]),
            { .size = 30, .outline = 3, .edge = palette().ink }, Qt::AlignRight | Qt::AlignBottom);
    }
}
