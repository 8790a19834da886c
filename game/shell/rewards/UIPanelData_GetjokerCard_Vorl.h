// Asks for the panel that shows a joker of the card album, which the player has just got.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_GetjokerCard_Vorl : UIPanelDataBase {
    explicit UIPanelData_GetjokerCard_Vorl(const QString& name, std::function<void()> closed = {})
        : UIPanelDataBase("UIPanel_GetjokerCard", UIShowLayer::Popup),
          jokeyCardName(name),
          closePanelCB(std::move(closed))
    {
    }
    QString jokeyCardName;
    std::function<void()> closePanelCB;
};
