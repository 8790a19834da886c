// Miss Lena's classroom, where the day's goals hang: the blackboard, her desk, the exercise sheet that she corrects in red,
// and the ruler along which the week grows.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ClassroomWall : public UiPainted {
    Q_OBJECT
    LOOK(double, floor, SetFloor) // as high as the table at the foot; 0: there is none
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

class TeacherAtDesk : public UiPainted { // there is room for a chest at its left end
    Q_OBJECT
public:
    explicit TeacherAtDesk(QQuickItem* parent = nullptr) : UiPainted({ 464, 522 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 20, 0, 30, 40 }; }
};

class GoalBoxes : public UiPainted { // drawn with chalk, one for each goal that the chest waits for
    Q_OBJECT
    LOOK(int, count, SetCount)
    LOOK(int, done, SetDone)
public:
    explicit GoalBoxes(QQuickItem* parent = nullptr) : UiPainted({ 444, 62 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class ExerciseSheet : public UiPainted { // the upper one of a pad
    Q_OBJECT
public:
    explicit ExerciseSheet(QQuickItem* parent = nullptr) : UiPainted({ 1000, 940 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(16, 26); }
};

class RedPen : public UiPainted { // a line through what is done, or a tick, as only she makes them
    Q_OBJECT
    LOOK(bool, tick, SetTick)
    LOOK(double, drawn, SetDrawn, 1) // 0 to 1
public:
    explicit RedPen(QQuickItem* parent = nullptr) : UiPainted({ 400, 50 }, parent) {}
    void Draw(); // now

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
};

class WeekRuler : public UiPainted { // each reward of the week has as much of it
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
