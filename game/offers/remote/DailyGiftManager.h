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
    QDateTime GetEndTime() const; // the next midnight, when the first pack comes back
    void OpenGift();

    PayPackDefinition Pack() const;             // the pack whose turn it is
    int StepsToCome() const;                    // packs that follow today
    void Bought(const PayPackDefinition& pack); // called when the store delivers

private:
    void BeginDay(); // does nothing if today has begun already

    QList<RemoteGiftInfo> m_steps;
    Saved<int> hasbought { "DailyGift_boughtCount" };           // packs bought on the day of LastOpenTime
    Saved<QDateTime> LastOpenTime { "DailyGift_LastOpenTime" }; // midnight at which the last day began
};
