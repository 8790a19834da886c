// Shows the album of cards from outside: all of its groups. It stands over the counters.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_CardGroup : UIPanelDataBase {
    UIPanelData_CardGroup() : UIPanelDataBase("UIPanel_CardGroup", UIShowLayer::TopPopup) {}
};
