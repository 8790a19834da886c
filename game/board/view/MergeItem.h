// An item as the player sees it: one light picture, shared by all that look the same. It only shows what the model holds:
// whichever way its motions end, it ends at its place.
#pragma once
#include "engine/run/Tween.h"
#include "game/board/model/MergeItemData.h"
#include <QQuickItem>

class MergeItem : public QQuickItem {
    Q_OBJECT
public:
    static constexpr double side = 150;

    MergeItem(const MergeItemPtr& item, QQuickItem* parent);
    const MergeItemPtr ItemData;

    // What is to be seen on it, beside what it knows of itself.
    struct Marks {
        bool isWanted = false; // by an open order
        bool isSelected = false;
        bool works = true; // false: it is in the storage or asleep, and neither gives anything nor waits
    };
    void RefreshAllStates(const Marks& marks);
    void RefreshAllStates() { RefreshAllStates(m_marks); }
    bool IsTaskItem() const { return m_marks.isWanted; }

    QPointF Center() const { return position() + QPointF(side, side) / 2; }
    bool FindHome(); // its cell, by the model; it isn't there yet. False: that is where it lived before
    bool IsHome() const { return position() == m_home; }
    bool IsNearHome() const { return QLineF(position(), m_home).length() < side / 2; } // it can be touched there
    bool HasArrived() const { return IsNearHome() && scale() > 0; }

    // ---- Motions. Each takes the place of the one before, from where that had come.
    void Rest();                    // at home, at once
    void Lift(double scale = 1.18); // under a finger, which places it from now on
    void PlayTween_Flying(double seconds = .2);
    void PlayTween_CreateByFly(QPointF fromCenter);
    void PlayTween_CreateByScale(double delay = 0);
    void PlayTween_FlyingFromStore(QPointF fromCenter, double seconds);
    void PlayTween_Selected();
    void PlayTween_OpenPack();
    void PlayTween_BoxJump(); // a box that waits for its first tap
    void PlayTween_CanMerge(QPointF lean);
    void PlayTween_BoxExpand(double delay);
    void Welcome(bool on); // an equal one hovers over it
    void Refuse();

    // ---- Its last ones: then it is gone.
    void LeaveTo(QPointF center, double seconds, double scale, std::function<void()> then = {});
    void Vanish() { LeaveTo(Center(), .15, .01); }

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    void Paint(QPainter& painter) const;
    // At its end it rests, unless `completed` has something else to do.
    void Play(const tw::SequencePtr& motion, bool inFront = false, std::function<void()> completed = {});
    tw::SequencePtr InPlace(); // begins by going home

    Marks m_marks;
    int m_look = -1; // see MergeItem.cpp
    QPointF m_home;
    double m_homeZ = 0;
    bool m_isJumping = false;
};
