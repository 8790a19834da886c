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
    REF(RedPoint, newMail)    // on the settings' button, which leads to the mailbox
    REF(RedPoint, teamEnergy) // on the energy counter: members of the team have sent some
    REF(UiButton, btn_DoubleEnergy)
public:
    static void Make();
    // Leads to where there is more of a currency. Whatever was in front comes back after that.
    static void OpenShop(CurrencyID shelf);
    // Tells the shop that is in sight, or about to be, to turn to the shelf of a currency.
    static Signal<CurrencyID>& onOpenShopPage();
    void SetDoubleButtonState(); // shows the "x2" button only over a board, which calls this when it opens

    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;
};
