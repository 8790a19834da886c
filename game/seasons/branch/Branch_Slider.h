// The bar for the points of a festival or a season, on its board. The bar slides in from above while points fly to it,
// and away again. The points are booked already: the bar only counts up as they land. If a bar stands beside the orders
// (NextGift), they fly to that one.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/run/Tween.h"
#include "game/seasons/boards/PointsBoard.h"
#include "ui/widgets/surfaces/UiBar.h"

class Branch_Slider : public Node {
    Q_OBJECT
    REF(UiBar, slider)
    REF(Picture, icon)
public:
    // Shows the reward "points": they fly to the bar. Does nothing while a panel is open that has a bar of its own.
    static void Fly(const MergeRewardItem& points, QPointF from, double delay);

protected:
    void RefreshUI(bool isLanding = true); // false: more points are about to come
    MergeLevelType m_board = MergeLevelType::none;

private:
    void Receive(const MergeRewardItem& points, QPointF from, double delay);
    void Land(double points);
    virtual void DoAniIN();
    virtual void DoAniOut();

    double m_flying = 0; // points on their way to the bar; each picture carries its share
    tw::PlayPtr m_slide;
};
