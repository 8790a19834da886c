// What comes down over the screen while board and menu change places: an awning, unless it wears something else.
#pragma once
#include "engine/run/Steps.h"
#include "engine/scene/Node.h"

class UIPanel_TransitionAnimation : public Node {
    Q_OBJECT
    REF(QQuickItem, transitionAnimation) // what comes down
    REF(QQuickItem, awning)
public:
    Steps TransitionAnimationDown(QString dress = {}); // a template that fills it; empty: the awning
    Steps TransitionAnimationUp();
    bool IsDown() const { return isVisible() && transitionAnimation->y() > -1; } // it hides the whole screen

    bool needTween = true; // false: it stays up, as long as the loading screen hides the change; a board sets it again

private:
    void Wear(const QString& dress);
    void Move(double to);

    QPointer<QQuickItem> m_dress;
};
