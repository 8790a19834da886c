/*
 * Shows the paid prizes of the whole pass with a pay button, and is on offer only until the pass
 * is bought. Prizes and price are read from the host at each showing, before the base class takes
 * over.
 */
#include "minigame/host/paintbox/UIPanel_Match_PassBuy.h"
#include "base/Localization.h"
#include "minigame/host/MatchGameManager.h"

REGISTER(UIPanel_Match_PassBuy)

bool UIPanel_Match_PassBuy::IsOnOffer() const { return !MatchGameManager::Instance().isbuypass(); }

void UIPanel_Match_PassBuy::OnInitUI()
{
    OfferPanel::OnInitUI();
    t_title->SetText(Localization::Translate("Match/Pass/Title"));
    t_desc->SetText(Localization::Translate("Match/Pass/Gold"));
}

Steps UIPanel_Match_PassBuy::OnShowUI()
{
    const auto& host = MatchGameManager::Instance();
    trans_Reward->Show(host.Pass().All(RewardLadder::Paid), { .hasInfo = true });
    btn_buy->Sell(host.GetBuyPayBack());
    co_await OfferPanel::OnShowUI();
}
