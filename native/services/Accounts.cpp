// Accounts of the cloud. One begins without a name, and the player may link it to an e-mail address or to an account
// elsewhere, to find it again on another phone. A password is kept as a slow salted hash only; nothing here is logged.
#include "native/Cloud.h"
#include "native/NativeFamily.h"
#include "native/Outcome.h"
#include "native/Records.h"
#include <QPasswordDigestor>
#include <QRandomGenerator>
#include <QUuid>

static QByteArray hashOf(const QString& password, const QByteArray& salt, int rounds)
{
    return QPasswordDigestor::deriveKeyPbkdf2(QCryptographicHash::Sha256, password.toUtf8(), salt, rounds, 32).toHex();
}

static Json lockFor(const QString& password)
{
    constexpr int rounds = 100'000;
    QByteArray salt(16, 0);
    QRandomGenerator::system()->generate(salt.begin(), salt.end());
    return Json::Object { { "salt", QString(salt.toHex()) }, { "rounds", rounds },
        { "hash", QString(hashOf(password, salt, rounds)) } };
}

static bool opens(const Json& lock, const QString& password)
{
    const auto salt = QByteArray::fromHex(QByteArray::fromStdString(lock["salt"].toText()));
    return hashOf(password, salt, int(lock["rounds"].toInt())).toStdString() == lock["hash"].toText();
}

namespace {
struct Refusal : std::runtime_error { // a code that the game may know, and a text for the player
    Refusal(const char* code, const char* text) : std::runtime_error(std::string(code) + '|' + text) {}
};

struct Accounts {
    struct Login { // how a player signs in with a provider
        QString provider, name, password;
    };
    LocalNative& phone;
    CloudStore& cloud = phone.cloud;
    Records session { phone.store, "session" }; // who is signed in on this phone
    Login next {};                              // what the next sign-in uses
    Login refused {};                           // the last login that belongs to another account
    QString left {};                            // the account that was signed out

    // The providers' names, as BraxoSdkSettings.h has them.
    static inline const QString email = "password", playGames = "playgames.example", facebook = "facebook.example";

    QString User() { return session.Get("user").toQString(); }
    Json Account() { return cloud.Get("accounts", User()); }
    bool IsAnonymous() { return !User().isEmpty() && Account().object().empty(); }
    QString NameAt(const QString& provider) { return Account()[provider.toStdString()].toQString(); }
    bool IsLinked(const QString& provider) { return !NameAt(provider).isEmpty(); }
    QString DisplayName(const QString& provider) { return NameAt(provider).section('@', 0, 0); }

    // `enter` signs the player in, and returns the account that they are in then.
    void Answer(const char* method, const std::function<QString()>& enter)
    {
        AnswerFromCloud(
            phone, { method }, { "onFirestoreConnected", "onFirestoreConnectError" },
            [&] {
                QString user;
                cloud.Together([&] { user = enter(); });
                if (!session.Set("user", user))
                    throw Refusal("ERROR_INTERNAL", "The sign-in can't be saved.");
                return user;
            },
            [](const QString& why) { return why.contains('|') ? why : "ERROR_NETWORK_REQUEST_FAILED|" + why; });
    }

    QString NewAccount()
    {
        const QString user = QUuid::createUuid().toString(QUuid::Id128);
        cloud.Set("accounts", user, Json::Object());
        return user;
    }

    void SignIn()
    {
        if (const Login login = std::exchange(next, {}); !login.provider.isEmpty())
            SignInAs(login);
        else // Account() is null if the last sign-in was in another cloud
            Answer("signIn", [this] { return Account().isNull() ? NewAccount() : User(); });
    }
    void SignInNext(const QString& provider, const QString& name, const QString& password)
    {
        next = { provider, name.trimmed(), password };
        if (name.isEmpty() && refused.provider == provider)
            next.name = refused.name;
    }
    void SignOut()
    {
        left = User();
        session.Remove("user");
    }

    void SignInAs(const Login& login)
    {
        if (login.provider != email && login.name.isEmpty())
            return AskName("signIn", login.provider);
        Answer("signIn", [&] { return Link(login); });
        if (User().isEmpty()) // a player who couldn't enter the other account keeps their own
            session.Set("user", left);
    }

