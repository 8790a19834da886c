// Star and level chests, opened by touch.
#include "game/mainline/panels/chests/ChestPanel.h"
#include "base/PlayGameTimeManager.h"
#include "game/mainline/orders/MergeStarRewardDefinition.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "game/shell/wallet/UI_Currency_Item.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiText.h"

struct ChestPanelTest : MainlineTest {
    ChestPanelTest() { TopResourceManager::Make(); }
    void open(const char* name, int stars, int level)
    {
        line().SetSaveDataFromFirestore(Json::Object { { "starNum", stars }, { "level", level } });
        panels.ShowUI(UIPanelDataBase(name, UIShowLayer::Popup));
        run(1);
        panel = panels.TryGetUI<ChestPanel>(name);
        ASSERT_TRUE(panel);
    }

    UISystem& panels = UISystem::Instance();
    QPointer<ChestPanel> panel;
};

TEST_F(ChestPanelTest, TellsWhatIsMissing)
{
    open("UIPanel_StarRewards", 8, 1);
    picture("chest-stars");
    EXPECT_TRUE(panel->textTips->text().contains("2"));
    EXPECT_FALSE(panel->btnOpen->isVisible());
    click(panel->btnContinue);
    run(1);
    EXPECT_FALSE(panel);

    open("UIPanel_LevelRewards", 8, 3);
    EXPECT_TRUE(panel->textTips->text().contains("4"));
}

TEST_F(ChestPanelTest, PaysOnceAndWhateverTheScreenDoes)
{
    int chest = 1;
    for (const double leaveAfter : { 0., .7, 1.6, 5. }) {
        const int all
            = Currencies::Instance().Gems() + gemsIn(MergeStarRewardDefinition::Find(chest++)->rewardItemList);
        open("UIPanel_StarRewards", 60, 1);
        const QPointF button = centerOf(panel->btnOpen);
        click(button);
        click(button);
        EXPECT_EQ(Currencies::Instance().Gems(), all);
        run(leaveAfter);
        picture(QString("chest-%1").arg(leaveAfter));
        panels.HideUI(panel);
        run(3);
        EXPECT_EQ(Currencies::Instance().Gems(), all);
        EXPECT_EQ(panels.TryGetUI<TopResourceManager>("UI_TopResource")->gO_Gem->value(), all);
        EXPECT_EQ(line().StarChest()->Id, chest);
    }
}

TEST_F(ChestPanelTest, AnAdvertDoublesItOnce)
{
    const int gems = Currencies::Instance().Gems(), prize = gemsIn(MergeStarRewardDefinition::Find(1)->rewardItemList);
    adverts("cancel");
    open("UIPanel_StarRewards", 10, 1);
    click(panel->btnOpen);
    run(1);
    picture("chest-double"); // the first drawing lays out the panel
    run(3);
    click(panel->btnDouble);
    run(8);
    EXPECT_EQ(Currencies::Instance().Gems(), gems + prize);
    adverts("succeed");
    const QPointF button = centerOf(panel->btnDouble);
    click(button);
    click(button);
    run(8);
    picture("chest-doubled");
    run(5);
    EXPECT_FALSE(panel);
    EXPECT_EQ(Currencies::Instance().Gems(), gems + 2 * prize);
}

TEST_F(ChestPanelTest, TheFirstDayPushesNoAdvertAndLaterOnesMoveNothingForIt)
{
    for (const bool isFirstDay : { false, true }) {
        if (isFirstDay)
            PlayGameTimeManager::Instance().SetFirstGame();
        open("UIPanel_StarRewards", 60, 1);
        click(panel->btnOpen);
        run(1);
        picture(); // lays out the prizes
        run(3);
        picture(isFirstDay ? "chest-first-day" : "chest-later-day");
        EXPECT_EQ(panel->btnDouble->isVisible(), !isFirstDay);
        ASSERT_TRUE(panel->btnNoDouble->isVisible());
        EXPECT_NEAR(centerOf(panel->btnNoDouble).x(), stage().center().x(), 1);
        panels.HideUI(panel);
        run(3);
    }
}
