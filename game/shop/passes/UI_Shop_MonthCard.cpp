#include "game/shop/passes/UI_Shop_MonthCard.h"
#include "game/shop/passes/CardManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UI_Shop_MonthCard)

void UI_Shop_MonthCard::onCreated()
{
    heading->onClick = [this] { Turn(!m_isWeekInFront, .3); };
    news->Ask([this] { return Behind()->Card().CanReceive() ? "!" : ""; });
    Turn(false, 0);
}

bool UI_Shop_MonthCard::RefreshUIData()
{
    uI_MonthCard->Refresh();
    uI_WeekCard->Refresh();
    if (MonthCardManager::Instance().CanReceive())
        Turn(false, 0);
    else if (WeekCardManager::Instance().CanReceive())
        Turn(true, 0);
    return true;
}

void UI_Shop_MonthCard::Turn(bool isWeekInFront, double seconds)
{
    if (std::exchange(m_isWeekInFront, isWeekInFront) != isWeekInFront)
        SwallowTaps(.3); // the other ticket's price comes to the same place
    for (UI_MonthCard* card : { uI_MonthCard.get(), uI_WeekCard.get() }) {
        const double place = card == Behind() ? 0 : height() - card->height();
        card->setZ(card != Behind());
        card->body->setVisible(card != Behind());
        if (seconds > 0)
            motion::play(tw::y(card, place, seconds, QEasingCurve::OutBack), card);
        else
            card->setY(place);
    }
    news->Refresh();
}
