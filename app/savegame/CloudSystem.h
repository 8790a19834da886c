// Which copy of the saved game wins, that of this phone or that of the cloud: looks when the player signs in, asks before
// it replaces a game that has been played, and keeps watch over every upload.
//
// It remembers the prints of the copies that the game on this phone has been: of those that it sent, answered or not, and
// of the one that it began as. So a look tells what lies up there:
//   nothing         the game here becomes the account's, and goes up
//   one of them     the game here is the account's, whatever else was saved about that. It has all that is in the copy, and
//                   may go up in its place
//   another one     somebody else has saved it. The game here stays down; only "Save" puts it there, when the player has
//                   chosen between the two. The start asks him, too, where the other has come further, or where the game
//                   here is another account's
// No question is asked where nothing has been played here yet, where the makers of the game want a copy to be taken
// ("force_download"), and where the player has just switched accounts and hasn't played since.
//
// A copy is taken over in one frame, after which the game begins anew with it. Until then, and where anything fails, the
// phone's own game stands; it comes back, too, if the new one can't even be entered.
//
// Where things stand:
//   FirebaseSystem::IsGameOfAccount       the game here is that of the account. Until it is, a look follows every minute
//   FirebaseSystem::CanUploadCloudData    and no other copy was up there at the last look
//   GameLoader::IsCheckingAccount         a new player waits for the first look
//   IsReplacing                           a copy comes in place of the game
//   m_hasToComeUp                         from the frame in which it has come until the player is in it
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/run/Service.h"
#include "engine/run/Steps.h"

class CloudSystem : public Service {
    Q_OBJECT
public:
    static CloudSystem& Instance();

    // Looks. `autoSignInCheck`: without a question where nothing has been played.
    void JustifyFirestorePlayerData(bool autoSignInCheck, bool tellsOfSilence = false);
    void LookAfterSignIn(const QString& result, bool autoSignInCheck = false);
    void LookAgain();              // every minute, where it isn't settled yet which game is the account's
    void ForceDownloadCloudData(); // the makers of the game want it: the cloud's wins, now or as soon as it can be had
    // The player wants the cloud's: he is asked once more. `done` hears the text that says why not, or null.
    void RecoveryFirestorePlayerData(std::function<void(const char* whyNot)> done = {});

    // The game up to the cloud. Where another copy lies there, it stays here; but whoever waits for `done` is asked which
    // one he wants to keep. `done` hears whether it has arrived, and then once more if he keeps this one.
    void SavePlayerDataAndUploadCloud(std::function<void(bool)> done = {});
    bool IsSavedAsItIs() const; // nobody has played since it went up, also where its account has been left meanwhile

    bool IsReplacing() const { return isStartResetData; } // the player sees the loading screen

    static bool IsCloudAhead(const Json& copy, int experience, int level); // a tie leaves the phone its own
    static bool CloudIsLargerThanLocalVersion(const QString& app_version, const QString& localVersion);

    // A game that was taken over has to come up: at the start of the program, and once the player is in it.
    void BeginWithTakenGame();
    void TakenGameHasComeUp();

private:
    struct Copy {
        bool isKnown = false; // the cloud has answered
        Json data {};         // null: there is none
        QString account {}, print {};
        Json bought {};     // what the account's own list of purchases has
        bool isDue = false; // it must be taken, and who wants that has been heard
    };
    Steps Read(Copy* copy);
    Steps Check(bool autoSignInCheck, bool tellsOfSilence);
    // Settles purchases between `copy` and the game here, and forbids uploads that would do harm. True: the game here may take
    // the copy's place.
    bool Settle(Copy& copy);
    bool IsOurs(const Copy& copy) const;
    void Remember(const QString& print);
    void BelongToAccount();
    void Offer(const Copy& copy, bool autoSignInCheck);
    void Ask(const Copy& copy, std::function<void()> keep = {});

    Steps Upload(std::function<void(bool)> done, QString seen = {}); // `seen`: a copy that the player gives up for it
    bool TakePlaceOf(const Copy& copy, const QString& seen);

    Steps Replace(Copy copy);
    void GiveUp();
    void TakeOver(const Copy& copy);

    bool isStartResetData = false, m_hasOffered = false; // the player was asked in this start
    RunPtr m_look;
    QString m_switched;                                    // what was here when the player switched accounts
    Saved<QStringList> m_ours { "CloudCopy_Ours" };        // prints of what this game has been, the last ones first
    Saved<QString> m_saved { "CloudCopy_Saved" };          // what was played when it last went up
    Saved<QString> m_due { "CloudCopy_Due" };              // the account whose copy must be taken
    Saved<QString> m_taken { "CloudCopy_Taken" };          // until the cloud has heard that it was taken
    Saved<QString> m_refused { "CloudCopy_Refused" };      // it can't be played: only the player may try it again
    Saved<bool> m_hasToComeUp { "CloudCopy_HasToComeUp" }; // it was taken over, and nobody has been in it yet
};
