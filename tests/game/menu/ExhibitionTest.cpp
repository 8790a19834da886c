// Benjamin's exhibition in the collection book: finished jigsaws, and the chests that they open.
#include "base/LanguageManager.h"
#include "game/menu/HVPageView.h"
#include "game/menu/book/Page_CollectBook.h"
#include "game/shell/tips/InfoBubble.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/collection/UIPanelData_Match_JigsawCollectionInfo.h"
#include "minigame/host/collection/UIPanelData_Match_JigsawGetCollection.h"
#include "minigame/host/collection/UI_MatchCollectGroupItem.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "tests/game/menu/AtHome.h"
#include "tests/minigame/host/WonPictures.h"

struct ExhibitionTest : AtHome {
    ExhibitionTest() : AtHome(1) {}
    void openBook()
    {
        comeHome();
        page = findItem(stage().canvas, "UI_MainMenu")->findChild<Page_CollectBook*>();
        HVPageView::SkipToPage(HVPageView::Book);
        run(3);
    }
    static const auto& config() { return Match::GlobalGameConfig::GetConfig(); }
    static const auto& group() { return config().mJigsawCollectGroupConfig_[0]; }
    static bool isNew(const QString& picture)
    {
        return Match::JigsawActiveManager::Instance().CollectionGetTimeDict()[picture].isNew;
    }
    UI_MatchCollectGroupItem* wall(int row = 0)
    {
        return qobject_cast<UI_MatchCollectGroupItem*>(page->exhibition->walls->cellOf(row));
    }
    UI_MatchCollectChestItem* chest(int pos) // a chest on the first wall
    {
        return qobject_cast<UI_MatchCollectChestItem*>(wall()->trans_chests->childItems()[pos - 1]);
    }
    UI_MatchCollectItem* picture(int place)
    {
        return qobject_cast<UI_MatchCollectItem*>(wall()->trans_group->childItems()[place - 1]);
    }
    Page_CollectBook* page = nullptr;
};

TEST_F(ExhibitionTest, HasATabOnceThereIsSomethingToCollect)
{
    openBook();
    EXPECT_EQ(page->tabs->labels().size(), 2);
    winPictures({ group().mCollectProps_[1] });
    UI_TutorManager::SetKnown("GetMatchCollect");
    openBook();
    EXPECT_EQ(page->tabs->labels().size(), 3);
}

TEST_F(ExhibitionTest, ANewPictureIsNewUntilSomebodyLooks)
{
    UI_TutorManager::SetKnown("GetMatchCollect");
    const QString won = group().mCollectProps_[1];
    winPictures({ won });
    comeHome();
    run(2);
    EXPECT_TRUE(isNew(won));
    openBook();
    EXPECT_EQ(page->tabs->chosen(), Page_CollectBook::MatchCollect);
    EXPECT_FALSE(isNew(won));
    EXPECT_TRUE(picture(2)->go_New->isVisible());
    EXPECT_TRUE(picture(2)->go_ShowArea->isVisible());
    EXPECT_TRUE(picture(1)->go_LockArea->isVisible());
    EXPECT_NEAR(wall()->collectPorgress->value(), 1. / 3, .01);
    EXPECT_EQ(page->tabs->badges()[2], "!") << "a chest waits";
    click(chest(1));
    run(1);
    EXPECT_EQ(page->tabs->badges()[2], "");
    restartGame();
    EXPECT_FALSE(isNew(won));
    openBook();
    page->ChangePage(Page_CollectBook::MatchCollect);
    page->ChangePage(Page_CollectBook::MatchCollect); // fills the same cells again
    EXPECT_TRUE(picture(2)->go_ShowArea->isVisible());
    EXPECT_FALSE(picture(2)->go_LockArea->isVisible());
}

TEST_F(ExhibitionTest, APictureThatComesAgainHangsThereAlready)
{
    UI_TutorManager::SetKnown("GetMatchCollect");
    const QString won = group().mCollectProps_[1];
    winPictures({ won }, 2);
    openBook();
    EXPECT_FALSE(isNew(won));
    EXPECT_TRUE(picture(2)->go_ShowArea->isVisible());
    EXPECT_FALSE(picture(2)->go_New->isVisible());
}

