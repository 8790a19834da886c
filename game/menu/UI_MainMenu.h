// The home screen: five pages around the town square. Each page is a class of its own, a MenuPage.
#pragma once
#include "game/menu/HVPageView.h"
#include "game/menu/pages/Page_Play.h"
#include "game/menu/pages/Page_Shop.h"
#include "ui/panels/UIPanelBase.h"

class UI_MainMenu : public UIPanelBase {
    Q_OBJECT
    REF(HVPageView, pageView)
    REF(Page_Shop, pageShop)
    REF(Page_Play, pagePlay)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    void onEnabled() override;
    void onDisabled() override;
    static void ShowNewLevelView(); // called once the player has seen the picture of a finished level
    static bool TeachTeams();       // once, if the player is in no team; false: not now
    static void TeachExpeditions(); // once, when the first expedition opens

private:
    void ForAllPages(void (MenuPage::*tell)());
    void LocateShopCoinsOrGems(CurrencyID shelf);
    void Enter(int page);
    void Exit(int page);
    void RefreshLanguageText();
    void RefreshNews();
    Steps TodoAfterReturnMainmenu();
};
