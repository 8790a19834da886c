#include "minigame/package/rules/Manager_MatchGame.h"
#include "sdk/core/data/DataExtensions.h"

namespace Match {

void Manager_MatchGame::InitMatchItemFaceStorge()
{
    QStringList others = Group().mRandomUseMatchItemTypesList_;
    Quelto::DataExtensions::Shuffle(others);
    const QStringList kinds = (m_jigsawFaces + others).mid(0, Group().mMaxUseItemType_);
    mMatchItemFaceStorge_.clear();
    for (size_t tile = 0; tile < m_tiles.size(); ++tile)
        mMatchItemFaceStorge_.append(kinds[(tile / 3) % kinds.size()]);
}

void Manager_MatchGame::InitGroupItemsFace()
{
    Quelto::DataExtensions::Shuffle(mMatchItemFaceStorge_);
    for (int tile = 0; tile < int(m_tiles.size()); ++tile)
        if (!m_tiles[tile].mItemConfig_->isFan || CanColect(tile))
            SetDelayedFace(tile);
}

void Manager_MatchGame::SetDelayedFace(int tile) { m_tiles[tile].mFaceTypeStr_ = mMatchItemFaceStorge_.takeLast(); }

void Manager_MatchGame::ChangeExistItemsFace()
{
    QList<int> tiles;
    for (int tile = 0; tile < int(m_tiles.size()); ++tile)
        if (m_tiles[tile].place == MatchTile::Pile || m_tiles[tile].place == MatchTile::Aside)
            if (!m_tiles[tile].mFaceTypeStr_.isEmpty())
                tiles.append(tile);
    QStringList faces;
    for (int tile : tiles)
        faces.append(m_tiles[tile].mFaceTypeStr_);
    Quelto::DataExtensions::Shuffle(faces);
    for (int tile : tiles)
        m_tiles[tile].mFaceTypeStr_ = faces.takeLast();
}

}
