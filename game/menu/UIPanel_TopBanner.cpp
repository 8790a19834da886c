#include "game/menu/UIPanel_TopBanner.h"
#include "base/Localization.h"
#include "base/MyTimer.h"
#include "base/TimeManager.h"
#include "engine/scene/Stage.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/FairBoard.h"
#include "game/seasons/branch/UIPanelData_BranchRedeem.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/passes/CardManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/run/EventManager.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/actions/UI_Manager.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/layout/ScreenInsets.h"

REGISTER(UIPanel_TopBanner)

using Localization::Translate;

static TaskGoalsManager& line() { return TaskGoalsManager::Instance(); }

static auto opens(const char* panel, UIShowLayer layer = UIShowLayer::Popup)
{
    return [=] { UISystem::Instance().ShowUI(UIPanelDataBase(panel, layer)); };
}

// ---- What there is to tell. A notice without a picture isn't shown

static QString goThere() { return Translate("Obj/Banner/Btn/Text"); }

static Banner post()
{
    return { .picture = Quelto::Mail::MailSystem::Instance().HasUnread() ? "1f4e8" : "",
        .words = Translate("Obj/Banner/Text1"),
        .go = goThere(),
        .open = opens("UIPanel_Mail", UIShowLayer::TopPopup) };
}

static Banner ferry() // today's gift of a ferry ticket, which is lost tomorrow
{
    return { .picture = CardManager::HasGift() ? "ferryticket" : "",
        .words = Translate("Notice/Ticket/Title"),
        .go = goThere(),
        .open = opens("UIPanel_MonthCard") };
}

static Banner readyOrder()
{
    const auto* order = line().ReadyOrder();
    return { .picture = order ? BoardOrder::FigureOf(order->PictureName) : "",
        .words = Translate("Obj/Banner/Order"),
        .go = goThere(),
        .open = opens("UIPanel_Task") };
}

static BranchSystem& seasons() { return BranchSystem::Instance(); }

static Banner season() // the strip fills in the points
{
    const MergeLevelType board = seasons().Board();
    if (!seasons().IsOpen(board))
        return {};
    return { .picture = FairBoard::Of(board).picture,
        .words = Translate(seasons().Title(board)),
        .left = MyTimer::ReturnTextUntilSecond_MaxShowTwo(
            std::chrono::milliseconds(seasons().Now(board).msecsTo(seasons().End(board)))),
        .open = [=] { UISystem::Instance().ShowUI(UIPanelData_BranchRedeem(board)); } };
}

static Banner newcomersPackage()
{
    const auto& packages = GiftPackageManager::Instance();
    const auto* package = packages.GetGiftPackage();
    const bool isOnOffer = package && package->GiftId == 1001 && packages.PushGiftEndTime() > TimeManager::UtcNow();
    return { .picture = isOnOffer ? package->MainViewIcon : "",
        .words = Translate("Obj/Banner/Suitcase"),
        .go = goThere(),
        .open = opens("UIPanel_NovicePackage") };
}

static Banner growthFund()
{
    return { .picture = GrowthFundManager::Instance().LevelHasReward() ? "vine" : "",
        .words = Translate("Obj/Banner/Text4"),
        .go = goThere(),
        .open = opens("UIPanel_LevelGrowthFund") };
}

static Banner levelChest()
{
    return { .picture = line().CanOpenLevelChest() ? "1f3e1" : "",
        .words = Translate("Obj/Banner/Text6"),
        .go = goThere(),
        .chest = &palette().coral,
        .open = opens("UIPanel_LevelRewards") };
}

static Banner starChest()
{
    return { .picture = line().CanOpenStarChest() ? "2b50" : "",
        .words = Translate("Obj/Banner/Text5"),
        .go = goThere(),
        .chest = &palette().berry,
        .open = opens("UIPanel_StarRewards") };
}

