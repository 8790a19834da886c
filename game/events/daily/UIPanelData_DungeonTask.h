// Asks for the panel with what an event's board wants, and what it gives for it.
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_DungeonTask : UIPanelDataBase {
    explicit UIPanelData_DungeonTask(MergeLevelType levelType)
        : UIPanelDataBase(IsDungeon(levelType) ? "UIPanel_ExpeditionTask" : "UIPanel_DungeonTask", UIShowLayer::Popup),
          levelType(levelType)
    {
    }
    MergeLevelType levelType;
};
