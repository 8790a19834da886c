#include "game/offers/remote/UIPanel_OneAddOneGift.h"
#include "base/Localization.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_OneAddOneGift)

using Localization::Translate;

static OneAddOneGiftManager& tray() { return OneAddOneGiftManager::Instance(); }

bool UIPanel_OneAddOneGift::IsOnOffer() const { return tray().ChickOpen(); }

void UIPanel_OneAddOneGift::OnInitUI()
{
    OfferPanel::OnInitUI();
    t_title->SetText(Translate("Package/1and1/Title"));
    t_desc->SetText(Translate("Package/1and1/Content"));
    t_free->SetText(Translate("Tea/OnTheHouse"));
    btn_free->SetText(Translate("Obj/Chain/DiacoverDescribe5"));
    btn_free->onClick = [this] {
        tray().GetFreeReward();
        trans_freePart->TakeThings();
        btn_free->setVisible(false);
    };
}

Steps UIPanel_OneAddOneGift::OnShowUI()
{
    clock->RefreshEndTime(tray().GetEndTime());
    co_await OfferPanel::OnShowUI();
    SwallowTaps(TeaDish::untilItStands); // a price slides past the finger
}

double UIPanel_OneAddOneGift::ShowTween()
{
    const bool wasLocked = go_lockfree->isVisible();
    Refresh();
    trans_buyPart->DropThings(TeaDish::untilItStands);
    if (wasLocked && tray().IsFreeReady())
        LiftCover(TeaDish::untilItStands);
    return OfferPanel::ShowTween();
}

void UIPanel_OneAddOneGift::Refresh()
{
    if (tray().CanBuy())
        trans_buyPart->Sell(tray().Pack());
    else
        trans_buyPart->Serve({});
    const bool isFreeReady = tray().IsFreeReady();
    trans_freePart->Serve(isFreeReady ? tray().FreeReward() : Rewards());
    freeItems->Show(tray().FreeReward(), { .hasInfo = true, .hidesOne = true });
    go_lockfree->setVisible(!isFreeReady);
    placeCard->setVisible(!isFreeReady);
    btn_free->setVisible(isFreeReady);
}

void UIPanel_OneAddOneGift::LiftCover(double delay)
{
    go_lockfree->setVisible(true);
    const auto lift = [cover = go_lockfree.get(), nudge = Nudge::Of(go_lockfree)](double share) {
        nudge->shift.setY(-600 * share);
        nudge->update();
        cover->setOpacity(1 - share);
    };
    const auto play = motion::play(tw::value(.5, lift, QEasingCurve::InBack), go_lockfree);
    play->delay = delay;
    play->completed = [=, this] {
        go_lockfree->setVisible(false);
        lift(0); // the cover is back in its place for the next pack
    };
}
