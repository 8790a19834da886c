// Gems or coins for money. Each is a shelf of its own, made of the same template.
#pragma once
#include "game/shop/shelves/ShopShelf.h"

class UI_Shop_GemsOrCoins : public ShopShelf {
    Q_OBJECT
    Q_PROPERTY(bool isForCoins MEMBER m_isForCoins)
public:
    using ShopShelf::ShopShelf;
    bool RefreshUIData() override;

private:
    bool m_isForCoins = false;
};
