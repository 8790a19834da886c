// Which tile gets which face: at the beginning, late, and under a shuffle.
#include "engine/run/Random.h"
#include "minigame/package/rules/Manager_MatchGame.h"
#include <gtest/gtest.h>
#include <unordered_set>

using namespace Match;

namespace {
enum Dealing { ByDepth, WithAWayThrough, ByChance };

struct TileDealing : testing::Test {
    void SetUp() override { chance().seed(11); }

    // Columns in which each tile lies on the next one: few can be taken, so a careless dealing often can't be won.
    static MatchLevelGroupConfig columns(int count, int height, int kinds, Dealing dealing)
    {
        MatchLevelGroupConfig group;
        group.items.resize(count * height);
        for (int i = count; i < count * height; ++i) {
            group.items[i].mLowLevelItems_ = { i - count };
            group.items[i - count].mHighLevelItems_ = { i };
        }
        group.mMaxUseItemType_ = kinds;
        for (int i = 0; i < kinds + 3; ++i)
            group.mRandomUseMatchItemTypesList_.append(QString(QChar('a' + i)));
        group.mUseSaveLayoutAliveAlgorithm_ = dealing == WithAWayThrough;
        group.mUseAllRandomAlgorithm_ = dealing == ByChance;
        return group;
    }
    static std::unique_ptr<Manager_MatchGame> begin(
        const MatchLevelGroupConfig& group, const QStringList& jigsawFaces = {})
    {
        return std::make_unique<Manager_MatchGame>(
            std::make_shared<MatchLevelConfig>(MatchLevelConfig { { group }, 0 }), jigsawFaces);
    }

    // Plays for a while, mostly what has its like in the tray, and never loses.
    static void wander(Manager_MatchGame& game, int moves)
    {
        for (; moves > 0 && !game.IsGameOver(); --moves) {
            if (chance().below(8) == 0)
                game.DoRollbackLogic();
            if (game.CollectingItems().size() == Manager_MatchGame::trayPlaces - 1)
                game.DoRecycleLogic();
            const QList<int> free = freeTiles(game);
            const QStringList tray = faces(game, game.CollectingItems());
            const auto like = [&](int tile) { return tray.count(game.Tiles()[tile].mFaceTypeStr_); };
            const int any = free[chance().below(int(free.size()))];
            game.Collect(chance().below(4) ? std::ranges::max(free, {}, like) : any);
        }
    }
    static QList<int> freeTiles(const Manager_MatchGame& game)
    {
        QList<int> free;
        for (int tile = 0; tile < int(game.Tiles().size()); ++tile)
            if (game.CanColect(tile))
                free.append(tile);
        return free;
    }
    static QStringList faces(const Manager_MatchGame& game, const QList<int>& tiles)
    {
        QStringList faces;
        for (int tile : tiles)
            faces.append(game.Tiles()[tile].mFaceTypeStr_);
        return faces;
    }
    // Each kind can still come to a multiple of three, with the faces that aren't dealt yet.
    static bool comesInThrees(const Manager_MatchGame& game)
    {
        QMap<QString, int> count;
        for (const MatchTile& tile : game.Tiles())
            ++count[tile.mFaceTypeStr_];
        int missing = -count.take({});
        for (int tiles : count)
            missing += (3 - tiles % 3) % 3;
        return missing <= 0 && missing % 3 == 0;
    }
};

// Tries all orders of taps, to find out whether any clears the pile.
class WayThrough {
public:
    explicit WayThrough(const Manager_MatchGame& game) : m_tiles(game.Tiles()), m_above(m_tiles.size())
    {
        for (size_t tile = 0; tile < m_tiles.size(); ++tile) {
            m_isTaken += m_tiles[tile].place == MatchTile::Tray || m_tiles[tile].place == MatchTile::Gone ? 'x' : ' ';
            if (m_tiles[tile].place == MatchTile::Pile)
                for (int other : m_tiles[tile].mItemConfig_->mHighLevelItems_)
                    if (m_tiles[other].place == MatchTile::Pile)
                        m_above[tile].append(other);
        }
        for (const QList<int>& stack : game.Aside())
            for (qsizetype i = 1; i < stack.size(); ++i)
                m_above[stack[i - 1]].append(stack[i]);
        for (int tile : game.CollectingItems())
            m_tray.append(m_tiles[tile].mFaceTypeStr_);
    }
    bool exists()
    {
        if (m_isTaken.find(' ') == std::string::npos)
            return true;
        if (m_tray.size() == Manager_MatchGame::trayPlaces || !m_seen.insert(m_isTaken).second)
            return false;
        const QStringList tray = m_tray;
        for (int inTray : { 2, 1, 0 }) // the most promising ones first
            for (size_t tile = 0; tile < m_tiles.size(); ++tile) {
                const QString& face = m_tiles[tile].mFaceTypeStr_;
                if (m_isTaken[tile] != ' ' || tray.count(face) != inTray
                    || std::ranges::any_of(m_above[tile], [this](int other) { return m_isTaken[other] == ' '; }))
                    continue;
                m_isTaken[tile] = 'x';
                if (inTray == 2)
                    m_tray.removeAll(face);
                else
                    m_tray.append(face);
                if (exists())
                    return true;
                m_isTaken[tile] = ' ';
                m_tray = tray;
            }
        return false;
    }

private:
    const std::vector<MatchTile> m_tiles;
    std::vector<QList<int>> m_above;
    std::string m_isTaken;
    QStringList m_tray;
    std::unordered_set<std::string> m_seen;
};
}

