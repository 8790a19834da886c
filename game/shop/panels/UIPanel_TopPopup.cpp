/*
 * Sells energy for gems, for an advert or in a daily pack for money, and shows when energy regrows
 * and prices change. What the player had on opening is noted first, then `Refresh` draws
 * everything from the current state and is repeated once a second. Purchases for gems and for
 * money both end in `Sold`, which may close the popup. Wherever a button may move or change under
 * the finger, taps are swallowed for a moment.
 */
#include "game/shop/panels/UIPanel_TopPopup.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "base/MyTimer.h"
#include "base/TimeManager.h"
#include "engine/data/Catalogue.h"
#include "engine/scene/Scene.h"
#include "game/ads/AdOffer.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/EnergyOffer.h"
#include "ui/tutorial/UI_TutorManager.h"

REGISTER(UIPanel_TopPopup)

using Localization::Translate;

void UIPanel_TopPopup::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_CostGem->onClick = [this] { ClickBuyEnergy(); };
    connect(btn_CostMoney, &UiButton::lookChanged, this, &UIPanel_TopPopup::ShowDiscount);
    // The advert may end when the popup is already gone. The energy is given in any case, and the
    // panel is touched only if it still exists.
    const auto paid = [panel = QPointer(this)](QPointF from) {
        EnergyOffer::GiveForAdvert(from);
        if (panel)
            panel->Refresh();
    };
    OfferAd(btn_AD, ADTag::Energy, paid,
        { .can = TimeManager::IsGetServerUtcSuccess, .text = Translate("Obj/Eliminate/Engery/Text3") });
}

Steps UIPanel_TopPopup::OnShowUI()
{
    constexpr int dearestTap = 2;
    // Noted now, because after a purchase the energy no longer tells why the popup was opened.
    // With 1 energy the player counts as short, with 2 not.
    m_wasShort = !Currencies::Instance().CanAfford(CurrencyID::Energy, dearestTap);
    // This must be set before `Refresh`, which chooses the button's look by it. It then holds
    // until `Sold` clears it.
    m_isFree = EnergyOffer::IsFree();
    Refresh();
    ShowTeamEnergy();
    if (m_teamEnergy)
        PlayerData::Instance().teamEnergySeen = TimeManager::ServerUtcNow();
    noAdverts->RefreshUIData();
    co_await UIPanelBase::OnShowUI();
    connect(mainGroup, &QQuickItem::heightChanged, this, [this] { SwallowTaps(.3); }); // a row has gone: others move
    if (m_isFree)
        UI_TutorManager::Instance().RunTutorWithName("YurnUseEnergy");
}

// A type of its own, so that `closed` has a signal that is shared with no other.
struct EnergyClosed : Signal<> {};
Signal<>& UIPanel_TopPopup::closed() { return single<EnergyClosed>(); }

Steps UIPanel_TopPopup::OnHideUI()
{
    co_await UIPanelBase::OnHideUI();
    // Sent after the hiding is over, so listeners don't act while the popup is still on its way
    // out.
    closed()();
}

void UIPanel_TopPopup::onTick(double seconds)
{
    // Team energy is looked at on every tick, the rest once a second. The texts are computed
    // afresh from the clock, so it does no harm that the remainder above one second is dropped.
    ShowTeamEnergy();
    m_second += seconds;
    if (m_second < 1)
        return;
    m_second = 0;
    Refresh();
}

void UIPanel_TopPopup::ShowTeamEnergy()
{
    const bool isThere = PlayerData::Instance().hasTeamEnergy();
    // `m_teamEnergy` itself records what is shown. Without this return, each tick would build the
    // item again and swallow the taps.
    if (isThere == bool(m_teamEnergy))
        return;
    if (isThere)
        m_teamEnergy = catalogue().make("UI_Energy_League", advertPlace);
    else
        destroyItem(m_teamEnergy);
    advert->setVisible(!isThere);
    SwallowTaps(.3); // the finger may still tap for team energy, where the advert's button is now
}

