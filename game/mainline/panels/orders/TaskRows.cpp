#include "game/mainline/panels/orders/TaskRows.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "game/ads/InterstitialADManager.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/mainline/panels/orders/Item_Task.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"

REGISTER(TaskRows)

void TaskRows::onCreated() { MergeActionSystem::Instance().AddOrRemoveItem.listen(this, &TaskRows::RefreshTaskItem); }

void TaskRows::Show(MergeLevelType board)
{
    m_board = board;
    RefreshTaskItem();
}

void TaskRows::RefreshTaskItem()
{
    const auto* orders = BoardOrders::Of(m_board);
    const auto before = std::exchange(m_rows, {});
    for (const auto& order : orders ? orders->Open(m_board) : QList<BoardOrder>()) {
        const auto known = std::ranges::find(before, order.id, &Item_Task::taskId);
        m_rows << (known == before.end() ? AddRow(order) : *known);
        m_rows.last()->RefreshNeedItems();
    }
    for (auto* row : before)
        if (!m_rows.contains(row)) // the order was served
            row->Leave();
    std::ranges::stable_sort(m_rows, {}, [](auto* row) {
        return row->IsCompleteTask() ? 0 : row->IsCompletePart() ? 1 : 2;
    });
    for (int i = 1; i < m_rows.size(); ++i)
        m_rows[i]->stackAfter(m_rows[i - 1]);
}

Item_Task* TaskRows::AddRow(const BoardOrder& order)
{
    auto* row = qobject_cast<Item_Task*>(AssetSystem::Instance().Instantiate("Item_Task", column));
    row->Init(order, m_board);
    row->btn_Complete->onClick = [this, row] { RefreshTaskView(row); };
    return row;
}

void TaskRows::RefreshTaskView(Item_Task* row)
{
    const auto delivered = BoardOrders::Of(m_board)->CompleteTask(m_board, row->taskId());
    if (!delivered)
        return RefreshTaskItem();

    InterstitialADManager::Instance().TryPlayInterstitialAD(InterstitialADManager::finishOrder, 1.5);
    AudioManager::PlayEffect(&AudioClipSO::finishTaskAndGetStar);
    if (auto* board = MergeController::CurrentController())
        board->RefreshMergeItemByCompleteTask();
    const QPointF from = FlyTargets::MiddleOf(row->btn_Complete);
    GameManager::Instance().GiveRewardItem_anim(delivered->rewards, from);
    RefreshTaskItem();
    served(*delivered, from);
}
