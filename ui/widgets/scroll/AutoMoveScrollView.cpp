#include "ui/widgets/scroll/AutoMoveScrollView.h"

REGISTER(AutoMoveScrollView)

constexpr double moveTime = .66; // seconds; then the page is nearly in its place

static QEasingCurve Spring() // a spring that never swings over, with a smoothing time of 0.2 s
{
    QEasingCurve curve;
    curve.setCustomType([](qreal share) -> qreal {
        const auto way = [](double time) { return 1 - (1 + time) * std::exp(-time); };
        constexpr double end = moveTime * 2 / .2;
        return way(share * end) / way(end);
    });
    return curve;
}

AutoMoveScrollView::AutoMoveScrollView()
{
    m_seconds = moveTime;
    m_ease = Spring();
    OnChangePage.listen(this, [this](int) { m_currentTime = 0; });
}

void AutoMoveScrollView::MoveTo(int page) { SetPage(std::clamp(page, 1, std::max(1, totalItemNum())), true); }

void AutoMoveScrollView::Turn(bool back)
{
    const int end = back ? m_startPage : m_endPage ? m_endPage : totalItemNum();
    const bool isBeyond = back ? CurrenIndex() < end : CurrenIndex() > end;
    MoveTo(isBeyond ? end : CurrenIndex() + (back ? -1 : 1));
    if (CurrenIndex() == end)
        m_isMoved = !back;
}

void AutoMoveScrollView::LetGo(double from, double to)
{
    if (std::abs(to - from) > .01 * (totalItemNum() - 1) * Step())
        Turn(to < from);
    else
        MoveTo(CurrenIndex()); // a finger that only trembled
}

void AutoMoveScrollView::onTick(double dt)
{
    m_currentTime = m_autoPlay && !IsHeld() ? m_currentTime + dt : 0;
    if (m_currentTime <= m_intervalTime)
        return;
    m_currentTime = 0;
    Turn(m_isMoved);
}
