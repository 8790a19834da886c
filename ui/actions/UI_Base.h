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
    // How many seconds one round takes; 0 where there is no motion. With `recursionChildren` those of all items below
    // run too, and nobody keeps count: 0.
    double RunEnterAction(bool recursionChildren = false) { return RunAction(&UI_Base::m_enter, recursionChildren); }
    double RunOutAction(bool recursionChildren = false) { return RunAction(&UI_Base::m_out, recursionChildren); }
    void ResetToInitPosition();

    static QList<UI_Base*> In(QQuickItem* root); // in it and below it

private:
    double RunAction(QString UI_Base::*description, bool recursionChildren);

    QString m_enter, m_out;
    tw::PlayPtr m_play;
};
