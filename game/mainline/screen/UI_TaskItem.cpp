#include "game/mainline/screen/UI_TaskItem.h"
#include "base/LanguageManager.h"
#include "engine/Loop.h"
#include "engine/Random.h"
#include "engine/Tween.h"
#include "game/ads/InterstitialADManager.h"
#include "game/mainline/screen/TaskDelivery.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UI_TaskItem)

void UI_TaskItem::onCreated()
{
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, &UI_TaskItem::WriteButton);
    btn_Complete->onClick = [this] { CompleteBtnClick(); };
    motion::shine(successLight);
    btn_OpenTask->onClick = [this] {
        constexpr double pause = .5; // the cards move: it may be the second tap on the button of another one
        if (loop().unscaledTime - lastClick().time > pause)
            BoardOrders::Of(m_board)->ShowPanel(m_board);
    };
}

void UI_TaskItem::WriteButton() // a festival's says how many points are waiting
{
    const auto points = std::ranges::find_if(m_order.rewardItemList, &MergeRewardItem::IsRewardBranchPoint);
    const bool paysPoints = points != m_order.rewardItemList.end();
    btn_Complete->SetIcon(paysPoints ? TaskReward::PointsPicture(m_board) : QString());
    btn_Complete->SetText(
        paysPoints ? "+" + points->ShowRewardCountTxt() : Localization::Translate("Obj/Chain/Orders_Button3"));
}

void UI_TaskItem::Init(const BoardOrder& order, MergeLevelType board, int cardIndex)
{
    m_order = order;
    m_board = board;
    taskItemNPCAnim->Enter(BoardOrder::FigureOf(order.pictureName), .15 * (cardIndex + 1));
    m_needs.Init(order.needItemList, board, itemRoot);
    reward->Init(order.rewardItemList, board);
    WriteButton();
    RefreshItem();
}

void UI_TaskItem::RefreshItem()
{
    if (m_isServed)
        return;
    m_needs.Refresh();
    isCompletePart = m_needs.IsCompletePart();
    ShowComplete(m_needs.IsComplete());
}

void UI_TaskItem::ShowComplete(bool complete)
{
    const bool isNew = complete && !isComplete;
    isComplete = complete;
    taskItemNPCAnim->SetSmile(complete);
    rect_BG->SetRamp(complete ? palette().green : palette().cream);
    successLight->setVisible(complete);
    btn_Complete->setVisible(complete);
    reward->setVisible(!complete);
    wish->Show(complete ? MergeRewardItem { "coins" }.ShowRewardPrefabName() : m_needs.FirstLacking());
    t_Pay->SetText(complete ? reward->t_Coins->text() : QString());
    bubble->setVisible(!complete || !t_Pay->text().isEmpty());
    if (!isNew)
        return;
    btn_Complete->setScale(3);
    btn_Complete->setOpacity(0);
    const auto pop = tw::sequence();
    pop->append(tw::scale(btn_Complete, 1, .3)).join(tw::fade(btn_Complete, 1, .2));
    tw::play(pop, btn_Complete);
}

void UI_TaskItem::Introduce() { speech->Say(Localization::Translate(m_order.text), 3.6); }

void UI_TaskItem::CompleteBtnClick()
{
    if (m_isServed)
        return;
    const auto delivered = BoardOrders::Of(m_board)->CompleteTask(m_board, m_order.id);
    if (!delivered)
        return RefreshItem();

    m_isServed = true;
    InterstitialADManager::Instance().TryPlayInterstitialAD(InterstitialADManager::finishOrder, 1.5);
    ShowDelivery(*delivered, m_needs, rect_BG);
    btn_Complete->setEnabled(false);
    btn_OpenTask->onClick = {}; // nor is that meant by further taps
    tw::play(tw::scale(btn_Complete, 0, .3), btn_Complete);
    loop().startSteps(this, [this] { return Leave(); })->outlivesHiding = true; // a popup may cover the board meanwhile
}

Steps UI_TaskItem::Leave()
{
    co_await WaitSeconds { .5 };
    successLight->setVisible(false);
    bubble->setVisible(false);
    const QString thanks = QString("Obj/Thanks/%1%2").arg(m_order.pictureName).arg(1 + chance().below(2));
    speech->Say(Localization::Translate(thanks), 1.4);
    co_await WaitSeconds { 1.2 };
    taskItemNPCAnim->SetNPCExit();
    co_await WaitSeconds { .3 };
    left();
}
