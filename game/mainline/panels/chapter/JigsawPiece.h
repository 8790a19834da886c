// A piece of the chapter's picture, five by five of them: the storm cloud that covers it, or its outline. Beside its place
// it takes the room for what reaches into its neighbours.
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
