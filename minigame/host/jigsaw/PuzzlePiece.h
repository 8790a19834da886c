// A piece of Benjamin's pictures, five by five of them: paper over what isn't won yet, the golden outline of the chosen one, or
// only the seam around what is. Beside its place it takes the room for what reaches into its neighbours.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PuzzlePiece : public UiPainted {
    Q_OBJECT
    LOOK(int, number, SetNumber) // from 0, row by row
    LOOK(int, kind, SetKind)
public:
    enum Kind { Paper, Chosen, Seam };
    Q_ENUM(Kind)
    explicit PuzzlePiece(QQuickItem* parent = nullptr);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
