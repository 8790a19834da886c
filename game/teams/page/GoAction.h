// A view of the team page. It appears in two parts, the lower one a moment later.
#pragma once
#include "engine/run/Tween.h"
#include "ui/widgets/controls/TapShield.h"

class GoAction : public TapShield {
    Q_OBJECT
    REF_OPT(QQuickItem, moveTopTrans)
    REF_OPT(QQuickItem, moveBottomTrans)
public:
    using TapShield::TapShield;
    void VerticalInAction(double wait = .25); // seconds, in which the view before this one goes
    // `finish` is called at once, so that the next view comes in meanwhile.
    void VerticalOutAction(const std::function<void()>& finish = {});

private:
    tw::PlayPtr m_fade;
};
