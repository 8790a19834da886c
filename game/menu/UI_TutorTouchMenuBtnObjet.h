// Leads the player over the home screen's bar to one of its pages.
#pragma once
#include "game/mainline/tutorial/UI_TutorTouchUIObjet.h"

class UI_TutorTouchMenuBtnObjet : public UI_TutorTouchUIObjet {
public:
    UI_TutorTouchMenuBtnObjet(const Json& settings, int page);
    QList<TutorLight> Lights() const override;
    void OnTick() override;

private:
    bool IsThere() const;
    const int m_page;
};
