#include "sdk/cloud/FirebaseSystem.h"
#include "engine/Loop.h"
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

void FirebaseSystem::InitSystem()
{
    if (std::exchange(m_hasListeners, true))
        return;
    auto& listener = BraxoSdkListener::Instance();
    listener.OnFirestoreConnected.listen(this, [this](Text) {
        loop().after(.1, this, [this] {
            OnConnected();
            loop().after(.01, this, [this] { firebaseConnectedAction(); });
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
    return hasName ? SaveUtils::GetString(savedId) : "";
}

bool FirebaseSystem::IsGameOfAccount() const
{
    return IsFirebaseLinked() && SaveUtils::GetString(savedId) == m_firebaseID;
}

bool FirebaseSystem::IsProviderLinked(Text provider) { return phone().IsProviderLinked(provider); }
bool FirebaseSystem::CanUnlink(Text provider) { return phone().CanUnlink(provider); }
QString FirebaseSystem::GetProviderLinkedDisplayName(Text provider)
{
    return phone().GetProviderLinkedDisplayName(provider);
}

// A clock that was set back meanwhile must not hold the next operation up for hours.
bool FirebaseSystem::PlayerAccountOperation::IsDone() const
{
    const auto seconds = lastRequestDate.secsTo(TimerSystem::UtcNow());
    return complete || seconds > 30 || seconds < 0;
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
    phone().ShowProgressBar();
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
    phone().ShowProgressBar();
    phone().UnlinkProvider(provider);
}

void FirebaseSystem::RelinkLastChooseProvider(Told success, Refused fail)
{
    if (m_operation.lastProvider.isEmpty())
        return;
    m_operation.complete = true; // the failed sign-in, whose names are needed once more
    Begin({ .kind = PlayerAccountOperation::Relink,
        .lastProvider = m_operation.lastProvider,
        .email = m_operation.email,
        .password = m_operation.password,
        .success = std::move(success),
        .fail = std::move(fail) });
    phone().SignOutFirestore();
    m_needCheckCloudData = true;
    m_firebaseID.clear();
    m_isAnonymous = false;
    phone().ShowProgressBar();
    phone().SetSignInProvider(m_operation.lastProvider, m_operation.email, m_operation.password);
    phone().SignIn();
}

// A password is kept for as long as it may still be needed, and no longer.
void FirebaseSystem::Finish()
{
    m_operation.complete = true;
    m_operation.password.clear();
}

void FirebaseSystem::OnConnected()
{
    phone().HideProgressBar();
    m_firebaseID = phone().GetFirebaseUserId();
    m_isAnonymous = phone().IsAnonymous();
    LogUtils::SetUserId(IsFirebaseLinked() ? m_firebaseID : LastCache_FirebaseID());
    const QString result = IsFirebaseLinked() ? ResultOfSignIn() : "";
    if (m_operation.kind == PlayerAccountOperation::Unlink) // a sign-in that came late: this one still goes on
        return;
    Finish();
    const auto operation = m_operation; // its callbacks may begin another
    if (!result.isEmpty() && operation.success)
        operation.success(result);
    else if (result.isEmpty() && operation.fail)
        operation.fail("error", "result error");
}

QString FirebaseSystem::ResultOfSignIn()
{
    const bool isRelink = m_operation.kind == PlayerAccountOperation::Relink && !m_operation.IsDone();
    const QString known = SaveUtils::GetString(savedId);
    m_needDownloadCloudData = isRelink || (!known.isEmpty() && known != m_firebaseID);
    m_needCheckCloudData = known.isEmpty() && !isRelink;
    if (m_needDownloadCloudData)
        return SignInOperationResult::DownloadCloudDataForce;
    SaveFirebaseID(m_needCheckCloudData || !SaveUtils::HasKey(savedAnonymous));
    return m_needCheckCloudData ? SignInOperationResult::NeedCheckCloudData : SignInOperationResult::Success;
}

void FirebaseSystem::OnConnectError(Text payload)
{
    phone().HideProgressBar();
    if (m_operation.kind == PlayerAccountOperation::Unlink)
        return;
    const int bar = int(payload.indexOf('|'));
    QString code = bar < 0 ? "error" : payload.left(bar);
    const QString message = bar < 0 ? "result error" : payload.mid(bar + 1);
    const bool isTaken = code == "ERROR_CREDENTIAL_ALREADY_IN_USE" || code == "ERROR_EMAIL_ALREADY_IN_USE";
    if (isTaken) {
        code = SignInOperationResult::ChangeAccountManual;
        m_operation.complete = true; // but the password stays: the player may go into that account
    } else
        Finish();
    m_operation.kind = PlayerAccountOperation::SignIn; // a relink that failed makes no later sign-in one
    if (const auto fail = m_operation.fail)
        fail(code, message);
}

void FirebaseSystem::OnUnlinked(Text provider, bool done)
{
    phone().HideProgressBar();
    if (provider != m_operation.lastProvider || m_operation.kind != PlayerAccountOperation::Unlink)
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
    return IsFirebaseLinked() && !m_needCheckCloudData && !m_needDownloadCloudData && !m_forbidUploadCloudData;
}

void FirebaseSystem::SaveFirebaseID(bool force)
{
    if (!force && SaveUtils::HasKey(savedId))
        return;
    SaveUtils::SetString(savedId, m_firebaseID);
    SaveUtils::SetBool(savedAnonymous, m_isAnonymous);
}
}
