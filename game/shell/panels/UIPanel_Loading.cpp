#include "game/shell/panels/UIPanel_Loading.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/data/Catalogue.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "game/shell/GameManager.h"
#include "game/shell/panels/IntroFilm.h"
#include "sdk/bridge/Preferences.h"
#include "sdk/core/content/RemotePacks.h"

REGISTER(UIPanel_Loading)

constexpr double secondsOfATip = 5, longestFilm = 30;
constexpr auto nextSkin = "LoadingSkin";

void UIPanel_Loading::OnInitUI()
{
    UIPanelBase::OnInitUI();
    GameManager::ShowPicture(skin, Quelto::preferences().GetString(nextSkin, {}));
    text_loading->SetText(Localization::Translate("Obj/Name/LoadingText1"));
    ChangeChat();
}

// Saved among the preferences: while this panel opens, the game's other saved values can't be read yet.
void UIPanel_Loading::SetNextSkin(const QString& picture) { Quelto::preferences().SetString(nextSkin, picture); }

void UIPanel_Loading::ChangeChat()
{
    text_chat->SetText(Localization::Translate(QString("Obj/Desc/Loading/Text%1").arg(1 + chance().below(5))));
}

void UIPanel_Loading::onTick(double seconds)
{
    if (!m_showsFilm)
        loop().restIdleMotions(); // each movement behind this panel would cost a new picture of the whole screen
    m_sinceChat += seconds;
    if (m_sinceChat < secondsOfATip)
        return;
    m_sinceChat = 0;
    ChangeChat();
}

void UIPanel_Loading::SetLoadingProcess(double value, double duration)
{
    tw::kill(slider_loading);
    if (duration <= 0)
        return slider_loading->JumpTo(value);
    const auto move = [bar = slider_loading.get(), from = slider_loading->shown(), value](
                          double share) { bar->JumpTo(from + (value - from) * share); };
    tw::play(tw::value(duration, move), slider_loading);
}

void UIPanel_Loading::ShowDownloadSlider(bool show)
{
    slider_Downloading->setVisible(show);
    slider_loading->setVisible(!show);
}

void UIPanel_Loading::SetDownloadSliderValue(const Quelto::ContentDownload& download)
{
    slider_Downloading->SetValue(std::max(.05, download.progress));
    slider_Downloading->SetText(MegabytesOf(download));
}

QString UIPanel_Loading::InMegabytes(double bytes) { return QLocale("en").toString(bytes / (1 << 20), 'f', 2); }

QString UIPanel_Loading::MegabytesOf(const Quelto::ContentDownload& download)
{
    return InMegabytes(download.progress * download.total) + " / " + InMegabytes(download.total) + "MB";
}

Steps UIPanel_Loading::PlayVideo()
{
    m_showsFilm = true;
    AudioManager::Instance().PlayBGM({ "filmBgm", .4f });
    if (const QPointer film = qobject_cast<IntroFilm*>(catalogue().make("IntroFilm", mainGroup))) {
        const double latest = loop().unscaledTime + longestFilm;
        co_await WaitUntil { [&film, &latest] { return !film || film->isOver || loop().unscaledTime > latest; } };
    } // the film's last picture stays until the first board is there
    AudioManager::Instance().PlayBGM();
}
