/*
 * Visits the season's track, the boards of the fair and the expeditions. Where a panel shows one
 * text of many, the tour opens it once and then has the room checked for each of the others by its
 * key, instead of opening the panel again. This only works while the panel is still open, so the
 * closing comes after these checks.
 */
#include "game/events/daily/UIPanelData_DungeonTask.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/DungeonDefinition.h"
#include "game/seasons/branch/UIPanelData_BranchRedeem.h"
#include "game/seasons/branch/UIPanel_ActiveReward.h"
#include "tests/app/tours/Languages.h"

TEST_P(Languages, HaveRoomOnTheTrackOfASeason)
{
    auto& season = BranchSystem::Instance();
    const auto board = season.Board();
    // The points come before the panel opens, so that it shows a track with some progress.
    season.AddScore(board, 100);
    panels().ShowUI(UIPanelData_BranchRedeem(board));
    look("season-track");
    for (const char* text : { "Obj/Fair/To_branch_SpurLine%1", "Obj/SpurLine/SpurLine%1Title" }) {
        QStringList keys;
        // The numbers 4 to 8 take the place of %1, as in Obj/SpurLine/SpurLine4Title, which makes
        // five keys for each of the two patterns.
        for (int number = 4; number <= 8; ++number)
            keys << QString(text).arg(number);
        expectRoomForEach(keys);
    }
    close();
    show(UIPanel_ActiveRewardData(board));
}

TEST_P(Languages, HaveRoomOverTheBoardsOfTheFair)
{
    comeBack("2027-10-25T10:00:00Z"); // in the middle of Pumpkin Night
    // The season's board is asked for after the clock has moved, so it is the one for that date
    // and not for the day on which the tour began.
    for (const auto board : { BranchSystem::Instance().Board(), MergeLevelType::halloween }) {
        does("open " + GetName(board));
        look("board-" + GetName(board), 4);
        panels().HideMergeUIAndShowMain();
        run(4);
        close(); // popups that have opened by themselves
    }
}

TEST_P(Languages, HaveRoomForTheStoryOfEachExpedition)
{
    panels().ShowUI(UIPanelData_DungeonTask(MergeLevelType::dungeon1));
    look("expedition");
    QStringList titles, stories;
    // An expedition's title comes from its face in the unlock state. Titles and stories go into
    // lists of their own, as each list is checked against the panel separately.
    for (const auto& expedition : DungeonDefinition::All()) {
        titles << expedition.faces[DungeonState::unlock].title;
        stories << expedition.taskDescription;
    }
    expectRoomForEach(titles);
    expectRoomForEach(stories);
    close();
}
