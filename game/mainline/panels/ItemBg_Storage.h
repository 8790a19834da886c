// A place of the storage panel. The one behind them all is for sale.
#pragma once
#include "engine/Node.h"

class UiButton;

class ItemBg_Storage : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    REF(UiButton, m_UnLockBtn)
public:
    void RefreshGridBg(int coins); // its price; 0: it is the player's
};
