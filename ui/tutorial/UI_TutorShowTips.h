// Shows something without asking for more than a look; a tap anywhere goes on. On a button it does what it always does.
#pragma once
#include "ui/tutorial/TutorControl.h"
#include "ui/tutorial/UI_TutorData.h"

class UI_TutorShowTips : public UI_TutorAtomBaseData {
public:
    explicit UI_TutorShowTips(const Json& settings);
    QString WindowName() const override { return m_control.window; }
    QList<TutorLight> Lights() const override;
    void OnBeginTutor(UI_TutorLayer& layer) override;

private:
    const TutorControl m_control;
    bool m_isOpen = false; // what it shows is a button, which takes a tap
};
