// Deals faces by depth: from the lowest tile up, each gets a kind whose other tiles lie as close at hand as the level
// wants. Tiles of a fan get their faces when they lie free.
#include "engine/run/Random.h"
#include "minigame/package/rules/Manager_MatchGame.h"

namespace Match {

// Tells how many taps it takes to get two tiles of a kind. The fewer, the sooner a third one that is dealt now
// completes them.
class Manager_MatchGame::FaceAnalysis {
public:
    explicit FaceAnalysis(const Manager_MatchGame& game) : m_game(game), m_taps(game.m_tiles.size())
    {
        for (int taps = 0; const QList<int>& same : game.RefreshExistItemsDepth()) {
            ++taps;
            for (int tile : same)
                m_taps[tile] = taps;
        }
        for (int tile = 0; tile < int(game.m_tiles.size()); ++tile)
            if (game.m_tiles[tile].place != MatchTile::Gone && !game.m_tiles[tile].mFaceTypeStr_.isEmpty())
                Add(tile);
    }

    void Add(int tile) // called when a tile has got its face
    {
        auto& [first, tapsForTwo] = m_kinds[m_game.m_tiles[tile].mFaceTypeStr_];
        const auto taps = [this](int tile) { return m_taps[tile]; };
        first.insert(std::ranges::upper_bound(first, taps(tile), {}, taps), tile);
        if (first.size() == 1) {
            tapsForTwo = 500;
            return;
        }
        first.resize(2);
        const bool isOnTheWay = m_game.ItemsOn(first[1]).contains(first[0]);
        tapsForTwo = taps(first[1]) + (isOnTheWay ? 0 : taps(first[0]));
    }

    double TapsForTwo(const QString& face) const { return m_kinds.value(face).tapsForTwo; }

private:
    struct Kind {
        QList<int> first; // the two tiles that take the fewest taps
        double tapsForTwo = 1000;
    };
    const Manager_MatchGame& m_game;
    std::vector<int> m_taps; // by tile: taps until it can be taken
    QHash<QString, Kind> m_kinds;
};

QString Manager_MatchGame::GetARandomFaceFromStorgAndRemoveIt(const FaceAnalysis& analysis, int tile, double closeness)
{
    QStringList below;
    for (int lower : m_tiles[tile].mItemConfig_->mLowLevelItems_)
        below.append(m_tiles[lower].mFaceTypeStr_);
    // Sorted: the nearest kind last, equally near ones by chance.
    std::vector<std::tuple<double, double, QString>> kinds;
    for (const QString& face : mMatchItemFaceStorge_.keys())
        kinds.emplace_back(.1 * below.count(face) - analysis.TapsForTwo(face), chance().unit(), face);
    std::ranges::sort(kinds);

    const int last = int(kinds.size()) - 1;
    int chosen = std::clamp(int(closeness * int(kinds.size())), 0, last);
    if (chance().below(2))
        chosen = std::clamp(chosen + (chance().below(2) ? 1 : -1), 0, last);
    return TakeFace(std::get<QString>(kinds[chosen]));
}

void Manager_MatchGame::DealByDepth()
{
    QList<int> tiles = TilesFromTheTop();
    tiles.removeIf([this](int tile) {
        return !m_tiles[tile].mFaceTypeStr_.isEmpty() || (m_tiles[tile].mItemConfig_->isFan && !CanColect(tile));
    });

    // Tiles that get their face late have their share of each kind: it is set aside here.
    const QStringList all = FacesLeft();
    const qsizetype count = all.size() - tiles.size(), start = chance().below(int(all.size()));
    QStringList late;
    for (qsizetype i = 0; i < count; ++i)
        late.append(TakeFace(all[(start + i * all.size() / count) % all.size()]));

    FaceAnalysis analysis(*this);
    for (int i = 0; i < int(tiles.size()); ++i) {
        const int tile = tiles[tiles.size() - 1 - i];
        const double closeness = Group().mDifficultFactor_Layout_.At(TimeOf(i, int(tiles.size())));
        m_tiles[tile].mFaceTypeStr_ = GetARandomFaceFromStorgAndRemoveIt(analysis, tile, closeness);
        analysis.Add(tile);
    }
    for (const QString& face : late)
        ++mMatchItemFaceStorge_[face];
}

void Manager_MatchGame::SetDelayedFace(int tile)
{
    int count = 0, left = 0; // tiles of fans that get their face late, and those that still have none
    for (const MatchTile& other : m_tiles)
        if (other.mItemConfig_->isFan) {
            ++count;
            left += other.mFaceTypeStr_.isEmpty();
        }
    const double closeness = Group().mDifficultFactor_DelaySetFace_.At(TimeOf(count - left, count));
    m_tiles[tile].mFaceTypeStr_ = GetARandomFaceFromStorgAndRemoveIt(FaceAnalysis(*this), tile, closeness);
}

}
