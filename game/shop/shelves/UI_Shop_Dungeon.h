// Packs for money, for the expedition that is played.
#pragma once
#include "game/shop/shelves/ShopShelf.h"

class UI_Shop_Dungeon : public ShopShelf {
    Q_OBJECT
public:
    using ShopShelf::ShopShelf;
    bool RefreshUIData() override;
};
