#include "game/mainline/panels/lessons/UIPanel_NeedleTutor.h"
#include "base/Localization.h"
#include "game/ads/AdManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/Currencies.h"

REGISTER(UIPanel_NeedleTutor)

void UIPanel_NeedleTutor::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    t_title->SetText(Translate("Obj/Name/Needle"));
    t_desc->SetText(Translate("Obj/Main/Illustration/Text9"));
    btn_WatchAD->SetText("+1");
    btn_WatchAD->whyNot = Translate("Obj/Chain/WatchVideo_Text5");
    btn_WatchAD->onClick = [this] { BTNWatchADClickEvent(); };
    HearCurrency(CurrencyID::Needle, this, [this] { Refresh(); });
    Refresh();
}

void UIPanel_NeedleTutor::Refresh()
{
    t_count->SetText("x" + QString::number(Currencies::Instance().Needle()));
    btn_WatchAD->SetDisabled(!AdManager::Instance().CanShowAD_Normal(ADTag::dailydeals_needle));
}

void UIPanel_NeedleTutor::BTNWatchADClickEvent()
{
    const QPointF from = FlyTargets::MiddleOf(btn_WatchAD);
    AdManager::Instance().PlayAd(from, ADTag::dailydeals_needle, [from] {
        GameManager::Instance().GiveRewardItem(MergeRewardItem { "needle", 1 }, "watchAd", from);
    });
}
