// The gateway to everything that lives in the cloud: the player's account, documents, and functions of the server.
//
//   auto& cloud = FirebaseSystem::Instance();
//   cloud.ReadFirestoreAsync("player_data", [](const QString& json) { … }, [](const QString& error) { … });
//
// Answers come later, or never: nothing here waits for them. One answer serves all that wait for the same, the newest
// first. Its concerns stand in files of their own: FirebaseSystem (accounts), FirebaseSystemDocuments,
// FirebaseSystemFunctions.
#pragma once
#include "engine/data/Json.h"
#include "engine/run/Service.h"
#include "engine/wiring/Signal.h"
#include <QDateTime>
#include <QHash>

namespace Quelto {

struct SignInOperationResult {
    static constexpr const char* Success = "Success";                       // the account that this device knows
    static constexpr const char* NeedCheckCloudData = "NeedCheckCloudData"; // the first one, or another than it knew
    static constexpr const char* DownloadCloudDataForce
        = "DownloadCloudDataForce"; // the player has just switched to it
    // A failure: the name there belongs to another account.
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

    // ---- The account. One operation at a time: while one is on its way, for 30 s at most, others are dropped. Then the
    // game can be played again, and who asked hears nothing, unless the answer comes after all.
    bool IsBusy() const { return !m_operation.IsDone(); }
    QString FirebaseID() const { return m_firebaseID; } // empty: not signed in
    bool IsFirebaseLinked() const { return !m_firebaseID.isEmpty(); }
    static bool IsAnonymous();             // as the phone says: a link may never have been answered
    static QString LastCache_FirebaseID(); // the account with a name that this device's game belongs to
    static QString AccountOfGame();        // also of a guest; empty: none yet
    // False: this device's game is another account's. Until that is settled nothing is bought, redeemed or saved up there.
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
    // After "ChangeAccountManual": into the account to which the name belongs.
    void RelinkLastChooseProvider(Told success, Refused fail);

    // ---- Whether the saved game may go up, as far as is known: app/savegame looks at the copy there before it sends one.
    bool CanUploadCloudData() const;
    void SetForbidUploadCloudData(bool forbid) { m_forbidUploadCloudData = forbid; }
    QDateTime FirestoreDataDate; // of the copy up there, as it tells; no date: not known
    bool IsSavingGame = false;   // a new one is on its way up, it tells, too
    void SaveFirebaseID();       // this device's game belongs to this account from now on

    // ---- Documents: the player's own in a collection, or one with a name that is for everybody. "{}" or empty: none.
    // Who still waits for one when the account changes hears an error.
    void ReadFirestoreAsync(Text collection, Told completed, Told error = {});
    void ReadFirestoreAsync(Text collection, Text document, Told completed, Told error = {});
    // Changes the fields that the JSON has. The callbacks get the name of the operation back.
    void UpdateFirestoreAsync(Text collection, Text translation, Text json, Told completed = {}, Told error = {});
    // Replaces it whole. An empty text is never sent, nor answered.
    void SetFirestoreAsync(
        Text collection, Text json, std::function<void()> completed = {}, std::function<void()> error = {});

    // ---- Functions. `params`: an object, its text, or null. `uniqueID` tells several calls of one function apart; those
    // without one get the next answer that has none either.
    void ExecuteCloudFunctionAsync(Text functionName, Json params, Told completed, Told error = {}, Text uniqueID = {});
    static QString NextUniqueID();

private:
    struct PlayerAccountOperation {
        enum Kind { SignIn, Relink, Unlink } kind = SignIn;
        bool complete = true, isBehindBar = false;
        bool isTaken = false; // the name there belongs to another account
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
    bool Begin(PlayerAccountOperation operation); // false: there is another
    void ShowBar();
    void SetAccount(Text id);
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
    bool DropFormerAnswer(Text collection); // false: it is for this account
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
    QHash<QString, int> m_unanswered, m_formerReads; // how many, by collection; the second: in the former account
    int m_accountsLeft = 0;
    QHash<QString, WaitingList> m_functions;
};

inline FirebaseSystem& cloud() { return FirebaseSystem::Instance(); }

}
