// Andrew's kitchen with its belt: out of the oven that runs up, across the table and down again, to who eats what nobody takes.
//
// All of it is one touch area, so that nobody misses a plate that moves: the nearest one counts, where it was when the finger
// came down. What a finger has lifted off its plate flies back there, wherever that is by then.
#pragma once
#include "engine/scene/Touch.h"
#include "game/seasons/quick/RotateMergeRun.h"

class MergeController;
class MergeItem;
class UI_RotateMergeMoveItem;
class UiPart;

class RotateMergeBelt : public TouchItem {
    Q_OBJECT
    Q_PROPERTY(double table MEMBER m_table NOTIFY changed) // heights: where it begins,
    Q_PROPERTY(double oven MEMBER m_oven NOTIFY changed)   // where the goods come from, and
    Q_PROPERTY(double mouth MEMBER m_mouth NOTIFY changed) // where they end
public:
    explicit RotateMergeBelt(QQuickItem* parent = nullptr);
    void Begin(std::shared_ptr<RotateMergeRun> run);
    void Ride(double seconds); // and what the run says of its plates
    QPointF Mouth() const { return At(Length()).place; }

signals:
    void changed();
    void missed(); // somebody eats it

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

    UI_RotateMergeMoveItem* PlateOf(const MergeItemPtr& item) const; // null: it has left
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
    QList<UI_RotateMergeMoveItem*> m_plates, m_washed; // the first ones as the run has them
    MergeItemPtr m_held;                               // under the finger
    bool m_isOut = false;                              // off its plate
    bool m_isLaid = false;                             // and on the board
};
