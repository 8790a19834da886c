#include "game/mainline/tutorial/UI_TutorTouchUIObjet.h"
#include "engine/scene/Touch.h"
#include "game/mainline/tutorial/TutorBoard.h"
#include "ui/widgets/controls/UiButton.h"

static const TutorStepKind touch("touch", { "with" },
    [](auto& settings) { return new UI_TutorTouchUIObjet(settings, settings["touch"].toQString()); });

UI_TutorTouchUIObjet::UI_TutorTouchUIObjet(const Json& settings, const QString& control)
    : UI_TutorAtomBaseData(settings), m_control(control), m_with(settings["with"].toQString())
{
}

UI_TutorTouchUIObjet::~UI_TutorTouchUIObjet()
{
    for (const auto& list : m_lists)
        if (list)
            list->setProperty("interactive", true);
}

// The control, or the button around it. Null: none is in sight, or it takes no touch: the player would be stuck.
TouchItem* UI_TutorTouchUIObjet::Button() const
{
    auto* item = m_control.Find();
    while (item && !qobject_cast<TouchItem*>(item))
        item = item->parentItem();
    auto* touch = qobject_cast<TouchItem*>(item);
    const auto* button = qobject_cast<UiButton*>(item);
    const bool isOff = touch && touch == m_button && !touch->isEnabled(); // off until its panel has opened
    return isOff || (button && button->disabled()) ? nullptr : touch;
}

QList<TutorLight> UI_TutorTouchUIObjet::Lights() const
{
    const auto* button = Button();
    if (!button)
        return {};
    if (const auto item = m_with.window == "selected" ? TutorBoard::Find("selected") : nullptr)
        return { { TutorControl::PlaceOf(button) }, { TutorBoard::PlaceOf(*item), TutorLight::Look } };
    const auto* with = m_with.Find();
    return { { TutorControl::PlaceOf(button) | (with ? TutorControl::PlaceOf(with) : QRectF()) } };
}

void UI_TutorTouchUIObjet::OnTick()
{
    auto* button = Button();
    if (button && button != m_button) {
        m_button = button;
        connect(button, &TouchItem::clicked, this, [this] { GoNext(); });
        for (auto* list = isDark ? button->parentItem() : nullptr; list; list = list->parentItem())
            if (list->property("interactive").toBool()) { // scrolling would carry the button out of the light
                list->setProperty("interactive", false);
                m_lists << list;
            }
    }
    if (button)
        for (const auto& list : m_lists)
            if (list && list->isAncestorOf(button))
                ScrollTo(button, list);
}

void UI_TutorTouchUIObjet::ScrollTo(const QQuickItem* button, QQuickItem* list)
{
    const QRectF place = button->mapRectToItem(list, button->boundingRect());
    const auto scroll = [&](const char* by, const char* length, double from, double to, double room) {
        const double way = from < 0 ? from : std::max(0., to - room), before = list->property(by).toDouble();
        const double farthest = std::max(0., list->property(length).toDouble() - room);
        // clamp: the button may still be flying in, from outside the list
        if (const double now = std::clamp(before + way, 0., farthest); now != before)
            list->setProperty(by, now);
    };
    scroll("contentX", "contentWidth", place.left(), place.right(), list->width());
    scroll("contentY", "contentHeight", place.top(), place.bottom(), list->height());
}
