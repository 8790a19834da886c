// Benjamin's easel: which piece is chosen, what a tap on it opens, and how a won one is coloured in.
#include "minigame/host/collection/UIPanelData_Match_JigsawGetCollection.h"
#include "minigame/host/collection/UIPanel_Match_JigsawGetCollection.h"
#include "minigame/host/jigsaw/UIPanel_Match_Jigsaw.h"
#include "minigame/host/jigsaw/UIpanelData_Match_JigsawStart.h"
#include "tests/minigame/package/TileGame.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorData.h"
#include "ui/tutorial/UI_TutorManager.h"

using Match::JigsawActiveManager;

struct EaselScreenTest : TileGameTest {
    EaselScreenTest() { beginAnew(); }
    void beginAnew()
    {
        Quelto::SaveUtils::DeleteAll();
        restart(); // the game's own pictures, not those of TileGameTest
        setUpstairs<Match::PackageAPI>(this);
        jigsaw().mType = type;
        Match::GameSaver::LoadGame();
    }
    void open(double seconds = 2)
    {
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Match_Jigsaw", UIShowLayer::Popup));
        run(seconds);
        easel = UISystem::Instance().IsFirstUI<UIPanel_Match_Jigsaw>("UIPanel_Match_Jigsaw");
    }
    void close()
    {
        easel->Close();
        run(1);
    }
    void winAll(int picture, int except = -1)
    {
        for (const int piece : jigsaw().NowActiveJigsaw()[picture].JigsawItemLockDic.keys(true))
            if (piece != except)
                win(piece);
        jigsaw().HasUnlockActive = false;
    }
    int page() const { return easel->slide->CurrenIndex(); }

    UIPanel_Match_Jigsaw* easel = nullptr;
};

TEST_F(EaselScreenTest, ChoosesThePieceThatComesNext)
{
    const struct {
        QList<int> won;
        bool comesHome;   // the player has just won the last piece of `won`
        int left, chosen; // left: the piece whose level was lost or left; -1: none
    } cases[] {
        { {}, false, -1, 0 }, { { 0, 1, 5 }, false, -1, 2 }, { { 0 }, false, 17, 17 }, { { 17 }, true, -1, 18 },
        { { 18, 17 }, true, -1, 19 }, { { 24 }, true, -1, 0 }, // after the last piece, the first
        { { 17 }, false, 17, 0 },                              // another phone has won piece 17
    };
    for (const auto& [won, comesHome, left, chosen] : cases) {
        SCOPED_TRACE(chosen);
        beginAnew();
        for (const int piece : won)
            ASSERT_TRUE(win(piece));
        jigsaw().HasUnlockActive = comesHome;
        jigsaw()._GameItemIndex = left;
        open(4);
        EXPECT_EQ(easel->NowSelectIndex(), chosen);
        EXPECT_EQ(easel->jigsawGroups()[0]->collected(), won.size());
        EXPECT_FALSE(jigsaw().HasUnlockActive);
    }
}

TEST_F(EaselScreenTest, TheFirstLessonLightsEasyPiecesOnly)
{
    open();
    auto& lessons = UI_TutorManager::Instance();
    ASSERT_TRUE(lessons.TeachOnce("FirstMatchGame"));
    run(1);
    picture("easel-lesson");
    ASSERT_EQ(lessons.CurrentStep()->Lights().size(), 1);
    const QRectF light = lessons.CurrentStep()->Lights().first().place;
    for (int piece = 0; piece < JigsawActiveManager::pieces; ++piece) {
        const bool isHard = jigsaw().GetGameDifficulty(0, piece) == Match::JigsawDifficulty::Hard;
        EXPECT_FALSE(isHard && light.intersects(easel->jigsawGroups()[0]->PlaceOf(piece))) << piece;
    }
    click(light.center());
    run(1);
    EXPECT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_Match_JigsawStart"));
    lessons.ForceEndTutor();
}

TEST_F(EaselScreenTest, HasAPageForEachPicture)
{
    winAll(0);
    open();
    const struct {
        QQuickItem* tapped;
        int page;
    } taps[] { { easel->btn_leftPage, 1 }, { easel->btn_rightPage, 2 }, { easel->btn_rightPage, 3 },
        { easel->small->childItems()[0], 1 }, { easel->btn_Start, 2 } }; // btn_Start shows the chosen piece's page
    EXPECT_EQ(page(), 2);
    for (const auto& [tapped, there] : taps) {
        click(tapped);
        run(1);
        EXPECT_EQ(page(), there);
        EXPECT_EQ(easel->btn_leftPage->isVisible(), there > 1);
        EXPECT_EQ(easel->btn_rightPage->isVisible(), there < 3);
        EXPECT_EQ(easel->complete->isVisible(), there == 1);
    }
    picture("easel-page");
}

