// Lets the player press one control, which does its normal job.
#pragma once
#include "ui/tutorial/TutorControl.h"
#include "ui/tutorial/UI_TutorData.h"

class TouchItem;

class UI_TutorTouchUIObjet : public UI_TutorAtomBaseData {
public:
    UI_TutorTouchUIObjet(const Json& settings, const QString& control); // "PANEL/CONTROL"
    ~UI_TutorTouchUIObjet() override;
    QString WindowName() const override { return m_control.window; }
    QList<TutorLight> Lights() const override;
    void OnTick() override;

private:
    TouchItem* Button() const;
    static void ScrollTo(const QQuickItem* button, QQuickItem* list);

    const TutorControl m_control, m_with; // m_with: what sticks out of the control, if anything
    QPointer<TouchItem> m_button;         // that it listens to
    QList<QPointer<QQuickItem>> m_lists;
};