    void SignInWithEmail(const QString& address, const QString& password)
    {
        Answer("signInWithEmailAndPassword", [&] { return Link({ email, address.trimmed(), password }); });
    }
    void SignInWithPlayGames() { AskName("signInWithPlayGames", playGames); }
    void SignInWithFacebook() { AskName("signInWithFacebook", facebook); }
    void SignInWith(const QString& provider) { AskName("signInWith", provider); }
    void AskName(const char* method, const QString& provider)
    {
        const PhoneDialog dialog { "Sign in", "1f511", "Who are you there?",
            "Any name will do. The same name finds the same account again.", "Sign in", "Cancel" };
        DecideSignIn(phone, dialog, [=, this](Outcome outcome, const PhoneChoice& choice) {
            Answer(method, [&] {
                if (outcome == Outcome::Cancel)
                    throw Refusal("ERROR_CANCELED", "The sign-in was cancelled.");
                if (outcome != Outcome::Succeed)
                    throw Refusal("ERROR_INTERNAL", "The sign-in failed.");
                return Link({ provider, choice.name, {} });
            });
        });
    }

    static QString KeyOf(const QString& provider, const QString& name) { return provider + ' ' + name.toLower(); }

    QString Link(const Login& login) // adds the login to the account, or signs in by it if nobody is
    {
        const QString key = KeyOf(login.provider, login.name), user = User();
        const Json known = cloud.Get("logins", key);
        if (login.provider == email)
            CheckEmail(login, known);
        if (known.isNull())
            return Add(login, key, user);
        const QString owner = known["user"].toQString();
        if (!user.isEmpty() && owner != user) {
            refused = { login.provider, login.name, {} };
            if (login.provider == email)
                throw Refusal("ERROR_EMAIL_ALREADY_IN_USE", "This address belongs to another account.");
            throw Refusal("ERROR_CREDENTIAL_ALREADY_IN_USE", "This name belongs to another account.");
        }
        return owner;
    }

    // The password is checked first. Players who were only told "belongs to another account" would leave their own
    // account, and then find that they can't enter the other.
    static void CheckEmail(const Login& login, const Json& known)
    {
        if (login.name.indexOf('@') < 1 || login.name.endsWith('@'))
            throw Refusal("ERROR_INVALID_EMAIL", "This is no e-mail address.");
        if (known.isNull() && login.password.size() < 6)
            throw Refusal("ERROR_WEAK_PASSWORD", "A password needs six letters.");
        if (!known.isNull() && !opens(known["lock"], login.password))
            throw Refusal("ERROR_WRONG_PASSWORD", "The password is wrong.");
    }

    QString Add(const Login& login, const QString& key, const QString& user)
    {
        if (IsLinked(login.provider))
            throw Refusal("ERROR_PROVIDER_ALREADY_LINKED", "This account has another name there.");
        Json entry = Json::Object();
        if (login.provider == email)
            entry.set("lock", lockFor(login.password));
        const QString owner = user.isEmpty() ? NewAccount() : user;
        cloud.Set("accounts", owner, With(cloud.Get("accounts", owner), login.provider.toStdString(), login.name));
        cloud.Set("logins", key, With(entry, "user", owner));
        return owner;
    }

    void Unlink(const QString& provider)
    {
        AnswerFromCloud(
            phone, { "unlinkProvider" }, { "onFirestoreUnlinked", "onFirestoreUnlinkedError" },
            [&] {
                cloud.Together([&] { Remove(provider); });
                return provider;
            },
            [&](const QString&) { return provider; });
    }
    void Remove(const QString& provider)
    {
        if (!IsLinked(provider))
            throw std::runtime_error("it isn't linked");
        cloud.Set("logins", KeyOf(provider, NameAt(provider)), {});
        cloud.Set("accounts", User(), Without(Account(), provider.toStdString()));
    }
};
}

static const NativeFamily<Accounts> accountsFamily {
    {
        { "signIn", &Accounts::SignIn },
        { "signInWith", &Accounts::SignInWith },
        { "signInWithPlayGames", &Accounts::SignInWithPlayGames },
        { "signInWithFacebook", &Accounts::SignInWithFacebook },
        { "signInWithEmailAndPassword", &Accounts::SignInWithEmail },
        { "setSignInProvider", &Accounts::SignInNext },
        { "signOutFirestore", &Accounts::SignOut },
        { "getFirebaseUserId", &Accounts::User },
        { "isAnonymous", &Accounts::IsAnonymous },
        { "isProviderLinked", &Accounts::IsLinked },
        { "canUnlink", &Accounts::IsLinked },
        { "getProviderLinkedDisplayName", &Accounts::DisplayName },
        { "unlinkProvider", &Accounts::Unlink },
    },
    {
        { "signIn", "ask", "How a sign-in elsewhere ends: ask, succeed, fail or cancel." },
        { "playerName", "Marigold", "The name that it offers, or takes when nobody is asked." },
    },
};
