// Shows the cards that this joker can become.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanel_JokerCardChooseData : UIPanelDataBase {
    explicit UIPanel_JokerCardChooseData(const QString& cardName)
        : UIPanelDataBase("UIPanel_JokerCardChoose", UIShowLayer::Popup), cardName(cardName)
    {
    }
    QString cardName;
};
