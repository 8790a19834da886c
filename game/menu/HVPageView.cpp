#include "game/menu/HVPageView.h"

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
    Pager::onCreated();
    single<Current>().view = this;
    tabbar->onChange = [this](int page) { SetCurrentPage(page); };
}

void HVPageView::onDestroyed() { single<Current>().view = nullptr; }

void HVPageView::Arrange()
{
    SetLength(Span() * PageCount());
    for (int i = 0; i < PageCount(); ++i) {
        m_items[i]->setSize(item()->size());
        m_items[i]->setX(i * Span());
    }
    PutAt(m_page * Span());
    tabbar->Choose(m_page);
}

void HVPageView::SetCurrentPage(int page, bool isGliding)
{
    const int before = std::exchange(m_page, std::clamp(page, 0, PageCount() - 1));
    if (m_page != before) {
        tabbar->Choose(m_page);
        OnPageEnterEvent(m_page);
        OnPageExitEvent(before);
    }
    isGliding ? GlideTo(m_page * Span(), .28, QEasingCurve::OutCubic) : PutAt(m_page * Span());
}

void HVPageView::LetGo(double from, double to)
{
    const double way = to - from;
    SetCurrentPage(m_page + (std::abs(way) > Span() / 10 ? (way > 0 ? 1 : -1) : 0));
}