// Counts the pieces of the chapter's picture: some are uncovered after each level. The bar moves with every order.
static Banner chapter()
{
    const auto& chapters = ChapterData::All();
    const int level = line().curLevelIndex();
    const auto now = std::find_if(chapters.begin(), chapters.end(), [&](auto& one) { return level <= one.maxLevel; });
    if (now == chapters.end())
        return {};
    int pieces = 0, uncovered = 0, next = 0;
    for (const QString& id : now->taskIdList) {
        const auto& end = *TaskGoalsDefinition::Find(id);
        const int its = int(end.UnLockAreaIndexList.size());
        pieces += its;
        if (end.levelIndex < level || line().IsCompleteAllChapter())
            uncovered += its;
        else if (end.levelIndex == level)
            next = its;
    }
    const auto* orders = TaskLevelData::Find(level);
    const double open = line().leftTaskIdList().size(), all = orders ? orders->taskIdList.size() : 0;
    const double served = all ? 1 - open / all : 0;
    return { .picture = "1f9e9",
        .words = Translate("Obj/Banner/Chapter", { QString::number(now - chapters.begin()), Translate(now->title) }),
        .share = pieces ? (uncovered + next * served) / pieces : 0,
        .count = QString("%1/%2").arg(uncovered).arg(pieces),
        .open = opens("UIPanel_Task") };
}

static int remote(const char* key) { return Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int(key); }

// The phone lays its advert over this notice, which looks like the chapter's in case no advert comes. The phone has
// only one strip of adverts: while that stands at the foot of the screen, there is none here.
static Banner phonesAdvert()
{
    if (!remote("strategy_banner_level") || ScreenInsets::Instance().BottomAdaptY_()
        || PlayerData::Instance().IsSparedAdverts())
        return {};
    Banner banner = chapter();
    banner.isPhonesAdvert = true;
    return banner;
}

template <int place> static Banner ourGame()
{
    auto& games = Activity_CrossPromotion::Instance();
    const auto all = games.CrossPromotionInfos();
    if (place >= all.size())
        return {};
    const QString game = all[place].Android_ID;
    return { .picture = games.IconOf(game),
        .words = Translate("Obj/Banner/Game", { games.NameOf(game) }),
        .go = Translate("Obj/Chain/QuitGameDescribe1"),
        .open = [game] { Activity_CrossPromotion::Instance().GetMoreGameApp(game, "banner"); } };
}

template <int place> static Banner basket()
{
    const auto& baskets = ShopSystem::Instance().CoinsRandomBagList();
    if (place >= baskets.size())
        return {};
    return { .picture = "1f9fa", .pack = baskets[place] };
}

// In this order: a player who comes to the home page sees the chapter first, then what is new, and only later what is
// for sale.
static Banner (*const notices[])() {
    chapter,
    post,
    ferry,
    readyOrder,
    season,
    growthFund,
    levelChest,
    starChest,
    newcomersPackage,
    phonesAdvert,
    ourGame<0>,
    ourGame<1>,
    basket<0>,
    basket<1>,
    basket<2>,
};

// ---- The strip

static const int seasonPlace = int(std::ranges::find(notices, &season) - notices);

static int secondsOf(const Banner& banner)
{
    constexpr int carouselTime = 15, ofAdvert = 30;
    const int wanted = banner.isPhonesAdvert ? remote("strategy_banner") : carouselTime;
    return wanted < 1 ? ofAdvert : wanted;
}

static auto& everySecond() { return Quelto::TimerSystem::Instance().OnUpdatePerSecond; }

void UIPanel_TopBanner::onCreated()
{
    UI_Manager::RegisterRefreshEvent(
        this, [this](const QString&) { RefreshCurBannerList(); }, "refreshBanner");
    Quelto::EventManager::RegisterEvent("dressupanimsetfreezeevent", this, &UIPanel_TopBanner::Cover);
}

void UIPanel_TopBanner::onEnabled()
{
    everySecond().listen(this, &UIPanel_TopBanner::CountDown);
    if (m_curIndex == 0) // the chapter's notice stays, and its bar runs on once the menu is in sight
        m_secondsLeft = secondsOf(m_curBannerList[0]);
    else
        m_curIndex = none;
    RefreshCurBannerList();
}

void UIPanel_TopBanner::onDisabled()
{
    everySecond().forget(this);
    m_flying = 0;
    PlaceAdvert();
}

