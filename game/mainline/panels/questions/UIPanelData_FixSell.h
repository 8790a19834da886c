// Asks whether the selected item shall be sold, although an order waits for it or it is rare.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_FixSell : UIPanelDataBase {
    UIPanelData_FixSell(const QString& prefabName, bool isWanted, std::function<void()> sell)
        : UIPanelDataBase("UIPanel_FixSell", UIShowLayer::Popup),
          prefabName(prefabName),
          isWanted(isWanted),
          sell(std::move(sell))
    {
    }
    QString prefabName;
    bool isWanted;              // true: an order waits for the item; false: it is rare
    std::function<void()> sell; // called if the player agrees
};