TEST_F(TileDealing, ThereIsAWayThrough)
{
    int lostByChance = 0;
    for (int round = 0; round < 100; ++round) {
        auto group = columns(4 + round % 2, 9, 12, WithAWayThrough);
        group.mSaveLayoutAlive_KeepItemCountCurve_ = round % 7; // also more than fit into the tray
        if (round % 3 == 0)
            group.mSaveLayoutAlive_SelectItemByDepthCurve_ = round % 2;
        EXPECT_TRUE(WayThrough(*begin(group)).exists()) << round;
        lostByChance += !WayThrough(*begin(columns(4, 9, 12, ByChance))).exists();
    }
    EXPECT_GT(lostByChance, 20); // luck alone often leaves no way
}

TEST_F(TileDealing, AroundFixedFacesAllGoByThreesAndThereIsAWayThrough)
{
    for (int round = 0; round < 300; ++round) {
        SCOPED_TRACE(round);
        auto group = columns(4 + round % 2, 9, 4 + round % 9, WithAWayThrough);
        const auto before = begin(group); // can be won, so its faces can be fixed on some tiles
        for (size_t tile = 0; tile < group.items.size(); ++tile)
            if (chance().below(10) < round % 6)
                group.items[tile].mLockFaceTypeStr_ = before->Tiles()[tile].mFaceTypeStr_;
        for (Dealing dealing : { ByDepth, ByChance, WithAWayThrough }) {
            group.mUseSaveLayoutAliveAlgorithm_ = dealing == WithAWayThrough;
            group.mUseAllRandomAlgorithm_ = dealing == ByChance;
            const auto game = begin(group);
            EXPECT_TRUE(comesInThrees(*game));
            for (const MatchTile& tile : game->Tiles())
                if (const QString& face = tile.mItemConfig_->mLockFaceTypeStr_; !face.isEmpty()) {
                    EXPECT_EQ(tile.mFaceTypeStr_, face);
                }
            EXPECT_TRUE(dealing != WithAWayThrough || WayThrough(*game).exists());
        }
    }
}

TEST_F(TileDealing, APilesOwnFacesComeAfterTheJigsaws)
{
    auto group = columns(5, 3, 4, ByChance);
    group.faces = { "fox", "duck" };
    const auto game = begin(group, { "moon" });
    QSet<QString> kinds;
    for (const MatchTile& tile : game->Tiles())
        kinds << tile.mFaceTypeStr_;
    EXPECT_EQ(kinds.size(), 4);
    EXPECT_TRUE(kinds.contains({ "moon", "fox", "duck" }));
}

