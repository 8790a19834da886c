#include "game/cards/jokers/Item_ChooseCard.h"
#include "base/Localization.h"

REGISTER(Item_ChooseCard)

void Item_ChooseCard::onCreated() { lackOne->SetText(Localization::Translate("Obj/CollectCards/SetCompleted1")); }

void Item_ChooseCard::RefreshCard(const QString& cardName, bool lackOnlyOne)
{
    setObjectName(cardName);
    face->Show(cardName);
    lackOne->setVisible(lackOnlyOne);
}
