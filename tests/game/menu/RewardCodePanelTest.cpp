// A code is typed, and what it brings is paid.
#include "base/Localization.h"
#include "game/menu/panels/UIPanel_RewardCode.h"
#include "tests/support/OnlineGame.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"

struct RewardCodePanel : OnlineGameTest {
    RewardCodePanel()
    {
        phone().cloud.Set("codes", "LANTERN", Json::parse(R"({"gift":[{"name":"gems","num":50}],"most":1})"));
        before = gems();
        open();
    }
    void open()
    {
        panels.ShowUI(UIPanelDataBase("UIPanel_RewardCode", UIShowLayer::TopPopup));
        run(1);
        panel = panels.TryGetUI<UIPanel_RewardCode>("UIPanel_RewardCode");
        ASSERT_TRUE(panel);
    }
    void submit(const char* code)
    {
        panel->_inputField->SetText(code);
        click(panel->btn_ok);
    }
    QString said() const
    {
        const auto* tip = panels.TryGetUI<UIPanel_LoginTip>("UIPanel_LoginTip");
        return tip ? tip->tmp_body->text() : QString();
    }
    void collect()
    {
        run(2);
        click(findItem(stage().canvas, "UIPanel_ShowRewards/collect"));
        run(2);
    }
    static int gems() { return Currencies::Instance().Gems(); }
    UISystem& panels = UISystem::Instance();
    QPointer<UIPanel_RewardCode> panel;
    int before = 0;
};

TEST_F(RewardCodePanel, ACodeIsPaidAndThePanelGoes)
{
    picture("code");
    submit("");
    run(1);
    EXPECT_EQ(said(), "");
    submit("LANTERN");
    collect();
    EXPECT_EQ(gems(), before + 50);
    EXPECT_FALSE(panel);
}

TEST_F(RewardCodePanel, ARefusedCodeCanBeMended)
{
    submit("LANTERM");
    run(2);
    picture("code-refused");
    EXPECT_EQ(said(), Localization::Translate("Obj/Redemption_Code/NotTip"));
    EXPECT_EQ(panels.TryGetUI("UIPanel_LoginTip")->parentItem(), panel->parentItem()) << "the bar would lie over it";
    click(findItem(stage().canvas, "UIPanel_LoginTip/okay"));
    run(1);
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->_inputField->text(), "LANTERM");
    submit("LANTERN");
    collect();
    EXPECT_EQ(gems(), before + 50);

    open();
    EXPECT_EQ(panel->_inputField->text(), "");
    submit("LANTERN");
    run(2);
    EXPECT_EQ(said(), Localization::Translate("Obj/Redemption_Code/NotTip4"));
    EXPECT_EQ(gems(), before + 50);
}

TEST_F(RewardCodePanel, AnAnswerAfterThePanelHasGoneStillPays)
{
    submit("LANTERN");
    panels.HideUI(panel);
    collect();
    EXPECT_FALSE(panel);
    EXPECT_EQ(gems(), before + 50);
}

TEST_F(RewardCodePanel, ASilentCloudIsSaidOnce)
{
    phone().settings.Set("cloud", "later");
    submit("LANTERN");
    run(31);
    EXPECT_EQ(said(), Localization::Translate("Code/NoAnswer"));
    EXPECT_FALSE(panel->btn_ok->waiting());
    phone().settings.Set("cloud", "succeed");
    panels.HideUI("UIPanel_LoginTip");
    run(1);
    submit("LANTERN");
    collect();
    EXPECT_EQ(gems(), before + 50);
}
