#include "ui/panels/UI_Nosignal.h"
#include "base/Localization.h"

REGISTER(UI_Nosignal)

void UI_Nosignal::OnInitUI()
{
    UIPanelBase::OnInitUI();
    textTitle->SetText(Localization::Translate("Obj/Chain/SetLoinFailure1"));
    textDesc1->SetText(Localization::Translate("Obj/Chain/SetLoinFailure2"));
    textDesc2->SetText(Localization::Translate("Obj/Chain/SetLoinFailure3"));
    btnOK->SetText(Localization::Translate("Obj/Chain/SetLoinFailure4"));
    btnOK->onClick = [this] { Close(); };
}
