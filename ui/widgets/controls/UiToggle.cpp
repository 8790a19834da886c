/*
 * Builds a switch from two troughs, each with its own word, and a knob that slides over them. A
 * tap and a push both lead to TurnOver(), which plays the sound, calls SetOn() and then onChange;
 * code that calls SetOn() gets the slide and the turned signal alone. m_on changes at once and
 * m_shown follows, so a turn during a slide starts where the knob is.
 */
#include "ui/widgets/controls/UiToggle.h"
#include "base/AudioManager.h"
#include "base/LanguageManager.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Guard.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/UiPart.h"
#include "ui/widgets/words/UiTitle.h"

REGISTER(UiToggle)

constexpr QSizeF body { 164, 88 };
constexpr double knobSize = 76;

static UiLook TroughLook(const UiRamp& ramp)
{
    return { "toggle|" + ramp.key(), [ramp](QPainter& painter, const QRectF& rect) {
                const QRectF floor = rect.adjusted(6, 6, -6, -6);
                paint::box(painter, rect, rect.height() / 2, ramp.edge);
                paint::box(painter, floor, floor.height() / 2,
                    paint::down(floor, { { 0, ramp.lip }, { .35, ramp.base }, { 1, ramp.light } }));
            } };
}

static void addWord(UiPart* trough, const char* word, const UiRamp& ramp, double x)
{
    // As a child of its trough, the word fades along with it.
    auto* title = new UiTitle(trough);
    const auto write = [=] { title->SetText(Localization::Translate(word)); };
    write();
    LanguageManager::OnLanguageChangeFinishEvent().listen(title, write);
    title->SetPx(32);
    title->SetOutline(2);
    title->SetEdge(ramp.edge);
    title->setX(x);
    title->setSize({ body.width() - knobSize - 18, body.height() });
}

UiToggle::UiToggle(QQuickItem* parent)
    : TouchItem(parent), m_off(new UiPart(this)), m_lit(new UiPart(this)), m_knob(new UiPart(this))
{
    setImplicitSize(body.width(), body.height());
    m_off->setSize(body);
    m_lit->setSize(body);
    m_knob->setSize({ knobSize, knobSize });
    m_off->Show(TroughLook(palette().grey));
    m_lit->Show(TroughLook(palette().green));
    m_knob->Show(KnobLook(palette().cream));
    // Each word stands on the side that the knob leaves free: right of it when off, left of it
    // when on.
    addWord(m_off, "Obj/Toggle/Off", palette().grey, knobSize + 4);
    addWord(m_lit, "Obj/Toggle/On", palette().green, 14);
    Show(0);
    onPress = [this](QPointF point) { m_from = point; };
    onDrop = [this](QPointF point) {
        const double push = point.x() - m_from.x();
        const bool pushed = std::abs(push) > dragDistance, tapped = contains(mapFromItem(stage().canvas, point));
        // A push counts by its direction: to the right it turns on a switch that is off, and does
        // nothing to one that is on. A shorter way is a tap if the finger lifts within reach.
        if (pushed ? (push > 0) != m_on : tapped)
            TurnOver();
    };
}

void UiToggle::SetOn(bool on)
{
    if (on == std::exchange(m_on, on))
        return;
    motion::glide(this, m_lit, m_shown, on, .18, [this](double share) { Show(share); });
    emit turned();
}

void UiToggle::Show(double share)
{
    m_shown = share;
    m_lit->setOpacity(share);
    // Stays fully opaque under the fading lit trough, or the background would shine through both.
    // Only at 1 does it vanish.
    m_off->setOpacity(share < 1);
    // The knob's x runs from 6 to 82, which leaves 6 free at either end of the 164.
    m_knob->setPosition({ 6 + (body.width() - knobSize - 12) * share, 4 });
}

void UiToggle::TurnOver()
{
    AudioManager::PlayEffect(&AudioClipSO::Button);
    SetOn(!m_on);
    if (onChange)
        guard("onChange", [&] { onChange(m_on); });
}

bool UiToggle::takesClick()
{
    TurnOver();
    return true;
}

void UiToggle::onHeld(bool held) { motion::press(m_knob, held); }
