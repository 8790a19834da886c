#include "game/mainline/screen/UIPanel_Merge.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/LanguageManager.h"
#include "base/MyTimer.h"
#include "base/TimeManager.h"
#include "engine/wiring/Upstairs.h"
#include "game/ads/InterstitialADManager.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/model/StoreManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/panels/NewContainerItemData.h"
#include "game/mainline/screen/UI_TaskItem.h"
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/tips/ItemBook.h"
#include "game/shell/wallet/InternalShopData.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/run/EventManager.h"
#include "ui/actions/UI_Manager.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QRegularExpression>

REGISTER(UIPanel_Merge)

namespace {
struct BoardLeft : Signal<> {};
struct WantsHome : Signal<> {};
}
Signal<>& UIPanel_Merge::onEnterAndRefreshRedPointState() { return single<BoardLeft>(); }
Signal<>& UIPanel_Merge::wantsHome() { return single<WantsHome>(); }

static void openPopup(const char* panel) { UISystem::Instance().ShowUI(UIPanelDataBase(panel, UIShowLayer::Popup)); }

void UIPanel_Merge::OnInitUI()
{
    UIMergeBase::OnInitUI();
    BindButtons();
    Quelto::EventManager::RegisterEvent("mergeclickbuttonshield", this, &UIPanel_Merge::ShieldButtons);
    UI_Manager::RegisterRefreshEvent(
        this, [this](auto&) { storeRedTip->setVisible(StoreManager::Instance().IsTipsTopStore()); },
        "RefreshTopStoreRedTip");
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, &UIPanel_Merge::RefreshTopTaskUI);
}

void UIPanel_Merge::BindButtons()
{
    btn_Close->onClick = [this] {
        if (!IsCanClickButton)
            return wantsHome()();
        btn_Close->setEnabled(false); // OnShowUI enables the button again
        m_isLeftByHand = true;
        Quelto::EventManager::ExecuteEvent("refreshcollectpointevent");
        UISystem::Instance().HideMergeUIAndShowMain();
    };
    btn_openShop->setVisible(AssetSystem::Instance().ContainsKey("UI_InternalShop"));
    btn_openShop->onClick = [this] {
        mergeController->SetCurrentSelectData(nullptr);
        UISystem::Instance().ShowUI(InternalShopData());
    };
    btn_OpenStore->onClick = [] { openPopup("UIPanel_Store"); };
    btn_OpenTask->onClick = [this] {
        m_isLevelServed = false; // the player has opened the panel before it came by itself
        if (MergeLevelManager::Instance().CurrentLevelType() == MergeLevelType::mainLine)
            openPopup("UIPanel_Task");
        else
            btn_Close->onClick();
    };
    btn_CompleteTask->onClick = [this] {
        if (m_completeTask)
            m_completeTask->CompleteBtnClick();
        HideCompleteTask();
    };
    btn_spawn->onClick = [this] { TryMoveItemToMapByClick(); };
}

static void refreshDoubleEnergy()
{
    if (auto* bar = UISystem::Instance().TryGetUI<TopResourceManager>("UI_TopResource"))
        bar->SetDoubleButtonState();
}

Steps UIPanel_Merge::OnShowUI()
{
    m_board = MergeLevelManager::Instance().CurrentMapData();
    btn_Close->setEnabled(true);
    IsCanClickButton = true;
    m_finds.clear(); // finds of the last visit, which the collection book shows
    m_isLevelServed = false;
    m_sinceBagTap = -1;
    SetMergeBg();
    RefreshDailyTime();
    TellFlyTargets(true);
    UISystem::Instance().Curtain()->needTween = true;
    RefreshRewardBox();
    RefreshBottomStore(-1, false);
    AudioManager::Instance().PlayInMergeBGM(true);

    const auto changed = [this] { m_isStale = true; };
    MergeActionSystem::Instance().AddOrRemoveItem.listen(this, changed);
    RewardBoxManager::Instance().changed.listen(this, [this](MergeLevelType) { RefreshRewardBox(); });
    GameManager::Instance().rewardLanded.listen(this, [this](auto&, MergeLevelType) {
        if (auto* counter = EventCounter())
            counter->RefreshScore();
    });
    TaskGoalsManager::Instance().changeLevelAction.listen(this, [this](int) { InitTask(); });

    co_await UIMergeBase::OnShowUI();
    RewardBoxManager::Instance().RemoveWaitTypeReward(MergeLevelManager::Instance().CurrentLevelType());
    RefreshSelectItemInfo();
    MergeLevelManager::Instance().TryNewDiscoveryItemByEnterNewDungeon();
    refreshDoubleEnergy();
    Teach();
}

