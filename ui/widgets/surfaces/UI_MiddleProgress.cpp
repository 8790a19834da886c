#include "ui/widgets/surfaces/UI_MiddleProgress.h"
#include "engine/drawing/Burst.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"

REGISTER(UI_MiddleProgress)

static QQuickItem* part(QQuickItem* cell, const char* name) { return cell ? findItem(cell, name) : nullptr; }

void UI_MiddleProgress::Init(const QStringList& cellList)
{
    for (const auto& cell : std::exchange(m_cells, {}))
        destroyItem(cell);
    setHeight(valueOffset + f_cellTop + f_cellBottom + f_cellH * cellList.size());
    for (const auto& label : cellList) {
        auto* cell = instantiate(*go_lvcell, trans_cellList);
        m_cells << cell;
        cell->setY(f_cellTop + f_cellH * m_cells.size());
        part(cell, "Lock")->setProperty("text", label);
        part(cell, "Unlock")->setProperty("text", label);
    }
    SetData(0);
}

void UI_MiddleProgress::SetUpDataAction(std::function<void(int)> refreshItemCB)
{
    m_refreshItemCB = std::move(refreshItemCB);
}

double UI_MiddleProgress::GetProgressValue(int index) const
{
    if (index >= m_cells.size())
        return 1;
    return (index < 1 ? valueZero : valueOffset + f_cellTop + f_cellH * index) / height();
}

void UI_MiddleProgress::Show(double value)
{
    m_value = value;
    emit valueChanged();
}

void UI_MiddleProgress::SetData(int curindex)
{
    if (m_cells.isEmpty())
        return;
    for (int i = 0; i < m_cells.size(); ++i) {
        part(m_cells[i], "Lock")->setVisible(i >= curindex);
        part(m_cells[i], "Unlock")->setVisible(i < curindex);
    }
    Show(GetProgressValue(curindex));
}

static void Open(QQuickItem* cell)
{
    auto *lock = part(cell, "Lock"), *unlock = part(cell, "Unlock");
    lock->setVisible(false);
    unlock->setScale(0);
    unlock->setVisible(true);
    if (auto* sparks = qobject_cast<Burst*>(part(cell, "Eff/Eff1")))
        sparks->play(8);
}

void UI_MiddleProgress::ShowAinm(int before, int after, std::function<void()> start, std::function<void()> end)
{
    if (m_cells.isEmpty())
        return;
    SetData(before);
    const auto fill
        = [this, from = m_value, to = GetProgressValue(after)](double share) { Show(from + (to - from) * share); };
    const auto story = tw::sequence();
    story->interval(waitTime);
    if (start)
        story->call(std::move(start));
    story->append(tw::value(time, fill, QEasingCurve::Linear));
    for (int index = before; index < after; ++index) {
        const auto cell = m_cells[index]; // a QPointer: Init() may replace the step meanwhile
        auto* unlock = part(cell, "Unlock");
        const double reached = waitTime + time / (after - before) * (index + 1 - before) - .1;
        story->callAt(reached, [=, this] {
            if (cell)
                Open(cell);
            if (m_refreshItemCB)
                m_refreshItemCB(index + 1);
        });
        story->insert(reached, tw::scale(unlock, cellScaleValue, .3)).insert(reached + .3, tw::scale(unlock, 1, .05));
    }
    tw::play(story, this)->completed = std::move(end);
}
