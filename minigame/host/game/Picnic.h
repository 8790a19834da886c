// Where the tile game is played: the meadow with one blanket for the whole town, the board with the helpers at its foot, and
// the bread tray.
#pragma once
#include "ui/widgets/motion/IdleMotion.h"
#include "ui/widgets/paint/UiPainted.h"

class PicnicMeadow : public UiPainted {
    Q_OBJECT
    LOOK(double, blanket, SetBlanket, 214) // where it begins, and
    LOOK(double, blanketFoot, SetBlanketFoot, 1706)
    LOOK(double, board, SetBoard, 1784) // where that one begins
public:
    explicit PicnicMeadow(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2160 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class PicnicWood : public UiPainted { // a tray, or a plain sign
    Q_OBJECT
    LOOK(int, places, SetPlaces) // for tiles
public:
    explicit PicnicWood(QQuickItem* parent = nullptr) : UiPainted({ 1036, 222 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(16, 26); }
};

class AntWalk : public IdleMotion { // to the left, over and over
    Q_OBJECT
    Q_PROPERTY(double way MEMBER m_way)
    Q_PROPERTY(double behind MEMBER m_behind) // the first one
    Pose At(double seconds) const override;
    double m_way = 1080, m_behind = 0;
};
