#include "app/start/UIPanel_DownloadFail.h"
#include "app/start/GameLoader.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_DownloadFail)

void UIPanel_DownloadFail::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_Close->onClick = [] { UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_ExitGame", UIShowLayer::Top)); };
    btn_Retry->onClick = [this] {
        auto& loader = GameLoader::Instance();
        loop().startSteps(&loader, [&loader] { return loader.DownloadAsset(); });
        Close();
    };
}

Steps UIPanel_DownloadFail::OnShowUI()
{
    tmp_Title->SetText(Localization::Translate("Obj/Download/Text5"));
    tmp_Desc->SetText(Localization::Translate("Obj/Download/Text6"));
    btn_Retry->SetText(Localization::Translate("Obj/Download/Text7"));
    co_await UIPanelBase::OnShowUI();
}
