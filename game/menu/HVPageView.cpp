#include "game/menu/HVPageView.h"
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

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
    connect(item(), &QQuickItem::heightChanged, this, &HVPageView::Arrange); // the pages take the view's height
    tabbar->onChange = [this](int page) { Turn(page); };
}

void HVPageView::onEnabled() { single<Current>().view = this; }

void HVPageView::Arrange()
{
    TakeFingerOff();
    SetLength(Span() * PageCount());
    for (auto* page : m_items)
        page->setSize(item()->size());
    ComeToRest();
    tabbar->Choose(m_page);
}

void HVPageView::ComeToRest()
{
    for (int i = 0; i < PageCount(); ++i)
        m_items[i]->setX(i * Span());
    PutAt(m_before = m_page * Span());
    ShowPages();
}

void HVPageView::ShowPages()
{
    for (auto* page : m_items)
        page->setVisible(IsInSight(page));
    if (IsDragged())
        tabbar->Lean(Place() / Span());
}

bool HVPageView::IsInSight(const QQuickItem* page) const { return std::abs(page->x() - Place()) < Span() - .5; }

int HVPageView::PageNear(double place) const
{
    const auto isNearer
        = [=](auto* one, auto* other) { return std::abs(one->x() - place) < std::abs(other->x() - place); };
    return std::min_element(m_items.begin(), m_items.end(), isNearer) - m_items.begin();
}

// However far the next page is, none of those between is seen: the pages in sight take the places beside the next one,
// and the view moves with them, so that nothing jumps on the screen.
void HVPageView::SetOut(int page)
{
    auto* next = m_items[page];
    QList<QQuickItem*> seen, others;
    for (auto* item : m_items)
        if (IsInSight(item))
            seen << item;
        else if (item != next)
            others << item;
    std::ranges::sort(seen, {}, &QQuickItem::x);
    const int there = seen.indexOf(next), count = seen.size();
    const int first = there >= 0 ? page - there : page > PageNear(Place()) ? page - count : page + 1;

    const double shift = first * Span() - seen.first()->x();
    PutAt(m_before = Place() + shift);
    for (auto* item : seen)
        item->setX(item->x() + shift);
    next->setX(page * Span());
    for (int place = 0; !others.isEmpty(); ++place)
        if (place != page && (place < first || place >= first + count))
            others.takeFirst()->setX(place * Span());
    ShowPages();
    next->setVisible(true); // the new page glides in with the next frame
}

void HVPageView::SetCurrentPage(int page, bool isGliding)
{
    page = std::clamp(page, 0, PageCount() - 1);
    const int before = std::exchange(m_page, page);
    TakeFingerOff();
    tabbar->Choose(page);
    if (isGliding && isActive())
        SetOut(page);
    else
        ComeToRest();
    if (page == before)
        return;
    OnPageEnterEvent(page);
    OnPageExitEvent(before);
}

void HVPageView::onTick(double)
{
    const double place = Place(), rest = m_page * Span();
    m_speed = std::lerp(m_speed, (place - std::exchange(m_before, place)) / std::max(.001, loop().unscaledDt), .5);
    if (IsDragged() && (UISystem::Instance().HasUIInShow() || UI_TutorManager::Instance().IsBinding()))
        TakeFingerOff();
    if (IsDragged() || IsGliding() || std::abs(place - rest) > .5) {
        if (!IsDragged() && stage().isFingerOn(item()))
            PutAt(place); // the pages wait for the finger to leave: one that is hidden would lose it
        else if (!IsDragged() && !IsGliding())
            GlideTo(rest, .28, QEasingCurve::OutCubic);
        loop().restIdleMotions(); // while pages turn, the frames are theirs alone
        for (int i = 0; i < PageCount(); ++i)
            PageAt(i)->SwallowTaps(.1);
        m_turns = true;
    } else if (std::exchange(m_turns, false) || place != rest)
        ComeToRest();
}

void HVPageView::LetGo(double from, double to)
{
    constexpr double flick = 900; // canvas units a second
    const double way = to - from, away = to - m_page * Span();
    const bool isFlick = std::abs(way) >= Span() || (std::abs(m_speed) > flick && m_speed * way > 0);
    const bool isFar = std::abs(away) > Span() / 3 && away * way > 0; // a third of the way, and not back again
    Turn(isFlick || isFar ? PageNear((m_page + (way > 0 ? 1 : -1)) * Span()) : m_page);
}

void HVPageView::Turn(int page)
{
    if (page != m_page)
        AudioManager::PlayEffect(&AudioClipSO::moveHomePage);
    SetCurrentPage(page);
}
