// A place of the storage panel. The one behind them all is for sale.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/controls/UiButton.h"

class ItemBg_Storage : public Node {
    Q_OBJECT
    REF(UiButton, m_UnLockBtn)
public:
    void RefreshGridBg(int coins); // its price; 0: it is the player's
};
