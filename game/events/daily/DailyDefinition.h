// What the day's event asks for on its board: the rows of the table "MergeDailyEvent".
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"

struct DailyDefinition {
    static void LoadDailyDefinitions();
    static const DailyDefinition* Find(MergeLevelType type); // null: there is none
    static QString TitleOf(MergeLevelType type);             // in the player's language
    static QString HostOf(MergeLevelType type);              // a picture of who keeps its board and its stall
    static QString DescriptionOf(MergeLevelType type);       // a key of the texts

    MergeLevelType type = MergeLevelType::none;
    Rewards AmiMergeItems; // they must lie on the board
    MergeRewardItem Score; // or so many hearts were gathered
    bool CountsScore() const { return Score.IsValidReward(); }
    QString pictureName, characterPic, textTitle;
};
