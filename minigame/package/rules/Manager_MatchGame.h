// One level of the tile game, from its first tile to the last: tiles lie in a pile, a free one goes into the tray, and three
// equal ones there are gone. A seventh that completes nothing ends it.
//
// Each call changes everything at once, and signals say so. That tiles take their time to fly is the view's affair. It asks
// for nothing but its level, the faces of the jigsaw, and chance().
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

    // ---- What lies where. A tile's id is its place in this list: of the pile that is played, the lowest first.
    const std::vector<MatchTile>& Tiles() const { return m_tiles; }
    const MatchLevelGroupConfig& Group() const { return m_level->mGroupsConfigList_[mCurrentGroupIndex_]; }
    // The tray from the left, equal ones side by side.
    const QList<int>& CollectingItems() const { return mCollectingItems_; }
    static constexpr int trayPlaces = 7;
    bool HasOnePlaceLeft() const { return mCollectingItems_.size() == trayPlaces - 1; }
    // Three stacks of what was put aside; the last one of each lies on top.
    using TemporaryStorage = std::array<QList<int>, 3>;
    const TemporaryStorage& Aside() const { return mTemporaryStorage_; }
    bool CanColect(int tile) const; // it lies free, or on top of what was put aside

    int GetMatchItemsLeftCountInAllGroup() const; // with those in the tray
    int AllItemsCount() const { return m_allItemsCount; }

    // ---- Moves. False: not now, and nothing has changed.
    bool Collect(int tile); // into the tray
    bool IsGameOver() const { return m_isWon || m_isLost; }
    bool IsWon() const { return m_isWon; }
    // A lost one goes on: these three tiles of the tray, which are drawn as it is lost, are put aside.
    bool Revive();
    const QList<int>& ToPutAside() const { return m_toPutAside; }

    // The last tile goes back to where it was; none from before a triple, a shuffle or "Aside".
    bool IsPopCardAction() const { return !IsGameOver() && !mHistoryStack_.isEmpty(); }
    bool DoRollbackLogic();
    // Up to three tiles of the tray, by chance, are put aside.
    bool IsPopRecycle() const { return !IsGameOver() && !mCollectingItems_.isEmpty(); }
    bool DoRecycleLogic();
    // All tiles outside the tray get other faces: what a pair in it lacks lies free then, and there is a way through. With six
    // different ones it couldn't help, nor where only one kind is left outside, or each tile would get its own face again.
    bool IsPopChangePosition() const; // as far as one sees at a glance
    bool WouldShuffle();              // for certain: it tries, and all stays as it was
    bool DoShuffleLogic();

    // ---- The clock of a level that has one. It stops at zero, and play goes on.
    bool IsPassLevelTimeLimit() const { return m_level->mLevelLimitTime_ > 0; }
    void RefreshPassLevelLimitTime(double seconds) { m_playTime += seconds; }
    int LeftTime() const { return std::max(0, m_level->mLevelLimitTime_ - int(m_playTime)); } // seconds

    // ---- Ice, from the second pile of an ordinary level on: it cracks with each tap on another tile, and who takes the tile
    // before it has melted has it. Each tile says how much is left.
    bool IsIceItemExist() const { return m_mode == MatchGameMode::eNormal && mCurrentGroupIndex_ > 0; }
    int IceFaceCollectedCount() const { return mIceFaceCount_; }
    int IceFaceMaxCount() const { return mIceFaceMaxCount_; } // in this pile

    // ---- Told when all is done, in this order
    Signal<const QList<int>&, int> eliminated; // three equal ones, and the tray's place of the left one
    Signal<> shuffled;
    Signal<> groupBegun;              // all Tiles() are new ones
    Signal<> changed;                 // after each of these, and after each move
    Signal<> ended;                   // won or lost
    void Forget(const QObject* host); // it hears none of them any more

private:
    void BeginGroup(int index);
    int ItemsLeftInGroup() const;
    QList<int> ItemsOn(int tile) const;                     // also what lies on those that lie on it
    std::vector<QList<int>> RefreshExistItemsDepth() const; // all outside the tray by depth, the free ones first

    // Tray and stacks
    const QString& FaceInTray(int place) const { return m_tiles[mCollectingItems_[place]].mFaceTypeStr_; }
    int TakeFromStack(int tile);     // which one it lay on; -1: in the pile
    int PutIntoTray(int tile);       // its place there, to the right of its like
    QList<int> Eliminate(int place); // the three from there on
    QList<int> DrawFromTray() const; // up to three tiles, by chance, from the left
    void PutAside(const QList<int>& tiles);

    struct News {
        QList<int> eliminated;
        int place = 0;
        bool isShuffled = false, isNewGroup = false;
    };
    void Tell(const News& news); // once all is done

    // Faces: Manager_MatchGameFaces.cpp, ...Depth.cpp, ...DeadEnd.cpp. They know nothing of ice, which follows them.
    void InitMatchItemFaceStorge();     // three of each kind in turns
    void InitGroupItemsFace();          // to all tiles but those that get theirs late
    void SetDelayedFace(int tile);      // to one of these
    bool AreHalfOfTheFreeAlike() const; // then a pile begins with nothing to think about
    bool ChangeExistItemsFace();        // to all that don't lie in the tray. False: all would keep theirs
    QList<int> TilesFromTheTop() const; // all outside the tray, equally high ones by chance
    QStringList FacesLeft() const;      // not dealt yet
    QString TakeFace(QString face);     // one of them
    void DoLayoutCheckDeadEndLogic(const std::optional<MatchCurve>& digging); // how deep, as a level says it
    void DealByDepth();
    class FaceAnalysis;
    QString GetARandomFaceFromStorgAndRemoveIt(const FaceAnalysis& analysis, int tile, double closeness);
    static double TimeOf(int step, int count) { return count > 1 ? double(step) / (count - 1) : 0; }

    // Ice: Manager_MatchGameIce.cpp
    void ChooseIceFace();          // of a pile that has just been dealt
    void DealIceItems();           // to all tiles of that face, also after a shuffle
    void AddIceItem(int tile);     // if it has that face
    void DoIceItemLogic(int tile); // this one was tapped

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
        int stack; // of what was put aside; -1: it lay in the pile
    };
    QList<Collected> mHistoryStack_;
    bool m_isWon = false, m_isLost = false;
    QList<int> m_toPutAside;
    double m_playTime = 0;

    QMap<QString, int> mMatchItemFaceStorge_; // how many of each face aren't dealt yet

    QString mIceFaceType_;
    int mIceFaceMaxCount_ = 0, mIceFaceCount_ = 0;
    QList<int> m_iceToDeal; // how much is left of each
};

}
