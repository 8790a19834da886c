// The dealing by depth: from the lowest tile up, each gets a kind whose other tiles lie as close at hand as the level wants.
// Fanned tiles get theirs when they lie free.
#include "engine/Random.h"
#include "minigame/package/rules/Manager_MatchGame.h"

namespace Match {

bool Manager_MatchGame::IsDealtLate(int tile) const
{
    return m_tiles[tile].mItemConfig_->isFan && m_tiles[tile].place == MatchTile::Pile && !CanColect(tile)
        && !Group().mUseAllRandomAlgorithm_ && !Group().mUseSaveLayoutAliveAlgorithm_;
}

// How soon one has two tiles of each kind: so much is a third one worth that is dealt now.
class Manager_MatchGame::FaceAnalysis {
public:
    explicit FaceAnalysis(const Manager_MatchGame& game) : m_game(game)
    {
        for (int tile : game.mCollectingItems_)
            Add(tile, 0);
        for (int taps = 0; const QList<int>& same : game.RefreshExistItemsDepth()) {
            ++taps;
            for (int tile : same)
                if (!game.m_tiles[tile].mFaceTypeStr_.isEmpty())
                    Add(tile, taps);
        }
    }

    void Add(int tile, int taps)
    {
        auto& [first, tapsForTwo] = m_kinds[m_game.m_tiles[tile].mFaceTypeStr_];
        first.insert(std::ranges::upper_bound(first, taps, {}, &Item::taps), { tile, taps });
        if (first.size() == 1) {
            tapsForTwo = 500;
            return;
        }
        first.resize(2);
        const bool isOnTheWay = m_game.ItemsOn(first[1].tile).contains(first[0].tile);
        tapsForTwo = first[1].taps + (isOnTheWay ? 0 : first[0].taps);
    }

    double TapsForTwo(const QString& face) const { return m_kinds.value(face).tapsForTwo; }

private:
    struct Item {
        int tile = 0, taps = 0;
    };
    struct Kind {
        QList<Item> first;
        double tapsForTwo = 1000;
    };
    const Manager_MatchGame& m_game;
    QHash<QString, Kind> m_kinds;
};

QString Manager_MatchGame::GetARandomFaceFromStorgAndRemoveIt(
    const FaceAnalysis& analysis, double closeness, const QStringList& below, int nearestPercent)
{
    std::vector<std::tuple<double, double, QString>> kinds; // the nearest last, equally near ones by chance
    for (const QString& face : mMatchItemFaceStorge_.keys())
        kinds.emplace_back(.1 * below.count(face) - analysis.TapsForTwo(face), chance().unit(), face);
    std::ranges::sort(kinds);
    const int last = int(kinds.size()) - 1;
    int chosen = std::clamp(int(closeness * int(kinds.size())), 0, last);
    if (chance().below(100) < nearestPercent)
        chosen = last;
    else if (chance().below(2))
        chosen = std::clamp(chosen + (chance().below(2) ? 1 : -1), 0, last);
    return TakeFace(std::get<QString>(kinds[chosen]));
}

void Manager_MatchGame::DealByDepth(const std::vector<QList<int>>& byDepth, bool isShuffle)
{
    // Those that get theirs late keep their share of each kind.
    QStringList late;
    for (int tile = 0; tile < int(m_tiles.size()); ++tile)
        if (IsDealtLate(tile)) {
            const auto next = mMatchItemFaceStorge_.upperBound(late.value(late.size() - 1));
            late.append(TakeFace(next == mMatchItemFaceStorge_.end() ? mMatchItemFaceStorge_.firstKey() : next.key()));
        }
    int count = 0;
    for (const QList<int>& same : byDepth)
        count += int(same.size());

    FaceAnalysis analysis(*this);
    int dealt = 0;
    for (size_t depth = byDepth.size(); depth-- > 0;)
        for (int tile : byDepth[depth]) {
            QStringList below;
            for (int lower : m_tiles[tile].mItemConfig_->mLowLevelItems_)
                below.append(m_tiles[lower].mFaceTypeStr_);
            const double closeness = Group().mDifficultFactor_Layout_.At(TimeOf(dealt++, count));
            m_tiles[tile].mFaceTypeStr_
                = GetARandomFaceFromStorgAndRemoveIt(analysis, closeness, below, isShuffle ? 11 : 0);
            analysis.Add(tile, int(depth) + 1);
        }
    for (const QString& face : late)
        ++mMatchItemFaceStorge_[face];
}

void Manager_MatchGame::SetDelayedFace(int tile)
{
    int count = 0, left = 0; // of such tiles
    for (const MatchTile& other : m_tiles)
        if (other.mItemConfig_->isFan) {
            ++count;
            left += other.mFaceTypeStr_.isEmpty();
        }
    const double closeness = Group().mDifficultFactor_DelaySetFace_.At(TimeOf(count - left, count));
    m_tiles[tile].mFaceTypeStr_ = GetARandomFaceFromStorgAndRemoveIt(FaceAnalysis(*this), closeness);
}

}
