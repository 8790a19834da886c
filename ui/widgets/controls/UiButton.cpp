/*
 * Draws the button, runs its motions and decides which taps count. A change of look goes to
 * Refresh(), which repaints, starts or stops the pulse and puts up the hourglass. For taps,
 * onHeld() judges with IsHasty() as the finger comes down, and takesClick() uses that result
 * later. Renew() marks the moment from which the button stands for something new, and for a button
 * that costs it also spoils a press under way.
 */
#include "ui/widgets/controls/UiButton.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UiButton)

constexpr double pressDepth = 6;

UiButton::UiButton(QQuickItem* parent) : UiClickable(parent)
{
    setFlag(ItemHasContents);
    setImplicitSize(214, 120);
    connect(this, &UiButton::lookChanged, this, &UiButton::Refresh);
}

// The button keeps one motion at a time. The caller has already created the new one when the old
// one is killed here.
void UiButton::Move(tw::PlayPtr motion)
{
    if (m_motion)
        m_motion->kill(true);
    m_motion = std::move(motion);
}

void UiButton::Refresh()
{
    update();
    // Only icon and text make a new offer; another colour or size just repaints.
    if (const QString offer = icon() + text(); offer != std::exchange(m_offer, offer))
        Renew();
    const bool pulses = pulse() && !isHeld() && !disabled() && !waiting();
    // Acts only when the wish changes, or every change of look would start the pulse afresh.
    if (pulses != std::exchange(m_pulsing, pulses))
        Move(pulses ? motion::pulse(this) : motion::press(this, isHeld()));

    if (waiting() && !m_hourglass) {
        auto* picture = new Picture(this);
        picture->setSource("231b");
        m_hourglass = picture;
        PlaceHourglass();
        motion::turn(picture);
    } else if (!waiting() && m_hourglass)
        destroyItem(std::exchange(m_hourglass, {}));
}

void UiButton::PlaceHourglass()
{
    if (!m_hourglass)
        return;
    // With letters of 46 on a button 120 high this is the smaller of 62.1 and 84, so 62.1.
    const double size = std::min(px() * 1.35, height() * .7);
    m_hourglass->setSize({ size, size });
    m_hourglass->setPosition({ (width() - size) / 2, (height() - size) / 2 - pressDepth });
}

void UiButton::geometryChange(const QRectF& now, const QRectF& before)
{
    UiClickable::geometryChange(now, before);
    PlaceHourglass();
}

void UiButton::itemChange(ItemChange change, const ItemChangeData& data)
{
    UiClickable::itemChange(change, data);
    if (change == ItemEnabledHasChanged) // its panel comes back, say
        Renew();
}

void UiButton::onTick(double)
{
    if (!costs)
        return;
    constexpr double slid = 30; // a shorter way is only the button's own motion
    // Scaling leaves the transform origin where it is, so the button's own press or pulse doesn't
    // look like a move.
    const QPointF place = mapToItem(stage().canvas, transformOriginPoint());
    if (QLineF(place, m_place).length() < slid)
        return;
    // Stored only after a real move, so that slow sliding adds up: steps of 7 reach 35 at the
    // fifth and renew the button.
    m_place = place;
    Renew();
}

void UiButton::Renew()
{
    m_since = loop().unscaledTime;
    m_isHasty |= costs; // a finger that is on the button came for what stood there before
}

void UiButton::onHeld(bool held)
{
    if (held)
        m_isHasty = IsHasty();
    // A disabled or waiting button doesn't sink in, but a release always passes, as the button may
    // have changed while held.
    if (held && !IsPressed())
        return;
    // The press replaces the pulse. With the flag cleared, Refresh() sees a change after the
    // release and starts the pulse again.
    m_pulsing = false;
    Move(motion::press(this, held));
    if (!held)
        m_motion->completed = [this] { Refresh(); }; // the pulse goes on
    update();
}

