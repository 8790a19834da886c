// A lesson's step: the player taps one control, which does what it always does.
#pragma once
#include "ui/tutorial/TutorControl.h"
#include "ui/tutorial/UI_TutorData.h"

class TouchItem;

class UI_TutorTouchUIObjet : public UI_TutorAtomBaseData {
public:
    UI_TutorTouchUIObjet(const Json& settings, const QString& control); // `control`: "PANEL/CONTROL"
    ~UI_TutorTouchUIObjet() override;
    QString WindowName() const override { return m_control.window; }
    QList<TutorLight> Lights() const override;
    void OnTick() override;

private:
    TouchItem* Button() const;
    static void ScrollTo(const QQuickItem* button, QQuickItem* list);

    const TutorControl m_control, m_with; // m_with: what is lit, too, if anything
    QPointer<TouchItem> m_button;         // the button whose taps lead on
    QList<QPointer<QQuickItem>> m_lists;
};
