#include "game/ads/AdManager.h"
#include "base/AnalyticsUtil.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "game/ads/AdRetry.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

using Quelto::BraxoSdk;

// Seconds
static constexpr double patience = 5;     // how long a phone without an advert may look for one
static constexpr double rewardIsLate = 1; // some adverts tell of the reward only after they were closed

AdManager& AdManager::Instance() { return single<AdManager>(); }

QString AdManager::NameOf(ADTag tag) { return QMetaEnum::fromType<ADTag>().valueToKey(int(tag)); }

static void tip(QPointF from, const QString& text)
{
    TextTipSystem::Instance().ShowTip(
        stage().canvasToWorld(from), Localization::Translate(text), TextTipColorType::Yellow);
}

static void tell(const std::function<void()>& callback)
{
    if (callback)
        guard("who asked for an advert", callback);
}

AdManager::AdManager() { Quelto::BraxoSdkListener::Instance().OnAdEvent.listen(this, &AdManager::OnAdEvent); }

bool AdManager::CanShowAD_Normal(ADTag tag) const { return m_limits.HasAdTimes(NameOf(tag)); }

void AdManager::PlayAd(QPointF from, ADTag tag, std::function<void()> completedCB, const QString& saveAdKey,
    std::function<void()> failCB, std::function<bool()> can)
{
    const QString name = NameOf(tag);
    const Request request { tag, from, saveAdKey, completedCB, failCB, can, loop().unscaledTime };
    AdRetry::Instance().RemovePlayAdFailEvent(tag);
    if (!CanShowAD_Normal(tag)) {
        tip(from, "Obj/Chain/WatchVideo_Text5");
        return tell(failCB);
    }
    if (PlayerData::Instance().IsBuyADGift())
        return Pay(name, request);
    if (const auto open = m_requests.constFind(name); open != m_requests.cend()) {
        if (open->isOver || request.begun - open->begun < surelyLost)
            return tell(failCB); // a double tap, or the request before is about to be answered
        Answer(name);
    }
    m_requests[name] = request;
    loop().startSteps(this, [this, name] { return Show(name); });
}

static bool isBackFrom(double begun)
{
    return loop().unscaledTime - stage().sinceTouch() - begun >= AdManager::surelyLost;
}

bool AdManager::IsCalm() const
{
    const auto flying = UISystem::Instance().GetUIParent(UIShowLayer::Top)->childItems();
    return !UI_TutorManager::Instance().IsTutoring() && std::ranges::none_of(flying, &QQuickItem::isVisible)
        && std::ranges::all_of(m_requests, [](const Request& request) { return isBackFrom(request.begun); });
}

void AdManager::PlayInterstitial(ADTag tag) { BraxoSdk::Instance().ShowAd(NameOf(tag)); }

Steps AdManager::Show(QString tag)
{
    auto& phone = BraxoSdk::Instance();
    if (!phone.HasRewardAd()) {
        const UIPanelDataBase overlay("UIPanel_LoadingAD", UIShowLayer::TopPopup);
        UISystem::Instance().ShowUI(overlay, { .skipHide = true });
        const double deadline = loop().unscaledTime + patience;
        co_await WaitUntil { [&phone, deadline] { return phone.HasRewardAd() || loop().unscaledTime >= deadline; } };
        UISystem::Instance().HideUI(overlay.UIPrefabName);
    }
    if (phone.HasRewardAd())
        phone.ShowRewardAd(tag, 1);
    else {
        m_requests[tag].hasFailed = true;
        Answer(tag);
    }
}

