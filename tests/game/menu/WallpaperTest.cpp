// The pictures that the home page can wear: who may wear which, and the gallery where they hang.
#include "base/AssetSystem.h"
#include "engine/data/Catalogue.h"
#include "engine/data/DataFolder.h"
#include "engine/data/SavingTrouble.h"
#include "game/menu/HVPageView.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/menu/wallpapers/SkinGallery.h"
#include "game/menu/wallpapers/UIPanelData_CollectStoryView.h"
#include "game/menu/wallpapers/UIPanel_CollectStoryView.h"
#include "game/menu/wallpapers/UIPanel_PreviewSkin.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/shell/prizes/SimpleItem.h"
#include "game/shell/tips/ItemTips.h"
#include "sdk/core/content/DownLoadTextureAssetSO.h"
#include "sdk/core/reports/ScreenShotUtil.h"
#include "tests/support/Mainline.h"
#include "tests/support/WebServer.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QBuffer>

// Puts the pictures to the test in a running game: a test moves the town level, the saved texts or
// the cloud copy, then asks which pictures are unlocked and which is worn. Restarts in the middle
// of a test check that the state comes back from what was saved. The fixtures build on one
// another: the gallery one opens the menu and finds what hangs on the wall, and the sharing one
// adds a data folder of its own. Screens change over game time, so many clicks need a run before
// their effect can be checked.
struct WallpaperTest : MainlineTest {
    static ChooseSkinSystem& skins() { return ChooseSkinSystem::Instance(); }
    // Loads a cloud copy that holds just these two values, so no task is played. The unlocked
    // pictures follow from the level alone: after reach(11) two chapter pictures have joined the
    // first one.
    static void reach(int level, bool completeAll = false)
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", level }, { "completeAll", completeAll } });
    }
    // Plays the current level to its end. The task list is read anew in each round, because a
    // completed task leaves it. A failed ASSERT returns from this helper only, which also keeps a
    // task that can't be completed from looping forever, but the calling test goes on.
    static void finishLevel()
    {
        while (!line().leftTaskIdList().isEmpty()) {
            const QString id = line().leftTaskIdList().first();
            emptyBoard();
            bring(id);
            ASSERT_TRUE(line().CompleteTask(id));
        }
        ASSERT_TRUE(line().CompleteLevel());
    }
};

TEST_F(WallpaperTest, OnlyWhatIsWonCanBeWorn)
{
    EXPECT_EQ(skins().ReturnUnLockSkinList(), QStringList("chapter00_Skin"));
    // Three ways to be refused: a chapter that isn't finished, a festival that isn't won and a
    // name that doesn't exist. Each leaves the worn picture as it was.
    for (const char* name : { "chapter01_Skin", "halloween_Skin", "nonsense" }) {
        skins().SetSkinByName(name);
        EXPECT_EQ(skins().curSkinName(), "chapter00_Skin") << name;
    }
    reach(11);
    int usable = 0;
    // The list begins with the pictures that may be worn, and usable receives their number. At
    // level 11 that is three, so mid(0, 3) cuts off the locked ones.
    const QStringList all = skins().ReturnAllSkinList(&usable);
    EXPECT_EQ(all.mid(0, usable), QStringList({ "chapter00_Skin", "chapter01_Skin", "chapter02_Skin" }));
    EXPECT_EQ(all.size(), ChapterData::All().size() + 1) << "and the town square";
    skins().SetSkinByName("chapter01_Skin");
    restartGame();
    EXPECT_EQ(skins().curSkinName(), "chapter01_Skin");

    // Standing on the last level is not the same as having finished it; the last chapter's picture
    // needs completeAll too. Even then one picture of the full list stays locked, as that list is
    // one longer than the chapters.
    reach(ChapterData::All().last().maxLevel);
    EXPECT_FALSE(skins().ReturnUnLockSkinList().contains(ChapterData::All().last().picture));
    reach(ChapterData::All().last().maxLevel, true); // the town is finished
    EXPECT_EQ(skins().ReturnUnLockSkinList().size(), ChapterData::All().size());
}

