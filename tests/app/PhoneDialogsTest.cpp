// What a player sees of the phone, answered by touch.
#include "app/start/PhoneDialogs.h"
#include "engine/run/AppPause.h"
#include "engine/run/Tween.h"
#include "engine/scene/Touch.h"
#include "native/LocalNative.h"
#include "tests/support/Game.h"
#include <QTemporaryDir>

struct PhoneDialogsTest : GameTest {
    QTemporaryDir folder;
    LocalNative phone { folder.path() };
    PhoneDialogs dialogs { false };
    QStringList heard;
    PhoneDialogsTest()
    {
        open("UIPanel_WidgetSheet"); // stands for the game below the dialogs
        phone.screen = &dialogs;
        phone.callback
            = [this](const QString& name, const QString& text) { heard << name + ' ' + text.section('|', 0, 0); };
    }
    ~PhoneDialogsTest() override { EXPECT_EQ(logged, QStringList()); }

    QString ask(const char* method, const QVariantList& arguments, const char* button, const char* shown = "")
    {
        heard.clear();
        phone.CallStatic(method, arguments);
        run(1);
        picture(shown); // drawing lays out the rows
        click(findItem(stage().canvas, QString("UIPanel_PhoneDialog/") + button));
        run(1);
        EXPECT_FALSE(findItem(stage().canvas, "UIPanel_PhoneDialog")) << "it is gone";
        return heard.join(", ");
    }
};

TEST_F(PhoneDialogsTest, TheStoreSellsOrNot)
{
    const QVariantList gems { 5, "gems", R"({"saveid":"gems","cost":4.99})" };
    EXPECT_EQ(ask("pay", gems, "yes", "phone_store"), "onPaymentMerchantWithPayload 5");
    EXPECT_EQ(ask("pay", gems, "no"), "onPaymentCanceled 5");
    EXPECT_EQ(ask("pay", gems, "close"), "onPaymentCanceled 5");
}

// The game stands still under an advert: flights, waits and clocks go on where they were.
TEST_F(PhoneDialogsTest, AnAdvertRewardsWhoStaysAndTheGameRests)
{
    auto* flying = fromText("Item {}");
    tw::play(tw::x(flying, 300, 3, QEasingCurve::Linear), flying);
    QList<bool> pauses;
    appPause().changed.listen(nullptr, [&](bool isOn) { pauses << isOn; });
    run(1);
    const double place = flying->x(), time = loop().unscaledTime;
    const auto watch = [&](double seconds, const char* button) {
        heard.clear();
        phone.CallStatic("showRewardAd", { "Energy", 3 });
        run(seconds);
        picture("phone_advert");
        click(findItem(stage().canvas, QString("UIPanel_PhoneAdvert/") + button));
        run(.1);
        EXPECT_FALSE(findItem(stage().canvas, "UIPanel_PhoneAdvert"));
        return heard.join(", ");
    };
    EXPECT_EQ(watch(3, "close"), "onAdShow 2, onVideoAdClosed Energy");
    EXPECT_EQ(watch(6, "close"), "onAdShow 2, onReceiveReward 0, onVideoAdClosed Energy") << "as good as the button";
    EXPECT_EQ(watch(6, "yes"), "onAdShow 2, onReceiveReward 0, onVideoAdClosed Energy");
    EXPECT_NEAR(flying->x(), place + 100 * (loop().unscaledTime - time), 1);
    EXPECT_LT(loop().unscaledTime - time, .5);
    EXPECT_EQ(pauses, QList<bool>({ true, false, true, false, true, false }));
}

TEST_F(PhoneDialogsTest, ASecondTapOnAnAdvertsCrossIsNotForTheGame)
{
    auto* below = qobject_cast<TouchItem*>(fromText("TouchItem { anchors.fill: parent }"));
    int clicks = 0;
    below->onClick = [&] { ++clicks; };
    phone.CallStatic("showRewardAd", { "Energy", 3 });
    run(1);
    const auto* cross = findItem(stage().canvas, "UIPanel_PhoneAdvert/close");
    const QPointF place = cross->mapToItem(stage().canvas, cross->boundingRect().center());
    for (int taps = 0; taps < 3; ++taps, run(.1))
        click(place);
    EXPECT_EQ(clicks, 0);
    run(.2);
    click(place);
    EXPECT_EQ(clicks, 1);
}

TEST_F(PhoneDialogsTest, ASignInTakesAName)
{
    EXPECT_EQ(ask("loginGoogle", {}, "yes", "phone_signin"), "onLoginGoogleSuccess Marigold");
    EXPECT_EQ(ask("signInWithPlayGames", {}, "no"), "onFirestoreConnectError ERROR_CANCELED");
}

TEST_F(PhoneDialogsTest, NoticesAndBanner)
{
    phone.CallStatic("toast", { "Your energy is back\nCome and bake something" });
    phone.CallStatic("showBanner", { 4 });
    run(.5);
    picture("phone_notice");
    phone.CallStatic("closeBanner", {});
    phone.CallStatic("alert", { "Sorry", "The square is closed for the night." });
    run(1);
    picture("phone_alert");
    click(findItem(stage().canvas, "UIPanel_PhoneDialog/yes"));
    run(1);
    EXPECT_FALSE(findItem(stage().canvas, "UIPanel_PhoneDialog"));
}

TEST_F(PhoneDialogsTest, NothingCanBeTouchedWhileThePhoneIsBusy)
{
    auto* below = qobject_cast<TouchItem*>(fromText("TouchItem { anchors.fill: parent }"));
    int clicks = 0;
    below->onClick = [&] {
        ++clicks;
        phone.CallStatic("showProgressBar", {});
        phone.CallStatic("showProgressBar", {});
    };
    for (int i = 0; i < 3; ++i) // as fast as fingers are, with no frame between
        click({ 540, 900 });
    EXPECT_EQ(clicks, 1);
    stage().window.resize(900, 900);
    run(.5);
    for (const QPointF corner : { QPointF(5, 5), QPointF(2155, 2155) })
        click(corner);
    EXPECT_EQ(clicks, 1);
    stage().window.resize(540, 1080);
    picture("phone_waiting");

    phone.CallStatic("hideProgressBar", {});
    EXPECT_FALSE(findItem(stage().canvas, "UIPanel_PhoneWaiting"));
    press({ 540, 900 });
    phone.CallStatic("showProgressBar", {}); // the finger was down already
    release({ 540, 900 });
    EXPECT_EQ(clicks, 1);
    phone.CallStatic("hideProgressBar", {});
    click({ 540, 900 });
    EXPECT_EQ(clicks, 2);
}
