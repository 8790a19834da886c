// Decides whether the saved game of this phone wins or its cloud copy: looks when the player signs in, asks before it
// replaces a game that has been played, and keeps watch over every upload.
//
// The game on this phone knows the prints of its own cloud copies: of those that it has sent, answered or not, and of
// the one that it began as. So a look tells what lies in the cloud:
//   nothing         the game here becomes the account's, and is uploaded
//   an own copy     the game here is the account's, whatever else was saved about that. It has all that is in the
//                   copy, and may be uploaded in its place
//   another copy    another game has saved it. The game here isn't uploaded unless the player taps "Save", and chooses
//                   it when asked. The start asks, too, if the other game has come further, or if the game here belongs
//                   to another account
// The player isn't asked if nothing has been played here yet, if the makers of the game want a copy to be taken
// ("force_download"), or if the player has just switched accounts and not played since.
//
// A copy is taken over in one frame, after which the game begins anew with it. Until then, and if anything fails, the
// phone's own game stays. It also comes back if the new one can't even be entered.
//
// Where things stand:
//   FirebaseSystem::IsGameOfAccount       the game here is the account's; until then, a look follows every minute
//   FirebaseSystem::CanUploadCloudData    the same, and no other copy was in the cloud at the last look
//   GameLoader::IsCheckingAccount         a new player waits for the first look
//   IsReplacing                           a cloud copy is about to replace the game
//   m_hasToComeUp                         a copy has replaced the game, and the player hasn't been in it yet
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/run/Service.h"
#include "engine/run/Steps.h"

class CloudSystem : public Service {
    Q_OBJECT
public:
    static CloudSystem& Instance();

    // Looks for a cloud copy. `autoSignInCheck`: takes it without a question if nothing has been played here.
    void JustifyFirestorePlayerData(bool autoSignInCheck, bool tellsOfSilence = false);
    void LookAfterSignIn(const QString& result, bool autoSignInCheck = false);
    void LookAgain(); // called every minute; looks if it isn't settled yet which game is the account's
    // The makers of the game want the cloud copy to win, now or as soon as it can be read.
    void ForceDownloadCloudData();
    // The player wants the cloud copy, and is asked once more. `done` gets the text that says why not, or null.
    void RecoveryFirestorePlayerData(std::function<void(const char* whyNot)> done = {});

    // Uploads the game: when the player taps "Save", and after what an older copy would undo, like a purchase
    // (app/start/Features.cpp). No clock does it.
    //
    // If another game's copy lies in the cloud, nothing is uploaded, but a player who waits for `done` is asked which
    // game to keep. `done` hears whether the upload has arrived, and hears it again if the player keeps the game of
    // this phone.
    void SavePlayerDataAndUploadCloud(std::function<void(bool)> done = {});
    // Nobody has played since the last upload, even if the game has left its account meanwhile.
    bool IsSavedAsItIs() const;

    bool IsReplacing() const { return isStartResetData; } // a copy is replacing the game, behind the loading screen
    bool MayReplace() const; // the same, or the cloud or the player has yet to say whether one shall
    // A copy should have replaced the game, but couldn't be fetched. The next start or sign-in asks again.
    bool IsGivenUp() const { return m_isGivenUp; }

    static bool IsCloudAhead(const Json& copy, int experience, int level); // false on a tie: the phone keeps its game
    static bool CloudIsLargerThanLocalVersion(const QString& app_version, const QString& localVersion);

    // Called at the start of the program, and once the player is in the game. A copy that was taken over and never gets
    // so far is given up again.
    void BeginWithTakenGame();
    void TakenGameHasComeUp();

private:
    struct Copy {
        bool isKnown = false; // the cloud has answered
        Json data {};         // null: there is none
        QString account {}, print {};
        Json bought {};     // what the account's own list of purchases has
        bool isDue = false; // the makers of the game want it to be taken, and their notice is gone from the cloud
    };
    Steps Read(Copy* copy);
    Steps Check(bool autoSignInCheck, bool tellsOfSilence);
    // Settles purchases between `copy` and the game here, and forbids uploads that would do harm. True: the game here
    // may take the copy's place.
    bool Settle(Copy& copy);
    bool IsOurs(const Copy& copy) const;
    void Remember(const QString& print);
    void BelongToAccount();
    void Offer(const Copy& copy, bool autoSignInCheck);
    void Ask(const Copy& copy, std::function<void()> keep = {});

    Steps Upload(std::function<void(bool)> done, QString seen = {}); // `seen`: print of a copy that the player gives up
    bool TakePlaceOf(const Copy& copy, const QString& seen);

    Steps Replace(Copy copy);
    void GiveUp();
    void TakeOver(const Copy& copy);

    bool isStartResetData = false, m_isGivenUp = false;
    bool m_hasOffered = false;                        // the player was asked since signing in
    RunPtr m_look, m_question;                        // m_question: runs until the player is asked
    QString m_switched;                               // what was played here when the player switched accounts
    Saved<QStringList> m_ours { "CloudCopy_Ours" };   // prints of this game's own copies, the newest first
    Saved<QString> m_saved { "CloudCopy_Saved" };     // what was played here at the last upload
    Saved<QString> m_due { "CloudCopy_Due" };         // the account whose copy must be taken
    Saved<QString> m_taken { "CloudCopy_Taken" };     // print of the copy taken over, until the cloud knows
    Saved<QString> m_refused { "CloudCopy_Refused" }; // a copy that can't be played: only the player may try it again
    // A copy was taken over, and the player hasn't been in it yet.
    Saved<bool> m_hasToComeUp { "CloudCopy_HasToComeUp" };
};
