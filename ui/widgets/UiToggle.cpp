/*
 * A switch made of two troughs on top of each other, each with its word, and a knob that slides
 * across them. Show() turns a share from 0 (off) to 1 (on) into opacity and knob position; SetOn()
 * changes the state and animates that share. Taps and drops go through TurnOver(), which also
 * calls onChange, while a plain SetOn() only emits onChanged.
 */
#include "ui/widgets/UiToggle.h"
#include "engine/Guard.h"
#include "engine/Stage.h"
#include "engine/Tween.h"
#include "ui/widgets/UiPart.h"

REGISTER(UiToggle)

static constexpr QSizeF body { 164, 88 };
static constexpr double knob = 76;

static UiLook TroughLook(const UiRamp& ramp)
{
    return { "toggle|" + ramp.key(), [ramp](QPainter& painter, const QRectF& rect) {
                const QRectF floor = rect.adjusted(6, 6, -6, -6);
                paint::box(painter, rect, rect.height() / 2, ramp.edge);
                paint::box(painter, floor, floor.height() / 2,
                    paint::down(floor, { { 0, ramp.lip }, { .35, ramp.base }, { 1, ramp.light } }));
            } };
}

static UiLook WordLook(const QString& word, const UiRamp& ramp)
{
    return TextLook(word, { .size = 32, .outline = 2, .edge = ramp.edge });
}

UiToggle::UiToggle(QQuickItem* parent)
    : TouchItem(parent),
      m_off(new UiPart(this)),
      m_lit(new UiPart(this)),
      m_offWord(new UiPart(m_off)),
      m_onWord(new UiPart(m_lit)),
      m_knob(new UiPart(this))
{
    setImplicitSize(body.width(), body.height());
    m_off->Show(TroughLook(palette().grey));
    m_lit->Show(TroughLook(palette().green));
    m_offWord->Show(WordLook("Off", palette().grey)); // TODO(base): the words in the player's language
    m_onWord->Show(WordLook("On", palette().green));
    m_knob->Show(KnobLook(palette().cream));
    for (auto* trough : { m_off, m_lit })
        trough->setSize(body);
    // Each word fills the part that the knob leaves free. They are 164 - 76 - 16 = 72 wide: "Off"
    // spans 80 to 152 beside a knob that ends at 82, "On" spans 14 to 86 beside a knob that starts
    // at 82.
    for (auto* word : { m_offWord, m_onWord })
        word->setSize({ body.width() - knob - 16, body.height() });
    m_offWord->setX(knob + 4);
    m_onWord->setX(14);
    m_knob->setSize({ knob, knob });
    Show(0);
    onClick = [this] { TurnOver(); };
    // A drop sets the side on which the finger lets go: at 100 of 164 that is "on", and nothing
    // happens if it is on already.
    onDrop = [this](QPointF point) {
        const bool right = mapFromItem(stage().canvas, point).x() > width() / 2;
        if (right != m_on)
            TurnOver();
    };
}

bool UiToggle::contains(const QPointF& point) const // a finger is larger than it
{
    return boundingRect().adjusted(0, -11, 0, 11).contains(point);
}

void UiToggle::SetOn(bool on)
{
    if (on == std::exchange(m_on, on))
        return;
    // The slide is registered on m_lit and the squeeze of onHeld() on m_knob, so that ending one
    // leaves the other running.
    tw::kill(m_lit);
    if (isActive()) {
        // It starts from the share now shown, so a slide that is reversed halfway doesn't jump.
        const auto slide = [this, from = m_shown, to = double(on)](double share) { Show(from + (to - from) * share); };
        tw::play(tw::value(.18, slide, QEasingCurve::OutCubic), m_lit);
    } else
        Show(on);
    emit onChanged();
}

void UiToggle::Show(double share)
{
    m_shown = share;
    m_lit->setOpacity(share);
    // The grey trough stays opaque until the green one covers it fully. If both faded, the
    // background would shine through in between.
    m_off->setOpacity(share < 1);
    // The knob travels 164 - 76 - 12 = 76, from 6 to 82, which leaves 6 on either side.
    m_knob->setPosition({ 6 + (body.width() - knob - 12) * share, 4 });
}

void UiToggle::TurnOver()
{
    SetOn(!m_on);
    if (onChange)
        guard("onChange", [&] { onChange(m_on); });
}

void UiToggle::onHeld(bool held)
{
    tw::kill(m_knob);
    tw::play(tw::scale(m_knob, held ? .93 : 1, held ? .08 : .18, held ? QEasingCurve::OutQuad : QEasingCurve::OutBack));
}
