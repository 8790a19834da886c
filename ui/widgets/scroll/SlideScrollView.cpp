#include "ui/widgets/scroll/SlideScrollView.h"
#include "engine/run/Loop.h"

REGISTER(SlideScrollView)

SlideScrollView::SlideScrollView() { connect(this, &SlideScrollView::resized, this, &SlideScrollView::Arrange); }

void SlideScrollView::SetTotalItemNum(int pages)
{
    if (pages != std::exchange(m_pages, pages))
        emit resized();
}

void SlideScrollView::Arrange()
{
    if (!item())
        return;
    SetLength((m_pages - 1) * Step() + Span());
    if (boxGroup) {
        boxGroup->SetPageCount(m_pages);
        boxGroup->onChange = [this](int mark) { SetPage(mark + 1, true); };
    }
    SetPage(std::clamp(m_index, 1, std::max(1, m_pages)));
}

void SlideScrollView::SetPage(int page, bool ismoving)
{
    if (page < 1 || page > m_pages)
        return PutAt(0);
    if (page != m_index)
        OnChangePage(page);
    m_index = page;
    if (boxGroup)
        boxGroup->Choose(page - 1);
    const double place = (page - 1) * Step();
    ismoving ? GlideTo(place, m_seconds, m_ease) : PutAt(place);
}

void SlideScrollView::MoveLeft()
{
    if (m_index < m_pages)
        SetPage(m_index + 1, true);
}

void SlideScrollView::MoveRight()
{
    if (m_index > 1)
        SetPage(m_index - 1, true);
}

void SlideScrollView::onTick(double)
{
    if (IsDragged() || IsGliding())
        loop().restIdleMotions(); // while pages move, nothing else does
}

void SlideScrollView::LetGo(double from, double to)
{
    constexpr double quick = .25;
    const bool turns = std::abs(to - from) > m_leastDrag * Step() || DragTime() < quick;
    const int side = (to > from) - (to < from);
    SetPage(std::clamp(m_index + turns * side, 1, std::max(1, m_pages)), true);
}
