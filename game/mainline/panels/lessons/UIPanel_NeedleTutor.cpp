#include "game/mainline/panels/lessons/UIPanel_NeedleTutor.h"
#include "base/Localization.h"
#include "game/ads/AdOffer.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/Currencies.h"

REGISTER(UIPanel_NeedleTutor)

void UIPanel_NeedleTutor::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    t_title->SetText(Translate("Obj/Name/Needle"));
    t_desc->SetText(Translate("Obj/Main/Illustration/Text9"));
    btn_WatchAD->SetText("+1");
    OfferAd(btn_WatchAD, ADTag::dailydeals_needle, [](QPointF from) {
        GameManager::Instance().GiveRewardItem(MergeRewardItem { "needle", 1 }, "watchAd", from);
    });
    const auto count = [this] { t_count->SetText("x" + QString::number(Currencies::Instance().Needle())); };
    HearCurrency(CurrencyID::Needle, this, count);
    count();
}
