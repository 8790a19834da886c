// Shows something that asks for no more than a look. A tap anywhere goes on; on a button, it does its usual work, too.
#pragma once
#include "ui/tutorial/TutorControl.h"
#include "ui/tutorial/UI_TutorData.h"

class UI_TutorShowTips : public UI_TutorAtomBaseData {
public:
    explicit UI_TutorShowTips(const Json& settings);
    QString WindowName() const override { return m_control.window; }
    QList<TutorLight> Lights() const override;
    void OnBeginTutor(UI_TutorLayer& layer) override;
    void OnTick() override;

private:
    const TutorControl m_control;
    const double AutoGoNextTutorTime; // seconds; 0: only a tap goes on
    double m_shown = 0;
    bool m_isOpen = false; // the step shows a button, which takes a tap
};
