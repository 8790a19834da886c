// The steps of a season's track, one below the other. The line beside them is golden as far as the points have come.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/seasons/boards/PointsBoard.h"

class BranchRedeemScrollController : public RecyclingList {
    Q_OBJECT
public:
    void onCreated() override;
    void SetData(MergeLevelType board); // and again when something was claimed, or there are more points
    double JumpToCurrentData();         // glides to the first step that wasn't claimed; until it is there

private:
    double LineOf(int points) const;
    void ShowLine(double length);

    QList<RewardLadder::Step> _data;
    MergeLevelType curLevelType = MergeLevelType::none;
    double m_line = 0; // how long it is
};
