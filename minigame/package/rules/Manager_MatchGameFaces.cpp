// Who gets which face. A pile begins with three of each kind in turns, and deals them in one of three ways: by depth, so that
// equal tiles lie as close to each other as its level wants; with a way through; or by chance.
#include "minigame/package/rules/Manager_MatchGame.h"
#include "sdk/core/data/DataExtensions.h"

namespace Match {

void Manager_MatchGame::InitMatchItemFaceStorge()
{
    QStringList others = Group().mRandomUseMatchItemTypesList_;
    Quelto::DataExtensions::Shuffle(others);
    QStringList kinds = m_jigsawFaces + others;
    kinds.removeDuplicates();
    kinds = kinds.mid(0, std::max(1, Group().mMaxUseItemType_));
    mMatchItemFaceStorge_.clear();
    for (size_t i = 0; i < m_tiles.size(); i += 3)
        mMatchItemFaceStorge_[kinds[i / 3 % kinds.size()]] += 3;
}

QString Manager_MatchGame::TakeFace(QString face)
{
    if (--mMatchItemFaceStorge_[face] == 0)
        mMatchItemFaceStorge_.remove(face);
    return face;
}

QStringList Manager_MatchGame::FacesLeft() const
{
    QStringList faces;
    for (auto [face, count] : mMatchItemFaceStorge_.asKeyValueRange())
        faces += QStringList(count, face);
    return faces;
}

void Manager_MatchGame::InitGroupItemsFace(bool isShuffle)
{
    QList<int> tiles; // the highest first, equally high ones by chance
    for (QList<int> same : RefreshExistItemsDepth()) {
        Quelto::DataExtensions::Shuffle(same);
        for (int tile : same)
            if (m_tiles[tile].mFaceTypeStr_.isEmpty() && !IsDealtLate(tile))
                tiles.append(tile);
    }

    if (Group().mUseSaveLayoutAliveAlgorithm_)
        DoLayoutCheckDeadEndLogic(tiles, isShuffle);
    else if (!Group().mUseAllRandomAlgorithm_ && (!isShuffle || ItemsLeftInGroup() >= 16))
        DealByDepth(tiles, isShuffle);

    // By chance, also what little is left of a pile
    QStringList faces = FacesLeft();
    Quelto::DataExtensions::Shuffle(faces);
    for (int tile : tiles)
        if (m_tiles[tile].mFaceTypeStr_.isEmpty())
            m_tiles[tile].mFaceTypeStr_ = TakeFace(faces.takeLast());
}

void Manager_MatchGame::ChangeExistItemsFace()
{
    for (MatchTile& tile : m_tiles)
        if ((tile.place == MatchTile::Pile || tile.place == MatchTile::Aside) && !tile.mFaceTypeStr_.isEmpty())
            ++mMatchItemFaceStorge_[std::exchange(tile.mFaceTypeStr_, {})];

    // Who paid for it finds the next triple: what the pairs in the tray lack lies free, or else what one of the others lacks.
    const QStringList kinds = mMatchItemFaceStorge_.keys();
    QStringList tray, lacking;
    for (int tile : mCollectingItems_)
        tray.append(m_tiles[tile].mFaceTypeStr_);
    for (const QString& face : kinds)
        if (tray.count(face) == 2)
            lacking.append(face);
    if (lacking.isEmpty()) {
        const QStringList& from = tray.isEmpty() ? kinds : tray;
        const QString& face = from[chance().below(int(from.size()))];
        lacking = QStringList(3 - tray.count(face), face);
    }
    QList<int> free = RefreshExistItemsDepth().front();
    Quelto::DataExtensions::Shuffle(free);
    for (qsizetype i = 0; i < std::min(free.size(), lacking.size()); ++i)
        m_tiles[free[i]].mFaceTypeStr_ = TakeFace(lacking[i]);

    InitGroupItemsFace(true);
}

}
