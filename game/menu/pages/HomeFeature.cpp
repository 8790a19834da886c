#include "game/menu/pages/HomeFeature.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/cards/jokers/UIPanelData_ChooseNow_Vorl.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/events/cyclegift/CycleGiftChain.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyPlace.h"
#include "game/events/daily/UIPanelData_Daily.h"
#include "game/events/signin/SignInSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/panels/UIPanel_FollowFaceBook.h"
#include "game/offers/bundle/CombinatieGiftManager.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/offers/remote/DailyGiftManager.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/offers/savingpot/SavingPotManager.h"
#include "game/promotion/InviteSystem.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/FairBoard.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/seasons/branch/UIPanelData_BranchRedeem.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "game/shop/passes/CardManager.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/panels/UISystem.h"

static std::function<void()> popup(const char* name)
{
    return [=] { UISystem::Instance().ShowUI(UIPanelDataBase(name, UIShowLayer::Popup)); };
}

static int level() { return TaskGoalsManager::Instance().curLevelIndex(); }

static const InAppMessagePackData& message() // without an end: there is no message that the player has seen
{
    static const InAppMessagePackData none;
    const auto* current = InAppMessageSystem::Instance().CurrentPackData();
    return current ? *current : none;
}

static Activity_CrossPromotion& games() { return Activity_CrossPromotion::Instance(); }

static QString promotedGame()
{
    const QString icon = games().IconOf(games().ActivityData().PackageID);
    return icon.isEmpty() ? "1f3ae" : icon;
}

static GiftPackageManager& packages() { return GiftPackageManager::Instance(); }
static QString packagePicture() // empty: such a package has no button, and only comes by itself
{
    const auto* package = packages().GetGiftPackage();
    return package ? package->MainViewIcon : QString();
}

static QString packageName()
{
    const auto* package = packages().GetGiftPackage();
    return package ? package->GiftName : QString();
}

static const FestivalSystem& festivals() { return FestivalSystem::Instance(); }
static const BranchSystem& season() { return BranchSystem::Instance(); }
static const DailyActiveSystem& today() { return DailyActiveSystem::Instance(); }

static Match::JigsawActiveManager& jigsaw() { return Match::JigsawActiveManager::Instance(); }
static QDateTime jigsawEnd() // no date: its time is over, but the jigsaw stays until the next start
{
    const QDateTime end = jigsaw().GetNowTurnOverTime();
    return TimeManager::ServerUtcNow() < end ? end : QDateTime();
}

static HomeFeature gifts(const char* name, const char* picture)
{
    auto& chain = *CycleGiftChain::Find(name);
    return { .name = name,
        .place = HomeFeature::Stall,
        .picture = picture,
        .label = [&] { return chain.Title(); },
        .isOpen = [&] { return chain.IsOnOffer(); },
        .open = [&] { UISystem::Instance().ShowUI(UIPanelDataBase(chain.Panel(), UIShowLayer::Popup)); },
        .end = [&] { return chain.GetEndTime(); },
        .news = [&] { return chain.IsNextFree() ? "!" : ""; } };
}

static bool jokerHurries() // a joker in the album ends before the album does
{
    const QDateTime end = album().GetRecentJokeyCardLeftTime();
    return end.isValid() && end < album().EndTime();
}

static void openAlbum()
{
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_CardGroup", UIShowLayer::Popup));
    if (!album().HasJokeyCard())
        return;
    // A frame later, as making both panels in one frame takes long.
    loop().after(0, &UISystem::Instance(),
        [] { UISystem::Instance().ShowUI(UIPanelData_ChooseNow_Vorl(), { .skipHide = true }); });
}

static bool isWardrobeLocked() { return level() < SignInSystem::UnlockLv; }
static void openWardrobe()
{
    if (!isWardrobeLocked())
        return popup("UIPanel_DressNpcPage")();
    UISystem::Instance().ShowUI(UIPanelData_LockAndComingSoon(
        Localization::Translate("Obj/Team/JoinCondition", { QString::number(SignInSystem::UnlockLv) })));
}

static QString newsOnSale()
{
    const auto all = HomeFeature::OnSale();
    return std::ranges::any_of(all, [](auto* offer) { return offer->news && !offer->news().isEmpty(); }) ? "!" : "";
}

