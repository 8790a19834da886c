// One of the five by five pieces of Benjamin's pictures. The item is as large as its place; knobs are painted beyond.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PuzzlePiece : public UiPainted {
    Q_OBJECT
    LOOK(int, number, SetNumber) // from 0, row by row
    LOOK(int, kind, SetKind)
public:
    // Paper: thin paper over a piece that isn't won yet. Chosen: the golden outline. Seam: only the edge of a won
    // piece. Flash: white light in the piece's shape.
    enum Kind { Paper, Chosen, Seam, Flash };
    Q_ENUM(Kind)
    explicit PuzzlePiece(QQuickItem* parent = nullptr) : UiPainted({ 175, 220 }, parent) {}

    static void PaintOutline(QPainter& painter, const QPainterPath& shape); // the golden outline

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
