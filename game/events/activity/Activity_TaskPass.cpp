/*
 * Counts progress on tasks, turns reached stars into points, and lets the points open the steps of
 * a pass. InitActivity reads the settings and has the base class open a round on m_data.
 * AddTaskFinishCount then raises progress, ClaimTaskReward trades a star for points, and
 * TryClaimPassReward marks a step as collected. Steps compare the points but don't spend them.
 * Changes to m_data made by these calls are saved at once.
 */
#include "game/events/activity/Activity_TaskPass.h"
#include "base/SaveUtils.h"
#include "sdk/cloud/activity/ActivityKeys.h"
#include "sdk/core/data/JsonUtil.h"

using Quelto::MemberReader, Quelto::RewardPackContainer;
using namespace Quelto::Activity;
using enum ActivityModuleState;

static constexpr const char *passVersion = "A_TaskPass_Version", *passEnd = "A_TaskPass_EndDate",
                            *payCount = "A_TaskPass_TotalPayCount", *paid = "A_TaskPass_IsPay",
                            *pointsKey = "A_TaskPass_Points", *tasks = "A_TaskPass_TaskDatas",
                            *collected = "A_TaskPass_CollectedPass";
static const ActivityKeys passKeys { { { passVersion, ActivityKeys::Int }, { passEnd, ActivityKeys::Text },
    { payCount, ActivityKeys::Int }, { paid, ActivityKeys::Bool }, { pointsKey, ActivityKeys::Int },
    { tasks, ActivityKeys::Text }, { collected, ActivityKeys::Text } } };

// ---- Settings

static TaskConfig readTask(const Json& json)
{
    TaskConfig task;
    const MemberReader read { json };
    read("id", task.TaskID);
    read("type", task.Type);
    read("target", task.Target);
    read("icon", task.Icon);
    read("desc", task.Description);
    const Json* stars = json.find("stars");
    // Three entries are made even if some stars are missing, so star 3 is at index 2 in any case.
    // With stars 1 and 3 set, the second entry is empty and MaxStar is 3.
    for (int star = 1; stars && star <= 3; ++star) {
        TaskConfig::StarInfo info;
        if (const Json* found = stars->find(std::to_string(star))) {
            MemberReader { *found }("count", info.targetCount);
            MemberReader { *found }("point", info.point);
            task.MaxStar = star;
        }
        task.Stars << info;
    }
    return task;
}

ActivityConfig_TaskPass::ActivityConfig_TaskPass(const QString& config) : ActivityConfigBase(config)
{
    if (LoadState != Success)
        return;
    try {
        const Json &taskList = json["tasks"], &steps = json["pass"];
        if (!taskList.isArray() || !steps.isObject())
            throw Quelto::Error("it needs tasks and a pass");
        MemberReader { json }("pay_id", PayID);
        for (const Json& row : taskList.array()) {
            if (!row.find("type"))
                continue;
            const TaskConfig task = readTask(row);
            // Progress is kept by id, so two tasks with the same id would share it. The settings
            // are refused instead.
            if (FindTask(task.TaskID))
                throw Quelto::Error("a task stands there twice");
            Tasks << task;
        }
        int before = 0;
        // Asking for the numbers in turn puts the steps in ascending order and skips gaps.
        // Positions above 100 aren't read.
        for (int position = 1; position <= 100; ++position)
            if (const Json* row = steps.find(std::to_string(position))) {
                PassConfig step;
                step.Position = position;
                MemberReader { *row }("is_pay", step.IsPayReward);
                if (row->find("need_points")) {
                    MemberReader { *row }("need_points", step.Need_points);
                    // The exchange returns the previous need and stores this one: needs of 10 and
                    // 30 give tiers of 10 and 20. A step without need_points leaves the stored
                    // value alone.
                    step.Tier_points = step.Need_points - std::exchange(before, step.Need_points);
                }
                step.Rewards = RewardPackContainer::JsonArrayToContainer((*row)["rewards"], "TaskPass");
                Passes << step;
            }
    } catch (const Quelto::Error& error) {
        Quelto::LogUtils::LogErrorToSDK("[task pass]", error);
        LoadState = ActivityModuleState::Error;
    }
}

