// Tells the phone how far the player has come towards its achievements, which the table "Achievements" names.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include <QDateTime>
#include <QList>
#include <QMap>

// Coins, gems, energy, bubbles and quick charges are summed up. Of levels, chapters and places in the storage, only the
// newest figure counts.
enum class AchievementType {
    none,
    levels,
    getCoins,
    getDiamonds,
    costCoins,
    costDiamonds,
    costEnergy,
    unlockBubble,
    speedCharge,
    chapter,
    warehouse
};

class AchievementManager {
public:
    static AchievementManager& Instance();

    static void LoadTable();
    void InitSystem(); // reads the saved totals; what happens before this call isn't counted
    void UpdateAchievement(AchievementType kind, int num);

    Json GetSaveDataToFirestore() const; // the totals, for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    void Read(const Json& data);
    void Save() const;

    struct Goal {
        QString id;
        int rate;
    };
    QMap<AchievementType, QList<Goal>> m_goals;
    QMap<AchievementType, int> m_totals;
    QMap<AchievementType, QDateTime> m_lastReport;
    bool m_isInit = false;
};
