// How far the player has come on the main line: the level, its open orders, the stars and the chests. One call does all
// that an order, a level's end or a chest takes and gives, and its answer says what there is to show:
//
//   if (const auto delivered = TaskGoalsManager::Instance().CompleteTask(id))
//       fly(delivered->items, delivered->rewards);
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Signal.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/MergeItemData.h"
#include "game/shell/GameManager.h"

struct MergeChapterRewardDefinition;
struct MergeStarRewardDefinition;
class TaskGoalsDefinition;

class TaskGoalsManager : public BoardOrders {
public:
    static TaskGoalsManager& Instance();

    void LoadData(); // once the tables are there; a new player begins

    int curLevelIndex() const; // that is played, from 1
    int PlayerMaxLevel() const { return m_maxLevel; }
    bool IsCompleteAllChapter() const { return m_state.IsCompleteAllChapter; } // up to the last level that there is
    int YellowStarNum() const { return m_state.YellowStarNum; }
    const QStringList& leftTaskIdList() const { return m_state.leftTaskIdList; } // the open orders
    const QStringList& ReturnSortTask(); // the same; from now on those first that can be served, then the begun ones
    bool HasTaskCanClaim() const;        // an open order has found one of its items
    const TaskGoalsDefinition* ReadyOrder() const; // the first that can be served; null: none
    QStringList GetLackTaskItemList() const;       // what open orders lack, once for each of them
    QStringList Guests() const;                    // the pictures of all who ask for something in this level

    std::optional<Delivered> CompleteTask(QString taskId); // none: it isn't open, or lacks something
    std::optional<Delivered> CompleteTask(MergeLevelType, const QString& id) override { return CompleteTask(id); }

    // The reward is shown, twice as much if it was doubled, and the next level begins.
    bool CanCompleteLevel() const;
    bool CompleteLevel(const RewardPopup& popup = {}); // false: it can't
    Signal<int> levelCompleted, changeLevelAction;     // the old level, the new one

    void TrackLevelStart(); // once for each level, when its board opens

    // The chests that are next. Null: all are open.
    const MergeStarRewardDefinition* StarChest() const;
    const MergeChapterRewardDefinition* LevelChest() const;
    bool CanOpenStarChest() const;
    bool CanOpenLevelChest() const;
    std::optional<Rewards> OpenStarChest(); // what was in it; none: it can't
    std::optional<Rewards> OpenLevelChest();

    // For the cloud copy, which has the last opened chests beside the block of the rest.
    Saved<int> StarRewardLastGotID { "StarRewardLastGotID" }, ChapterRewardLastGotId { "ChapterRewardLastGotId" };
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

    bool Serves(MergeLevelType type) const override { return type == MergeLevelType::mainLine; }
    QList<BoardOrder> Open(MergeLevelType type) const override;
    void ShowPanel(MergeLevelType type) override;

private:
    struct State {
        int curLevelIndex = 0; // 0: not known
        QString finalTaskId;
        int YellowStarNum = 0;
        bool IsCompleteAllChapter = false;
        QStringList leftTaskIdList;

        void Members(auto& member)
        {
            member("curLevelIndex", curLevelIndex);
            member("finalTaskId", finalTaskId);
            member("YellowStarNum", YellowStarNum);
            member("IsCompleteAllChapter", IsCompleteAllChapter);
            member("leftTaskIdList", leftTaskIdList);
        }
    };

    void InitData();
    void AddTaskToList();
    void FitToTable();
    void ChangeToNextLevel();
    QString LevelEvent(const char* moment) const;
    void SaveData();

    State m_state;
    int m_maxLevel = 0;
    Saved<QString> TaskABTestTag { "TaskABTest" }; // the player's group, if it has orders of its own
};
