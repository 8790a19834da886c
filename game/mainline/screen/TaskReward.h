// What an order pays: coins, a star or a season's points, and sometimes an item.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/words/UiText.h"

class TaskReward : public Node {
    Q_OBJECT
    REF(UiText, t_Coins)
    REF(Picture, star)
    REF(UiText, t_Stars)
    REF(IconRoot, extraReward)
public:
    void Init(const Rewards& rewards, MergeLevelType board);
    static QString PointsPicture(MergeLevelType board); // each festival has its own picture for its points
};
