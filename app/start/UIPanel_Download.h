// Offers the download of new content, and shows how far it has come. Nothing opens this panel: all content comes with
// the game.
#pragma once
#include "sdk/core/content/RemotePacks.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

struct UIPanelData_Download : UIPanelDataBase {
    using CallBack = std::function<void()>;
    UIPanelData_Download(
        qint64 startDownloadSize, const QString& downloadKey, CallBack downloadSuccessCB, CallBack downloadFailCB)
        : UIPanelDataBase("UIPanel_Download", UIShowLayer::Popup),
          startDownloadSize(startDownloadSize),
          downloadKey(downloadKey),
          downloadSuccessCB(std::move(downloadSuccessCB)),
          downloadFailCB(std::move(downloadFailCB))
    {
    }
    qint64 startDownloadSize; // bytes; negative: nobody knows
    QString downloadKey;
    CallBack downloadSuccessCB, downloadFailCB; // either may be {}
};

class UIPanel_Download : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, tmp_Title)
    REF(UiText, tmp_Desc)
    REF(UiButton, btn_Download)
    REF(UiBar, slider_Download)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    void onTick(double) override;

private:
    void OnBtnOKClick();
    void Follow(Quelto::ContentDownloadPtr download); // shows a download's progress, whoever began it; null: none runs
    Quelto::ContentDownloadPtr m_download;
};
