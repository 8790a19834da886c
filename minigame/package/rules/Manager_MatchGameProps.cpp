#include "engine/run/Random.h"
#include "minigame/package/rules/Manager_MatchGame.h"

namespace Match {

bool Manager_MatchGame::DoRollbackLogic()
{
    if (!IsPopCardAction())
        return false;
    const Collected last = mHistoryStack_.takeLast();
    mCollectingItems_.removeOne(last.tile);
    m_tiles[last.tile].place = last.stack < 0 ? MatchTile::Pile : MatchTile::Aside;
    if (last.stack >= 0)
        mTemporaryStorage_[last.stack].append(last.tile);
    Tell({});
    return true;
}

bool Manager_MatchGame::DoRecycleLogic()
{
    if (!IsPopRecycle())
        return false;
    PutAside(DrawFromTray());
    Tell({});
    return true;
}

bool Manager_MatchGame::Revive()
{
    if (!m_isLost)
        return false;
    m_isLost = false;
    PutAside(std::exchange(m_toPutAside, {}));
    Tell({});
    return true;
}

QList<int> Manager_MatchGame::DrawFromTray() const
{
    QList<int> tiles = mCollectingItems_;
    while (tiles.size() > int(mTemporaryStorage_.size()))
        tiles.removeAt(chance().below(int(tiles.size())));
    return tiles;
}

void Manager_MatchGame::PutAside(const QList<int>& tiles)
{
    for (qsizetype i = 0; i < tiles.size(); ++i) {
        mCollectingItems_.removeOne(tiles[i]);
        mTemporaryStorage_[i].append(tiles[i]);
        m_tiles[tiles[i]].place = MatchTile::Aside;
    }
    mHistoryStack_.clear();
}

bool Manager_MatchGame::IsPopChangePosition() const
{
    if (IsGameOver())
        return false;
    QSet<QString> kinds, others;
    for (const auto& tile : m_tiles)
        if (tile.place != MatchTile::Gone)
            (tile.place == MatchTile::Tray ? kinds : others).insert(tile.mFaceTypeStr_);
    return kinds.size() < trayPlaces - 1 && others.size() > 1;
}

bool Manager_MatchGame::WouldShuffle()
{
    const auto tiles = m_tiles;
    const auto storage = mMatchItemFaceStorge_;
    const bool would = IsPopChangePosition() && ChangeExistItemsFace();
    m_tiles = tiles;
    mMatchItemFaceStorge_ = storage;
    return would;
}

bool Manager_MatchGame::DoShuffleLogic()
{
    if (!IsPopChangePosition() || !ChangeExistItemsFace())
        return false;
    DealIceItems();
    mHistoryStack_.clear();
    Tell({ .isShuffled = true });
    return true;
}

}
