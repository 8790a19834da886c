#include "game/shop/panels/UIPanel_TopPopup.h"
#include "base/Localization.h"
#include "base/MyTimer.h"
#include "base/TimeManager.h"
#include "game/ads/AdManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shop/EnergyOffer.h"
#include "ui/tutorial/UI_TutorManager.h"

REGISTER(UIPanel_TopPopup)

using Localization::Translate;

void UIPanel_TopPopup::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_CostGem->onClick = [this] { ClickBuyEnergy(); };
    btn_AD->onClick = [this] { ClickWatchAD(); };
    // TODO(shop): the day's pack for money
    // TODO(teams): energy that a member has sent takes the advert's place
}

Steps UIPanel_TopPopup::OnShowUI()
{
    text_Title->SetText(Translate("Obj/Eliminate/Engery/Title"));
    m_isFree = EnergyOffer::IsFree();
    Refresh();
    co_await UIPanelBase::OnShowUI();
    if (m_isFree)
        UI_TutorManager::Instance().RunTutorWithName("YurnUseEnergy");
    // TODO(offers): whoever closes it with hardly any energy left is offered more
}

void UIPanel_TopPopup::onTick(double seconds)
{
    m_second += seconds;
    if (m_second < 1)
        return;
    m_second = 0;
    Refresh();
}

void UIPanel_TopPopup::Refresh()
{
    btn_CostGem->SetIcon(m_isFree ? "" : "1f48e");
    btn_CostGem->SetText(m_isFree ? Translate("Obj/Eliminate/Engery/Text3") : QString::number(EnergyOffer::Price()));
    energyForGems->SetText(QString::number(EnergyOffer::forGems));
    energyForAdvert->SetText(QString::number(EnergyOffer::ForAdvert()));
    countDown->SetText(Translate("Obj/Eliminate/Engery/NewDay",
        { MyTimer::ReturnTextUntilSecond_MaxShowTwo(TimeManager::GetTomorrowRefreshTimeSpan()) }));
    RefreshAdvert();
}

void UIPanel_TopPopup::RefreshAdvert()
{
    auto& adverts = AdManager::Instance();
    const bool can = TimeManager::IsGetServerUtcSuccess() && adverts.CanShowAD_Normal(ADTag::Energy);
    const std::chrono::seconds wait(can ? 0 : adverts.LeftWatchADTime());
    btn_AD->SetDisabled(!can);
    btn_AD->SetText(
        wait.count() ? MyTimer::ReturnTextUntilSecond_MaxShowTwo(wait) : Translate("Obj/Eliminate/Engery/Text3"));
    btn_AD->whyNot = Translate("Obj/Chain/WatchVideo_Text5");
}

void UIPanel_TopPopup::ClickBuyEnergy()
{
    if (EnergyOffer::Buy(m_isFree, FlyTargets::MiddleOf(btn_CostGem)))
        m_isFree = false;
    Refresh();
}

void UIPanel_TopPopup::ClickWatchAD()
{
    const QPointF from = FlyTargets::MiddleOf(btn_AD);
    AdManager::Instance().PlayAd(from, ADTag::Energy, [=, panel = QPointer(this)] {
        EnergyOffer::GiveForAdvert(from);
        if (panel)
            panel->Refresh();
    }); // TODO(ads): AdRetry, where it fails
}