// Tells whether a press comes too soon after the last tap. It may also prolong the shared
// lastClick().until, so it should be asked once for each press.
bool UiButton::IsHasty() const
{
    constexpr double finger = 50; // a finger doesn't hit the very same spot again
    const auto& tap = stage().lastTap();
    // The last tap counts as elsewhere only if it was over 50 away and also outside this button.
    // Two taps at opposite ends of a wide button are still in the same place.
    if (QLineF(tap.place, pressedAt()).length() > finger && !contains(mapFromItem(stage().canvas, tap.place)))
        return false;
    const double now = loop().unscaledTime;
    // Two waits must both be over: one since the last tap here, one since the button became what
    // it is.
    if (costs)
        return now < tap.time + LastClick::pause || now < m_since + LastClick::patience;
    auto& click = lastClick();
    if (now >= click.until)
        return false;
    // Each further quick tap pushes the end back, so a burst on the same button stays blocked
    // until the player pauses. For another button this holds only shortly after the click.
    if (click.widget == this || now < click.time + LastClick::patience)
        click.until = std::max(click.until, now + LastClick::burst);
    return true;
}

// Waiting comes first, so that a waiting button neither clicks nor shakes, even if it is disabled
// too.
bool UiButton::takesClick()
{
    if (waiting())
        return false;
    if (!disabled())
        return (quick || !m_isHasty) && UiClickable::takesClick();
    Move(motion::refuse(this));
    if (!whyNot.isEmpty())
        UiTip::Say(this, whyNot);
    return false;
}

QSGNode* UiButton::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    // The key names all that the picture depends on; without the suffix, the held and the released
    // face would share one.
    return paintedNode(old, this, lookOf(this) + (IsPressed() ? "|held" : ""), paint::shadowSpill(10, 20),
        [this](QPainter& painter) { Paint(painter); });
}

void UiButton::Paint(QPainter& painter) const
{
    const QRectF rect = boundingRect();
    paint::shadow(painter, rect, radius(), IsPressed() ? 4 : 10, 20);
    const UiRamp& color = disabled() ? palette().grey : ramp();
    const QRectF face = paint::sweet(painter, rect, radius(), color, IsPressed(), !disabled());
    // While waiting, the hourglass item stands in the label's place.
    if (!waiting())
        PaintLabel(painter, face.translated(0, -1), color);
}

void UiButton::PaintLabel(QPainter& painter, const QRectF& rect, const UiRamp& color) const
{
    const QRectF room = rect.adjusted(14, 5, -14, -5);
    const auto letters = paint::on(color, px()), subLetters = paint::on(color, px() * .62, std::max(2.5, px() * .05));
    const auto subWords = paint::set(sub(), subLetters, { .width = room.width(), .lines = 1 });
    // The second line moves up by 6 into the empty space under the first; the last call below
    // draws it from there.
    const double subHeight = sub().isEmpty() ? 0 : subWords.area.height() - 6;

    const double alone = rect.height() * (paint::isSign(icon()) ? .56 : .88);
    const double beside = text().isEmpty() ? alone : std::min(px() * 1.35, alone);
    double picture = icon().isEmpty() ? 0 : iconPx() > 0 ? iconPx() : beside;
    const double gap = picture > 0 && !text().isEmpty() ? 8 : 0;
    const double least = picture / 2; // the picture makes room for a long text
    // The text is set as if the picture had shrunk to half; afterwards the picture takes back what
    // the text leaves. On a face of 214 x 100 with px 46 and a sign, room is 186 wide and picture
    // 56, so the text may take 186 - 28 - 8 = 150. If it needs 140, the picture gets 186 - 8 - 140
    // = 38.
    const auto words = paint::set(text(), letters, { room.width() - least - gap, room.height() - subHeight });
    if (!text().isEmpty())
        picture = std::clamp(room.width() - gap - words.area.width(), least, picture);
    const double width = picture + gap + words.area.width(), height = std::max(picture, words.area.height());
    // Picture, gap and text are centred as one block, together with the second line below them.
    const double left = rect.center().x() - width / 2, top = rect.center().y() - (height + subHeight) / 2;

    paint::icon(painter, { left, top + (height - picture) / 2, picture, picture }, icon(), letters);
    paint::words(painter, { left + picture + gap, top, words.area.width(), height }, words, letters);
    paint::words(painter, { rect.x(), top + height - 6, rect.width(), subHeight + 6 }, subWords, subLetters);
}
