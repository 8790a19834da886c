// Which copy of the saved game wins, that of this phone or that of the cloud: looks when the player signs in, asks before
// it replaces a game that has been played, and keeps watch over every upload.
//
// A copy is taken over in one frame, after which the game begins anew with it. Until then, and where anything fails, the
// phone's own game stands; it comes back, too, if the new one can't even be entered.
//
// A sign-in turns eight switches, in this order:
//   GameLoader::IsCheckingAccount   on before the phone is asked: a new player waits. Off once the copy has been looked at
//   FirebaseSystem: its answer turns the first four at once
//     IsFirebaseLinked              on: there is an account
//     m_needDownloadCloudData       on where the phone's game is another account's, and later where the copy is ahead
//     m_needCheckCloudData          on where the phone knew no account yet, until the copy has been looked at
//     IsGameOfAccount               on, but for another account's game: then only when its own has been taken, or has none
//     m_forbidUploadCloudData       on where a newer version of the game has saved the copy, until this game ends
//   isStartResetData                on while the copy comes in place of the game
//   m_starts                        from the frame in which it has come until the player is in it
// The game goes up only while there is an account and none of the three m_… of FirebaseSystem is on.
#pragma once
#include "base/Saved.h"
#include "engine/Json.h"
#include "engine/Service.h"
#include "engine/Steps.h"

class CloudSystem : public Service {
    Q_OBJECT
public:
    static CloudSystem& Instance();

    void JustifyFirestorePlayerData(bool autoSignInCheck); // looks; true: no question where nothing has been played
    void ForceDownloadCloudData();                         // the cloud's wins, without a question
    void LookAfterSignIn(const QString& result, bool autoSignInCheck = false); // one of the two, as the account asks
    // The player wants the cloud's: he is asked once more. `done` hears the text that says why not, or null.
    void RecoveryFirestorePlayerData(std::function<void(const char* whyNot)> done = {});

    // The game up to the cloud, if that is allowed now; `done` hears whether it has arrived. Where the copy there has
    // come further, the player is asked instead.
    void SavePlayerDataAndUploadCloud(std::function<void(bool)> done = {});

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
    };
    Steps Read(Copy* copy);
    Steps Check(bool autoSignInCheck);
    void Choose(const Copy& copy, bool autoSignInCheck);
    void Ask(const Copy& copy);

    static bool CanUpload();
    void FillEmptyCloud();
    Steps Upload(std::function<void(bool)> done);

    Steps Replace(Copy copy);
    void GiveUp();
    void TakeOver(const Copy& copy);

    bool isStartResetData = false;
    // Prints of the copy that this game was, and of one that can't be played: only the player may try that again.
    Saved<QString> m_taken { "CloudCopy_Taken" }, m_refused { "CloudCopy_Refused" };
    // Of a game that was taken over and has not come up yet. Older games left "CloudCopy_Starts" as it was, come up or not.
    Saved<int> m_starts { "CloudCopy_Unentered" };
};
