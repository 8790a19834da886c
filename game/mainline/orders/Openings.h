// Features that open with the town, one at a level. Earlier versions opened some sooner: players keep what they had.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"

class Openings {
public:
    static Openings& Instance() { return single<Openings>(); }
    bool Has(const QString& feature, int level) const; // `level`: where the feature opens today

    void KeepAt(int level); // remembers what earlier versions had opened at this level
    Saved<QStringList> kept { "KeptOpen" };
};
