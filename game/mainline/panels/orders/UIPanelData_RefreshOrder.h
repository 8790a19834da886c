// Offers another special order in place of one, for coins or an advert.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_RefreshOrder : UIPanelDataBase {
    explicit UIPanelData_RefreshOrder(std::function<void()> endAction)
        : UIPanelDataBase("UIPanel_RefreshOrder", UIShowLayer::Popup), endAction(std::move(endAction))
    {
    }
    std::function<void()> endAction; // it is paid
};
