#include "game/seasons/pass/panels/PassGrandPrize.h"
#include "base/Localization.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(PassGrandPrize)

using Localization::Translate;

void PassGrandPrize::onCreated()
{
    prizes->Show(BattlePassDefinition::finallyVipReward, { .showStar = true, .hasPlate = true });
    onClick = [this] {
        if (!BattlePassSystem::Instance().TryClaimGrandPrize() && !tick->isVisible())
            UiTip::Say(this, Translate("BP/GrandPrize/Tip", { QString::number(BattlePassDefinition::MaxStage()) }));
    };
}

void PassGrandPrize::Refresh(bool isReached)
{
    const auto& pass = BattlePassSystem::Instance();
    const auto state = pass.GetGrandPrizeRewardState();
    t_title->SetText(Translate("BP/GrandPrize"));
    btn_claim->SetText(Translate("Obj/Eliminate/Level/Button"));
    btn_claim->setVisible(isReached && state == RewardLadder::Ready);
    tick->setVisible(state == RewardLadder::Taken);
    prizes->item()->setOpacity(tick->isVisible() ? .5 : 1);
    go_GrandPizeLock->setVisible(!pass.IsPay());
    go_GrandPizeLVMask->SetText(Translate("BP/Stage", { QString::number(BattlePassDefinition::MaxStage()) }));
    go_GrandPizeLVMask->setVisible(!isReached && state != RewardLadder::Taken);
}
