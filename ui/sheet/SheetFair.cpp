/*
 * Ties a row of dots to the scrolling offers and moves a track of 8 steps onward at each click.
 */
#include "ui/sheet/SheetFair.h"

REGISTER(SheetFair)

constexpr int lastStep = 8;

void SheetFair::onCreated()
{
    dots->RefreshToggles(offers, offers->CellCount());
    QStringList labels;
    for (int i = 1; i <= lastStep; ++i)
        labels << QString::number(i);
    line->Init(labels);
    line->SetData(m_steps);
    step->onClick = [this] { TakeStep(); };
}

void SheetFair::TakeStep()
{
    // After the last step the track starts over: 8 % 8 = 0, so it moves from 0 to 1.
    const int before = m_steps % lastStep;
    m_steps = before + 1;
    // Waits until the track's callback, so that one move ends before the next.
    step->SetWaiting(true);
    line->ShowAinm(before, m_steps, {}, [this] { step->SetWaiting(false); });
}
