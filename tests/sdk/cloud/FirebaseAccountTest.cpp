#include "sdk/core/reports/LogUtils.h"
#include "sdk/core/saving/SaveUtils.h"
#include "tests/sdk/cloud/CloudPhone.h"

using namespace Quelto;

struct FirebaseAccountTest : CloudPhoneTest {
    void be(const char* id, bool isAnonymous = false)
    {
        phone.answers["getFirebaseUserId"] = QString(id);
        phone.answers["isAnonymous"] = isAnonymous;
    }
    void signIn() { cloud.SignInAuto(note("in"), note("failed")); }
    void signInByMail() { cloud.SignIn_WithEmail("mia@home.example", "secret", note("in"), note("failed")); }
    void relink() { cloud.RelinkLastChooseProvider(note("relinked"), note("not relinked")); }
    QStringList connect(const char* id, bool isAnonymous = false)
    {
        be(id, isAnonymous);
        return answer("onFirestoreConnected", "");
    }
    QStringList refuse(const char* payload) { return answer("onFirestoreConnectError", payload); }
    static QString owner() { return SaveUtils::GetString("LOCAL_DATA_FIREBASE_ID"); }
};

TEST_F(FirebaseAccountTest, WhoseGameThisDeviceHasDecidesWhatASignInMeans)
{
    struct {
        const char *known, *now, *result, *owner;
        bool mayUpload;
    } const cases[] {
        { "", "ada", "in NeedCheckCloudData", "ada", true },
        { "ada", "ada", "in Success", "ada", true },
        { "ada", "bob", "in NeedCheckCloudData", "ada", false },
        { "ada", "", "failed error result error", "ada", false },
    };
    EXPECT_FALSE(cloud.CanUploadCloudData());
    for (const auto& one : cases) {
        SaveUtils::SetString("LOCAL_DATA_FIREBASE_ID", one.known);
        signIn();
        EXPECT_EQ(connect(one.now), QStringList(one.result));
        EXPECT_EQ(owner(), one.owner) << one.result;
        EXPECT_EQ(cloud.FirebaseID(), one.now);
        EXPECT_EQ(cloud.CanUploadCloudData(), one.mayUpload) << one.result;
    }
}

TEST_F(FirebaseAccountTest, WhatWasFoundInOneAccountHoldsForThatOne)
{
    signIn();
    connect("ada");
    cloud.SetForbidUploadCloudData(true);
    EXPECT_FALSE(cloud.CanUploadCloudData());
    connect("bob");
    cloud.SaveFirebaseID();
    EXPECT_TRUE(cloud.CanUploadCloudData());
}

TEST_F(FirebaseAccountTest, OnlyAnAccountWithANameIsRememberedByIt)
{
    EXPECT_EQ(cloud.LastCache_FirebaseID(), "");
    signIn();
    connect("ada", true);
    EXPECT_EQ(cloud.LastCache_FirebaseID(), "");
    signInByMail();
    connect("ada"); // the guest has a name now
    EXPECT_EQ(cloud.LastCache_FirebaseID(), "ada");
}

TEST_F(FirebaseAccountTest, EveryRefusalReachesWhoAsked)
{
    for (const auto& [payload, told] : {
             std::pair { "ERROR_EMAIL_ALREADY_IN_USE|It is Bob's|really", "ChangeAccountManual It is Bob's|really" },
             { "ERROR_CREDENTIAL_ALREADY_IN_USE|", "ChangeAccountManual " },
             { "ERROR_WRONG_PASSWORD|No", "ERROR_WRONG_PASSWORD No" },
             { "ERROR_CANCELED|", "ERROR_CANCELED " },
             { "ERROR_EMAIL_ALREADY_IN_USE", "error result error" },
             { "{}", "error result error" },
             { "", "error result error" },
         }) {
        signInByMail();
        EXPECT_TRUE(phone.hasBar);
        EXPECT_EQ(refuse(payload), QStringList(QString("failed ") + told));
        EXPECT_FALSE(phone.hasBar);
        EXPECT_EQ(refuse(payload), QStringList()) << "the same answer twice";
    }
}

TEST_F(FirebaseAccountTest, ARelinkTakesTheOtherAccountsGameWhateverTheDeviceKnew)
{
    SaveUtils::SetString("LOCAL_DATA_FIREBASE_ID", "bob");
    signInByMail();
    refuse("ERROR_EMAIL_ALREADY_IN_USE|It is Bob's");
    phone.asked.clear();
    relink();
    relink();                                                               // two quick taps
    phone.asked.removeIf([](auto& call) { return call.startsWith("mm"); }); // saved values
    EXPECT_EQ(phone.asked,
        QStringList({ "isAnonymous()", "getFirebaseUserId()", "signOutFirestore()", "showProgressBar()",
            "setSignInProvider(password, mia@home.example, secret)", "signIn()" }));
    EXPECT_EQ(cloud.FirebaseID(), "");
    EXPECT_EQ(connect("bob"), QStringList("relinked DownloadCloudDataForce"));
    EXPECT_FALSE(phone.hasBar);
    phone.asked.clear();
    relink();
    EXPECT_EQ(phone.asked, QStringList()) << "only after a refusal: it would sign out for nothing";
}

