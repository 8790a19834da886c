// The strip of orders: those that can be served first, then those that have something already.
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/mainline/screen/UI_TaskItem.h"
#include "ui/widgets/SmoothTweenItem.h"
#include "ui/widgets/SmoothTweenScrollRectExtend.h"
#include "ui/widgets/UiButton.h"
#include "ui/widgets/UiText.h"

void UIPanel_Merge::InitTask()
{
    DestroyAllTaskItem();
    if (MergeLevelManager::Instance().CurrentLevelType() == MergeLevelType::mainLine) {
        auto& line = TaskGoalsManager::Instance();
        line.ReturnSortTask();
        for (const auto& order : line.Open(MergeLevelType::mainLine)) {
            auto* card
                = qobject_cast<UI_TaskItem*>(AssetSystem::Instance().Instantiate("UI_TaskItem", smoothTweenScroll));
            card->InitMainLineItem(order);
            card->left.listen(this, [this, card] { DestroyTaskItem(card); });
            m_cards << card;
        }
    }
    // TODO(seasons): cards of the event boards, and special orders
    // TODO(events): the day's goals
    // TODO(offers): the saving pot
    RefreshTopTaskUI();
    ResetTaskLayout();
}

void UIPanel_Merge::RefreshTaskItem()
{
    for (const auto& card : m_cards) {
        const bool wasComplete = card->IsCompleteTask();
        card->RefreshMainLineItem();
        if (card->IsCompleteTask() && !wasComplete)
            AudioManager::PlayEffect(&AudioClipSO::taskFinishFlyNear);
    }
    ResetTaskLayout();
}

void UIPanel_Merge::ResetTaskLayout()
{
    // A card stays where it is while it is served: the things that it asked for fly there.
    if (std::any_of(m_cards.begin(), m_cards.end(), [](auto& card) { return card->IsShowCompletedTween(); }))
        return;
    const auto rank = [](auto& card) { return card->IsCompleteTask() ? 0 : card->IsCompletePart() ? 1 : 2; };
    std::stable_sort(m_cards.begin(), m_cards.end(), [&](auto& a, auto& b) { return rank(a) < rank(b); });
    SmoothTweenScrollRectExtend::Cards cards;
    for (const auto& card : m_cards) {
        cards << card->smoothTweenItem;
        card->btn_Complete->SetPulse(card == m_cards.first()); // the screen's main call
    }
    smoothTweenScroll->ResetElements(cards);
}

void UIPanel_Merge::RefreshTopTaskUI()
{
    const auto& line = TaskGoalsManager::Instance();
    const bool isMainLine = MergeLevelManager::Instance().CurrentLevelType() == MergeLevelType::mainLine;
    const bool isOver = line.IsCompleteAllChapter();
    completeAllTaskRoot->setVisible(isMainLine && m_cards.isEmpty());
    btn_OpenTask->setVisible(!isOver);
    btn_OpenTask->SetText(Localization::Translate("Obj/Chain/Orders_Button1"));
    t_CompleteAllTask->SetText(
        Localization::Translate(isOver ? "Obj/Eliminate/PassTask/Text" : "Obj/Chain/Orders_Button4"));
}

void UIPanel_Merge::DestroyTaskItem(UI_TaskItem* card)
{
    m_cards.removeOne(card); // the strip lets it shrink away
    mergeController->RefreshMergeItemByCompleteTask();
    RefreshTopTaskUI();
    RefreshTaskItem();
}

void UIPanel_Merge::DestroyAllTaskItem()
{
    m_cards.clear();
    smoothTweenScroll->ResetElements({}, false);
}