// Lessons on what the board has got since the player's last visit.
void UIPanel_Merge::Teach()
{
    auto& tutor = UI_TutorManager::Instance();
    if (MergeTwoSystem::UnlockDoubleEnergy() && tutor.TeachOnce("DoubleEnergyOpen"))
        return;
    const int topStore = StoreManager::Instance().TopOpenLV();
    const auto board = m_board.lock();
    if (!board || board->levelType != MergeLevelType::mainLine || topStore < 0
        || TaskGoalsManager::Instance().curLevelIndex() < topStore)
        return;
    UI_Manager::InvokeRefreshEvent({}, "RefreshTopStoreRedTip");
    if (board->ChickStoreToTopStore())
        RefreshBottomStore(-1, false);
    tutor.TeachOnce("MergeTopStoreOpen");
}

Steps UIPanel_Merge::OnHideUI()
{
    MergeActionSystem::Instance().AddOrRemoveItem.forget(this);
    GameManager::Instance().rewardLanded.forget(this);
    RewardBoxManager::Instance().changed.forget(this);
    TaskGoalsManager::Instance().changeLevelAction.forget(this);
    if (FlyTargets::Instance().boardGoods == btn_spawn) { // if not, the next board has taken over already
        TellFlyTargets(false);
        AudioManager::Instance().PlayInMergeBGM(false);
    }
    if (std::exchange(m_isLeftByHand, false))
        AskForAdvert();
    // These panels can do nothing without their board. HideUI() also stops one that is still to come.
    for (const char* panel : { "UIPanel_Store", "UIPanel_FixSell", "UIPanel_MergeItemSecondConfirm" })
        UISystem::Instance().HideUI(panel);

    co_await UIMergeBase::OnHideUI();
    DestroyAllTaskItem();
    // The next board may be open already.
    if (auto& boards = MergeLevelManager::Instance(); boards.CurrentMapData() == m_board.lock())
        boards.CloseMapData();
    if (const int experience = PlayerData::Instance().Experience; experience > 0)
        Quelto::BraxoSdk::Instance().UpdateLeaderboard("world_rank", experience);
    onEnterAndRefreshRedPointState()();
}

void UIPanel_Merge::AskForAdvert() const // the awning is down: the advert comes between the two screens
{
    auto& adverts = InterstitialADManager::Instance();
    const auto board = m_board.lock();
    if (!adverts.TryPlayInterstitialAD(InterstitialADManager::backMainMenu) && board
        && board->levelType != MergeLevelType::mainLine)
        adverts.TryPlayInterstitialAD(InterstitialADManager::activeExit);
}

// The open event's own template for a layer: "MapBg_lover". Boards that take turns share one, "MapBg_daily", and the
// fair's other boards share "MapBg_fair".
QString UIPanel_Merge::OwnTemplate(const QString& layer)
{
    static const QRegularExpression number("\\d+$");
    const auto type = MergeLevelManager::Instance().CurrentLevelType();
    const QString name = GetName(type);
    if (type != MergeLevelType::mainLine)
        for (const QString& key : { layer + name, layer + QString(name).remove(number), layer + "fair" })
            if (AssetSystem::Instance().ContainsKey(key))
                return key;
    return {};
}

