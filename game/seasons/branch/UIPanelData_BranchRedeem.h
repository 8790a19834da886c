// Asks for the track of a season: what its points open.
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_BranchRedeem : UIPanelDataBase {
    explicit UIPanelData_BranchRedeem(MergeLevelType levelType)
        : UIPanelDataBase("UIPanel_BranchRedeem", UIShowLayer::Popup), levelType(levelType)
    {
    }
    MergeLevelType levelType;
};
