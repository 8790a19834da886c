// The awning that comes down over the screen while board and menu change places.
#pragma once
#include "engine/Node.h"
#include "engine/Steps.h"

class UIPanel_TransitionAnimation : public Node {
    Q_OBJECT
    REF(QQuickItem, transitionAnimation) // what comes down
public:
    Steps TransitionAnimationDown();
    Steps TransitionAnimationUp();
    bool IsDown() const { return isVisible() && transitionAnimation->y() > -1; } // it hides the whole screen

    bool needTween = true; // false: it stays up, as long as the loading screen hides the change; a board sets it again

private:
    void Move(double to);
};
