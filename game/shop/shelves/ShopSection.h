// A part of the shop's column: a shelf, some offers, the pass without adverts. The column (UI_ShopContainer) makes each one
// once and lets it fill itself again whenever something has changed. It buys by itself: for coins and gems from ShopSystem,
// for money from Billing.
#pragma once
#include "ui/widgets/controls/TapShield.h"

class ShopSection : public TapShield {
    Q_OBJECT
public:
    explicit ShopSection(QQuickItem* parent = nullptr) : TapShield(parent) {}

    // Its height follows. False: it has nothing to sell now, and the column hides it. Also called in another language.
    virtual bool RefreshUIData() = 0;
};
