/*
 * Draws the day's goals, the chest and the week's rewards from the state in goals(), and passes
 * claims back to it. A signal from there only sets a flag, and the next onLate redraws chest, week
 * and goals. Rows are updated in place; then the coroutine Settle either lets them glide to new
 * places or turns the page and writes new rows. When a row is claimed its points fly to the ruler,
 * and the week's progress holds still until they land.
 */
#include "game/events/goals/UIPanel_DailyTask.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/events/goals/UI_DailyTask_WeekItem.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UIPanel_DailyTask)

using Localization::Translate;

void UIPanel_DailyTask::OnInitUI()
{
    UIPanelBase::OnInitUI();
    t_Title->SetText(Translate("DailyChallenge/Title"));
    go_Completed->SetText(Translate("DailyChallenge/Done"));
    t_Praise->SetText(Translate("DailyChallenge/Praise"));
    t_Week->SetText(Translate("DailyChallenge/Week"));
    btn_ClaimStageReward->SetText(Translate("Obj/Chain/Home_Button2"));
    btn_ClaimStageReward->onClick = stageRewardParent->onClick = [this] { ClaimChest(); };
    t_LeftTime->over = "0";
    goals().HasRewardCanClaim.listen(this, [this](bool) { m_isStale = true; });
}

Steps UIPanel_DailyTask::OnShowUI()
{
    RefreshUI();
    co_await UIPanelBase::OnShowUI();
    goals().ClaimLeft();
}

void UIPanel_DailyTask::onLate(double)
{
    // The flag is cleared before the redraw, so a signal raised while redrawing marks the panel
    // again instead of being lost.
    if (std::exchange(m_isStale, false))
        RefreshUI();
}

void UIPanel_DailyTask::RefreshUI()
{
    RefreshChest();
    RefreshWeek();
    RefreshGoals();
    emit refreshed();
}

// ---- The chest

void UIPanel_DailyTask::RefreshChest()
{
    const int needed = goals().GetNextNotClaimStage(), done = std::min(goals().CompletedGoals(), needed);
    const auto state = goals().GetStageTaskState();
    m_isChestReady = state == DailyTaskSystem::CanClaim;
    m_isChestClaimed = state == DailyTaskSystem::Claimed;
    t_LeftTime->RefreshEndTime(goals().DayEnd());
    t_RewardDesc->SetText(Translate("DailyChallenge/Content", { QString::number(needed) }));
    slider_DailyProgress->SetCount(needed);
    slider_DailyProgress->SetDone(done);
    t_DailyProgress->SetText(
        m_isChestClaimed ? Translate("Obj/Chain/EctypeDescribe11") : QString("%1 / %2").arg(done).arg(needed));
    stageReward->RefreshItem(goals().StageReward(), { .hasInfo = true });
}

void UIPanel_DailyTask::ClaimChest()
{
    // The claim asks goals() and not m_isChestReady, which can lag behind until the next onLate. A
    // chest already claimed gets the refusing motion without the tip.
    if (goals().TryClaimStageReward(FlyTargets::MiddleOf(stageRewardParent)))
        return;
    motion::refuse(stageRewardParent);
    if (!m_isChestClaimed)
        UiTip::Say(stageRewardParent, t_RewardDesc->text());
}

// ---- The sheet

QList<DailyTaskData> UIPanel_DailyTask::Page() const
{
    auto page = goals().Goals();
    page.removeIf([](auto& goal) { return goal.ishide > goals().GetShowDailyIndex(); });
    return page;
}

// Within a day only the number of goals is compared: three rows against four visible goals mean a
// new page.
bool UIPanel_DailyTask::IsPageNew() const { return m_day != goals().DayEnd() || Page().size() != m_rows.size(); }

void UIPanel_DailyTask::RefreshGoals()
{
    if (m_rows.isEmpty())
        return WritePage();
    if (m_day == goals().DayEnd()) // if not, the rows are yesterday's
        for (auto* row : m_rows)
            row->RefreshItem();
    // A running Settle looks at the state after its pause, so changes made during the pause need
    // no second run.
    if (!m_isSettling)
        loop().startSteps(this, [this] { return Settle(); });
}

void UIPanel_DailyTask::WritePage()
{
    m_day = goals().DayEnd();
    for (auto* row : std::exchange(m_rows, {}))
        destroyItem(row);
    for (const auto& goal : Page())
        if (auto* row
            = qobject_cast<UI_DailyTaskItem*>(AssetSystem::Instance().Instantiate("UI_DailyTaskItem", itemGrid))) {
            row->InitItem(goal);
            row->claimed = [this](auto& claimed) { ScoreTweenAnim(claimed); };
            m_rows << row;
        }
    Arrange(false);
}

// Once the red pen has struck out a goal that was collected, the goal sinks to the end. If new goals have come, the
// page turns instead.
Steps UIPanel_DailyTask::Settle()
{
    m_isSettling = true;
    // Clears the flag on each way out, the early co_return included; if it stayed set,
    // RefreshGoals would start no further Settle.
    const auto over = qScopeGuard([this] { m_isSettling = false; });
    if (m_day == goals().DayEnd())
        co_await WaitSeconds { .3, true };
    if (!IsPageNew()) {
        Arrange(true);
        co_return;
    }
    constexpr double turn = .3, write = .4;
    itemGrid->setEnabled(false); // a finger may still be on the old page
    sheet->SwallowTaps(turn + write);
    const auto show = [this](double share) {
        m_turned = share;
        emit pageTurned();
    };
    motion::play(tw::value(turn, show, QEasingCurve::InQuad), itemGrid);
    co_await WaitSeconds { turn, true };
    // Nothing waits from here on: the rows change while the page is turned away, and the new ones
    // are at opacity 0 before the loop runs again.
    WritePage();
    itemGrid->setEnabled(true);
    show(0);
    for (int i = 0; i < m_rows.size(); ++i) {
        m_rows[i]->setOpacity(0);
        motion::play(tw::fade(m_rows[i], 1, .2), m_rows[i])->delay = .05 * i;
    }
    goals().ClaimLeft(); // what was left on the page that went at midnight
}

