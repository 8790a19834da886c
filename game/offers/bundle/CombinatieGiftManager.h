// Three packs for money side by side, or all three for less. Whoever has bought one of them has had his turn until they come
// again.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include "sdk/core/time/TimeWindow.h"

class CombinatieGiftManager {
public:
    static CombinatieGiftManager& Instance();

    void Init(); // looks for the round that runs, or comes next: until the next start there is no other
    bool IsOpen() const;
    const QDateTime& GetEndTime() const { return m_window.end; }

    enum Part { All, First, Second, Third };
    const PayPackDefinition& Pack(Part part) const { return m_packs[part]; } // one without rewards isn't offered
    void Bought(const PayPackDefinition& pack);                              // their route

private:
    int m_openLv = 6;
    Quelto::TimeWindow m_window;
    std::array<PayPackDefinition, 4> m_packs;
    Saved<QDateTime> m_lastBuy { "Combinatie_LastBuy" }; // the start of the round in which one was bought
};
