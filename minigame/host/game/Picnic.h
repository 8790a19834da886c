// Where the tile game is played: the meadow with one blanket for the whole town, the board with the helpers at its
// foot, and the bread tray. Panels show parts of it.
#pragma once
#include "ui/widgets/motion/IdleMotion.h"
#include "ui/widgets/paint/UiPainted.h"

class PicnicMeadow : public UiPainted {
    Q_OBJECT
    LOOK(double, blanket, SetBlanket, 214) // top of the blanket
    LOOK(double, blanketFoot, SetBlanketFoot, 1706)
    LOOK(double, board, SetBoard, 1784) // top of the board with the helpers
public:
    explicit PicnicMeadow(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2160 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class PicnicWood : public UiPainted { // a tray, or a plain sign
    Q_OBJECT
    LOOK(int, places, SetPlaces) // places for tiles; 0: a plain sign
    LOOK(bool, full, SetFull)    // the tray is full, and red with effort
public:
    explicit PicnicWood(QQuickItem* parent = nullptr) : UiPainted({ 1036, 222 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(16, 26); }
};

class PicnicCloth : public UiPainted { // a piece of the blanket
    Q_OBJECT
public:
    explicit PicnicCloth(QQuickItem* parent = nullptr) : UiPainted({ 892, 500 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class PicnicHill : public UiPainted { // the meadow's edge, from the side
    Q_OBJECT
public:
    explicit PicnicHill(QQuickItem* parent = nullptr) : UiPainted({ 1080, 280 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class PicnicTile : public UiPainted {
    Q_OBJECT
    LOOK(QString, face, SetFace)
    Q_PROPERTY(int place MEMBER place) // the tile's place in the tray
public:
    explicit PicnicTile(QQuickItem* parent = nullptr);
    int place = 0;

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};

class TileHop : public IdleMotion { // a tile hops out of the tray to its own place, over and over
    Q_OBJECT
    Q_PROPERTY(QPointF from MEMBER m_from)    // where the tray is, seen from the tile's own place
    Q_PROPERTY(double behind MEMBER m_behind) // seconds after the first tile
    Pose At(double seconds) const override;
    QPointF m_from;
    double m_behind = 0;
};

class AntWalk : public IdleMotion { // an ant walks to the left, over and over
    Q_OBJECT
    Q_PROPERTY(double way MEMBER m_way)
    Q_PROPERTY(double rest MEMBER m_rest)     // the way on which nobody sees the ant, until it begins anew
    Q_PROPERTY(double behind MEMBER m_behind) // how far behind the first ant
    Pose At(double seconds) const override;
    double m_way = 1080, m_rest = 900, m_behind = 0;
};
