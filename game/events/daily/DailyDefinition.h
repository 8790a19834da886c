// What the day's event asks for on its board: the rows of the table "MergeDailyEvent".
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"

struct DailyDefinition {
    static void LoadDailyDefinitions();
    static const DailyDefinition* Find(MergeLevelType type); // null: there is none
    static QString TitleOf(MergeLevelType type);             // in the player's language
    static QString HostOf(MergeLevelType type);              // picture of who keeps the board and the stall
    static QString DescriptionOf(MergeLevelType type);       // a key of the texts

    MergeLevelType type = MergeLevelType::none;
    Rewards AmiMergeItems; // these must lie on the board
    MergeRewardItem Score; // so many hearts must be gathered, in place of items
    bool CountsScore() const { return Score.IsValidReward(); }
    QString pictureName, characterPic, textTitle;
};
