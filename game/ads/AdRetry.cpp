#include "game/ads/AdRetry.h"
#include "engine/run/Loop.h"
#include "game/shell/panels/UIPanelData_TopNoticeBar.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/panels/UISystem.h"

AdRetry& AdRetry::Instance() { return single<AdRetry>(); }

void AdRetry::PlayAdFail(const Film& film)
{
    m_film = film;
    m_failed = loop().unscaledTime;
    auto& second = Quelto::TimerSystem::Instance().OnUpdatePerSecond;
    second.forget(this);
    second.listen(this, &AdRetry::Look);
}

void AdRetry::RemovePlayAdFailEvent(ADTag adTag)
{
    if (m_film && m_film->adTag == adTag)
        m_film.reset();
}

std::optional<ADTag> AdRetry::OnOffer() const
{
    constexpr double soon = 300; // seconds; later the player has forgotten what the advert was for
    if (!m_film || loop().unscaledTime - m_failed > soon || (m_film->can && !m_film->can()))
        return {};
    return m_film->adTag;
}

void AdRetry::Look()
{
    constexpr int pause = 3; // seconds: whatever follows a reward or an advert has come by then
    const auto tag = OnOffer();
    const auto& adverts = AdManager::Instance();
    const auto& panels = UISystem::Instance();
    const bool isCalm = adverts.IsCalm() && panels.IsBaseUIFirst() && !panels.HasInShowingUI();
    m_calmSeconds = isCalm ? m_calmSeconds + 1 : 0;
    const bool isReady = tag && Quelto::BraxoSdk::Instance().HasRewardAd() && adverts.CanShowAD_Normal(*tag);
    if (tag && !(isReady && m_calmSeconds > pause))
        return;
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.forget(this);
    if (tag)
        UISystem::Instance().AddToWaitShowList(UIPanelData_TopNoticeBar(TopNoticeType::ADReady));
}

void AdRetry::Watch(QPointF from)
{
    if (const auto film = std::exchange(m_film, {}); film && (!film->can || film->can()))
        AdManager::Instance().PlayAd(from, film->adTag, film->completedCB, film->saveAdKey, {}, film->can);
}
