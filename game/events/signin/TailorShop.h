// What the tailor's shop is painted with: his window with its stage and curtains, and a dresser with seven drawers.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class TailorStage : public UiPainted { // the inside of the window: the floor, and a round stage on it
    Q_OBJECT
    // Seen from inside: behind the stage lies the town, not a wall in the tailor's colours.
    LOOK(bool, inside, SetInside)
public:
    explicit TailorStage(QQuickItem* parent = nullptr) : UiPainted({ 948, 480 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class TailorFrame : public UiPainted { // the frame around the window
    Q_OBJECT
    LOOK(bool, glass, SetGlass, true)
public:
    static constexpr double side = 26;
    explicit TailorFrame(QQuickItem* parent = nullptr) : UiPainted({ 1000, 540 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class TailorCurtain : public UiPainted { // the left curtain of a pair, unless it is mirrored
    Q_OBJECT
    LOOK(bool, tied, SetTied) // tied to the side; if not, the curtain hangs straight down
public:
    explicit TailorCurtain(QQuickItem* parent = nullptr) : UiPainted({ 250, 480 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class TailorDresser : public UiPainted {
    Q_OBJECT
public:
    explicit TailorDresser(QQuickItem* parent = nullptr) : UiPainted({ 1040, 1200 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(14, 30); }
};

class TailorDrawer : public UiPainted { // a drawer with its plate, a place on paper and two on velvet
    Q_OBJECT
    LOOK(bool, golden, SetGolden)
public:
    explicit TailorDrawer(QQuickItem* parent = nullptr) : UiPainted({ 980, 156 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(16, 30); }
};

class TailorButton : public UiPainted { // a button with four holes, dull until it is sewn on
    Q_OBJECT
    LOOK(bool, sewn, SetSewn)
public:
    explicit TailorButton(QQuickItem* parent = nullptr) : UiPainted({ 72, 72 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
