// A row of the table "CollectCards": a card, a joker that becomes one, or a pack with cards in it.
#pragma once
#include <QList>
#include <QString>

class TableRow;

struct CollectCardDefinition {
    enum ItemType { none, common, pond, jokey }; // a pond is a pack

    QString cardName; // begins with its season, as its group's does: "Season1_Town_3"
    ItemType itemType = none;
    int rarity = 0; // its stars; of a pack: how precious it is
    bool isGold = false;
    int createCount = 0; // cards in a pack
    QString cardTag;     // by which packs draw it
    QString pondName;    // from which a pack draws
    QString key_Name, groupName, key_GroupName;

    CollectCardDefinition() = default;
    explicit CollectCardDefinition(const TableRow& row);
    bool IsJokeyCard() const { return cardName == "Joker_Card"; }
    bool IsGoldJokeyCard() const { return cardName == "Joker_GoldenCard"; }
    bool IsJoker() const { return IsJokeyCard() || IsGoldJokeyCard(); }
    QString Name() const; // as it is shown
    QString Text() const; // what is written on its back
};

struct CardGroupData { // a page of the album
    QString groupName, key_GroupName;
    QList<const CollectCardDefinition*> cardList; // in the table's order

    QString Name() const;
};
