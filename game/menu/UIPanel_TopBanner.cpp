#include "game/menu/UIPanel_TopBanner.h"
#include "base/Localization.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/run/EventManager.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/actions/UI_Manager.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/layout/ScreenInsets.h"

REGISTER(UIPanel_TopBanner)

using Localization::Translate;

static TaskGoalsManager& line() { return TaskGoalsManager::Instance(); }

static auto opens(const char* panel, UIShowLayer layer = UIShowLayer::Popup)
{
    return [=] { UISystem::Instance().ShowUI(UIPanelDataBase(panel, layer)); };
}

// ---- What there is to tell, in the order in which it is told

static QString post() { return Quelto::Mail::MailSystem::Instance().HasUnread() ? "1f4e8" : ""; }
static QString levelChest() { return line().CanOpenLevelChest() ? "1f3e1" : ""; }
static QString starChest() { return line().CanOpenStarChest() ? "2b50" : ""; }

static QString readyOrder()
{
    const auto* order = line().ReadyOrder();
    return order ? BoardOrder::FigureOf(order->PictureName) : QString();
}

static int remote(const char* key) { return Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int(key); }

// The phone has one strip for adverts. While it stands at the foot of the screen, there is none for here.
static QString advert()
{
    const bool may = remote("strategy_banner_level") && !ScreenInsets::Instance().BottomAdaptY_()
        && PlayerData::Instance().Pay_Totals <= 0;
    return may ? "1f4fa" : "";
}

// Other games of ours, the first two of the list.
static auto& games() { return Activity_CrossPromotion::Instance(); }

static QString game(int place)
{
    const auto& all = games().ActivityConfig().CrossPromotionInfos;
    return games().HasGames() && place < all.size() ? all[place].Android_ID : QString();
}

static QString pictureOfGame(int place) // once it has come
{
    struct Icons : QHash<QString, QString> {};
    auto& icons = single<Icons>();
    const QString id = game(place);
    if (!id.isEmpty() && !icons.contains(id)) {
        icons[id] = "";
        games().LoadPicture(id, Activity_CrossPromotion::Art::Icon, &UISystem::Instance(),
            [id](const QString& picture) { single<Icons>()[id] = picture; });
    }
    return icons.value(id);
}

namespace {
struct Notice {
    QString (*picture)();        // empty: there is nothing to tell
    const char* words = nullptr; // none: the phone lays its advert over the card
    QString (*name)() = nullptr; // that stands in them
    const char* go = "Obj/Banner/Btn/Text";
    std::function<void()> open {};
    const UiRamp UiPalette::*chest = nullptr; // its picture stands on such a one
    bool isAdvert = false;                    // no news: the chapter has its turn, too
};
}

template <int place> static Notice gameNotice()
{
    return { .picture = [] { return pictureOfGame(place); },
        .words = "Obj/Banner/Game",
        .name = [] { return games().NameOf(game(place)); },
        .go = "Obj/Chain/QuitGameDescribe1",
        .open = [] { games().GetMoreGameApp(game(place), "banner"); },
        .isAdvert = true };
}

static const Notice notices[] {
    { .picture = post, .words = "Obj/Banner/Text1", .open = opens("UIPanel_Mail", UIShowLayer::TopPopup) },
    // TODO(offers): the newcomer pack, while it is on offer: UIPanel_NovicePackage
    { .picture = readyOrder, .words = "Obj/Banner/Order", .open = opens("UIPanel_Task") },
    { .picture = advert, .isAdvert = true }, gameNotice<0>(), gameNotice<1>(),
    // TODO(offers): the growth fund, once the next star level is reached: UIPanel_LevelGrowthFund
    { .picture = levelChest,
        .words = "Obj/Banner/Text6",
        .open = opens("UIPanel_LevelRewards"),
        .chest = &UiPalette::coral },
    { .picture = starChest,
        .words = "Obj/Banner/Text5",
        .open = opens("UIPanel_StarRewards"),
        .chest = &UiPalette::berry },
    // TODO(shop): a row for each of the first three coin packs of CoinsRandomBagList: what is in it, the old price and the
    // new one. A tap buys it, and then RemoveCoinsRandomBagList
};

// It counts the pieces of the chapter's picture, as they are uncovered after each level. The bar runs on with every order.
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

constexpr int theChapter = -1;

static bool isOfPhone(int index) { return index != theChapter && !notices[index].words; }

static Banner bannerOf(int index)
{
    if (index == theChapter || isOfPhone(index))
        return chapter();
    const auto& notice = notices[index];
    return { .picture = notice.picture(),
        .words = Translate(notice.words, { notice.name ? notice.name() : QString() }),
        .go = Translate(notice.go),
        .chest = notice.chest ? &(palette().*notice.chest) : nullptr,
        .open = notice.open };
}

// ---- The strip

static int secondsOf(int index)
{
    constexpr int carouselTime = 15, ofAdvert = 30;
    const int wanted = isOfPhone(index) ? remote("strategy_banner") : carouselTime;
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
    RefreshCurBannerList();
}

void UIPanel_TopBanner::onDisabled()
{
    everySecond().forget(this);
    ShowAdvert(false);
}

void UIPanel_TopBanner::RefreshCurBannerList()
{
    m_curBannerList.clear();
    for (int i = 0; i < int(std::size(notices)); ++i)
        if (!notices[i].picture().isEmpty())
            m_curBannerList << i;
    if (std::all_of(m_curBannerList.begin(), m_curBannerList.end(), [](int i) { return notices[i].isAdvert; }))
        m_curBannerList.prepend(theChapter);
    if (!m_curBannerList.contains(m_curIndex))
        ChangeIndex();
    else if (item->isEnabled()) // else it is turning
        item->Show(bannerOf(m_curIndex));
}

void UIPanel_TopBanner::CountDown()
{
    if (m_isCovered || item->isHeld())
        return;
    RefreshCurBannerList();
    if (--m_secondsLeft <= 0)
        ChangeIndex();
}

void UIPanel_TopBanner::ChangeIndex()
{
    const auto next = std::upper_bound(m_curBannerList.begin(), m_curBannerList.end(), m_curIndex);
    const int before = std::exchange(m_curIndex, next == m_curBannerList.end() ? m_curBannerList.first() : *next);
    m_secondsLeft = secondsOf(m_curIndex);
    if (m_curIndex != before)
        item->TurnTo(bannerOf(m_curIndex));
    ShowAdvert(isOfPhone(m_curIndex));
}

void UIPanel_TopBanner::Cover(bool covered)
{
    m_isCovered = covered;
    ShowAdvert(isOfPhone(m_curIndex));
}

// It would lie over whatever covers the strip.
void UIPanel_TopBanner::ShowAdvert(bool on)
{
    on = on && isActive() && !m_isCovered;
    if (std::exchange(m_hasAdvert, on) == on)
        return;
    auto& phone = Quelto::BraxoSdk::Instance();
    on ? phone.ShowBanner(3) : phone.CloseBanner();
}
