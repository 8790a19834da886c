// The photograph that hangs in a team's house: its ten best members in the garden.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class TeamPhoto : public UiPainted {
    Q_OBJECT
    LOOK(QString, people, SetPeople) // the members' pictures, the best first, one a line
    LOOK(bool, blurred, SetBlurred)  // until the camera has found its focus
public:
    explicit TeamPhoto(QQuickItem* parent = nullptr) : UiPainted({ 1000, 440 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(16, 28); }
};
