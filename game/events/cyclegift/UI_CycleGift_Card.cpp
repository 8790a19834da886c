#include "game/events/cyclegift/UI_CycleGift_Card.h"
#include "base/Localization.h"
#include "game/ads/AdOffer.h"
#include "game/events/cyclegift/CycleGiftChain.h"
#include "game/shell/player/PlayerData.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UI_CycleGift_Card)

using Localization::Translate;
using Pack = CycleGiftPack;

void UI_CycleGift_Card::Price(UiButton* button) // shows only this button; null: none
{
    for (auto* one : { btn_buy.get(), btn_ad.get(), static_cast<UiButton*>(btn_pay) })
        one->setVisible(one == button);
}

void UI_CycleGift_Card::Lock(UiButton* button)
{
    button->SetRamp(palette().cream);
    button->SetPulse(false);
    button->onClick = [button] {
        motion::refuse(button);
        UiTip::Say(button, Translate("CycleGift/NotYet"));
    };
}

static UiRamp inLift(int index)
{
    const auto& colours = palette();
    return std::array { colours.teal, colours.blue, colours.rose }[index % 3];
}

void UI_CycleGift_Card::Refresh(CycleGiftChain& chain, int index)
{
    const Pack& pack = chain.Packs()[index];
    const bool isNext = chain.CanBuy(index), isPaid = isNext && pack.price == Pack::Money && chain.IsPaid();
    const Rewards rewards = chain.RewardsOf(index);
    crate->SetLit(isNext);
    crate->SetRamp(isLift ? inLift(index) : pack.price == Pack::Money ? palette().berry : palette().teal);
    icon_Lock->setVisible(!isNext);
    go_gou->setVisible(false);
    // The card has no room for more, but the player gets all of them.
    prizes->Show(rewards.first(std::min(isLift ? 1 : 2, int(rewards.size()))),
        { .hasInfo = true, .hidesOne = true, .times = !isLift });
    prizes->item()->setOpacity(isPaid ? .4 : 1); // paid: the player has got these already

    const QString free = Translate("Obj/Eliminate/Engery/Text3");
    UiButton* button = pack.price == Pack::Money && !isPaid ? btn_pay.get()
        : pack.price == Pack::Advert && isNext              ? btn_ad.get()
                                                            : btn_buy.get();
    Price(button);
    const bool hasAdvert = pack.price == Pack::Advert && !PlayerData::Instance().IsBuyADGift();
    btn_buy->SetIcon(pack.price == Pack::Gems ? "1f48e" : hasAdvert ? "1f3ac" : "");
    btn_buy->SetText(isPaid            ? Translate("CycleGift/Paid")
            : pack.price == Pack::Gems ? QString::number(pack.cost)
                                       : free);
    if (button == btn_pay)
        btn_pay->Sell(chain.ForSale(index));
    if (!isNext)
        return Lock(button);

    button->SetRamp(pack.price == Pack::Gems ? palette().berry : palette().green);
    button->SetPulse(true);
    btn_buy->costs = pack.price == Pack::Gems;
    btn_buy->onClick = [&chain, index] { chain.Take(index); };
    if (pack.price == Pack::Advert)
        OfferAd(btn_ad, ADTag::cycle_gift,
            [&chain, index, rewards, end = chain.GetEndTime()](QPointF) { chain.Give(index, rewards, end); },
            { .can = [&chain, index] { return chain.CanBuy(index); }, .text = free });
    button->onClick = [&chain, index, take = button->onClick] {
        if (!chain.CanBuy(index))
            return;
        chain.ReportPress(index);
        if (!chain.MoveOnPaid(index))
            take();
    };
}

void UI_CycleGift_Card::ShowTaken()
{
    Price(nullptr);
    go_gou->setVisible(true);
}
