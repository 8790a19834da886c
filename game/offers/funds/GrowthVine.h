// What the growth funds grow, with a level at each row and leaves that hold the prizes: by night a vine that blooms in
// stars, and by day a tree (`isTree`) whose levels are apples.
//
//   VineStem { height: 250; odd: row % 2; grown: 1 }
//   VineLeaf { golden: true; grown: true; lean: 4 }
//   VineFlower { text: "12"; open: true }
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class VineLeaf : public UiPainted { // green ones grow to the left of the stem, golden ones to the right
    Q_OBJECT
    LOOK(bool, golden, SetGolden)
    LOOK(bool, grown, SetGrown) // if not, the leaf is pale
    LOOK(double, lean, SetLean) // degrees by which the leaf's tip hangs lower
    LOOK(bool, isTree, SetIsTree)
public:
    explicit VineLeaf(QQuickItem* parent = nullptr) : UiPainted({ 452, 224 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 12, 16, 12, 36 }; }
};

class VineStem : public UiPainted { // the piece of the stem beside one row; those of even and odd rows make one wave
    Q_OBJECT
    LOOK(bool, odd, SetOdd)
    LOOK(double, grown, SetGrown) // how much of the piece, from 0 to 1; the rest is still pale
    LOOK(bool, isTree, SetIsTree) // a tree's stem, which grows upwards
public:
    explicit VineStem(QQuickItem* parent = nullptr) : UiPainted({ 80, 250 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
};

class VineFlower : public UiPainted { // a level on the stem, a bud before it is reached
    Q_OBJECT
    LOOK(QString, text, SetText)
    LOOK(bool, open, SetOpen)
    LOOK(bool, next, SetNext) // the bud that opens next: it glows
    LOOK(bool, isTree, SetIsTree)
public:
    explicit VineFlower(QQuickItem* parent = nullptr) : UiPainted({ 128, 128 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
