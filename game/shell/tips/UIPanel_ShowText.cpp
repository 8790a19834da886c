#include "game/shell/tips/UIPanel_ShowText.h"

REGISTER(UIPanel_ShowText)

void UIPanel_ShowText::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_Close->onClick = [this] { Close(); };
}

Steps UIPanel_ShowText::OnShowUI()
{
    if (const auto* request = data<UIPanelData_ShowText>())
        tmp_desc->SetText(request->text);
    co_await UIPanelBase::OnShowUI();
}
