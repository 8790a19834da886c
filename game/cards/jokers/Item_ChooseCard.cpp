#include "game/cards/jokers/Item_ChooseCard.h"
#include "base/Localization.h"
#include "game/cards/module/CollectCardSystem.h"

REGISTER(Item_ChooseCard)

void Item_ChooseCard::onCreated() { lackOne->SetText(Localization::Translate("Obj/CollectCards/SetCompleted1")); }

void Item_ChooseCard::RefreshCard(const QString& cardName, bool lackOnlyOne)
{
    setObjectName(cardName);
    face->Show(cardName);
    face->SetNew(!CollectCardSystem::Instance().Has(cardName)); // here, it is what the joker would add
    lackOne->setVisible(lackOnlyOne);
}
