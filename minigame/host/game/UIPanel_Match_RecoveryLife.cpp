/*
 * Lets the player get more lives for the tile game, either for gems or for an advert. Both ways
 * end in give(), which changes the number of lives first and then lets a heart fly to the panel's
 * own heart. Neither touches the labels: RefreshPowerRecoveryTime() is handed to
 * MatchLives::Follow and reads the player's state afresh on each call.
 */
#include "minigame/host/game/UIPanel_Match_RecoveryLife.h"
#include "base/Localization.h"
#include "game/ads/AdOffer.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/Currencies.h"
#include "minigame/host/MatchLives.h"
#include "minigame/package/levels/GlobalGameConfig.h"
#include "minigame/package/state/GameManager.h"

REGISTER(UIPanel_Match_RecoveryLife)

using Localization::Translate;

static Match::GameManager& player() { return Match::GameManager::Instance(); }

static void give(int lives, QPointF from, const QPointer<Picture>& heart)
{
    // The lives come first and don't depend on the picture: if the panel is gone when an advert
    // ends, `heart` is null and just the flight is left out.
    player().ChangePower(lives, true);
    if (heart)
        GameManager::Instance().PlayTweenRewardFly("matchLife", lives, FlyTargets::MiddleOf(heart), from, {});
}

void UIPanel_Match_RecoveryLife::OnInitUI()
{
    UIPanelBase::OnInitUI();
    text_Title->SetText(Translate("Match/Lives"));
    go_max->SetText(Translate("Match/LivesFull"));
    const int lives = Match::GlobalGameConfig::GetConfig().mCommonConfig_.mPowerMaxValue_;
    refill->SetText("+" + QString::number(lives));
    btn_Pay->SetText(QString::number(cost));
    btn_Pay->SetSub(Translate("Puzzle/Life/Add"));
    btn_Pay->onClick = [=, this] {
        // Nothing is given unless the gems could be spent. The refill asks for the whole maximum
        // on top of what is left: with a maximum of 5 and 2 lives left, it asks for 5 more, not 3.
        if (Currencies::Instance().Spend(CurrencyID::Gems, cost, "matchEnergy"))
            give(lives, FlyTargets::MiddleOf(btn_Pay), heart);
    };
    OfferAd(btn_AD, ADTag::matchGame_GetEnergy, [heart = QPointer(heart)](QPointF from) { give(1, from, heart); },
        { .can = [] { return !player().IsPowerMax() && !player().IsPowerUnlimit(); },
            .text = Translate("Obj/Eliminate/Engery/Text3") });
    MatchLives::Follow(this, &UIPanel_Match_RecoveryLife::RefreshPowerRecoveryTime);
}

void UIPanel_Match_RecoveryLife::RefreshPowerRecoveryTime()
{
    // Endless goes before full, so endless lives keep the clock visible and leave the "full" label
    // hidden.
    const bool isEndless = player().IsPowerUnlimit(), isFull = !isEndless && player().IsPowerMax();
    text_Forever->SetText(isEndless ? "∞" : QString::number(player().Power()));
    t_clock->SetText(MatchLives::TimeLeft());
    clock->setVisible(!isFull);
    go_max->setVisible(isFull);
    btn_AD->whyNot = Translate(isEndless || isFull ? "Match/LivesEnough" : "Obj/Chain/WatchVideo_Text5");
}
