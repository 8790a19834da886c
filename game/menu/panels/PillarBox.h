// The town's red pillar box, in any height: the slot that letters hang out of, and the sorting shelf in its belly,
// which begins at `shelfY`.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PillarBox : public UiPainted {
    Q_OBJECT
    LOOK(bool, shut, SetShut) // a flap covers the slot, as there is no letter
    LOOK(double, shelfY, SetShelfY, 1400)
public:
    explicit PillarBox(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2160 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;

private:
    void PaintSlot(QPainter& painter) const;
    void PaintShelf(QPainter& painter, double foot) const;
};
