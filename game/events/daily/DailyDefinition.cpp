/*
 * Keeps the table's rows as one definition for each board, in a single map that the loader fills
 * and Find() reads. The texts and pictures go through Find() and come back empty for a board
 * without a row.
 */
#include "game/events/daily/DailyDefinition.h"
#include "base/GameConfig.h"
#include "base/Localization.h"
#include "engine/wiring/Single.h"
#include "game/board/model/BoardOrders.h"
#include "game/items/RewardText.h"

struct DailyBoards : std::map<MergeLevelType, DailyDefinition> {};

const DailyDefinition* DailyDefinition::Find(MergeLevelType type)
{
    const auto& boards = single<DailyBoards>();
    const auto found = boards.find(type);
    return found == boards.end() ? nullptr : &found->second;
}

QString DailyDefinition::TitleOf(MergeLevelType type)
{
    const auto* event = Find(type);
    return event ? Localization::Translate(event->textTitle) : QString();
}

QString DailyDefinition::HostOf(MergeLevelType type)
{
    const auto* event = Find(type);
    return event ? BoardOrder::FigureOf(event->pictureName) : QString();
}

QString DailyDefinition::DescriptionOf(MergeLevelType type)
{
    // Cuts the first five letters off the name, so "daily3" gives "Obj/Notice/DailyEvent3/Text".
    return QString("Obj/Notice/DailyEvent%1/Text").arg(GetName(type).mid(5)); // "daily3"
}

void DailyDefinition::LoadDailyDefinitions()
{
    // Empties the map before it is filled again, so pointers that Find() gave out earlier don't
    // outlive a reload.
    auto& boards = single<DailyBoards>() = {};
    for (const TableRow row : GameConfig::GetTable("MergeDailyEvent")) {
        const auto type = GetLevelType(row.Text("ActivityType"));
        if (!type)
            continue;
        auto& board = boards[*type]; // two rows for a board add up
        board.type = *type;
        board.AmiMergeItems << BoardOrder::Servable(*type, RewardText::ParseList(row.Text("Aims")));
        // Unlike the aims, scores aren't summed: a later row with a score replaces the earlier
        // one.
        if (const auto score = RewardText::TryParseMergeRewardItem(row.Text("Score")))
            board.Score = *score;
        row.Read("Picture Name", board.pictureName);
        row.Read("CharacterPic", board.characterPic);
        row.Read("TextTitle", board.textTitle);
    }
}
