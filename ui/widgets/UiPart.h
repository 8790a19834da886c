// A painted piece of a widget that moves by itself: a knob, a plate, a number. Its picture is shared, like that of a
// whole widget.
#pragma once
#include "ui/widgets/UiPaint.h"
#include <QMarginsF>
#include <QQuickItem>

struct UiLook {
    QString key; // holds everything that changes the drawing, save the size
    std::function<void(QPainter&, const QRectF&)> paint;
    QMarginsF spill {}; // room around the piece, for its shadow
};

UiLook TextLook(const QString& text, const paint::Lettering& letters); // shrinks to 70 % before it is cut
UiLook KnobLook(const UiRamp& ramp, double dot = 0); // what a finger shoves; `dot` across, in its middle

class UiPart : public QQuickItem {
public:
    explicit UiPart(QQuickItem* parent);
    void Show(UiLook look);

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    UiLook m_look;
};
