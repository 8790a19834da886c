// Which tile gets which face. A pile begins with three of each kind in turns, and deals them in one of three ways: by
// depth, so that equal tiles lie as close to each other as the level wants; with a way through; or by chance. After a
// shuffle there always is a way through.
// A face that the level fixes is there before all others are dealt, and counts among the three of its kind.
#include "minigame/package/rules/Manager_MatchGame.h"
#include "sdk/core/data/DataExtensions.h"

namespace Match {

void Manager_MatchGame::InitMatchItemFaceStorge()
{
    QMap<QString, int> fixed, threes; // by kind
    for (const MatchTile& tile : m_tiles)
        if (!tile.mFaceTypeStr_.isEmpty())
            ++fixed[tile.mFaceTypeStr_];
    QStringList own = Group().faces, others = Group().mRandomUseMatchItemTypesList_;
    Quelto::DataExtensions::Shuffle(own);
    Quelto::DataExtensions::Shuffle(others);
    QStringList kinds = fixed.keys() + m_jigsawFaces + own + others;
    kinds.removeDuplicates();
    kinds = kinds.mid(0, std::max({ 1, int(fixed.size()), Group().mMaxUseItemType_ }));

    int left = int(m_tiles.size()) / 3;
    for (auto [face, count] : fixed.asKeyValueRange())
        left -= threes[face] = (count + 2) / 3;
    for (; left > 0; --left) // to the kind that has the fewest
        ++threes[*std::ranges::min_element(kinds, {}, [&](const QString& face) { return threes.value(face); })];
    mMatchItemFaceStorge_.clear();
    for (auto [face, count] : threes.asKeyValueRange())
        if (const int lacking = 3 * count - fixed.value(face); lacking > 0)
            mMatchItemFaceStorge_[face] = lacking;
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

bool Manager_MatchGame::InitGroupItemsFace()
{
    if (Group().mUseSaveLayoutAliveAlgorithm_)
        return DoLayoutCheckDeadEndLogic(Group().mSaveLayoutAlive_SelectItemByDepthCurve_);
    if (!Group().mUseAllRandomAlgorithm_) {
        DealByDepth();
        return true;
    }
    QStringList faces = FacesLeft();
    Quelto::DataExtensions::Shuffle(faces);
    for (MatchTile& tile : m_tiles)
        if (tile.mFaceTypeStr_.isEmpty())
            tile.mFaceTypeStr_ = TakeFace(faces.takeLast());
    return true;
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