TEST_F(WallpaperTest, AChaptersEndWinsItsPictureAndMakesItNews)
{
    // The chapter ends with level 5. Finishing level 4 therefore changes nothing, and finishing
    // the next level both unlocks chapter01_Skin and puts it on.
    reach(4);
    finishLevel();
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin");
    EXPECT_FALSE(skins().HasNews());
    finishLevel();
    EXPECT_EQ(skins().curSkinName(), "chapter01_Skin");
    // Being new must survive a restart, and so must having been seen; that is why each state is
    // read only after the game has started again.
    restartGame();
    EXPECT_TRUE(skins().IsNew("chapter01_Skin"));
    skins().SetSeen();
    restartGame();
    EXPECT_FALSE(skins().HasNews());
    EXPECT_EQ(skins().curSkinName(), "chapter01_Skin");
}

TEST_F(WallpaperTest, AFestivalPaysItsPictureOnce)
{
    // The main line has no festival picture, so this call changes nothing. A first win is put on
    // at once, and of two wins the later one is worn.
    skins().SetFestivalSkin(MergeLevelType::mainLine);
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin");
    skins().SetFestivalSkin(MergeLevelType::lover);
    skins().SetFestivalSkin(MergeLevelType::daily8);
    EXPECT_EQ(skins().curSkinName(), "daily8_Skin");
    skins().SetSkinByName("chapter00_Skin");
    skins().SetFestivalSkin(MergeLevelType::lover);
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin") << "it was won before";
    restartGame();
    EXPECT_EQ(skins().ReturnUnLockSkinList(), QStringList({ "chapter00_Skin", "valentine_Skin", "daily8_Skin" }));

    // The text breaks off inside the second name. The whole first name is kept and the rest is
    // dropped, with the same result on both restarts, though only the first of them reports
    // trouble.
    SaveUtils::SetString("ChooseFestivalSkin", R"(["valentine_Skin","dai)");     // cut off, as by a damaged phone
    for (const auto trouble : { SavingTrouble::Damaged, SavingTrouble::None }) { // the player is told once
        restartGame();
        EXPECT_EQ(skins().ReturnUnLockSkinList(), QStringList({ "chapter00_Skin", "valentine_Skin" }));
        EXPECT_EQ(nextTrouble(), trouble);
    }
}

TEST_F(WallpaperTest, TheCloudCopyBringsWhatWasWon)
{
    skins().SetFestivalSkin(MergeLevelType::lover);
    const Json copy = skins().GetSaveDataToFirestore();
    // The festival list is a text inside the copy, itself written as JSON, hence the escaped
    // quotes. A reader of the copy has to parse it a second time.
    EXPECT_EQ(copy.write(), R"({"curName":"valentine_Skin","square":false,"festivalSkin":"[\"valentine_Skin\"]"})");
    pickUp(1);
    restartGame();
    EXPECT_EQ(skins().GetSaveDataToFirestore()["festivalSkin"].toQString(), "[]");
    // Neither a missing copy nor one without fields may disturb the game: the default picture
    // stays on.
    for (const Json& empty : { Json(), Json(Json::Object()) })
        skins().SetSaveDataFromFirestore(empty);
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin");
    skins().SetSaveDataFromFirestore(copy);
    // The second copy has an empty festival list, yet valentine_Skin stays unlocked. Won pictures
    // are added up over the copies, while the worn one is taken from the latest.
    skins().SetSaveDataFromFirestore(Json::Object { { "curName", "chapter00_Skin" }, { "festivalSkin", "[]" } });
    restartGame();
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin");
    EXPECT_EQ(skins().ReturnUnLockSkinList(), QStringList({ "chapter00_Skin", "valentine_Skin" }));
}

