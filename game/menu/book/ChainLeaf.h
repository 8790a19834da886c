// A page of the collection book: paper with a line of thread, and a wooden head.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ChainLeaf : public UiPainted {
    Q_OBJECT
public:
    explicit ChainLeaf(QQuickItem* parent = nullptr) : UiPainted({ 916, 394 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
