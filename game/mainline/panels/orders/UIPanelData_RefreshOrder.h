// Offers another special order in place of one, for coins or an advert.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_RefreshOrder : UIPanelDataBase {
    UIPanelData_RefreshOrder(std::function<bool()> isThere, std::function<void()> endAction)
        : UIPanelDataBase("UIPanel_RefreshOrder", UIShowLayer::Popup),
          isThere(std::move(isThere)),
          endAction(std::move(endAction))
    {
    }
    std::function<bool()> isThere;   // the order that goes: it may have been served, or its time is over
    std::function<void()> endAction; // it is paid
};
