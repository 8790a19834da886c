// A badge over a corner: "!" for something that waits, a number when it counts, "tick" as icon for what is done. Its
// height says how large it is; it grows with its text.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiDot : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().coral)
    LOOK(QString, text, SetText)
    LOOK(QString, icon, SetIcon)
public:
    explicit UiDot(QQuickItem* parent = nullptr);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(4, 12); }
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void Measure();
};
