// The curtain over the screen while board and menu change places: an awning, unless it wears something else.
#pragma once
#include "engine/run/Steps.h"
#include "engine/scene/Node.h"

class UIPanel_TransitionAnimation : public Node {
    Q_OBJECT
    REF(QQuickItem, transitionAnimation) // the curtain itself
    REF(QQuickItem, awning)
public:
    Steps TransitionAnimationDown(QString dress = {}); // `dress`: a template that fills the curtain; empty: the awning
    Steps TransitionAnimationUp();
    bool IsDown() const { return isVisible() && transitionAnimation->y() > -1; } // the curtain hides the whole screen

    bool needTween = true; // false: the curtain stays up, since the loading screen hides the change; boards set true

private:
    void Wear(const QString& dress);
    void Move(double to);

    QPointer<QQuickItem> m_dress;
};
