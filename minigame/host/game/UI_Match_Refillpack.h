// "Fresh Canvas": lives and helpers for the picnic, for money. Remote values set what is in it.
#pragma once
#include "engine/scene/Node.h"
#include "game/shell/prizes/PrizeRow.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/widgets/words/UiTitle.h"

class UI_Match_Refillpack : public Node {
    Q_OBJECT
    REF(UiTitle, text_title)
    REF(PrizeRow, rewards)
    REF(PayButton, btn_buy)
public:
    void onCreated() override;
};
