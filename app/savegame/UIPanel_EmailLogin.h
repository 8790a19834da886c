// Asks for an e-mail address and its password, and signs in with them. The address is remembered; the password is gone
// with the panel.
#pragma once
#include "base/Saved.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

struct UIPanelData_EmailLogin : UIPanelDataBase {
    UIPanelData_EmailLogin() : UIPanelDataBase("UIPanel_EmailLogin", UIShowLayer::Popup) {}
    Quelto::FirebaseSystem::Told successCallBack;
    Quelto::FirebaseSystem::Refused failCallBack;
};

class UIPanel_EmailLogin : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, lbl_Title)
    REF(UiText, lbl_Email)
    REF(UiField, input_Email)
    REF(UiText, lbl_Password)
    REF(UiField, input_Password)
    REF(UiButton, btn_login)
public:
    void OnInitUI() override;

private:
    void CheckInput();
    void SignIn();
    Saved<QString> m_lastAddress { "last_input_email_address" };
};
