// What the paging views share. Each stands in a Flickable, which follows the finger; once the finger lets go, the view
// says where it comes to rest.
#pragma once
#include "engine/run/Tween.h"
#include "engine/scene/Node.h"

class Pager : public Behaviour {
    Q_OBJECT
public:
    using Behaviour::Behaviour;
    // Lets the Flickable take only vertical drags; if `upAndDown` is false, only sideways ones.
    static void TakeDrags(QQuickItem* flickable, bool upAndDown);
    void onCreated() override;

protected:
    virtual void Arrange() = 0;                     // called when the view has another size
    virtual double Step() const = 0;                // from one page to the next
    virtual void LetGo(double from, double to) = 0; // the finger has moved the content, and lets go

    double Span() const { return m_vertical ? item()->height() : item()->width(); }
    double Place() const { return item()->property(m_vertical ? "contentY" : "contentX").toDouble(); }
    void PutAt(double place);
    void GlideTo(double place, double seconds, QEasingCurve ease = QEasingCurve::OutQuad);
    void TakeFingerOff(); // the content stays where it is, and LetGo() isn't told
    bool IsDragged() const { return m_dragged; }
    double DragTime() const; // seconds since the content follows the finger
    bool IsHeld() const;     // true for a finger on a button in it, too, which mustn't slide away
    bool IsGliding() const { return m_glide && m_glide->isAlive(); }
    void SetLength(double length) { item()->setProperty(m_vertical ? "contentHeight" : "contentWidth", length); }
    QQuickItem* Content() const { return item()->property("contentItem").value<QQuickItem*>(); }

    bool m_vertical = false;

private slots:
    void Taken();
    void Left();
    void Flicked();

private:
    tw::PlayPtr m_glide;
    double m_from = 0, m_last = 0, m_takenAt = 0;
    bool m_dragged = false;
    quint64 m_left = 0; // the frame in which the finger let go; 0: it had moved nothing
};
