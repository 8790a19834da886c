// Opens a pack of cards that lies in the bag of a board.
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/panels/UIPanelDataBase.h"

struct UIPanel_OpenCardPakageData : UIPanelDataBase {
    UIPanel_OpenCardPakageData(const QString& cardPackName, std::function<bool()> openPackAction)
        : UIPanelDataBase("UIPanel_OpenCardPakage", UIShowLayer::Popup),
          cardPackName(cardPackName),
          openPackAction(std::move(openPackAction))
    {
    }
    // For a pack in the bag of a board. After the player's first one, a lesson leads home, to the album.
    UIPanel_OpenCardPakageData(const QString& cardPackName, MergeLevelType bag);

    QString cardPackName;
    std::function<bool()> openPackAction; // takes the pack out of the bag when its cards are given; false: it has gone
};
