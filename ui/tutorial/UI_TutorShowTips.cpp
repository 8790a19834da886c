#include "ui/tutorial/UI_TutorShowTips.h"
#include "engine/run/Loop.h"
#include "engine/scene/Touch.h"
#include "ui/tutorial/UI_TutorLayer.h"

static const TutorStepKind show("show", { "for" }, [](auto& settings) { return new UI_TutorShowTips(settings); });

UI_TutorShowTips::UI_TutorShowTips(const Json& settings)
    : UI_TutorAtomBaseData(settings),
      m_control(settings["show"].toQString()),
      AutoGoNextTutorTime(settings["for"].toDouble())
{
}

QList<TutorLight> UI_TutorShowTips::Lights() const
{
    const auto* item = m_control.Find();
    const auto use = isDark ? TutorLight::Look : TutorLight::Touch; // Look: a ring around the item; Touch: a hand
    return item ? QList<TutorLight> { { TutorControl::PlaceOf(item), use, m_isOpen } } : QList<TutorLight>();
}

void UI_TutorShowTips::OnBeginTutor(UI_TutorLayer& layer)
{
    const double touchGoNextTutorDelayTime = isDark ? .8 : 0; // an impatient finger would skip the step unseen
    loop().after(touchGoNextTutorDelayTime, this, [this, &layer] {
        layer.onTap = [this] { GoNext(); };
        if (const auto* button = qobject_cast<TouchItem*>(m_control.Find())) {
            connect(button, &TouchItem::clicked, this, [this] { GoNext(); });
            m_isOpen = true;
        }
    });
}

void UI_TutorShowTips::OnTick()
{
    m_shown += loop().unscaledDt;
    if (AutoGoNextTutorTime > 0 && m_shown >= AutoGoNextTutorTime)
        GoNext();
}
