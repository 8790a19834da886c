#include "minigame/package/rules/Manager_MatchGame.h"

namespace Match {

Manager_MatchGame::Manager_MatchGame(
    std::shared_ptr<const MatchLevelConfig> level, QStringList jigsawFaces, MatchGameMode mode)
    : m_level(std::move(level)), m_jigsawFaces(std::move(jigsawFaces)), m_mode(mode)
{
    for (const MatchLevelGroupConfig& group : m_level->mGroupsConfigList_)
        m_allItemsCount += int(group.items.size());
    BeginGroup(0);
}

void Manager_MatchGame::BeginGroup(int index)
{
    mCurrentGroupIndex_ = index;
    m_tiles.clear();
    for (const MatchItemConfig& item : Group().items)
        m_tiles.push_back({ &item });
    InitMatchItemFaceStorge();
    InitGroupItemsFace();
    ChooseIceFace();
}

bool Manager_MatchGame::Collect(int tile)
{
    if (IsGameOver() || !CanColect(tile))
        return false;

    DoIceItemLogic(tile); // before it uncovers others
    int stack = -1;
    for (int i = 0; i < int(mTemporaryStorage_.size()); ++i)
        if (mTemporaryStorage_[i].removeOne(tile))
            stack = i;
    mHistoryStack_.append({ tile, stack });
    const int place = PutIntoTray(tile);
    for (int below : m_tiles[tile].mItemConfig_->mLowLevelItems_)
        if (m_tiles[below].mFaceTypeStr_.isEmpty() && CanColect(below)) {
            SetDelayedFace(below);
            AddIceItem(below);
        }

    const QList<int> triple = EliminateEndingAt(place);
    const bool isGroupDone = ItemsLeftInGroup() == 0;
    const bool isLastGroup = mCurrentGroupIndex_ + 1 == int(m_level->mGroupsConfigList_.size());
    m_isLost = mCollectingItems_.size() == trayPlaces;
    m_isWon = isGroupDone && isLastGroup;
    const bool hasEnded = IsGameOver();
    if (isGroupDone && !isLastGroup)
        BeginGroup(mCurrentGroupIndex_ + 1);

    const auto alive = weak_from_this().lock(); // a listener may let go of this game, or make the next move
    if (!triple.isEmpty())
        eliminated(triple, place - 2);
    if (isGroupDone && !isLastGroup)
        groupBegun();
    changed();
    if (hasEnded)
        ended();
    return true;
}

int Manager_MatchGame::PutIntoTray(int tile)
{
    qsizetype place = mCollectingItems_.size();
    while (place > 0 && m_tiles[mCollectingItems_[place - 1]].mFaceTypeStr_ != m_tiles[tile].mFaceTypeStr_)
        --place;
    if (place == 0) // the first of its kind
        place = mCollectingItems_.size();
    mCollectingItems_.insert(place, tile);
    m_tiles[tile].place = MatchTile::Tray;
    return int(place);
}

QList<int> Manager_MatchGame::EliminateEndingAt(int place)
{
    const int first = place - 2;
    if (first < 0 || m_tiles[mCollectingItems_[first]].mFaceTypeStr_ != m_tiles[mCollectingItems_[place]].mFaceTypeStr_)
        return {};
    const QList<int> triple = mCollectingItems_.mid(first, 3);
    mCollectingItems_.remove(first, 3);
    for (int tile : triple)
        m_tiles[tile].place = MatchTile::Gone;
    mHistoryStack_.clear();
    return triple;
}

bool Manager_MatchGame::CanColect(int tile) const
{
    if (tile < 0 || tile >= int(m_tiles.size()))
        return false;
    if (m_tiles[tile].place == MatchTile::Pile)
        return std::ranges::none_of(m_tiles[tile].mItemConfig_->mHighLevelItems_,
            [this](int above) { return m_tiles[above].place == MatchTile::Pile; });
    return std::ranges::any_of(
        mTemporaryStorage_, [tile](const QList<int>& stack) { return !stack.isEmpty() && stack.last() == tile; });
}

int Manager_MatchGame::ItemsLeftInGroup() const
{
    return int(std::ranges::count_if(m_tiles, [](const MatchTile& tile) { return tile.place != MatchTile::Gone; }));
}

int Manager_MatchGame::GetMatchItemsLeftCountInAllGroup() const
{
    int left = ItemsLeftInGroup();
    for (size_t i = mCurrentGroupIndex_ + 1; i < m_level->mGroupsConfigList_.size(); ++i)
        left += int(m_level->mGroupsConfigList_[i].items.size());
    return left;
}

int Manager_MatchGame::CalculateDepth(int tile) const
{
    std::vector<bool> isSeen(m_tiles.size());
    QList<int> found = { tile };
    for (qsizetype i = 0; i < found.size(); ++i)
        for (int above : m_tiles[found[i]].mItemConfig_->mHighLevelItems_)
            if (m_tiles[above].place == MatchTile::Pile && !isSeen[above]) {
                isSeen[above] = true;
                found.append(above);
            }
    return int(found.size()) - 1;
}

std::vector<QList<int>> Manager_MatchGame::RefreshExistItemsDepth() const
{
    std::vector<QList<int>> byDepth(1);
    const auto add = [&byDepth](int tile, size_t depth) {
        if (byDepth.size() <= depth)
            byDepth.resize(depth + 1);
        byDepth[depth].append(tile);
    };
    for (int tile = 0; tile < int(m_tiles.size()); ++tile)
        if (m_tiles[tile].place == MatchTile::Pile)
            add(tile, CalculateDepth(tile));
    for (const QList<int>& stack : mTemporaryStorage_)
        for (qsizetype i = 0; i < stack.size(); ++i)
            add(stack[i], stack.size() - 1 - i);
    return byDepth;
}

}
