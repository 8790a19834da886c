// What an order pays: coins, a star and sometimes an item.
#pragma once
#include "engine/Node.h"
#include "game/items/MergeRewardItem.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/words/UiText.h"

class TaskReward : public Node {
    Q_OBJECT
    REF(UiText, t_Coins)
    REF(IconRoot, extraReward)
public:
    void Init(const Rewards& rewards);
};
