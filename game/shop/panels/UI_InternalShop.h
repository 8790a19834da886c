// The whole shop in front of a board, or of whatever costs more than the player has. Once he closes it, he is back there.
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
