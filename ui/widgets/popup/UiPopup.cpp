#include "ui/widgets/popup/UiPopup.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Guard.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UiPopup)

void UiPopup::onCreated()
{
    setVisible(false);
    close->onClick = [this] { Close(); };
}

static void letGo() // takes the finger off what it holds, or its click would come through the popup
{
    stage().canvas->setEnabled(false);
    stage().canvas->setEnabled(true);
}

void UiPopup::Open()
{
    if (std::exchange(m_open, true))
        return;
    letGo();
    forceActiveFocus(); // nobody goes on typing below
    if (!isVisible()) {
        veil->setOpacity(.01); // not 0, or the veil would not be drawn in advance
        panel->setOpacity(.01);
        panel->setScale(.7);
        for (auto* prize : prizes)
            prize->setScale(0);
    }
    setVisible(true);
    Play(&UiPopup::Come);
}

void UiPopup::Close()
{
    if (!std::exchange(m_open, false))
        return;
    Play(&UiPopup::Go);
}

void UiPopup::Play(Steps (UiPopup::*motion)())
{
    if (m_motion)
        m_motion->stop();
    m_motion = loop().startSteps(this, [this, motion] { return (this->*motion)(); });
}

void UiPopup::onDisabled() // closed, or its whole screen went away
{
    SetMoving(false);
    setVisible(false);
    m_open = false;
}

void UiPopup::SetMoving(bool moving)
{
    tw::kill(veil);
    tw::kill(panel);
    panel->setEnabled(!moving);
    motion::asPicture(panel, moving);
    if (behind)
        motion::asPicture(behind, moving);
}

Steps UiPopup::Come()
{
    SetMoving(true);
    co_await WaitFrame {}; // the pictures are there a frame later
    motion::play(tw::fade(veil, 1, .2), veil);
    motion::play(tw::fade(panel, 1, .2), panel);
    motion::play(tw::scale(panel, 1, .32, QEasingCurve::OutBack), panel);
    co_await WaitSeconds { .34, true };
    SetMoving(false);
    for (int i = 0; i < prizes.size(); ++i)
        motion::play(tw::scale(prizes[i], 1, .3, QEasingCurve::OutBack), prizes[i])->delay = .07 * i;
}

Steps UiPopup::Go()
{
    SetMoving(true);
    co_await WaitFrame {};
    motion::play(tw::fade(veil, 0, .16, QEasingCurve::InQuad), veil);
    motion::play(tw::fade(panel, 0, .16, QEasingCurve::InQuad), panel);
    motion::play(tw::scale(panel, .85, .16, QEasingCurve::InQuad), panel);
    co_await WaitSeconds { .18, true };
    setVisible(false);
    if (onClosed)
        guard("onClosed", onClosed);
}
