// How a board of the fair looks wherever it is shown: on the home page, its stall, its panels. A row for each, in FairBoard.cpp.
// What is said there follows from its name: "Obj/Host/dungeon1" is its host's line, "Obj/Fair/To_dungeon1" the way there. Its host is
// the figure "dungeon1_0", its place the picture "Place_dungeon1".
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/widgets/paint/UiPalette.h"
#include <QStringList>

class FairBoard {
    Q_GADGET
    Q_PROPERTY(QString picture MEMBER picture)
    Q_PROPERTY(QStringList things MEMBER things)
    Q_PROPERTY(UiRamp ramp MEMBER ramp)
    Q_PROPERTY(QString rider MEMBER rider)
public:
    static const FairBoard& Of(MergeLevelType board);

    QString picture;    // what it is about
    QStringList things; // two that lie about there
    UiRamp ramp;        // its colour
    QString rider = {}; // what carries a season's points to the next gift
};
