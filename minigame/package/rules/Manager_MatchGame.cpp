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
    constexpr int patience = 100; // after so many deals, the pile may begin too easily
    for (int deals = 0; deals < 2 * patience; ++deals) {
        m_tiles.clear();
        for (const MatchItemConfig& item : Group().items)
            m_tiles.push_back({ &item, item.mLockFaceTypeStr_ });
        InitMatchItemFaceStorge();
        if (InitGroupItemsFace() && (deals >= patience || !AreHalfOfTheFreeAlike()))
            break;
    }
    ChooseIceFace();
}

bool Manager_MatchGame::Collect(int tile)
{
    if (IsGameOver() || !CanColect(tile))
        return false;

    DoIceItemLogic(tile); // first: tiles that this one uncovers keep all their ice
    mHistoryStack_.append({ tile, TakeFromStack(tile) });
    const int place = PutIntoTray(tile);

    News news;
    if (place >= 2 && FaceInTray(place - 2) == FaceInTray(place)) {
        news.place = place - 2;
        news.eliminated = Eliminate(news.place);
    }
    for (int below : m_tiles[tile].mItemConfig_->mLowLevelItems_) // a tile of a fan gets its face when it lies free
        if (m_tiles[below].mFaceTypeStr_.isEmpty() && CanColect(below)) {
            SetDelayedFace(below);
            AddIceItem(below);
        }

    m_isLost = mCollectingItems_.size() == trayPlaces;
    if (m_isLost)
        m_toPutAside = DrawFromTray();
    if (ItemsLeftInGroup() == 0) {
        news.isNewGroup = mCurrentGroupIndex_ + 1 < int(m_level->mGroupsConfigList_.size());
        if (news.isNewGroup)
            BeginGroup(mCurrentGroupIndex_ + 1);
        else
            m_isWon = true;
    }
    Tell(news);
    return true;
}

int Manager_MatchGame::TakeFromStack(int tile)
{
    for (int stack = 0; stack < int(mTemporaryStorage_.size()); ++stack)
        if (mTemporaryStorage_[stack].removeOne(tile))
            return stack;
    return -1;
}

int Manager_MatchGame::PutIntoTray(int tile)
{
    int place = int(mCollectingItems_.size());
    for (int i = 0; i < int(mCollectingItems_.size()); ++i)
        if (FaceInTray(i) == m_tiles[tile].mFaceTypeStr_)
            place = i + 1;
    mCollectingItems_.insert(place, tile);
    m_tiles[tile].place = MatchTile::Tray;
    return place;
}

QList<int> Manager_MatchGame::Eliminate(int place)
{
    const QList<int> triple = mCollectingItems_.mid(place, 3);
    mCollectingItems_.remove(place, 3);
    for (int tile : triple)
        m_tiles[tile].place = MatchTile::Gone;
    mHistoryStack_.clear();
    return triple;
}

void Manager_MatchGame::Tell(const News& news)
{
    const auto alive = weak_from_this().lock(); // a listener may let go of this game, or make the next move
    const bool hasEnded = IsGameOver();
    if (!news.eliminated.isEmpty())
        eliminated(news.eliminated, news.place);
    if (news.isShuffled)
        shuffled();
    if (news.isNewGroup)
        groupBegun();
    changed();
    if (hasEnded && IsGameOver()) // a listener above may have revived the lost game
        ended();
}

void Manager_MatchGame::Forget(const QObject* host)
{
    for (Listeners* signal :
        std::initializer_list<Listeners*> { &eliminated, &shuffled, &groupBegun, &changed, &ended })
        signal->forget(host);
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

QList<int> Manager_MatchGame::ItemsOn(int tile) const
{
    std::vector<bool> isSeen(m_tiles.size());
    QList<int> found = { tile };
    for (qsizetype i = 0; i < found.size(); ++i)
        for (int above : m_tiles[found[i]].mItemConfig_->mHighLevelItems_)
            if (m_tiles[above].place == MatchTile::Pile && !isSeen[above]) {
                isSeen[above] = true;
                found.append(above);
            }
    found.removeFirst();
    return found;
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
            add(tile, ItemsOn(tile).size());
    for (const QList<int>& stack : mTemporaryStorage_)
        for (qsizetype i = 0; i < stack.size(); ++i)
            add(stack[i], stack.size() - 1 - i);
    return byDepth;
}

}
