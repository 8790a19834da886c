/*
 * Fills the message from its request, and lets the button run the request's callback before
 * closing.
 */
#include "ui/panels/UIPanel_LoginTip.h"
#include "engine/wiring/Guard.h"

REGISTER(UIPanel_LoginTip)

void UIPanel_LoginTip::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_ok->onClick = [this] {
        // Read at the tap, since OnInitUI runs once but requests may change.
        if (const auto& agreed = data<UIPanelData_LoginTip>()->OkCB)
            guard("OkCB", agreed);
        Close();
    };
}

Steps UIPanel_LoginTip::OnShowUI()
{
    const auto* message = data<UIPanelData_LoginTip>();
    tmp_title->SetText(message->titleStr);
    tmp_body->SetText(message->bodyStr);
    btn_ok->SetText(message->btnStr);
    co_await UIPanelBase::OnShowUI();
}