void UIPanel_TopPopup::Refresh()
{
    text_Title->SetText(Translate("Obj/Eliminate/Engery/Title"));
    const int price = EnergyOffer::Price();
    // Just one of the two buttons pulses: the one for gems if the energy is free or the gems
    // suffice, else the one for the advert.
    const bool canBuy = m_isFree || Currencies::Instance().CanAfford(CurrencyID::Gems, price);
    btn_CostGem->costs = !m_isFree;
    btn_CostGem->SetRamp(m_isFree ? palette().green : palette().berry);
    btn_CostGem->SetIcon(m_isFree ? "" : "1f48e");
    btn_CostGem->SetText(m_isFree ? Translate("Obj/Eliminate/Engery/Text3") : QString::number(price));
    btn_CostGem->SetPulse(canBuy);
    btn_AD->SetPulse(!canBuy); // the pulse shows a button that the player can use
    energyForGems->SetText(QString::number(EnergyOffer::forGems));
    energyForAdvert->SetText(QString::number(EnergyOffer::ForAdvert()));
    const int untilFull = Currencies::Instance().ReturnRecoveryEnergyTime();
    regrows->setVisible(untilFull > 0);
    regrows->SetText(Translate("Obj/Eliminate/Engery/Regrows",
        { MyTimer::ReturnTextUntilSecond_MaxShowTwo(std::chrono::seconds(untilFull)) }));
    const auto newDay = ExtensionTool::TodayZeroUtcTime().addDays(1); // server's clock, by which the price falls
    countDown->SetText(Translate("Obj/Eliminate/Engery/NewDay",
        { MyTimer::ReturnTextUntilSecond_MaxShowTwo(newDay - TimeManager::ServerUtcNow()) }));
    RefreshEnergyCostMoneyRewards();
}

void UIPanel_TopPopup::RefreshEnergyCostMoneyRewards()
{
    const auto ladder = PlayerData::Instance().BuyEnergyDailyCurrentDayWithLevel();
    // `Refresh` comes by every second, but the pack is rebuilt only when the day or the player's
    // step on the ladder has changed.
    const std::pair today(ExtensionTool::TodayZeroUtcTime(), ladder);
    if (m_today == today)
        return;
    // On the first fill there was no earlier value, so no taps are swallowed then.
    if (std::exchange(m_today, today))
        SwallowTaps(.3); // the player hasn't read the new price yet
    const auto pack = EnergyOffer::DayPack();
    dailyPack->setVisible(pack.has_value());
    if (!pack)
        return;
    // Rewards and price come from the pack as it is sold now; picture, name and original price
    // come from the day's pack.
    const PayPackDefinition onSale = EnergyOffer::ForSale(*pack);
    packPicture->setSource(pack->GiftViewIcon);
    txtKind->SetText(Translate(pack->GiftName));
    dailyPackItems->Show(onSale.RewardItems, {});
    btn_CostMoney->Sell(onSale, [this] { Sold(); });
    btn_CostMoney->setVisible(!ladder.soldOut);
    btn_CostMoney_Not->setVisible(ladder.soldOut);
    btn_CostMoney_Not->SetText(Translate("Obj/Chain/Shop_soldout"));
    btn_CostMoney_Not->whyNot = Translate("Energy/SoldOut");
    // With 0 no cost can be lower, so `ShowDiscount` hides the label once the pack is sold out.
    m_originalPrice = ladder.soldOut ? 0 : pack->OriginalPrice;
    ShowDiscount();
}

void UIPanel_TopPopup::ShowDiscount()
{
    const double cost = btn_CostMoney->Pack().Cost;
    // Also run when the button's look changes, as its answer may differ then. The comparison keeps
    // the division below from a zero: at 4 instead of 10, the share passed on is 0.4.
    const bool isCheaper = btn_CostMoney->AsksOwnPrice() && m_originalPrice > cost;
    txtProportion->setVisible(isCheaper);
    if (isCheaper)
        txtProportion->SetText(GameManager::GetDiscountStr(cost / m_originalPrice));
}

void UIPanel_TopPopup::ClickBuyEnergy()
{
    const bool isSold = EnergyOffer::Buy(m_isFree, FlyTargets::MiddleOf(btn_CostGem));
    // If nothing was sold, the popup stays open and only shows the current state.
    isSold ? Sold() : Refresh();
}

// The popup opens under a finger that taps on a producer. Once there is energy, the next tap is meant for the board: so
// the popup closes.
void UIPanel_TopPopup::Sold()
{
    // Cleared before `Refresh`, so that the button shows the price in gems for the next purchase.
    // A player who had enough energy on opening keeps the popup and can buy again.
    m_isFree = false;
    Refresh();
    if (m_wasShort)
        Close();
}
