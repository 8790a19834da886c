// The fair outside the town, painted behind the stalls. The picture stands on the foot of the screen: a taller screen
// shows more sky, a wider one more land.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class FairGround : public UiPainted {
    Q_OBJECT
public:
    explicit FairGround(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2160 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
