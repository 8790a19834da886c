/*
 * Keeps the list of enabled boxes and unticks the others when one is ticked. Unticking goes
 * through each box's Set(), so their callbacks run; as Set(false) doesn't notify the group, this
 * can't go in circles.
 */
#include "ui/widgets/controls/UI_CheckBox.h"

REGISTER(UI_CheckBoxGroup)

void UI_CheckBoxGroup::RegisterToggle(UI_CheckBox* box)
{
    if (!m_CheckBoxes.contains(box))
        m_CheckBoxes << box;
}

void UI_CheckBoxGroup::UnregisterToggle(UI_CheckBox* box) { m_CheckBoxes.removeAll(box); }

QList<UI_CheckBox*> UI_CheckBoxGroup::ActiveToggles() const
{
    QList<UI_CheckBox*> ticked;
    for (const auto& box : m_CheckBoxes)
        if (box && box->isChecked())
            ticked << box;
    return ticked;
}

void UI_CheckBoxGroup::NotifyToggleOn(UI_CheckBox* box)
{
    if (m_AllowSwitchOff)
        return;
    // Goes through a copy, because a callback may hide or show a box and so change m_CheckBoxes
    // during the loop.
    for (const auto& other : QList(m_CheckBoxes))
        if (other && other != box)
            other->Set(false);
}

void UI_CheckBoxGroup::SetAllTogglesOff()
{
    for (const auto& box : QList(m_CheckBoxes))
        if (box)
            box->Set(false);
}
