#include "game/shell/wallet/UIPanel_ChangeDoubleEnergy.h"
#include "base/Localization.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_ChangeDoubleEnergy)

using Localization::Translate;

void UIPanel_ChangeDoubleEnergy::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_changeState->onClick = lever->onClick = [this] {
        auto& twice = MergeTwoSystem::Instance();
        twice.SetDoubleEnergy(!twice.DoubleEnergyType());
        Refresh();
    };
    btn_close->onClick = [this] { Close(); };
}

void UIPanel_ChangeDoubleEnergy::Refresh()
{
    const bool isOn = MergeTwoSystem::Instance().DoubleEnergyType();
    go_x1Page->setVisible(!isOn);
    go_text_x1->setVisible(!isOn);
    go_x2Page->setVisible(isOn);
    go_text_x2->setVisible(isOn);
    go_text_x1->SetText(Translate("Obj/Item/Info/Level", { "1" }));
    go_text_x2->SetText(Translate("Obj/Item/Info/Level", { "2" }));
    t_title->SetText(Translate("DoubleEnergy/Title"));
    t_content2->SetText(Translate(isOn ? "DoubleEnergy/Open" : "DoubleEnergy/Close"));
    btn_changeState->SetText(Translate(isOn ? "DoubleEnergy/SwitchOff" : "DoubleEnergy/SwitchOn"));
    btn_changeState->SetRamp(isOn ? palette().cream : palette().honey);
}

Steps UIPanel_ChangeDoubleEnergy::OnShowUI()
{
    Refresh();
    co_await UIPanelBase::OnShowUI();
}

Steps UIPanel_ChangeDoubleEnergy::OnHideUI()
{
    co_await UIPanelBase::OnHideUI();
    const UIPanelDataBase tip("UIPanel_ActiveDoubleEnergyTip", UIShowLayer::TopPopup);
    UISystem::Instance().ShowUI(tip, { .skipHide = true }); // the panel that took this one's place stays in sight
}
