/*
 * Opens a request at once, lets it wait in m_scheduled or drops it; a closed view goes to m_cached
 * for reuse or to m_closed to be destroyed. Opening and closing both call RefreshVisible, which
 * works out what is seen. The line moves on after Close, at the end of a pause or when a view
 * can't be made, and only while no view is open.
 */
#include "ui/panels/AUILayer.h"
#include "engine/data/Catalogue.h"
#include "engine/scene/Scene.h"
#include "ui/panels/UIService.h"

namespace Quelto::UI2 {

REGISTER(AUILayer)
REGISTER(AUIView)

void AUILayer::onCreated() { UIService::Instance().Register(this); }

QList<AUIView*> AUILayer::GetVisibleViews() const
{
    QList<AUIView*> views;
    for (const auto& view : m_open)
        if (view)
            views << view;
    return views;
}

// While A is open, an Enqueue request for B waits, but a Foreground one opens in front of A.
void AUILayer::Open(const UIDataBase& request)
{
    const auto views = GetVisibleViews();
    const bool isOpen = std::any_of(views.begin(), views.end(), [&](auto* view) { return view->data == request; });
    const bool isHeld = m_isPaused && request.obeyAllocation;
    // Equality looks at ScreenId() alone, so a newer request can change the options of the waiting
    // one and still keep its place in line.
    const auto same = m_scheduled.indexOf(request);
    if (!isHeld && request.Prio == UIPriority::Foreground) {
        m_scheduled.removeAll(request);
        if (!isOpen)
            OpenView(request);
    } else if (same >= 0)
        m_scheduled[same] = request;
    else if (!isHeld && views.isEmpty())
        OpenView(request);
    else if (isHeld || !isOpen)
        m_scheduled << request;
}

AUIView* AUILayer::GetView(const UIDataBase& request)
{
    for (const auto& kept : m_cached)
        if (kept && kept->data.AssetId == request.AssetId) {
            // Taken first, because `kept` refers to the entry that removeOne deletes.
            auto* view = kept.get();
            m_cached.removeOne(view);
            view->data = request;
            return view;
        }
    auto* item = catalogue().make(request.AssetId, this);
    auto* view = qobject_cast<AUIView*>(item);
    if (view) {
        view->data = request;
        view->setVisible(false);
        view->Load();
    } else if (item) {
        qWarning("'%s' is no view", qPrintable(request.AssetId));
        destroyItem(item);
    }
    return view;
}

void AUILayer::OpenView(const UIDataBase& request)
{
    auto* view = GetView(request);
    if (!view) // a view that can't be made must not hold up the next one
        return OpenScheduled();
    m_open << view;
    RefreshVisible();
    view->Show();
    UIService::Instance().OnShowUIEvent(type, view);
}

void AUILayer::Close(const UIDataBase& request)
{
    m_scheduled.removeAll(request);
    for (auto* view : GetVisibleViews())
        if (view->data == request) {
            CloseView(view);
            return OpenScheduled();
        }
}

void AUILayer::CloseView(AUIView* view)
{
    m_open.removeOne(view);
    view->Hide();
    // The view has left m_open, so RefreshVisible won't reach it any more.
    view->setVisible(view->isSeen = false);
    (view->caching ? m_cached : m_closed) << view;
    UIService::Instance().OnHideUIEvent(type, view);
    RefreshVisible();
}

void AUILayer::Clear()
{
    m_scheduled.clear();
    // The list is a copy, so CloseView may shorten m_open meanwhile.
    for (auto* view : GetVisibleViews())
        CloseView(view);
}

void AUILayer::OpenScheduled()
{
    // A request that fails is out of the line already, so the calls back from OpenView come to an
    // end.
    if (GetVisibleViews().isEmpty() && !m_scheduled.isEmpty())
        OpenView(m_scheduled.takeFirst());
}

void AUILayer::SetPauseEnterScheduled(bool pause)
{
    m_isPaused = pause;
    if (!pause)
        OpenScheduled();
}

void AUILayer::onTick(double)
{
    if (m_closed.isEmpty())
        return;
    if (auto* view = m_closed.takeFirst().get()) { // one a frame: it may be a large one
        view->Unload();
        destroyItem(view);
    }
}

void AUILayer::RefreshVisible()
{
    auto views = GetVisibleViews();
    // Kept views are children as well, so the last child needn't be the front view.
    if (!views.isEmpty() && views.last() != childItems().last())
        views.last()->stackAfter(childItems().last());
    bool isCovered = false;
    QList<AUIView*> changed;
    // From front to back: with Attach, Stand, Exclude, Attach in m_open, the last two are seen,
    // Stand stays and the first is hidden.
    for (auto i = views.rbegin(); i != views.rend(); ++i) {
        auto* view = *i;
        const auto kind = view->data.VisibleType;
        const bool isSeen = !isCovered || kind == UIVisibleType::Stand;
        if (isSeen != std::exchange(view->isSeen, isSeen))
            changed.prepend(view);
        view->setVisible(isSeen);
        isCovered = isCovered || kind == UIVisibleType::Exclude;
    }
    // Told after the loop, so listeners find isSeen settled for all open views.
    for (auto* view : changed)
        UIService::Instance().OnVisibleUIEvent(type, view);
}

}
