// A card in its place on a page of the album, or in a message of the team. A tap shows it large.
//
//   cell->InitCard("Season1_Town_3");
//   cell->RefreshCard();
#pragma once
#include "game/cards/CardFace.h"
#include "ui/widgets/controls/UiClickable.h"

class Item_CollectCard : public UiClickable {
    Q_OBJECT
    REF(CardFace, face)
public:
    void onCreated() override;
    void InitCard(const QString& card) { m_card = card; }
    void RefreshCard();
    bool Shines() const;     // golden, and the player has it
    void Await();            // leaves the card's place empty until Slap
    bool Slap(double delay); // false: Await wasn't called, and the card is there

private:
    QString m_card;
    bool m_isAwaited = false;
};
