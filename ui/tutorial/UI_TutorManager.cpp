#include "ui/tutorial/UI_TutorManager.h"
#include "base/AnalyticsUtil.h"
#include "engine/data/Catalogue.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Guard.h"
#include "sdk/core/saving/SaveUtils.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorEnd.h"
#include "ui/tutorial/UI_TutorLayer.h"
#include "ui/tutorial/UI_TutorStart.h"

using Quelto::SaveUtils;

constexpr double patience = 3; // seconds

// The key of the saved value that tells whether a lesson is known. Most keys are made of the lesson's name.
static QString flagOf(const QString& lesson)
{
    static const QHash<QString, QString> names {
        { "YurnUseEnergy", "Tutorial_GetEnergy" },
        { "YurnFreeClearCd", "SaveKey_Tutorial_ClearCD" },
        { "MergeOpenBox", "SaveKey_Tutorial_OpenBox" },
        { "MergeTopStoreOpen", "Tutorial_MergeOpenTopStore" },
        { "MergeUseUniversal", "Tutorial_UseUniversal" },
        { "MergeUseMagicWand", "Tutorial_UseMagicWand" },
        { "MergeUseEnergyBox", "Tutorial_UseEnergyBox" },
        { "ShowPaper", "Tutorial_ShowPage" },
        { "SettingChangePosTip", "Tutorial_SettingChangePos" },
        { "BranchChangePosTip", "Tutorial_BranchChangePos" },
        { "OpenDressNpcPage", "Tutorial_OpenDressNpc" },
        { "StartCollectCard", "Tutorial_OpenCollectCardIcon" },
        { "FirstMatchGame", "Tutorial_MatchGameOpen" },
    };
    return names.value(lesson, "Tutorial_" + lesson);
}

static QString stepKeyOf(const QString& lesson) { return flagOf(lesson) + "_Step"; }

static void reportBegin(const QString& lesson)
{
    static const QStringList retentionSteps { "Tutorial_YurnGuide", "Tutorial_YurnTask", "Tutorial_YurnGetReward",
        "Tutorial_YurnBackPack", "Tutorial_YurnEndLevel", "Tutorial_YurnLevelReward1", "Tutorial_YurnLevelReward2",
        "Tutorial_YurnLevelChest1", "Tutorial_YurnLevelChest2", "Tutorial_YurnStarChest1", "Tutorial_YurnStarChest2",
        "Tutorial_GetEnergy", "Tutorial_YurnAdventure1", "Tutorial_YurnLeagueGuide" };
    if (const auto step = retentionSteps.indexOf("Tutorial_" + lesson); step >= 0) // not flagOf(), which may differ
        AnalyticsUtil::TrackRetentionStep(int(step) + 1, retentionSteps[step]);
}

static bool isOpen(const QString& window) { return window.isEmpty() || UISystem::Instance().TryGetUI(window); }

static bool isInFront(const QString& window)
{
    const auto& panels = UISystem::Instance();
    const bool isPartOfFrame = panels.TryGetUI(window) && !panels.TryGetUIOnlyOpen(window);
    return window.isEmpty() || panels.IsFirstUI(window) || (isPartOfFrame && panels.IsBaseUIFirst());
}

// True: nobody can touch the window, which still comes, or closes. What a lesson says there would outlast it.
static bool isMoving(const QString& window)
{
    const auto* panel = UISystem::Instance().IsFirstUI(window);
    return panel && !panel->mainGroup->isEnabled();
}

// True: the window is in front, or only behind the loading screen, which goes by itself. A lesson that waited behind
// another panel would hold up all others.
static bool isToBeSeen(const QString& window)
{
    return isInFront(window) || (isOpen(window) && UISystem::Instance().IsFirstUI("UIPanel_Loading"));
}

// The nearest step from `from` on that can be taught now; if there is none, one before it; -1: none at all.
static int firstPossible(const Json::Array& steps, int from)
{
    const auto isPossible = [&](int at) {
        const auto step = UI_TutorData::MakeStep(steps[at]);
        return step && isToBeSeen(step->WindowName()) && !step->Lights().isEmpty();
    };
    for (int at = from; at < int(steps.size()); ++at)
        if (isPossible(at))
            return at;
    for (int at = std::min(from, int(steps.size())) - 1; at >= 0; --at)
        if (isPossible(at))
            return at;
    return -1;
}

UI_TutorManager& UI_TutorManager::Instance() { return service<UI_TutorManager>(); }

bool UI_TutorManager::IsWaiting() const { return m_step && !isInFront(m_step->WindowName()); }

bool UI_TutorManager::IsKnown(const QString& name) { return SaveUtils::GetBool(flagOf(name)); }
void UI_TutorManager::SetKnown(const QString& name) { SaveUtils::SetBool(flagOf(name), true); }

bool UI_TutorManager::TeachOnce(const QString& name, CallBack endCallBack)
{
    if (IsKnown(name))
        return false;
    const int reached = SaveUtils::GetInt(stepKeyOf(name), -1);
    const auto& steps = UI_TutorData::Steps(name);
    const int at = firstPossible(steps, std::max(0, reached));
    if (at < 0) {
        const auto isHere = [](const Json& settings) {
            const auto step = UI_TutorData::MakeStep(settings);
            return step && isToBeSeen(step->WindowName());
        };
        if (reached > 0 && std::all_of(steps.begin(), steps.end(), isHere)) // the player has done the rest unaided
            SaveUtils::SetBool(flagOf(name), true);
        return false;
    }
    if (!Begin(name, at, std::move(endCallBack)))
        return false;
    m_isSaved = true;
    if (reached < 0)
        reportBegin(name);
    return true;
}

