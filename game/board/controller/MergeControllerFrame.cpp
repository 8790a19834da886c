// What goes on while nobody touches the board: its clocks, the hint, and reports.
#include "base/AnalyticsUtil.h"
#include "base/AudioManager.h"
#include "game/board/controller/BoardHint.h"
#include "game/board/controller/MergeController.h"
#include "game/board/controller/UIMergeBase.h"
#include "game/board/view/MergeGrid.h"
#include "game/board/view/MergeItem.h"
#include "ui/tutorial/UI_TutorManager.h"

void MergeController::onTick(double seconds)
{
    if (!Board())
        return;
    // A bubble could catch the finger that a lesson guides.
    m_air->setEnabled(!UI_TutorManager::Instance().IsTutoring());
    if (m_held && m_held->moves)
        FollowFinger(seconds);
    m_second += seconds;
    if (m_second >= 1) {
        m_second -= 1;
        const auto stored = m_board->storePackList.items();
        // While an item that was sold can be bought back, nothing takes its cell by itself.
        Show(BoardRules::Tick(m_isSold ? m_selected->GridPos : BoardCell()));
        if (m_board->storePackList.items() != stored) // a stored item has worn out
            TellPanel("RefreshBottomStore", [](auto& panel) { panel.RefreshBottomStore(-1, false); });
        for (auto* view : m_views)
            if (view->ItemData->IsFree() && view->ItemData->CanStartOpenDelay() && view->IsHome())
                view->PlayTween_BoxJump();
    }
    m_idle = m_held ? 0 : m_idle + seconds;
    if (m_idle >= untilHint) {
        m_idle = 0;
        ShowHint();
    }
    m_untilReport -= seconds;
    if (m_untilReport < 0) {
        m_untilReport += 600;
        CommitCounts(false);
    }
}

static QPointF towards(QPointF from, QPointF to, double length)
{
    const QPointF way = to - from;
    const double distance = std::hypot(way.x(), way.y());
    return distance > 0 ? way / distance * length : QPointF();
}

void MergeController::ShowHint()
{
    const auto* board = Board();
    const bool isOff = IsOrderQuickly(board->levelType) || UI_TutorManager::Instance().IsTutoring();
    const auto hint = isOff ? std::nullopt : FindHint(*board);
    auto* view = hint ? ViewOf(hint->item) : nullptr;
    auto* other = hint ? ViewOf(hint->other) : nullptr;
    if (!view || (hint->other && !other)) // a new item has no view until the end of its frame
        return;
    const auto leanTo = [](MergeItem* one, QPointF place) {
        one->PlayTween_CanMerge(
            towards(one->Center(), place, std::min(40., QLineF(one->Center(), place).length() / 10)));
    };
    if (hint->kind == BoardHint::Merge) {
        const QPointF first = view->Center(), second = other->Center();
        leanTo(view, second);
        leanTo(other, first);
    } else if (hint->kind == BoardHint::ToStore && storeTrans) {
        leanTo(view, mapFromItem(storeTrans, storeTrans->boundingRect().center()));
        TellPanel("StoreTipTween", [](auto& panel) { panel.StoreTipTween(); });
    } else
        view->PlayTween_CanMerge({});
    AudioManager::PlayEffect(&AudioClipSO::merge_tips);
    m_hinted = { hint->item, hint->other };
}

void MergeController::StopHint()
{
    for (const auto& item : std::exchange(m_hinted, {}))
        if (auto* view = item ? ViewOf(item) : nullptr; view && view->IsNearHome())
            view->Rest();
}

void MergeController::CommitCounts(bool leaves)
{
    for (auto* count : { &m_merges, &m_taps }) {
        const int number = std::exchange(count->number, 0);
        if (number > 0)
            AnalyticsUtil::recordCoreAction(count->label, number);
        if (number > 0 && leaves)
            AnalyticsUtil::commitCoreAction(count->label);
    }
}