TEST_F(TileDealing, AShuffleLeavesAWayThroughAndFreesWhatPairsLack)
{
    int pairs = 0;
    const auto check = [&pairs](const std::shared_ptr<const MatchLevelConfig>& level) {
        Manager_MatchGame game(level);
        wander(game, chance().below(game.AllItemsCount()));
        const QStringList tray = faces(game, game.CollectingItems());
        if (!game.DoShuffleLogic())
            return;
        EXPECT_EQ(faces(game, game.CollectingItems()), tray);
        EXPECT_TRUE(comesInThrees(game));
        EXPECT_TRUE(WayThrough(game).exists());
        const QStringList free = faces(game, freeTiles(game));
        int lacking = 0, found = 0;
        for (const QString& face : QSet<QString>(tray.begin(), tray.end()))
            if (tray.count(face) == 2) {
                ++lacking;
                found += free.contains(face);
            }
        EXPECT_GE(found, std::min(lacking, int(free.size())));
        pairs += lacking;
    };
    for (int round = 0; round < 1000; ++round) {
        SCOPED_TRACE(round);
        auto group = columns(3 + round % 5, 9, 4 + round % 9, Dealing(round % 3));
        for (int tile = 0; tile < 3; ++tile)
            group.items[tile * 3].isFan = true;
        check(std::make_shared<MatchLevelConfig>(MatchLevelConfig { { group }, 0 }));
    }
    EXPECT_GT(pairs, 300);
    for (JigsawDifficulty set : { JigsawDifficulty::Easy, JigsawDifficulty::Hard })
        for (int index = 0; index < MatchLevelConfig::Count(set); ++index) {
            SCOPED_TRACE(testing::Message() << int(set) << ", " << index);
            check(MatchLevelConfig::Load(set, index));
        }
}

TEST_F(TileDealing, AShuffleChangesAFaceOrNothing)
{
    int changed = 0, refused = 0;
    for (int round = 0; round < 3000; ++round) {
        auto group = columns(1 + round % 3, 6, 2 + round % 4, Dealing(round % 2 ? ByDepth : ByChance));
        group.items[0].isFan = true;
        const auto game = begin(group);
        wander(*game, game->AllItemsCount() - 1 - chance().below(5));
        const auto all = [&] {
            QStringList faces;
            for (const MatchTile& tile : game->Tiles())
                faces << tile.mFaceTypeStr_;
            return faces;
        };
        const QStringList before = all();
        const bool canHelp = game->IsPopChangePosition(), canUndo = game->IsPopCardAction();
        if (game->DoShuffleLogic()) {
            EXPECT_NE(all(), before) << round;
            ++changed;
        } else {
            EXPECT_EQ(all(), before) << round;
            EXPECT_EQ(game->IsPopCardAction(), canUndo) << round;
            EXPECT_TRUE(comesInThrees(*game)) << round;
            refused += canHelp;
        }
    }
    EXPECT_GT(changed, 300);
    EXPECT_GT(refused, 10);
}

TEST_F(TileDealing, TheJigsawsOwnFacesComeFirst)
{
    const auto game = begin(columns(5, 3, 4, ByChance), { "moon", "star" });
    QMap<QString, int> count;
    for (const MatchTile& tile : game->Tiles())
        ++count[tile.mFaceTypeStr_];
    EXPECT_EQ(count.size(), 4);
    EXPECT_EQ(count["moon"], 6);
    EXPECT_EQ(count["star"], 3);
}

TEST_F(TileDealing, ByDepthTheLevelSaysHowCloseEqualOnesLie)
{
    const auto distance = [](double closeness) { // rows from the highest tile of a kind to the third highest
        auto group = columns(6, 10, 10, ByDepth);
        group.mDifficultFactor_Layout_ = closeness;
        double sum = 0;
        for (int round = 0; round < 50; ++round) {
            QMap<QString, QList<int>> rows;
            const auto game = begin(group);
            for (int tile = 0; tile < 60; ++tile)
                rows[game->Tiles()[tile].mFaceTypeStr_].append(tile / 6);
            for (const QList<int>& row : rows)
                sum += row.last() - row[row.size() - 3];
        }
        return sum / 50 / 10;
    };
    EXPECT_GT(distance(0), 1.5 * distance(.5));
    EXPECT_GT(distance(.5), 1.5 * distance(1));
}

TEST_F(TileDealing, OnlyByDepthFansGetTheirFacesLate)
{
    for (Dealing dealing : { ByDepth, WithAWayThrough, ByChance }) {
        auto group = columns(4, 3, 4, dealing);
        for (int tile : { 0, 4 })
            group.items[tile].isFan = true;
        const auto game = begin(group);
        const auto face = [&](int tile) { return game->Tiles()[tile].mFaceTypeStr_; };
        EXPECT_EQ(face(0).isEmpty(), dealing == ByDepth);
        EXPECT_EQ(face(4).isEmpty(), dealing == ByDepth);
        game->Collect(8);
        EXPECT_FALSE(face(4).isEmpty());
        EXPECT_EQ(face(0).isEmpty(), dealing == ByDepth);
        game->Collect(4);
        EXPECT_FALSE(face(0).isEmpty());
        EXPECT_TRUE(comesInThrees(*game));
    }
}
