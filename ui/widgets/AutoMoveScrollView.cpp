#include "ui/widgets/AutoMoveScrollView.h"
#include "ui/widgets/ToggleView.h"

REGISTER(AutoMoveScrollView)

constexpr double moveTime = .66; // then it is within a hundredth

AutoMoveScrollView::AutoMoveScrollView()
{
    connect(this, &AutoMoveScrollView::resized, this, &AutoMoveScrollView::Arrange);
}

void AutoMoveScrollView::Arrange()
{
    if (!item())
        return;
    SetLength(m_countPage * Span());
    if (toggleList) {
        toggleList->SetPageCount(m_countPage);
        toggleList->Choose(m_currentPage - 1);
        toggleList->onChange = [this](int mark) { MoveTo(mark + 1); };
    }
    PutAt((m_currentPage - 1) * Span());
}

static QEasingCurve Spring() // one that never swings over, with a smoothing time of 0.2 s
{
    QEasingCurve curve;
    curve.setCustomType([](qreal share) -> qreal {
        const auto way = [](double time) { return 1 - (1 + time) * std::exp(-time); };
        constexpr double end = moveTime * 2 / .2;
        return way(share * end) / way(end);
    });
    return curve;
}

void AutoMoveScrollView::MoveTo(int page)
{
    m_currentPage = std::clamp(page, 1, std::max(1, m_countPage));
    m_currentTime = 0;
    GlideTo((m_currentPage - 1) * Span(), moveTime, Spring());
    if (toggleList)
        toggleList->Choose(m_currentPage - 1);
}

void AutoMoveScrollView::Turn(bool back)
{
    const int end = back ? m_startPage : m_endPage ? m_endPage : m_countPage;
    const bool isBeyond = back ? m_currentPage < end : m_currentPage > end;
    MoveTo(isBeyond ? end : m_currentPage + (back ? -1 : 1));
    if (m_currentPage == end)
        m_isMoved = !back;
}

void AutoMoveScrollView::LetGo(double dragged)
{
    if (std::abs(dragged) > .01 * (m_countPage - 1) * Span())
        Turn(dragged < 0);
    else
        MoveTo(m_currentPage);
}

void AutoMoveScrollView::onTick(double dt)
{
    if (!m_autoPlay || IsDragged())
        return;
    m_currentTime += dt;
    if (m_currentTime > m_intervalTime)
        Turn(m_isMoved);
}
