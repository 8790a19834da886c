#include "ui/widgets/scroll/Pager.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"

void Pager::TakeDrags(QQuickItem* flickable, bool upAndDown)
{
    enum { HorizontalFlick = 1, VerticalFlick = 2 }; // values of a class that Qt keeps private
    flickable->setProperty("flickableDirection", upAndDown ? VerticalFlick : HorizontalFlick);
}

void Pager::onCreated()
{
    TakeDrags(item(), m_vertical);
    connect(item(), SIGNAL(dragStarted()), this, SLOT(Taken()));
    connect(item(), SIGNAL(dragEnded()), this, SLOT(Left()));
    connect(item(), SIGNAL(flickStarted()), this, SLOT(Flicked()));
    connect(item(), m_vertical ? &QQuickItem::heightChanged : &QQuickItem::widthChanged, this, [this] { Arrange(); });
    Arrange();
}

bool Pager::IsHeld() const { return stage().isFingerOn(item()); }

void Pager::PutAt(double place)
{
    if (m_glide)
        m_glide->kill();
    item()->setProperty(m_vertical ? "contentY" : "contentX", m_last = place);
}

void Pager::GlideTo(double place, double seconds, QEasingCurve ease)
{
    PutAt(Place()); // ends what is under way, also the Flickable's own swing
    const auto step = [this, from = Place(), place](double share) {
        item()->setProperty(m_vertical ? "contentY" : "contentX", m_last = from + (place - from) * share);
    };
    m_glide = tw::play(tw::value(seconds, step, std::move(ease)), item());
    m_glide->unscaled = true;
}

void Pager::TakeFingerOff()
{
    m_dragged = false;
    stage().takeFingerFrom(item());
}

double Pager::DragTime() const { return loop().unscaledTime - m_takenAt; }

void Pager::Taken()
{
    m_dragged = true;
    m_takenAt = loop().unscaledTime;
    if (IsGliding()) // without this, the Flickable would jump back to where the finger came down
        PutAt(m_last);
    m_from = Place();
}

void Pager::Left()
{
    if (!std::exchange(m_dragged, false)) // TakeFingerOff() has ended the drag
        return;
    m_left = Place() == m_from ? 0 : loop().frame;
    LetGo(m_from, Place());
}

// A finger that is gone within a frame or two drags nothing, and the Flickable alone would glide to anywhere.
void Pager::Flicked()
{
    const double speed = item()->property(m_vertical ? "verticalVelocity" : "horizontalVelocity").toDouble();
    if (m_left != loop().frame)
        LetGo(Place(), Place() + std::copysign(Step(), speed));
}
