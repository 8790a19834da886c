// Asks to tell that a month's pass has ended.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_EndBattlePass : UIPanelDataBase {
    explicit UIPanelData_EndBattlePass(int month)
        : UIPanelDataBase("UIPanel_EndBattlePass", UIShowLayer::Popup), endMonthIndex(month)
    {
    }
    int endMonthIndex; // 1 to 12
};
