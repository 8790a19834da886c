// What opens with the town, one thing a level. It once came earlier, and much of it together: who had it by then keeps it.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"

class Openings {
public:
    static Openings& Instance() { return single<Openings>(); }
    bool Has(const QString& feature, int level) const; // which is the one at which it opens now

    void KeepAt(int level); // what was open there
    Saved<QStringList> kept { "KeptOpen" };
};
