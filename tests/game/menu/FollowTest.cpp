// Who follows the town's page is thanked once.
#include "app/start/Features.h"
#include "game/menu/panels/UIPanel_Community.h"
#include "game/menu/panels/UIPanel_FollowFaceBook.h"
#include "game/shell/rewards/OwedRewards.h"
#include "game/shell/wallet/Currencies.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"

struct FollowTest : SavedGameTest {
    FollowTest() { begin(); }
    static void begin()
    {
        PlugInFeatures();
        Currencies::Instance().Init();
        OwedRewards::Instance().GiveAll();
    }
    UIPanel_FollowFaceBook* open()
    {
        auto& panels = UISystem::Instance();
        panels.ShowUI(UIPanelDataBase("UIPanel_FollowFaceBook", UIShowLayer::Popup));
        run(1);
        return panels.TryGetUI<UIPanel_FollowFaceBook>("UIPanel_FollowFaceBook");
    }
};

TEST_F(FollowTest, TheFirstVisitIsPaidOnce)
{
    const int before = Currencies::Instance().Energy();
    auto* panel = open();
    picture("follow");
    click(findItem(panel, "close"));
    run(1);
    EXPECT_TRUE(UIPanel_FollowFaceBook::HasReward());

    click(open()->btn_seek);
    run(.1); // one frame saves all of it, however the game ends
    kill();
    begin();
    run(1);
    EXPECT_FALSE(UIPanel_FollowFaceBook::HasReward());
    EXPECT_EQ(Currencies::Instance().Energy(), before + 50);

    panel = open();
    ASSERT_TRUE(panel);
    EXPECT_FALSE(panel->prizeRoot->isVisible());
    click(panel->btn_seek);
    run(1);
    EXPECT_EQ(Currencies::Instance().Energy(), before + 50);
}

TEST_F(FollowTest, EachPageOfTheTownHasAButton)
{
    auto& panels = UISystem::Instance();
    panels.ShowUI(UIPanelDataBase("UIPanel_Community", UIShowLayer::Popup));
    run(1);
    auto* panel = panels.TryGetUI<UIPanel_Community>("UIPanel_Community");
    ASSERT_TRUE(panel);
    picture("community");
    for (const auto& [button, page] :
        { std::pair { panel->btn_facebook, "facebook" }, { panel->btn_Instagram, "instagram" },
            { panel->btn_Youtube, "youtube" }, { panel->btn_TikTok, "tiktok" }, { panel->btn_Twitter, "twitter" } }) {
        const auto before = reports().size();
        click(button);
        run(1);
        EXPECT_TRUE(reports().mid(before).contains(QByteArray(R"("https://www.)") + page + ".com")) << page;
    }
}
