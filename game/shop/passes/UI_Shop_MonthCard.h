// The shop's two tickets for the ferry. One lies behind the other, and a tap on its heading brings it to the front.
#pragma once
#include "game/shop/passes/UI_MonthCard.h"
#include "game/shop/shelves/ShopSection.h"
#include "ui/widgets/surfaces/RedPoint.h"

class UI_Shop_MonthCard : public ShopSection {
    Q_OBJECT
    REF(UI_MonthCard, uI_MonthCard)
    REF(UI_MonthCard, uI_WeekCard)
    REF(UiClickable, heading) // the heading of the ticket behind
    REF(RedPoint, news)       // the ticket behind has a gift
public:
    using ShopSection::ShopSection;
    void onCreated() override;
    void onEnabled() override { RefreshUIData(); } // a gift may have been taken at the harbour meanwhile
    bool RefreshUIData() override;

private:
    UI_MonthCard* Behind() const { return m_isWeekInFront ? uI_MonthCard : uI_WeekCard; }
    void Turn(bool isWeekInFront, double seconds);

    bool m_isWeekInFront = false;
};
