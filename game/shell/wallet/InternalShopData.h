// Asks for the whole shop in a popup, at the shelf of a currency; without a currency, at what the open orders lack.
#pragma once
#include "game/shell/wallet/Currencies.h"
#include "ui/panels/UIPanelDataBase.h"

struct InternalShopData : UIPanelDataBase {
    explicit InternalShopData(CurrencyID shelf = CurrencyID::NONE)
        : UIPanelDataBase("UI_InternalShop", UIShowLayer::Popup), openUIType(shelf)
    {
    }
    CurrencyID openUIType;
};
