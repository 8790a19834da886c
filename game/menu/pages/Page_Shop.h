// The shop: all that can be bought, below an awning.
#pragma once
#include "game/menu/MenuPage.h"
#include "game/shop/column/UI_ShopContainer.h"

class Page_Shop : public MenuPage {
    Q_OBJECT
    REF(UI_ShopContainer, uI_ShopContainer)
public:
    void InitUI() override { scroll = uI_ShopContainer->scroll; }
    void Refresh() override;
    void OnEnter() override;
    QString News() const override;
};
