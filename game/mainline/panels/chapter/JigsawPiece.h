// A piece of the chapter's picture, which has five by five: the storm cloud that covers the piece, or its outline. It
// is painted larger than its place, since pieces reach into their neighbours.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class JigsawPiece : public UiPainted {
    Q_OBJECT
    LOOK(int, number, SetNumber) // from 0, row by row
    LOOK(bool, outline, SetOutline)
public:
    explicit JigsawPiece(QQuickItem* parent = nullptr) : UiPainted({ 188, 264 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 60, 60, 60, 60 }; }
};
