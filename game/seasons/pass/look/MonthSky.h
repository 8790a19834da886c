// The land where a month's pass takes place, as large as the screen, and what falls from its sky. The land stands at
// the foot of the screen; a taller screen shows more sky.
//
//   MonthSky { anchors.fill: parent; look: panel.look }
//   MonthSky { …; fair: true; above: 90 } MonthFair { y: 90; look: panel.look }  the town's fair, and only ground below
#pragma once
#include "engine/scene/Node.h"
#include "game/seasons/pass/look/MonthLook.h"
#include "ui/widgets/paint/UiPainted.h"

class MonthLand : public UiPainted {
    Q_OBJECT
    LOOK(MonthLook, look, SetLook)
    LOOK(bool, fair, SetFair)
    LOOK(double, above, SetAbove) // how far down the fair stands
public:
    explicit MonthLand(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2160 }, parent) {}
    static void FairGround(QPainter& painter, const QRectF& rect, const MonthLook& look);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

// Flakes, petals, leaves: a few, again and again. They rest while a panel covers them.
class MonthFall : public Node {
    Q_OBJECT
    Q_PROPERTY(MonthLook look MEMBER m_look NOTIFY changed)
public:
    explicit MonthFall(QQuickItem* parent = nullptr);
    void onTick(double seconds) override;

signals:
    void changed();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    MonthLook m_look;
    double m_time = 0;
};
