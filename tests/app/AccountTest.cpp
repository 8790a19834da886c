// The panels around the player's account, by touch, on a phone whose cloud does as it is told.
#include "app/savegame/CloudSystem.h"
#include "app/savegame/UIPanel_AccountLogin.h"
#include "app/savegame/UIPanel_EmailLogin.h"
#include "app/savegame/UI_NewFiling.h"
#include "app/start/GameLoader.h"
#include "base/SaveUtils.h"
#include "engine/run/Clock.h"
#include "game/shell/player/PlayerData.h"
#include "native/Records.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"
#include <QCoreApplication>
#include <QTest>

using Quelto::FirebaseSystem;

struct AccountTest : SavedGameTest {
    AccountTest()
    {
        setClocks("2026-03-01T10:00:00Z");
        phone().callback = [](auto& name, auto& text) { Quelto::BraxoSdkListener::Instance().Receive(name, text); };
        phone().settings.Set("signIn", "succeed");
        cloud().InitSystem();
        stage().window.requestActivate(); // only an active window hears the keyboard
        QCoreApplication::processEvents();
    }
    ~AccountTest() override { EXPECT_EQ(logged.join('\n'), ""); }

    static FirebaseSystem& cloud() { return FirebaseSystem::Instance(); }
    template <class Panel> static Panel* front(const char* name) { return UISystem::Instance().IsFirstUI<Panel>(name); }

    UIPanel_AccountLogin* show()
    {
        cloud().SignInAuto({}, {});
        run(1);
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_AccountLogin", UIShowLayer::Popup));
        run(1);
        return front<UIPanel_AccountLogin>("UIPanel_AccountLogin");
    }
    void tap(const QQuickItem* item, double wait = 2)
    {
        click(item);
        run(wait);
    }
    static void type(const QString& keys)
    {
        for (const QChar key : keys)
            QTest::keyClick(&stage().window, key.toLatin1());
    }
    void letGo() // says yes to untying an account's balloon
    {
        auto* question = front<UIPanel_LoginTip>("UIPanel_LoginTip");
        ASSERT_TRUE(question);
        tap(question->btn_ok);
    }
    UIPanel_EmailLogin* enterEmail(const UIPanel_AccountLogin* panel, const QString& address, const QString& password)
    {
        tap(panel->btn_Email);
        auto* letter = front<UIPanel_EmailLogin>("UIPanel_EmailLogin");
        picture("account-email"); // drawing lays out the lines
        letter->input_Email->SetText("");
        click(letter->input_Email);
        type(address + "\r" + password);
        tap(letter->btn_login);
        return letter;
    }
};

