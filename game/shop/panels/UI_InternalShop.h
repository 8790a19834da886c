// The whole shop in front of a board, or of a panel with something that the player can't afford. When the shop
// closes, the board or panel is in front again.
#pragma once
#include "game/shop/column/UI_ShopContainer.h"
#include "ui/panels/UIPanelBase.h"

class UI_InternalShop : public UIPanelBase {
    Q_OBJECT
    REF(UI_ShopContainer, uI_ShopContainer)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
