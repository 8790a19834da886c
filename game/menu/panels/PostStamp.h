// A postage stamp: something of the town on a coloured ground. Every letter has the one that its number chooses.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PostStamp : public UiPainted {
    Q_OBJECT
    LOOK(int, motif, SetMotif)
    LOOK(bool, cancelled, SetCancelled) // with the mark of the post office
public:
    explicit PostStamp(QQuickItem* parent = nullptr) : UiPainted({ 150, 170 }, parent) {}
    void ShowFor(qint64 letter);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return cancelled() ? QMarginsF(80, 0, 28, 40) : QMarginsF(); }
};
