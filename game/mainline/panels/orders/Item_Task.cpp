#include "game/mainline/panels/orders/Item_Task.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/run/Tween.h"

REGISTER(Item_Task)

void Item_Task::Init(const BoardOrder& order, MergeLevelType board)
{
    m_taskId = order.id;
    headIcon->setSource(BoardOrder::FigureOf(order.pictureName));
    t_Text->SetText(Localization::Translate(order.text));
    btn_Complete->SetText(Localization::Translate("Obj/Chain/Orders_Button3"));
    m_needs.Init(order.needItemList, board, itemRoot);
    reward->Init(order.rewardItemList, board);
    RefreshNeedItems();
}

void Item_Task::RefreshNeedItems()
{
    m_needs.Refresh();
    completeBg->SetRamp(IsCompleteTask() ? palette().green : palette().cream);
    btn_Complete->setVisible(IsCompleteTask());
}

void Item_Task::Leave()
{
    setEnabled(false);
    const auto story = tw::sequence();
    story->append(tw::scale(this, 1.04, .1))
        .append(tw::scale(this, .6, .2, QEasingCurve::InQuad))
        .join(tw::fade(this, 0, .2, QEasingCurve::InQuad));
    tw::play(story, this)->completed = [this] { AssetSystem::Instance().DestoryGameObject(this); };
}
