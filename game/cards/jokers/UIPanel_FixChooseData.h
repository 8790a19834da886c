// Asks whether a joker shall become this card.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanel_FixChooseData : UIPanelDataBase {
    UIPanel_FixChooseData(bool isGoldJokey, const QString& cardName, bool onlyLackOne)
        : UIPanelDataBase("UIPanel_FixChoose", UIShowLayer::Popup),
          isGoldJokey(isGoldJokey),
          cardName(cardName),
          onlyLackOne(onlyLackOne)
    {
    }
    bool isGoldJokey;
    QString cardName;
    bool onlyLackOne; // the card is the last one that its page lacks
};
