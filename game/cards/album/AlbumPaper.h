// One page's paper, with the place on it where its cards were taken. It is painted at half its size, for a scale of 2:
// the place is out of focus, and made in no time.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class AlbumPaper : public UiPainted {
    Q_OBJECT
    LOOK(QString, place, SetPlace) // a picture; without one there is nothing to be seen
public:
    explicit AlbumPaper(QQuickItem* parent = nullptr) : UiPainted({ 476, 905 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) override;
};
