#include "game/seasons/quick/UIPanel_WatchAD.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Guard.h"
#include "game/ads/AdOffer.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/reports/AnalyticsUtils.h"

REGISTER(UIPanel_WatchAD)

// False: the offer was paid before.
static bool succeed(UIPanelData_WatchAD& offer)
{
    offer.giveUpCB = {};
    const auto success = std::exchange(offer.watchSuccessCB, {});
    if (success)
        guard("what was paid for at the belt", success);
    return !!success;
}

void UIPanel_WatchAD::OnInitUI()
{
    UIPanelBase::OnInitUI();
    const auto* offer = data<UIPanelData_WatchAD>();
    t_Title->SetText(offer->str_Title);
    t_Content->SetText(offer->str_Content);
    btn_useCoin->SetText(QString::number(offer->coinCost));
    btn_useCoin->onClick = [this] { UseCoin(); };
    const auto isOnOffer = [self = QPointer(this)] {
        const auto* offer = self ? self->data<UIPanelData_WatchAD>() : nullptr;
        return offer && offer->watchSuccessCB && offer->canUse();
    };
    OfferAd(btn_watchAD, ADTag::RefreshDiscount,
        [request = UIPanelData, self = QPointer(this)](QPointF) {
            auto& offer = static_cast<UIPanelData_WatchAD&>(*request);
            if (succeed(offer))
                Quelto::AnalyticsUtils::TrackEvent(offer.analyticsTitle, offer.analyticsTitle);
            if (self)
                self->Close();
        },
        { .can = isOnOffer,
            .saveAdKey = "SaveAD_ minigame_AddTime",
            .text = Localization::Translate("Obj/Chain/WatchVideo_Text1") });
}

Steps UIPanel_WatchAD::OnShowUI()
{
    co_await UIPanelBase::OnShowUI();
    SwallowTaps(.8); // the player was just tapping plates where the buttons stand
}

void UIPanel_WatchAD::UseCoin()
{
    auto* offer = data<UIPanelData_WatchAD>();
    if (!offer->watchSuccessCB || IsAdvertOut())
        return;
    if (!offer->canUse())
        return Close();
    if (offer->coinCost > 0 && !Currencies::Instance().Spend(CurrencyID::Coins, offer->coinCost, "quicklyGame"))
        return;
    succeed(*offer);
    Close();
}

bool UIPanel_WatchAD::IsAdvertOut() const { return btn_watchAD->waiting() && !AdManager::Instance().IsCalm(); }

// The answer to an advert decides, also when it comes after the panel has gone. Some adverts tell of the reward a
// moment after the player is back, and some never say anything.
Steps UIPanel_WatchAD::OnHideUI()
{
    constexpr double rewardIsLate = 1.5;
    co_await UIPanelBase::OnHideUI();
    double calm = 0;
    co_await WaitUntil { [&calm, this] {
        calm = IsAdvertOut() ? 0 : calm + loop().unscaledDt;
        return !btn_watchAD->waiting() || calm > rewardIsLate;
    } };
    if (const auto giveUp = std::exchange(data<UIPanelData_WatchAD>()->giveUpCB, {}))
        guard("nothing more at the belt", giveUp);
}
