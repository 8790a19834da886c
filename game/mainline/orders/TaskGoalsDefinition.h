// The orders of the main line: rows of the table "Goals_Main", which the build makes from content/orders.txt. Each
// level has orders, and a final entry with the reward for the level. Levels with the same picture are a chapter.
//
//   for (const QString& id : TaskLevelData::Find(7)->taskIdList)
//       show(TaskGoalsDefinition::Find(id)->needItemList);
#pragma once
#include "game/items/MergeRewardItem.h"
#include <QStringList>

class TableRow;

class TaskGoalsDefinition {
public:
    static void Init();                                            // reads the table of the player's group
    static bool ChangeABTestDefinition(const QString& testID);     // "A" or "B"; false: there is no such table
    static const TaskGoalsDefinition* Find(const QString& taskId); // null: there is none
    explicit TaskGoalsDefinition(const TableRow& row);

    QString taskId; // "7_2", "7_final"
    int levelIndex = 0;
    Rewards needItemList, rewardItemList;
    QString PictureName, CharacterPic; // who asks: a figure and a portrait
    QString Text;                      // what they say; in a final entry, the chapter's title
    QList<int> UnLockAreaIndexList;    // the pieces of the chapter's picture that this entry uncovers
    Rewards ChapterRewardList;
    QString previewChapterPic;

    // What the order pays. A reward "Con_2" stands for some producer of level 2: the first call chooses which, and that
    // one stays until the order is delivered.
    Rewards GetMyReward() const;
    static void RemoveTaskRandomReward(const QString& taskId);
};

struct TaskLevelData {
    static const TaskLevelData* Find(int level); // null: there is none
    QStringList taskIdList;                      // without the final entry
    QString finalTaskId;
};

struct ChapterData {
    static const QList<ChapterData>& All(); // by number; 0 is the picture that every player begins with
    QString picture;                        // also the name of the home page's background
    QString title;
    QStringList taskIdList; // the final entries of the chapter's levels
    int minLevel = 0, maxLevel = 0;
};
