// Asks for the main menu with one of its pages.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_MainMenu : UIPanelDataBase {
    static constexpr int home = 2;
    explicit UIPanelData_MainMenu(int page = home) : UIPanelDataBase("UI_MainMenu", UIShowLayer::MainMenu), page(page)
    {
    }
    int page;
};
