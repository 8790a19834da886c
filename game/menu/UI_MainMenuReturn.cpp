// What happens when the player comes back to the menu: a lesson, or at most two popups that give something, the
// tailor's gift last. What else is due waits for the next visit. An offer comes only if nothing else did, and if the
// last one is a while ago. A player who has just opened the game is offered nothing while they have energy to play.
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
        const char* next = nullptr; // the lesson's second half, in the panel to which the first half leads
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
        if (hasBegun) { // one lesson a visit; the others that are due never come
            lessons.SetKnown(name);
        } else if (lessons.TeachOnce(name)) {
            hasBegun = true;
            if (next)
                lessons.SetKnown(next);
        }
    }
    return hasBegun;
}

static bool teachAlbum() // once the player has found a card
{
    const auto& album = CollectCardSystem::Instance();
    return album.IsRunning() && album.Found() && UI_TutorManager::Instance().TeachOnce("StartCollectCard");
}

static bool offerTickets() // once a day, players without a ticket for the ferry see the offer
{
    if (CardManager::HasTicket() || orders().curLevelIndex() < 5 || UIPanel_MonthCard::WasShownToday()
        || !TimeManager::IsGetServerUtcSuccess())
        return false;
    UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_MonthCard", UIShowLayer::Popup));
    return true;
}

// The player has just closed an offer, here or on the board, or seen an advert.
static bool isLeftInPeace()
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

static void noteOffer() // keeps the next offer away for a while
{
    visit().hasHadEnough = true;
    OfferPushChain::Instance().Rest();
}

static UIPanelBase* tailor() { return UISystem::Instance().TryGetUIOnlyOpen("UIPanel_SignIn"); }

// The player gets what lies in the bags of boards that nobody can enter any more.
static void emptyBags()
{
    for (const auto& [board, items] : RewardBoxManager::Instance().TakeOutOfClosed().asKeyValueRange())
        OwedRewards::Instance().KeepForHome(items, "bag_" + GetName(board),
            Localization::Translate("Obj/Fair/Bag", { Localization::Translate(BoardOrders::Of(board)->Title(board)) }));
}

static bool showLastSeason() // a player who has claimed none of the season's prizes is consoled
{
    if (!BranchSystem::Instance().HasConsolation())
        return false;
    UISystem::Instance().AddToWaitShowList(UIPanelData_BranchEnd());
    return true;
}

static bool showLastDay() // what the last day's event still owes the player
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

static void welcomeMonth() // shows the new month's pass
{
    auto& pass = BattlePassSystem::Instance();
    if (!pass.IsNewMonth())
        return;
    pass.WelcomeMonth();
    visit().hasHadEnough = true;
}

// The month's square takes the place of the picture on the home page. The month's pass follows, to show how the square
// is rebuilt.
static Steps showSquare(Page_Play* page, std::predicate auto rests)
{
    co_await page->ShowBackGroundChangeAnim();
    co_await WaitSeconds { 1.2 }; // time to look at the square
    co_await WaitUntil { rests }; // the player may have gone to another page meanwhile
    welcomeMonth();
}

static void followLink() // the link that has opened the game, if there was one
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
    teams.changed(); // the team page now shows the house whose shutters the lesson opens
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
        UI_TutorManager::SetKnown("SettingChangePosTip"); // new players find the settings by themselves
    else if (lessons.TeachOnce("SettingChangePosTip"))
        return true;
    return Match::JigsawActiveManager::Instance().ChickActive_Jigsaw() && lessons.TeachOnce("FirstMatchGame");
}

static void giveWhatIsDue()
{
    constexpr int most = 2; // more popups would keep the player from playing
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
        giveWhatIsDue();
    if (stay().visits > 1 && !visit().hasHadEnough) // not in the first visit, nor after anything else
        welcomeMonth();
    offerSomething();
}

static bool showMessage()
{
    auto& messages = InAppMessageSystem::Instance();
    if (!messages.TryShowPackUIAuto(mayBuy()))
        return false;
    const auto* message = messages.CurrentPackData(); // null: a message about another game is over once it opens
    if (message && message->packType == InAppMessagePackType::Pay)
        noteOffer();
    return true;
}

static void showOtherGames() // if the phone has asked for adverts of other games
{
    if (!isLeftInPeace() && CrossPromotionADSystem::Instance().TryShowADAuto())
        noteOffer();
}

// False on other pages: a player who has gone there is after something, and a lesson's first step might be out of
// sight.
static bool isCalm(const HVPageView& pages)
{
    const auto& panels = UISystem::Instance();
    return pages.CurrentPage() == HVPageView::Home && !pages.IsTurning() && !panels.HasUI()
        && !panels.Curtain()->isVisible() && !UI_TutorManager::Instance().IsTutoring();
}

// These steps end when the menu closes. What they haven't come to by then waits for the next visit.
Steps UI_MainMenu::TodoAfterReturnMainmenu()
{
    visit() = {};
    ++stay().visits;
    SavingPotManager::Instance().ToggleLevelToUnlock();
    emptyBags();
    const auto calm = [this] { return !isUndisturbed && isCalm(*pageView); };
    const auto rests = [calm] { return calm() && stage().sinceTouch() > .5; };
    co_await WaitUntil { [calm, soon = loop().time + .3] {
        if (UISystem::Instance().HasWaiting()) // popups from elsewhere, like a friend's thanks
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
    co_await WaitSeconds { .9 }; // the player sees the town before anything covers it
    if (const auto* banner = pagePlay->banner.get(); banner->ArePointsFlying()) {
        constexpr double longest = 5; // a flight that was cut short never lands
        co_await WaitUntil { [banner, end = loop().unscaledTime + longest] {
            return !banner->ArePointsFlying() || loop().unscaledTime > end;
        } };
        co_await WaitSeconds { .5 }; // time to look at the bar
    }
    visit().hasHadEnough |= !calm();
    co_await WaitUntil { calm };
    if (!isSquareNew)
        receive();
    for (;; co_await WaitSeconds { 1 }) {
        if (std::exchange(visit().opensTailor, false)) { // what the player has just been given flies home first
            co_await WaitUntil { [calm] { return tailor() || (calm() && stage().sinceTouch() > 1.4); } };
            if (!tailor())
                UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_SignIn", UIShowLayer::Popup));
            stay().hasSeenTailor = true;
        }
        if (!rests())
            continue;
        if (DressUpManager::Instance().IsShowChangeAnim()) // the server has told the month only now
            co_await showSquare(pagePlay.get(), rests);
        else if (tellLastMonth()) // a new month may have begun while the menu was open
            noteOffer();
        else if (!showMessage()) // a message may come at any time, and is shown at once
            showOtherGames();
    }
}

void UI_MainMenu::ShowNewLevelView()
{
    if (orders().curLevelIndex() == UIPanel_FollowFaceBook::firstLevel)
        UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_FollowFaceBook", UIShowLayer::Popup));
}
