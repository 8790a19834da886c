// What waits for the player when he comes back to the menu: a lesson, or two popups at most, of which the day's gift is the
// last. What else is due comes the next time. Of those that want something of him there is one in a quarter of an hour. In the
// first one he is offered nothing while he can play.
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "game/ads/InterstitialADManager.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/events/daily/UIPanelData_Daily.h"
#include "game/events/signin/SignInSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/UI_MainMenu.h"
#include "game/menu/panels/UIPanel_FollowFaceBook.h"
#include "game/offers/OfferPushChain.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/offers/savingpot/SavingPotManager.h"
#include "game/promotion/InviteSystem.h"
#include "game/promotion/carousel/CrossPromotionADSystem.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/DungeonDefinition.h"
#include "game/seasons/branch/UIPanelData_BranchEnd.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/OwedRewards.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "game/shop/passes/CardManager.h"
#include "game/shop/passes/UIPanel_MonthCard.h"
#include "game/teams/LeagueManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

namespace {
struct Visit {
    int received = 0;          // popups that came by themselves
    bool hasHadEnough = false; // an offer, a lesson or a gift has come: no other offer follows
    bool opensTailor = false;
};
struct Stay { // since the game was opened
    int visits = 0;
    bool hasSeenTailor = false;
};
}
static Visit& visit() { return single<Visit>(); }
static Stay& stay() { return single<Stay>(); }

static const TaskGoalsManager& orders() { return TaskGoalsManager::Instance(); }

static bool teachWhatIsNew()
{
    struct Lesson {
        const char* name;
        bool isDue;
        const char* next = nullptr; // the panel to which it leads goes on with this one
    };
    const Lesson all[] {
        { "ShowPaper", orders().curLevelIndex() == 2 },
        { "GetMatchCollect", !Match::JigsawActiveManager::Instance().CollectionGetTimeDict().isEmpty() },
        { "OpenDressNpcPage", orders().curLevelIndex() >= SignInSystem::UnlockLv },
        { "YurnLevelChest1", orders().CanOpenLevelChest(), "YurnLevelChest2" },
        { "YurnStarChest1", orders().CanOpenStarChest(), "YurnStarChest2" },
    };
    auto& lessons = UI_TutorManager::Instance();
    bool hasBegun = false;
    for (const auto& [name, isDue, next] : all) {
        if (!isDue || lessons.IsKnown(name))
            continue;
        if (hasBegun) { // one lesson a visit, and what was due with it explains itself
            lessons.SetKnown(name);
        } else if (lessons.TeachOnce(name)) {
            hasBegun = true;
            if (next)
                lessons.SetKnown(next);
        }
    }
    return hasBegun;
}

static bool teachAlbum() // once there is something in it
{
    const auto& album = CollectCardSystem::Instance();
    return album.IsRunning() && album.Found() && UI_TutorManager::Instance().TeachOnce("StartCollectCard");
}

static bool offerTickets() // to who has none and hasn't seen them today
{
    if (CardManager::HasTicket() || orders().curLevelIndex() < 5 || UIPanel_MonthCard::WasShownToday()
        || !TimeManager::IsGetServerUtcSuccess())
        return false;
    UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_MonthCard", UIShowLayer::Popup));
    return true;
}

static bool isLeftInPeace() // he has just closed an offer, here or on the board, or an advert on the way
{
    return visit().hasHadEnough || OfferPushChain::Instance().IsResting()
        || InterstitialADManager::Instance().HasJustPlayed();
}

static bool mayBuy()
{
    const bool wantsToPlay
        = stay().visits <= 1 || (OfferPushChain::Instance().HasJustBegun() && Currencies::Instance().Energy() > 1);
    return !wantsToPlay && !isLeftInPeace();
}

static void noteOffer() // the next one has time
{
    visit().hasHadEnough = true;
    OfferPushChain::Instance().Rest();
}

static UIPanelBase* tailor() { return UISystem::Instance().TryGetUIOnlyOpen("UIPanel_SignIn"); }

