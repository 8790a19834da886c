/*
 * Sells the three parts and the whole through four price buttons. OnInitUI ties the look of each
 * button to the sum that is struck out. OnShowUI fills the dishes from the manager first, and lets
 * their things drop once the base panel has been shown.
 */
#include "game/offers/bundle/UIPanel_CombinatieGift.h"
#include "base/Localization.h"
#include "game/offers/bundle/CombinatieGiftManager.h"

REGISTER(UIPanel_CombinatieGift)

using Localization::Translate;

static const CombinatieGiftManager& offer() { return CombinatieGiftManager::Instance(); }

bool UIPanel_CombinatieGift::IsOnOffer() const { return offer().IsOpen(); }

void UIPanel_CombinatieGift::OnInitUI()
{
    OfferPanel::OnInitUI();
    t_title->SetText(Translate("Obj/Chain/GiftBagDescribe5"));
    t_all->SetText(Translate("Tea/WholeStand"));
    btn_buyAll->SetSub(Translate("Tea/AllPlates"));
    for (auto* button : Prices())
        connect(button, &UiButton::lookChanged, this, &UIPanel_CombinatieGift::RefreshCostParts);
}

Steps UIPanel_CombinatieGift::OnShowUI()
{
    using Offer = CombinatieGiftManager;
    for (const auto& [dish, part] :
        { std::pair(trans_gift1, Offer::First), { trans_gift2, Offer::Second }, { trans_gift3, Offer::Third } }) {
        const auto& pack = offer().Pack(part);
        dish->setVisible(!pack.RewardItems.isEmpty());
        dish->Sell(pack);
    }
    btn_buyAll->Sell(offer().Pack(Offer::All), [this] {
        for (auto* dish : Dishes())
            dish->TakeThings();
    });
    // The button's handler is copied before the new one replaces it, so buy() runs the old handler
    // and not itself.
    for (auto* button : Prices())
        button->onClick = [this, buy = button->onClick] {
            buy();
            SwallowTaps(1); // one sale ends the offer: a second finger must not pay, too, before the store is in front
        };
    t_time->RefreshEndTime(offer().GetEndTime());
    co_await OfferPanel::OnShowUI();
    SwallowTaps(TeaDish::untilItStands); // prices slide past the finger
    // Grows by .1 for each dish: they drop .1, .2 and .3 after the time that a dish needs to
    // stand.
    double delay = TeaDish::untilItStands;
    for (auto* dish : Dishes())
        dish->DropThings(delay += .1);
}

void UIPanel_CombinatieGift::RefreshCostParts()
{
    // Only plates in sight count: 1.99 + 2.99 + 4.99 make 9.97, or 6.98 without the second. If one
    // of their buttons doesn't ask its own price, the text stays empty.
    double sum = 0;
    bool isTrue = true;
    for (const auto* dish : Dishes())
        if (dish->isVisible()) {
            sum += dish->buy->Pack().Cost;
            isTrue &= dish->buy->AsksOwnPrice();
        }
    t_costParts->SetText(isTrue ? btn_buyAll->OldPrice(sum) : "");
}
