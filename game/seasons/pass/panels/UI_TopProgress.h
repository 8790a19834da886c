// How far it is to the pass's next stage. New points are counted up, with a flash at each stage on the way.
#pragma once
#include "engine/drawing/Burst.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiText.h"

class UI_TopProgress : public Node {
    Q_OBJECT
    REF(UiText, t_lv)
    REF(UiBar, m_progress)
    REF(QQuickItem, light)
    REF(Burst, eff)
    Q_PROPERTY(double f_wait MEMBER f_wait)
    Q_PROPERTY(double f_time MEMBER f_time)
public:
    double f_wait = .5, f_time = 1; // seconds before it counts, and while it does

    using Node::Node;
    void SetData(int value); // points of the month
    void ShowAnim(int preV, int endV, std::function<void()> endCB);

private:
    void Flash();
};
