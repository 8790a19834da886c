#include "minigame/host/jigsaw/PuzzlePiece.h"
#include "engine/Node.h"
#include "ui/widgets/paint/JigsawShape.h"

REGISTER(PuzzlePiece)

PuzzlePiece::PuzzlePiece(QQuickItem* parent) : UiPainted({ 175, 220 }, parent) {}

void PuzzlePiece::paint(QPainter& painter, const QRectF& rect) const
{
    const auto shape = jigsawShape(number(), rect);
    if (kind() == Paper)
        painter.fillPath(shape, palette().milk);
    painter.strokePath(shape, QPen(kind() == Chosen ? palette().honey.base : palette().bark, 3));
}

QMarginsF PuzzlePiece::spill() const { return { 60, 60, 60, 60 }; }
