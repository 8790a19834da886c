/*
 * Fills a small dialog with the pass's title, a text and two buttons. Buying calls
 * BuySpeedUpPackage and closes at once, without looking at a result; cancelling only closes.
 */
#include "game/seasons/pass/panels/UIPanel_BuyBattlePassSpeedBag.h"
#include "base/Localization.h"
#include "game/seasons/pass/BattlePassSystem.h"

REGISTER(UIPanel_BuyBattlePassSpeedBag)

using Localization::Translate;

void UIPanel_BuyBattlePassSpeedBag::OnInitUI()
{
    UIPanelBase::OnInitUI();
    t_Title->SetText(BattlePassSystem::Instance().GetBattlePassTitle());
    t_Desc->SetText(Translate("BP/SpeedUp/Desc"));
    btn_Buy->SetText(Translate("BP/SpeedUp/Buy"));
    btn_Cancel->SetText(Translate("BP/SpeedUp/Cancel"));
    btn_Buy->onClick = [this] {
        BattlePassSystem::Instance().BuySpeedUpPackage();
        Close();
    };
    btn_Cancel->onClick = [this] { Close(); };
}
