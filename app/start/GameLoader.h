// Starts the game, once, in a fixed order: from the first frame to the home page. Whatever fails on the way costs a
// line in the log and no more.
#pragma once
#include "base/Saved.h"
#include "engine/run/Service.h"
#include "engine/run/Steps.h"

class GameLoader : public Service {
    Q_OBJECT
public:
    static GameLoader& Instance();

    Steps StartLoading();
    bool IsLoadingFinish = false;   // the player is in the game
    bool IsCheckingAccount = false; // the cloud may have a saved game; a new player waits for the answer

    void SignIn(); // without asking the player; tried again every minute until it works

    // Content that comes from the server before the game can be played: what the key "preload" needs.
    Steps DownloadAsset();

private:
    Steps LoadData();
    Steps AfterConnecting();
    static void ReportPlayer();
    Steps EnterGame();
    void StartLateServices();
    void StartWithEachDay();
    static Steps TellOfSavingTroubles(); // each trouble once, when nothing else is open
    void HearOfferwall();
    void OnOfferwallAdCredited(const QString& credit);
    Steps PayOfferwall();

    RunPtr m_connected;
    Saved<int> m_offerwallGems { "Offerwall_Gems" }; // earned at the wall of offers, and not paid yet
};