TEST_F(ExhibitionTest, LeadsToAChestThatIsOutOfSight)
{
    UI_TutorManager::SetKnown("GetMatchCollect");
    winPictures(config().mJigsawCollectGroupConfig_.last().mCollectProps_.mid(0, 1), 1, false);
    stage().setInsets({ 0, 200, 0, 0 });
    openBook();
    const auto& walls = *page->exhibition->walls;
    const double height = walls.view->height();
    ASSERT_GT(walls.length(), height);
    EXPECT_NEAR(walls.position(), walls.length() - height, 1);
    stage().setInsets({});
}

TEST_F(ExhibitionTest, WhoTapsThroughThePicturesDoesNotFallOutOfThem)
{
    panels().ShowUI(UIPanelData_Match_JigsawCollectionInfo(group().mId_, 1));
    run(1);
    auto* panel = panels().TryGetUI("UIPanel_Match_JigsawCollectionInfo");
    ASSERT_TRUE(panel);
    const QPointF next = centerOf(findItem(panel, "next"));
    for (int taps = 0; taps < 6; ++taps) {
        click(next);
        run(.25);
    }
    EXPECT_TRUE(panels().TryGetUI("UIPanel_Match_JigsawCollectionInfo"));
    EXPECT_FALSE(findItem(panel, "next")->isVisible());
    run(1);
    click(next);
    run(1);
    EXPECT_FALSE(panels().TryGetUI("UIPanel_Match_JigsawCollectionInfo"));
}

TEST_F(ExhibitionTest, AChestIsTakenOnceAndTellsBefore)
{
    UI_TutorManager::SetKnown("GetMatchCollect");
    winPictures(group().mCollectProps_.mid(0, 1));
    openBook();
    const auto bubble = [] { return stage().canvas->findChild<InfoBubble*>(); };
    const int gems = Currencies::Instance().Gems();
    click(chest(2));
    run(.5);
    EXPECT_TRUE(bubble());
    click({ 540, 1950 });
    run(.5);
    EXPECT_FALSE(bubble());
    for (int taps = 0; taps < 2; ++taps) {
        click(chest(1));
        run(2);
        panels().HideUI("UIPanel_ShowRewards");
        run(4);
    }
    EXPECT_EQ(Currencies::Instance().Gems() - gems,
        gemsIn(MatchGameManager::Instance().GetGroupChestReward(group().mId_, 1)));
    EXPECT_TRUE(chest(1)->chest->empty());
}

TEST_F(ExhibitionTest, SpeaksAnotherLanguageAtOnce)
{
    UI_TutorManager::SetKnown("GetMatchCollect");
    winPictures({ group().mCollectProps_[1] });
    openBook();
    const QString english = wall()->t_title->text();
    LanguageManager::SetNewLanguage("Deutsch");
    run(3);
    openBook();
    EXPECT_NE(wall()->t_title->text(), english);
    EXPECT_EQ(page->tabs->chosen(), Page_CollectBook::MatchCollect);
}

TEST_F(ExhibitionTest, TheFirstFinishedPictureLeadsThere)
{
    comeHome();
    const int energy = Currencies::Instance().Energy();
    for (const int count : { 1, 2 }) {
        winPictures({ group().mCollectProps_[0] }, count);
        panels().ShowUI(UIPanelData_Match_JigsawGetCollection(group().mCollectProps_[0]));
        run(3);
        auto* panel = panels().TryGetUI("UIPanel_Match_JigsawGetCollection");
        ASSERT_TRUE(panel);
        click(findItem(panel, "close"));
        run(2);
        const bool isFirst = count == 1;
        EXPECT_EQ(UI_TutorManager::Instance().IsTutoring("GetMatchCollect"), isFirst);
        if (isFirst) {
            click(findItem(stage().canvas, "UI_MainMenu/tabs/tab1"));
            run(3);
            auto* book = findItem(stage().canvas, "UI_MainMenu")->findChild<Page_CollectBook*>();
            EXPECT_EQ(book->tabs->chosen(), Page_CollectBook::MatchCollect);
        }
    }
    EXPECT_EQ(Currencies::Instance().Energy(), energy) << "it was paid with the last piece";
}
