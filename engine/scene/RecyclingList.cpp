#include "engine/scene/RecyclingList.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/wiring/Guard.h"
#include <QScopedValueRollback>

REGISTER(RecyclingList)

constexpr double spare = 100; // cells stand ready this far outside the view

void RecyclingList::onCreated()
{
    connect(view, m_sideways ? SIGNAL(contentXChanged()) : SIGNAL(contentYChanged()), this, SLOT(lay()));
    connect(view, m_sideways ? SIGNAL(widthChanged()) : SIGNAL(heightChanged()), this, SLOT(lay()));
    connect(view, SIGNAL(dragStarted()), this, SLOT(catchJump()));
}

double RecyclingList::position() const { return view->property(m_sideways ? "contentX" : "contentY").toDouble(); }
double RecyclingList::span() const { return m_sideways ? view->width() : view->height(); }
double RecyclingList::end() const { return std::max(0., length() - span()); }

int RecyclingList::rowAt(double position) const
{
    const auto next = std::upper_bound(m_starts.begin(), m_starts.end() - 1, position);
    return std::max<int>(0, next - m_starts.begin() - 1);
}

QQuickItem* RecyclingList::content() const { return view->property("contentItem").value<QQuickItem*>(); }

// Null: the cell was destroyed. That takes it out of the list at once, but frees it only at the end of the frame.
QQuickItem* RecyclingList::alive(const QPointer<QQuickItem>& cell) const
{
    return cell && cell->parentItem() == content() ? cell.data() : nullptr;
}

QQuickItem* RecyclingList::cellOf(int row) const
{
    const auto found = m_cells.find(row);
    return found == m_cells.end() ? nullptr : alive(found->second);
}

void RecyclingList::measure()
{
    const int rows = count ? count() : 0;
    m_starts.assign(1, m_head);
    for (int row = 0; row < rows; ++row)
        m_starts.push_back(m_starts.back() + sizeAt(row));
}

void RecyclingList::moveTo(double position)
{
    view->setProperty(m_sideways ? "contentWidth" : "contentHeight", length());
    position = std::clamp(position, 0., end());
    if (position == this->position())
        return;
    QMetaObject::invokeMethod(view, "cancelFlick");
    view->setProperty(m_sideways ? "contentX" : "contentY", position);
}

void RecyclingList::park(QQuickItem* cell)
{
    if (!cell)
        return;
    cell->setVisible(false);
    m_parked.push_back(cell);
}

QQuickItem* RecyclingList::takeCell()
{
    while (!m_parked.empty()) {
        auto* parked = alive(m_parked.back());
        m_parked.pop_back();
        if (parked)
            return parked;
    }
    return instantiate(*cell, content());
}

void RecyclingList::fill(QQuickItem* cell, int row)
{
    guard("bind", [&] {
        if (row < count()) // filling another cell may have taken the row away
            bind(cell, row);
    });
}

void RecyclingList::lay()
{
    if (m_laying)
        return loop().after(0, this, [this] { lay(); });
    const QScopedValueRollback laying(m_laying, true);
    const int first = rowAt(position() - spare), last = m_starts.size() > 1 ? rowAt(position() + span() + spare) : -1;
    std::erase_if(m_cells, [&](const auto& entry) {
        const bool leaves = entry.first < first || entry.first > last;
        if (leaves)
            park(entry.second);
        return leaves || !entry.second;
    });

    for (int row = first; row <= last; ++row) {
        auto* known = cellOf(row);
        auto* cell = known ? known : takeCell();
        if (!cell)
            return;
        m_cells[row] = cell;
        const double start = m_starts[row], size = m_starts[row + 1] - start;
        m_sideways ? cell->setX(start) : cell->setY(start);
        m_sideways ? cell->setWidth(size) : cell->setHeight(size);
        if (known)
            continue;
        fill(cell, row);
        cell->setVisible(true);
    }
}

void RecyclingList::reload(double factor)
{
    if (m_laying)
        return loop().after(0, this, [=, this] { reload(factor); });
    stopJump();
    shiftCells(0, -int(m_starts.size()));
    measure();
    moveTo(factor * end());
    lay();
}

void RecyclingList::refresh()
{
    const QScopedValueRollback laying(m_laying, true);
    for (const auto& [row, cell] : std::map(m_cells))
        if (cell)
            fill(cell, row);
}

void RecyclingList::shiftCells(int row, int by) // cells follow their rows; those of rows that are gone are parked
{
    const QScopedValueRollback laying(m_laying, true); // a cell that a finger held may change the rows as it goes
    for (const auto& [at, cell] : std::exchange(m_cells, {}))
        if (at < row)
            m_cells[at] = cell;
        else if (at + by >= row)
            m_cells[at + by] = cell;
        else
            park(cell);
}

void RecyclingList::changed(int row)
{
    if (m_laying)
        return loop().after(0, this, [=, this] { changed(row); });
    const size_t rows = m_starts.size();
    const double place = position(), before = length();
    const bool above = place > m_head && row <= rowAt(place), atEnd = row > 0 && place >= end() - 1;
    measure();
    shiftCells(row, int(m_starts.size()) - int(rows));
    moveTo(above ? place + length() - before : atEnd ? end() : place);
    lay();
    refresh(); // a cell that stayed may have another number now
}

double RecyclingList::placeOf(int row) const
{
    return std::min(m_starts[std::clamp<int>(row, 0, m_starts.size() - 1)], end());
}

void RecyclingList::jump(int row, double seconds, QEasingCurve ease)
{
    stopJump();
    if (seconds <= 0)
        return moveTo(placeOf(row));
    const auto glide = [=, this, from = position()](double share) {
        m_jumped = from + (placeOf(row) - from) * share;
        moveTo(m_jumped);
    };
    m_jump = tw::play(tw::value(seconds, glide, ease), view);
}

bool RecyclingList::seek(const std::function<bool(int row)>& isOne, double seconds, double covered)
{
    const double top = position() - 1, foot = position() + span() - covered + 1;
    int first = -1;
    for (int row = int(m_starts.size()) - 2; row >= 0; --row) {
        if (!isOne(row))
            continue;
        if (m_starts[row] > top && m_starts[row + 1] < foot)
            return false;
        first = row;
    }
    // Nothing to find, the player moves the list, or the row can't be seen any better.
    if (first < 0 || view->property("moving").toBool() || std::abs(placeOf(first) - position()) < 1)
        return false;
    jump(first, seconds, QEasingCurve::InOutCubic);
    return true;
}

void RecyclingList::stopJump()
{
    if (m_jump)
        m_jump->kill();
}

void RecyclingList::catchJump() // without this, the Flickable would go back to where the finger came down
{
    if (!m_jump || !m_jump->isAlive())
        return;
    stopJump();
    moveTo(m_jumped);
}
