#include "game/seasons/pass/panels/PassGift.h"
#include "base/Localization.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(PassGift)

using Localization::Translate;

void PassGift::onCreated()
{
    onClick = [this] { Tap(); };
}

void PassGift::Show(int stage, bool isReached)
{
    using enum RewardLadder::State;
    const auto& pass = BattlePassSystem::Instance();
    m_stage = stage;
    const bool isPass = m_isGolden && stage == BattlePassDefinition::gift;
    m_state = isPass ? pass.IsPay() ? Taken : Unpaid : pass.GetRewardStateInPoint(stage, Side());
    if (!isReached && m_state != Nothing && m_state != Taken)
        m_state = Locked;
    setVisible(m_state != Nothing);
    if (m_state == Nothing)
        return;

    const bool isReady = m_state == Ready, isTaken = m_state == Taken;
    plate->SetRamp(isReady ? palette().green : m_isGolden ? palette().honey : palette().cream);
    crown->setVisible(isPass);
    prize->RefreshItem(pass.RewardOf(stage, Side()), { .hidesOne = true });
    prize->setVisible(!isPass);
    prize->setOpacity(isTaken ? .5 : 1);
    prize->setScale(isReady ? .8 : 1); // smaller, since there is a button below
    btn_claim->SetText(Translate("Obj/Eliminate/Level/Button"));
    btn_claim->setVisible(isReady);
    news->setVisible(isReady);
    tick->setVisible(isTaken);
    lock->setVisible(m_isGolden && !pass.IsPay());
}

void PassGift::Pop()
{
    btn_claim->setScale(0);
    const auto pop = tw::sequence();
    pop->append(tw::scale(btn_claim, 1.2, m_isGolden ? .3 : .2))
        .append(tw::scale(btn_claim, 1, .1, QEasingCurve::OutBack));
    motion::play(pop, btn_claim);
}

void PassGift::Tap()
{
    auto& pass = BattlePassSystem::Instance();
    if (m_state == RewardLadder::Ready)
        pass.TryClaimReward(m_stage, Side(), FlyTargets::MiddleOf(prize));
    else if (m_isGolden && !pass.IsPay())
        pass.OpenBPVipBuyPanel();
    else if (pass.RewardOf(m_stage, Side()).name == "BPDecoration")
        UiTip::Say(this, Translate("Desc/BPDecoration"));
    else if (m_state == RewardLadder::Locked)
        UiTip::Say(this, Translate("BP/UnlockReward/Tip"));
}
