// What the player sees while the game starts: its name, how far it has come, and a tip that changes. Behind them lies the
// home page's picture; at the first start the market square, where the intro film begins, which a new player sees here. The
// bar for downloads takes the place of the other one while content comes from the server.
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

    static void SetNextSkin(const QString& picture);       // behind it from the next start on
    void SetLoadingProcess(double value, double duration); // 0 to 1; each call replaces the movement before
    void ShowDownloadSlider(bool show);
    void SetDownloadSliderValue(const Quelto::ContentDownload& download);
    static QString InMegabytes(double bytes);
    static QString MegabytesOf(const Quelto::ContentDownload& download); // "1.50 / 10.00MB"
    Steps PlayVideo(); // the intro film; ends with it, and also where it can't be played
    void ChangeChat();

private:
    double m_sinceChat = 0;
    bool m_showsFilm = false;
};
