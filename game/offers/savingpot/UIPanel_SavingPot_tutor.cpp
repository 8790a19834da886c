/*
 * Explains the pot in three texts, worded when the panel is shown for the jar that stands there
 * then, with the rate and the buying mark taken from SavingPotManager.
 */
#include "game/offers/savingpot/UIPanel_SavingPot_tutor.h"
#include "base/Localization.h"
#include "game/offers/savingpot/PotJar.h"

REGISTER(UIPanel_SavingPot_tutor)

using Localization::Translate;

void UIPanel_SavingPot_tutor::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_continue->onClick = [this] { Close(); };
}

Steps UIPanel_SavingPot_tutor::OnShowUI()
{
    const auto& pot = SavingPotManager::Instance();
    const bool isGems = pot.m_openType() == PotType::Gems;
    m_content = PotGlass::PictureOf(pot.m_openType());
    // Writing m_content from C++ tells nobody: bindings to content read it again only after this
    // signal.
    emit refreshed();
    t_title->SetText(Translate("SavingPot_Title"));
    t_content1->SetText(Translate(
        isGems ? "SavingPot_Gems_Desc" : "SavingPot_Energy_Desc", { PotGlass::Counted(pot.m_openType(), pot.Rate()) }));
    t_content2->SetText(Translate("SavingPot_Desc1", { QString::number(SavingPotManager::CanBuyValue) }));
    t_content3->SetText(Translate("SavingPot_Desc2"));
    btn_continue->SetText(Translate("SavingPot_Seen"));
    co_await UIPanelBase::OnShowUI();
}
