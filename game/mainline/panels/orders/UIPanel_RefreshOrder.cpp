#include "game/mainline/panels/orders/UIPanel_RefreshOrder.h"
#include "base/Localization.h"
#include "engine/wiring/Guard.h"
#include "game/ads/AdOffer.h"
#include "game/mainline/panels/orders/UIPanelData_RefreshOrder.h"
#include "game/shell/wallet/Currencies.h"

REGISTER(UIPanel_RefreshOrder)

static constexpr int CoinCost = 40;

static std::function<void()>* endOf(const UIRequest& request) // null: the old order has gone, or was replaced already
{
    auto* order = dynamic_cast<UIPanelData_RefreshOrder*>(request.get());
    return order && order->endAction && order->isThere() ? &order->endAction : nullptr;
}

static void refresh(const UIRequest& request)
{
    if (auto* end = endOf(request))
        guard("a new order", std::exchange(*end, {}));
}

void UIPanel_RefreshOrder::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    t_title->SetText(Translate("Obj/Chain/RefreshOrder/Title"));
    t_desc->SetText(Translate("Obj/Chain/RefreshOrder/Text"));
    btn_coin->SetText(QString::number(CoinCost));
    OfferAd(btn_Ad, ADTag::specialOrderRefresh,
        [request = UIPanelData, self = QPointer(this)](QPointF) {
            refresh(request);
            if (self)
                self->Close();
        },
        { .can = [request = UIPanelData] { return endOf(request); }, .text = Translate("Obj/Chain/WatchVideo_Text1") });
    btn_coin->onClick = [this] { UseCoin(); };
}

void UIPanel_RefreshOrder::UseCoin()
{
    if (!endOf(UIPanelData))
        return Close();
    if (!Currencies::Instance().Spend(CurrencyID::Coins, CoinCost, "refreshSpecialOrder"))
        return;
    refresh(UIPanelData);
    Close();
}
