// What the open orders lack. For a few gems or an advert there is something else.
#pragma once
#include "game/shop/shelves/ShopShelf.h"

class UI_Shop_MainLineTask : public ShopShelf {
    Q_OBJECT
    REF(UiButton, btn_Refresh)
    REF(UiButton, btn_watchAD)
public:
    using ShopShelf::ShopShelf;
    void onCreated() override;
    bool RefreshUIData() override;
};
