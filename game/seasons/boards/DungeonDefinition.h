// The expeditions: what each asks for, what it gives, from which level of the town on, and its texts. From the table
// "MergeDungeonSummary", in which each has a row for every state.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include <QMap>

enum class DungeonState { none, locked, unlock, finished };

struct DungeonDefinition {
    static void LoadDungeonDefinitions();
    static const QList<DungeonDefinition>& All();
    static const DungeonDefinition* Find(MergeLevelType board); // null: there is none

    struct Face { // an expedition in one of its states; keys of the texts
        QString background, photo, title, description;
    };

    MergeLevelType type = MergeLevelType::none;
    int unlockChapter = 0;
    Rewards AmiMergeItems, Score; // what the expedition asks for: some items, or so many hearts
    Rewards ItemRewardList;
    QMap<DungeonState, Face> faces;
    QString taskDescription;
};
