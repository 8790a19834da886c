// A view of the team page: it fades in and out in two parts, the lower one a moment later.
#pragma once
#include "engine/run/Tween.h"
#include "ui/widgets/controls/TapShield.h"

class GoAction : public TapShield {
    Q_OBJECT
    REF_OPT(QQuickItem, moveTopTrans)
    REF_OPT(QQuickItem, moveBottomTrans)
public:
    using TapShield::TapShield;
    void VerticalInAction();
    void VerticalOutAction(const std::function<void()>& finish = {}); // which is called at once

private:
    tw::PlayPtr m_fade;
};
