#include "sdk/cloud/FirebaseSystem.h"
#include "engine/run/Loop.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/reports/LogUtils.h"
#include "sdk/core/saving/SaveUtils.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto {
static constexpr const char *savedId = "LOCAL_DATA_FIREBASE_ID", *savedAnonymous = "LOCAL_DATA_FIREBASE_ANONYMOUS";

const QString FirebaseSystem::AccountProvider_Apple = BraxoSdkSettings::apple,
              FirebaseSystem::AccountProvider_GooglePlayGames = BraxoSdkSettings::playGames,
              FirebaseSystem::AccountProvider_Facebook = BraxoSdkSettings::facebook,
              FirebaseSystem::AccountProvider_Email = BraxoSdkSettings::email,
              FirebaseSystem::AccountProvider_GameCenter = BraxoSdkSettings::gameCenter;

static BraxoSdkBase& phone() { return BraxoSdk::Instance(); }

FirebaseSystem& FirebaseSystem::Instance() { return service<FirebaseSystem>(); }

void FirebaseSystem::InitSystem()
{
    if (std::exchange(m_hasListeners, true))
        return;
    SetAccount(""); // nobody is signed in until the phone has answered
    auto& listener = BraxoSdkListener::Instance();
    listener.OnFirestoreConnected.listen(this, [this](Text) {
        loop().after(.1, this, [this] {
            loop().after(.01, this, [this] { firebaseConnectedAction(); });
            OnConnected();
        });
    });
    listener.OnFirestoreConnectError.listen(
        this, [this](const QString& payload) { loop().after(.01, this, [=, this] { OnConnectError(payload); }); });
    listener.OnFirestoreUnlinked.listen(
        this, [this](const QString& provider) { loop().after(.01, this, [=, this] { OnUnlinked(provider, true); }); });
    listener.OnFirestoreUnlinkedError.listen(
        this, [this](const QString& provider) { loop().after(.01, this, [=, this] { OnUnlinked(provider, false); }); });
    ListenForDocuments();
    ListenForFunctions();
}

QString FirebaseSystem::LastCache_FirebaseID()
{
    const bool hasName = SaveUtils::HasKey(savedAnonymous) && !SaveUtils::GetBool(savedAnonymous);
    return hasName && !IsLetGo(AccountOfGame()) ? AccountOfGame() : "";
}

bool FirebaseSystem::IsLetGo(Text account) { return SaveUtils::GetNames(LetGoKey).contains(account); }

void FirebaseSystem::RememberLetGo(bool isLetGo)
{
    constexpr int enough = 50;
    const QString account = phone().GetFirebaseUserId(); // known there even if the game hasn't signed in yet
    QStringList all = SaveUtils::GetNames(LetGoKey);
    if (account.isEmpty() || all.contains(account) == isLetGo)
        return;
    if (isLetGo)
        all.prepend(account);
    else
        all.removeOne(account);
    SaveUtils::SetNames(LetGoKey, all.mid(0, enough));
}

QString FirebaseSystem::AccountOfGame() { return SaveUtils::GetString(savedId); }
bool FirebaseSystem::IsGameOfAccount() const { return !IsFirebaseLinked() || AccountOfGame() == m_firebaseID; }

bool FirebaseSystem::IsAnonymous() { return phone().IsAnonymous(); }
bool FirebaseSystem::IsProviderLinked(Text provider) { return phone().IsProviderLinked(provider); }
bool FirebaseSystem::CanUnlink(Text provider) { return phone().CanUnlink(provider); }
QString FirebaseSystem::GetProviderLinkedDisplayName(Text provider)
{
    return phone().GetProviderLinkedDisplayName(provider);
}

// A clock that was set back meanwhile must not hold the next operation up for hours.
bool FirebaseSystem::PlayerAccountOperation::IsDone() const
{
    const auto passed = lastRequestDate.msecsTo(TimerSystem::UtcNow());
    return complete || passed > 30'000 || passed < 0;
}

bool FirebaseSystem::Begin(PlayerAccountOperation operation)
{
    if (!m_operation.IsDone())
        return false;
    m_operation = std::move(operation);
    m_operation.complete = false;
    m_operation.lastRequestDate = TimerSystem::UtcNow();
    return true;
}

void FirebaseSystem::ShowBar()
{
    m_operation.isBehindBar = true;
    phone().ShowProgressBar();
}

void FirebaseSystem::onTick(double)
{
    if (!m_operation.isBehindBar || !m_operation.IsDone())
        return;
    phone().HideProgressBar(); // nobody can play behind the bar
    m_operation.isBehindBar = false;
    m_operation.password.clear();
}

void FirebaseSystem::SignInAuto(Told success, Refused fail)
{
    if (Begin({ .success = std::move(success), .fail = std::move(fail) }))
        phone().SignIn();
}

void FirebaseSystem::SignInWith(Text provider, Told success, Refused fail, void (*call)())
{
    if (!IsProviderLinked(provider)
        && Begin({ .lastProvider = provider, .success = std::move(success), .fail = std::move(fail) }))
        call();
}
void FirebaseSystem::SignIn_WithApple(Told success, Refused fail)
{
    SignInWith(AccountProvider_Apple, std::move(success), std::move(fail), [] { phone().SignInWithApple(); });
}
void FirebaseSystem::SignIn_WithGooglePlayGames(Told success, Refused fail)
{
    SignInWith(
        AccountProvider_GooglePlayGames, std::move(success), std::move(fail), [] { phone().SignInWithPlayGames(); });
}
void FirebaseSystem::SignIn_WithFackbook(Told success, Refused fail)
{
    SignInWith(AccountProvider_Facebook, std::move(success), std::move(fail), [] { phone().SignInWithFacebook(); });
}
void FirebaseSystem::SignIn_WithGameCenter(Told success, Refused fail)
{
    SignInWith(AccountProvider_GameCenter, std::move(success), std::move(fail), [] { phone().SignInWithGameCenter(); });
}

