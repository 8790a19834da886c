// How a board of the fair looks wherever it is shown: on the home page, its stall, its panels. A row for each, in
// FairBoard.cpp. Texts and pictures are found by the board's name: "Obj/Host/dungeon1" is what its host says,
// "Obj/Fair/To_dungeon1" the button that leads there, "dungeon1_0" the host's figure, "Place_dungeon1" the place.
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

    QString picture;    // what the board is about
    QStringList things; // two things that lie about at its place
    UiRamp ramp;        // the board's colour
    QString rider = {}; // only for seasons: what rides along the bar to the next gift
};
