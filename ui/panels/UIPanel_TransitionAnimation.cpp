#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "engine/data/Catalogue.h"
#include "engine/scene/Scene.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_TransitionAnimation)

constexpr WaitSeconds untilThere { .2501, true }; // a hair longer than the move

void UIPanel_TransitionAnimation::Wear(const QString& dress)
{
    destroyItem(std::exchange(m_dress, {}));
    if (!dress.isEmpty())
        m_dress = catalogue().make(dress, transitionAnimation);
    awning->setVisible(!m_dress);
}

Steps UIPanel_TransitionAnimation::TransitionAnimationDown(QString dress)
{
    if (!needTween)
        co_return;
    if (!isVisible()) { // a curtain that is in sight keeps what it wears
        Wear(dress);
        transitionAnimation->setY(-transitionAnimation->height());
    }
    setVisible(true);
    co_await WaitFrame {};
    Move(0);
    co_await untilThere;
}

Steps UIPanel_TransitionAnimation::TransitionAnimationUp()
{
    if (!isVisible())
        co_return;
    const double above = -transitionAnimation->height();
    Move(above);
    co_await untilThere;
    setVisible(transitionAnimation->y() > above + 1); // the curtain may be on its way down again
}

void UIPanel_TransitionAnimation::Move(double to)
{
    tw::kill(transitionAnimation);
    motion::play(tw::y(transitionAnimation, to, .25, QEasingCurve::InQuad), transitionAnimation);
}
