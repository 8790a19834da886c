// High up over the town, where the balloons are.
#pragma once
#include "game/shell/panels/TownScene.h"

class BalloonSky : public TownScene {
    Q_OBJECT
public:
    using TownScene::TownScene;

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
