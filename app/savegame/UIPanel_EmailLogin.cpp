#include "app/savegame/UIPanel_EmailLogin.h"
#include "base/Localization.h"
#include "ui/widgets/controls/AwaitAnswer.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UIPanel_EmailLogin)

void UIPanel_EmailLogin::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    data<UIPanelData_EmailLogin>();
    lbl_Title->SetText(Translate("Obj/Account/Email"));
    lbl_Email->SetText(Translate("Obj/Account/Emailtitle"));
    input_Email->SetHint(Translate("Obj/AccountEmail/account"));
    input_Email->SetText(m_lastAddress);
    lbl_Password->SetText(Translate("Obj/Account/Password"));
    input_Password->SetHint(Translate("Obj/AccountEmail/Password"));
    btn_login->SetText(Translate("Obj/Account/Signin"));
    btn_login->whyNot = Translate("Obj/AccountEmail/Missing");

    input_Email->onChange = input_Password->onChange = [this](auto&) { CheckInput(); };
    input_Email->onDone = [this](auto&) { input_Password->Write(); };
    input_Password->onDone = [this](auto&) { SignIn(); };
    btn_login->onClick = [this] { SignIn(); };
    CheckInput();
}

void UIPanel_EmailLogin::CheckInput()
{
    btn_login->SetDisabled(input_Email->text().isEmpty() || input_Password->text().trimmed().isEmpty());
}

void UIPanel_EmailLogin::SignIn()
{
    if (btn_login->disabled() || btn_login->waiting())
        return;
    m_lastAddress = input_Email->text();
    const auto isFirst = AwaitAnswer(
        btn_login.get(), [this] { UiTip::Say(btn_login, Localization::Translate("Obj/Account/NoAnswer")); });
    const auto* request = data<UIPanelData_EmailLogin>();
    Quelto::FirebaseSystem::Instance().SignIn_WithEmail(
        input_Email->text(), input_Password->text(),
        [isFirst, tell = request->successCallBack](auto& result) {
            isFirst(); // called only to end the waiting: a sign-in counts even after "NoAnswer"
            if (tell)
                tell(result);
        },
        [isFirst, tell = request->failCallBack](auto& result, auto& message) {
            if (isFirst() && tell)
                tell(result, message);
        });
}
