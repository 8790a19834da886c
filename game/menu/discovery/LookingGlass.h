// Lily's looking glass, as wide as the screen. What lies under it stands between two of them: the glass itself, and the
// light on it.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class LookingGlass : public UiPainted {
    Q_OBJECT
    LOOK(bool, shine, SetShine) // only the light
public:
    explicit LookingGlass(QQuickItem* parent = nullptr) : UiPainted({ 1080, 1080 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
