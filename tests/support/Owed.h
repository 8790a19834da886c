// Takes all that the game still owes, as the player does on the home page.
#pragma once
#include "engine/run/Loop.h"
#include "game/shell/rewards/OwedRewards.h"
#include "ui/panels/UISystem.h"

inline void takeOwed()
{
    auto& panels = UISystem::Instance();
    const auto closeAll = [&panels] {
        loop().run(.5);
        panels.HideAllUI();
        loop().run(.5);
    };
    OwedRewards::Instance().GiveAll();
    while (OwedRewards::Instance().ShowNext() || panels.HasWaiting())
        closeAll();
    closeAll();
}
