// A card to look at, whether the player has it or not: the `number`th of this season with so many stars, or one by its
// name. Without an album it is a card's back.
//
//   SeasonCard { stars: 3; number: 2 }      SeasonCard { name: "Joker_Card" }
#pragma once
#include "game/cards/CardFace.h"

class SeasonCard : public CardFace {
    Q_OBJECT
    Q_PROPERTY(int number MEMBER m_number)
    Q_PROPERTY(QString name MEMBER m_name)
protected:
    void componentComplete() override;

private:
    QString Find() const;
    int m_number = 0;
    QString m_name;
};
