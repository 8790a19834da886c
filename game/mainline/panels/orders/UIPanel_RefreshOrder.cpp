#include "game/mainline/panels/orders/UIPanel_RefreshOrder.h"
#include "base/Localization.h"
#include "engine/Guard.h"
#include "game/ads/AdManager.h"
#include "game/mainline/panels/orders/UIPanelData_RefreshOrder.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/Currencies.h"

REGISTER(UIPanel_RefreshOrder)

static constexpr int CoinCost = 40;

void UIPanel_RefreshOrder::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    t_title->SetText(Translate("Obj/Chain/RefreshOrder/Title"));
    t_desc->SetText(Translate("Obj/Chain/RefreshOrder/Text"));
    btn_Ad->SetText(Translate("Obj/Chain/WatchVideo_Text1"));
    btn_coin->SetText(QString::number(CoinCost));
    btn_Ad->onClick = [this] { WatchAD(); };
    btn_coin->onClick = [this] { UseCoin(); };
}

static void refresh(const UIRequest& request)
{
    if (const auto* order = dynamic_cast<UIPanelData_RefreshOrder*>(request.get()); order && order->endAction)
        guard("a new order", order->endAction);
}

void UIPanel_RefreshOrder::WatchAD()
{
    const auto paid = [request = UIPanelData, self = QPointer(this)] { // which may have gone meanwhile
        refresh(request);
        if (self)
            self->Close();
    };
    AdManager::Instance().PlayAd(FlyTargets::MiddleOf(btn_Ad), ADTag::specialOrderRefresh, paid);
}

void UIPanel_RefreshOrder::UseCoin()
{
    if (!Currencies::Instance().Spend(CurrencyID::Coins, CoinCost, "refreshSpecialOrder"))
        return;
    refresh(UIPanelData);
    Close();
}
