// How far the player has come on the main line: the level, its open orders, the stars and the chests. One call does all
// that an order, a level's end or a chest takes and gives. Its answer says what to show:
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

    void LoadData(); // called once the tables are loaded; for a new player, the first level begins

    int curLevelIndex() const; // the level that is played, from 1
    int PlayerMaxLevel() const { return m_maxLevel; }
    bool IsCompleteAllChapter() const { return m_state.IsCompleteAllChapter; } // all levels that there are
    int YellowStarNum() const { return m_state.YellowStarNum; }
    const QStringList& leftTaskIdList() const { return m_state.leftTaskIdList; } // the open orders
    const QStringList& ReturnSortTask(); // sorts the open orders: those that can be served, those begun, the rest
    bool HasTaskCanClaim() const;        // an open order has all of one item that it wants
    const TaskGoalsDefinition* ReadyOrder() const; // the first order that can be served; null: none
    QStringList GetLackTaskItemList() const;       // items that open orders lack, once for each order that lacks them
    QStringList Guests() const;                    // pictures of all who ask for something in this level

    std::optional<Delivered> CompleteTask(QString taskId); // no value: the order isn't open, or lacks something
    std::optional<Delivered> CompleteTask(MergeLevelType, const QString& id) override { return CompleteTask(id); }

    // Gives the level's reward, twice as much after an advert, and begins the next level.
    bool CanCompleteLevel() const;
    bool CompleteLevel(const RewardPopup& popup = {}); // false: the level isn't finished
    Signal<int> levelCompleted, changeLevelAction;     // raised with the finished level, and with the new one

    void TrackLevelStart(); // reports each level once, when its board opens

    // The next chests. Null: all are open.
    const MergeStarRewardDefinition* StarChest() const;
    const MergeChapterRewardDefinition* LevelChest() const;
    bool CanOpenStarChest() const;
    bool CanOpenLevelChest() const;
    std::optional<Rewards> OpenStarChest(); // what was in the chest; no value: it can't be opened yet
    std::optional<Rewards> OpenLevelChest();

    // The cloud copy keeps the last opened chests apart from the rest.
    Saved<int> StarRewardLastGotID { "StarRewardLastGotID" }, ChapterRewardLastGotId { "ChapterRewardLastGotId" };
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

    bool Serves(MergeLevelType type) const override { return type == MergeLevelType::mainLine; }
    QList<BoardOrder> Open(MergeLevelType type) const override;
    void ShowPanel(MergeLevelType type) override;

private:
    struct State {
        int curLevelIndex = 0; // 0: unknown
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
    Saved<QString> TaskABTestTag { "TaskABTest" }; // the player's group, if it has its own table of orders
};
