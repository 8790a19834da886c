// What the player sees while the game starts: the game's name, how far the start has come, and a tip that changes.
// Behind them lies the home page's picture. A new player sees the market square there, and then the intro film. While
// content comes from the server, a bar of its own shows the download.
#pragma once
#include "engine/drawing/Picture.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiText.h"

namespace Quelto {
struct ContentDownload;
}

class UIPanel_Loading : public UIPanelBase {
    Q_OBJECT
    REF(Picture, skin)
    REF(UiBar, slider_loading)
    REF(UiText, text_loading)
    REF(UiText, text_chat)
    REF(UiBar, slider_Downloading)
public:
    void OnInitUI() override;
    void onTick(double seconds) override;

    static void SetNextSkin(const QString& picture);       // the picture behind this panel from the next start on
    void SetLoadingProcess(double value, double duration); // 0 to 1, reached after `duration` seconds
    void ShowDownloadSlider(bool show);
    void SetDownloadSliderValue(const Quelto::ContentDownload& download);
    static QString InMegabytes(double bytes);
    static QString MegabytesOf(const Quelto::ContentDownload& download); // "1.50 / 10.00MB"
    Steps PlayVideo(); // plays the intro film; ends with it, or at once if there is none
    void ChangeChat();

private:
    double m_sinceChat = 0;
    bool m_showsFilm = false;
};
