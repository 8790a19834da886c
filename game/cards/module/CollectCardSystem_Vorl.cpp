/*
 * Starts the card album and passes its signals on: a season change refreshes other systems,
 * completed groups and a full album queue panels, and the end of an album queues a note whose
 * closing looks for the next season. InitCollectCardSystem may be called repeatedly; at first it
 * also notes when the saved album began, which SaveWindow later compares with the running one. The
 * season's dates and start level are saved, so HasCollectCard can answer before the album has
 * started, while other questions go to the album itself. A purchase in the star shop takes the
 * stars first and then gives the goods.
 */
#include "game/cards/module/CollectCardSystem_Vorl.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/scene/Stage.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/cards/CollectCardShopConfig.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/prizes/UIPanel_CompleteCardGroupData.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/reports/AnalyticsUtils.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"

using DateText = Quelto::DateTimeOffsetString2JsonConverter;
using Quelto::Activity::ActivityModuleState;

// ---- The start

CollectCardSystem_Vorl::CollectCardSystem_Vorl()
{
    album().seasonChanged.listen(nullptr, [this] { Refresh(); });
    // DataUniqueID: two groups that are completed at once get a panel each, one after the other.
    album().groupCompleted.listen(nullptr, [](const QString& group) {
        UIPanel_CompleteCardGroupData request(group);
        request.DataUniqueID = group;
        UISystem::Instance().AddToWaitShowList(std::move(request));
    });
    album().albumCompleted.listen(nullptr,
        [] { UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_CompleteTotal", UIShowLayer::Popup)); });
    // EndSeason sends this only if it had no unclaimed prizes to pay; otherwise the callback of
    // its reward popup looks for the next season.
    album().albumEnded.listen(nullptr, [this] {
        UIPanelData_LoginTip note(Localization::Translate("Obj/CollectCards/SeasonOver/Title"),
            Localization::Translate("Obj/CollectCards/SeasonOver/Text"),
            Localization::Translate("Obj/CollectCards/SeasonOver/Button"));
        note.HideEndCallBack = [this](UIPanelBase*) { InitCollectCardSystem(); }; // the next season may have begun
        UISystem::Instance().AddToWaitShowList(std::move(note));
    });
    GameManager::Instance().paused.listen(nullptr, [this](bool leaves) {
        if (!leaves && album().collectActivityState() == ActivityModuleState::Closed)
            InitCollectCardSystem(); // a phone may keep the game open for days, and the next season may have begun
    });
    album().cardSent.listen(nullptr, [] {
        TextTipSystem::Instance().ShowTip(stage().canvasToWorld(stage().center()),
            Localization::Translate("Obj/CollectCards/TeamSendSuccessful"), TextTipColorType::Green);
    });
}

CollectCardSystem_Vorl& CollectCardSystem_Vorl::Instance() { return single<CollectCardSystem_Vorl>(); }

void CollectCardSystem_Vorl::InitCollectCardSystem()
{
    // Must come before InitSystem: OpenAlbum may write a new start time into the album, and
    // seasonChanged leads to SaveWindow, which needs the old one. InitSystem moves the state on
    // from None, so later calls skip this part.
    if (album().collectActivityState() == ActivityModuleState::None) {
        CollectCardShopConfig::Init();
        const Json before = Json::parse(album().GetSaveDataToFirestore().toText());
        m_curSeasonStartTime = DateText::Read(before["startTime"]);
    }
    album().InitSystem();
}

void CollectCardSystem_Vorl::Refresh()
{
    DailyActiveSystem::Instance().TryAddOrReduceCollectCardReward();
    BranchSystem::Instance().FillTrack();
    // The bag shows card packs only while an album runs.
    RewardBoxManager::Instance().changed(MergeLevelManager::Instance().CurrentLevelType());
    SaveWindow();
}

// The daily sign-in hears of a season from the next start of the game on: the gifts of a week that has begun mustn't
// change.
void CollectCardSystem_Vorl::SaveWindow()
{
    // In this state no season or no rewards could be read, so the window saved earlier is left as
    // it is.
    if (album().collectActivityState() == ActivityModuleState::Error)
        return;
    // True only if the running album is the one that was saved before this start of the game. If
    // the saved one began in week 1 and the running one in week 9, both dates are emptied until a
    // later start finds week 9 in the save. They are emptied while the album is closed, too.
    const bool counts = IsRunning() && m_curSeasonStartTime == album().startTime();
    m_startTime = counts ? album().startTime() : QDateTime();
    m_endTime = counts ? album().EndTime() : QDateTime();
    if (IsRunning())
        m_startLevel = album().startLevel();
}

void CollectCardSystem_Vorl::CheckOpen(int level)
{
    // The start level is the first at which CanRun lets the album open, so passing it is the one
    // moment when a new level can make a difference.
    if (level == album().startLevel())
        InitCollectCardSystem();
}

// ---- What lower floors ask

bool CollectCardSystem_Vorl::IsRunning() const { return album().IsRunning(); }
bool CollectCardSystem_Vorl::CanOpen(const QString& name) const { return album().CanOpen(name); }

bool CollectCardSystem_Vorl::HasCollectCard() const
{
    const QDateTime now = TimeManager::ServerUtcNow();
    // The level must be above the start level: with a start level of 10 this is false at 10, where
    // the album can already open, and true from 11 on. An empty m_endTime sorts before a valid
    // time, so without a saved window the answer is false.
    return m_startLevel < TaskGoalsManager::Instance().curLevelIndex() && m_startTime < now && now < m_endTime;
}

// Unlike the saved window, these two follow the running album at once, even if it began after the
// game was started.
QDateTime CollectCardSystem_Vorl::StartDate() const { return IsRunning() ? album().startTime() : QDateTime(); }
QDateTime CollectCardSystem_Vorl::EndDate() const { return IsRunning() ? album().EndTime() : QDateTime(); }
int CollectCardSystem_Vorl::StartLevel() const { return album().startLevel(); }

std::optional<CardPack> CollectCardSystem_Vorl::Pack(const QString& name) const
{
    const auto* pack = album().Pack(name);
    return pack ? std::optional<CardPack>({ pack->createCount, pack->rarity }) : std::nullopt;
}

bool CollectCardSystem_Vorl::IsJoker(const QString& name) const { return album().IsJoker(name); }
QString CollectCardSystem_Vorl::Album() const { return album().AlbumName(); }
bool CollectCardSystem_Vorl::CanTrade(const QString& name) const { return album().CanTrade(name); }
int CollectCardSystem_Vorl::Spare(const QString& name) const { return album().Spare(name); }
void CollectCardSystem_Vorl::AddCardByNameAndCount(const QString& name, int count)
{
    album().AddCardByNameAndCount(name, count);
}

// ---- The star shop

bool CollectCardSystem_Vorl::TryBuyCardShopItem(const QString& id, QPointF from)
{
    const auto* offer = CollectCardShopConfig::Find(id);
    // An unknown offer or an album that doesn't run fails without a tip.
    if (!offer || !IsRunning())
        return false;
    // SpendScore checks and takes the stars in one step, so nothing below is given or reported
    // unless they were paid.
    if (!album().SpendScore(offer->cost)) {
        TextTipSystem::Instance().ShowTip(stage().canvasToWorld(from),
            Localization::Translate("CollectCard/Shop/NoEnoughStars"), TextTipColorType::Green);
        return false;
    }
    const auto isJoker = [](auto& reward) { return album().IsJoker(reward.name); };
    if (std::ranges::any_of(offer->rewardList, isJoker))
        GameManager::Instance().GiveRewardItem(
            offer->rewardList, "cardShop", RewardPopup { .skipHide = true }); // a joker opens its choice over the shop
    else
        GameManager::Instance().GiveRewardItem(offer->rewardList, "cardShop", from);
    Quelto::AnalyticsUtils::TrackEvent("CardShopBuy", id);
    return true;
}
