#include "game/shop/shelves/UI_Shop_NormalItem.h"
#include "base/Localization.h"
#include "game/ads/AdOffer.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/widgets/motion/UiMotion.h"
#include <QLocale>

REGISTER(UI_Shop_NormalItem)

using Localization::Translate;

void UI_Shop_NormalItem::onCreated()
{
    connect(lbl_Paycost, &PriceLabel::changed, this, [this] {
        if (!m_payPack.isEmpty())
            btn_buy->SetText(lbl_Paycost->text());
    });
}

void UI_Shop_NormalItem::SetItemInfo(const ShopPack& pack, std::function<void(QPointF)> buy)
{
    if (!Shows(pack))
        btn_buy->Renew();
    m_pack = pack;
    m_payPack.clear();
    ShowRewards(pack->rewardItem, {}, pack->refreshTime);
    const bool isCounted
        = pack->countLimit > 0 && !pack->IsSoldOut() && pack->refreshTime == 0; // offers that end have a clock there
    card->SetNote(isCounted
            ? Translate("Obj/Shop/Title/Part3Text", { QString::number(pack->countLimit - pack->todayBuyCount) })
            : QString());
    card->SetSold(pack->IsSoldOut());

    const bool isForAdvert = pack->currencyID == CurrencyID::AD && !pack->IsSoldOut();
    m_isGift = pack->currencyID == CurrencyID::Free && !pack->IsSoldOut();
    emit filled();
    btn_watchAD->setVisible(isForAdvert);
    btn_buy->setVisible(!isForAdvert);
    const auto paid = [buy, picture = btn_info](QPointF button) { // the shop may have gone
        buy(picture ? FlyTargets::MiddleOf(picture) : button);
    };
    if (isForAdvert)
        OfferAd(btn_watchAD, pack->WatchedFor(), paid,
            { .can = TimeManager::IsGetServerUtcSuccess,
                .saveAdKey = "SaveAD_Daily",
                .text = Translate("Obj/Chain/SpinWheel_Describe3") });
    else if (pack->IsSoldOut())
        SellOut();
    else
        ShowPrice(*pack);
    btn_buy->onClick = [=, this] { buy(FlyTargets::MiddleOf(btn_info)); };
}

void UI_Shop_NormalItem::SetItemInfo(const PayPackDefinition& pack, std::function<void(QPointF)> buy)
{
    if (!Shows(pack))
        btn_buy->Renew();
    m_pack.reset();
    m_payPack = pack.SaveID;
    ShowRewards(pack.RewardItems, pack.iconPrefab, pack.refreshTime);
    btn_watchAD->setVisible(false);
    lbl_Paycost->Show(pack);
    btn_buy->onClick = [=, this] { buy(FlyTargets::MiddleOf(btn_info)); };
}

void UI_Shop_NormalItem::ShowRewards(const Rewards& rewards, const QString& prefab, qint64 end)
{
    card->Show(rewards, prefab);
    tag->SetText({});
    btn_info->RefreshPrefabName(prefab.isEmpty() ? rewards[0].name : prefab);
    textCountDown->setVisible(end > 0);
    if (end > 0)
        textCountDown->Until(QDateTime::fromSecsSinceEpoch(end, Qt::UTC));
}

void UI_Shop_NormalItem::ShowPrice(const ShopPackData& pack)
{
    const auto& c = palette();
    const bool isFree = pack.currencyID == CurrencyID::Free, isForGems = pack.currencyID == CurrencyID::Gems;
    btn_buy->SetDisabled(false);
    btn_buy->costs = !isFree;
    btn_buy->SetRamp(isFree ? c.green : isForGems ? c.berry : c.teal);
    btn_buy->SetIcon(isFree ? "" : isForGems ? "1f48e" : "1fa99");
    btn_buy->SetText(isFree ? Translate("Obj/Eliminate/Engery/Text3") : QLocale("en").toString(pack.cost));
}

void UI_Shop_NormalItem::SellOut()
{
    btn_buy->SetDisabled(true);
    btn_buy->SetIcon({});
    btn_buy->SetText(Translate("Obj/Eliminate/Engery/Text4"));
    btn_buy->whyNot = Translate("Obj/Shop/NewGoods");
}

void UI_Shop_NormalItem::SetTag(const QString& text, const UiRamp& ramp)
{
    tag->SetRamp(ramp);
    tag->SetText(text);
}

void UI_Shop_NormalItem::Hop()
{
    setScale(1.08);
    motion::play(tw::scale(this, 1, .35, QEasingCurve::OutBack), this);
}
