// A shelf whose goods the player can replace for a few gems or an advert: items for open orders, or goods for an
// event's board.
#pragma once
#include "game/shop/shelves/ShopShelf.h"

class RenewableShelf : public ShopShelf {
    Q_OBJECT
    REF(UiButton, btn_Refresh)
    REF(UiButton, btn_watchAD)
public:
    using ShopShelf::ShopShelf;
    void onCreated() override;
    bool RefreshUIData() override;

private:
    std::function<void()> Renewal() const;
};
