/*
 * Says goodbye to the month whose index came with the panel's data, which need not be the running
 * one. The confetti waits until the base class has finished showing.
 */
#include "game/seasons/pass/panels/UIPanel_EndBattlePass.h"
#include "base/Localization.h"
#include "game/seasons/pass/BattlePassAsset.h"
#include "game/seasons/pass/UIPanelData_EndBattlePass.h"

REGISTER(UIPanel_EndBattlePass)

using Localization::Translate;

void UIPanel_EndBattlePass::OnInitUI()
{
    MonthPanel::OnInitUI();
    btn_continue->SetText(Translate("Obj/Chain/Home_Button1"));
    btn_continue->onClick = [this] { Close(); };
}

Steps UIPanel_EndBattlePass::OnShowUI()
{
    const auto* month = BattlePassAsset::Find(data<UIPanelData_EndBattlePass>()->endMonthIndex);
    Dress(month);
    // Without an asset for the month a fixed title key is used. The title must be set before the
    // description, which reads it back.
    t_title->SetText(Translate(month ? month->Title : "BP/Season3/Title"));
    t_desc->SetText(Translate("BP/Season/End", { t_title->text() }));
    if (month)
        img_bg->setSource("BP_End_" + month->ActiveName);
    co_await MonthPanel::OnShowUI();
    confetti->play(60);
}