namespace {
struct Table {
    QList<HomeFeature> rows {
        {
            .name = "festival",
            .place = HomeFeature::Left,
            .picture = [] { return FairBoard::Of(festivals().OpenFestival()).picture; },
            .isOpen = [] { return level() >= 5 && festivals().OpenFestival() != MergeLevelType::none; },
            .open = [] { FestivalSystem::OpenFestivalRedeem(festivals().OpenFestival()); },
            .end = [] { return festivals().End(festivals().OpenFestival()); },
            .now = TimeManager::UtcNow,
            .news = [] { return festivals().HasCanClaim(festivals().OpenFestival()) ? "!" : ""; },
            .ramp = [] { return FairBoard::Of(festivals().OpenFestival()).ramp; },
        },
        {
            .name = "dailyEvent",
            .place = HomeFeature::Left,
            .picture = [] { return DailyPlace::PictureOf(today().Daily_Type()); },
            .label = "Obj/DailyEvent/Late",
            .isOpen = [] { return today().GetNoComplete(); },
            .open = [] { UISystem::Instance().ShowUI(UIPanelData_Daily(DailyOpenType::NORMAL)); },
            .end = [] { return TimeManager::ServerUtcNow() < today().End() ? today().End() : QDateTime(); },
            .news = [] { return today().IsTargetMet() ? "!" : ""; }, // the player can hand in what is asked for
        },
        {
            .name = "season",
            .place = HomeFeature::Left,
            .picture = [] { return FairBoard::Of(season().Board()).picture; },
            .isOpen = [] { return season().CanEnter(season().Board()); },
            .open = [] { UISystem::Instance().ShowUI(UIPanelData_BranchRedeem(season().Board())); },
            .end = [] { return season().End(season().Board()); },
            .now = TimeManager::UtcNow,
            .news = [] { return season().HasCanClaim(season().Board()) ? "!" : ""; },
            .ramp = [] { return FairBoard::Of(season().Board()).ramp; },
        },
        {
            .name = "jigsaw",
            .place = HomeFeature::Left,
            .picture = "easel",
            .label = "Obj/Home/Easel",
            .isOpen = [] { return jigsaw().ChickActive_Jigsaw(); },
            .open = popup("UIPanel_Match_Jigsaw"),
            .end = jigsawEnd,
            .news = [] { return MatchGameManager::Instance().ChickPassRewardCanClaim() ? "!" : ""; },
        },
        {
            .name = "message",
            .place = HomeFeature::Left,
            .picture = "1f5de-fe0f",
            .label = [] { return message().titleStr; },
            .isOpen = [] { return message().ShowEndDate.isValid(); },
            .open = popup("UIPanel_InAppMessage"),
            .end = [] { return message().ShowEndDate; },
            .keepsLabel = true,
        },
        {
            .name = "cards",
            .place = HomeFeature::Left,
            .picture =
                [] {
                    return jokerHurries() ? "Home_" + album().GetRecentJokeyCardName() : album().curSeason() + "_Book";
                },
            .isOpen = [] { return album().IsRunning(); },
            .open = openAlbum,
            .end = [] { return jokerHurries() ? album().GetRecentJokeyCardLeftTime() : album().EndTime(); },
            .news = [] { return album().HasNewCards() || album().HasCanClaim() ? "!" : ""; },
        },
        {
            .name = "stall",
            .place = HomeFeature::Right,
            .picture = "marketstall",
            .label = "Obj/Home/Stall",
            .isOpen = [] { return HomeFeature::OnSale().size() > 1; },
            .open = popup("UIPanel_HomeStall"),
            .news = newsOnSale,
        },
        {
            .name = "package",
            .place = HomeFeature::Stall,
            .picture = packagePicture,
            .label = packageName,
            .isOpen =
                [] {
                    return packages().PushGiftEndTime().isValid() && packages().HasPanel()
                        && !packagePicture().isEmpty();
                },
            .open = [] { packages().OpenGiftPackageView(false); },
            .end = [] { return packages().PushGiftEndTime(); },
            .now = TimeManager::UtcNow,
        },
        gifts("CycleGift", "giftmachine"),
        gifts("CycleGift3", "giftmachine_spare"),
        gifts("CycleGift4", "giftlift"),
        {
            .name = "bundle",
            .place = HomeFeature::Stall,
            .picture = "teastand",
            .label = "Obj/Chain/GiftBagDescribe5",
            .isOpen = [] { return CombinatieGiftManager::Instance().IsOpen(); },
            .open = popup("UIPanel_CombinatieGift"),
            .end = [] { return CombinatieGiftManager::Instance().GetEndTime(); },
        },
        {
            .name = "oneAndOne",
            .place = HomeFeature::Stall,
            .picture = "tray",
            .label = "Package/1and1/Title",
            .isOpen = [] { return OneAddOneGiftManager::Instance().ChickOpen(); },
            .open = [] { OneAddOneGiftManager::Instance().OpenGift(); },
            .end = [] { return OneAddOneGiftManager::Instance().GetEndTime(); },
            .news = [] { return OneAddOneGiftManager::Instance().IsFreeReady() ? "!" : ""; },
        },
        {
            .name = "dailyGift",
            .place = HomeFeature::Stall,
            .picture = "trolley",
            .label = "Package/DailyPack/Title",
            .isOpen = [] { return DailyGiftManager::Instance().ChickOpen(); },
            .open = [] { DailyGiftManager::Instance().OpenGift(); },
            .end = [] { return ExtensionTool::TodayZeroUtcTime().addDays(1); }, // at midnight, the next pack comes
        },
        {
            .name = "newcomer",
            .place = HomeFeature::Stall,
            .picture = "lunchbox",
            .label = "Obj/Home/LunchBox",
            .isOpen = [] { return NewComerGiftManager::Instance().ChickOpen(); },
            .open = [] { NewComerGiftManager::Instance().OpenGift(false); },
        },
        {
            .name = "pot",
            .place = HomeFeature::Stall,
            .picture = [] { return pot().m_openType() == PotType::Gems ? "jar_gems" : "jar_energy"; },
            .label = "SavingPot_Title",
            .isOpen = [] { return pot().IsOpenSavingPot(); },
            .open = popup("UIPanel_SavingPot"),
            .end = [] { return pot().GetEndTime(); },
        },
        {
            .name = "fund",
            .place = HomeFeature::Stall,
            .picture = "appletree",
            .label = "LevelPass/Title",
            .isOpen = [] { return level() >= 6; },
            .open = popup("UIPanel_CheckPointGrowthFund"),
            .news = [] { return GrowthFundManager::Instance().TryChickCanClaimCheckPoint() ? "!" : ""; },
        },
        {
            .name = "tickets",
            .place = HomeFeature::Stall,
            .picture = "ferryticket",
            .label = "Obj/Home/Tickets",
            .isOpen = [] { return level() >= 5 || CardManager::HasTicket(); },
            .open = popup("UIPanel_MonthCard"),
            .news = [] { return CardManager::HasGift() ? "!" : ""; },
        },
        {
            .name = "signIn",
            .place = HomeFeature::Right,
            .picture = "1f9f5",
            .label = "Obj/Home/SignIn",
            .isOpen = [] { return SignInSystem::Instance().IsOpen(); },
            .open = popup("UIPanel_SignIn"),
            .news = [] { return SignInSystem::Instance().HasCanClaim() ? "!" : ""; },
        },
        {
            .name = "wardrobe",
            .place = HomeFeature::Right,
            .picture = "1f457",
            .label = "Obj/Home/Wardrobe",
            .isOpen = [] { return true; },
            .open = openWardrobe,
            .ramp = [] { return isWardrobeLocked() ? palette().grey : palette().cream; },
        },
        {
            .name = "invite",
            .place = HomeFeature::Right,
            .picture = "1f48c",
            .label = "Obj/Home/Invite",
            .isOpen = [] { return InviteSystem::Instance().IsOpen(); },
            .open = popup("UIPanel_InviteFriends"),
        },
        {
            .name = "game",
            .place = HomeFeature::Right,
            .picture = promotedGame,
            .label = "Obj/Chain/EctypeDescribe11",
            .isOpen = [] { return games().HasPromotion(); },
            .open = popup("UIPanel_CrossPromotion"),
            .end = [] { return games().ActivityData().Claimed ? QDateTime() : games().ActivityData().EndDate; },
        },
        {
            .name = "follow",
            .place = HomeFeature::Right,
            .picture = "1f5bc",
            .label = "Obj/Home/Follow",
            .isOpen
            = [] { return level() >= UIPanel_FollowFaceBook::firstLevel && UIPanel_FollowFaceBook::HasReward(); },
            .open = popup("UIPanel_FollowFaceBook"),
        },
    };
};
}

QList<HomeFeature>& HomeFeature::All() { return single<Table>().rows; }

QList<const HomeFeature*> HomeFeature::OnSale()
{
    QList<const HomeFeature*> offers;
    for (const auto& feature : All())
        if (feature.place == Stall && feature.IsShown())
            offers << &feature;
    return offers;
}

bool HomeFeature::IsOnPage() const { return IsShown() && (place != Stall || OnSale().size() == 1); }

bool HomeFeature::IsShown() const
{
    const QDateTime last = end ? end() : QDateTime();
    return isOpen() && (!last.isValid() || now() < last);
}
