// The player rates the game: how the stars are set, and where the answer goes.
#include "game/menu/panels/UIPanel_Evaluate.h"
#include "game/menu/panels/UIPanel_Suggest.h"
#include "sdk/core/config/WebAddresses.h"
#include "tests/sdk/Phone.h"
#include "tests/support/WebServer.h"
#include "ui/panels/UISystem.h"

struct RatingTest : PhoneTest {
    RatingTest()
    {
        connect();
        phone.answer = "com.vantorel.game";
        panels.ShowUI(UIPanelDataBase("UIPanel_Evaluate", UIShowLayer::Popup));
        run(2.5);
        panel = panels.TryGetUI<UIPanel_Evaluate>("UIPanel_Evaluate");
    }
    QString lit() const // "11100"
    {
        QString all;
        for (const auto* star : panel->star)
            all += QString::number(star->scale());
        return all;
    }
    void rate(int stars)
    {
        click(panel->btn_Star[stars - 1]);
        run(2);
    }
    UISystem& panels = UISystem::Instance();
    UIPanel_Evaluate* panel;
};

TEST_F(RatingTest, StarsFollowTheFinger)
{
    EXPECT_EQ(lit(), "11111");
    for (const auto& [stars, seen] : { std::pair(2, "11000"), { 4, "11110" }, { 4, "11110" }, { 1, "10000" } }) {
        rate(stars);
        EXPECT_EQ(lit(), seen);
    }
    click(panel->btn_Star[4]);
    run(.3); // the stars are half way
    click(panel->btn_Star[2]);
    run(2);
    EXPECT_EQ(lit(), "11100");
    picture("rating");
}

TEST_F(RatingTest, ManyStarsLeadToTheStore)
{
    rate(4);
    phone.asked.clear();
    click(panel->btn_Rate);
    EXPECT_TRUE(phone.asked.contains("getApp('com.vantorel.game')"));
    run(2);
    EXPECT_FALSE(panels.HasUIInShow());
}

TEST_F(RatingTest, FewStarsAskForALetter)
{
    WebServer server;
    Quelto::WebAddresses::Instance().UseServer(server.address(""));
    for (const char* words : { "", "More cats,\nplease. \"Soon\"" }) {
        panels.ShowUI(UIPanelData_Suggest(3));
        run(1.5);
        auto* letter = panels.TryGetUI<UIPanel_Suggest>("UIPanel_Suggest");
        letter->t_Suggest->SetText(words);
        run(.1);
        picture("suggest");
        click(letter->btn_Rate);
        run(1);
        EXPECT_FALSE(panels.TryGetUI("UIPanel_Suggest"));
    }
    EXPECT_TRUE(waitFor([&] { return !server.asked.isEmpty(); }));
    EXPECT_EQ(server.asked.size(), 1) << "an empty letter isn't sent";
    EXPECT_EQ(server.asked[0].body, R"({"app_name":"vantorel","rate":3,"feedback":"More cats,\nplease. \"Soon\""})");
}

TEST_F(RatingTest, TheLetterFollowsTheStars)
{
    rate(2);
    click(panel->btn_Rate);
    run(2);
    auto* letter = panels.TryGetUI<UIPanel_Suggest>("UIPanel_Suggest");
    ASSERT_TRUE(letter);
    EXPECT_EQ(letter->data<UIPanelData_Suggest>()->stars, 2);
    letter->t_Suggest->SetText(QString("word ").repeated(300));
    EXPECT_LE(letter->t_Suggest->text().size(), letter->t_Suggest->limit());
    picture("suggest-long");
}
