/*
 * These tests follow an item through the book: not found, found with a gift waiting (Unlock), and
 * gift taken (Discovered). BookTest works on the save system alone, with kills and damaged records
 * in between, and OpenVolume does the same through the panel with real clicks. Gems and coins are
 * compared before and after, since each gift may be paid only once.
 */
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/menu/book/MergeItemBookType.h"
#include "game/menu/book/UIPanelData_Collection.h"
#include "game/menu/book/UIPanel_Collection.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Boards.h"
#include "ui/panels/UISystem.h"

using enum MergeItemDiscoveryState;

struct BookTest : BoardTest {
    static BookSaveSystem& book() { return BookSaveSystem::Instance(); }
    static int gems() { return Currencies::Instance().Gems(); }
    // Items without a bookType aren't in the book and are left out.
    static int gifts() // items whose gift can be opened
    {
        int count = 0;
        for (const auto* item : MergeItemDefinition::All())
            count += !item->bookType.isEmpty() && book().State(item->PrefabName) == Unlock;
        return count;
    }
    // A single frame is enough for changes to be saved. A kill before it loses them.
    void land() { run(1 / 60.); }
};

TEST_F(BookTest, AFindIsPaidOnceWhateverIsKilled)
{
    EXPECT_FALSE(book().OpenGift("Lamp_7", {})) << "it hasn't been found";
    EXPECT_FALSE(book().TryNewDiscoveryItem("NoSuchItem"));
    EXPECT_TRUE(book().TryNewDiscoveryItem("Lamp_7"));
    EXPECT_FALSE(book().TryNewDiscoveryItem("Lamp_7"));
    // The find itself has to be saved here. That's why the gift can be opened again after the
    // first kill.
    land();
    const int before = gems(), gift = MergeItemDefinition::Find("Lamp_7")->BookUnlockReward.num;

    EXPECT_TRUE(book().OpenGift("Lamp_7", {}));
    restartGame(&SavedGameTest::kill); // killed in the same frame: neither the opened gift nor its gems were saved
    EXPECT_EQ(gems(), before);
    EXPECT_TRUE(book().OpenGift("Lamp_7", {}));
    land();
    restartGame(&SavedGameTest::kill);
    EXPECT_EQ(gems(), before + gift);
    EXPECT_FALSE(book().OpenGift("Lamp_7", {}));
    EXPECT_FALSE(book().TryNewDiscoveryItem("Lamp_7"));
    EXPECT_EQ(gems(), before + gift);
}

TEST_F(BookTest, ADamagedRecordCostsNoOther)
{
    const struct {
        const char *item, *text;
        MergeItemDiscoveryState state;
    } records[] {
        { "Lamp_1", R"({"prefab":"Lamp_1","state":"unlock"})", Unlock },
        { "Lamp_2", R"({"prefab":"Lamp_2","state":"discovered"})", Discovered },
        { "Lamp_3", R"({"prefab":"Lamp_3","state":"undiscovered"})", Undiscovered },
        { "Lamp_4", R"({"prefab":"Lamp_4","state":"unlo)", Unlock },
        { "Lamp_5", R"({"prefab":"Lamp_5","state":"disc)", Discovered },
        { "Lamp_6", R"({"pref)", Discovered },
        { "Lamp_7", R"({"prefab":"Lamp_7","state":"unlock"})", Unlock },
    };
    for (const auto& record : records)
        SaveUtils::SetString(QString("BookMap_") + record.item, record.text);
    for (int start = 0; start < 2; ++start) {
        restartGame();
        for (const auto& record : records)
            EXPECT_EQ(book().State(record.item), record.state) << record.item;
        // removeIf also takes the lines out of the log, so the second start is counted afresh. The
        // first one reports Lamp_4, Lamp_5 and Lamp_6; by then they are repaired, and the second
        // reports nothing.
        EXPECT_EQ(logged.removeIf([](auto& line) { return line.contains("can't read"); }), start ? 0 : 3);
    }
    EXPECT_EQ(SaveUtils::GetString("BookMap_Lamp_5_damaged"), records[4].text);
}

// Who has played for weeks finds much in the new book, and a few gifts.
TEST_F(BookTest, SomebodyWhoHasPlayedBeforeFindsWhatWasThere)
{
    EXPECT_EQ(gifts(), 0) << "a new player has had nothing";
    // A save from before the book: level 12 with one order left, and no record of any find. What
    // was found has to be worked out from the orders served and from the board.
    SaveUtils::SetString("GoalsTask", R"({"curLevelIndex":12,"finalTaskId":"12_final","leftTaskIdList":["12_1"]})");
    put({ 4, 4 }, "Lamp_6");
    put({ 4, 5 }, "Lamp_2");
    land();
    restartGame();
    EXPECT_EQ(book().State("Lamp_7"), Undiscovered);
    // Only the highest Lamp brings a gift. Those below it count as found with the gift taken, even
    // Lamp_2, which lies on the board itself.
    EXPECT_EQ(book().State("Lamp_6"), Unlock);
    EXPECT_EQ(book().State("Desserts_6"), Unlock) << "delivered in this level";
    for (const char* known : { "Lamp_1", "Lamp_2", "Lamp_5", "Desserts_3", "Drinks_2" })
        EXPECT_EQ(book().State(known), Discovered) << known;
    // Between 4 and 14 gifts are fine: enough to please, but not one for each old find.
    EXPECT_GT(gifts(), 3);
    EXPECT_LT(gifts(), 15);
    const int count = gifts();
    restartGame();
    // The next start must not work it all out again and hand out new gifts.
    EXPECT_EQ(gifts(), count);
}

