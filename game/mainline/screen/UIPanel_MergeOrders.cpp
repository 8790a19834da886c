// The strip of orders.
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/Farewell.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/mainline/screen/UI_TaskItem.h"
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

static MergeLevelType openBoard() { return MergeLevelManager::Instance().CurrentLevelType(); }

// Expeditions and the day's event want one thing, some seasons only points: they have a counter in place of cards.
static bool hasCounter(MergeLevelType board)
{
    const auto* orders = BoardOrders::Of(board);
    return IsDungeon(board) || IsDailyActive(board) || (orders && orders->Score(board).target > 0);
}

static bool wantsCounter(MergeLevelType board) { return hasCounter(board) && UI_TaskItemEvent::IsWanted(board); }

void UIPanel_Merge::InitTask()
{
    DestroyAllTaskItem();
    if (openBoard() == MergeLevelType::mainLine)
        TaskGoalsManager::Instance().ReturnSortTask();
    RefreshTaskItem();
}

void UIPanel_Merge::RefreshTaskItem()
{
    RefreshCounter();
    const auto type = openBoard();
    const auto* orders = hasCounter(type) ? nullptr : BoardOrders::Of(type);
    nextGiftRoot->Show(orders && orders->IsOpen(type) ? OwnTemplate("NextGift_") : QString());
    if (nextGiftRoot->icon())
        nextGiftRoot->icon()->setProperty("board", int(type));
    const auto open = orders ? orders->Open(type) : QList<BoardOrder>();
    const auto isOpen = [&](const QString& id) { return std::ranges::count(open, id, &BoardOrder::id) > 0; };
    const auto hasCard = [this](const QString& id) {
        return std::ranges::any_of(m_cards, [&](auto& card) { return card->order().id == id; });
    };
    m_cards.removeIf([&](auto& card) { // the order was served elsewhere
        return !card->IsShowCompletedTween() && !isOpen(card->order().id);
    });
    for (const auto& order : IsServing() ? QList<BoardOrder>() : open)
        if (!hasCard(order.id))
            AddCard(order);

    UI_TaskItem* ready = nullptr;
    for (const auto& card : m_cards) {
        const bool wasComplete = card->isComplete;
        card->RefreshItem();
        if (card->isComplete && !wasComplete && !ready)
            ready = card;
    }
    m_leadsToFront |= ready != nullptr;
    if (ready)
        RefreshCompleteTask(*ready);
    else if (!m_cards.contains(m_completeTask) || !m_completeTask->isComplete || m_completeTask->IsShowCompletedTween())
        HideCompleteTask(); // the order was served elsewhere, or an item that it wants has gone
    ResetTaskLayout();
}

void UIPanel_Merge::AddCard(const BoardOrder& order)
{
    auto* card = qobject_cast<UI_TaskItem*>(AssetSystem::Instance().Instantiate("UI_TaskItem", smoothTweenScroll));
    card->Init(order, openBoard(), int(m_cards.size()));
    card->left.listen(this, [this, card] { DestroyTaskItem(card); });
    m_cards << card;
}

bool UIPanel_Merge::IsServing() const
{
    const auto* counter = EventCounter();
    return (counter && counter->IsShowCompletedTween())
        || std::ranges::any_of(m_cards, [](auto& card) { return card->IsShowCompletedTween(); })
        || std::ranges::any_of(StripFeature::All(), &StripFeature::IsServing);
}

UI_TaskItemEvent* UIPanel_Merge::EventCounter() const
{
    return qobject_cast<UI_TaskItemEvent*>(targetItemParent->icon());
}

void UIPanel_Merge::RefreshCounter()
{
    auto* counter = EventCounter();
    if (counter && counter->IsShowCompletedTween())
        return;
    const auto type = openBoard();
    const bool isWanted = wantsCounter(type);
    if (counter && isWanted)
        return counter->RefreshItem();
    targetItemParent->Show(isWanted ? OwnTemplate("UI_TaskItemEvent_") : QString());
    counter = EventCounter();
    if (!counter)
        return;
    counter->Init(type);
    counter->left.listen(this, [this] {
        targetItemParent->Show({});
        RefreshTaskItem();
    });
    auto& targets = FlyTargets::Instance();
    targets.love = targets.branchPoints = counter->ScoreIcon();
}

template <class Cards> static void sortByReadiness(Cards& cards)
{
    const auto rank = [](const StripCard* card) { return card->isComplete ? 0 : card->isCompletePart ? 1 : 2; };
    std::stable_sort(cards.begin(), cards.end(), [&](auto& a, auto& b) { return rank(a) < rank(b); });
}

