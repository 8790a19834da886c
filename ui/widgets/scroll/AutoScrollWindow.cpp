#include "ui/widgets/scroll/AutoScrollWindow.h"
#include "engine/scene/Scene.h"

REGISTER(AutoScrollWindow)

AutoScrollWindow::AutoScrollWindow()
{
    connect(this, &AutoScrollWindow::resized, this, &AutoScrollWindow::resizeChildren);
}

void AutoScrollWindow::onCreated()
{
    constexpr double endless = 1e6; // room in both directions; every move begins in the first round again
    item()->setProperty(m_vertical ? "topMargin" : "leftMargin", endless);
    SetLength(endless);
    connect(item(), m_vertical ? SIGNAL(contentYChanged()) : SIGNAL(contentXChanged()), this, SLOT(PlaceCells()));
    Pager::onCreated();
}

int AutoScrollWindow::CurrentIndex() const
{
    const int count = std::max(1, CellCount());
    return (m_at % count + count) % count;
}

void AutoScrollWindow::resizeChildren()
{
    if (!item())
        return;
    const auto cells = Cells();
    for (auto* cell : cells)
        cell->setSize(m_cellSize);
    m_isLonger = Step() * cells.size() - m_spacing > Span();
    m_at = m_isLonger ? CurrentIndex() : 0;
    item()->setProperty("interactive", m_drag && m_isLonger);
    PutAt(m_at * Step());
    PlaceCells();
}

// Each cell stands where it is nearest to what the player sees, so there is always a next one.
void AutoScrollWindow::PlaceCells()
{
    const auto cells = Cells();
    const double round = Step() * cells.size(), shown = m_isLonger ? CellLength() : round - m_spacing;
    for (qsizetype i = 0; i < cells.size(); ++i) {
        const double home = i * Step(), rounds = m_isLonger ? std::round((Place() - home) / round) : 0;
        const double place = home + rounds * round + (Span() - shown) / 2;
        m_vertical ? cells[i]->setY(place) : cells[i]->setX(place);
        if (onPlaced)
            onPlaced(cells[i], (place - Place() - (Span() - CellLength()) / 2) / Step());
    }
}

void AutoScrollWindow::GoTo(int at)
{
    const int before = CurrentIndex(), count = CellCount(), rounds = at / count;
    PutAt(Place() - rounds * count * Step());
    m_at = at - rounds * count;
    m_stood = 0;
    GlideTo(m_at * Step(), m_tweenStepCount / 60., m_easing);
    if (CurrentIndex() != before)
        OnIndexChange(CurrentIndex());
}

void AutoScrollWindow::MoveToIndex(int ind)
{
    if (m_isLonger && ind != CurrentIndex())
        GoTo(m_at + ind - CurrentIndex());
}

void AutoScrollWindow::LetGo(double from, double to) // a fifth of a step is enough to go on
{
    const double at = to / Step();
    if (m_isLonger) // if not, cells were removed under the finger
        GoTo(to > from ? std::floor(at - .2) + 1 : std::ceil(at + .2) - 1);
}

void AutoScrollWindow::onTick(double dt)
{
    if (!m_autoLoop || !m_isLonger || IsGliding())
        return;
    m_stood = IsHeld() ? 0 : m_stood + dt;
    if (m_stood > m_loopSpace)
        GoTo(m_at + m_loopDir);
}

void AutoScrollWindow::AddChild(QQuickItem* cell)
{
    cell->setParentItem(Content());
    resizeChildren();
}

void AutoScrollWindow::Clear()
{
    for (auto* cell : Cells())
        destroyItem(cell);
    m_at = 0;
    resizeChildren();
}
