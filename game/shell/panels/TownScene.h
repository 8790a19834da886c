// The town in its meadow, painted: what lies behind the loading screen and the home page, and where the intro film
// plays. It stands on the foot of the screen; a taller one has more sky, a wider one more land.
#pragma once
#include "ui/widgets/UiPainted.h"

class TownScene : public UiPainted {
    Q_OBJECT
    LOOK(QColor, light, SetLight, Qt::white) // that falls on it; white is noon
public:
    explicit TownScene(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2160 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
