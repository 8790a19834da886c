// Asks for the popup that offers more energy.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct TopPopupData : UIPanelDataBase {
    TopPopupData() : UIPanelDataBase("UIPanel_TopPopup", UIShowLayer::Popup) {}
};
