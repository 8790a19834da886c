/*
 * Scales the item up when it is shown, and shrinks and then hides it when Close is called. Between
 * the two, an event filter on the window looks for touches beside the item.
 */
#include "ui/widgets/motion/PanelTipScale.h"
#include "engine/run/Tween.h"
#include "engine/scene/Stage.h"
#include "ui/widgets/controls/UiClickable.h"

REGISTER(PanelTipScale)

void PanelTipScale::ScaleTo(double scale, const std::function<void()>& completed)
{
    tw::kill(this);
    tw::play(tw::scale(item(), scale, .2), this)->completed = completed;
}

void PanelTipScale::onEnabled()
{
    item()->setScale(.1);
    ScaleTo(1);
    stage().window.installEventFilter(this);
}

void PanelTipScale::Close()
{
    // Removed before the shrinking starts, so further touches do not close the tip again.
    stage().window.removeEventFilter(this);
    ScaleTo(.1, [tip = QPointer(item())] { tip->setVisible(false); });
}

void PanelTipScale::onDisabled() { stage().window.removeEventFilter(this); }

bool PanelTipScale::eventFilter(QObject*, QEvent* event)
{
    if (IsTouchBeside(item(), event))
        Close();
    return false;
}