TEST_F(AccountTest, ABalloonIsTiedAndLetGo)
{
    auto* panel = show();
    ASSERT_TRUE(panel);
    EXPECT_FALSE(panel->btn_Copy->isVisible()) << "a guest";
    CloudSystem::Instance().JustifyFirestorePlayerData(false); // as the start does, when nothing has been played yet
    run(1);
    const QDateTime first = cloud().FirestoreDataDate;
    ASSERT_TRUE(first.isValid());
    setClocks(clocks().device.now() + 60'000);
    tap(panel->btn_Google, .5);
    EXPECT_TRUE(FirebaseSystem::IsProviderLinked(FirebaseSystem::AccountProvider_GooglePlayGames));
    EXPECT_EQ(panel->btn_Google->text(), "Marigold");
    EXPECT_TRUE(panel->btn_Copy->isVisible());
    EXPECT_GT(cloud().FirestoreDataDate, first) << "by that name the game is found as it is now";
    tap(panel->btn_Google); // a second tap so soon unties nothing
    EXPECT_TRUE(FirebaseSystem::IsProviderLinked(FirebaseSystem::AccountProvider_GooglePlayGames));
    picture("account");
    tap(panel->btn_Google);
    picture("account-untie");
    letGo();
    EXPECT_FALSE(FirebaseSystem::IsProviderLinked(FirebaseSystem::AccountProvider_GooglePlayGames));
    EXPECT_EQ(panel->btn_Google->text(), "Games");
    EXPECT_TRUE(cloud().IsFirebaseLinked()) << "a guest again";
}

TEST_F(AccountTest, ATownIsSavedBeforeAnotherTakesItsPlace)
{
    GameLoader::Instance().IsLoadingFinish = true;
    auto* panel = show();
    tap(panel->btn_Google);
    const QString town = cloud().FirebaseID() + "/player_data";
    phone().CallStatic("signOutFirestore", {}); // like another phone, with a guest of its own
    cloud().SignInAuto({}, {});
    run(1);
    panel->OnRefresh();
    tap(panel->btn_Facebook);
    const QString here = cloud().FirebaseID() + "/player_data";
    ASSERT_NE(here, town);

    for (const bool canSave : { true, false }) {
        cloud().SetForbidUploadCloudData(!canSave); // forbidden while the cloud copy is of a newer game
        tap(panel->btn_Google);
        auto* question = front<UIPanel_LoginTip>("UIPanel_LoginTip");
        ASSERT_TRUE(question);
        EXPECT_NE(question->tmp_body->text().contains("gone for good"), canSave);
        tap(findItem(question, "close"));
    }
    cloud().SetForbidUploadCloudData(false);

    SaveUtils::SetString("LOCAL_DATA_FIREBASE_ID", "a guest"); // the game here is a guest's, not this account's
    SaveUtils::SetBool("LOCAL_DATA_FIREBASE_ANONYMOUS", true);
    tap(panel->btn_Google);
    ASSERT_TRUE(front<UIPanel_LoginTip>("UIPanel_LoginTip"));
    EXPECT_TRUE(front<UIPanel_LoginTip>("UIPanel_LoginTip")->tmp_body->text().contains("gone for good"));
    tap(findItem(front<UIPanel_LoginTip>("UIPanel_LoginTip"), "close"));

    // Now the game here belongs to another account, which has a cloud copy.
    SaveUtils::SetBool("LOCAL_DATA_FIREBASE_ANONYMOUS", false);
    for (const bool hasPlayed : { false, true }) {
        if (hasPlayed)
            PlayerData::Instance().Experience = 9;
        tap(panel->btn_Google);
        auto* question = front<UIPanel_LoginTip>("UIPanel_LoginTip");
        ASSERT_TRUE(question);
        EXPECT_EQ(question->tmp_body->text().contains("unless it belongs to this name"), hasPlayed);
        picture("account-switch-may-lose");
        tap(findItem(question, "close"));
    }
    cloud().SaveFirebaseID();

    phone().cloud.Set("documents", here, {});
    for (const char* way : { "fail", "succeed" }) {
        phone().settings.Set("cloudCalls", Json::Object { { "setFirestore player_data", way } });
        tap(panel->btn_Google);
        auto* question = front<UIPanel_LoginTip>("UIPanel_LoginTip");
        ASSERT_TRUE(question);
        tap(question->btn_ok);
        EXPECT_EQ(cloud().FirebaseID() + "/player_data", way == QString("fail") ? here : town);
    }
    EXPECT_FALSE(phone().cloud.Get("documents", here).isNull());
}

TEST_F(AccountTest, WhoseBlockIsLiftedCanSaveAgain)
{
    auto* panel = show();
    tap(panel->btn_Google);
    const auto save = [&](const char* flags) {
        phone().cloud.Set("documents", cloud().FirebaseID() + "/black_board", Json::parse(flags));
        setClocks(clocks().device.now() + 60'000);
        const QDateTime before = cloud().FirestoreDataDate;
        tap(panel->btn_Save);
        return cloud().FirestoreDataDate > before;
    };
    EXPECT_FALSE(save(R"({"block_local":1})"));
    EXPECT_FALSE(save(R"({"block_local":1})"));
    EXPECT_TRUE(save("{}"));
}

TEST_F(AccountTest, ATiedBalloonAnswersAsSoonAsItIsSeen)
{
    tap(show()->btn_Google);
    UISystem::Instance().HideUI("UIPanel_AccountLogin");
    run(1);
    tap(show()->btn_Google);
    EXPECT_TRUE(front<UIPanel_LoginTip>("UIPanel_LoginTip"));
}

TEST_F(AccountTest, WhoGetsNoAnswerMayTryAgain)
{
    auto* panel = show();
    phone().settings.Set("cloud", "silent");
    tap(panel->btn_Google);
    EXPECT_TRUE(panel->btn_Google->waiting());
    tap(panel->btn_Facebook);
    EXPECT_FALSE(panel->btn_Facebook->waiting()) << "one at a time";
    run(30);
    EXPECT_FALSE(panel->btn_Google->waiting());

    phone().settings.Set("cloud", "fail");
    setClocks(clocks().device.now() + 60'000);
    tap(panel->btn_Google);
    auto* tip = front<UIPanel_LoginTip>("UIPanel_LoginTip");
    ASSERT_TRUE(tip);
    EXPECT_EQ(tip->tmp_body->text(), "the cloud can't be reached (ERROR_NETWORK_REQUEST_FAILED)");
    tap(tip->btn_ok);
    EXPECT_FALSE(panel->btn_Google->waiting());
}

TEST_F(AccountTest, AnAnswerToWhoeverIsLeavingDoesNotLieOverTheSettings)
{
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Setting", UIShowLayer::Popup));
    run(2);
    auto* settings = front<UIPanelBase>("UIPanel_Setting");
    auto* panel = show();
    ASSERT_TRUE(settings && panel);
    run(1); // a panel that opens by itself takes no taps at first
    phone().settings.Set("signIn", "cancel");
    click(panel->btn_Google);
    click(findItem(panel, "close"));
    run(2);
    ASSERT_TRUE(front<UIPanel_LoginTip>("UIPanel_LoginTip"));
    EXPECT_EQ(settings->mainGroup->opacity(), 0);
    tap(front<UIPanel_LoginTip>("UIPanel_LoginTip")->btn_ok);
    EXPECT_EQ(settings->mainGroup->opacity(), 1);
}

TEST_F(AccountTest, WhatIsDoneWithoutAnAnswerIsSeen)
{
    auto* panel = show();
    phone().settings.Set("cloud", "unheard");
    tap(panel->btn_Google);
    EXPECT_EQ(panel->btn_Google->text(), "Marigold") << "tied";
    EXPECT_TRUE(panel->btn_Copy->isVisible()) << "no guest any more";
    run(30);
    setClocks(clocks().device.now() + 60'000);
    tap(panel->btn_Google);
    letGo();
    EXPECT_EQ(panel->btn_Google->text(), "Games") << "let go";
}

TEST_F(AccountTest, WhoKeepsTheGameHereCanStillSaveIt)
{
    GameLoader::Instance().IsLoadingFinish = true;
    auto* panel = show();
    tap(panel->btn_Google);
    phone().settings.Set("cloudCalls", Json::Object { { "readFirestore player_data", "fail" } });
    tap(panel->btn_Recovery);
    EXPECT_FALSE(panel->btn_Recovery->waiting()) << "the player is told at once";
    phone().settings.Set("cloudCalls", Json::Object());

    const auto save = [&] {
        tap(panel->btn_Save);
        return cloud().FirestoreDataDate;
    };
    const QDateTime first = save();
    ASSERT_TRUE(first.isValid());
    tap(panel->btn_Recovery);
    auto* question = front<UI_NewFiling>("UI_NewFiling");
    ASSERT_TRUE(question);
    tap(question->btn_Cancel);
    setClocks(clocks().device.now() + 60'000);
    EXPECT_GT(save(), first);
}

TEST_F(AccountTest, WhereAnotherTownIsUpThereThePlayerSaysWhichOneStays)
{
    GameLoader::Instance().IsLoadingFinish = true;
    auto* panel = show();
    tap(panel->btn_Google);
    const QString copy = cloud().FirebaseID() + "/player_data";
    phone().cloud.Set("documents", copy, With(phone().cloud.Get("documents", copy), "localid", "another phone"));
    SaveUtils::SetString("LOCAL_DATA_FIREBASE_ID", "somebody else");
    run(2);
    EXPECT_EQ(panel->lbl_LoginState->text(), "There is another town up there. Which one is yours?");
    picture("account-two-towns");
    tap(panel->btn_Save);
    auto* question = front<UI_NewFiling>("UI_NewFiling");
    ASSERT_TRUE(question);
    picture("two-games-save");
    tap(question->btn_Cancel);
    EXPECT_EQ(panel->lbl_LoginState->text(), "Just now");
}

TEST_F(AccountTest, AnAddressIsKeptAndThePasswordIsNot)
{
    auto* panel = show();
    enterEmail(panel, "mia@town.example", " secret ");
    EXPECT_TRUE(FirebaseSystem::IsProviderLinked(FirebaseSystem::AccountProvider_Email));
    EXPECT_EQ(front<UIPanelBase>("UIPanel_AccountLogin"), panel);
    EXPECT_EQ(panel->btn_Email->text(), "mia");
    EXPECT_FALSE(reports().contains("secret"));

    tap(panel->btn_Email);
    letGo();
    tap(panel->btn_Email);
    auto* letter = front<UIPanel_EmailLogin>("UIPanel_EmailLogin");
    ASSERT_TRUE(letter);
    EXPECT_EQ(letter->input_Email->text(), "mia@town.example");
    EXPECT_EQ(letter->input_Password->text(), "");
    EXPECT_TRUE(letter->btn_login->disabled());
}

TEST_F(AccountTest, ANameThatBelongsToAnotherGameIsAQuestion)
{
    auto* panel = show();
    enterEmail(panel, "mia@town.example", "secret");
    const QString first = cloud().FirebaseID();
    phone().CallStatic("signOutFirestore", {}); // like another phone, with a guest of its own
    cloud().SignInAuto({}, {});
    run(1);
    ASSERT_NE(cloud().FirebaseID(), first);
    panel->OnRefresh();
    run(2);

    const QString guest = cloud().FirebaseID();
    const auto question = [&] { return front<UIPanel_LoginTip>("UIPanel_LoginTip"); };
    auto* letter = enterEmail(panel, "mia@town.example", "wrong!");
    ASSERT_TRUE(question());
    EXPECT_EQ(question()->tmp_title->text(), "That didn't work");
    tap(question()->btn_ok);
    EXPECT_EQ(front<UIPanelBase>("UIPanel_EmailLogin"), letter) << "to try again";

    click(letter->input_Password);
    type("\b\b\b\b\b\bsecret\r");
    run(2);
    ASSERT_TRUE(question());
    EXPECT_EQ(question()->tmp_title->text(), "Switch games?");
    tap(findItem(question(), "close"));
    EXPECT_EQ(cloud().FirebaseID(), guest) << "no";

    tap(letter->btn_login);
    ASSERT_TRUE(question());
    tap(question()->btn_ok);
    EXPECT_EQ(cloud().FirebaseID(), first) << "yes";
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_EmailLogin"));
}

TEST_F(AccountTest, TheBetterGameIsTheMainCall)
{
    int taken = 0;
    const auto ask = [&](int phone, int cloud) {
        UIPanelData_NewFiling question;
        question.localLevel = phone;
        question.cloudLevel = cloud;
        question.cloudDate = QDateTime::fromMSecsSinceEpoch(clocks().device.now()).addDays(-1);
        question.DownloadDataCB = [&] { ++taken; };
        UISystem::Instance().ShowUI(std::move(question));
        run(3);
        return front<UI_NewFiling>("UI_NewFiling");
    };
    auto* question = ask(12, 18);
    ASSERT_TRUE(question);
    picture("two-games");
    EXPECT_TRUE(question->btn_OK->pulse());
    EXPECT_EQ(question->t_CloudDate->text(), "Saved yesterday");
    click(question->btn_OK);
    tap(question->btn_OK); // a second tap, right after the first
    EXPECT_EQ(taken, 1);

    question = ask(18, 12);
    ASSERT_TRUE(question);
    EXPECT_TRUE(question->btn_Cancel->pulse());
    picture("two-games-phone");
    tap(question->btn_Cancel);
    EXPECT_EQ(taken, 1);
    EXPECT_FALSE(UISystem::Instance().HasUI());
}
