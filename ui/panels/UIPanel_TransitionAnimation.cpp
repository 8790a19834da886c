#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/widgets/UiMotion.h"

REGISTER(UIPanel_TransitionAnimation)

constexpr WaitSeconds untilThere { .2501, true }; // a hair longer than the move

Steps UIPanel_TransitionAnimation::TransitionAnimationDown()
{
    co_await WaitFrame {};
    if (!isVisible())
        transitionAnimation->setY(-transitionAnimation->height());
    setVisible(true);
    Move(0);
    co_await untilThere;
}

Steps UIPanel_TransitionAnimation::TransitionAnimationUp()
{
    Move(-transitionAnimation->height());
    co_await untilThere;
    setVisible(false);
}

void UIPanel_TransitionAnimation::Move(double to)
{
    tw::kill(transitionAnimation);
    motion::play(tw::y(transitionAnimation, to, .25, QEasingCurve::InQuad), transitionAnimation);
}
