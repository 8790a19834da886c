#include "app/start/UIPanel_Download.h"
#include "base/Localization.h"
#include "engine/wiring/Guard.h"
#include "game/shell/panels/UIPanel_Loading.h"
#include "sdk/core/content/ContentCatalogSystem.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_Download)

using Quelto::ContentCatalogSystem;

void UIPanel_Download::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_Download->onClick = [this] { OnBtnOKClick(); };
}

Steps UIPanel_Download::OnShowUI()
{
    tmp_Title->SetText(Localization::Translate("Obj/Download/Text1"));
    tmp_Desc->SetText(Localization::Translate("Obj/Download/Text2"));
    btn_Download->SetText(Localization::Translate("Obj/Download/Text3"));
    const auto* offer = data<UIPanelData_Download>();
    slider_Download->JumpTo(.1);
    slider_Download->SetText(offer->startDownloadSize < 0
            ? Localization::Translate("Obj/Download/Text4")
            : "0 / " + UIPanel_Loading::InMegabytes(offer->startDownloadSize) + "MB");
    Follow(ContentCatalogSystem::Instance().IsAssetDownloading(offer->downloadKey));
    co_await UIPanelBase::OnShowUI();
}

void UIPanel_Download::Follow(Quelto::ContentDownloadPtr download)
{
    m_download = std::move(download);
    btn_Download->SetWaiting(bool(m_download));
}

void UIPanel_Download::onTick(double)
{
    if (!m_download)
        return;
    slider_Download->SetValue(std::max(.1, m_download->progress));
    slider_Download->SetText(UIPanel_Loading::MegabytesOf(*m_download));
    const auto state = m_download->done.State();
    if (state == Quelto::Statuses::Resolved)
        Close();
    if (state != Quelto::Statuses::Pending)
        Follow({});
}

void UIPanel_Download::OnBtnOKClick()
{
    const auto request = std::static_pointer_cast<UIPanelData_Download>(UIPanelData);
    const auto tell = [](const UIPanelData_Download::CallBack& callBack) {
        if (callBack)
            guard("a download's callback", callBack);
    };
    Follow(ContentCatalogSystem::Instance().DownloadDependenciesAsync(request->downloadKey));
    m_download->done.Then(
        [=] { tell(request->downloadSuccessCB); }, [=](const Quelto::Error&) { tell(request->downloadFailCB); });
}
