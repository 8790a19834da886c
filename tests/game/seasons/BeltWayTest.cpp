// The way to Andrew's belt and back, behind the awning.
#include "base/TimeManager.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/seasons/quick/OrderQuicklyMergeManager.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "game/seasons/quick/UIPanel_PlayQuicklyMergeTips.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

using L = MergeLevelType;

struct BeltWay : MainlineTest, testing::WithParamInterface<bool> {
    BeltWay()
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", 40 } });
        restartGame();
        TopResourceManager::Make();
        DressUpManager::Instance().SetShown(); // the home page has shown the square already
        if (GetParam())
            panels().ShowUI(UIPanelData_MainMenu());
        else
            BoardEntry::ShowMergePanelByLevelType(L::mainLine);
        run(4);
        UI_TutorManager::Instance().CloseTutor();
    }
    QString screens() const // the open screens, and the board
    {
        QStringList open;
        for (const char* name : { "UI_MainMenu", "UIPanel_Merge", "UIPanel_RotateMerge" })
            for (int count = int(panels().TryGetUIList({ name }).size()); count > 0; --count)
                open << name;
        return open.join(' ') + (panels().Curtain()->isVisible() ? " behind the awning" : "") + " on "
            + GetName(MergeLevelManager::Instance().CurrentLevelType());
    }
    static UISystem& panels() { return UISystem::Instance(); }
};
INSTANTIATE_TEST_SUITE_P(From, BeltWay, testing::Values(true, false),
    [](auto& from) { return std::string(from.param ? "TheMenu" : "TheTownsBoard"); });

TEST_P(BeltWay, NeverEndsInFrontOfNothingHoweverOftenOneTaps)
{
    const auto item = put({ 1, 1 }, "Desserts_3");
    for (int visit = 0; visit < 2; ++visit) {
        EXPECT_TRUE(OrderQuicklyMergeManager::ShowQuicklyMergePanel());
        EXPECT_FALSE(OrderQuicklyMergeManager::ShowQuicklyMergePanel()) << "it is on its way";
        run(4);
        EXPECT_EQ(screens(), "UIPanel_RotateMerge on quickly_rotate");
        for (int i = 0; i < 100; ++i) {
            OrderQuicklyMergeManager::Leave();
            run(.03);
        }
        EXPECT_EQ(screens(), "UIPanel_Merge on mainLine");
    }
    EXPECT_TRUE(board().Has(item));
    restartGame();
    EXPECT_EQ(board().ItemAt({ 1, 1 })->PrefabName(), "Desserts_3");
}

TEST_P(BeltWay, LeadsBackWhereNoRunCanBeginAnyMore)
{
    EXPECT_TRUE(OrderQuicklyMergeManager::ShowQuicklyMergePanel());
    RotateMergeManager::Instance().lastOpenTime = TimeManager::ServerUtcNow();
    run(8);
    EXPECT_EQ(screens(), "UIPanel_Merge on mainLine");
}

TEST_P(BeltWay, BeginsWithAnInvitationWhileTheBeltRuns)
{
    const auto invite = [this] {
        panels().ShowUI(UIPanelDataBase("UIPanel_PlayQuicklyMergeTips", UIShowLayer::Popup));
        run(1);
        picture("belt-invitation");
        return panels().TryGetUI<UIPanel_PlayQuicklyMergeTips>("UIPanel_PlayQuicklyMergeTips");
    };
    const QString before = screens();
    click(invite()->btn_No);
    run(4);
    EXPECT_EQ(screens(), before);

    auto* invitation = invite();
    const QPointF yes = centerOf(invitation->btn_Yes);
    for (int i = 0; i < 5; ++i) { // a hasty player taps on
        click(yes);
        run(.1);
    }
    run(4);
    EXPECT_EQ(screens(), "UIPanel_RotateMerge on quickly_rotate");

    RotateMergeManager::Instance().lastOpenTime = TimeManager::ServerUtcNow();
    EXPECT_FALSE(invite()) << "the belt rests until tomorrow";
}
