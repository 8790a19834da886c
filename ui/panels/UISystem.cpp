#include "ui/panels/UISystem.h"
#include "base/LanguageManager.h"
#include "engine/data/Catalogue.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/tutorial/UI_TutorManager.h"

UISystem& UISystem::Instance() { return service<UISystem>(); }

static void translate(QQuickItem* item)
{
    const auto sayAnew = [item](const char* part) {
        if (const QVariant text = item->property(part); text.typeId() == QMetaType::QString)
            item->setProperty(part, LanguageManager::Anew(text.toString()));
    };
    for (const char* part : { "title", "sub", "hint", "note", "whyNot" })
        sayAnew(part);
    if (item->inherits("UiField") || item->property("isByPlayer").toBool()) // players' own words aren't translated
        return;
    sayAnew("text");
    for (auto* child : item->childItems())
        translate(child);
}

void UISystem::onCreated()
{
    m_root = catalogue().make("GameCoreUI", stage().canvas);
    connect(Curtain(), &QQuickItem::visibleChanged, this, &UISystem::CheckFreeze);
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, [this] {
        ForgetKept();
        translate(m_root); // the settings can be opened over many panels, which then go on in the new language
    });
}

void UISystem::ForgetKept()
{
    for (const auto& panels : std::exchange(m_kept, {}))
        for (UIPanelBase* panel : panels)
            if (panel)
                destroyItem(panel);
    for (auto* panel : Open())
        panel->NeedCycle = false;
}

static UIShowLayer layerOf(const UIPanelBase* panel) { return panel->UIPanelData->layer; }

bool UISystem::IsNeverCovered(const UIPanelBase* panel)
{
    return IsScreen(layerOf(panel)) || layerOf(panel) == UIShowLayer::Loading || panel->staysInSight;
}

QQuickItem* UISystem::GetUIParent(UIShowLayer layer) const
{
    static const char* const names[]
        = { "", "MainMenuCanvas", "Normal", "Popup", "TopResource", "TopPopup", "Dialog", "Loading", "Top" };
    auto* parent = layer == UIShowLayer::None ? nullptr : findItem(m_root, names[int(layer)]);
    return parent ? parent : m_root.get();
}

void UISystem::AddResident(const QString& prefabName, UIPanelBase* panel) { m_residents[prefabName] = panel; }

QList<UIPanelBase*> UISystem::Open() const
{
    QList<UIPanelBase*> panels;
    for (const auto& panel : m_open)
        if (panel)
            panels.prepend(panel);
    return panels;
}

QList<UIPanelBase*> UISystem::Open(const QStringList& prefabNames) const
{
    auto panels = Open();
    panels.removeIf([&](auto* panel) { return !prefabNames.contains(panel->UIPanelData->UIPrefabName); });
    return panels;
}

bool UISystem::IsFirst(const QString& prefabName) const
{
    return Front() && Front()->UIPanelData->UIPrefabName == prefabName;
}

bool UISystem::IsBaseUI(const QString& prefabName) const
{
    const auto* panel = TryGetUIOnlyOpen(prefabName);
    return panel && IsScreen(layerOf(panel));
}

bool UISystem::IsBaseUIFirst() const { return Front() && IsScreen(layerOf(Front())); }

bool UISystem::IsOnlyShowMainMenuUI() const { return Open().size() == 1 && layerOf(Front()) == UIShowLayer::MainMenu; }

bool UISystem::HasInShowingUI() const { return !Shows().isEmpty(); }

bool UISystem::HasUIInShow() const { return HasInShowingUI() || (Front() && !IsOnlyShowMainMenuUI()); }

bool UISystem::HasUI() const { return HasUIInShow() || HasWaiting(); }

bool UISystem::IsNameOnly(const UIPanelDataBase& request)
{
    return typeid(request) == typeid(UIPanelDataBase) && !request.ShowStartCallBack && !request.ShowEndCallBack
        && !request.HideStartCallBack && !request.HideEndCallBack;
}

void UISystem::PressBack()
{
    auto* front = Front();
    if (front && front->m_state == UIPanelBase::Shown && !HasInShowingUI() && !Curtain()->isVisible())
        front->OnBackKey();
}

void UISystem::AddToWaitShowList(const UIRequest& request)
{
    if (!request || request->UIPrefabName.isEmpty())
        return;
    const auto isSame = [&](const auto& other) { return other->UIUniqueID() == request->UIUniqueID(); };
    const auto shows = Shows();
    if (m_waiting.isEmpty()
            ? std::any_of(shows.begin(), shows.end(), [&](auto& s) { return s->id == request->UIUniqueID(); })
            : isSame(m_waiting.first()))
        return;
    if (IsNameOnly(*request) && TryGetUIOnlyOpen(request->UIPrefabName)) // the player has opened it already
        return;
    m_waiting << request;
    TryShowWaitShowUI();
}

