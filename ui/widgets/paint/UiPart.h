// A painted piece of a widget that moves by itself: a knob, a plate, a fill. Its picture is shared by all that show the
// same key at the same size.
#pragma once
#include "ui/widgets/paint/UiPaint.h"
#include <QQuickItem>

struct UiLook {
    QString key;
    std::function<void(QPainter&, const QRectF&)> paint;
    QMarginsF spill {}; // room around the piece, for its shadow
};
UiLook KnobLook(const UiRamp& ramp, double dot = 0); // a knob that a finger moves; `dot`: the size of its white middle

class UiPart : public QQuickItem {
public:
    explicit UiPart(QQuickItem* parent);
    void Show(UiLook look);

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    UiLook m_look;
};
