#include "engine/run/Random.h"
#include "minigame/package/rules/Manager_MatchGame.h"

namespace Match {

void Manager_MatchGame::ChooseIceFace()
{
    mIceFaceType_.clear();
    mIceFaceMaxCount_ = mIceFaceCount_ = 0;
    if (!IsIceItemExist())
        return;

    QMap<QString, int> all = mMatchItemFaceStorge_, free;
    for (int tile = 0; tile < int(m_tiles.size()); ++tile) {
        ++all[m_tiles[tile].mFaceTypeStr_];
        free[m_tiles[tile].mFaceTypeStr_] += CanColect(tile);
    }
    QStringList kinds = all.keys();
    // If more than three tiles of a kind lie free, their ice is won too easily.
    kinds.removeIf([&free](const QString& face) { return face.isEmpty() || free[face] > 3; });
    if (kinds.isEmpty())
        return;
    mIceFaceType_ = kinds[chance().below(int(kinds.size()))];
    mIceFaceMaxCount_ = all[mIceFaceType_];
    DealIceItems();
}

void Manager_MatchGame::DealIceItems()
{
    m_iceToDeal.clear();
    for (MatchTile& tile : m_tiles)
        if (tile.ice > 0)
            m_iceToDeal.append(std::exchange(tile.ice, 0));
    while (m_iceToDeal.size() < mIceFaceMaxCount_ - mIceFaceCount_) // after a shuffle, melted ice comes back
        m_iceToDeal.append(MatchTile::wholeIce);
    for (int tile = 0; tile < int(m_tiles.size()); ++tile)
        if (m_tiles[tile].place == MatchTile::Pile || m_tiles[tile].place == MatchTile::Aside)
            AddIceItem(tile);
}

void Manager_MatchGame::AddIceItem(int tile)
{
    if (m_tiles[tile].mFaceTypeStr_ == mIceFaceType_ && !m_iceToDeal.isEmpty())
        m_tiles[tile].ice = m_iceToDeal.takeFirst();
}

void Manager_MatchGame::DoIceItemLogic(int tapped)
{
    for (int tile = 0; tile < int(m_tiles.size()); ++tile)
        if (tile != tapped && m_tiles[tile].ice > 0 && (m_tiles[tile].place == MatchTile::Aside || CanColect(tile)))
            --m_tiles[tile].ice;
    if (std::exchange(m_tiles[tapped].ice, 0) > 0)
        ++mIceFaceCount_;
}

}
