#include "game/mainline/screen/OrderCard.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "game/ads/InterstitialADManager.h"
#include "game/mainline/screen/TaskDelivery.h"
#include "ui/widgets/motion/UiMotion.h"

void OrderCard::onCreated()
{
    m_ramp = rect_BG->ramp();
    btn_Complete->onClick = [this] { CompleteBtnClick(); };
    motion::shine(successLight);
}

void OrderCard::Init(BoardOrders& giver, const BoardOrder& order, MergeLevelType board, double delay)
{
    m_giver = &giver;
    m_order = order;
    m_board = board;
    taskItemNPCAnim->Enter(BoardOrder::FigureOf(order.pictureName), delay);
    m_needs.Init(order.needItemList, board, itemRoot, m_ramp);
}

void OrderCard::RefreshItem()
{
    if (m_isServed)
        return;
    m_needs.Refresh();
    isCompletePart = m_needs.IsCompletePart();
    ShowComplete(m_needs.IsComplete());
}

void OrderCard::ShowComplete(bool complete)
{
    const bool isNew = complete && !isComplete;
    isComplete = complete;
    taskItemNPCAnim->SetSmile(complete);
    rect_BG->SetRamp(complete ? palette().green : m_ramp);
    successLight->setVisible(complete);
    btn_Complete->setVisible(complete);
    if (!isNew)
        return;
    btn_Complete->setScale(3);
    btn_Complete->setOpacity(0);
    const auto pop = tw::sequence();
    pop->append(tw::scale(btn_Complete, 1, .3)).join(tw::fade(btn_Complete, 1, .2));
    tw::play(pop, btn_Complete);
}

void OrderCard::CompleteBtnClick()
{
    if (m_isServed)
        return;
    const auto delivered = m_giver->CompleteTask(m_board, m_order.id);
    if (!delivered)
        return RefreshItem();

    m_isServed = true;
    InterstitialADManager::Instance().TryPlayInterstitialAD(InterstitialADManager::finishOrder, 1.5);
    ShowDelivery(*delivered, m_needs, rect_BG, Pay());
    btn_Complete->setEnabled(false);
    tw::play(tw::scale(btn_Complete, 0, .3), btn_Complete);
    loop().startSteps(this, [this] { return Leave(); })->outlivesHiding = true; // a popup may cover the board meanwhile
}

Steps OrderCard::Leave()
{
    co_await WaitSeconds { .5 };
    successLight->setVisible(false);
    Thank();
    co_await WaitSeconds { 1.2 };
    taskItemNPCAnim->SetNPCExit();
    co_await WaitSeconds { .3 };
    left();
}
