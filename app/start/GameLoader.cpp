#include "app/start/GameLoader.h"
#include "app/savegame/Black_Board.h"
#include "app/savegame/CloudSystem.h"
#include "app/start/ActivitySystemOpenConfig.h"
#include "app/start/GameData.h"
#include "app/start/GameTables.h"
#include "app/start/LoadGroup.h"
#include "app/start/Start.h"
#include "base/AudioManager.h"
#include "base/LanguageManager.h"
#include "base/Localization.h"
#include "base/PlayGameTimeManager.h"
#include "base/TimeManager.h"
#include "engine/data/Http.h"
#include "engine/data/SavingTrouble.h"
#include "engine/run/Loop.h"
#include "engine/run/Pace.h"
#include "engine/scene/Stage.h"
#include "game/ads/InterstitialADManager.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/menu/UI_MainMenu.h"
#include "game/promotion/InviteSystem.h"
#include "game/promotion/PushNotificationSystem.h"
#include "game/promotion/carousel/CrossPromotionADSystem.h"
#include "game/promotion/games/CrossPromotionSystem.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/shell/GameManager.h"
#include "game/shell/panels/UIPanel_Loading.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/OwedRewards.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "game/shop/purchase/Billing.h"
#include "game/teams/LeagueManager.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/SnapMessageSystem.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "sdk/core/config/ConfigService.h"
#include "sdk/core/config/ServedContent.h"
#include "sdk/core/content/AssetLoaderService.h"
#include "sdk/core/content/ContentCatalogSystem.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/reports/LogUtils.h"
#include "sdk/core/reports/SDKHelper.h"
#include "sdk/core/run/EventManager.h"
#include "sdk/core/run/GameUtil.h"
#include "sdk/core/run/NativeStart.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

using Quelto::FirebaseSystem, Quelto::SignInOperationResult;
using Quelto::Promise, Quelto::Statuses;

static UIPanel_Loading* loadingScreen() { return UISystem::Instance().TryGetUI<UIPanel_Loading>("UIPanel_Loading"); }

static void SetLoadingProgress(double value, double seconds)
{
    if (auto* screen = loadingScreen())
        screen->SetLoadingProcess(value, seconds);
}

static Steps panelsStand()
{
    co_await WaitUntil { [] { return !UISystem::Instance().HasInShowingUI(); } }; // ends even if a panel can't be made
}

GameLoader& GameLoader::Instance() { return service<GameLoader>(); }

Steps GameLoader::StartLoading()
{
    LoadGroup({
        // Reports of what fails before the sign-in name the player, too.
        { "LogUtils", [] { Quelto::LogUtils::SetUserId(FirebaseSystem::LastCache_FirebaseID()); } },
        { "ServedContent", [] { Quelto::ServedContent::Instance().BeginStart(); } },
        { "CloudSystem", [] { CloudSystem::Instance().BeginWithTakenGame(); } },
    });
    co_await WaitFrame {}; // saves that this start has begun, should it fail
    LoadGroup({
        { "TimerSystem", [] { Quelto::TimerSystem::Instance().InitSystem(); } },
        { "TimeManager", [] { TimeManager::Instance(); } },
        { "AssetLoaderService", [] { Quelto::AssetLoaderService::Instance().InitSystem(); } },
        { "SDKHelper", [] { Quelto::SDKHelper::Instance(); } },
        { "LanguageManager", [] { LanguageManager::SelectStartupLanguage(); } },
    });
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Loading", UIShowLayer::Loading));
    co_await panelsStand();

    SetLoadingProgress(.3, 5.5);
    Quelto::BraxoSdkListener::Instance().OnInitialized.listen(this, &GameLoader::HearOfferwall);
    co_await Quelto::NativeStart::InitAsync();
    openNetwork();
    co_await WaitFrame {};
    Quelto::GameUtil::AutoCheckGameQuality();
    pace().framesPerSecond = std::min(pace().framesPerSecond, 72);

    SetLoadingProgress(.4, 1);
    const Promise<> tables = Quelto::ConfigService::Initialize();
    tables.Then(nullptr, [](const Quelto::Error& error) { qWarning("%s", error.what()); });
    co_await WaitUntil { [&tables] { return tables.State() != Statuses::Pending; } };
    co_await LoadData();
    co_await EnterGame();
    IsLoadingFinish = true;
    constexpr double firstPopups = 5;
    loop().after(firstPopups, this, [this] {
        CloudSystem::Instance().TakenGameHasComeUp();
        Quelto::ServedContent::Instance().HasComeUp();
        loop().startSteps(this, [this] { return PayOfferwall(); }); // not before: this game might still be given up
    });
    co_await WaitFrame {};
    StartLateServices();
}

