// For a while energy costs nothing. The time begins with the first tap on a producer: none of it is lost in the menus.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include <chrono>

class InfiniteEnergySystem {
public:
    static InfiniteEnergySystem& Instance();

    std::chrono::milliseconds Left() const; // below zero: it is over, or there was none
    bool IsInInfiniteEnergy() const;
    void AddInfiniteEnergyTime(int seconds); // on top of what is left
    void Begin();

    QString GetLocalData() const { return QString::number(m_end); } // for the cloud copy
    void SetLocalDataFromFirestore(const QString& data);

private:
    bool Waits() const; // true: the time hasn't begun yet

    Saved<qint64> m_end { "InfinteEnergy_EndDate" }; // the end, in ticks; before the first tap, how long it will last
};
