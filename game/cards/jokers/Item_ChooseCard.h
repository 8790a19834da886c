// A card that a joker can become, with a sign on it where it is the last one that its page lacks.
#pragma once
#include "game/cards/CardFace.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/surfaces/UiTag.h"

class Item_ChooseCard : public UiClickable {
    Q_OBJECT
    REF(CardFace, face)
    REF(UiTag, lackOne)
public:
    using UiClickable::UiClickable;
    void onCreated() override;
    void RefreshCard(const QString& cardName, bool lackOnlyOne);
};
