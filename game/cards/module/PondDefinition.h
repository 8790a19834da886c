// A row of the table "Lootable_CollectCards": from which cards a pack draws.
#pragma once
#include <QList>
#include <QStringList>

class TableRow;

struct RandomCardWithWidget {
    QString cardTag; // may also name another pond
    int weight = 0;
};

struct PondDefinition {
    QString pondName;
    QStringList defaultCardTagList; // a pack always has one card of each tag
    QList<RandomCardWithWidget> randomCardTagList;

    PondDefinition() = default;
    explicit PondDefinition(const TableRow& row);
};
