// The orders of the main line: rows of the table "Goals_Main", which the build makes from content/orders.txt. Each level has
// some, and a final entry whose reward ends it. Levels with the same picture are a chapter.
//
//   for (const QString& id : TaskLevelData::Find(7)->taskIdList)
//       show(TaskGoalsDefinition::Find(id)->needItemList);
#pragma once
#include "game/items/MergeRewardItem.h"
#include <QStringList>

class TableRow;

class TaskGoalsDefinition {
public:
    static void Init();                                        // the player's group may have a table of its own
    static bool ChangeABTestDefinition(const QString& testID); // "A" or "B"; false: it has none, and nothing changes
    static const TaskGoalsDefinition* Find(const QString& taskId); // null: there is none
    explicit TaskGoalsDefinition(const TableRow& row);

    QString taskId; // "7_2", "7_final"
    int levelIndex = 0;
    Rewards needItemList, rewardItemList;
    QString PictureName, CharacterPic; // who asks: a figure and a portrait
    QString Text;                      // what they say; of a final entry: the chapter's title
    QList<int> UnLockAreaIndexList;    // the pieces of the chapter's picture that it uncovers
    Rewards ChapterRewardList;
    QString previewChapterPic;

    // What it pays. A reward "Con_2" is a producer of level 2, which is chosen when it is first asked for and stays so until
    // the order is delivered.
    Rewards GetMyReward() const;
    static void RemoveTaskRandomReward(const QString& taskId);
};

struct TaskLevelData {
    static const TaskLevelData* Find(int level); // null: there is none
    QStringList taskIdList;                      // without the final one
    QString finalTaskId;
};

struct ChapterData {
    static const QList<ChapterData>& All(); // by their numbers; 0 is the picture that everybody begins with
    QString picture;                        // also the home page's background by that name
    QString title;
    QStringList taskIdList; // the final entries of its levels
    int minLevel = 0, maxLevel = 0;
};