void UIPanel_Merge::SetMergeBg()
{
    const auto type = MergeLevelManager::Instance().CurrentLevelType();
    for (const auto& [layer, root] :
        { std::pair("TaskBg_", taskBgRoot.get()), { "TableBg_", tableBgRoot.get() }, { "MapBg_", mapBgRoot.get() } }) {
        root->Show(OwnTemplate(layer));
        for (auto* main : root->childItems())
            main->setVisible(!root->icon() || main == root->icon());
        if (root->icon())
            root->icon()->setProperty("board", int(type));
    }
}

void UIPanel_Merge::RefreshDailyTime()
{
    const auto type = MergeLevelManager::Instance().CurrentLevelType();
    const auto* event = BoardOrders::Of(type);
    t_EventTitle->SetText(event ? Localization::Translate(event->Title(type)) : QString());
    const auto end = event ? event->End(type) : QDateTime();
    const auto left = end.isValid() ? end - event->Now(type) : std::chrono::milliseconds(0);
    const bool isOpenLate = end.isValid() && left.count() <= 0 && event->IsOpen(type);
    txtDailyTime->SetText(left.count() > 0 ? MyTimer::ReturnTextUntilSecond_MaxShowTwo(left)
            : isOpenLate                   ? Localization::Translate("Obj/DailyEvent/Late")
                                           : QString());
}

void UIPanel_Merge::TellFlyTargets(bool here) const
{
    auto& targets = FlyTargets::Instance();
    targets.board = here ? MergeLevelManager::Instance().CurrentLevelType() : MergeLevelType::none;
    targets.boardGoods = here ? btn_spawn : nullptr;
    targets.otherBoard = here ? btn_Close : nullptr;
    targets.needles = here ? group_ShowCommonInfo->btn_needleTutor : nullptr;
}

void UIPanel_Merge::RefreshSelectItemInfo()
{
    if (group_ShowCommonInfo->item() != mergeController->currentSelectItemData())
        HideCompleteTask();
    group_ShowCommonInfo->Refresh();
}

void UIPanel_Merge::ShowNewDiscoveryView(const QString& key)
{
    const auto* item = MergeItemDefinition::Find(key);
    if (!upstairs<ItemBook>().TryNewDiscoveryItem(key) || !item || item->RarityType <= 0
        || UI_TutorManager::Instance().IsTutoring())
        return;
    m_finds << key;
}

bool UIPanel_Merge::IsQuiet() const
{
    const auto& panels = UISystem::Instance();
    return IsCanClickButton && panels.IsFirstUI("UIPanel_Merge") && !panels.HasInShowingUI()
        && !panels.Curtain()->isVisible() && !UI_TutorManager::Instance().IsTutoring();
}

// What opens by itself waits for a pause: nobody is interrupted in the middle of a move, or while an order is served.
void UIPanel_Merge::ShowNews(double seconds)
{
    m_calm = IsQuiet() && !IsServing() && !window()->mouseGrabberItem() ? m_calm + seconds : 0;
    if (!IsCalm())
        return;
    if (auto* counter = EventCounter(); m_finds.isEmpty() && counter && counter->HasToTell())
        return counter->ShowPanel();
    if (m_finds.isEmpty()) {
        if (std::exchange(m_isLevelServed, false))
            openPopup("UIPanel_Task");
        return;
    }
    NewContainerItemData request(m_finds.takeFirst());
    request.next = std::exchange(m_finds, {});
    UISystem::Instance().ShowUI(request);
    AudioManager::PlayEffect(&AudioClipSO::getNewMergeItem);
}

void UIPanel_Merge::onTick(double seconds)
{
    RefreshSpawnTip(seconds);
    ShowNews(seconds);
    m_second += seconds;
    if (m_second < 1)
        return;
    m_second -= 1;
    RefreshDailyTime();
    group_ShowCommonInfo->RefreshCountDown();
    TeachBag();
    LookForFeatures();
    IntroduceNext();
    if (!UISystem::Instance().IsFirstUI("UIPanel_Merge"))
        return; // trans_ShowCompleteTask is covered: its time stands still
    if (m_completeTaskLeft > 1)
        --m_completeTaskLeft;
    else
        HideCompleteTask();
}

void UIPanel_Merge::onLate(double)
{
    if (std::exchange(m_isStale, false))
        RefreshTaskItem();
}
