// The steps of a season's track, one below the other. The line beside them is golden as far as the points have come.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/seasons/boards/PointsBoard.h"

class BranchRedeemScrollController : public RecyclingList {
    Q_OBJECT
public:
    void onCreated() override;
    void SetData(MergeLevelType board); // called again when a gift was claimed or points have come
    // Glides to the first step that wasn't claimed; tells how many seconds that takes.
    double JumpToCurrentData();

private:
    double LineOf(int points) const;
    void ShowLine(double length);

    QList<RewardLadder::Step> _data;
    MergeLevelType curLevelType = MergeLevelType::none;
    double m_line = 0; // how much of the line is golden
};
