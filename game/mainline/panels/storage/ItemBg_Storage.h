// A place in the storage panel. The place behind the last one is for sale.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/controls/UiButton.h"

class ItemBg_Storage : public Node {
    Q_OBJECT
    REF(UiButton, m_UnLockBtn)
public:
    void RefreshGridBg(int coins); // the price of the place; 0: the player has it already
};
