// One page's paper, with the place on it where its cards were taken.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class AlbumPaper : public UiPainted {
    Q_OBJECT
    LOOK(QString, place, SetPlace) // a picture of 1080 x 2160
public:
    explicit AlbumPaper(QQuickItem* parent = nullptr) : UiPainted({ 952, 1810 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
