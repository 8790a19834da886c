// Money that was paid is never lost, whenever the phone ends the program.
#include "engine/wiring/Single.h"
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/core/run/NativeStart.h"
#include "tests/journeys/Player.h"
#include "tests/support/Game.h"

TEST(Purchase, SurvivesAKillAtAnyMoment)
{
    Player player;
    int paid = 0; // gems that the program has confirmed
    for (int round = 1; round <= 4; ++round) {
        player.command("set payment succeed");
        const int most = paid + 30;
        // The commands are queued without reading answers, so the kill below hits the program
        // somewhere in the middle of them. In the first round 30 payments are sent and 3
        // confirmed, so 3 to 30 must be found afterwards.
        for (int i = paid; i < most; ++i) {
            player.send(R"(ask pay [5, "gems", "{}"])");
            player.send("wait 0.05");
        }
        // Two answers belong to each payment, its own and that of the wait behind it.
        for (const int enough = paid + 3 * round; paid < enough; ++paid)
            ASSERT_TRUE(player.answer().isObject() && player.answer().isObject());
        player.kill();
        player.start();
        const auto found = Json::parse(player.ask("unfinishedPurchases", {}).toText());
        EXPECT_GE(int(found.array().size()), paid);
        EXPECT_LE(int(found.array().size()), most);
        // What was found is the base of the next round, as these purchases stay unfinished: with
        // 12 found, round 2 sends up to 42 and confirms up to 18.
        paid = int(found.array().size());
    }
}

TEST(Purchase, IsGivenOnceWheneverTheGameIsKilled)
{
    Player player;
    player.comeHome();
    for (int round = 1; round <= 5; ++round) {
        player.command("set payment succeed");
        for (int i = 0; i < 10; ++i) {
            // A new name each: a pack that is being paid isn't sold again.
            const QString name = QString("%1_%2").arg(round).arg(i);
            player.send("buy Purse" + name + " 1 gems,60");                // gems fly to their counter
            player.send("buy Basket" + name + " 68 coins,7;Desserts_3,1"); // a popup shows them
            player.send("wait 0.03");
        }
        // Each of the ten turns sends three commands, so 5 to 25 of the 30 answers are read before
        // the kill, which falls later in every round.
        for (int i = 0; i < 5 * round; ++i)
            player.answer();
        player.kill();
        player.start();
        player.comeHome();
    }
    player.command("set payment succeed");
    player.command("buy Gems1");
    player.wait(2);
    EXPECT_EQ(player.ask("unfinishedPurchases", {}).toText(), "[]");

    const auto saved = [&](const char* key) {
        return Json::parse(player.ask("mmGetStringValue", { key, "" }).toText());
    };
    const auto number = [&](const char* key) { return player.ask("mmGetIntValue", { key, 0 }).toQString().toInt(); };
    const Json book = saved("billings_purchase_token");
    const int orders = int(book.object().size());
    // How many purchases outlive the kills differs from run to run, so the sums are worked out
    // from the book. With 25 orders, 12 of them with payID 1, there must be 820 gems, 191 coins
    // and 13 entries in the reward box.
    const auto gems
        = int(std::ranges::count_if(book.object(), [](auto& one) { return one.second["payID"].toInt() == 1; }));
    EXPECT_EQ(std::stoi(book.object().back().first), orders) << "the store counts them, too";
    EXPECT_GT(orders, 20);
    EXPECT_EQ(number("player_pay_order"), orders);
    EXPECT_EQ(number("Currency_Gems"), 100 + 60 * gems);
    EXPECT_EQ(number("Currency_Coins"), 100 + 7 * (orders - gems));
    EXPECT_EQ(int(saved("RewardBox_Reward")["mainLine"].array().size()), orders - gems);
    player.quit();
}

TEST(Purchase, IsChosenByTouch)
{
    Player player;
    // The payment setting is left alone here, unlike in the tests above, and the purchase waits
    // for a touch on the dialog.
    player.ask("pay", { 5, "gems", R"({"cost":4.99})" });
    player.wait(1);
    player.touch("UIPanel_PhoneDialog/yes");
    player.wait(1);
    EXPECT_EQ(player.ask("unfinishedPurchases", {}).toText(), "[5]");
    EXPECT_EQ(player.state()["faults"].array().size(), 0);
    player.quit();
}

// A listener takes the shop's place here: what it hears, a player would get.
struct BoughtPacks : GameTest {
    ~BoughtPacks() override { End(); }
    void Start()
    {
        // Start() also serves as a restart: the old game goes first, and the new phone uses the
        // same folder, so purchases saved there are found again.
        End();
        phone.emplace(folder.path()).settings.Set("payment", "succeed");
        SetNativeSide(&*phone);
        single<Quelto::BraxoSdk_Android>().CreateBridge();
        loop().startSteps(nullptr, Quelto::NativeStart::InitAsync);
        run(2);
    }
    void End()
    {
        // The order matters: the game ends while its native side still exists, and the pointer to
        // the phone is cleared before the phone is destroyed.
        endGame();
        SetNativeSide(nullptr);
        phone.reset();
    }
    void OpenShop()
    {
        Quelto::BraxoSdkListener::Instance().OnPaymentMerchantWithPayloadSuccess.listen(
            nullptr, [this](auto, int id, const QString& payload, const QString& token) {
                heard << QString::number(id) + ' ' + payload;
                tokens << token;
            });
    }
    // Lets the game run, then hands over what was heard and empties the list. A second call that
    // gives nothing shows that no purchase arrived twice.
    QStringList Heard()
    {
        run(1);
        return std::exchange(heard, {});
    }

    QTemporaryDir folder;
    std::optional<LocalNative> phone;
    QStringList heard, tokens;
    const QStringList both { R"(13 {"saveid":"a"})", R"(14 {"saveid":"b"})" };
};

TEST_F(BoughtPacks, BackToBackArriveOnceEach)
{
    for (const bool isShopOpen : { true, false }) { // without the shop, purchases wait for it
        Start();
        if (isShopOpen)
            OpenShop();
        Quelto::BraxoSdk::Instance().PayWithPayload(13, R"({"saveid":"a"})");
        Quelto::BraxoSdk::Instance().PayWithPayload(14, R"({"saveid":"b"})");
        if (!isShopOpen) {
            EXPECT_EQ(Heard(), QStringList());
            OpenShop();
        }
        EXPECT_EQ(Heard(), both);
        EXPECT_EQ(Heard(), QStringList());

        Start(); // killed before the shop had granted the second one
        OpenShop();
        Quelto::BraxoSdk::Instance().ShippingGoods(tokens[0]);
        // The first purchase has been shipped by now, so asking again must bring just the second.
        // Its token is added as tokens[2], behind the two from before the restart.
        Quelto::BraxoSdk::Instance().HasPaid(-1);
        EXPECT_EQ(Heard(), both.mid(1));
        EXPECT_EQ(tokens[2], tokens[1]) << "by which the shop knows it";
        // Shipping the second one and clearing the tokens leaves nothing over for the next turn of
        // the loop, which counts on the indices 0 to 2 again.
        Quelto::BraxoSdk::Instance().ShippingGoods(tokens[1]);
        tokens.clear();
    }
}
