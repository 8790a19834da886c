// A volume of the collection book, in any size: open, or shut with an item on its cover.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class OpenBook : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().coral)
    LOOK(QString, cover, SetCover) // a picture; empty: the book is open
public:
    explicit OpenBook(QQuickItem* parent = nullptr) : UiPainted({ 1044, 1856 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(26, 44) + QMarginsF(0, 0, 0, 40); }

private:
    void PaintPages(QPainter& painter, const QRectF& rect) const;
    void PaintMedal(QPainter& painter, const QRectF& rect) const;
};