const TaskConfig* ActivityConfig_TaskPass::FindTask(const QString& id) const
{
    // The pointer leads into Tasks, so it must not be kept beyond the next InitActivity, which
    // replaces m_config.
    const auto found = std::ranges::find(Tasks, id, &TaskConfig::TaskID);
    return found == Tasks.end() ? nullptr : &*found;
}

const PassConfig* ActivityConfig_TaskPass::FindPass(int position) const
{
    const auto found = std::ranges::find(Passes, position, &PassConfig::Position);
    return found == Passes.end() ? nullptr : &*found;
}

// ---- What is saved

void ActivityData_TaskPass::LoadFromLocal()
{
    EndDate = SaveUtils::GetDate(passEnd);
    totalPayCount = SaveUtils::GetInt(payCount);
    isPay = SaveUtils::GetBool(paid);
    points = SaveUtils::GetInt(pointsKey);
    taskDatas.clear();
    // A negative finishStar would be an index before the start of Stars in ClaimTaskReward, so
    // such entries are dropped here.
    for (const Json& row : SaveUtils::GetList(tasks))
        if (const auto task = Quelto::TryFromJson<TaskData>(row); task && !task->id.isEmpty() && task->finishStar >= 0)
            taskDatas[task->id] = *task;
    collectedPass = SplitNumbers(SaveUtils::GetString(collected));
    LoadState = Success;
}

void ActivityData_TaskPass::SaveToLocal()
{
    SaveUtils::SetInt(passVersion, DataVersion());
    SaveUtils::SetDate(passEnd, EndDate);
    SaveUtils::SetInt(payCount, totalPayCount);
    SaveUtils::SetBool(paid, isPay);
    SaveUtils::SetInt(pointsKey, points);
    // The map's keys aren't saved, so each entry must carry its own id, which AddTaskFinishCount
    // sets.
    SaveUtils::SetString(tasks, Quelto::JsonUtil::Serialize(taskDatas.values()));
    SaveUtils::SetString(collected, JoinNumbers(collectedPass));
}

void ActivityData_TaskPass::Clear()
{
    isPay = false;
    points = 0;
    taskDatas.clear();
    collectedPass.clear();
}

void ActivityData_TaskPass::SavePayPass()
{
    // This works on the saved values alone: m_data may not have been loaded while the activity is
    // closed, and SaveToLocal would then overwrite the other values with defaults.
    SaveUtils::SetInt(payCount, SaveUtils::GetInt(payCount) + 1);
    SaveUtils::SetBool(paid, true);
}

Activity_TaskPass& Activity_TaskPass::Instance() { return single<Activity_TaskPass>(); }

Json Activity_TaskPass::GetLocalDataForCloudData() const { return passKeys.Read(); }
void Activity_TaskPass::SetCloudDataToLocalData(const Json& block) { passKeys.Write(block); }

// ---- Tasks

void Activity_TaskPass::InitActivity(const QString& config)
{
    m_config = ActivityConfig_TaskPass(config);
    OpenRound(m_config, m_data);
}

TaskInfo Activity_TaskPass::InfoOf(const TaskConfig& task) const
{
    const auto saved = m_data.taskDatas.value(task.TaskID);
    TaskInfo info { .TaskID = task.TaskID, .progress = saved.progress, .finishStar = saved.finishStar };
    // A task without stars has MaxStar 0 and counts as finished at once. Its targetStar is then 0,
    // which the check further down keeps away from Stars.
    info.IsFinish = info.finishStar >= task.MaxStar;
    info.targetStar = info.IsFinish ? task.MaxStar : info.finishStar + 1;
    // If one star of three is claimed and the second has no count, the target moves from 2 to 3.
    for (int star = info.targetStar; !info.IsFinish && star <= task.MaxStar; ++star)
        if (task.Stars[star - 1].targetCount > 0) { // a star without a count was never set
            info.targetStar = star;
            break;
        }
    if (info.targetStar > 0) {
        info.targtCount = task.Stars[info.targetStar - 1].targetCount;
        info.targetRewardPoint = task.Stars[info.targetStar - 1].point;
    }
    info.CanClaim = !info.IsFinish && info.progress >= info.targtCount;
    return info;
}

