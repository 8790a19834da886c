// The town in its meadow, painted: it lies behind the first loading screen, and the intro film begins there.
// Its foot is the foot of the screen; a taller screen shows more sky, a wider one more land.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class TownScene : public UiPainted {
    Q_OBJECT
public:
    explicit TownScene(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2160 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
