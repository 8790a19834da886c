// Andrew's oven beside the orders.
#include "game/mainline/screen/BoardEntry.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "game/seasons/quick/UI_TopRotateMergeItem.h"
#include "tests/support/Mainline.h"

struct BeltEntry : MainlineTest {
    BeltEntry() { enter(RotateMergeManager::GetOpenLv()); }
    void enter(int level)
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", level }, { "keptOpen", "" } });
        restartGame();
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(2);
    }
    static void win()
    {
        const auto run = RotateMergeManager::Instance().Begin();
        while (const auto* dish = run->goalItemDef())
            run->Deliver(put({ 1, 1 }, dish->PrefabName));
    }
    static QString card() // what Andrew's card says; "-": there is no card
    {
        const auto* card = findItem<UI_TopRotateMergeItem>(stage().canvas, "UI_TopRotateMergeItem");
        return !card ? "-" : card->property("rests").toBool() ? card->clockItem->text() : "open";
    }
};

TEST_F(BeltEntry, OpensAtItsLevelAndAgainAtMidnightByTheServersClock)
{
    EXPECT_EQ(card(), "open");
    enter(RotateMergeManager::GetOpenLv() - 1);
    EXPECT_EQ(card(), "-");

    clocks().server.set(timeFrom("2026-12-01T23:58:00Z").toMSecsSinceEpoch());
    clocks().device.set(timeFrom("2026-12-03T10:00:00Z").toMSecsSinceEpoch());
    enter(RotateMergeManager::GetOpenLv());
    win();
    enter(RotateMergeManager::GetOpenLv());
    EXPECT_TRUE(card().startsWith("1m")) << card().toStdString();
    picture("belt-rests");
    clocks().server.set(timeFrom("2026-12-01T23:59:58Z").toMSecsSinceEpoch());
    run(1);
    EXPECT_NE(card(), "open");
    run(3);
    EXPECT_EQ(card(), "open");
    picture("belt-open");
}
