// Asks whether the player wants something more, for an advert or for coins. Exactly one of the two callbacks is called:
// `success` as soon as it is paid, `giveUp` once the panel has closed unpaid and no advert is out any more. But an
// advert that was watched pays even if the phone tells so long after `giveUp`: `success` looks whether the run still
// stands.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_WatchAD : UIPanelDataBase {
    UIPanelData_WatchAD(QString title, QString content, int coinCost, QString analyticsTitle,
        std::function<void()> success, std::function<void()> giveUp)
        : UIPanelDataBase("UIPanel_WatchAD", UIShowLayer::Popup),
          str_Title(std::move(title)),
          str_Content(std::move(content)),
          coinCost(coinCost),
          analyticsTitle(std::move(analyticsTitle)),
          watchSuccessCB(std::move(success)),
          giveUpCB(std::move(giveUp))
    {
    }
    QString str_Title, str_Content; // in the player's language
    int coinCost;
    QString analyticsTitle;
    std::function<void()> watchSuccessCB, giveUpCB;
    std::function<bool()> canUse = [] { return true; }; // false: nothing is taken for the offer any more
};
