// The jigsaw around the tile game. A turn has three pictures, played one after the other, of 25 pieces each; a piece is a
// level, drawn from the easy or the hard ones. Finished pictures go into the collection. GameSaver keeps all of it.
#pragma once
#include "base/GameTable.h"
#include "engine/wiring/Single.h"
#include "minigame/package/levels/GlobalGameConfig.h"
#include "minigame/package/levels/MatchLevelConfig.h"

namespace Match {

struct JigsawGroupInfo { // one of the turn's pictures
    QString BGid;
    QMap<int, bool> JigsawItemLockDic; // by piece; true: the player has yet to win it
    QMap<int, int> GameLevelIndex;     // by piece, the number of its level
    int CompleteCount() const { return int(JigsawItemLockDic.values().count(false)); }
    bool IsAllComplete() const { return !JigsawItemLockDic.isEmpty() && !JigsawItemLockDic.values().contains(true); }
};

struct JigsawCollectInfo { // a finished picture
    QString DateTime;      // when the picture was last finished: "2024/3/7"
    int Count = 0;
    bool isNew = false;
};

class JigsawActiveManager {
public:
    static JigsawActiveManager& Instance();
    static constexpr int width = 5, height = 5, pieces = width * height, pictures = 3;

    enum ActiveType { normal, remote }; // normal: a turn a week, from Friday on; remote: as "match_active" says
    ActiveType mType = remote;

    // ---- The turn
    // True: a turn is on. If none is, looks for one. A turn whose time is up runs on until the game is next started.
    bool ChickActive_Jigsaw();
    void StartJigsawActive();
    QDateTime GetNowTurnOverTime() const { return JigsawEndTime; } // by the server's clock
    const JigsawActiveGroupConfig* Group() const;                  // the turn's theme; null: there is none
    QStringList GetFaceIconList() const;                           // faces of tiles that only this theme has

    // ---- The turn's pictures and pieces
    const QMap<int, JigsawGroupInfo>& NowActiveJigsaw() const { return m_pictures; }
    int GameGroupIndex() const;                             // the picture that is played; 3: all are finished
    int GameCompleteIndex() const;                          // pieces won of that picture
    bool CanStartGame(int groupIndex, int itemIndex) const; // true: the piece has yet to be won
    JigsawDifficulty GetGameDifficulty(int groupIndex, int itemIndex) const;
    int GetGameLevelIndex(int groupIndex, int itemIndex) const;
    std::shared_ptr<const MatchLevelConfig> LevelOf(int groupIndex, int itemIndex) const; // null: the level is missing

    int _GameItemIndex = -1; // the piece whose level is played
    // The piece is won, and saved. False: it was won before, or belongs to a turn that is over.
    bool DoCompleteLevelAction();
    // A piece was won, and the easel has yet to show it: UnlockIndex in picture UnlockGroup.
    bool HasUnlockActive = false;
    int UnlockIndex = -1, UnlockGroup = -1;

    // ---- The collection, by picture
    const QMap<QString, JigsawCollectInfo>& CollectionGetTimeDict() const { return m_collection; }
    int CollectedOf(const JigsawCollectGroupConfig& group) const; // how many of the page's pictures the player has
    void SetSeen(const QString& picture); // the player has looked at the picture: it isn't new any more

private:
    friend struct SavedRecord; // in GameSaver.cpp: reads and writes the fields below
    struct Turn {
        QDateTime start, end;
        const JigsawActiveGroupConfig* group = nullptr; // null: this version doesn't know the theme
    };
    std::optional<Turn> RemoteTurn();
    std::optional<Turn> WeeklyTurn() const; // used if mType is `normal`, which nothing sets
    bool IsOf(const Turn& turn, const QDateTime& start) const;

    bool IsActive = false;
    QString m_schedule; // "match_active", as it was last read
    GameTable remoteDataList;

    QMap<int, JigsawGroupInfo> m_pictures, m_lastPictures; // of this turn, and of the turn before
    QMap<QString, JigsawCollectInfo> m_collection;
    QDateTime JigsawStartTime, JigsawEndTime, m_lastStart;
    int ActiveOpenCount = 0;   // weekly turns without a special group so far
    int NowActiveIndex = 0;    // the theme of the last weekly turn
    int HasCollectedCount = 0; // unused, kept from older games
};

}
