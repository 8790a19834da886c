// Asks for the panel of the day's event: what it is about, or that yesterday's is over.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

enum class DailyOpenType { NORMAL, DAILYEND, BRANCHEND };

struct UIPanelData_Daily : UIPanelDataBase {
    explicit UIPanelData_Daily(DailyOpenType dailyOpen)
        : UIPanelDataBase("UI_Panel_Daily", UIShowLayer::Popup), dailyOpen(dailyOpen)
    {
    }
    DailyOpenType dailyOpen;
};
