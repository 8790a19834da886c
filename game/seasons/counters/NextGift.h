// Beside the orders of a festival: how far its points are from the next gift, and the way to all of them.
#pragma once
#include "game/seasons/branch/Branch_Slider.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/RedPoint.h"

class NextGift : public Branch_Slider {
    Q_OBJECT
    REF(UiButton, btn_Gifts)
    REF(RedPoint, news)
    REF(QQuickItem, light) // in the windows of the festival's house
    Q_PROPERTY(int board READ board WRITE SetBoard)
public:
    int board() const { return int(m_board); }
    void SetBoard(int board);

private:
    void DoAniIN() override {} // this bar always stands there
    void DoAniOut() override;
    int StepsReached() const;

    int m_reached = 0; // steps that were reached when points last landed
};