TEST_F(WallpaperTest, EachIsPaintedAndHasItsStory)
{
    QStringList names = skins().ReturnAllSkinList();
    // Walks through the board types up to daily8 by number. A board without a picture gives an
    // empty name and is left out.
    for (int board = 0; board <= int(MergeLevelType::daily8); ++board)
        if (const QString name = ChooseSkinSystem::SkinOf(MergeLevelType(board)); !name.isEmpty())
            names << name;
    for (const QString& name : names) {
        EXPECT_TRUE(AssetSystem::Instance().ContainsKey(name)) << name.toStdString();
        for (const QString& text :
            { skins().GetSkinTitle(name), skins().GetSkinDescStory(name), skins().GetLockDesc(name) })
            EXPECT_TRUE(!text.isEmpty() && !text.contains('/')) << name.toStdString() << text.toStdString();
    }
    EXPECT_EQ(skins().GetSkinTitle("chapter02_Skin"), "First Cup");
    EXPECT_EQ(skins().GetSkinDescStory("nonsense"), "");
}

TEST_F(WallpaperTest, TheHomePageIsNeverBare)
{
    // Writes the name straight into the save, since SetSkinByName would refuse one that doesn't
    // exist, and restarts so that it is read. One pixel of the drawn page then stands for the
    // whole picture.
    const auto sky = [this](const char* chosen) {
        SaveUtils::SetString("SaveKey_ChooseSkin", chosen);
        restartGame();
        UISystem::Instance().ShowUI(UIPanelData_MainMenu(HVPageView::Home));
        run(1);
        return picture().pixelColor(270, 150);
    };
    EXPECT_EQ(sky("gone_Skin"), sky("chapter00_Skin"));
    // Shows that the chosen pixel can tell two pictures apart; without this the check before it
    // would also pass if all pages looked alike there.
    EXPECT_NE(sky("gone_Skin"), sky("chapter01_Skin"));
}

struct GalleryTest : WallpaperTest {
    // Leaves the menu a second to come up before its tab is clicked. The gallery has had no time
    // of its own when this returns, so callers run on before they look at it.
    void openGallery()
    {
        UI_TutorManager::Instance().CloseTutor();
        panels.ShowUI(UIPanelData_MainMenu(HVPageView::Book));
        run(1);
        click(findItem(menu(), "sections/tab1"));
    }
    QQuickItem* menu() const { return panels.TryGetUI("UI_MainMenu"); }
    SkinGallery* gallery() const { return findItem<SkinGallery>(menu(), "gallery"); }
    // Counts only the stories among the cell's children, so other items in the cell don't shift
    // the columns. Rows and columns start at 0, and the column must exist in that row.
    UI_CollectStoryItem* hung(int row, int column) const
    {
        QList<UI_CollectStoryItem*> stories;
        for (auto* child : gallery()->wall->cellOf(row)->childItems())
            if (auto* story = qobject_cast<UI_CollectStoryItem*>(child))
                stories << story;
        return stories[column];
    }
    UIPanel_CollectStoryView* view() const
    {
        return panels.TryGetUI<UIPanel_CollectStoryView>("UIPanel_CollectStoryView");
    }

    UISystem& panels = UISystem::Instance();
};

TEST_F(GalleryTest, WhatHangsThereCanBeWorn)
{
    reach(11);
    openGallery();
    run(1);
    picture("gallery");
    // Three pictures are won at level 11. The latest hangs apart as the newest, and the first row
    // of the wall goes back from there: chapter01 in column 0, chapter00 in column 1, then a
    // locked one in column 2.
    const auto* newest = gallery()->newest.get();
    EXPECT_EQ(newest->SkinName(), "chapter02_Skin");
    EXPECT_EQ(hung(0, 1)->SkinName(), "chapter00_Skin");
    EXPECT_TRUE(hung(0, 1)->go_InUse->isVisible());
    click(hung(0, 0)->btn_Use);
    run(1);
    EXPECT_EQ(skins().curSkinName(), "chapter01_Skin");
    EXPECT_TRUE(hung(0, 0)->go_InUse->isVisible());
    EXPECT_FALSE(hung(0, 1)->go_InUse->isVisible());
    click(newest->btn_Use);
    run(1);
    EXPECT_TRUE(newest->go_InUse->isVisible());

    EXPECT_TRUE(hung(0, 2)->root_Lock->isVisible());
    click(hung(0, 2)->btn_open);
    run(1);
    EXPECT_FALSE(view()) << "nobody sees it before it is won";
}

