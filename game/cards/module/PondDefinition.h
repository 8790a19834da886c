// A row of the table "Lootable_CollectCards": from which cards a pack draws.
#pragma once
#include <QList>
#include <QStringList>

class TableRow;

struct RandomCardWithWidget {
    QString cardTag; // or another pond
    int weight = 0;
};

struct PondDefinition {
    QString pondName;
    QStringList defaultCardTagList; // one card of each comes in any case
    QList<RandomCardWithWidget> randomCardTagList;

    PondDefinition() = default;
    explicit PondDefinition(const TableRow& row);
};
