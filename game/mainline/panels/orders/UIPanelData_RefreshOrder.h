// Offers to replace a special order by another, for coins or an advert.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_RefreshOrder : UIPanelDataBase {
    UIPanelData_RefreshOrder(std::function<bool()> isThere, std::function<void()> endAction)
        : UIPanelDataBase("UIPanel_RefreshOrder", UIShowLayer::Popup),
          isThere(std::move(isThere)),
          endAction(std::move(endAction))
    {
    }
    std::function<bool()> isThere;   // false: the old order was served meanwhile, or its time is over
    std::function<void()> endAction; // called once the player has paid
};
