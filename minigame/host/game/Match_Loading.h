// What the curtain wears on the way to the picnic and back: rows of tiles slide past each other for as long as it takes.
#pragma once
#include "engine/scene/Node.h"

class Match_Loading : public Node {
    Q_OBJECT
    REF(QQuickItem, ground)
public:
    void onCreated() override;
    void onTick(double seconds) override;

private:
    QList<QQuickItem*> m_rows;
    double m_time = 0;
};