Steps GameLoader::LoadData()
{
    SetLoadingProgress(.5, 1);
    co_await LoadAllConfig();
    SetLoadingProgress(.6, 1);
    co_await LoadGameData();

    SetLoadingProgress(.7, 1);
    LoadGroup({ { "TopResourceManager", TopResourceManager::Make } });
    UISystem::Instance().ShowUI(UIPanelData_MainMenu());
    PlayGameTimeManager::Instance().Init();
    co_await panelsStand();
    co_await WaitSeconds { .5 };

    const bool isNew = !PlayerData::Instance().Experience;
    SetLoadingProgress(.75, isNew ? 3 : 1);
    co_await InitActivity();
    if (auto* menu = UISystem::Instance().TryGetUI<UI_MainMenu>("UI_MainMenu"))
        menu->pagePlay->RefreshFeatures(); // the page has every feature that is open before the player sees it
    LoadGroup({ { "OwedRewards", [] { OwedRewards::Instance().GiveAll(); } } });

    SetLoadingProgress(.8, 1);
    LoadGroup({ { "FirebaseSystem", [] { Instance().SignIn(); } } });
    if (isNew)
        co_await WaitSeconds { .5 };
    const double longest = loop().unscaledTime + 10;
    co_await WaitUntil { [=, this] {
        const bool mayHaveGame = isNew && IsCheckingAccount && loop().unscaledTime < longest;
        return !mayHaveGame && !CloudSystem::Instance().IsReplacing();
    } };
    SetLoadingProgress(.9, 1);
    LoadGroup({ { "AudioManager", [] { AudioManager::Instance().PlayBGM(); } } });
    co_await WaitFrame {};

    SetLoadingProgress(1, .2);
    LoadGroup({ { "PushNotificationSystem", [] { PushNotificationSystem::Instance().InitSystem(); } } });
    LoadGroup({ { "the opening advert", [] {
                     using Interstitials = InterstitialADManager;
                     Interstitials::Instance().TryPlayInterstitialAD(Interstitials::openGame, 1);
                 } } });
    LoadGroup({ { "Black_Board", [] { Black_Board::Instance().CheckBlockAccountData(); } } });
    LoadGroup({ { "the player's figures", ReportPlayer } });
    co_await WaitSeconds { .25 };
}

// Playing never waits for the cloud, except that a new player may have a game there.
void GameLoader::SignIn()
{
    auto& cloud = FirebaseSystem::Instance();
    cloud.InitSystem();
    cloud.firebaseConnectedAction.listen(this, [this] {
        if (m_connected)
            m_connected->stop();
        m_connected = loop().startSteps(this, [this] { return AfterConnecting(); });
    });
    IsCheckingAccount = true;
    const auto signedIn = [this](const QString& result) {
        IsCheckingAccount = result != SignInOperationResult::Success;
        CloudSystem::Instance().LookAfterSignIn(result, IsCheckingAccount);
    };
    loop().startSteps(this, [=, this]() -> Steps {
        for (;;) {
            if (auto& cloud = FirebaseSystem::Instance(); !cloud.IsFirebaseLinked())
                cloud.SignInAuto(signedIn, [this](auto&, auto&) { IsCheckingAccount = false; });
            else
                CloudSystem::Instance().LookAgain();
            co_await WaitSeconds { 60, true }; // the phone may find a network later
            IsCheckingAccount = false;         // the sign-in may never be answered
        }
    });
}

