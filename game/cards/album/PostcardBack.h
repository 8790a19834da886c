// The written side of a postcard, seen with the card itself: room for a few words on the left, the stamp on the right.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PostcardBack : public UiPainted {
    Q_OBJECT
    LOOK(bool, arrived, SetArrived, true) // its stamp has a postmark
public:
    explicit PostcardBack(QQuickItem* parent = nullptr) : UiPainted({ 880, 270 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(14, 26); }
};
