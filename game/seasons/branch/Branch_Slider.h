// The bar of a festival's or a season's points, on its board: it slides in from above while some fly there, and away again.
// They are the player's already; it only counts up as they land. Where one stands beside the orders (NextGift), they fly there.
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
    // How the reward "points" is shown. Where a panel with a bar of its own is open, that one does it.
    static void Fly(const MergeRewardItem& points, QPointF from, double delay);

protected:
    void RefreshUI(bool isLanding = true); // false: more points are about to come
    MergeLevelType m_board = MergeLevelType::none;

private:
    void Receive(const MergeRewardItem& points, QPointF from, double delay);
    void Land(double points);
    virtual void DoAniIN();
    virtual void DoAniOut();

    double m_flying = 0; // points; each picture has its share
    tw::PlayPtr m_slide;
};
