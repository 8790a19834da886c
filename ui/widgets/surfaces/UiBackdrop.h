// What lies behind panels and pages: colour from top to foot with a quiet star pattern, or a dark veil; where something
// is to be celebrated, with light and rays.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiBackdrop : public UiPainted {
    Q_OBJECT
    LOOK(QColor, color, SetColor, palette().glade)
    LOOK(QColor, foot, SetFoot, palette().gladeFoot)
    LOOK(double, pattern, SetPattern, .12)
    LOOK(bool, veil, SetVeil) // night over the screen behind a popup, in place of colours and pattern
    LOOK(double, rays, SetRays)
    LOOK(double, glow, SetGlow)
    LOOK(double, lightY, SetLightY, 780) // where rays and glow come from
public:
    explicit UiBackdrop(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2160 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
