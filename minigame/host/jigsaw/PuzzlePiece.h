// A piece of Benjamin's pictures, five by five of them, as large as its place. Beside that it takes the room for what reaches
// into its neighbours.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PuzzlePiece : public UiPainted {
    Q_OBJECT
    LOOK(int, number, SetNumber) // from 0, row by row
    LOOK(int, kind, SetKind)
public:
    // Thin paper over what isn't won yet, the golden outline of the chosen one, only the seam around what is won, or white
    // light in its shape.
    enum Kind { Paper, Chosen, Seam, Flash };
    Q_ENUM(Kind)
    explicit PuzzlePiece(QQuickItem* parent = nullptr) : UiPainted({ 175, 220 }, parent) {}

    static void PaintOutline(QPainter& painter, const QPainterPath& shape); // the golden one

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