void UIPanel_Merge::ResetTaskLayout()
{
    if (IsServing()) // the wanted items fly to the card, which must not move meanwhile
        return;
    const auto& line = TaskGoalsManager::Instance();
    const bool isMainLine = openBoard() == MergeLevelType::mainLine;
    const bool isLevelDone = line.leftTaskIdList().isEmpty() && !line.IsCompleteAllChapter();
    QList<StripCard*> ways, others;
    for (auto* feature : isMainLine && !isLevelDone ? StripFeature::All() : QList<StripFeature*>())
        if (feature->IsOpen())
            for (auto* card : feature->Cards(smoothTweenScroll)) {
                const bool wasComplete = card->isComplete;
                card->RefreshItem();
                m_leadsToFront |= card->isComplete && !wasComplete;
                (card->isOrder ? others : ways) << card;
            }
    constexpr int waysInFront = 2;
    auto cards = ways.mid(0, waysInFront);
    QList<StripCard*> behind;
    for (auto* card : others)
        (card == others.first() || card->isComplete ? cards : behind) << card;
    sortByReadiness(m_cards);
    for (const auto& card : m_cards) {
        cards << card;
        card->btn_Complete->SetPulse(card == m_cards.first()); // the first card's button is the screen's main call
    }
    cards << behind << ways.mid(waysInFront);

    for (auto* own : { taskBgRoot->icon(), nextGiftRoot->icon() })
        if (own)
            own->setProperty("isAlone", nextGiftRoot->icon() && cards.isEmpty());

    SmoothTweenScrollRectExtend::Cards elements;
    for (auto* card : cards)
        elements << card->smoothTweenItem;
    if (!EventCounter() && !nextGiftRoot->icon()
        && std::none_of(cards.begin(), cards.end(), [](auto* card) { return card->isOrder; })) {
        RefreshTopTaskUI();
        elements << completeAllTaskRoot;
    }
    smoothTweenScroll->ResetElements(elements);
    if (std::exchange(m_leadsToFront, false))
        LeadToFront();
}

// The orders that can be served stand in front. If a finger takes the strip meanwhile, the gliding stops.
void UIPanel_Merge::LeadToFront()
{
    constexpr double seconds = .4;
    const auto place = [this] { return taskViewScrollView->property("contentX").toDouble(); };
    const double from = place();
    if (from <= 0 || stage().isFingerOn(taskViewScrollView))
        return;
    smoothTweenScroll->SwallowTaps(seconds);
    const auto glide = [=, this, last = from](double share) mutable {
        if (place() == last)
            taskViewScrollView->setProperty("contentX", last = from * (1 - share));
    };
    tw::play(tw::value(seconds, glide, QEasingCurve::InOutSine), taskViewScrollView);
}

// Called once a second, since a feature may open or close while the player is on the board.
void UIPanel_Merge::LookForFeatures()
{
    const auto* orders = BoardOrders::Of(openBoard());
    QList<bool> open { wantsCounter(openBoard()), orders && orders->IsOpen(openBoard()) };
    for (const auto* feature : StripFeature::All())
        open << feature->IsOpen();
    if (std::exchange(m_openFeatures, open) == open)
        return;
    m_isStale = true;
    mergeController->RefreshMergeItemByCompleteTask(); // other items may be wanted now, and producers may sleep
}

void UIPanel_Merge::RefreshTopTaskUI()
{
    const bool isMainLine = openBoard() == MergeLevelType::mainLine;
    const bool isOver = isMainLine && TaskGoalsManager::Instance().IsCompleteAllChapter();
    const QStringList guests = isMainLine ? TaskGoalsManager::Instance().Guests().mid(0, 5)
                                          : QStringList { UI_TaskItemEvent::HostOf(openBoard()) };
    if (std::exchange(m_guests, guests) != guests)
        emit guestsChanged();
    btn_OpenTask->setVisible(!isOver);
    btn_OpenTask->SetText(Localization::Translate(isMainLine ? "Obj/Chain/Orders_Celebrate" : "Obj/Chain/Home_Title"));
    t_CompleteAllTask->SetText(Localization::Translate(isOver ? "Obj/Eliminate/PassTask/Text"
            : isMainLine                                      ? "Obj/Chain/Orders_Button4"
                                                              : Farewell::Words(openBoard())));
}

void UIPanel_Merge::DestroyTaskItem(UI_TaskItem* card)
{
    m_cards.removeOne(card); // the strip lets the card shrink away
    m_isLevelServed = openBoard() == MergeLevelType::mainLine && TaskGoalsManager::Instance().CanCompleteLevel();
    mergeController->RefreshMergeItemByCompleteTask();
    RefreshTaskItem();
}

