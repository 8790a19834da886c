#include "game/mainline/tutorial/UI_TutorTouchUIObjet.h"
#include "engine/Touch.h"
#include "game/mainline/tutorial/TutorBoard.h"

static const TutorStepKind touch(
    "touch", { "withSelected" }, [](auto& settings) { return new UI_TutorTouchUIObjet(settings); });

UI_TutorTouchUIObjet::UI_TutorTouchUIObjet(const Json& settings)
    : UI_TutorAtomBaseData(settings),
      m_control(settings["touch"].toQString()),
      FocusMergeSelectedItem(settings["withSelected"].toBool())
{
}

UI_TutorTouchUIObjet::~UI_TutorTouchUIObjet()
{
    for (const auto& list : m_lists)
        if (list)
            list->setProperty("interactive", true);
}

TouchItem* UI_TutorTouchUIObjet::Button() const
{
    auto* item = m_control.Find();
    while (item && !qobject_cast<TouchItem*>(item))
        item = item->parentItem();
    return qobject_cast<TouchItem*>(item);
}

QList<TutorLight> UI_TutorTouchUIObjet::Lights() const
{
    const auto* button = Button();
    if (!button)
        return {};
    QList<TutorLight> lights { { TutorControl::PlaceOf(button) } };
    if (const auto selected = FocusMergeSelectedItem ? TutorBoard::Find("selected") : nullptr)
        lights << TutorLight { TutorBoard::PlaceOf(*selected), TutorLight::Look };
    return lights;
}

void UI_TutorTouchUIObjet::OnTick()
{
    auto* button = Button();
    if (!button || button == m_button)
        return;
    m_button = button;
    connect(button, &TouchItem::clicked, this, [this] { GoNext(); });
    HoldLists();
}

// A list that scrolls would carry the control out of the light.
void UI_TutorTouchUIObjet::HoldLists()
{
    for (auto* list = m_button->parentItem(); list; list = list->parentItem()) {
        if (!list->property("interactive").toBool())
            continue;
        list->setProperty("interactive", false);
        m_lists << list;
        const QRectF place = m_button->mapRectToItem(list, m_button->boundingRect());
        const auto show = [&](const char* scroll, double from, double to, double room) {
            const double way = from < 0 ? from : std::max(0., to - room);
            list->setProperty(scroll, list->property(scroll).toDouble() + way);
        };
        show("contentX", place.left(), place.right(), list->width());
        show("contentY", place.top(), place.bottom(), list->height());
    }
}
