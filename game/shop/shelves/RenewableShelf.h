// A shelf on which, for a few gems or an advert, there is something else: what the open orders lack, or goods for the board
// that is played.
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