TEST_F(BookTest, WhatLiesFreeAtTheFirstVisitIsFound)
{
    MergeLevelManager::Instance().TryNewDiscoveryItemByEnterNewDungeon();
    EXPECT_EQ(book().State("Blender_4"), Unlock);
    EXPECT_EQ(book().State("Drawer_2"), Undiscovered) << "it is still in its box";

    auto& boards = MergeLevelManager::Instance();
    // Saves all boards, even those where nobody has been.
    boards.SetSaveDataFromFirestore(boards.GetSaveDataToFirestore(1));
    land();
    boards.ChangeMergeLevelByLevelType(MergeLevelType::dungeon1);
    // The board now has a save although nobody has been there, so a save alone doesn't tell that
    // the first visit is over. The free items must be found all the same.
    ASSERT_TRUE(board().IsSaved());
    boards.TryNewDiscoveryItemByEnterNewDungeon();
    EXPECT_EQ(book().State("DiggerHedgehog_1"), Unlock);
}

TEST_F(BookTest, EveryVolumeHasNameCoverAndGifts)
{
    QString shelves;
    for (const auto& shelf : MergeItemBookType::All()) {
        shelves += shelf.id;
        for (const auto& volume : shelf.groups) {
            // A volume without a text is called "name" and its id, as "name2_13" below, so this
            // catches missing names.
            EXPECT_FALSE(volume.Name().contains('/') || volume.Name().startsWith("name"))
                << volume.Name().toStdString();
            EXPECT_TRUE(MergeItemDefinition::Find(volume.Icon())) << volume.Icon().toStdString();
            // The addresses are compared: FindGroup has to return the entry of the table itself,
            // not a copy.
            EXPECT_EQ(MergeItemBookType::FindGroup(volume.id), &volume);
        }
    }
    EXPECT_EQ(shelves, "12345");
    for (const auto* item : MergeItemDefinition::All())
        EXPECT_TRUE(item->bookType.isEmpty() || item->BookUnlockReward.IsValidReward())
            << item->PrefabName.toStdString();

    EXPECT_EQ(MergeItemBookType::FindGroup("1_12")->Name(), "Town Book 12");
    EXPECT_EQ(MergeItemBookType::FindGroup("2_6")->Name(), "Lost Recipes");
    EXPECT_EQ(MergeItemBookType::FindGroup("1_1")->Icon(), "Blender_10");
    EXPECT_EQ((BookGroup { "2_13" }.Name()), "name2_13");

    const auto* volume = MergeItemBookType::FindGroup("1_2");
    for (const char* found : { "Lamp_1", "Lamp_2" })
        book().TryNewDiscoveryItem(found);
    book().OpenGift("Lamp_1", {});
    // Opening a gift doesn't change how many are found. Lamp_1 is taken and Lamp_2 still waits, so
    // both count, and one gift is left.
    EXPECT_EQ(volume->Count().found, 2);
    EXPECT_EQ(volume->Count().all, 23);
    EXPECT_TRUE(volume->Count().hasGift);
    EXPECT_TRUE(MergeItemBookType::HasGift());
    book().OpenGift("Lamp_2", {});
    EXPECT_FALSE(MergeItemBookType::HasGift());
}

struct OpenVolume : BookTest {
    OpenVolume() { TopResourceManager::Make(); }
    // Returns null when the panel didn't open, which the last test relies on.
    UIPanel_Collection* show(const char* volume)
    {
        UISystem::Instance().ShowUI(UIPanelData_Collection(volume));
        run(2);
        return UISystem::Instance().TryGetUI<UIPanel_Collection>("UIPanel_Collection");
    }
};

TEST_F(OpenVolume, LeadsFromGiftToGift)
{
    for (const char* found : { "Blender_1", "Blender_2", "Blender_3", "Candy_9" })
        book().TryNewDiscoveryItem(found);
    // Blender_3 is taken beforehand, so the gifts left are Blender_1, Blender_2 and Candy_9, and
    // the way from one to the next has to pass over it.
    book().OpenGift("Blender_3", {});
    run(2);
    const int coins = Currencies::Instance().Coins(), before = gems();
    auto* panel = show("1_1");
    picture("volume");
    click(findItem(panel, "Blender_1/open"));
    EXPECT_EQ(Currencies::Instance().Coins(), coins + 5) << "at once, whatever flies";
    run(.3);
    click(findItem(panel, "Blender_2")); // tapped before the pages glide to the next gift
    run(.9);
    // The pages are still moving here, so the click must not open anything. The same click a
    // second later does.
    click(findItem(panel, "Candy_9/open"));
    EXPECT_EQ(book().State("Candy_9"), Unlock) << "it slid under the finger";
    run(1);
    picture("volume-glided");
    click(findItem(panel, "Candy_9/open"));
    // Three gems in all since the volume was opened, so the click during the glide has paid
    // nothing.
    EXPECT_EQ(gems(), before + 3);
    run(2);
    picture("volume-opened");
    EXPECT_FALSE(findItem(panel, "Candy_9/open"));
    click(findItem(panel, "close"));
    run(1);
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_Collection"));
}

TEST_F(OpenVolume, NeedsARequestOfItsOwn)
{
    // This request names the panel but carries no volume, and must not crash it. A volume that
    // doesn't exist, as "9_9", opens no panel either.
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Collection", UIShowLayer::Popup));
    run(1);
    EXPECT_FALSE(show("9_9"));
}