void UIPanel_DailyTask::Arrange(bool glides)
{
    QList<QQuickItem*> lines, claimed;
    // Ready goals go to the front, each before the last: A and B ready and C open give B, A, C.
    for (auto* row : m_rows)
        if (row->IsReady())
            lines.prepend(row);
        else
            (row->IsClaimed() ? claimed : lines) << row;
    go_hideTask->setVisible(goals().IsHideTask());
    if (go_hideTask->isVisible())
        lines << go_hideTask;
    t_LockTaskCount->SetText(Translate("DailyChallenge/Tip", { QString::number(goals().GetLeftTaskCount()) }));

    double y = 0;
    const auto put = [&](QQuickItem* line) {
        constexpr double seconds = .3;
        if (!glides || !line->isVisible())
            line->setY(y);
        else if (line->y() != y) {
            motion::play(tw::y(line, y, seconds, QEasingCurve::InOutCubic), line);
            sheet->SwallowTaps(seconds + .2);
        }
        y += line->height();
    };
    for (auto* line : lines + claimed)
        put(line);
    // Placed before it is made visible: put sets a hidden line down at once, so on its first
    // appearance the praise doesn't glide in from an old place.
    if (!claimed.isEmpty())
        put(t_Praise);
    t_Praise->setVisible(!claimed.isEmpty());
    itemGrid->setHeight(y);
}

// ---- The week

void UIPanel_DailyTask::RefreshWeek()
{
    if (m_week != goals().GetWeekEndTime() || m_weekItems.size() != goals().WeekRewards().size())
        MakeWeekItems();
    if (m_arePointsFlying)
        return;
    for (auto* item : m_weekItems)
        item->RefreshWeekItem();
    SetWeekProgress();
}

void UIPanel_DailyTask::MakeWeekItems()
{
    const auto& rewards = goals().WeekRewards();
    m_week = goals().GetWeekEndTime();
    clock_Week->RefreshEndTime(m_week);
    trans_WeekContent->setVisible(!rewards.isEmpty());
    slider_WeekProgress->SetSteps(int(rewards.size()));
    for (auto* item : std::exchange(m_weekItems, {}))
        destroyItem(item);
    for (const auto& [score, reward] : rewards) {
        auto* item = qobject_cast<UI_DailyTask_WeekItem*>(
            AssetSystem::Instance().Instantiate("UI_DailyTask_WeekItem", bottomWeekItems));
        item->InitWeekItem(score, reward);
        m_weekItems << item;
        // The item is already in the list, so the size counts from 1 and the item is centred on
        // the end of its share. Four rewards on a ruler from 0 to 400 get centres at 100, 200, 300
        // and 400; an item 125 wide is scaled to .8 to fit its 100.
        const double each = (slider_WeekProgress->At(1) - slider_WeekProgress->At(0)) / rewards.size();
        item->setX(slider_WeekProgress->At(0) + each * m_weekItems.size() - item->width() / 2);
        item->setScale(std::min(1., each / item->width()));
    }
}

// Each reward has an equal share of the ruler, however many points it takes.
static double shareOf(const QList<QPair<int, MergeRewardItem>>& rewards, int points)
{
    // Scores must rise. With rewards at 10, 30 and 60, 20 points pass the first and give (1 + 10 /
    // 20) / 3 = .5. An empty list, or points at or past the last score, give 1.
    int before = 0;
    for (int i = 0; i < rewards.size(); ++i) {
        const int score = rewards[i].first;
        if (points < score)
            return (i + double(points - before) / (score - before)) / rewards.size();
        before = score;
    }
    return 1;
}

void UIPanel_DailyTask::SetWeekProgress()
{
    const int points = goals().WeekPoint();
    t_WeekProgress->SetText(QString::number(points));
    t_WeekProgress->parentItem()->setVisible(points > 0);
    const auto show = [this](double share) {
        slider_WeekProgress->SetReached(share);
        bottonScoreTarge->setX(slider_WeekProgress->At(share));
    };
    motion::glide(
        this, bottonScoreTarge, slider_WeekProgress->reached(), shareOf(goals().WeekRewards(), points), .5, show);
}

void UIPanel_DailyTask::ScoreTweenAnim(const UI_DailyTaskItem& from)
{
    const int points = GameManager::FlyingIcons(from.Goal().weekScore);
    // Leaves before the flag is raised: only a landing lowers it, and without a flight the week
    // would stay frozen.
    if (goals().WeekRewards().isEmpty() || points < 1)
        return;
    m_arePointsFlying = true;
    // The icons may outlast the panel, hence the QPointer. If two claims are in the air, the first
    // landing redraws the week and the second finds the flag down.
    const auto landed = [panel = QPointer(this)] {
        if (panel && std::exchange(panel->m_arePointsFlying, false))
            panel->RefreshWeek();
    };
    GameManager::Instance().PlayTweenRewardFly("Icon_Reward_DailyTaskScore", points,
        FlyTargets::MiddleOf(bottonScoreTarge), FlyTargets::MiddleOf(from.t_WeeklyScore), landed);
}