static void emptyBags() // of boards that nobody can enter any more
{
    for (const auto& [board, items] : RewardBoxManager::Instance().TakeOutOfClosed().asKeyValueRange())
        OwedRewards::Instance().KeepForHome(items, "bag_" + GetName(board),
            Localization::Translate("Obj/Fair/Bag", { Localization::Translate(BoardOrders::Of(board)->Title(board)) }));
}

static bool showLastSeason() // he has missed it
{
    if (!BranchSystem::Instance().HasConsolation())
        return false;
    UISystem::Instance().AddToWaitShowList(UIPanelData_BranchEnd());
    return true;
}

static bool showLastDay() // what the event before today's still owes him
{
    auto& daily = DailyActiveSystem::Instance();
    switch (daily.LastDay()) {
    case DailyActiveSystem::DayEnd::None:
        return false;
    case DailyActiveSystem::DayEnd::Reached:
        daily.PayLastDay({ .isAddWait = true,
            .desc
            = Localization::Translate("Obj/DailyEvent/Reached", { DailyDefinition::TitleOf(daily.LastDailyType()) }) });
        break;
    case DailyActiveSystem::DayEnd::Missed:
        UISystem::Instance().AddToWaitShowList(UIPanelData_Daily(DailyOpenType::DAILYEND));
    }
    return true;
}

static bool tellLastMonth()
{
    auto& pass = BattlePassSystem::Instance();
    return pass.IsNewMonth() && pass.TellLastMonth();
}

static void welcomeMonth() // leads to its pass
{
    auto& pass = BattlePassSystem::Instance();
    if (!pass.IsNewMonth())
        return;
    pass.WelcomeMonth();
    visit().hasHadEnough = true;
}

// Where his town hung; so the month tells at once what it is for.
static Steps showSquare(Page_Play* page, std::predicate auto rests)
{
    co_await page->ShowBackGroundChangeAnim();
    co_await WaitSeconds { 1.2 }; // he looks at it first
    co_await WaitUntil { rests }; // and may have gone on meanwhile
    welcomeMonth();
}

static void followLink() // that has opened the game
{
    const QString link = std::exchange(Quelto::BraxoSdkListener::Instance().DeepLinkReceivedData, {});
    if (stay().visits == 1 && link.section('=', -1) == "bp")
        BattlePassSystem::Instance().OpenBPPanel();
}

static void offerSomething()
{
    if (!mayBuy())
        return;
    if (GiftPackageManager::Instance().OfferOnce() || offerTickets() || NewComerGiftManager::Instance().OfferOnce()
        || InviteSystem::Instance().OfferOnce())
        noteOffer();
}

bool UI_MainMenu::TeachTeams()
{
    auto& teams = LeagueManager::Instance();
    if (!teams.IsOpenLeague() || teams.IsInLeague()
        || !UI_TutorManager::Instance().TeachOnce("YurnLeagueGuide", [&teams] { teams.isInGuide = false; }))
        return false;
    teams.isInGuide = true;
    teams.changed(); // their house closes its shutters
    return true;
}

void UI_MainMenu::TeachExpeditions()
{
    constexpr int firstLevel = 5;
    if (orders().curLevelIndex() == firstLevel && !DungeonDefinition::All().isEmpty())
        UI_TutorManager::Instance().TeachOnce("YurnAdventure1");
}

static bool showTheWay()
{
    auto& lessons = UI_TutorManager::Instance();
    if (PlayerData::Instance().CurExpLevel() >= 2 && lessons.TeachOnce("YurnLevelReward1"))
        return true;
    if (UI_MainMenu::TeachTeams())
        return true;
    const auto& seasons = BranchSystem::Instance();
    if (orders().curLevelIndex() < 11 || !seasons.CanEnter(seasons.Board()))
        UI_TutorManager::SetKnown("BranchChangePosTip");
    else if (lessons.TeachOnce("BranchChangePosTip"))
        return true;
    if (orders().curLevelIndex() < 2)
        UI_TutorManager::SetKnown("SettingChangePosTip"); // who is here so early looks around by himself
    else if (lessons.TeachOnce("SettingChangePosTip"))
        return true;
    return Match::JigsawActiveManager::Instance().ChickActive_Jigsaw() && lessons.TeachOnce("FirstMatchGame");
}

