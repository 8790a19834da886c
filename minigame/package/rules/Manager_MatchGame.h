// One level of the tile game, from its first tile to the last: tiles lie in a pile, a free one goes into the tray, and three
// equal ones there are gone. Who fills the tray's seventh place without completing three has lost.
//
// Each call changes everything at once, and signals say so; the view lets tiles take their time to fly. The rules need
// nothing but the level, the faces of the jigsaw, and chance().
#pragma once
#include "engine/wiring/Signal.h"
#include "minigame/package/rules/MatchTile.h"
#include <QMap>
#include <array>

namespace Match {

enum class MatchGameMode { eNormal, eDaily, eJigsaw }; // today only jigsaws are played

class Manager_MatchGame : public std::enable_shared_from_this<Manager_MatchGame> {
public:
    explicit Manager_MatchGame(std::shared_ptr<const MatchLevelConfig> level, QStringList jigsawFaces = {},
        MatchGameMode mode = MatchGameMode::eJigsaw);
    Q_DISABLE_COPY_MOVE(Manager_MatchGame)

    // ---- What lies where. A tile's id is its place in Tiles(): the current pile, the lowest tile first.
    const std::vector<MatchTile>& Tiles() const { return m_tiles; }
    const MatchLevelGroupConfig& Group() const { return m_level->mGroupsConfigList_[mCurrentGroupIndex_]; }
    // The tiles in the tray, from the left, equal ones side by side.
    const QList<int>& CollectingItems() const { return mCollectingItems_; }
    static constexpr int trayPlaces = 7;
    bool HasOnePlaceLeft() const { return mCollectingItems_.size() == trayPlaces - 1; }
    // Three stacks of tiles that were put aside; the last tile of each lies on top.
    using TemporaryStorage = std::array<QList<int>, 3>;
    const TemporaryStorage& Aside() const { return mTemporaryStorage_; }
    bool CanColect(int tile) const; // the tile lies free in the pile, or on top of a stack that was put aside

    int GetMatchItemsLeftCountInAllGroup() const; // tiles still to go, with those in the tray
    int AllItemsCount() const { return m_allItemsCount; }

    // ---- Moves. False: the move isn't possible now, and nothing has changed.
    bool Collect(int tile); // moves the tile into the tray
    bool IsGameOver() const { return m_isWon || m_isLost; }
    bool IsWon() const { return m_isWon; }
    // A lost game goes on: three tiles of the tray, drawn when the game was lost, are put aside.
    bool Revive();
    const QList<int>& ToPutAside() const { return m_toPutAside; }

    // "Undo": the last tile goes back to where it was. Not after three have gone, a shuffle or "Aside".
    bool IsPopCardAction() const { return !IsGameOver() && !mHistoryStack_.isEmpty(); }
    bool DoRollbackLogic();
    // "Aside": up to three tiles of the tray, drawn by chance, are put aside.
    bool IsPopRecycle() const { return !IsGameOver() && !mCollectingItems_.isEmpty(); }
    bool DoRecycleLogic();
    // "Shuffle": all tiles outside the tray get other faces. What a pair in the tray lacks lies free then, and there
    // is a way through. It can't help if the tray holds six different tiles, if only one kind is left outside, or if
    // each tile would get its own face again.
    bool IsPopChangePosition() const; // a quick check; only WouldShuffle() is certain
    bool WouldShuffle();              // tries it, and puts all back
    bool DoShuffleLogic();

    // ---- The clock of a level with a time limit. At zero it stops, and play goes on.
    bool IsPassLevelTimeLimit() const { return m_level->mLevelLimitTime_ > 0; }
    void RefreshPassLevelLimitTime(double seconds) { m_playTime += seconds; }
    int LeftTime() const { return std::max(0, m_level->mLevelLimitTime_ - int(m_playTime)); } // seconds

    // ---- Ice, from the second pile of an ordinary level on. It cracks with each tap on another tile; who takes the
    // tile before the ice has melted wins it. MatchTile::ice says how much is left.
    bool IsIceItemExist() const { return m_mode == MatchGameMode::eNormal && mCurrentGroupIndex_ > 0; }
    bool IsIceToCome() const // in the first of several piles
    {
        return m_mode == MatchGameMode::eNormal && mCurrentGroupIndex_ == 0 && m_level->mGroupsConfigList_.size() > 1;
    }
    int IceFaceCollectedCount() const { return mIceFaceCount_; }
    int IceFaceMaxCount() const { return mIceFaceMaxCount_; } // iced tiles of this pile

