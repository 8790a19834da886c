// The shop's first section: thirty days without adverts, or how much is left of them.
#pragma once
#include "game/shop/passes/ADGift.h"
#include "game/shop/purchase/PayButton.h"
#include "game/shop/shelves/ShopSection.h"
#include "ui/widgets/surfaces/UiTag.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTitle.h"

class UI_Shop_AD : public ShopSection {
    Q_OBJECT
    REF(UiClickable, hanger) // a tap opens UIPanel_ADGift, with room to tell what the offer does
    REF(UiTitle, text_title)
    REF(UiTitle, text_des)
    REF(PayButton, btn_buyAD)
    REF(QQuickItem, go_Buy) // shown instead of the button while adverts are off: the time that is left
    REF(ClockItem, clock)
    REF(UiTag, text_tag) // for players who buy again: the gems that they get, and until when
    REF(QQuickItem, go_gems)
    REF(UiTitle, text_num1)
public:
    using ShopSection::ShopSection;
    void onCreated() override;
    void onEnabled() override;
    void onTick(double) override;
    bool RefreshUIData() override;

protected:
    virtual void Bought() { RefreshUIData(); }

private:
    ADGift::State m_state = ADGift::ForSale;
};

// Thirty days without adverts as a row between other offers. Hidden while adverts are off: UIPanel_ADGift says thanks.
class UI_Energy_AD : public UI_Shop_AD {
    Q_OBJECT
public:
    using UI_Shop_AD::UI_Shop_AD;
    bool RefreshUIData() override;

protected:
    void Bought() override;
};
