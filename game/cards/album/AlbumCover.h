// The open album that lies on the table: its boards, and the edges of all its pages. The page itself lies on it.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class AlbumCover : public UiPainted {
    Q_OBJECT
public:
    explicit AlbumCover(QQuickItem* parent = nullptr) : UiPainted({ 1048, 1908 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(22, 40); }
};