TEST_F(GalleryTest, ANewPictureDropsItsCloth)
{
    // The festival's picture is won and seen first, so that the chapter's picture is the only news
    // when the gallery opens.
    skins().SetFestivalSkin(MergeLevelType::lover);
    skins().SetSeen();
    reach(5);
    finishLevel();
    run(1);
    panels.HideAllUI(); // closes the popup with the level's prizes
    run(2);
    openGallery();
    // The cloth is followed by the time since the tab was clicked: at .3 seconds it still covers
    // the picture, at 1 second it has fallen by more than 100, and at 1.8 seconds it is gone. The
    // news is cleared at the start, while the mark on the picture still shows.
    run(.3);
    EXPECT_EQ(gallery()->newest->SkinName(), "chapter01_Skin") << "it was won after the festival's";
    EXPECT_FALSE(skins().HasNews());
    EXPECT_TRUE(gallery()->newest->root_Lock->isVisible());
    EXPECT_TRUE(gallery()->newest->go_New->isVisible());
    picture("gallery-new");
    run(.7);
    EXPECT_GT(gallery()->newest->root_Lock->y(), 100);
    run(.8);
    EXPECT_FALSE(gallery()->newest->root_Lock->isVisible());
}

TEST_F(GalleryTest, ATapCompletesTheStoryAndTheNextLeavesThePictureAlone)
{
    panels.ShowUI(UIPanelData_CollectStoryView("chapter00_Skin"));
    run(3);
    ASSERT_TRUE(view() && view()->t_desc->isTyping());
    const auto tap = [this] {
        click(stage().center());
        run(.5);
    };
    // The first tap writes out the rest of the story and leaves the mask, the second takes the
    // mask away. A third must not bring it back, not even after three more seconds.
    tap();
    EXPECT_FALSE(view()->t_desc->isTyping());
    EXPECT_EQ(view()->showMask->opacity(), 1);
    picture("gallery-story");
    tap();
    EXPECT_EQ(view()->showMask->opacity(), 0);
    tap();
    run(3);
    EXPECT_EQ(view()->showMask->opacity(), 0);
}

TEST_F(GalleryTest, APictureMayStillBeOnItsWay)
{
    const QTemporaryDir kept;
    setDataFolder(kept.path());
    WebServer server;
    server.answer = [](const WebServer::Asked&) -> WebServer::Answer {
        QBuffer file;
        QImage(108, 216, QImage::Format_RGB32).save(&file, "PNG");
        return { 200, file.data() };
    };
    const Json group = Json::Object { { "GroupID", "town" }, { "ItemNames", Json::Array { "picnic_Skin.png" } } };
    // The texture group names the file picnic_Skin.png on the local server, which is how the game
    // can find a picture for picnic_Skin.
    Quelto::DownLoadTextureAssetSO::Instance().Read(
        Json::Object { { "PictureServer", server.address("/") }, { "TextureGroups", Json::Array { group } } });
    skins().SetSaveDataFromFirestore( // won in a newer version of the game
        Json::Object { { "curName", "picnic_Skin" }, { "festivalSkin", R"(["picnic_Skin"])" } });
    openGallery();
    run(2);
    const auto* newest = gallery()->newest.get();
    picture("gallery-waits");
    click(newest->btn_Share);
    EXPECT_FALSE(newest->btn_Share->waiting()) << "there is nothing to share yet";
    // An EXPECT and not an ASSERT, because the test must reach the next line: the data folder has
    // to be set back before the temporary one is deleted.
    EXPECT_TRUE(waitFor([&] { return !newest->img_skin->picture().isEmpty(); }));
    setDataFolder(".");
}

TEST_F(GalleryTest, NothingBelowAGrowingPictureIsTouched)
{
    reach(11);
    openGallery();
    run(1);
    const auto* newest = gallery()->newest.get();
    // Remembered before the story opens, so that all later clicks hit the place where the button
    // lies underneath.
    const QPointF use = centerOf(newest->btn_Use);
    click(newest->btn_Read);
    for (int i = 0; i < 30; ++i) {
        run(1 / 60.);
        click(use);
    }
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin");
    click(findItem(view(), "close"));
    // After a tenth of a second the view is still closing, and it must keep the click from the
    // gallery until it has gone.
    run(.1);
    click(use);
    run(1);
    EXPECT_FALSE(view());
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin");
}

