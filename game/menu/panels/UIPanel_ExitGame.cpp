#include "game/menu/panels/UIPanel_ExitGame.h"
#include "base/Localization.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/bridge/BraxoSdk.h"

REGISTER(UIPanel_ExitGame)

void UIPanel_ExitGame::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_confirm->onClick = [] {
        Currencies::Instance().TrickEnergy();
        Quelto::BraxoSdk::Instance().OnKill();
    };
    btn_cancel->onClick = [this] { Close(); };
}

Steps UIPanel_ExitGame::OnShowUI()
{
    using Localization::Translate;
    text_title->SetText(Translate("Obj/Chain/QuitGameTitle"));
    text_content->SetText(Translate("Obj/Chain/QuitGameDescribe").remove("\\n"));
    btn_confirm->SetText(Translate("Obj/Chain/QuitGameButton"));
    btn_cancel->SetText(Translate("Obj/Chain/CodeButton1"));
    // TODO(promotion): another game of ours, the next one each time ("moregame_index")
    co_await UIPanelBase::OnShowUI();
}
