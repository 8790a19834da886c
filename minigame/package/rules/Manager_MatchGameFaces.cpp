// Which tile gets which face. A pile begins with three of each kind in turns, and deals them in one of three ways: by
// depth, so that equal tiles lie as close to each other as the level wants; with a way through; or by chance. After a
// shuffle there always is a way through.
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

QList<int> Manager_MatchGame::TilesFromTheTop() const
{
    QList<int> tiles;
    for (QList<int> same : RefreshExistItemsDepth()) {
        Quelto::DataExtensions::Shuffle(same);
        tiles += same;
    }
    return tiles;
}

void Manager_MatchGame::InitGroupItemsFace()
{
    if (Group().mUseSaveLayoutAliveAlgorithm_)
        return DoLayoutCheckDeadEndLogic(Group().mSaveLayoutAlive_SelectItemByDepthCurve_);
    if (!Group().mUseAllRandomAlgorithm_)
        return DealByDepth();
    QStringList faces = FacesLeft();
    Quelto::DataExtensions::Shuffle(faces);
    for (MatchTile& tile : m_tiles)
        tile.mFaceTypeStr_ = TakeFace(faces.takeLast());
}

bool Manager_MatchGame::AreHalfOfTheFreeAlike() const
{
    int free = 0, most = 0;
    QHash<QString, int> alike;
    for (int tile = 0; tile < int(m_tiles.size()); ++tile)
        if (CanColect(tile)) {
            ++free;
            most = std::max(most, ++alike[m_tiles[tile].mFaceTypeStr_]);
        }
    return most > 3 && 2 * most >= free; // three equal free tiles are a good beginning
}

bool Manager_MatchGame::ChangeExistItemsFace()
{
    const auto tiles = m_tiles;
    const auto storage = mMatchItemFaceStorge_;
    const auto looksTheSame = [](const MatchTile& before, const MatchTile& now) {
        return before.mFaceTypeStr_.isEmpty() || before.mFaceTypeStr_ == now.mFaceTypeStr_;
    };
    for (int deals = 0; deals < 20; ++deals) { // with few tiles left, each may get its own face again
        for (MatchTile& tile : m_tiles)
            if ((tile.place == MatchTile::Pile || tile.place == MatchTile::Aside) && !tile.mFaceTypeStr_.isEmpty())
                ++mMatchItemFaceStorge_[std::exchange(tile.mFaceTypeStr_, {})];
        // With a way through, whichever way the level deals: who pays for a shuffle can win. 0: from the top, so that
        // what a pair in the tray lacks lies free.
        DoLayoutCheckDeadEndLogic(MatchCurve(0));
        if (!std::ranges::equal(tiles, m_tiles, looksTheSame))
            return true;
    }
    m_tiles = tiles;
    mMatchItemFaceStorge_ = storage;
    return false;
}

}