void FirebaseSystem::SignIn_WithEmail(Text email, Text password, Told success, Refused fail)
{
    if (IsProviderLinked(AccountProvider_Email)
        || !Begin({ .lastProvider = AccountProvider_Email,
            .email = email,
            .password = password,
            .success = std::move(success),
            .fail = std::move(fail) }))
        return;
    ShowBar();
    phone().SignInWithEmailAndPassword(email, password);
}

void FirebaseSystem::SignOut_With(Text provider, Told success, Refused fail)
{
    if (!CanUnlink(provider)) {
        if (fail)
            fail(provider, "cannot unlink");
        return;
    }
    if (!Begin({ .kind = PlayerAccountOperation::Unlink,
            .lastProvider = provider,
            .success = std::move(success),
            .fail = std::move(fail) }))
        return;
    ShowBar();
    phone().UnlinkProvider(provider);
}

void FirebaseSystem::RelinkLastChooseProvider(Told success, Refused fail)
{
    if (!m_operation.isTaken || m_operation.lastProvider.isEmpty())
        return;
    Begin({ .kind = PlayerAccountOperation::Relink,
        .lastProvider = m_operation.lastProvider,
        .email = m_operation.email,
        .password = m_operation.password,
        .success = std::move(success),
        .fail = std::move(fail) });
    RememberLetGo(IsAnonymous()); // asked now, as the answer to an unlinking may have been lost
    phone().SignOutFirestore();
    SetAccount("");
    ShowBar();
    phone().SetSignInProvider(m_operation.lastProvider, m_operation.email, m_operation.password);
    phone().SignIn();
}

void FirebaseSystem::Finish()
{
    m_operation.complete = true;
    m_operation.isBehindBar = false;
    if (!m_operation.isTaken) // RelinkLastChooseProvider may still need the password
        m_operation.password.clear();
}

void FirebaseSystem::SetAccount(Text id)
{
    const QString former = std::exchange(m_firebaseID, id);
    LogUtils::SetUserId(id.isEmpty() ? LastCache_FirebaseID() : id);
    if (former == id)
        return;
    m_forbidUploadCloudData = false;
    FirestoreDataDate = {};
    if (!former.isEmpty())
        LeaveReads();
}

void FirebaseSystem::OnConnected()
{
    phone().HideProgressBar();
    SetAccount(phone().GetFirebaseUserId());
    RememberLetGo(false); // the player may be back in the account, as after a relink that has failed
    const QString result = IsFirebaseLinked() ? ResultOfSignIn() : "";
    if (m_operation.kind == PlayerAccountOperation::Unlink) // a sign-in that came late: the unlinking still goes on
        return;
    Finish();
    const auto operation = m_operation; // a copy, as its callbacks may begin another operation
    if (!result.isEmpty() && operation.success)
        operation.success(result);
    else if (result.isEmpty() && operation.fail)
        operation.fail("error", "result error");
}

QString FirebaseSystem::ResultOfSignIn()
{
    if (m_operation.kind == PlayerAccountOperation::Relink && !m_operation.IsDone())
        return SignInOperationResult::DownloadCloudDataForce;
    const bool isFirst = SaveUtils::GetString(savedId).isEmpty();
    if (!isFirst && !IsGameOfAccount())
        return SignInOperationResult::NeedCheckCloudData;
    SaveFirebaseID(); // a guest's account may have got a name, which is saved with it
    return isFirst ? SignInOperationResult::NeedCheckCloudData : SignInOperationResult::Success;
}

void FirebaseSystem::OnConnectError(Text payload)
{
    phone().HideProgressBar();
    if (m_operation.kind == PlayerAccountOperation::Unlink || m_operation.complete)
        return;
    const auto bar = payload.indexOf('|');
    QString code = bar < 0 ? "error" : payload.left(bar);
    const QString message = bar < 0 ? "result error" : payload.mid(bar + 1);
    // Without its password there is no way into the other account, and a relink would still leave this one.
    const bool canEnter = m_operation.lastProvider != AccountProvider_Email || !m_operation.password.isEmpty();
    m_operation.isTaken
        = canEnter && (code == "ERROR_CREDENTIAL_ALREADY_IN_USE" || code == "ERROR_EMAIL_ALREADY_IN_USE");
    if (m_operation.isTaken)
        code = SignInOperationResult::ChangeAccountManual;
    const bool isOut = m_operation.kind == PlayerAccountOperation::Relink;
    Finish();
    if (const auto fail = m_operation.fail)
        guard("an answer of the account", [&] { fail(code, message); });
    if (isOut) // the relink had signed the player out: back into the old account
        SignInAuto({}, {});
}

void FirebaseSystem::OnUnlinked(Text provider, bool done)
{
    phone().HideProgressBar();
    if (m_operation.kind != PlayerAccountOperation::Unlink || m_operation.complete
        || provider != m_operation.lastProvider)
        return;
    Finish();
    const auto operation = m_operation;
    if (done && operation.success)
        operation.success(provider);
    else if (!done && operation.fail)
        operation.fail(provider, "unlink error");
}

bool FirebaseSystem::CanUploadCloudData() const
{
    return IsFirebaseLinked() && IsGameOfAccount() && !m_forbidUploadCloudData;
}

void FirebaseSystem::SaveFirebaseID()
{
    SaveUtils::SetString(savedId, m_firebaseID);
    SaveUtils::SetBool(savedAnonymous, IsAnonymous());
}
}
