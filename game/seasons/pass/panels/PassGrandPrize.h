// What waits behind the pass's last stage, for buyers. Until it can be taken a tap tells when.
#pragma once
#include "game/shell/prizes/PrizeRow.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiTag.h"

class PassGrandPrize : public UiClickable {
    Q_OBJECT
    REF(UiTitle, t_title)
    REF(PrizeRow, prizes)
    REF(UiButton, btn_claim)
    REF(QQuickItem, tick)
    REF(QQuickItem, go_GrandPizeLock)
    REF(UiTag, go_GrandPizeLVMask) // names the last stage until the player has reached it
public:
    using UiClickable::UiClickable;
    void onCreated() override;
    void Refresh(bool isReached); // the level line has come to its end
};
