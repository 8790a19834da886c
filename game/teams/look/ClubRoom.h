// The inside of a team's house: boards, a beam along the top where its front ends, and a counter at the foot.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ClubRoom : public UiPainted {
    Q_OBJECT
    LOOK(bool, beam, SetBeam)
    LOOK(double, counter, SetCounter) // its height; 0: there is none
public:
    explicit ClubRoom(QQuickItem* parent = nullptr) : UiPainted({ 1080, 1556 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
