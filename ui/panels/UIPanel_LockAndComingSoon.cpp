#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/widgets/UiButton.h"
#include "ui/widgets/UiText.h"

REGISTER(UIPanel_LockAndComingSoon)

void UIPanel_LockAndComingSoon::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_Continue->onClick = [this] { Close(); };
}

Steps UIPanel_LockAndComingSoon::OnShowUI()
{
    if (const auto* note = data<UIPanelData_LockAndComingSoon>())
        t_desc->SetText(note->showtext);
    co_await UIPanelBase::OnShowUI();
}