struct ShareTest : GalleryTest {
    // The folder member exists before this body runs, and the destructor's body runs before the
    // folder is deleted. The game thus never points at a folder that is gone.
    ShareTest() { setDataFolder(folder.path()); }
    ~ShareTest() override { setDataFolder("."); }
    void open()
    {
        panels.ShowUI(UIPanelData_CollectStoryView("chapter01_Skin"));
        run(1);
    }
    // Carries a started share to its end, in the order it needs: time to begin, a drawn window,
    // the packers' work, and a last moment for the result to reach the button.
    void write()
    {
        run(.2);
        picture(); // the picture to share is made while the window is drawn
        run(.1);
        Quelto::ScreenShotUtil::Packers().waitForDone();
        run(.1);
    }
    int shared() const { return int(reports().count("picture shared")); }
    const QTemporaryDir folder;
};

TEST_F(ShareTest, ASharedPictureIsLarge)
{
    open();
    for (int times = 1; times <= 2; ++times) {
        click(view()->btn_Share);
        write();
        EXPECT_EQ(shared(), times);
        EXPECT_FALSE(view()->btn_Share->waiting());
        run(.5);
    }
    const QImage file(dataFolder() + "/ScreenShot/tempScreenShot.png");
    EXPECT_EQ(file.size(), QSize(1080, 2160));
    EXPECT_FALSE(file.hasAlphaChannel());
    EXPECT_EQ(logged, QStringList());
}

TEST_F(ShareTest, WhoLeavesSharesNothing)
{
    for (const double soon : { .05, .12 }) { // before the picture is made, and while it is
        open();
        click(view()->btn_Share);
        run(soon);
        EXPECT_TRUE(view()->btn_Share->waiting());
        view()->Close();
        // Runs all the steps of a share although the view is closed, so that one that was still
        // alive would show up in the count at the end.
        write();
        run(1);
        EXPECT_FALSE(view());
    }
    openGallery();
    run(1);
    const auto* button = gallery()->newest->btn_Share.get();
    click(button);
    EXPECT_TRUE(button->waiting());
    // Changing the tab leaves the gallery's button in existence, unlike closing the view. It must
    // therefore stop waiting by itself.
    click(findItem(menu(), "sections/tab0"));
    write();
    EXPECT_FALSE(button->waiting());
    EXPECT_EQ(shared(), 0);
}

TEST_F(ShareTest, APictureThatCannotBeWrittenKeepsNobodyWaiting)
{
    QFile(folder.filePath("ScreenShot")).open(QFile::WriteOnly); // a file where the picture's folder would be
    open();
    click(view()->btn_Share);
    write();
    EXPECT_FALSE(view()->btn_Share->waiting());
    EXPECT_EQ(shared(), 0);
    EXPECT_EQ(logged.size(), 1);
}

TEST_F(WallpaperTest, IsAnnouncedAsItWillHang)
{
    // The same prize, MainBG_F01, stands for a different picture on each board. What is announced
    // has to match what SkinOf will later unlock for that board.
    for (const auto board : FestivalSystem::All() + QList { MergeLevelType::daily8 }) {
        const QString prize = SimpleItem::PictureOf({ "MainBG_F01", 1 }, board);
        EXPECT_TRUE(catalogue().picture(prize).picture.contains(skins().SkinOf(board))) << qPrintable(prize);
    }
}

TEST_F(GalleryTest, AFestivalsBackgroundIsExplained)
{
    ShowItemTip(*MergeItemDefinition::Find("MainBG_F01"), false, MergeLevelType::lover);
    run(1);
    const auto* preview = panels.TryGetUI<UIPanel_PreviewSkin>("UIPanel_PreviewSkin");
    ASSERT_TRUE(preview);
    EXPECT_EQ(preview->t_Title->text(), skins().GetSkinTitle("valentine_Skin"));
    click(findItem(panels.TryGetUI("UIPanel_PreviewSkin"), "close"));
    run(1);
    EXPECT_FALSE(panels.TryGetUI("UIPanel_PreviewSkin"));
}
