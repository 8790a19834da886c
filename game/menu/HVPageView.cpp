#include "game/menu/HVPageView.h"
#include "base/AudioManager.h"
#include "engine/Loop.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(HVPageView)

namespace {
struct Current {
    QPointer<HVPageView> view;
};
}

void HVPageView::SkipToPage(int page)
{
    if (auto* view = single<Current>().view.get())
        view->SetCurrentPage(page);
}

void HVPageView::onCreated()
{
    connect(item(), SIGNAL(contentXChanged()), this, SLOT(ShowPages()));
    Pager::onCreated();
    connect(item(), &QQuickItem::heightChanged, this, &HVPageView::Arrange); // the pages are as high as it is
    tabbar->onChange = [this](int page) { SetCurrentPage(page); };
}

void HVPageView::onEnabled() { single<Current>().view = this; }

void HVPageView::Arrange()
{
    TakeFingerOff();
    SetLength(Span() * PageCount());
    for (auto* page : m_items)
        page->setSize(item()->size());
    PutInOrder();
    PutAt(m_page * Span());
    ShowPages();
    tabbar->Choose(m_page);
}

void HVPageView::PutInOrder()
{
    for (int i = 0; i < PageCount(); ++i)
        m_items[i]->setX(i * Span());
}

// What comes in beside the page that the player leaves is a picture: two of them cost no more than one.
void HVPageView::ShowPages()
{
    const double place = Place();
    for (auto* page : m_items) {
        const bool isSeen = std::abs(page->x() - place) < Span() - .5;
        if (isSeen && !page->isVisible())
            ShowAsPicture(page);
        page->setVisible(isSeen);
    }
    if (IsDragged())
        tabbar->Lean(place / Span());
}

void HVPageView::ShowAsPicture(QQuickItem* page)
{
    page->setVisible(true);
    motion::asPicture(page, true);
    m_turns = true;
}

// Whoever goes far sees no page but those two: the one that he leaves takes the place beside the other.
void HVPageView::BringNear(int page)
{
    PutInOrder();
    const int seen = std::clamp(qRound(Place() / Span()), 0, PageCount() - 1);
    const int beside = page + (seen < page ? -1 : 1);
    if (std::abs(page - seen) < 2)
        return;
    m_items[seen]->setX(beside * Span());
    m_items[beside]->setX(seen * Span());
    PutAt(Place() + (beside - seen) * Span());
}

void HVPageView::SetCurrentPage(int page, bool isGliding)
{
    page = std::clamp(page, 0, PageCount() - 1);
    const int before = std::exchange(m_page, page);
    TakeFingerOff();
    tabbar->Choose(page);
    if (!isGliding || !isActive())
        PutAt(page * Span());
    else {
        BringNear(page);
        if (!m_items[page]->isVisible()) // it glides in with the next frame
            ShowAsPicture(m_items[page]);
    }
    if (page == before)
        return;
    OnPageEnterEvent(page);
    OnPageExitEvent(before);
}

void HVPageView::onTick(double)
{
    const double place = Place(), rest = m_page * Span();
    m_speed = std::lerp(m_speed, (place - std::exchange(m_before, place)) / std::max(.001, loop().unscaledDt), .5);
    if (UISystem::Instance().HasUIInShow() || UI_TutorManager::Instance().IsTutoring())
        TakeFingerOff();
    if (IsDragged() || IsGliding() || std::abs(place - rest) > .5) {
        if (!IsDragged() && !IsGliding())
            GlideTo(rest, .28, QEasingCurve::OutCubic);
        loop().restIdleMotions();
        for (int i = 0; i < PageCount(); ++i)
            PageAt(i)->SwallowTaps(.1);
        m_turns = true;
    } else if (std::exchange(m_turns, false)) {
        PutInOrder();
        PutAt(rest);
        for (auto* page : m_items)
            motion::asPicture(page, false);
    }
}

void HVPageView::LetGo(double from, double to)
{
    constexpr double flick = 900; // canvas units a second
    const double way = to - from, away = to - m_page * Span();
    const bool isFlick = std::abs(way) >= Span() || (std::abs(m_speed) > flick && m_speed * way > 0);
    const int turn = isFlick ? (way > 0 ? 1 : -1) : std::abs(away) > Span() / 3 ? (away > 0 ? 1 : -1) : 0;
    const int before = m_page;
    SetCurrentPage(m_page + turn);
    if (m_page != before)
        AudioManager::PlayEffect(&AudioClipSO::moveHomePage);
}
