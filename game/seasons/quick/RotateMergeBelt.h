// Andrew's kitchen with its belt, which runs out of the oven, up, across the table and down again, to Max, who eats
// what nobody takes.
//
// The whole belt is one touch area, so that nobody misses a plate that moves: the nearest one counts, where it was when
// the finger came down. Goods that a finger has lifted off their plate fly back to it, wherever it is by then.
#pragma once
#include "engine/scene/Touch.h"
#include "game/seasons/quick/RotateMergeRun.h"

class MergeController;
class MergeItem;
class UI_RotateMergeMoveItem;
class UiPart;

class RotateMergeBelt : public TouchItem {
    Q_OBJECT
    Q_PROPERTY(double table MEMBER m_table NOTIFY changed) // height of the table's edge
    Q_PROPERTY(double oven MEMBER m_oven NOTIFY changed)   // height at which the belt leaves the oven
    Q_PROPERTY(double mouth MEMBER m_mouth NOTIFY changed) // height at which the belt ends
public:
    explicit RotateMergeBelt(QQuickItem* parent = nullptr);
    void Begin(std::shared_ptr<RotateMergeRun> run);
    void Ride(double seconds); // moves the belt, and shows the run's plates
    QPointF Mouth() const { return At(Length()).place; }

signals:
    void changed();
    void missed(); // Max eats what lay on a plate

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    struct Place {
        QPointF place;
        double turn; // degrees; 0: up
    };
    void Prepare();
    double Length() const;
    Place At(double way) const;
    QPainterPath Path() const;
    void Paint(QPainter& painter) const;

    UI_RotateMergeMoveItem* PlateOf(const MergeItemPtr& item) const; // null: the item's plate has left
    void TakeOff(UI_RotateMergeMoveItem* plate);
    void Press(QPointF canvas);
    void Put(const MergeItemPtr& item, QPointF from);
    void Pull(QPointF canvas);
    void PutDown(const std::function<void(MergeController&)>& letGo, QPointF canvas);
    void FlyBack(const MergeItemPtr& item, MergeItem* view);

    double m_table = 0, m_oven = 0, m_mouth = 0;
    std::shared_ptr<RotateMergeRun> m_run;
    double m_moved = 0;
    QList<UiPart*> m_arrows;
    QList<UI_RotateMergeMoveItem*> m_plates, m_washed; // m_plates: as the run has them. m_washed: to be used again
    MergeItemPtr m_held;                               // the item under the finger
    bool m_isOut = false;                              // the item was lifted off its plate
    bool m_isLaid = false;                             // the item lies on the board
};