void UIPanel_TopBanner::RefreshCurBannerList()
{
    const QString onSale = m_curBannerList.value(m_curIndex).pack.SaveID;
    m_curBannerList.clear();
    for (int i = 0; i < int(std::size(notices)); ++i)
        if (const Banner banner = notices[i](); !banner.picture.isEmpty())
            m_curBannerList[i] = banner;
    RefreshPoints();
    if (m_curBannerList.value(m_curIndex).pack.SaveID != onSale || !m_curBannerList.contains(m_curIndex))
        return ChangeIndex();              // turns the card: a tap for what has gone can't buy what comes
    if (item->isEnabled() && !m_isCovered) // not while the card turns, or where nobody sees the bar move
        item->Show(m_curBannerList[m_curIndex]);
    PlaceAdvert();
}

void UIPanel_TopBanner::CountDown()
{
    if (m_isCovered || item->isHeld() || item->btn_Buy->isHeld())
        return;
    RefreshCurBannerList();
    WelcomePoints();
    if (--m_secondsLeft <= 0)
        ChangeIndex();
}

void UIPanel_TopBanner::ChangeIndex()
{
    if (m_curBannerList.isEmpty())
        return;
    const auto after = m_curBannerList.upperBound(m_curIndex);
    const auto next = after == m_curBannerList.end() ? m_curBannerList.begin() : after;
    m_secondsLeft = secondsOf(*next);
    if (std::exchange(m_curIndex, next.key()) != next.key())
        item->TurnTo(*next);
    PlaceAdvert();
}

// Once nothing covers the strip, a notice goes at once if its letter was read or its chest opened meanwhile.
void UIPanel_TopBanner::Cover(bool covered)
{
    m_isCovered = covered;
    if (covered) {
        m_flying = 0;
        return PlaceAdvert();
    }
    RefreshCurBannerList();
    WelcomePoints();
}

// ---- The season's points

static int points() { return seasons().ReturnCurScore(seasons().Board()); }

void UIPanel_TopBanner::RefreshPoints()
{
    const MergeLevelType board = seasons().Board();
    if (std::exchange(m_season, board) != board || points() < m_points) {
        m_points = points();
        m_flying = 0;
    }
    const auto banner = m_curBannerList.find(seasonPlace);
    if (banner == m_curBannerList.end())
        return;
    const int seen = m_points - int(std::lround(m_flying)), goal = seasons().Score(board).target;
    banner->share = double(seen) / goal;
    banner->count = QString("%1/%2").arg(seen).arg(goal);
}

static int iconsOf(int points) { return points > 39 ? 20 : points > 19 ? 10 : points > 9 ? 5 : std::min(points, 2); }

// Points that were won meanwhile fly into the season's bar once the player can see it.
void UIPanel_TopBanner::WelcomePoints()
{
    const int won = points() - m_points;
    const bool isInPlace = std::abs(FlyTargets::MiddleOf(this).x() - stage().center().x()) < 1; // no page turns
    if (won <= 0 || !isActive() || !isInPlace || !m_curBannerList.contains(seasonPlace))
        return;
    const Banner& banner = m_curBannerList[seasonPlace];
    if (std::exchange(m_curIndex, seasonPlace) != seasonPlace)
        item->TurnTo(banner);
    m_secondsLeft = secondsOf(banner);
    m_points += won;
    m_flying += won;
    const int icons = iconsOf(won);
    const auto land = [self = QPointer(this), share = double(won) / icons] {
        if (!self)
            return;
        self->m_flying = std::max(0., self->m_flying - share);
        self->RefreshCurBannerList();
    };
    GameManager::Instance().PlayTweenRewardFly(
        "SubEXP_1", icons, FlyTargets::MiddleOf(item->progress), stage().center(), land, .3);
}

// Shows the phone's advert, or takes it away: it would lie over whatever covers the strip.
void UIPanel_TopBanner::PlaceAdvert()
{
    const bool on = isActive() && !m_isCovered && !UI_TutorManager::Instance().IsTutoring()
        && m_curBannerList.value(m_curIndex).isPhonesAdvert;
    if (std::exchange(m_hasAdvert, on) == on)
        return;
    auto& phone = Quelto::BraxoSdk::Instance();
    on ? phone.ShowBanner(3) : phone.CloseBanner();
}
