// Offers to choose a card for a joker. Without a name: for the joker that ends first.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_ChooseNow_Vorl : UIPanelDataBase {
    explicit UIPanelData_ChooseNow_Vorl(const QString& jokerCardName = {})
        : UIPanelDataBase("UIPanel_ChooseNow", UIShowLayer::Popup), jokerCardName(jokerCardName)
    {
    }
    QString jokerCardName;
};
