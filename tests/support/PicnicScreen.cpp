/*
 * Shows a tile game on a board built from text, and compares what is seen with what the game
 * knows. begin() has to come first, since it makes the game that free() and wrongViews() ask. A
 * tile's id is its index in the game's list; the views carry the same id and are found by
 * searching the board's children. So a test can tap by id, let the board come to rest and then
 * look for differences.
 */
#include "tests/support/PicnicScreen.h"

using namespace Match;

PicnicScreen::PicnicScreen()
{
    // The areas don't overlap: the pile ends at 250 + 1080 = 1330, the one aside runs from 1346 to
    // 1498, and the tray begins at 1534. So the middle of a tile lies in one of them at most,
    // which wrongViews() relies on.
    board = qobject_cast<MatchBoardView*>(fromText(R"(MatchBoardView {
        anchors.fill: parent
        pile: pile
        tray: tray
        aside: aside
        basket: basket
        Rectangle { anchors.fill: parent; color: UiPalette.meadow }
        Item { id: pile; x: 57; y: 250; width: 966; height: 1080 }
        Item { id: aside; x: 550; y: 1346; width: 456; height: 152 }
        Rectangle { x: 22; y: 1512; width: 1036; height: 210; radius: 48; color: UiPalette.wood }
        Item { id: tray; x: 48; y: 1534; width: 984; height: 170 }
        Picture { id: basket; x: -56; y: 1180; width: 230; height: 230; source: "1f9fa" }
    })"));
}

void PicnicScreen::begin(const QByteArray& level, MatchGameMode mode)
{
    game = std::make_shared<Manager_MatchGame>(MatchLevelConfig::Read(Json::parse(level)), QStringList(), mode);
    board->Begin(game);
}

static void collect(const QQuickItem* root, QList<MatchNormalItem*>& found)
{
    // The search stops at a tile and doesn't look inside it; other items are searched to any
    // depth.
    for (auto* child : root->childItems())
        if (auto* item = dynamic_cast<MatchNormalItem*>(child))
            found << item;
        else
            collect(child, found);
}

MatchNormalItem* PicnicScreen::tile(int id) const
{
    QList<MatchNormalItem*> all;
    collect(board, all);
    // From the end: if two views have the same id, the one found last counts.
    const auto found = std::find_if(all.rbegin(), all.rend(), [id](auto* item) { return item->id == id; });
    return found == all.rend() ? nullptr : *found;
}

QList<int> PicnicScreen::free() const
{
    QList<int> tiles;
    for (int id = 0; id < int(game->Tiles().size()); ++id)
        if (game->CanColect(id))
            tiles << id;
    return tiles;
}

QString PicnicScreen::wrongViews() const
{
    QList<MatchNormalItem*> all;
    collect(board, all);
    QStringList wrong;
    const auto check = [&](bool isRight, int id, const char* what) {
        if (!isRight)
            wrong << QString("%1: %2").arg(id).arg(what);
    };
    int left = 0;
    for (int id = 0; id < int(game->Tiles().size()); ++id) {
        const auto& wanted = game->Tiles()[id];
        if (wanted.place == MatchTile::Gone)
            continue;
        ++left;
        const auto* item = tile(id);
        if (!item) {
            wrong << QString("%1 is missing").arg(id);
            continue;
        }
        // The middle is in the coordinates of the tile's parent, but is mapped below as a point of
        // the board. That holds as long as the parent has the same origin as the board.
        const QPointF middle = item->position() + QPointF(item->width(), item->height()) / 2;
        const QQuickItem* area = wanted.place == MatchTile::Tray ? board->tray.get()
            : wanted.place == MatchTile::Aside                   ? board->aside.get()
                                                                 : board->pile.get();
        check(QLineF(middle, item->Home().middle).length() < .01, id, "isn't at home");
        check(area->contains(board->mapToItem(area, middle)), id, "lies elsewhere");
        check(item->isVisible() && item->opacity() == 1 && item->scale() == 1 && item->rotation() == 0, id, "is bent");
        check(item->Face() == wanted.mFaceTypeStr_, id, "has another face");
        check(item->Ice() == wanted.ice, id, "has other ice");
        // In the tray a tile has to be lit, though it may not be collectable there; elsewhere it
        // is covered exactly when it can't be taken.
        check(item->IsCovered() == (wanted.place != MatchTile::Tray && !game->CanColect(id)), id, "is wrongly lit");
    }
    // Compares neighbours, so an empty tray or a single tile passes. The number reported is the
    // place in the tray, not an id.
    for (int place = 1; place < game->CollectingItems().size(); ++place)
        check(at(game->CollectingItems()[place - 1]).x() < at(game->CollectingItems()[place]).x(), place,
            "out of turn in the tray");
    // Finds views that were left behind: 11 views for 10 tiles means that one is too many, though
    // no tile is missing.
    if (all.size() != left)
        wrong << QString("%1 tiles for %2").arg(all.size()).arg(left);
    return wrong.join(", ");
}
