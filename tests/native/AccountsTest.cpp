/*
 * Signs players in and out, links their accounts to names and checks which account they end up in.
 * Methods are called by name, and answersTo() gives the events that come back, each as one string
 * with the event's name and its details. A plain signIn opens an account without a name, linking
 * adds a way to find it again, and after leave() the next signIn either follows the provider set
 * before it or starts without one. What set() changes, such as the cloud failing, decides how
 * these calls end.
 */
#include "sdk/bridge/BraxoSdkSettings.h"
#include "tests/native/PhoneTest.h"

struct AccountsTest : PhoneTest {
    QString user() { return call("getFirebaseUserId").toString(); }
    // Gives the first answer up to the '|', so tests compare the error code and not its wording.
    // If no answer comes, the result is empty.
    QString mail(const char* address, const char* password)
    {
        return answersTo("signInWithEmailAndPassword", { address, password }).value(0).section('|', 0, 0);
    }
    void leave()
    {
        call("signOutFirestore");
        EXPECT_EQ(user(), "");
    }
};

TEST_F(AccountsTest, BeginWithoutANameAndStay)
{
    EXPECT_EQ(user(), "");
    const auto connected = answersTo("signIn");
    const QString mine = user();
    EXPECT_EQ(connected, QStringList("onFirestoreConnected " + mine));
    EXPECT_EQ(call("isAnonymous"), true);
    // Even without a name, the account outlasts a restart as long as nobody has signed out.
    restart();
    answersTo("signIn");
    EXPECT_EQ(user(), mine);
}

TEST_F(AccountsTest, AreFoundAgainByTheirAddress)
{
    answersTo("signIn");
    const QString mine = user(), connected = "onFirestoreConnected " + mine;
    EXPECT_EQ(mail("mia", "secret1"), "onFirestoreConnectError ERROR_INVALID_EMAIL");
    EXPECT_EQ(mail("mia@home.example", "short"), "onFirestoreConnectError ERROR_WEAK_PASSWORD");
    // Linking keeps the account: the id is the same as before, but it is no longer anonymous.
    EXPECT_EQ(mail("mia@home.example", "secret1"), connected);
    EXPECT_EQ(call("isAnonymous"), false);
    EXPECT_EQ(call("isProviderLinked", { Quelto::BraxoSdkSettings::email }), true);
    EXPECT_EQ(call("getProviderLinkedDisplayName", { Quelto::BraxoSdkSettings::email }), "mia");

    leave();
    answersTo("signIn");
    const QString other = user();
    EXPECT_NE(other, mine);
    EXPECT_EQ(mail("mia@home.example", "secret2"), "onFirestoreConnectError ERROR_WRONG_PASSWORD");
    // Upper and lower case don't make another address. The right password doesn't help either
    // while someone else is signed in, as this call links and doesn't switch.
    EXPECT_EQ(mail("Mia@home.example", "secret1"), "onFirestoreConnectError ERROR_EMAIL_ALREADY_IN_USE");
    EXPECT_EQ(user(), other);

    leave(); // the player chose to switch
    call("setSignInProvider", { "password", "Mia@home.example", "secret1" });
    EXPECT_EQ(answersTo("signIn"), QStringList(connected));

    // SQLite writes new data to the -wal file first, so a password could turn up there before it
    // reaches the database itself.
    for (const char* file : { "store.sqlite", "store.sqlite-wal", "cloud.sqlite", "cloud.sqlite-wal", "reports.log" })
        EXPECT_FALSE(read(file).contains("secret1")) << file;
    EXPECT_FALSE(read("reports.log").contains("home.example"));
    EXPECT_EQ(logged, QStringList());
}

