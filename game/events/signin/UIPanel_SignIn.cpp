/*
 * Shows the seven days as drawers and offers the VIP pack. The drawers are made once in OnInitUI
 * and get their day each time the panel is shown. After that, SignInSystem's refreshed signal
 * leads to Refresh, which passes it on to the drawers, so a claim or a purchase needs no other
 * call to be seen.
 */
#include "game/events/signin/UIPanel_SignIn.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/drawing/Picture.h"
#include "game/events/signin/SignInSystem.h"
#include "game/events/signin/UI_SignInItem.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_SignIn)

using Localization::Translate;

bool UIPanel_SignIn::IsOnOffer() const { return signIn().IsOpen(); }

void UIPanel_SignIn::OnInitUI()
{
    OfferPanel::OnInitUI();
    t_title->SetText(Translate("SignIn/Title"));
    t_offer->SetText(Translate("SignIn/AllVelvet"));
    t_bought->SetText(Translate("SignIn/AllYours"));
    btn_PreviewSkin->onClick = [] { signIn().TryShowSkinPreview(); };
    for (int day = 1; day <= SignInSystem::CycleDay; ++day) {
        auto* drawer
            = qobject_cast<UI_SignInItem*>(AssetSystem::Instance().Instantiate("UI_SignInItem", trans_content));
        drawer->setObjectName("day" + QString::number(day));
        // A drawer's own buy button does what btn_buy does. Its onClick is looked up at the tap,
        // not when the drawer is made.
        drawer->onBuy = [this] { btn_buy->onClick(); };
        signItemList << drawer;
    }
    signIn().refreshed.listen(this, &UIPanel_SignIn::Refresh);
}

Steps UIPanel_SignIn::OnShowUI()
{
    // SetData has to come before Refresh, as a drawer works out its state from its day.
    for (int i = 0; i < signItemList.size(); ++i)
        signItemList[i]->SetData(i + 1);
    btn_buy->Sell(signIn().VipPack());
    ShowOutfit();
    Refresh();
    co_await OfferPanel::OnShowUI();
    PullIn();
    window->Open();
    Sew();
    signIn().ChickClaimLostReward();
}

void UIPanel_SignIn::Refresh()
{
    const bool isVip = signIn().IsVip();
    btn_buy->setVisible(!isVip);
    t_bought->setVisible(isVip);
    for (auto* drawer : signItemList)
        drawer->RefreshUI();
}

void UIPanel_SignIn::ShowOutfit()
{
    const auto* outfit = signIn().GetCurDressNpcData();
    btn_PreviewSkin->setVisible(outfit);
    // Without an outfit the window shows a picture for the gems, and their number comes from
    // Prize().
    trans_skinBanner->setSource(outfit ? outfit->str_DressNPCPageName_halfSprite() : "1f48e");
    t_outfit->SetText(
        outfit ? Translate(outfit->NameKey()) : Translate("SignIn/Gems", { QString::number(signIn().Prize().num) }));
}

// ---- How the panel opens

void UIPanel_SignIn::PullIn()
{
    constexpr double each = .3, apart = .04;
    for (int i = 0; i < signItemList.size(); ++i) {
        const auto slide = [nudge = Nudge::Of(signItemList[i])](double share) {
            nudge->shift.setX(1080 * (1 - share));
            nudge->update();
        };
        const auto play = motion::play(tw::value(each, slide, QEasingCurve::OutCubic), signItemList[i]);
        play->begin();
        // Each drawer starts .04 seconds after the one above. The seventh waits .24 and arrives at
        // .54, and taps are swallowed for .58, until all are in place.
        play->delay = apart * i;
    }
    SwallowTaps(each + apart * signItemList.size());
}

void UIPanel_SignIn::Sew() // sews today's button on
{
    const int day = signIn().curDay();
    const auto stitch = [=, this](double share) {
        // On day 3 this runs from 2 to 3: two buttons are on from the start, and the third
        // follows.
        progress_day = day - 1 + share;
        emit sewing();
    };
    motion::play(tw::value(.5, stitch, QEasingCurve::InOutSine), this)->begin();
}
