/*
 * Puts the request's text in place before the base show step; btn_Close is wired once, in
 * OnInitUI().
 */
#include "game/shell/tips/UIPanel_ShowText.h"

REGISTER(UIPanel_ShowText)

void UIPanel_ShowText::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_Close->onClick = [this] { Close(); };
}

Steps UIPanel_ShowText::OnShowUI()
{
    tmp_desc->SetText(data<UIPanelData_ShowText>()->text);
    co_await UIPanelBase::OnShowUI();
}
