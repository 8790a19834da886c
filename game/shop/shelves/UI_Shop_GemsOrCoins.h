// Gems or coins for money. Each is a shelf of its own, made of the same template.
#pragma once
#include "game/shop/shelves/ShopShelf.h"

class UI_Shop_GemsOrCoins : public ShopShelf {
    Q_OBJECT
public:
    using ShopShelf::ShopShelf;
    bool isForCoins = false; // whoever makes it says so
    bool RefreshUIData() override;
};
