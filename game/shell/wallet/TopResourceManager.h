// The bar at the top: level, energy, coins, gems, and the way to the settings. It is a part of the screen's frame:
//
//   TopResourceManager::Make();                       once, at the start
//   UISystem::Instance().HideTopResource();           and ShowTopResource()
#pragma once
#include "game/shell/wallet/UI_Currency_Item.h"
#include "game/shell/wallet/UI_Main_Experience.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/RedPoint.h"

class TopResourceManager : public UIPanelBase {
    Q_OBJECT
    REF(UI_Main_Experience, gO_Exp)
    REF(UI_Currency_Item, gO_Energy)
    REF(UI_Currency_Item, gO_Coin)
    REF(UI_Currency_Item, gO_Gem)
    REF(UiButton, btn_setting)
    REF(RedPoint, newMail) // on it: the way to the mailbox begins there
    REF(RedPoint, teamEnergy) // on the energy: members have sent some
    REF(UiButton, btn_DoubleEnergy)
public:
    static void Make();
    // To where there is more of it. Whatever was in front comes back after that.
    static void OpenShop(CurrencyID shelf);
    static Signal<CurrencyID>&
    onOpenShopPage();            // the shop that is to be seen, or comes with its page, turns to the shelf
    void SetDoubleButtonState(); // the board calls it when it comes

    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;
};
