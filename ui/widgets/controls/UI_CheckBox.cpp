/*
 * A tick box that shows a figure, own pictures or the painted box. Taps, the QML property and the
 * group all change it through Set(), which updates the flag, then the group, the look, the signal
 * and the callback, in this order. It belongs to its group only while enabled: onEnabled()
 * registers it and onDisabled() takes it out.
 */
#include "ui/widgets/controls/UI_CheckBox.h"
#include "base/AudioManager.h"
#include "engine/wiring/Guard.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/UiPart.h"

REGISTER(UI_CheckBox)

constexpr double boxSide = 84;

static void paintBox(QPainter& painter, const QRectF& rect, bool isChecked)
{
    const auto& c = palette();
    paint::shadow(painter, rect, 24, 4, 12);
    if (!isChecked) {
        paint::slab(painter, rect, 24, c.groove, c.grooveFoot, c.milk, 5, 5);
        return;
    }
    const QRectF face = paint::sweet(painter, rect, 24, c.green);
    paint::icon(painter, paint::square(face.center(), face.height() * .8), "tick", paint::on(c.green, 46));
}

// m_face has to exist before the body runs, because setImplicitSize() leads to geometryChange(),
// which resizes it.
UI_CheckBox::UI_CheckBox(QQuickItem* parent) : TouchItem(parent), m_face(new UiPart(this))
{
    setImplicitSize(boxSide, boxSide);
    connect(this, &UI_CheckBox::lookChanged, this, &UI_CheckBox::Refresh);
    Refresh();
}

void UI_CheckBox::Refresh()
{
    const QString& sprite = m_isChecked ? checkedSprite() : unCheckedSprite();
    m_face->setVisible(!figure);
    if (figure)
        figure->setState(m_isChecked ? "checked" : "unchecked");
    else if (checkedSprite().isEmpty())
        m_face->Show({ m_isChecked ? "ticked" : "to tick",
            [on = m_isChecked](QPainter& painter, const QRectF& rect) { paintBox(painter, rect, on); },
            paint::shadowSpill(4, 12) });
    else
        m_face->Show({ "box|" + sprite,
            [sprite](QPainter& painter, const QRectF& rect) { paint::icon(painter, rect, sprite); } });
}

void UI_CheckBox::Set(bool value, bool sendEvent)
{
    if (value == m_isChecked)
        return;
    m_isChecked = value;
    // An inactive box leaves the others alone for now; onEnabled() makes up for it.
    if (value && m_group && isActive())
        m_group->NotifyToggleOn(this);
    Refresh();
    emit turned();
    // A copy is called, so the callback may assign a new onValueChanged without destroying the
    // function that is running.
    if (sendEvent && onValueChanged)
        guard("onValueChanged", [&, tell = onValueChanged] { tell(value); });
}

void UI_CheckBox::SetGroup(UI_CheckBoxGroup* group)
{
    if (group == m_group)
        return;
    if (m_group)
        m_group->UnregisterToggle(this);
    m_group = group;
    // Registers with the new group at once; an inactive box does so when it is enabled.
    if (isActive())
        onEnabled();
}

void UI_CheckBox::onEnabled()
{
    Refresh();
    if (!m_group)
        return;
    m_group->RegisterToggle(this);
    // If two boxes of a group start ticked, the one enabled later stays ticked and unticks the
    // earlier, unless the group allows several.
    if (m_isChecked)
        m_group->NotifyToggleOn(this);
}

void UI_CheckBox::onDisabled()
{
    if (m_group)
        m_group->UnregisterToggle(this);
}

bool UI_CheckBox::takesClick()
{
    if (m_isChecked && m_group)
        return false;
    AudioManager::PlayEffect(&AudioClipSO::Button);
    Set(!m_isChecked);
    return true;
}

void UI_CheckBox::onHeld(bool held)
{
    // The press has to move what is visible: m_face is hidden while there is a figure.
    QQuickItem* const shown = figure ? figure.data() : m_face;
    tw::kill(shown);
    motion::play(tw::scale(shown, held ? .8 : 1, .3), shown);
}

void UI_CheckBox::geometryChange(const QRectF& now, const QRectF& before)
{
    TouchItem::geometryChange(now, before);
    m_face->setSize(now.size());
}
