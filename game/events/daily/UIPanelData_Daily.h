// Asks for the panel of the day's event: what it is about, or that yesterday's is over. Others tell of their end there, too.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include "ui/panels/UIPanelDataBase.h"
#include "ui/widgets/paint/UiPalette.h"
#include <QPointF>

enum class DailyOpenType { NORMAL, DAILYEND, BRANCHEND };

struct EventNews {
    MergeLevelType board = MergeLevelType::none;
    QString host, title, speech, giftsTitle;
    UiRamp ramp;
    Rewards gifts;                            // that it gives, or would have given
    Rewards consolation {};                   // for who has missed it
    std::function<void(QPointF from)> pay {}; // that one, as the panel closes
    QString place {};                         // template of where it took place; empty: the day's own
};

struct UIPanelData_Daily : UIPanelDataBase {
    explicit UIPanelData_Daily(DailyOpenType dailyOpen)
        : UIPanelDataBase("UI_Panel_Daily", UIShowLayer::Popup), dailyOpen(dailyOpen)
    {
    }
    DailyOpenType dailyOpen;
    EventNews news; // of BRANCHEND; those of the day are known there
};