TEST_F(EaselScreenTest, OnlyAPieceThatIsToBeWonIsPlayed)
{
    winAll(0, 12);
    open();
    const auto tap = [&](int piece) {
        const auto* painting = easel->jigsawGroups()[page() - 1]->painting.get();
        const QPointF middle((piece % 5 + .5) * painting->width() / 5, (piece / 5 + .5) * painting->height() / 5);
        click(painting->mapToItem(stage().canvas, middle));
        run(1);
        const auto* start = UISystem::Instance().TryGetUI("UIPanel_Match_JigsawStart");
        const auto* request = start ? dynamic_cast<UIpanelData_Match_JigsawStart*>(start->UIPanelData.get()) : nullptr;
        return request ? request->index : -1;
    };
    EXPECT_EQ(tap(11), -1);
    click(easel->btn_rightPage); // shows a later picture
    run(1);
    EXPECT_EQ(tap(12), -1);
    click(easel->btn_leftPage);
    run(1);
    EXPECT_EQ(tap(12), 12);
}

TEST_F(EaselScreenTest, ShowsAWonPieceUntilItWasSeen)
{
    winAll(0, 12);
    win(12);
    open(.9);
    EXPECT_EQ(easel->jigsawGroups()[0]->collected(), 24);
    close();
    EXPECT_TRUE(jigsaw().HasUnlockActive);

    open(.9); // shows the piece anew: it wasn't seen to the end
    EXPECT_EQ(page(), 1);
    click(findItem(easel, "lives"));
    click(easel->btn_Start); // a tap that still belongs to the level before does nothing
    EXPECT_FALSE(UISystem::Instance().HasInShowingUI());
    EXPECT_EQ(easel->jigsawGroups()[0]->collected(), 24);
    run(.8);
    EXPECT_EQ(easel->t_Collect->text(), "25/25");
    EXPECT_TRUE(jigsaw().HasUnlockActive);
    click(easel->btn_Start); // a tap only makes the piece come faster
    EXPECT_FALSE(jigsaw().HasUnlockActive);
    run(2);
    auto* next = UISystem::Instance().TryGetUI("UIPanel_Match_JigsawGetCollection");
    ASSERT_TRUE(next);
    EXPECT_EQ(next->data<UIPanelData_Match_JigsawGetCollection>()->m_id, "Puzzle_Harbour");
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_Match_Jigsaw"));
}

TEST_F(EaselScreenTest, AFinishedPictureStaysInSightUntilItHangs)
{
    winAll(0, 12);
    win(12);
    open(1);
    auto& panels = UISystem::Instance();
    for (double seconds = 0; seconds < 6; seconds += .05) {
        const auto* room = panels.TryGetUI<UIPanel_Match_Jigsaw>("UIPanel_Match_Jigsaw");
        const auto* wall = panels.TryGetUI<UIPanel_Match_JigsawGetCollection>("UIPanel_Match_JigsawGetCollection");
        EXPECT_TRUE((room && room->mainGroup->opacity() == 1)
            || (wall && wall->mainGroup->opacity() == 1 && wall->img_Collection->scale() >= 1))
            << seconds;
        run(.05);
    }
    EXPECT_TRUE(panels.IsFirstUI("UIPanel_Match_JigsawGetCollection"));
}

TEST_F(EaselScreenTest, AFinishedPictureIsCelebratedOnceWheneverTheEaselIsLeft)
{
    for (double seconds = .1; seconds < 4.5; seconds += .2) {
        SCOPED_TRACE(seconds);
        beginAnew();
        auto& panels = UISystem::Instance();
        winAll(0, 12);
        win(12);
        int times = 0;
        for (const double stays : { seconds, 6. }) {
            open(stays);
            panels.HideUI("UIPanel_Match_Jigsaw");
            run(1);
            times += bool(panels.TryGetUI("UIPanel_Match_JigsawGetCollection"));
            panels.HideAllUI();
            run(2);
            EXPECT_FALSE(panels.HasUIInShow());
        }
        EXPECT_EQ(times, 1);
    }
}

TEST_F(EaselScreenTest, HasNothingToPlayAfterAllThree)
{
    for (const int picture : { 0, 1, 2 })
        winAll(picture);
    open();
    EXPECT_EQ(page(), 1);
    EXPECT_FALSE(easel->btn_Start->isVisible());
    picture("easel-done");
}