TEST_F(AccountsTest, WhoCanNotEnterAnotherAccountIsStillInTheFormerOne)
{
    answersTo("signIn");
    const QString mia = user();
    mail("mia@home.example", "secret1");
    leave();
    answersTo("signIn");
    const QString guest = user();
    ASSERT_NE(guest, mia) << "who has a name is found by it";
    // Tries to switch to the first account with the cloud in the given state, then makes the cloud
    // work again for the calls that follow. The provider is set after leave(), so that the next
    // signIn uses it.
    const auto enter = [this](const char* cloud) {
        leave();
        call("setSignInProvider", { "password", "mia@home.example", "secret1" });
        set("cloud", cloud);
        answersTo("signIn");
        set("cloud", "succeed");
    };
    enter("fail");
    EXPECT_EQ(user(), guest);
    mail("ben@home.example", "secret1");
    enter("fail");
    EXPECT_EQ(user(), guest) << "also with a name";
    // Without its address, nothing leads back to the guest's account once the switch succeeds.
    answersTo("unlinkProvider", { Quelto::BraxoSdkSettings::email });
    enter("succeed");
    EXPECT_EQ(user(), mia);
    leave();
    answersTo("signIn");
    EXPECT_NE(user(), guest) << "the guest has gone for good";
}

TEST_F(AccountsTest, LinkToNamesElsewhere)
{
    answersTo("signIn");
    const QString mine = user(), playGames = Quelto::BraxoSdkSettings::playGames;
    set("signIn", "cancel");
    EXPECT_EQ(answersTo("signInWithPlayGames"),
        QStringList("onFirestoreConnectError ERROR_CANCELED|The sign-in was cancelled."));
    set("signIn", "succeed");
    EXPECT_EQ(answersTo("signInWithPlayGames"), QStringList("onFirestoreConnected " + mine));

    leave();
    answersTo("signIn");
    // The second account has no name yet, but this one already belongs to the first, so it can't
    // be linked twice.
    EXPECT_TRUE(answersTo("signInWithPlayGames")
                    .value(0)
                    .startsWith("onFirestoreConnectError ERROR_CREDENTIAL_ALREADY_IN_USE|"));
    leave();
    call("setSignInProvider", { playGames, "", "" });
    answersTo("signIn");
    EXPECT_EQ(user(), mine);

    EXPECT_EQ(answersTo("unlinkProvider", { Quelto::BraxoSdkSettings::facebook }),
        QStringList("onFirestoreUnlinkedError facebook.example"));
    EXPECT_EQ(answersTo("unlinkProvider", { playGames }), QStringList("onFirestoreUnlinked " + playGames));
    EXPECT_EQ(call("canUnlink", { playGames }), false);
    // Losing the last name doesn't sign the player out.
    EXPECT_EQ(user(), mine);
}

TEST_F(AccountsTest, ALostAccountStillAnswers)
{
    answersTo("signIn");
    // Empties the account's record behind the back of the signed-in player. The call must still
    // answer with an error, since a caller would otherwise wait for ever.
    phone->cloud.Set("accounts", user(), {});
    EXPECT_EQ(answersTo("unlinkProvider", { "password" }), QStringList("onFirestoreUnlinkedError password"));
}

TEST_F(AccountsTest, NobodySignsInWithoutAName)
{
    set("signIn", "succeed");
    set("playerName", " ");
    // A name of nothing but spaces counts as none, and each way to sign in reports that with its
    // own event. Spaces around a real name are cut off.
    EXPECT_EQ(answersTo("loginGoogle"), QStringList("onLoginGoogleFailure"));
    EXPECT_EQ(answersTo("login"), QStringList("onReceiveLoginResult 1"));
    EXPECT_EQ(answersTo("signInWithFacebook"),
        QStringList("onFirestoreConnectError ERROR_CANCELED|The sign-in was cancelled."));
    set("playerName", " Mia ");
    EXPECT_EQ(answersTo("loginGoogle"), QStringList("onLoginGoogleSuccess Mia"));
}

TEST_F(AccountsTest, FailOrStaySilentAsTheCloudDoes)
{
    set("cloud", "fail");
    EXPECT_TRUE(answersTo("signIn").value(0).startsWith("onFirestoreConnectError ERROR_NETWORK_REQUEST_FAILED|"));
    set("cloud", "silent");
    // A silent cloud brings no event at all, not even an error, and nobody is signed in.
    EXPECT_EQ(answersTo("signIn"), QStringList());
    EXPECT_EQ(user(), "");
}
