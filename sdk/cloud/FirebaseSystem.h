// The gateway to everything that lives in the cloud: the player's account, documents, and functions of the server.
//
//   auto& cloud = FirebaseSystem::Instance();
//   cloud.ReadFirestoreAsync("player_data", [](const QString& json) { … }, [](const QString& error) { … });
//
// Answers come later, or never: nothing here waits for them. One answer serves all callers that wait for the same, the
// newest first. Sources: FirebaseSystem.cpp (accounts), FirebaseSystemDocuments.cpp, FirebaseSystemFunctions.cpp.
#pragma once
#include "engine/data/Json.h"
#include "engine/run/Service.h"
#include "engine/wiring/Signal.h"
#include <QDateTime>
#include <QHash>

namespace Quelto {

struct SignInOperationResult {
    static constexpr const char* Success = "Success"; // this device's game belongs to the account
    // The device's first account, or another one than its game belongs to.
    static constexpr const char* NeedCheckCloudData = "NeedCheckCloudData";
    static constexpr const char* DownloadCloudDataForce
        = "DownloadCloudDataForce"; // the player has just switched to this account
    // A failure: the login belongs to another account.
    static constexpr const char* ChangeAccountManual = "ChangeAccountManual";
};

class FirebaseSystem : public Service {
    Q_OBJECT
public:
    using Text = const QString&;
    using Told = std::function<void(Text result)>;
    using Refused = std::function<void(Text code, Text message)>;

    static FirebaseSystem& Instance();
    void InitSystem();
    Signal<> firebaseConnectedAction; // after every sign-in that reached the cloud

    // ---- The account. One operation at a time: while one is on its way, for 30 s at most, others are dropped. After
    // that the game can be played again, and the caller hears nothing, unless the answer comes after all.
    bool IsBusy() const { return !m_operation.IsDone(); }
    QString FirebaseID() const { return m_firebaseID; } // empty: not signed in
    bool IsFirebaseLinked() const { return !m_firebaseID.isEmpty(); }
    static bool IsAnonymous();             // asks the phone, as the answer to a link may have been lost
    static QString LastCache_FirebaseID(); // the account that this device's game belongs to; empty: a guest's
    static QString AccountOfGame();        // the account that this device's game belongs to; empty: none yet
    // The account was left without a name, by which somebody could enter it again. The phone remembers that, whoever
    // plays on it.
    static bool IsLetGo(Text account);
    static constexpr const char* LetGoKey = "LOCAL_DATA_FIREBASE_LET_GO";
    // False: this device's game is another account's. Until that is settled, nothing is bought, redeemed or uploaded.
    bool IsGameOfAccount() const;

    static const QString AccountProvider_Apple, AccountProvider_GooglePlayGames, AccountProvider_Facebook,
        AccountProvider_Email, AccountProvider_GameCenter;
    static bool IsProviderLinked(Text provider);
    static bool CanUnlink(Text provider);
    static QString GetProviderLinkedDisplayName(Text provider);

    void SignInAuto(Told success, Refused fail);
    void SignIn_WithApple(Told success, Refused fail);
    void SignIn_WithGooglePlayGames(Told success, Refused fail);
    void SignIn_WithFackbook(Told success, Refused fail);
    void SignIn_WithGameCenter(Told success, Refused fail);
    void SignIn_WithEmail(Text email, Text password, Told success, Refused fail);
    void SignOut_With(Text provider, Told success, Refused fail); // only from this provider; the account stays
    // After "ChangeAccountManual": switches to the account that the login belongs to.
    void RelinkLastChooseProvider(Told success, Refused fail);

    // ---- Whether the saved game may be uploaded, as far as is known here: app/savegame looks at the cloud copy before
    // it replaces one.
    bool CanUploadCloudData() const;
    void SetForbidUploadCloudData(bool forbid) { m_forbidUploadCloudData = forbid; }
    QDateTime FirestoreDataDate; // date of the cloud copy, written by app/savegame; no date: not known
    bool IsSavingGame = false;   // a new copy is being uploaded; written by app/savegame
    void SaveFirebaseID();       // this device's game belongs to this account from now on

    // ---- Documents: the player's own in a collection, or one with a name that is for everybody. "{}" or empty: none.
    // A caller that still waits for one when the account changes hears an error.
    void ReadFirestoreAsync(Text collection, Told completed, Told error = {});
    void ReadFirestoreAsync(Text collection, Text document, Told completed, Told error = {});
    // Changes the fields that the JSON has. The callbacks get `translation` back.
    void UpdateFirestoreAsync(Text collection, Text translation, Text json, Told completed = {}, Told error = {});
    // Replaces the whole document. An empty text is never sent, nor answered.
    void SetFirestoreAsync(
        Text collection, Text json, std::function<void()> completed = {}, std::function<void()> error = {});

    // ---- Functions. `params`: an object, its text, or null. `uniqueID` tells several calls of one function apart;
    // calls without one get the next answer that has none either.
    void ExecuteCloudFunctionAsync(Text functionName, Json params, Told completed, Told error = {}, Text uniqueID = {});
    static QString NextUniqueID();

private:
    struct PlayerAccountOperation {
        enum Kind { SignIn, Relink, Unlink } kind = SignIn;
        bool complete = true, isBehindBar = false;
        bool isTaken = false; // the login belongs to another account
        QDateTime lastRequestDate {};
        QString lastProvider {}, email {}, password {};
        Told success {};
        Refused fail {};

        bool IsDone() const;
    };
    struct Waiting {
        QString key; // a document, an operation or a call
        Told completed, error;
    };
    using WaitingList = QList<Waiting>;
    enum class Answer { Completed, Error };

    void onTick(double) override;
    bool Begin(PlayerAccountOperation operation); // false: another one is on its way
    void ShowBar();
    void SetAccount(Text id);
    static void RememberLetGo(bool isLetGo); // the account that the phone is signed in to
    void SignInWith(Text provider, Told success, Refused fail, void (*call)());
    void OnConnected();
    QString ResultOfSignIn();
    void OnConnectError(Text payload);
    void OnUnlinked(Text provider, bool done);
    void Finish();

    void ListenForDocuments();
    void ListenForFunctions();
    void SendRead(Text collection, Text document);
    void LeaveReads();
    bool DropFormerAnswer(Text collection); // false: the answer is for this account
    void ReadAgain(Text collection);
    void OnRead(Text payload, Answer answer);
    void OnUpdated(Text payload, Answer answer);
    void OnSet(Text collection, Answer answer);
    void OnFunction(Text payload, Answer answer);
    static void Serve(WaitingList& list, const std::function<bool(Text key)>& isMeant, Text text, Answer answer);

    QString m_firebaseID;
    bool m_hasListeners = false;
    bool m_forbidUploadCloudData = false;
    PlayerAccountOperation m_operation;
    QHash<QString, WaitingList> m_reads, m_updates, m_sets; // by collection
    QHash<QString, int> m_unanswered, m_formerReads; // reads on their way, by collection: this account's, former ones'
    int m_accountsLeft = 0;
    QHash<QString, WaitingList> m_functions;
};

inline FirebaseSystem& cloud() { return FirebaseSystem::Instance(); }

}