TEST_F(FirebaseAccountTest, ARelinkThatCameToNothingLeavesTheGameAlone)
{
    SaveUtils::SetString("LOCAL_DATA_FIREBASE_ID", "ada");
    for (const bool isAnswered : { true, false }) {
        signInByMail();
        refuse("ERROR_EMAIL_ALREADY_IN_USE|It is Bob's");
        relink();
        phone.asked.clear();
        if (isAnswered) {
            EXPECT_EQ(refuse("ERROR_NETWORK_REQUEST_FAILED|Gone"),
                QStringList("not relinked ERROR_NETWORK_REQUEST_FAILED Gone"));
            EXPECT_EQ(phone.askedFor("signIn").size(), 1) << "back into the former account";
            EXPECT_EQ(connect("ada"), QStringList());
            EXPECT_TRUE(cloud.CanUploadCloudData());
        } else
            EXPECT_EQ(news(31), QStringList());
        EXPECT_FALSE(phone.hasBar);
        signIn();
        EXPECT_EQ(connect("ada"), QStringList("in Success"));
    }
}

TEST_F(FirebaseAccountTest, OneAtATimeForHalfAMinute)
{
    signInByMail();
    run(29);
    signIn();
    cloud.SignIn_WithGooglePlayGames(note("in"), note("failed"));
    EXPECT_TRUE(phone.hasBar);
    EXPECT_EQ(phone.askedFor("signIn.*").size(), 1);
    EXPECT_EQ(news(2), QStringList());
    EXPECT_FALSE(phone.hasBar);
    EXPECT_EQ(refuse("ERROR_EMAIL_ALREADY_IN_USE|Late"), QStringList("failed ERROR_EMAIL_ALREADY_IN_USE Late"))
        << "without its password there is no way into the other account";

    cloud.SignIn_WithGooglePlayGames(note("in"), note("failed"));
    run(60); // the player takes a minute to type a name
    EXPECT_EQ(connect("ada"), QStringList("in NeedCheckCloudData"));
}

TEST_F(FirebaseAccountTest, ASetBackClockHoldsNobodyUp)
{
    signIn();
    clocks().device.set(clocks().device.now() - 7'200'000);
    signInByMail();
    EXPECT_EQ(phone.askedFor("signIn.*").size(), 2);
}

TEST_F(FirebaseAccountTest, LeavingAProviderEndsWithItsOwnAnswerOnly)
{
    const QString mail = FirebaseSystem::AccountProvider_Email;
    const auto leave = [&] { cloud.SignOut_With(mail, note("left"), note("stays")); };
    leave();
    EXPECT_EQ(news(), QStringList("stays password cannot unlink"));
    phone.answers["canUnlink"] = true;
    leave();
    EXPECT_TRUE(phone.hasBar);
    EXPECT_EQ(connect("ada"), QStringList()) << "a sign-in that came late";
    EXPECT_EQ(answer("onFirestoreUnlinked", FirebaseSystem::AccountProvider_Facebook), QStringList());
    phone.answers["isAnonymous"] = true;
    EXPECT_EQ(answer("onFirestoreUnlinked", mail), QStringList("left password"));
    EXPECT_TRUE(cloud.IsAnonymous());
    EXPECT_EQ(answer("onFirestoreUnlinked", mail), QStringList()) << "the same answer twice";
    leave();
    EXPECT_EQ(answer("onFirestoreUnlinkedError", mail), QStringList("stays password unlink error"));
    leave();
    run(31);
    EXPECT_FALSE(phone.hasBar);
}

TEST_F(FirebaseAccountTest, WhoIsToldMayAskAgainAndEverybodyHearsOfTheConnection)
{
    cloud.firebaseConnectedAction.listen(nullptr, [this] { told << "connected"; });
    cloud.SignInAuto(
        [this](auto&) {
            signInByMail();
            throw std::runtime_error("clumsy");
        },
        {});
    EXPECT_EQ(connect("ada"), QStringList("connected"));
    EXPECT_TRUE(phone.hasBar);
    EXPECT_EQ(connect("ada"), QStringList({ "in Success", "connected" }));
    EXPECT_EQ(logged.size(), 1);
    logged.clear();
}

TEST_F(FirebaseAccountTest, ErrorReportsNameTheAccount)
{
    const auto reported = [this] {
        LogUtils::LogErrorToSDK("oh");
        return phone.askedFor("logError");
    };
    EXPECT_EQ(reported(), QStringList("logError(msg:oh, uid:unknow)"));
    signIn();
    connect("ada");
    EXPECT_EQ(reported(), QStringList("logError(msg:oh, uid:ada)"));
}

// Signs in and out with the stand-in's own accounts, not with answers of the test.
TEST_F(FirebaseAccountTest, NoRoadLeavesTheProgressBarOverTheGame)
{
    const auto set = [this](const char* how) { phone.settings.Set("cloud", how); };
    set("succeed");
    signIn();
    EXPECT_EQ(news(1), QStringList("in NeedCheckCloudData"));
    signInByMail();
    EXPECT_EQ(news(1), QStringList("in Success"));
    const QString mine = cloud.FirebaseID();

    phone.CallStatic("signOutFirestore", {}); // like another phone, with a guest of its own
    signIn();
    EXPECT_EQ(news(1), QStringList("in NeedCheckCloudData"));
    for (const char* how : { "silent", "fail", "succeed" }) {
        set("succeed");
        if (cloud.FirebaseID().isEmpty()) {
            signIn();
            news(1);
        }
        signInByMail();
        EXPECT_EQ(news(1), QStringList("failed ChangeAccountManual This address belongs to another account."));
        set(how);
        relink();
        EXPECT_EQ(news(32).isEmpty(), how == QString("silent"));
        EXPECT_FALSE(phone.hasBar) << how;
    }
    EXPECT_EQ(cloud.FirebaseID(), mine);
    for (const char* how : { "silent", "fail", "succeed" }) {
        set(how);
        cloud.SignOut_With(FirebaseSystem::AccountProvider_Email, note("left"), note("stays"));
        EXPECT_EQ(news(32).isEmpty(), how == QString("silent"));
        EXPECT_FALSE(phone.hasBar) << how;
    }
}
