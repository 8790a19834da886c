// The day's packs for money: one after the other, each once a day.
#pragma once
#include "engine/Single.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include <QDateTime>

class DailyGiftManager {
public:
    static DailyGiftManager& Instance() { return single<DailyGiftManager>(); }

    void Init();
    bool ChickOpen() const;
    QDateTime GetEndTime() const; // the next midnight, with which the first one comes back
    void OpenGift() const;

    PayPackDefinition Pack() const;             // the one whose turn it is
    int StepsToCome() const;                    // behind it, today
    void Bought(const PayPackDefinition& pack); // its route
};
