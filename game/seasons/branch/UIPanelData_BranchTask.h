// Asks for the list of orders on a festival's board.
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_BranchTask : UIPanelDataBase {
    explicit UIPanelData_BranchTask(MergeLevelType levelType)
        : UIPanelDataBase("UIPanel_BranchTask", UIShowLayer::Popup), levelType(levelType)
    {
    }
    MergeLevelType levelType;
};
