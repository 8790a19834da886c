/*
 * Opens a festival with some progress already made and checks the room for the title and the way
 * to each festival, not just the one that is on. The panel stays open until both lists are
 * checked.
 */
#include "game/seasons/boards/FestivalSystem.h"
#include "game/seasons/branch/UIPanelData_BranchTask.h"
#include "game/seasons/festival/UIPanelData_FestivalRedeem.h"
#include "tests/app/tours/Languages.h"

TEST_P(Languages, HaveRoomAtAFestival)
{
    constexpr auto board = MergeLevelType::halloween;
    // The date and the saved progress are set before InitSystem, which then starts from both; the
    // panel opens only after that.
    setClocks("2027-10-25T10:00:00Z");
    FestivalSystem::Instance().SetSaveDataFromFirestore(Json::parse(
        R"({"halloween":{"score":60,"gemBuy":false,"taskIds":["1_1_1","1_2_1"],"claimIndexs":[10],"gemClaimIndexs":[]}})"));
    FestivalSystem::Instance().InitSystem();
    panels().ShowUI(UIPanelData_FestivalRedeem(board));
    look("festival-house");
    QStringList titles, ways;
    for (const auto festival : FestivalSystem::All()) {
        titles << FestivalSystem::Instance().Title(festival);
        ways << "Obj/Fair/To_" + GetName(festival);
    }
    expectRoomForEach(titles);
    expectRoomForEach(ways);
    close();
    show(UIPanelData_BranchTask(board));
}