static void forceDownload(const Json& value) // `value` is true, or a text that says so
{
    if (Quelto::ConvertExtensions::Text(value).trimmed().toLower() == "true")
        CloudSystem::Instance().ForceDownloadCloudData();
}

// Services start one after the other, so that the game stays smooth.
Steps GameLoader::AfterConnecting()
{
    // What members give is fetched at once, and belongs into the game with which the player goes on.
    auto& teams = LeagueManager::Instance();
    teams.isGameLeaving |= !teams.isInitSucess;
    CloudSystem::Instance().LookAgain(); // the team's page signs in, too, but looks for no copy
    FirebaseSystem::Instance().ReadFirestoreAsync(Black_Board::CollectionName,
        [](const QString& document) { Black_Board::Instance().OnReadFirestoreSuccess(document); });
    co_await WaitSeconds { .5, true };
    PlayerData::Instance().TrySetLoginpLatformDefaultName();
    co_await WaitSeconds { .1, true };
    Quelto::Mail::MailSystem::Instance().InitSystem(
        [] { Quelto::EventManager::ExecuteEvent(Quelto::Mail::MailSystem::newMailEvent); });
    co_await WaitSeconds { .5, true };
    Quelto::Activity::ActivitySystem::Instance().InitSystemAsync(ActivitySystemOpenConfig());
    InAppMessageSystem::Instance().InitSystem();
    co_await WaitSeconds { .5, true };
    auto& notices = Quelto::SnapMessageSystem::Instance();
    notices.InitSystem();
    notices.RemoveListener("force_download");
    notices.AddListener("force_download", forceDownload);
    co_await WaitUntil { [] { return !CloudSystem::Instance().MayReplace(); } };
    teams.isGameLeaving = false;
    teams.InitLeagueManager();
}

void GameLoader::ReportPlayer()
{
    auto& phone = Quelto::BraxoSdk::Instance();
    auto& player = PlayerData::Instance();
    if (const qint64 played = player.firstPlayDate().secsTo(TimeManager::UtcNow()); played > 0)
        phone.SetUserProperty("total_activity_days", QString::number(played / 86400));
    player.Total_App_Open_Count = player.Total_App_Open_Count + 1;
    phone.SetUserProperty("user_total_app_open", QString::number(player.Total_App_Open_Count));
    phone.SaveUserAttribute("");
    if (player.Experience > 0)
        phone.UpdateLeaderboard("world_rank", player.Experience);
}

// The board takes the menu's place behind the loading screen, which hides the change as the awning would.
static Steps openFirstBoard()
{
    auto& panels = UISystem::Instance();
    panels.Curtain()->needTween = false;
    if (BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine))
        co_await WaitUntil { [&panels] { return !panels.TryGetUI("UI_MainMenu") && !panels.HasInShowingUI(); } };
}

Steps GameLoader::EnterGame()
{
    const auto* board = MergeLevelManager::Instance().Find(MergeLevelType::mainLine);
    const bool isNew = board && !board->IsSaved();
    if (isNew) {
        SaveUtils::SetBool("invitewithlink_version2", true);
        if (auto* screen = loadingScreen()) {
            const auto film = loop().startSteps(screen, [screen] { return screen->PlayVideo(); });
            co_await WaitUntil { [film = film.get()] { return film->state != Run::Running; } };
        }
        PlayGameTimeManager::Instance().SetFirstGame();
        co_await openFirstBoard();
    }
    // The loading screen also hides that a cloud copy replaces the game.
    co_await WaitUntil { [] { return !CloudSystem::Instance().IsReplacing(); } };
    UISystem::Instance().HideUI("UIPanel_Loading");
    co_await WaitFrame {};
    if (isNew)
        UI_TutorManager::Instance().TeachOnce("YurnGuide");
}

Steps GameLoader::TellOfSavingTroubles()
{
    for (;; co_await WaitSeconds { 1, true })
        if (const auto trouble = nextTrouble(); trouble != SavingTrouble::None) {
            const QString about = trouble == SavingTrouble::CantSave ? "Saving/Full/" : "Saving/Damaged/";
            UISystem::Instance().AddToWaitShowList(UIPanelData_LoginTip(Localization::Translate(about + "Title"),
                Localization::Translate(about + "Text"), Localization::Translate("Saving/Okay")));
        }
}

