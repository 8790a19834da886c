/*
 * Fills the note: the fixed words once, the request's text at each showing.
 */
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "base/Localization.h"

REGISTER(UIPanel_LockAndComingSoon)

void UIPanel_LockAndComingSoon::OnInitUI()
{
    UIPanelBase::OnInitUI();
    t_title->SetText(Localization::Translate("Obj/Note/Title"));
    btn_Continue->SetText(Localization::Translate("Obj/Note/Continue"));
    btn_Continue->onClick = [this] { Close(); };
}

Steps UIPanel_LockAndComingSoon::OnShowUI()
{
    // Set before the base's steps, which bring the panel into sight.
    t_desc->SetText(data<UIPanelData_LockAndComingSoon>()->showtext);
    co_await UIPanelBase::OnShowUI();
}
