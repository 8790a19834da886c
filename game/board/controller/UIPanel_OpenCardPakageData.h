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
    // The first one leads home, where the album is.
    UIPanel_OpenCardPakageData(const QString& cardPackName, MergeLevelType bag);

    QString cardPackName;
    std::function<bool()> openPackAction; // takes it out of the bag, as its cards are given; false: it is gone already
};