void UISystem::TryShowWaitShowUI()
{
    const auto* front = Front();
    const bool isFree = !front || (Open().size() == 1 && IsScreen(layerOf(front)) && !front->isUndisturbed);
    const auto isCalm = [&] { return stage().sinceTouch() > m_waiting.first()->pause; }; // the player isn't busy
    // While the awning is down, nobody would see the panel come.
    if (!m_waiting.isEmpty() && isFree && isCalm() && !Curtain()->isVisible() && !HasInShowingUI()
        && !UI_TutorManager::Instance().IsTutoring())
        ShowUI(m_waiting.takeFirst());
}

UIPanelBase* UISystem::GetOrCreateUI(const UIPanelDataBase& request)
{
    if (UIPanelBase* resident = m_residents.value(request.UIPrefabName))
        return resident;
    auto* parent = GetUIParent(request.layer);
    auto& kept = m_kept[request.UIPrefabName];
    kept.removeAll(nullptr);
    if (kept.isEmpty()) {
        auto* item = catalogue().make(request.UIPrefabName, parent);
        auto* panel = qobject_cast<UIPanelBase*>(item);
        if (item && !panel) {
            qWarning("'%s' is no panel", qPrintable(request.UIPrefabName));
            destroyItem(item);
        } else if (panel)
            panel->setObjectName(request.UIPrefabName);
        return panel;
    }
    UIPanelBase* panel = kept.takeFirst();
    panel->setParentItem(parent);
    if (auto* front = parent->childItems().last(); front != panel)
        panel->stackAfter(front);
    return panel;
}

void UISystem::CycleOrDestoryUI(UIPanelBase* panel)
{
    panel->setVisible(false);
    if (m_residents.value(panel->UIPanelData->UIPrefabName) == panel)
        return;
    if (panel->NeedCycle)
        m_kept[panel->UIPanelData->UIPrefabName] << panel;
    else
        destroyItem(panel);
}

void UISystem::ReplaceFront(const UIPanelBase* by)
{
    auto* front = Front();
    if (front && !IsNeverCovered(front) && front->uiType != UIPanelBase::BASE && by->uiType != UIPanelBase::Tip
        && !by->isDetour)
        HideUI(front);
}

bool UISystem::Arrange()
{
    const auto shows = Shows();
    const bool comes = std::any_of(shows.begin(), shows.end(), [](auto& show) { return show->covers; });
    bool isCovered = comes, leaves = false;
    for (auto* panel : Open()) {
        if (panel->m_state == UIPanelBase::Going)
            continue;
        if (panel->m_state == UIPanelBase::Shown && !IsNeverCovered(panel)) {
            if (panel->m_isCovered != isCovered) {
                leaves |= isCovered;
                panel->SetCovered(isCovered);
            }
            // Until the new panel is there, the covered one keeps touches from what is below.
            panel->setEnabled(!isCovered || comes);
        }
        isCovered |= panel->m_coversOthers;
    }
    FadeMasks();
    return leaves;
}

void UISystem::FadeMasks() // one panel's dark at a time, or the screen would go black
{
    bool isBehind = false; // a panel that still comes brings its own dark: until then the last one stays
    m_isMaskToCome = false;
    for (auto* panel : Open()) {
        const bool isGoing = panel->m_state == UIPanelBase::Going;
        const bool isLit = !isGoing && (!isBehind || !panel->AutoChangeMaskAlphaWhenCovered);
        if (isLit && panel->IsMaskToCome()) {
            m_isMaskToCome = true;
            continue;
        }
        panel->SetMaskGroupAlpha(isLit, true);
        isBehind |= !isGoing && (panel->m_coversOthers || (isLit && panel->maskGroup));
    }
}

// While a panel moves, it is drawn as a single picture, and so is the screen behind it: then even a weak phone keeps up.
// To make such a picture takes long, so a frame makes one at most. The screen's is made when a finger is about to close the
// panel, before the panel moves.
void UISystem::onLate(double)
{
    if (m_open.removeAll(nullptr)) // a panel was destroyed without HideUI()
        Settle();
    if (m_isMaskToCome)
        FadeMasks();
    TryShowWaitShowUI();
    bool moves = false;
    QList<UIPanelBase*> still; // the one at the back first
    for (auto* panel : Open()) {
        const bool isMoving = panel->m_movesUntil > loop().unscaledTime;
        if (isMoving || (moves && IsNeverCovered(panel)))
            still.prepend(panel);
        else
            panel->SetStill(false);
        moves |= isMoving || panel->IsAboutToClose();
    }
    std::ranges::any_of(still, [](auto* panel) { return panel->SetStill(true); });
    if (moves)
        loop().restIdleMotions();
}
