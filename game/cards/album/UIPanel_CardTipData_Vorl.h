// Shows one card large, and what can be done with it.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanel_CardTipData_Vorl : UIPanelDataBase {
    explicit UIPanel_CardTipData_Vorl(const QString& cardName)
        : UIPanelDataBase("UIPanel_CardTip", UIShowLayer::Popup), cardName(cardName)
    {
    }
    QString cardName;
};