// A phone may keep the game open for days, but a day's gifts, goals and events come with a start. So the game begins
// anew when the player comes back on another day. First the phone gets time to tell, once and only now, of things like
// the reward of an advert that was open all night.
void GameLoader::StartWithEachDay()
{
    const auto turn = [this, today = TimeManager::ServerUtcNow().date(), left = QDateTime()](bool leaves) mutable {
        constexpr int longEnough = 30 * 60; // seconds: visits to the store and adverts are shorter
        constexpr double untilTold = 1.5;
        const QDateTime now = TimeManager::ServerUtcNow();
        if (leaves)
            left = now;
        else if (now.date() > today && left.secsTo(now) >= longEnough) {
            stage().ignoreFingers(untilTold);
            UISystem::Instance().TransitionAnimationDown(); // hides yesterday's screen at once
            loop().after(untilTold, this, [] {
                CloudSystem::Instance().IsReplacing() ? UISystem::Instance().TransitionAnimationUp() : BeginAnew();
            });
        }
    };
    GameManager::Instance().paused.listen(this, turn);
}

void GameLoader::StartLateServices()
{
    StartWithEachDay();
    loop().startSteps(this, TellOfSavingTroubles);
    if (!CloudSystem::Instance().IsReplacing()) // purchases are for the game that replaces this one, if one does
        Billing::Instance().QueryOrder();
    CrossPromotionADSystem::Instance().InitSystem();
    CrossPromotionSystem::Instance().InitSystem();
    InviteSystem::Instance().InitRemote();
}

void GameLoader::HearOfferwall() // called as soon as something can be saved
{
    auto& credited = Quelto::BraxoSdkListener::Instance().OnOfferwallAdCredited;
    if (credited.isHeard())
        return;
    credited.listen(this, &GameLoader::OnOfferwallAdCredited);
    Quelto::BraxoSdk::Instance().CheckOfferwallCredits(); // for jobs that were counted while nobody played
}

// `credit` is like "25|…". The phone tells it only once, maybe before the wallet is open, or while another game replaces
// this one.
void GameLoader::OnOfferwallAdCredited(const QString& credit)
{
    const auto parts = credit.split('|');
    if (const int gems = parts[0].toInt(); parts.size() == 2 && gems > 0)
        m_offerwallGems = m_offerwallGems + gems;
}

Steps GameLoader::PayOfferwall()
{
    for (;;) {
        co_await WaitUntil { [this] {
            const auto& saved = CloudSystem::Instance();
            return m_offerwallGems > 0 && !saved.MayReplace() && !saved.IsGivenUp();
        } };
        const MergeRewardItem gems { "gems", m_offerwallGems };
        m_offerwallGems = 0;
        GameManager::Instance().GiveRewardItem(gems, "offerwall", stage().center());
        CloudSystem::Instance().SavePlayerDataAndUploadCloud(); // an older cloud copy would take the gems away
    }
}

Steps GameLoader::DownloadAsset()
{
    const QString key = "preload";
    const auto& content = Quelto::ContentCatalogSystem::Instance();
    const QPointer screen = loadingScreen();
    const Promise<qint64> size = content.GetDownloadSizeAsync({ key });
    co_await WaitUntil { [&size] { return size.State() != Statuses::Pending; } };
    bool isGood = size.State() == Statuses::Resolved;
    if (isGood && size.Result() > 0) {
        if (screen)
            screen->ShowDownloadSlider(true);
        const auto download = content.DownloadDependenciesAsync(key);
        while (download->done.State() == Statuses::Pending) {
            if (screen)
                screen->SetDownloadSliderValue(*download);
            co_await WaitSeconds { .2 };
        }
        isGood = download->done.State() == Statuses::Resolved;
        if (screen && isGood)
            screen->ShowDownloadSlider(false);
    }
    if (!isGood)
        UISystem::Instance().ShowUI(
            UIPanelDataBase("UIPanel_DownloadFail", UIShowLayer::Top), { .CanSameAsLast = true });
}
