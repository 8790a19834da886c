/*
 * Opens panels of the menu, answers them by touch or key and then looks at which panels are left.
 * Each test asks for a panel through show, which waits until it has come in and finds it again by
 * the name in the request. The tests go from the start button over the question before leaving to
 * the notices that slide in at the top. Time passes only in run, so the waits between the taps are
 * part of what is tested.
 */
#include "game/menu/panels/UIPanel_ExitGame.h"
#include "game/menu/panels/UIPanel_TopNoticeBar.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/sdk/Phone.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/controls/UiButton.h"
#include <QTest>

struct MenuTest : PhoneTest {
    template <class T, class Data> T* show(const Data& request)
    {
        panels.ShowUI(request);
        run(2.5);
        return panels.TryGetUI<T>(request.UIPrefabName);
    }
    UISystem& panels = UISystem::Instance();
};

TEST_F(MenuTest, StartAnswersKindly)
{
    show<UIPanelBase>(UIPanelData_MainMenu());
    picture("home");
    click(findItem(stage().canvas, "start"));
    run(1);
    EXPECT_TRUE(panels.TryGetUI("UIPanel_LockAndComingSoon"));
}

TEST_F(MenuTest, LeavingTheGameIsAskedFirst)
{
    connect();
    const UIPanelDataBase request("UIPanel_ExitGame", UIShowLayer::Top);
    // Either button only closes the question, so it is asked anew each time and the phone must not
    // have heard of leaving by then.
    for (const char* button : { "stay", "close" }) {
        click(findItem(show<UIPanel_ExitGame>(request), button));
        run(1);
        EXPECT_FALSE(panels.TryGetUI("UIPanel_ExitGame"));
    }
    EXPECT_FALSE(phone.asked.contains("onKill()"));
    auto* panel = show<UIPanel_ExitGame>(request);
    picture("exit");
    click(panel->btn_confirm);
    EXPECT_EQ(phone.asked.count("onKill()"), 1);
}

TEST_F(MenuTest, TheBackKeyLeavesFromTheMenuAlone)
{
    // Creates the manager first, since its event filter is what hears the keys.
    GameManager::Instance();
    TopResourceManager::Make(); // the top bar doesn't count as a panel over the menu
    UI_TutorManager::Instance().CloseTutor();
    // Two seconds are enough for the question to come in, or to show that it doesn't.
    const auto isAsked = [this](Qt::Key key) {
        QTest::keyClick(&stage().window, key);
        run(2);
        return panels.TryGetUI("UIPanel_ExitGame") != nullptr;
    };
    UI_TutorManager::Instance().CloseTutor(); // during a lesson the key does nothing
    show<UIPanelBase>(UIPanelData_MainMenu());
    EXPECT_FALSE(isAsked(Qt::Key_A));
    for (const auto key : { Qt::Key_Escape, Qt::Key_Back }) {
        EXPECT_TRUE(isAsked(key));
        // A second press neither closes the question nor opens another one above it.
        EXPECT_TRUE(isAsked(key)) << "and stays";
        EXPECT_EQ(panels.TryGetUIList({ "UIPanel_ExitGame" }).size(), 1);
        panels.HideUI("UIPanel_ExitGame");
        run(1);
    }
    // The last argument marks the press as a repeat, as from a key held down. The filter has to
    // swallow it, yet must not ask anything.
    QKeyEvent held(QEvent::KeyPress, Qt::Key_Back, Qt::NoModifier, {}, true);
    held.ignore();
    EXPECT_TRUE(GameManager::Instance().eventFilter(&stage().window, &held)) << "or the phone closes the game";
    run(1);
    EXPECT_FALSE(panels.TryGetUI("UIPanel_ExitGame"));
    // With another panel over the menu the key no longer asks about leaving.
    show<UIPanelBase>(UIPanelData_LockAndComingSoon("Not yet"));
    EXPECT_FALSE(isAsked(Qt::Key_Escape));
}

TEST_F(MenuTest, ANoticeLeadsToWhatIsReady)
{
    for (const auto& [type, leadsTo] : { std::pair { TopNoticeType::CompleteDailyTask, "UIPanel_DailyTask" },
             { TopNoticeType::StarRewardReady, "UIPanel_StarRewards" } }) {
        auto* bar = show<UIPanel_TopNoticeBar>(UIPanelData_TopNoticeBar(type));
        picture("notice");
        // Only what this tap logs may count, since the name in the log is accepted in place of the
        // panel.
        logged.clear();
        click(bar->btn_Goto);
        run(1);
        EXPECT_TRUE(panels.TryGetUI(leadsTo) || logged.join(' ').contains(leadsTo)) << "the panel that was asked for";
        EXPECT_FALSE(panels.TryGetUI("UIPanel_TopNoticeBar"));
    }
}

TEST_F(MenuTest, ANoticeSlidesAwayAgain)
{
    int hits = 0;
    TouchItem below(stage().canvas);
    // Lies beneath everything and fills the canvas, so it counts each tap that the notice lets
    // through.
    below.setZ(-1);
    below.setSize(stage().canvas->size());
    below.onClick = [&] { ++hits; };
    panels.ShowUI(UIPanelData_TopNoticeBar(TopNoticeType::LevelRewardReady));
    run(1);
    auto* bar = panels.TryGetUI<UIPanel_TopNoticeBar>("UIPanel_TopNoticeBar");
    // Measured once, while the bar is in place. Later taps go to the same spot of the screen,
    // wherever the bar has slid by then.
    const QPointF cross = bar->btn_Close->mapToItem(stage().canvas, bar->btn_Close->boundingRect().center());
    click(cross);
    run(1.5);
    ASSERT_TRUE(panels.TryGetUI("UIPanel_TopNoticeBar")) << "nobody can have read it yet";
    // The first of these taps closes the notice. The others come .3 s apart while it slides away
    // and must not reach what lies below.
    for (int taps = 0; taps < 3; ++taps, run(.3)) // a hasty player taps on
        click(cross);
    EXPECT_EQ(hits, 0) << "what it uncovers";
    run(.5);
    EXPECT_FALSE(panels.TryGetUI("UIPanel_TopNoticeBar"));
    click(cross);
    EXPECT_EQ(hits, 1);
}
