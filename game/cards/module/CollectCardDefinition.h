// A row of the table "CollectCards": a card, a joker that becomes one, or a pack with cards in it.
#pragma once
#include <QList>
#include <QString>

class TableRow;

struct CollectCardDefinition {
    enum ItemType { none, common, pond, jokey }; // a pond is a pack

    QString cardName; // begins with its season, and so does the group's name: "Season1_Town_3"
    ItemType itemType = none;
    int rarity = 0; // a card's stars, or how precious a pack is
    bool isGold = false;
    int createCount = 0; // cards in a pack
    QString cardTag;     // packs draw cards by this tag
    QString pondName;    // the PondDefinition that a pack draws from
    QString key_Name, groupName, key_GroupName;

    CollectCardDefinition() = default;
    explicit CollectCardDefinition(const TableRow& row);
    bool IsJokeyCard() const { return cardName == "Joker_Card"; }
    bool IsGoldJokeyCard() const { return cardName == "Joker_GoldenCard"; }
    bool IsJoker() const { return IsJokeyCard() || IsGoldJokeyCard(); }
    QString Name() const; // in the player's language
    QString Text() const; // the words on the card's back
};

struct CardGroupData { // a page of the album
    QString groupName, key_GroupName;
    QList<const CollectCardDefinition*> cardList; // in the table's order

    QString Name() const;
};
