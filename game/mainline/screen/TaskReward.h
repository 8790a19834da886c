// What an order pays: coins, a star and sometimes an item.
#pragma once
#include "engine/Node.h"
#include "game/items/MergeRewardItem.h"

class IconRoot;
class UiText;

class TaskReward : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiText, t_Coins)
    REF(IconRoot, extraReward)
public:
    void Init(const Rewards& rewards);
};
