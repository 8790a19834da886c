/*
 * Opens and closes a popup through step sequences that the loop runs: Come() fades in the veil and
 * grows the panel, Go() does the reverse and then hides the popup. m_open holds the latest wish,
 * so a repeated call does nothing, and a new sequence first stops the one under way. Both
 * sequences call SetMoving(true) before their tweens start.
 */
#include "ui/widgets/UiPopup.h"
#include "engine/Guard.h"
#include "engine/Loop.h"
#include "engine/Stage.h"
#include "engine/Tween.h"
#include "ui/widgets/UiButton.h"
#include <QQmlProperty>

REGISTER(UiPopup)

void UiPopup::onCreated()
{
    setVisible(false);
    close->onClick = [this] { Close(); };
}

void UiPopup::Open()
{
    if (std::exchange(m_open, true))
        return;
    setVisible(true);
    // A Go() that is still under way would otherwise hide the popup again at its end.
    loop().stopSteps(this);
    loop().startSteps(this, [this] { return Come(); });
}

void UiPopup::Close()
{
    if (!std::exchange(m_open, false))
        return;
    loop().stopSteps(this);
    loop().startSteps(this, [this] { return Go(); });
}

void UiPopup::onDisabled() // closed, or its whole screen went away
{
    // The steps may have been cut off halfway, with the panel disabled and the layers on.
    SetMoving(false);
    setVisible(false);
    // With the flag left on, the next Open() would return at once.
    m_open = false;
}

static void setLayer(QQuickItem* item, bool on)
{
    // In texture pixels, or the picture would be blurred: an item 600 wide at scale 1.5 and pixel
    // ratio 2 gets 1800.
    const double pixels = stage().scale() * stage().window.effectiveDevicePixelRatio();
    QQmlProperty::write(item, "layer.textureSize", (item->size() * pixels).toSize());
    QQmlProperty::write(item, "layer.smooth", true);
    QQmlProperty::write(item, "layer.enabled", on);
}

void UiPopup::SetMoving(bool moving) // as one picture each, screen and panel cost next to nothing to move
{
    tw::kill(veil);
    tw::kill(panel);
    panel->setEnabled(!moving);
    setLayer(panel, moving);
    if (behind)
        setLayer(behind, moving);
}

static tw::PlayPtr play(tw::ClipPtr clip, QQuickItem* item)
{
    const auto play = tw::play(std::move(clip), item);
    play->unscaled = true; // the game below may stand still
    return play;
}

Steps UiPopup::Come()
{
    for (auto* prize : prizes)
        prize->setScale(0);
    veil->setOpacity(.01); // none at all, and it would not be drawn in advance
    panel->setOpacity(.01);
    panel->setScale(.7);
    SetMoving(true);
    co_await WaitFrame {}; // the pictures are there a frame later
    play(tw::fade(veil, 1, .2), veil);
    play(tw::fade(panel, 1, .2), panel);
    play(tw::scale(panel, 1, .32, QEasingCurve::OutBack), panel);
    // A little longer than the .32 s of the scaling, so that the layers go when the panel is at
    // rest.
    co_await WaitSeconds { .34, true };
    SetMoving(false);
    for (int i = 0; i < prizes.size(); ++i)
        play(tw::scale(prizes[i], 1, .3, QEasingCurve::OutBack), prizes[i])->delay = .07 * i;
}

Steps UiPopup::Go()
{
    SetMoving(true);
    co_await WaitFrame {};
    play(tw::fade(veil, 0, .16, QEasingCurve::InQuad), veil);
    play(tw::fade(panel, 0, .16, QEasingCurve::InQuad), panel);
    play(tw::scale(panel, .85, .16, QEasingCurve::InQuad), panel);
    co_await WaitSeconds { .18, true };
    setVisible(false);
    if (onClosed)
        guard("onClosed", onClosed);
}