static void giveWhatIsHis()
{
    constexpr int most = 2; // he wants to play
    int& received = visit().received;
    visit().opensTailor = received < most && SignInSystem::Instance().HasCanClaim() && !stay().hasSeenTailor;
    const int room = visit().opensTailor ? most - 1 : most;
    while (received < room && OwedRewards::Instance().ShowNext())
        ++received;
    received += received < room && (showLastSeason() || showLastDay());
    visit().hasHadEnough |= received || visit().opensTailor;
}

static void receive()
{
    const bool isMonthOver = tellLastMonth(); // before all else the player hears why the square is bare
    visit().received += isMonthOver;
    if (!isMonthOver && (teachWhatIsNew() || teachAlbum() || showTheWay()))
        visit().hasHadEnough = true;
    else
        giveWhatIsHis();
    if (stay().visits > 1 && !visit().hasHadEnough) // he has played, and has what is his
        welcomeMonth();
    offerSomething();
}

static bool showMessage()
{
    auto& messages = InAppMessageSystem::Instance();
    if (!messages.TryShowPackUIAuto(mayBuy()))
        return false;
    const auto* message = messages.CurrentPackData(); // another game's goes on by itself, and may have left already
    if (message && message->packType == InAppMessagePackType::Pay)
        noteOffer();
    return true;
}

static void showOtherGames() // if the phone has asked for them
{
    if (!isLeftInPeace() && CrossPromotionADSystem::Instance().TryShowADAuto())
        noteOffer();
}

// Whoever has gone on to another page is after something: there a lesson's first step might be out of sight, too.
static bool isCalm(const HVPageView& pages)
{
    const auto& panels = UISystem::Instance();
    return pages.CurrentPage() == HVPageView::Home && !pages.IsTurning() && !panels.HasUI()
        && !panels.Curtain()->isVisible() && !UI_TutorManager::Instance().IsTutoring();
}

// It ends with the menu: what it hasn't come to, comes the next time.
Steps UI_MainMenu::TodoAfterReturnMainmenu()
{
    visit() = {};
    ++stay().visits;
    SavingPotManager::Instance().ToggleLevelToUnlock();
    emptyBags();
    const auto calm = [this] { return !isUndisturbed && isCalm(*pageView); };
    const auto rests = [calm] { return calm() && stage().sinceTouch() > .5; };
    co_await WaitUntil { [calm, soon = loop().time + .3] {
        if (UISystem::Instance().HasWaiting()) // like a friend's thanks
            visit().received = 1;
        return loop().time >= soon && calm();
    } };
    followLink();
    co_await WaitUntil { calm };
    const bool isSquareNew = DressUpManager::Instance().IsShowChangeAnim();
    if (isSquareNew) {
        co_await WaitUntil { rests };
        co_await showSquare(pagePlay.get(), rests);
    }
    pagePlay->Welcome();
    co_await WaitSeconds { .9 }; // he sees his town before anything covers it
    visit().hasHadEnough |= !calm();
    co_await WaitUntil { calm };
    if (!isSquareNew)
        receive();
    for (;; co_await WaitSeconds { 1 }) {
        if (std::exchange(visit().opensTailor, false)) { // what he has just been given flies home first
            co_await WaitUntil { [calm] { return tailor() || (calm() && stage().sinceTouch() > 1.4); } };
            if (!tailor())
                UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_SignIn", UIShowLayer::Popup));
            stay().hasSeenTailor = true;
        }
        if (!rests())
            continue;
        if (DressUpManager::Instance().IsShowChangeAnim()) // the server has told the month only now
            co_await showSquare(pagePlay.get(), rests);
        else if (tellLastMonth()) // a new one may have begun only now, too
            noteOffer();
        else if (!showMessage()) // it may come at any time, and is to be seen at once
            showOtherGames();
    }
}

void UI_MainMenu::ShowNewLevelView()
{
    if (orders().curLevelIndex() == UIPanel_FollowFaceBook::firstLevel)
        UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_FollowFaceBook", UIShowLayer::Popup));
}