void AdManager::OnAdEvent(BraxoSdk::AdEventType type, int, const QString& tag, int)
{
    using Type = BraxoSdk::AdEventType;
    if (type == Type::FullAdShown) {
        auto& seen = PlayerData::Instance().Total_Full_Ads;
        seen = seen + 1;
        BraxoSdk::Instance().SetUserProperty("total_full_ads", QString::number(seen));
        return Silence(tag);
    }
    const bool hasFailed = type == Type::RewardAdShowFailed || type == Type::AdLoadFailed;
    const bool isClosed = type == Type::RewardAdClosed || type == Type::AdClosed || hasFailed;
    if ((isClosed || type == Type::FullAdClosed) && (tag == m_onScreen || tag == "Default"))
        PlayMusicAgain();
    const bool isNameless = tag == "Default" && m_requests.size() == 1;
    const auto request = isNameless ? m_requests.begin() : m_requests.find(tag);
    if (request == m_requests.end())
        return;
    switch (type) {
    case Type::RewardAdShown:
    case Type::AdShown:
        request->isShown = true;
        return Silence(request.key());
    case Type::RewardAdShowFinished:
        if (!request->isShown && request.key() == m_paidFor && loop().unscaledTime - m_paidAt < surelyLost)
            return; // the advert before has told of its reward twice
        request->isEarned = true;
        break;
    default:
        if (!isClosed)
            return;
        request->hasFailed = hasFailed;
    }
    if (request->isEarned) // the reward is the player's at once: the phone may end the game now
        Answer(QString(request.key()));
    else if (!std::exchange(request->isOver, true))
        loop().after(rewardIsLate, this, [this, name = request.key()] {
            if (m_requests.value(name).isOver) // false: the reward has come, and the request is gone or a new one
                Answer(name);
        });
}

void AdManager::Silence(const QString& tag)
{
    m_onScreen = tag;
    m_openSince = loop().unscaledTime;
    AudioManager::Instance().PauseBGM();
    loop().startSteps(this, [this] { return PlayMusicAfter(m_openSince); });
}

Steps AdManager::PlayMusicAfter(double opened) // an advert may never tell that it was closed
{
    co_await WaitUntil { [=, this] { return m_openSince != opened || isBackFrom(opened); } };
    if (m_openSince == opened)
        PlayMusicAgain();
}

void AdManager::PlayMusicAgain()
{
    m_onScreen.clear();
    m_openSince = 0;
    AudioManager::Instance().UnPauseBGM();
}

void AdManager::Answer(const QString& tag)
{
    const Request request = m_requests.take(tag);
    if (!request.isEarned) {
        if (request.hasFailed) {
            tip(request.from, "Obj/Chain/WatchVideo_Text8");
            AdRetry::Instance().PlayAdFail({ request.tag, request.completedCB, request.saveAdKey, request.can });
        }
        return tell(request.failCB);
    }
    m_paidFor = tag;
    m_paidAt = loop().unscaledTime;
    const int watched = PlayerData::Instance().Total_Reward_Ads + 1;
    if (watched % 10 == 0)
        Quelto::AnalyticsUtils::TrackEventWithTypes("ads_10times", { { "value", watched } });
    SaveUtils::SetInt("showADCount", SaveUtils::GetInt("showADCount") + 1);
    Pay(tag, request);
}

// Counts adverts under this key: when the last one was watched, how many that day, and how many ever.
static void count(const QString& key)
{
    if (key.isEmpty())
        return;
    const auto now = TimeManager::UtcNow();
    const bool isNewDay = SaveUtils::FromTicks(SaveUtils::GetLong(key)).date() < now.date();
    const QString today = "ADTodayTimes_" + key, total = "ADTotalTimes_" + key;
    SaveUtils::SetLong(key, SaveUtils::Ticks(now));
    SaveUtils::SetInt(today, isNewDay ? 1 : SaveUtils::GetInt(today) + 1);
    SaveUtils::SetInt(total, SaveUtils::GetInt(total) + 1);
}

void AdManager::Pay(const QString& tag, const Request& request)
{
    auto& watched = PlayerData::Instance().Total_Reward_Ads;
    watched = watched + 1;
    m_limits.MinusAdTimes(tag);
    count(request.saveAdKey);
    playAdEvent();
    tell(request.completedCB);
    // Last, as the phone may fail here.
    BraxoSdk::Instance().SetUserProperty("total_reward_ads", QString::number(watched));
}