QList<TaskInfo> Activity_TaskPass::CurrentTasks() const
{
    QList<TaskInfo> all;
    for (const auto& task : m_config.Tasks)
        all << InfoOf(task);
    return all;
}

bool Activity_TaskPass::HasTaskCanClaim() const
{
    return IsOpen() && std::ranges::any_of(CurrentTasks(), &TaskInfo::CanClaim);
}

bool Activity_TaskPass::AddTaskFinishCount(const QString& type, const QString& target, int count)
{
    bool counts = false;
    // One event can count for several tasks, and the result is true if it counted for at least
    // one.
    for (const auto& task : m_config.Tasks)
        if (task.Type == type && (task.Target.isEmpty() || task.Target == target))
            counts |= AddTaskFinishCount(task.TaskID, count);
    return counts;
}

bool Activity_TaskPass::AddTaskFinishCount(const QString& taskID, int count)
{
    if (!IsOpen() || !m_config.FindTask(taskID))
        return false;
    // The entry is made at the first progress; the check above keeps unknown ids out of the map.
    // Progress has no upper limit here, as it runs on through the task's stars.
    auto& entry = m_data.taskDatas[taskID];
    entry.id = taskID;
    entry.progress += count;
    m_data.SaveToLocal();
    return true;
}

bool Activity_TaskPass::ClaimTaskReward(const QString& taskID)
{
    const auto* task = m_config.FindTask(taskID);
    const auto entry = m_data.taskDatas.find(taskID);
    if (!IsOpen() || !task || entry == m_data.taskDatas.end() || entry->finishStar >= task->Stars.size()
        || entry->progress < task->Stars[entry->finishStar].targetCount)
        return false;
    // finishStar is both the number of claimed stars and the index of the next one. Progress isn't
    // reduced: with counts of 5 and 10, a progress of 12 lets two calls claim one star each.
    m_data.points += task->Stars[entry->finishStar++].point;
    m_data.SaveToLocal();
    return true;
}

// ---- The pass

bool Activity_TaskPass::CanClaimPass(const PassConfig& pass) const
{
    return IsOpen() && (!pass.IsPayReward || m_data.isPay) && m_data.points >= pass.Need_points
        && !m_data.collectedPass.contains(pass.Position);
}

bool Activity_TaskPass::HasPassCanClaim() const
{
    return std::ranges::any_of(m_config.Passes, [this](const auto& pass) { return CanClaimPass(pass); });
}

bool Activity_TaskPass::TryClaimPassReward(int position)
{
    const auto* pass = m_config.FindPass(position);
    if (!pass || !CanClaimPass(*pass))
        return false;
    m_data.collectedPass << position;
    m_data.SaveToLocal();
    return true;
}

void Activity_TaskPass::OnBuyPassComplete()
{
    // While the activity is open, the next SaveToLocal writes m_data over the saved values, so a
    // purchase that was noted in the save alone would be lost.
    if (!IsOpen())
        return ActivityData_TaskPass::SavePayPass();
    m_data.isPay = true;
    ++m_data.totalPayCount;
    m_data.SaveToLocal();
}

bool Activity_TaskPass::CanClaimFreePass() const { return IsOpen() && m_data.totalPayCount > 3 && !m_data.isPay; }

bool Activity_TaskPass::TryClaimFreePass()
{
    if (!CanClaimFreePass())
        return false;
    // The count starts again from 0 and the free pass isn't counted, so four more purchases are
    // needed for another.
    m_data.totalPayCount = 0;
    m_data.isPay = true;
    m_data.SaveToLocal();
    return true;
}
