// The newspaper with a message from the game's makers: what its coupon costs, that it pays once, how it comes and goes.
#include "app/start/ActivitySystemOpenConfig.h"
#include "game/menu/pages/HomeFeature.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/promotion/messages/UIPanelData_CrossPromotion.h"
#include "game/promotion/messages/UIPanel_InAppMessage.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"
#include "ui/panels/UISystem.h"

struct MessagePanel : BoardTest {
    MessagePanel()
    {
        for (const char* what : { "payment", "advert" })
            phone().settings.Set(what, "succeed");
        Quelto::BraxoSdkListener::Instance().Enable();
        Quelto::Activity::ActivitySystem::Instance().InitSystemAsync(ActivitySystemOpenConfig());
        InAppMessageSystem::Instance().InitSystem();
        Billing::Instance().QueryOrder();
        run(1.5);
    }
    void send(const QString& action, const QString& image = {})
    {
        const Json json = Json::Object { { "id", action }, { "title", "The Fountain Runs Again" },
            { "body", "Alex mended it, and finished nearly all of it." }, { "image", image }, { "action", action } };
        phone().SendCallback("onInAppMessageDisplayed", QString::fromStdString(json.write()));
        run(1.2);
    }
    UIPanel_InAppMessage* open()
    {
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_InAppMessage", UIShowLayer::Popup));
        run(1.5);
        return panel();
    }
    static UIPanel_InAppMessage* panel()
    {
        return UISystem::Instance().TryGetUI<UIPanel_InAppMessage>("UIPanel_InAppMessage");
    }
    static const InAppMessagePackData* current() { return InAppMessageSystem::Instance().CurrentPackData(); }
    static bool isOnHomePage()
    {
        const auto& all = HomeFeature::All();
        return std::ranges::find(all, "message", &HomeFeature::name)->IsShown();
    }
    static Currencies& wallet() { return Currencies::Instance(); }
};

TEST_F(MessagePanel, ACouponPaysOnce)
{
    const struct {
        const char *action, *price;
        int gems, coins; // how many more the player has afterwards
    } cases[] {
        { "app://pack?type=free&rewards=gems:5", "Free", 5, 0 },
        { "app://pack?type=free&lt=600&rewards=gems:5,coins:7,Desserts_1:1,Candy_1:1,gems:1", "Free", 6, 7 },
        { "app://pack?type=gems&num=20&rewards=coins:7", "20", -20, 7 },
        { "app://pack?type=coins&num=30&lt=600&rewards=gems:5", "30", 5, -30 },
        { "app://pack?type=iap&payid=7&rewards=coins:7", "$0.99", 0, 7 },
        { "app://pack?type=ad&rewards=gems:5", "Free", 5, 0 },
    };
    for (const auto& [action, price, moreGems, moreCoins] : cases) {
        const int gems = wallet().Gems(), coins = wallet().Coins();
        send(action);
        auto* buy = open()->btn_Buy.get();
        EXPECT_EQ(buy->text(), price) << action;
        for (int tap = 0; tap < 4 && panel(); ++tap) { // some taps come while the panel leaves
            click(buy);
            run(.1);
        }
        run(10);
        EXPECT_FALSE(panel()) << action;
        EXPECT_EQ(wallet().Gems() - gems, moreGems) << action;
        EXPECT_EQ(wallet().Coins() - coins, moreCoins) << action;
    }
}

TEST_F(MessagePanel, WhoHasTooLittleKeepsItForLater)
{
    send("app://pack?type=gems&num=5000&rewards=coins:7");
    const int gems = wallet().Gems(), coins = wallet().Coins();
    auto* buy = open()->btn_Buy.get();
    click(buy);
    run(2);
    ASSERT_TRUE(panel());
    EXPECT_EQ(wallet().Coins(), coins);
    wallet().Add(CurrencyID::Gems, 5000, "test");
    click(buy);
    run(2);
    EXPECT_EQ(wallet().Gems(), gems);
    EXPECT_EQ(wallet().Coins(), coins + 7);
}

TEST_F(MessagePanel, OneThatLastsWaitsAtHomeAndGoesWithItsTime)
{
    EXPECT_FALSE(open()) << "there is none";
    send("app://pack?type=coins&num=5&lt=600&rewards=gems:5");
    EXPECT_FALSE(isOnHomePage());
    open()->Close();
    run(2);
    EXPECT_TRUE(isOnHomePage());
    EXPECT_TRUE(open()->countDownGO->isVisible());
    clocks().server.set(current()->ShowEndDate.toMSecsSinceEpoch());
    run(2);
    EXPECT_FALSE(panel());
    EXPECT_FALSE(isOnHomePage());
}

TEST_F(MessagePanel, WordsAreReadAndGone)
{
    send("app://pack?type=ui", "https://localhost:1/fountain.png");
    auto* page = open();
    EXPECT_FALSE(page->coupon->isVisible());
    EXPECT_TRUE(page->photo->isVisible());
    picture("message_words");
    click(page->btn_Read);
    run(2);
    EXPECT_FALSE(panel());
    EXPECT_FALSE(current());
}

TEST_F(MessagePanel, AGameIsPromotedFromThenOn)
{
    auto& games = Activity_CrossPromotion::Instance();
    send("app://crosspromotion?package=com.vantorel.owlpost");
    EXPECT_FALSE(games.HasPromotion());
    UISystem::Instance().ShowUI(UIPanelData_CrossPromotion(current()->id));
    run(2);
    EXPECT_TRUE(UISystem::Instance().TryGetUI("UIPanel_CrossPromotion"));
    EXPECT_TRUE(games.HasPromotion());
    EXPECT_FALSE(current());
}