    // ---- Signals, sent in this order once a move is complete
    Signal<const QList<int>&, int> eliminated; // the three tiles, and where in the tray the left one lay
    Signal<> shuffled;
    Signal<> groupBegun;              // the next pile: all Tiles() are new
    Signal<> changed;                 // after every move
    Signal<> ended;                   // won or lost
    void Forget(const QObject* host); // stops all signals to `host`

private:
    void BeginGroup(int index);
    int ItemsLeftInGroup() const;
    QList<int> ItemsOn(int tile) const;                     // all tiles above this one, directly or not
    std::vector<QList<int>> RefreshExistItemsDepth() const; // tiles outside the tray, by how many lie on them

    // Tray and stacks
    const QString& FaceInTray(int place) const { return m_tiles[mCollectingItems_[place]].mFaceTypeStr_; }
    int TakeFromStack(int tile);     // the stack on which the tile lay; -1: in the pile
    int PutIntoTray(int tile);       // the tile's place in the tray, to the right of its equals
    QList<int> Eliminate(int place); // removes the three tiles from this place on
    QList<int> DrawFromTray() const; // up to three tiles, by chance, from the left
    void PutAside(const QList<int>& tiles);

    struct News {
        QList<int> eliminated;
        int place = 0;
        bool isShuffled = false, isNewGroup = false;
    };
    void Tell(const News& news); // sends the signals

    // Faces: Manager_MatchGameFaces.cpp, ...Depth.cpp, ...DeadEnd.cpp. Ice is dealt after them.
    void InitMatchItemFaceStorge();     // counts the faces to deal: three of each kind in turns
    bool InitGroupItemsFace();          // deals faces, except to tiles that get theirs late. False: deal anew
    void SetDelayedFace(int tile);      // deals a face to a tile that gets it late
    bool AreHalfOfTheFreeAlike() const; // such a pile begins too easily, and is dealt again
    bool ChangeExistItemsFace();        // for tiles outside the tray. False: all would keep their faces
    QList<int> TilesFromTheTop() const; // tiles outside the tray; equally high ones by chance
    QStringList FacesLeft() const;      // faces that aren't dealt yet
    QString TakeFace(QString face);     // takes one such face from those left
    // `digging`: as "dig" in a level. False: no way through was found around the faces that the level fixes.
    bool DoLayoutCheckDeadEndLogic(const std::optional<MatchCurve>& digging);
    void DealByDepth();
    class FaceAnalysis;
    QString GetARandomFaceFromStorgAndRemoveIt(const FaceAnalysis& analysis, int tile, double closeness);
    static double TimeOf(int step, int count) { return count > 1 ? double(step) / (count - 1) : 0; }

    // Ice: Manager_MatchGameIce.cpp
    void ChooseIceFace();          // draws the face that has ice in a new pile
    void DealIceItems();           // puts ice on all tiles of that face; called after a shuffle, too
    void AddIceItem(int tile);     // puts ice on the tile if it has the ice face
    void DoIceItemLogic(int tile); // the ice of all other free tiles cracks

    const std::shared_ptr<const MatchLevelConfig> m_level;
    const QStringList m_jigsawFaces;
    const MatchGameMode m_mode;
    int m_allItemsCount = 0;

    int mCurrentGroupIndex_ = 0;
    std::vector<MatchTile> m_tiles;
    QList<int> mCollectingItems_;
    TemporaryStorage mTemporaryStorage_;
    struct Collected {
        int tile;
        int stack; // the stack on which the tile lay; -1: in the pile
    };
    QList<Collected> mHistoryStack_;
    bool m_isWon = false, m_isLost = false;
    QList<int> m_toPutAside;
    double m_playTime = 0;

    QMap<QString, int> mMatchItemFaceStorge_; // how many of each face aren't dealt yet

    QString mIceFaceType_;
    int mIceFaceMaxCount_ = 0, mIceFaceCount_ = 0;
    QList<int> m_iceToDeal; // taps until each melts, for tiles that have yet to get their ice
};

}
