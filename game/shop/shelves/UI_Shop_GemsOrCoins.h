// Gems or coins for money. Each is a shelf of its own, made of the same template.
#pragma once
#include "game/shop/shelves/ShopShelf.h"

class UI_Shop_GemsOrCoins : public ShopShelf {
    Q_OBJECT
public:
    explicit UI_Shop_GemsOrCoins(QQuickItem* parent = nullptr);
    bool isForCoins = false; // UI_ShopContainer sets it
    bool RefreshUIData() override;

private:
    void ShowTags(); // called once the store has told all prices in dollars
    QList<PayPackDefinition> m_packs;
};
