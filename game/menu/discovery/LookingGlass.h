// Lily's looking glass, as wide as the screen. It takes two of these items: the glass, and a second one with `shine`
// above what lies under the glass.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class LookingGlass : public UiPainted {
    Q_OBJECT
    LOOK(bool, shine, SetShine) // draws only the light on the glass
public:
    explicit LookingGlass(QQuickItem* parent = nullptr) : UiPainted({ 1080, 1080 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
