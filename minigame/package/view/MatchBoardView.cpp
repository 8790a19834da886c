#include "minigame/package/view/MatchBoardView.h"
#include "base/AudioManager.h"
#include "engine/drawing/Burst.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "engine/scene/Scene.h"

namespace Match {

REGISTER(MatchBoardView)

// Seconds. Steady taps on a fan are further apart: by then the next tile's face has rolled in.
constexpr double doubleTap = .2;

static void paintRim(QPainter& painter, const QRectF& rect)
{
    painter.setBrush(Qt::NoBrush);
    for (const auto& [width, strength] : { std::pair(30, .25), std::pair(20, .4), std::pair(10, 1.) }) {
        painter.setPen(QPen(paint::faint(palette().coral.base, strength), width));
        painter.drawRoundedRect(rect, 36, 36);
    }
}

MatchBoardView::MatchBoardView(QQuickItem* parent)
    : TouchItem(parent), m_rim(new UiPart(this)), m_glow(new Picture(this))
{
    m_rim->setVisible(false);
    m_rim->setZ(1);
    m_rim->Show({ "full tray", paintRim, { 20, 20, 20, 20 } });
    const auto pulse = tw::play(tw::fade(m_rim, .25, .45, QEasingCurve::InOutSine), m_rim);
    pulse->loops = -1;
    pulse->yoyo = true;

    m_glow->setVisible(false);
    m_glow->setZ(1);
    m_glow->setSize({ 420, 420 });
    m_glow->setSource("glow");
    m_glow->setTint(palette().sunTop);

    isTyped = true;
    onPress = [this](QPointF canvas) { Press(canvas); };
    onClick = [this] { Release(true); };
    onDrop = [this](QPointF canvas) {
        constexpr double wander = 30;
        const QPointF point = mapFromItem(stage().canvas, canvas);
        Release(m_held && m_held->HomeRect().adjusted(-wander, -wander, wander, wander).contains(point));
    };
    onCancel = [this] { Release(false); };
    // After all other items have taken their new places.
    connect(&stage(), &Stage::fitted, this, [this] { loop().after(0, this, [this] { Refresh(); }); });
}

void MatchBoardView::Begin(std::shared_ptr<Manager_MatchGame> game)
{
    if (m_game)
        m_game->Forget(this);
    if (auto* old = m_layer.get()) { // tiles left from the last game fall off the screen
        tw::kill(old);
        tw::play(tw::y(old, height(), .35, QEasingCurve::InQuad), old)->completed = [old] { destroyItem(old); };
    }
    m_tiles.clear();
    m_row.clear();
    m_isWhirling = false;
    m_packedAt = 0;
    m_layer = new QQuickItem(this);
    m_layer->setZ(2);

    m_game = std::move(game);
    m_game->eliminated.listen(this, [this](const QList<int>& tiles, int) { Eliminate(tiles); });
    m_game->shuffled.listen(this, &MatchBoardView::Shuffle);
    m_game->groupBegun.listen(this, &MatchBoardView::MakePile);
    m_game->changed.listen(this, &MatchBoardView::Refresh);
    m_game->ended.listen(this, &MatchBoardView::End);
    MakePile();
    Refresh();
}

double MatchBoardView::FliesFor() const
{
    double longest = std::max(0., m_packedAt - loop().time);
    for (const auto* item : m_tiles)
        longest = std::max(longest, item ? item->LandsIn() : 0);
    return longest;
}

QRectF MatchBoardView::PlaceOf(int tile) const
{
    const auto* item = m_tiles.value(tile);
    return item ? mapRectToItem(stage().canvas, item->HomeRect()) : QRectF();
}

// ---- Where tiles belong

static QRectF placeOf(const QQuickItem* item, const QQuickItem* in)
{
    return in->mapRectFromItem(item, item->boundingRect());
}

MatchNormalItem::Spot MatchBoardView::PileSpot(int tile) const
{
    const auto& group = m_game->Group();
    const QRectF room = placeOf(pile, this);
    const double layers = layerHeight * group.items.back().layer,
                 foot = MatchNormalItem::whole.height() - mMatchItemsHeight_;
    const QSizeF size(group.size.width() * mMatchItemsWidth_, group.size.height() * mMatchItemsHeight_ + layers + foot);
    const double scale = std::min({ 1., room.width() / size.width(), room.height() / size.height() });

    const auto& item = group.items[tile];
    const QPointF corner = room.center() - QPointF(size.width(), size.height()) / 2 * scale;
    const QPointF middle(item.mGridPosition_.x() * mMatchItemsWidth_,
        item.mGridPosition_.y() * mMatchItemsHeight_ + foot / 2 + layers - item.layer * layerHeight);
    return { corner + middle * scale, scale, double(tile) };
}

MatchNormalItem::Spot MatchBoardView::AsideSpot(int stack, int height) const
{
    const QRectF room = placeOf(aside, this);
    return { { room.left() + room.width() * (stack + .5) / 3, room.center().y() - 14. * std::min(height, 5) }, 1,
        500. + height };
}

MatchNormalItem::Spot MatchBoardView::TraySpot(int place) const
{
    // While three equal tiles have yet to leave, there may be more tiles than places.
    const QRectF room = placeOf(tray, this);
    const double step = room.width() / std::max<int>(Manager_MatchGame::trayPlaces, int(m_row.size()));
    return { { room.left() + step * (place + .5), room.center().y() }, 1, 600 };
}

void MatchBoardView::MakePile()
{
    const auto& tiles = m_game->Tiles();
    m_tiles.clear();
    for (int id = 0; id < int(tiles.size()); ++id) {
        auto* item = m_tiles.emplace_back(new MatchNormalItem(id, m_layer));
        item->place = MatchTile::Pile;
    }
    Rain();
    const double lie = FliesFor();
    for (auto* item : m_tiles) {
        const auto& tile = tiles[item->id];
        item->SetCovered(!m_game->CanColect(item->id), lie - .2);
        if (tile.mItemConfig_->isFanTop && !tile.mFaceTypeStr_.isEmpty())
            item->RollTo(tile.mFaceTypeStr_, Faces(), item->LandsIn() + .5);
        else
            item->ShowFace(tile.mFaceTypeStr_);
    }
}

void MatchBoardView::Rain()
{
    // Time to load pictures, or for the last three tiles of the pile before to leave.
    const double wait = m_row.isEmpty() ? .1 : .4;
    const double top = mapFromItem(stage().canvas, QPointF()).y() - MatchNormalItem::whole.height();
    const auto& group = m_game->Group();
    const int layers = group.items.back().layer + 1;
    for (auto* item : m_tiles) {
        const auto& config = group.items[item->id];
        // Layers and rows that are low come first.
        const double above = (config.layer + 1 - config.mGridPosition_.y() / group.size.height()) / layers;
        item->FallTo(PileSpot(item->id), top, wait + .5 * above + chance().between(0, .08));
        item->IgnoreTapsUntilItLies();
    }
}

// ---- What the game says

QStringList MatchBoardView::Faces() const
{
    QStringList faces;
    for (const auto& tile : m_game->Tiles())
        if (!tile.mFaceTypeStr_.isEmpty() && !faces.contains(tile.mFaceTypeStr_))
            faces << tile.mFaceTypeStr_;
    return faces;
}

static void scatter(QQuickItem* layer, QPointF at, const QString& picture, int count, double size)
{
    Burst::scatter(layer, at, { picture, count, size, 50, 620 })->setZ(2000);
}

void MatchBoardView::Put(MatchNormalItem* item, int place, const Spot& spot, double delay)
{
    if (place != std::exchange(item->place, place))
        item->FlyTo(spot, delay);
    else if (spot != item->Home())
        item->SlideTo(spot);
    else
        return;
    item->IgnoreTapsUntilItLies();
}

void MatchBoardView::Refresh()
{
    if (!m_layer)
        return;
    auto collected = m_game->CollectingItems();
    m_rim->setVisible(collected.size() >= Manager_MatchGame::trayPlaces - 1);
    for (auto& item : m_row) // tiles that are about to leave keep their places
        if (!item->isLeaving)
            item = collected.isEmpty() ? nullptr : m_tiles[collected.takeFirst()];
    m_row.removeAll(nullptr);
    for (int id : collected)
        m_row << m_tiles[id];
    ArrangeTray();
    constexpr double frame = 10; // the tray's wooden frame around its places
    const QRectF rim = placeOf(tray, this).adjusted(-frame, -frame, frame, frame);
    m_rim->setPosition(rim.topLeft());
    m_rim->setSize(rim.size());

    double delay = 0;
    for (int stack = 0; stack < int(m_game->Aside().size()); ++stack)
        for (int height = 0; height < m_game->Aside()[stack].size(); ++height) {
            auto* item = m_tiles[m_game->Aside()[stack][height]];
            const bool isNew = item->place != MatchTile::Aside;
            Put(item, MatchTile::Aside, AsideSpot(stack, height), delay);
            delay += isNew ? .08 : 0;
        }

    for (auto* item : m_tiles) {
        if (!item)
            continue;
        const auto& tile = m_game->Tiles()[item->id];
        if (tile.place == MatchTile::Pile)
            Put(item, MatchTile::Pile, PileSpot(item->id));
        const bool isInTray = tile.place == MatchTile::Tray;
        item->SetCovered(!isInTray && !m_isWhirling && !m_game->CanColect(item->id), item->LandsIn() - .2);
        if (isInTray || !m_isWhirling)
            RefreshLook(item);
    }
}

void MatchBoardView::RefreshLook(MatchNormalItem* item)
{
    const auto& tile = m_game->Tiles()[item->id];
    if (tile.mFaceTypeStr_ != item->Face()) {
        if (item->Face().isEmpty())
            item->RollTo(tile.mFaceTypeStr_, Faces(), doubleTap);
        else
            item->ShowFace(tile.mFaceTypeStr_);
    }
    if (tile.ice == item->Ice())
        return;
    if (tile.place == MatchTile::Tray)
        return item->LoseIce(iceCounter);
    if (tile.ice < item->Ice())
        scatter(m_layer, item->Home().middle, "2744-fe0f", 5, 30);
    item->SetIce(tile.ice);
}

void MatchBoardView::ArrangeTray()
{
    for (int i = 0; i < m_row.size(); ++i)
        Put(m_row[i], MatchTile::Tray, TraySpot(i));
}

void MatchBoardView::Eliminate(const QList<int>& tiles)
{
    QList<MatchNormalItem*> three;
    for (int id : tiles) {
        auto* item = std::exchange(m_tiles[id], nullptr);
        item->isLeaving = true;
        three << item;
        if (m_row.contains(item))
            continue;
        const auto equal
            = std::find_if(m_row.rbegin(), m_row.rend(), [item](auto* other) { return other->Face() == item->Face(); });
        m_row.insert(equal.base(), item);
    }
    ArrangeTray();

    double wait = 0; // until the last of the three touches the tray
    for (auto* item : three) {
        item->LoseIce(iceCounter);
        wait = std::max(wait, item->LandsIn() - .1);
    }
    const auto story = tw::sequence();
    story->interval(wait)
        .call([three] {
            for (int i = 0; i < three.size(); ++i)
                three[i]->Hop(60, .05 * i);
        })
        .interval(.3)
        .call([this, three] { Pack(three); });
    tw::play(story, m_layer);
    m_packedAt = loop().time + wait + .7;
}

void MatchBoardView::Pack(const QList<MatchNormalItem*>& tiles)
{
    Shine(tiles[1]->Home().middle);
    for (int i = 0; i < tiles.size(); ++i) {
        const QPointF at = tiles[i]->Home().middle;
        scatter(m_layer, at, "2b50", 5, 40);
        m_row.removeOne(tiles[i]);
        tiles[i]->Pack(basket ? placeOf(basket, this).center() : at, .05 * i);
    }
    ArrangeTray();
    if (!basket)
        return;
    const auto nod = tw::sequence();
    nod->append(tw::scale(basket, 1.12, .1)).append(tw::scale(basket, 1, .25, QEasingCurve::OutBack));
    tw::play(nod, basket)->delay = .36;
}

void MatchBoardView::Shine(QPointF at)
{
    tw::kill(m_glow);
    m_glow->setPosition(at - m_glow->boundingRect().center());
    m_glow->setScale(.3);
    m_glow->setOpacity(1);
    m_glow->setVisible(true);
    const auto story = tw::sequence();
    story->append(tw::scale(m_glow, 1.2, .35)).insert(.12, tw::fade(m_glow, 0, .23));
    tw::play(story, m_glow)->completed = [this] { m_glow->setVisible(false); };
}

void MatchBoardView::Shuffle()
{
    constexpr double seconds = 1.1;
    QRectF area;
    QList<MatchNormalItem*> outside;
    for (auto* item : m_tiles)
        if (item && item->place != MatchTile::Tray) {
            outside << item;
            area |= item->HomeRect();
        }
    for (auto* item : outside) {
        item->Swirl(area.center(), std::min(width(), std::max(area.width(), area.height())) / 2, seconds);
        item->IgnoreTapsUntilItLies();
    }
    m_isWhirling = true;
    loop().after(seconds / 2, m_layer, [this] {
        m_isWhirling = false;
        Refresh();
    });
}

void MatchBoardView::End()
{
    if (!m_game->IsWon())
        loop().after(FliesFor(), m_layer, [this] { std::ranges::for_each(m_row, &MatchNormalItem::Refuse); });
}

// ---- Fingers

static double distance(const QRectF& rect, QPointF point)
{
    const double x = std::max({ rect.left() - point.x(), 0., point.x() - rect.right() });
    const double y = std::max({ rect.top() - point.y(), 0., point.y() - rect.bottom() });
    return std::hypot(x, y);
}

MatchNormalItem* MatchBoardView::TileAt(QPointF point) const
{
    constexpr double miss = 24;
    MatchNormalItem* nearest = nullptr;
    double least = miss;
    for (auto* item : m_tiles) // the uppermost tile comes last, and wins if equally near
        if (item && m_game->CanColect(item->id))
            if (const double away = distance(item->HomeRect(), point); away <= least) {
                nearest = item;
                least = away;
            }
    return nearest;
}

void MatchBoardView::Press(QPointF canvas)
{
    if (!m_game || m_game->IsGameOver())
        return;
    constexpr double finger = 60; // a double tap takes one tile, and not the one that it has uncovered
    const double now = loop().unscaledTime;
    if (now < m_taken.time + doubleTap && QLineF(canvas, m_taken.place).length() < finger)
        return;
    const QPointF point = mapFromItem(stage().canvas, canvas);
    if (auto* item = TileAt(point)) {
        if (!item->HearsTaps())
            return;
        m_held = item;
        return item->Lift();
    }
    for (auto item = m_tiles.rbegin(); item != m_tiles.rend(); ++item)
        if (*item && (*item)->place == MatchTile::Pile && (*item)->HomeRect().contains(point))
            return Refuse(*item);
}

void MatchBoardView::Refuse(MatchNormalItem* covered)
{
    covered->Refuse();
    // Tiles that lie on this one hop to show that they are in the way.
    for (int id : m_game->Tiles()[covered->id].mItemConfig_->mHighLevelItems_)
        if (auto* item = m_tiles[id]; item && item->place == MatchTile::Pile && item->LandsIn() == 0)
            item->Hop(16);
}

void MatchBoardView::Release(bool isOnTile)
{
    auto* item = std::exchange(m_held, {}).get();
    if (!item)
        return;
    if (isOnTile && m_game->Collect(item->id)) {
        m_taken = { pressedAt(), loop().unscaledTime };
        AudioManager::PlayEffect(&AudioClipSO::Button);
        scatter(m_layer, mapFromItem(stage().canvas, pressedAt()), "2728", 4, 34);
    } else
        item->FlyTo(item->Home());
}

}
