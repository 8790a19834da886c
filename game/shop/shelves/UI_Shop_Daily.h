// "Today's goods": a few things for coins and gems, a gift, and one for an advert. There are others tomorrow.
#pragma once
#include "game/shop/shelves/ShopShelf.h"

class UI_Shop_Daily : public ShopShelf {
    Q_OBJECT
public:
    using ShopShelf::ShopShelf;
    bool RefreshUIData() override;
};
