// "Fresh Canvas": lives, and what helps at the picnic, for money. What is in it is set from afar.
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
