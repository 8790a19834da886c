// Miss Lena's classroom, where the day's goals hang: the blackboard, her desk, the exercise sheet that she corrects in
// red, and the ruler along which the week grows.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ClassroomWall : public UiPainted {
    Q_OBJECT
    LOOK(double, floor, SetFloor) // height of the table at the foot; 0: no table
public:
    explicit ClassroomWall(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2160 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class Blackboard : public UiPainted { // somebody has wiped it, more or less
    Q_OBJECT
public:
    explicit Blackboard(QQuickItem* parent = nullptr) : UiPainted({ 1032, 570 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(18, 30); }
};

class TeacherAtDesk : public UiPainted { // Miss Lena; at the left end of her desk there is room for the chest
    Q_OBJECT
public:
    explicit TeacherAtDesk(QQuickItem* parent = nullptr) : UiPainted({ 464, 522 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 20, 0, 30, 40 }; }
};

class GoalBoxes : public UiPainted { // boxes drawn with chalk, one for each goal that the chest waits for
    Q_OBJECT
    LOOK(int, count, SetCount)
    LOOK(int, done, SetDone)
public:
    explicit GoalBoxes(QQuickItem* parent = nullptr) : UiPainted({ 444, 62 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class ExerciseSheet : public UiPainted { // the top sheet of a pad
    Q_OBJECT
public:
    explicit ExerciseSheet(QQuickItem* parent = nullptr) : UiPainted({ 1000, 940 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(16, 26); }
};

class RedPen : public UiPainted { // Miss Lena's line through what is done, or her tick
    Q_OBJECT
    LOOK(bool, tick, SetTick)
    LOOK(double, drawn, SetDrawn, 1) // the part that is drawn, 0 to 1
public:
    explicit RedPen(QQuickItem* parent = nullptr) : UiPainted({ 400, 50 }, parent) {}
    void Draw(); // begins to draw, from 0 on

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
};

class WeekRuler : public UiPainted { // each reward of the week has an equal part of the ruler
    Q_OBJECT
    LOOK(int, steps, SetSteps, 5)
    LOOK(double, reached, SetReached) // 0 to 1
public:
    explicit WeekRuler(QQuickItem* parent = nullptr) : UiPainted({ 1020, 118 }, parent) {}
    double At(double share) const { return 8 + (width() - 78) * share; }

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 18); }
};
