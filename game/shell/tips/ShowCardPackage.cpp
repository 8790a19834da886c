/*
 * Fills the bubble from the card season's data; for an unknown pack it changes nothing.
 */
#include "game/shell/tips/ShowCardPackage.h"
#include "base/Localization.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"

REGISTER(ShowCardPackage)

void ShowCardPackage::RefreshInfo(const QString& pack)
{
    const auto cards = upstairs<CardSeason>().Pack(pack);
    if (!cards)
        return;
    icon->Show(pack);
    t_CardNum->SetText(QString::number(cards->createCount));
    t_Desc->SetText(Localization::Translate("Obj/Desc/Season_Pack"));
    // Rarities beyond 5 start over: 5 gives 5 stars, 6 gives 1.
    m_stars = (cards->rarity - 1) % 5 + 1;
    emit filled();
}
