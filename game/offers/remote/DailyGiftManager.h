// The day's packs for money: one after the other, each once a day.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/offers/remote/RemoteGiftInfo.h"

class DailyGiftManager {
public:
    static DailyGiftManager& Instance();

    void Init();
    bool ChickOpen() const;
    QDateTime GetEndTime() const; // the next midnight, with which the first one comes back
    void OpenGift();

    PayPackDefinition Pack() const;             // the one whose turn it is
    int StepsToCome() const;                    // behind it, today
    void Bought(const PayPackDefinition& pack); // its route

private:
    void BeginDay(); // unless it has begun

    QList<RemoteGiftInfo> m_steps;
    Saved<int> hasbought { "DailyGift_boughtCount" };           // steps, on
    Saved<QDateTime> LastOpenTime { "DailyGift_LastOpenTime" }; // this day
};
