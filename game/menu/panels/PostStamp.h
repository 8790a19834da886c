// A postage stamp: something of the town on a coloured ground. A letter's id decides which stamp it has.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PostStamp : public UiPainted {
    Q_OBJECT
    LOOK(int, motif, SetMotif)
    LOOK(bool, cancelled, SetCancelled) // the stamp has the post office's mark
public:
    explicit PostStamp(QQuickItem* parent = nullptr) : UiPainted({ 150, 170 }, parent) {}
    void ShowFor(qint64 letter);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return cancelled() ? QMarginsF(80, 0, 28, 40) : QMarginsF(); }
};