void UIPanel_Merge::DestroyAllTaskItem()
{
    HideCompleteTask();
    targetItemParent->Show({});
    nextGiftRoot->Show({});
    m_cards.clear();
    smoothTweenScroll->ResetElements({}, false);
    for (auto* feature : StripFeature::All())
        feature->Clear();
}

namespace {
struct Introduced : QSet<QString> {}; // orders whose figures have said why they came, even on earlier visits
}

static bool isSeen(const QQuickItem* card)
{
    const double middle = FlyTargets::MiddleOf(card).x();
    return middle > 0 && middle < stage().canvas->width();
}

bool UIPanel_Merge::TeachCards() const
{
    const auto all = smoothTweenScroll->childItems();
    return std::ranges::any_of(all, [&](auto* child) {
        auto* card = qobject_cast<StripCard*>(child);
        if (!card || card->lesson.isEmpty() || UI_TutorManager::IsKnown(card->lesson) || !isSeen(card))
            return false;
        if (card != all.first())
            card->stackBefore(all.first()); // the lesson lights the first card with this name
        return UI_TutorManager::Instance().TeachOnce(card->lesson);
    });
}

static bool isSeenWhole(const QQuickItem* card, const QQuickItem* view)
{
    const QRectF place = card->mapRectToItem(view, card->boundingRect());
    return place.left() >= 0 && place.right() <= view->width();
}

// New figures say why they came, one after the other, as their cards come into sight. Called once a second.
void UIPanel_Merge::IntroduceNext()
{
    if (!IsQuiet() || std::any_of(m_cards.begin(), m_cards.end(), [](auto& card) { return card->IsSpeaking(); })
        || (IsCalm() && !m_isStale && TeachCards()))
        return;
    if (IsCalm() && TaskGoalsManager::Instance().curLevelIndex() == 1
        && UI_TutorManager::Instance().TeachOnce("YurnEndLevel2")) // the panel that ends the level was closed
        return;
    auto& introduced = single<Introduced>();
    if (auto* counter = EventCounter(); counter && !introduced.contains(GetName(openBoard()))) {
        introduced << GetName(openBoard());
        return counter->Introduce();
    }
    for (const auto& card : m_cards) {
        if (!isSeenWhole(card, taskViewScrollView) || card->isComplete || introduced.contains(card->order().id))
            continue;
        introduced << card->order().id;
        return card->Introduce();
    }
}

// ---- The bar that tells of an order that can be served now. It goes by itself.

// Until the bar stands still, neither the bar nor what it covers takes a tap: the finger may have meant the other one.
static void slide(QQuickItem* bar, QQuickItem* covered, bool in)
{
    constexpr double moveDistance = 1600, seconds = .5;
    bar->setEnabled(false);
    covered->setEnabled(false);
    tw::kill(bar);
    tw::play(tw::fade(covered, !in, seconds), bar);
    tw::play(tw::x(bar, in ? 0 : moveDistance, seconds, in ? QEasingCurve::OutBack : QEasingCurve::InQuad), bar)
        ->completed
        = [=] { (in ? bar : covered)->setEnabled(true); };
}

void UIPanel_Merge::RefreshCompleteTask(UI_TaskItem& card)
{
    AudioManager::PlayEffect(&AudioClipSO::taskFinishFlyNear);
    const auto& order = card.order();
    m_completeTask = &card;
    m_completeTaskLeft = 4;
    taskHeadIcon->setSource(card.ReturnHeadIcon());
    t_ShowTaskDesc->SetText(Localization::Translate(order.text));
    btn_CompleteTask->SetText(Localization::Translate("Obj/Chain/Orders_Button3"));
    for (auto* old : group_TaskReward->childItems())
        destroyItem(old);
    for (const auto& reward : order.rewardItemList) {
        const QString look
            = reward.IsRewardBranchPoint() ? TaskReward::PointsPicture(openBoard()) : reward.ShowRewardPrefabName();
        if (auto* icon = AssetSystem::Instance().Instantiate(look, group_TaskReward))
            icon->setSize({ group_TaskReward->height(), group_TaskReward->height() });
    }
    slide(trans_ShowCompleteTask, group_ShowCommonInfo, true);
}

void UIPanel_Merge::HideCompleteTask()
{
    if (std::exchange(m_completeTaskLeft, 0) > 0)
        slide(trans_ShowCompleteTask, group_ShowCommonInfo, false);
}
