// The library of the collection book, by touch.
#include "game/items/MergeItemChain.h"
#include "game/menu/HVPageView.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/menu/book/Page_CollectBook.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/Nudge.h"

// Tests the library in a real main menu. What is found and how the chests stand is set first with
// find and chestsAre; openMenu then fills in page, which volume and place need.
struct LibraryTest : MainlineTest {
    // A found item counts as news until its gift is opened. With isOpened the gift is opened as
    // well, so the item counts as found but no longer as new.
    void find(const QStringList& items, bool isOpened = false)
    {
        for (const QString& item : items) {
            BookSaveSystem::Instance().TryNewDiscoveryItem(item);
            if (isOpened)
                BookSaveSystem::Instance().OpenGift(item, {});
        }
    }
    // The last two are the ids of the chests taken last, and 0 means that none was taken. They are
    // set after the save data, so that loading can't change them. A page already in sight shows
    // the new state after Refresh.
    void chestsAre(int stars, int level, int lastStarChest = 0, int lastLevelChest = 0)
    {
        line().SetSaveDataFromFirestore(Json::Object { { "starNum", stars }, { "level", level } });
        line().StarRewardLastGotID = lastStarChest;
        line().ChapterRewardLastGotId = lastLevelChest;
    }
    // Ends on Home, so that the next turn to the book enters the page afresh. That entry is where
    // the page chooses its tab and its place.
    void openMenu()
    {
        panels.ShowUI(UIPanelData_MainMenu());
        run(2.5);
        page = findItem(stage().canvas, "UI_MainMenu")->findChild<Page_CollectBook*>();
        ASSERT_TRUE(page);
        turnTo(HVPageView::Book);
        picture("library"); // lays out the shelves
        turnTo(HVPageView::Home);
    }
    void turnTo(HVPageView::Page to)
    {
        HVPageView::SkipToPage(to);
        run(1.5);
    }
    // Needs a star chest that is ready. It goes all the way from the button through the opening to
    // the collected prize.
    void openStarChest()
    {
        click(page->btn_StarChest);
        run(1.5);
        click(findItem(stage().canvas, "UIPanel_StarRewards/open"));
        run(5);
        picture(); // lays out the buttons
        click(findItem(stage().canvas, "UIPanel_StarRewards/collect"));
        run(2);
    }
    BookGroup_Item* volume(const char* id) { return findItem<BookGroup_Item>(page, QString("volume") + id); }
    // How far the shelves are scrolled down; 0 is the very top.
    double place() const { return page->finds->property("contentY").toDouble(); }

    UISystem& panels = UISystem::Instance();
    Page_CollectBook* page = nullptr;
};

TEST_F(LibraryTest, AVolumeShowsWhatIsFoundAndOpens)
{
    chestsAre(0, 1);
    find({ "Lamp_1" }, true);
    find({ "Lamp_2" });
    openMenu();
    EXPECT_EQ(page->News(), "!");
    turnTo(HVPageView::Book);
    auto* lamps = volume("1_2");
    // Both lamps count towards the progress, opened or not, hence 200 / all percent: with 40 items
    // in the volume it would read 5.00%.
    const int all = MergeItemBookType::FindGroup("1_2")->Count().all;
    EXPECT_EQ(lamps->progress_Collect->text(), QString::number(200. / all, 'f', 2) + '%');
    EXPECT_TRUE(lamps->go_redPoint->isVisible());

    click(lamps);         // the volume still nods, since it has news
    click(volume("1_1")); // a second finger comes too late
    run(.4);
    EXPECT_GT(Nudge::Find(lamps->cover)->scale, 2);
    run(1.6);
    // One panel only, although two volumes were tapped.
    ASSERT_EQ(panels.TryGetUIList({ "UIPanel_Collection" }).size(), 1);
    // The gift is opened in the save while the panel covers the shelves. The volume has to notice
    // by itself once the panel is gone.
    find({ "Lamp_2" }, true);
    panels.HideUI("UIPanel_Collection");
    run(1);
    EXPECT_FALSE(lamps->go_redPoint->isVisible());
    EXPECT_EQ(page->News(), "");

    click(volume("1_5")); // nothing in this volume is found yet
    run(1);
    EXPECT_FALSE(panels.TryGetUI("UIPanel_Collection"));
}

