// Asks for the panel of the day's event: what it is about, or that yesterday's is over. It also tells of a season's
// end.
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
    Rewards gifts;                            // what the event gives, or would have given
    Rewards consolation {};                   // for a player who has missed the event
    std::function<void(QPointF from)> pay {}; // gives the consolation, as the panel closes
    QString place {};                         // template of the place where the event was; empty: DailyPlace
};

struct UIPanelData_Daily : UIPanelDataBase {
    explicit UIPanelData_Daily(DailyOpenType dailyOpen)
        : UIPanelDataBase("UI_Panel_Daily", UIShowLayer::Popup), dailyOpen(dailyOpen)
    {
    }
    DailyOpenType dailyOpen;
    EventNews news; // only for BRANCHEND: the panel itself knows what to tell of a day's event
};
