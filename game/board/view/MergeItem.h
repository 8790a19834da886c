// An item as the player sees it: one picture, shared by all items that look the same. It only shows what the model
// holds: however a motion ends, the item ends on its cell.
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

    // What the picture shows, besides what ItemData knows.
    struct Marks {
        bool isWanted = false; // an open order asks for this item
        bool isSelected = false;
        bool works = true; // false: the item is in the storage or asleep, and neither gives anything nor waits
    };
    void RefreshAllStates(const Marks& marks);
    void RefreshAllStates() { RefreshAllStates(m_marks); }
    bool IsTaskItem() const { return m_marks.isWanted; }

    QPointF Center() const { return position() + QPointF(side, side) / 2; }
    bool FindHome(); // asks the model for the item's cell, without moving there. False: the cell is the same as before
    bool IsHome() const { return position() == m_home; }
    bool IsNearHome() const { return QLineF(position(), m_home).length() < side / 2; } // true: the item takes touches
    bool HasArrived() const { return IsNearHome() && scale() > 0; }

    // ---- Motions. Each one replaces the motion before it, and begins where that had come to.
    void Rest();                    // stands on its cell, at once
    void Lift(double scale = 1.18); // follows a finger: MergeController places the item from now on
    void PlayTween_Flying(double seconds = .2);
    void PlayTween_CreateByFly(QPointF fromCenter);
    void PlayTween_CreateByScale(double delay = 0);
    void PlayTween_FlyingFromStore(QPointF fromCenter, double seconds);
    void PlayTween_Selected();
    void PlayTween_OpenPack();
    void PlayTween_BoxJump(); // for a box that waits for its first tap
    void PlayTween_CanMerge(QPointF lean);
    void PlayTween_BoxExpand(double delay);
    void Welcome(bool on); // grows while an equal item is held over this one
    void Refuse();
    void SendClock(); // the clock that the picture shows flies to the item's middle, and goes up in light there

    // ---- Last motions, which remove the item.
    void LeaveTo(QPointF center, double seconds, double scale, std::function<void()> then = {});
    void LeaveInCurveTo(QPointF center, std::function<void()> then);
    void Vanish() { LeaveTo(Center(), .15, .01); }

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    void Paint(QPainter& painter) const;
    void Twinkle(bool on);
    // At the end the item rests on its cell, unless `completed` does something else.
    void Play(const tw::SequencePtr& motion, bool inFront = false, std::function<void()> completed = {});
    tw::SequencePtr InPlace(); // begins with the way back to the item's cell
    tw::ClipPtr FlyTo(QPointF corner);

    Marks m_marks;
    int m_look = -1;                 // the picture, as a number: see MergeItem.cpp
    QQuickItem* m_sparkle = nullptr; // on an item that gives something, but has no bolt
    QPointF m_home;
    double m_homeZ = 0;
    bool m_isJumping = false;
};
