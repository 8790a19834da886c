// What the star shop sells, with its price in stars.
#pragma once
#include "game/cards/CollectCardShopConfig.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "game/shop/shelves/ShopCard.h"
#include "ui/widgets/controls/UiButton.h"

class CardShopItem : public Node {
    Q_OBJECT
    REF(ShopCard, trans_Item)
    REF(ShowItemInfo, info)
    REF(UiButton, btn_buy) // shows the price in stars
public:
    using Node::Node;
    void onCreated() override;
    void SetData(const CollectCardShopConfig& config);
    void Refresh(); // shuts the button if the player has too few stars

private:
    void BTNBuyClickEvent();
    QString m_id;
    int m_cost = 0;
};
