// Three packs for money side by side, or all three for less. Once one is bought, the offer is gone until its next
// round.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include "sdk/core/time/TimeWindow.h"

class CombinatieGiftManager {
public:
    static CombinatieGiftManager& Instance();

    void Init(); // chooses the round that runs, or comes next; the next start of the game chooses again
    bool IsOpen() const;
    const QDateTime& GetEndTime() const { return m_window.end; }

    enum Part { All, First, Second, Third };
    const PayPackDefinition& Pack(Part part) const { return m_packs[part]; } // a pack without rewards isn't offered
    void Bought(const PayPackDefinition& pack);                              // called when the store delivers

private:
    int m_openLv = 6;
    Quelto::TimeWindow m_window;
    std::array<PayPackDefinition, 4> m_packs;
    Saved<QDateTime> m_lastBuy { "Combinatie_LastBuy" }; // the start of the round in which the player last bought
};
