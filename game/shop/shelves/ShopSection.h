// A part of the shop's column: a shelf, some offers, the days without adverts. UI_ShopContainer makes each section
// once, and lets it fill itself again whenever something has changed. A section sells by itself: for coins and gems
// from ShopSystem, for money from Billing.
#pragma once
#include "ui/widgets/controls/TapShield.h"

class ShopSection : public TapShield {
    Q_OBJECT
public:
    explicit ShopSection(QQuickItem* parent = nullptr) : TapShield(parent) {}

    // Fills the section and sets its height; called for a new language, too. False: nothing to sell, so it is hidden.
    virtual bool RefreshUIData() = 0;
};
