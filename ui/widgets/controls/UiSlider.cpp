/*
 * Turns the finger's x into a value from 0 to 1 and moves the knob and the bar there. m_value
 * changes at once, while m_shown is what is drawn and may trail behind during a glide. The
 * player's moves go through Choose(), which calls onChange after SetValue(); code that calls
 * SetValue() itself brings about valueChanged alone.
 */
#include "ui/widgets/controls/UiSlider.h"
#include "engine/wiring/Guard.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/UiPart.h"
#include <QMouseEvent>

REGISTER(UiSlider)

constexpr double knob = 84, trough = 40;

UiSlider::UiSlider(QQuickItem* parent) : TouchItem(parent), m_bar(new UiBar(this)), m_knob(new UiPart(this))
{
    setImplicitSize(496, 112);
    m_bar->SetRamp(palette().honey);
    m_knob->setSize({ knob, knob });
    m_knob->Show(KnobLook(palette().honey, 30));
}

double UiSlider::Nearest(double value) const
{
    value = std::clamp(value, 0., 1.);
    // Four steps make five values: .3 * 4 = 1.2 is rounded to 1, which gives .25.
    return m_steps > 0 ? std::round(value * m_steps) / m_steps : value;
}

void UiSlider::SetValue(double value)
{
    value = Nearest(value);
    if (value == std::exchange(m_value, value))
        return;
    if (!m_glide || !m_glide->isAlive())
        Show(value);
    emit valueChanged();
}

void UiSlider::Choose(double value, bool fromAfar)
{
    if (Nearest(value) == m_value)
        return;
    // The glide must be alive before SetValue(), which otherwise shows the new value at once. It
    // reads m_value anew at each step and so ends at whatever value holds by then.
    if (fromAfar)
        Glide();
    SetValue(value);
    if (onChange)
        guard("onChange", [&] { onChange(m_value); });
}

void UiSlider::Glide() // the value may change again on the way
{
    const auto step = [this, from = m_shown](double share) { Show(from + (m_value - from) * share); };
    if (m_glide)
        m_glide->kill();
    m_glide = motion::play(tw::value(.18, step, QEasingCurve::OutCubic), this);
}

void UiSlider::Show(double value)
{
    m_shown = value;
    const double way = width() - knob;
    m_knob->setPosition({ way * value, (height() - knob) / 2 });
    // The bar ends under the knob's middle. At a width of 496 and value 0 that is (42 - 22) / 452,
    // about .04, not 0.
    m_bar->JumpTo((m_knob->x() + knob / 2 - m_bar->x()) / m_bar->width());
}

double UiSlider::ValueAt(double x) const { return (x - knob / 2) / (width() - knob); }

void UiSlider::onHeld(bool held) { motion::press(m_knob, held); }

void UiSlider::mousePressEvent(QMouseEvent* event)
{
    TouchItem::mousePressEvent(event);
    m_from = event->position();
    const double away = m_from.x() - m_knob->x() - knob / 2;
    m_onKnob = std::abs(away) < knob / 2;
    // Keeps the finger on the spot of the knob that it took hold of. From beside the knob, the
    // knob's middle comes to the finger.
    m_grip = m_onKnob ? away : 0;
    m_sliding = false;
}

// A finger that goes up or down first wants to scroll the page under it; only a sideways one takes the knob along.
void UiSlider::mouseMoveEvent(QMouseEvent* event)
{
    const QPointF way = event->position() - m_from;
    const bool begins = !m_sliding && std::abs(way.x()) > 10 && std::abs(way.x()) > std::abs(way.y());
    if (begins) {
        m_sliding = true;
        // Keeps a list around the slider from taking over the drag once it has begun.
        setKeepMouseGrab(true);
    }
    if (m_sliding)
        Choose(ValueAt(event->position().x() - m_grip), m_steps > 0 || (begins && !m_onKnob));
}

void UiSlider::mouseReleaseEvent(QMouseEvent* event)
{
    // Asked before the base class handles the release, which may end the hold.
    const bool tapped = isHeld() && !m_sliding && contains(event->position());
    TouchItem::mouseReleaseEvent(event);
    if (tapped && !m_onKnob)
        Choose(ValueAt(event->position().x()), true);
}

void UiSlider::geometryChange(const QRectF& now, const QRectF& before)
{
    TouchItem::geometryChange(now, before);
    if (now.size() == before.size())
        return;
    const double inset = (knob - trough) / 2;
    m_bar->setPosition({ inset, (height() - trough) / 2 });
    m_bar->setSize({ width() - 2 * inset, trough });
    Show(m_value);
}
