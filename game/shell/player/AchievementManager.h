// Tells the phone how far the player has come towards its achievements, which the table "Achievements" names.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include <QDateTime>
#include <QList>
#include <QMap>

// The first three and the last four count up; of levels, chapters and places in the storage the newest figure counts.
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
    void InitSystem(); // reads what is saved; before it nothing counts
    void UpdateAchievement(AchievementType kind, int num);

    Json GetSaveDataToFirestore() const; // for the cloud copy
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