// On entry a chest that is ready comes first, then an unopened gift. With neither, the page stays
// as it was.
TEST_F(LibraryTest, OpensWhereSomethingIsNew)
{
    chestsAre(0, 1);
    openMenu();
    turnTo(HVPageView::Book);
    page->ChangePage(Page_CollectBook::Image);
    turnTo(HVPageView::Home);
    turnTo(HVPageView::Book);
    EXPECT_EQ(page->tabs->chosen(), Page_CollectBook::Image) << "nothing is new: it is as the player left it";

    turnTo(HVPageView::Home);
    find({ MergeItemBookType::FindGroup("5_2")->chains[0]->At(1)->PrefabName });
    turnTo(HVPageView::Book);
    EXPECT_EQ(page->tabs->chosen(), Page_CollectBook::Items);
    // The top of the volume as seen in the list: below the upper edge and at least 500 above the
    // lower one, so the volume can be seen without scrolling.
    const double gift = page->finds->mapFromItem(volume("5_2"), {}).y();
    EXPECT_TRUE(gift > 0 && gift < page->finds->height() - 500) << gift;

    turnTo(HVPageView::Home);
    // Ten stars are enough for the first chest. The gift in 5_2 still waits, so this also shows
    // that the chest goes before it.
    chestsAre(10, 1);
    turnTo(HVPageView::Book);
    EXPECT_EQ(place(), 0) << "a chest is ready";
    openStarChest();
    EXPECT_GT(place(), 0) << "what else waits is further down";
}

// After a volume is closed the page moves on to the next gift, but only if something was opened in
// it.
TEST_F(LibraryTest, LeadsFromGiftToGiftButLeavesAReaderAlone)
{
    chestsAre(0, 1);
    find({ "Lamp_1", MergeItemBookType::FindGroup("5_2")->chains[0]->At(1)->PrefabName });
    openMenu();
    turnTo(HVPageView::Book);
    const auto read = [&] {
        click(volume("1_2"));
        run(2);
        find({ "Lamp_1" }, true);
        panels.HideUI("UIPanel_Collection");
        run(2);
    };
    read();
    const double gift = page->finds->mapFromItem(volume("5_2"), {}).y();
    EXPECT_TRUE(gift > 0 && gift < page->finds->height() - 500) << gift;
    // Far longer than the screen, so that the shelves surely end at the top.
    drag({ 540, 700 }, { 540, 6000 });
    run(1);
    EXPECT_EQ(place(), 0);
    // Lamp_1 was opened before, so this visit opens nothing. The page stays at the top although
    // 5_2 still has its gift.
    read();
    EXPECT_EQ(place(), 0);
}

TEST_F(LibraryTest, ChestsTellHowFarItIsUntilThereIsNone)
{
    chestsAre(8, 3);
    openMenu();
    turnTo(HVPageView::Book);
    EXPECT_EQ(page->btn_StarChest->slider->text(), "8 / 10");
    EXPECT_EQ(page->btn_LevelChest->slider->text(), "3 / 4");
    EXPECT_FALSE(page->btn_StarChest->btn_Open->isVisible());

    chestsAre(10, 4);
    page->Refresh();
    EXPECT_TRUE(page->btn_LevelChest->btn_Open->isVisible());
    openStarChest();
    EXPECT_FALSE(page->btn_StarChest->btn_Open->isVisible()) << "the next one";

    constexpr int past = 1'000'000; // beyond the table's last chest
    // The place of the shelves while there are chests above them; without chests they move up.
    const double shelves = page->rect_ItemPage->y();
    chestsAre(1000, 99, past, 0);
    page->Refresh();
    picture("library-one-chest");
    EXPECT_FALSE(page->btn_StarChest->isVisible());
    EXPECT_TRUE(page->btn_LevelChest->isVisible());
    chestsAre(1000, 99, past, past);
    page->Refresh();
    run(.1);
    picture("library-no-chest");
    EXPECT_LT(page->rect_ItemPage->y(), shelves);
    EXPECT_EQ(page->News(), "");
}
