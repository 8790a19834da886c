// What a stage of the month's pass pays, to everybody or to buyers of the pass. A tap takes the gift, or tells what is
// missing.
#pragma once
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/shell/prizes/SimpleItem.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiCard.h"

class PassGift : public UiClickable {
    Q_OBJECT
    Q_PROPERTY(bool golden MEMBER m_isGolden) // for buyers
    REF(UiCard, plate)
    REF(SimpleItem, prize)
    REF(QQuickItem, crown) // stands for the pass itself, above the first stage
    REF(UiButton, btn_claim)
    REF(QQuickItem, news)
    REF(QQuickItem, tick)
    REF(QQuickItem, lock)
public:
    using UiClickable::UiClickable;
    void onCreated() override;
    void Show(int stage, bool isReached); // isReached: the level line has come to this stage
    void Pop();                           // the level line has just come to this stage

private:
    BattlePassSystem::Side Side() const { return m_isGolden ? RewardLadder::Paid : RewardLadder::Free; }
    void Tap();

    bool m_isGolden = false;
    int m_stage = 0;
    BattlePassSystem::State m_state = RewardLadder::Nothing;
};
