// A picture under glass, in a golden frame. Without a picture it shows bare canvas.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiGoldFrame : public UiPainted {
    Q_OBJECT
    LOOK(QString, picture, SetPicture)
    LOOK(double, band, SetBand, 16) // how wide the gold is
    LOOK(double, tall, SetTall)     // the picture's height divided by its width; 0: it fills the frame
public:
    explicit UiGoldFrame(QQuickItem* parent = nullptr);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(22, 30); }

private:
    void PaintPicture(QPainter& painter, const QRectF& canvas) const;
};
