// For a while energy costs nothing.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"

class InfiniteEnergySystem {
public:
    static InfiniteEnergySystem& Instance();

    QDateTime EndDate() const { return SaveUtils::FromTicks(m_end); }
    bool IsInInfiniteEnergy() const;
    void AddInfiniteEnergyTime(int seconds); // on top of what is left

    QString GetLocalData() const { return QString::number(m_end); } // for the cloud copy
    void SetLocalDataFromFirestore(const QString& data);

private:
    Saved<qint64> m_end { "InfinteEnergy_EndDate" };
};
