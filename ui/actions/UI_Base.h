// Stands inside an item of a panel and lets it come and go by two motions of content/settings/GameActions.json:
//
//   Item { id: frame; UI_Base { enterActionDescription_: "Popup comes"; outActionDescription_: "Popup goes" } … }
#pragma once
#include "engine/run/Tween.h"
#include "engine/scene/Node.h"

class UI_Base : public Behaviour {
    Q_OBJECT
    Q_PROPERTY(QString enterActionDescription_ MEMBER m_enter)
    Q_PROPERTY(QString outActionDescription_ MEMBER m_out)
public:
    // Start a motion, and tell how many seconds one round takes; 0: there is none. With `recursionChildren`, the
    // motions of all items below start, too, and the answer is always 0.
    double RunEnterAction(bool recursionChildren = false) { return RunAction(&UI_Base::m_enter, recursionChildren); }
    double RunOutAction(bool recursionChildren = false) { return RunAction(&UI_Base::m_out, recursionChildren); }
    void ResetToInitPosition();

    static QList<UI_Base*> In(QQuickItem* root); // all that stand in `root` or in items below it

private:
    double RunAction(QString UI_Base::*description, bool recursionChildren);

    QString m_enter, m_out;
    tw::PlayPtr m_play;
};
