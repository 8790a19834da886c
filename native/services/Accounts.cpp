// Accounts of the cloud. One begins without a name, and the player may link it to an e-mail address or to an account
// elsewhere, to find it again on another phone. A password is kept as a slow salted hash only; nothing here is logged.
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
struct Refusal { // as the game hears it: a code that it may know, and a text for the player
    const char *code, *text;
};

struct Accounts {
    struct Login { // to one provider
        QString provider, name, password;
    };
    LocalNative& phone;
    Records accounts { phone.store, "accounts" }; // by user: { provider: name there }
    Records logins { phone.store, "logins" };     // by provider and name: whose it is, and the lock of its password
    Records session { phone.store, "session" };
    Login next {};    // who comes in with the next sign-in
    Login refused {}; // the last one that belongs to somebody else

    // The same names as in the SDK's settings.
    static inline const QString email = "password", playGames = "playgames.example", facebook = "facebook.example";

    QString User() { return session.Get("user").toQString(); }
    bool IsAnonymous() { return !User().isEmpty() && accounts.Get(User()).object().empty(); }
    QString NameAt(const QString& provider)
    {
        return User().isEmpty() ? "" : accounts.Get(User())[provider.toStdString()].toQString();
    }
    bool IsLinked(const QString& provider) { return !NameAt(provider).isEmpty(); }
    QString DisplayName(const QString& provider) { return NameAt(provider).section('@', 0, 0); }

    void Answer(const std::function<void()>& attempt)
    {
        try {
            const auto& cloud = phone.settings["cloud"].toText();
            if (cloud == "silent")
                return;
            if (cloud == "fail")
                throw Refusal { "ERROR_NETWORK_REQUEST_FAILED", "The cloud can't be reached." };
            attempt();
            phone.SendCallback("onFirestoreConnected", User());
        } catch (const Refusal& refusal) {
            phone.SendCallback("onFirestoreConnectError", QString("%1|%2").arg(refusal.code, refusal.text));
        } catch (const std::exception&) {
            phone.SendCallback("onFirestoreConnectError", "ERROR_INTERNAL|The accounts can't be read.");
        }
    }

    void Enter(const QString& user)
    {
        if (!session.Set("user", user))
            throw Refusal { "ERROR_INTERNAL", "The sign-in can't be saved." };
    }

    QString NewAccount()
    {
        const QString user = QUuid::createUuid().toString(QUuid::Id128);
        if (!accounts.Set(user, Json::Object()))
            throw Refusal { "ERROR_INTERNAL", "The account can't be saved." };
        return user;
    }

    void SignIn()
    {
        if (const Login login = std::exchange(next, {}); !login.provider.isEmpty())
            SignInAs(login);
        else
            Answer([this] {
                if (User().isEmpty())
                    Enter(NewAccount());
            });
    }
    void SignInNext(const QString& provider, const QString& name, const QString& password)
    {
        next = { provider, name.trimmed(), password };
        if (name.isEmpty() && refused.provider == provider)
            next.name = refused.name;
    }
    void SignOut() { session.Remove("user"); }

    void SignInAs(const Login& login)
    {
        if (login.provider == email || !login.name.isEmpty())
            Answer([&] { Link(login); });
        else
            SignInWith(login.provider);
    }

    void SignInWithEmail(const QString& address, const QString& password)
    {
        Answer([&] { Link({ email, address.trimmed(), password }); });
    }
    void SignInWithPlayGames() { SignInWith(playGames); }
    void SignInWithFacebook() { SignInWith(facebook); }
    void SignInWith(const QString& provider)
    {
        const PhoneDialog dialog { "Sign in", "1f511", "Who are you there?",
            "Any name will do. The same name finds the same account again.", "Sign in", "Cancel" };
        DecideSignIn(phone, dialog, [this, provider](Outcome outcome, const PhoneChoice& choice) {
            Answer([&] {
                if (outcome == Outcome::Cancel)
                    throw Refusal { "ERROR_CANCELED", "The sign-in was cancelled." };
                if (outcome != Outcome::Succeed)
                    throw Refusal { "ERROR_INTERNAL", "The sign-in failed." };
                Link({ provider, choice.name, {} });
            });
        });
    }

    static QString KeyOf(const QString& provider, const QString& name) { return provider + ' ' + name.toLower(); }

    void Link(const Login& login) // or, while nobody is signed in, enter by it
    {
        const QString key = KeyOf(login.provider, login.name), user = User();
        const Json known = logins.Get(key);
        if (login.provider == email)
            CheckEmail(login, known);
        if (known.isNull())
            return Add(login, key, user);
        const QString owner = known["user"].toQString();
        if (!user.isEmpty() && owner != user) {
            refused = { login.provider, login.name, {} };
            if (login.provider == email)
                throw Refusal { "ERROR_EMAIL_ALREADY_IN_USE", "This address belongs to another account." };
            throw Refusal { "ERROR_CREDENTIAL_ALREADY_IN_USE", "This name belongs to another account." };
        }
        Enter(owner);
    }

    // The password comes first. Who were told only "belongs to another account" would leave the one they are in, and
    // then find the door of the other closed.
    static void CheckEmail(const Login& login, const Json& known)
    {
        if (login.name.indexOf('@') < 1 || login.name.endsWith('@'))
            throw Refusal { "ERROR_INVALID_EMAIL", "This is no e-mail address." };
        if (known.isNull() && login.password.size() < 6)
            throw Refusal { "ERROR_WEAK_PASSWORD", "A password needs six letters." };
        if (!known.isNull() && !opens(known["lock"], login.password))
            throw Refusal { "ERROR_WRONG_PASSWORD", "The password is wrong." };
    }

    void Add(const Login& login, const QString& key, const QString& user)
    {
        if (!user.isEmpty() && IsLinked(login.provider))
            throw Refusal { "ERROR_PROVIDER_ALREADY_LINKED", "This account has another name there." };
        Json entry = Json::Object();
        if (login.provider == email)
            entry.set("lock", lockFor(login.password));
        Store::Batch batch(phone.store);
        const QString owner = user.isEmpty() ? NewAccount() : user;
        accounts.Set(owner, With(accounts.Get(owner), login.provider.toStdString(), login.name));
        logins.Set(key, With(entry, "user", owner));
        Enter(owner);
        if (!batch.commit())
            throw Refusal { "ERROR_INTERNAL", "The account can't be saved." };
    }

    void Unlink(const QString& provider)
    {
        const auto& cloud = phone.settings["cloud"].toText();
        if (cloud == "silent")
            return;
        bool done = false;
        if (cloud != "fail")
            guard("unlinkProvider", [&] { done = IsLinked(provider) && Remove(provider); });
        phone.SendCallback(done ? "onFirestoreUnlinked" : "onFirestoreUnlinkedError", provider);
    }
    bool Remove(const QString& provider)
    {
        const Json account = accounts.Get(User());
        Json others = Json::Object();
        for (const auto& [name, value] : account.object())
            if (name != provider.toStdString())
                others.set(name, value);
        Store::Batch batch(phone.store);
        logins.Remove(KeyOf(provider, NameAt(provider)));
        accounts.Set(User(), others);
        return batch.commit();
    }
};
}

static const NativeFamily<Accounts> family {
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
        { "cloud", "succeed", "How accounts, documents, functions and chat answer: succeed, fail or silent (never)." },
    },
};
