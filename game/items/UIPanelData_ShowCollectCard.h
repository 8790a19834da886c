// Shows a card that has come from the team and lies in the album already.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_ShowCollectCard : UIPanelDataBase {
    explicit UIPanelData_ShowCollectCard(const QString& cardName)
        : UIPanelDataBase("UIPanel_ShowCollectCard", UIShowLayer::Top), cardName(cardName)
    {
    }
    QString cardName;
};