bool UI_TutorManager::RunTutorWithName(const QString& name, CallBack endCallBack)
{
    if (!Begin(name, 0, std::move(endCallBack)))
        return false;
    m_isSaved = false;
    reportBegin(name);
    return true;
}

bool UI_TutorManager::Begin(const QString& name, int at, CallBack endCallBack)
{
    if (dynamic_cast<UI_TutorEnd*>(m_step.get()))
        EndCurrentTutor(); // the last lesson was over, but for the light that fades in
    if (isTutorClose || IsTutoring() || UI_TutorData::Steps(name).empty())
        return false;
    if (!m_layer)
        m_layer = qobject_cast<UI_TutorLayer*>(
            catalogue().make("UI_TutorLayer", UISystem::Instance().GetUIParent(UIShowLayer::Dialog)));
    if (!m_layer)
        return false;
    m_name = name;
    m_index = at - 1;
    mTutorEndAction_ = std::move(endCallBack);
    Change(std::make_shared<UI_TutorStart>());
    return true;
}

void UI_TutorManager::GoNextTutor()
{
    if (!IsTutoring())
        return;
    ++m_index;
    const auto& steps = UI_TutorData::Steps(m_name);
    const bool isOver = m_index >= int(steps.size());
    if (m_isSaved && isOver) {
        SaveUtils::SetBool(flagOf(m_name), true);
        SaveUtils::DeleteKey(stepKeyOf(m_name));
    } else if (m_isSaved)
        SaveUtils::SetInt(stepKeyOf(m_name), m_index);
    const auto next = isOver ? std::make_shared<UI_TutorEnd>() : UI_TutorData::MakeStep(steps[m_index]);
    next ? Change(next) : GoNextTutor();
}

void UI_TutorManager::Change(TutorStep step)
{
    curMergeClickPos = curMergeDragStartPos = curMergeDragEndPos = {};
    m_missing = m_seen = 0;
    const auto before = std::exchange(m_step, std::move(step));
    loop().atEndOfFrame([before] {}); // keeps the old step for this frame: it may be the caller
    if (before && m_layer)
        before->OnEndTutor(*m_layer);
    if (m_layer)
        m_layer->Show(m_step.get(), !m_step || (!IsWaiting() && !isMoving(m_step->WindowName())));
    if (const auto now = m_step)
        now->OnBeginTutor(*m_layer);
}

void UI_TutorManager::EndCurrentTutor()
{
    Change(nullptr);
    m_name.clear();
    if (const auto endAction = std::exchange(mTutorEndAction_, {}))
        guard("the end of a lesson", endAction);
    UISystem::Instance().TryShowWaitShowUI();
}

void UI_TutorManager::ForceEndTutor()
{
    if (IsTutoring())
        EndCurrentTutor();
}

void UI_TutorManager::CloseTutor()
{
    isTutorClose = true;
    ForceEndTutor();
}

static int lastStepOf(const QString& lesson) { return int(UI_TutorData::Steps(lesson).size()) - 1; }

// True: the player has seen what the step shows, and does something else. In the middle of a lesson there is more to
// come, and the step waits.
bool UI_TutorManager::IsPassedBy() const
{
    constexpr double untilSeen = 1;
    const double sinceTouch = stage().sinceTouch();
    const bool isInTheMiddle = m_index > 0 && m_index < lastStepOf(m_name);
    return !m_step->isDark && !isInTheMiddle && sinceTouch > 0 && sinceTouch < m_seen - untilSeen;
}

void UI_TutorManager::onLate(double)
{
    if (!m_step)
        return;
    const auto step = m_step;
    const QString window = step->WindowName();
    const bool isThere // if not, the lesson waits, and leaves the screen to the player
        = window.isEmpty() || (!UISystem::Instance().HasInShowingUI() && isInFront(window));
    if (isThere)
        step->OnTick();
    if (step != m_step || !m_layer)
        return;
    if (IsPassedBy()) { // even if a panel covers the lesson now
        m_index = lastStepOf(m_name);
        return GoNextTutor();
    }
    const auto lights = isThere ? step->Lights() : QList<TutorLight>();
    const bool isElsewhere = !step->isDark && m_missing > patience / 10; // the player has turned the page, say
    m_layer->Follow(isThere && !isElsewhere && !isMoving(window), lights);
    const bool isLeft = !isOpen(window) && !UISystem::Instance().HasInShowingUI();
    const bool isMissing = isLeft || (isThere && !window.isEmpty() && lights.isEmpty());
    m_missing = isMissing ? m_missing + loop().unscaledDt : 0;
    m_seen = lights.isEmpty() ? 0 : m_seen + loop().unscaledDt;
    if (m_missing > (isLeft ? patience / 10 : patience))
        isLeft || UI_TutorData::Steps(m_name).size() == 1 ? ForceEndTutor() : GoNextTutor();
}
