// Asks for the gifts of a festival.
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_FestivalRedeem : UIPanelDataBase {
    explicit UIPanelData_FestivalRedeem(MergeLevelType levelType)
        : UIPanelDataBase("UIPanel_FestivalRedeem", UIShowLayer::Popup), levelType(levelType)
    {
    }
    MergeLevelType levelType;
};
