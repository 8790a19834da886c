// One of the shop's large packs: its name and picture, all that is in it, and its price.
#pragma once
#include "engine/scene/Node.h"
#include "game/shell/prizes/PrizeRow.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/widgets/paint/UiPart.h"
#include "ui/widgets/surfaces/UiTag.h"

class UI_Shop_OfferItem : public Node {
    Q_OBJECT
    REF(QQuickItem, ground)
    REF(PrizeRow, goods) // the pack's items; its currencies stand beside the name
    REF(UiTag, tag)
    REF(PayButton, btn_buy)
public:
    void onCreated() override;
    bool SetItemInfo(const PayPackDefinition& pack); // true: it showed another pack before, or one with other rewards

private:
    QPointer<UiPart> m_face;
};
