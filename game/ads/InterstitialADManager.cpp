#include "game/ads/InterstitialADManager.h"
#include "base/GameConfig.h"
#include "engine/run/Loop.h"
#include "engine/run/Pace.h"
#include "engine/scene/Stage.h"
#include "game/ads/AdManager.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"

using Quelto::ConvertExtensions::Int;

static constexpr int open = 2; // the remote value's number for "open"

static ADTag tagOf(InterstitialADManager::Type type)
{
    static constexpr ADTag tags[] { ADTag::app_open, ADTag::enter_level, ADTag::exit_level, ADTag::finish_orders,
        ADTag::finish_level, ADTag::finish_chapter, ADTag::merge_heightLv, ADTag::exit_active, ADTag::wait_merge };
    return tags[type];
}

static double now() { return pace().sinceStart(); } // not a clock, which the player could set to shorten a pause

InterstitialADManager::InterstitialADManager()
{
    using Event = Quelto::BraxoSdk::AdEventType;
    Quelto::BraxoSdkListener::Instance().OnAdEvent.listen(this, [this](Event event, int, auto&, int) {
        if (event == Event::FullAdShown || event == Event::FullAdClosed || event == Event::RewardAdShown
            || event == Event::RewardAdClosed || event == Event::RewardAdShowFinished)
            m_lastPlayTime = now();
    });
}

InterstitialADManager& InterstitialADManager::Instance() { return single<InterstitialADManager>(); }

void InterstitialADManager::Init()
{
    const auto remote = GameConfig::GetRemote("InterstitialAD");
    if (!remote || Int((*remote)["isOpen"]) != open)
        return;
    const TableRow rule(*remote);
    rule.Read("openLv", m_openLv);
    rule.Read("wait", m_wait);
    const Json moments = Quelto::JsonUtil::Parse(rule.Text("adDef"));
    for (const auto& [name, cell] : moments.object()) {
        const auto moment = Quelto::JsonUtil::Deserialize<Json>(Quelto::ConvertExtensions::Text(cell));
        bool isKnown = false;
        const int type = QMetaEnum::fromType<Type>().keyToValue(name.c_str(), &isKnown);
        if (isKnown && Int(moment["isOpen"]) == open)
            m_moments[Type(type)] = { Int(moment["time"]), now() };
    }
}

bool InterstitialADManager::MayPlay(Type type) const
{
    const auto& player = PlayerData::Instance();
    const auto moment = m_moments.constFind(type);
    return moment != m_moments.cend() && player.curLevelIndex >= m_openLv && !player.IsSparedAdverts()
        && now() - m_lastPlayTime >= m_wait && now() - moment->lastPlay >= moment->waitTime;
}

// Behind the awning an advert interrupts nothing. Without the awning, no popup may be in front.
static bool isCalm()
{
    constexpr double pause = .5; // seconds without a touch, so that a quick finger doesn't hit the advert
    const auto& panels = UISystem::Instance();
    if (!AdManager::Instance().IsCalm() || stage().sinceTouch() <= 0)
        return false;
    if (panels.Curtain()->isVisible())
        return panels.Curtain()->IsDown();
    return panels.IsBaseUIFirst() && !panels.HasInShowingUI() && stage().sinceTouch() > pause;
}

bool InterstitialADManager::TryPlayInterstitialAD(Type type, double delayTime)
{
    if (m_isWaiting || UISystem::Instance().HasWaiting() || !MayPlay(type)
        || !Quelto::BraxoSdk::Instance().HasInterstitial(AdManager::NameOf(tagOf(type))))
        return false;
    if (delayTime <= 0 && isCalm())
        Play(type);
    else
        loop().startSteps(this, [=, this] { return PlayWhenCalm(type, delayTime); });
    return true;
}

Steps InterstitialADManager::PlayWhenCalm(Type type, double delayTime)
{
    constexpr double patience = 3;
    m_isWaiting = true;
    co_await WaitSeconds { delayTime, true };
    const double latest = loop().unscaledTime + patience;
    co_await WaitUntil { [latest] { return isCalm() || loop().unscaledTime > latest; } };
    m_isWaiting = false;
    if (isCalm() && MayPlay(type)) // the player may have paid meanwhile
        Play(type);
}

bool InterstitialADManager::HasJustPlayed() const
{
    constexpr int rest = 60;
    return now() - m_lastPlayTime < rest;
}

void InterstitialADManager::Play(Type type)
{
    m_lastPlayTime = m_moments[type].lastPlay = now();
    AdManager::Instance().PlayInterstitial(tagOf(type));
}
