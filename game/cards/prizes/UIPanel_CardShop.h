// The star shop: a kiosk beside the post office, where the stars of spare cards buy packs, jokers and more.
#pragma once
#include "game/cards/SeasonPanel.h"
#include "game/cards/prizes/CardShopItem.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiCounter.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_CardShop : public SeasonPanel {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiCounter, t_ShopPoint)
    REF(UiText, t_hint) // where stars come from
    REF(QQuickItem, trans_ShopGroup)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void SetShopItem();
    void Refresh();
    QList<CardShopItem*> shopItemList;
};
