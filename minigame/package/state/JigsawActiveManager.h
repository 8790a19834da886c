// The jigsaw around the tile game. A turn has three pictures, played one after the other, of 25 pieces each; a piece is a
// level, drawn from the easy or the hard ones. Finished pictures go into the collection. GameSaver keeps all of it.
#pragma once
#include "base/GameTable.h"
#include "engine/wiring/Single.h"
#include "minigame/package/levels/GlobalGameConfig.h"
#include "minigame/package/levels/MatchLevelConfig.h"

namespace Match {

struct JigsawGroupInfo { // a picture of the turn
    QString BGid;
    QMap<int, bool> JigsawItemLockDic; // by piece; true: still to be won
    QMap<int, int> GameLevelIndex;     // by piece
    int CompleteCount() const { return int(JigsawItemLockDic.values().count(false)); }
    bool IsAllComplete() const { return !JigsawItemLockDic.isEmpty() && !JigsawItemLockDic.values().contains(true); }
};

struct JigsawCollectInfo { // a finished one
    QString DateTime;      // of the last time: "2024/3/7"
    int Count = 0;
    bool isNew = false;
};

class JigsawActiveManager {
public:
    static JigsawActiveManager& Instance();
    static constexpr int width = 5, height = 5, pieces = width * height, pictures = 3;

    enum ActiveType { normal, remote }; // a turn a week from Friday on, or as "match_active" says
    ActiveType mType = remote;

    // ---- The turn
    bool ChickActive_Jigsaw(); // is there one? Looks for it, if not. One whose time is up runs on until the next start
    void StartJigsawActive();
    QDateTime GetNowTurnOverTime() const { return JigsawEndTime; } // by the server's clock
    const JigsawActiveGroupConfig* Group() const;                  // what it is about; null: there is none
    QStringList GetFaceIconList() const;                           // its own tiles

    // ---- Its pictures and pieces
    const QMap<int, JigsawGroupInfo>& NowActiveJigsaw() const { return m_pictures; }
    int GameGroupIndex() const;                             // the picture that is played; 3: all are finished
    int GameCompleteIndex() const;                          // its pieces that are won
    bool CanStartGame(int groupIndex, int itemIndex) const; // still to be won
    JigsawDifficulty GetGameDifficulty(int groupIndex, int itemIndex) const;
    int GetGameLevelIndex(int groupIndex, int itemIndex) const;
    std::shared_ptr<const MatchLevelConfig> LevelOf(int groupIndex, int itemIndex) const; // null: it is missing

    int _GameItemIndex = -1;      // the piece whose level is played
    bool DoCompleteLevelAction(); // it is won, and saved. False: it was already, or belongs to a turn that is over
    bool HasUnlockActive = false; // a won one waits to be shown:
    int UnlockIndex = -1, UnlockGroup = -1;

    // ---- The collection, by picture
    const QMap<QString, JigsawCollectInfo>& CollectionGetTimeDict() const { return m_collection; }
    int CollectedOf(const JigsawCollectGroupConfig& group) const; // how many of its pictures
    void SetSeen(const QString& picture);                         // it isn't new any more

private:
    friend struct SavedRecord; // GameSaver.cpp reads and writes it
    struct Turn {
        QDateTime start, end;
        const JigsawActiveGroupConfig* group = nullptr; // null: this version doesn't know it
    };
    std::optional<Turn> RemoteTurn();
    std::optional<Turn> WeeklyTurn() const; // where mType is `normal`, which nothing sets
    bool IsOf(const Turn& turn, const QDateTime& start) const;

    bool IsActive = false;
    QString m_schedule; // "match_active", as it was last read
    GameTable remoteDataList;

    QMap<int, JigsawGroupInfo> m_pictures, m_lastPictures; // of this turn, and of the one that it replaced
    QMap<QString, JigsawCollectInfo> m_collection;
    QDateTime JigsawStartTime, JigsawEndTime, m_lastStart;
    int ActiveOpenCount = 0;   // weekly turns without a special group so far
    int NowActiveIndex = 0;    // the group of the last one
    int HasCollectedCount = 0; // of an older game
};

}
