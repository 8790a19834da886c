/*
 * Fills the banner from BattlePassSystem whenever RefreshState() is called, and opens the pass on
 * a tap.
 */
#include "game/seasons/pass/UI_Battlepass_MainBanner.h"
#include "base/Localization.h"
#include "game/seasons/pass/BattlePassSystem.h"

REGISTER(UI_Battlepass_MainBanner)

void UI_Battlepass_MainBanner::onCreated()
{
    onClick = [] { BattlePassSystem::Instance().OpenBPPanel(); };
}

void UI_Battlepass_MainBanner::RefreshState()
{
    const auto& pass = BattlePassSystem::Instance();
    setVisible(pass.IsUnlocked());
    t_title->SetText(pass.GetBattlePassTitle());
    // Without a look for the month, the ribbon keeps the colours it had.
    if (const auto* month = pass.GetBPAssetData())
        t_title->SetRamp(month->look.ribbon);

    // With 30 of the 40 points towards stage 5, the step shows 5, the bar stands at .75 and its
    // text is 30/40.
    const auto next = BattlePassSystem::ProgressOf(pass.TotalExp());
    t_lv->SetText(QString::number(next.stage));
    progress_lv->SetValue(next.Share());
    progress_lv->SetText(QString("%1/%2").arg(next.have).arg(next.needed));

    const bool hasPrize = pass.HasRewerdCanClaim();
    progress_lv->setVisible(!hasPrize);
    go_claim->setVisible(hasPrize);
    go_claim->SetText(Localization::Translate("Obj/Eliminate/Level/Button"));
    hop->SetOn(hasPrize);
}
