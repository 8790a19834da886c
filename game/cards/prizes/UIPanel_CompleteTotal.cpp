/*
 * Plays the finale for a complete album. OnInitUI fills the texts, gives the cards of all groups
 * to the swirl and hides the actors; Celebrate then brings on the neighbours, the book, the flying
 * cards, the stamp, the fireworks and the prize, timed by waits. Prize and Claim deal with the
 * album's final reward.
 */
#include "game/cards/prizes/UIPanel_CompleteTotal.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/drawing/Picture.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/prizes/CardSwirl.h"
#include "game/cards/prizes/Postmark.h"
#include "ui/widgets/motion/Fireworks.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_CompleteTotal)

std::optional<Rewards> UIPanel_CompleteTotal::Prize()
{
    return album().CanClaimFinal() ? std::optional(album().FinalRewards()) : std::nullopt;
}

bool UIPanel_CompleteTotal::Claim(QPointF from) { return album().ClaimFinalReward(from); }

void UIPanel_CompleteTotal::OnInitUI()
{
    CompletePanel::OnInitUI();
    t_Wonderful->SetText(Localization::Translate("Season1/Name"));
    t_Complete->SetText(Localization::Translate("Obj/CollectCards/AlbumCompleted"));
    img_Book->setSource(album().curSeason() + "_Book");
    QStringList cards;
    for (const auto* group : album().Groups())
        for (const auto* card : group->cardList)
            cards << card->cardName;
    swirl->Show(cards);
    // The shine is hidden by its scale, because Celebrate lets it grow from 0 to 1. The book and
    // the neighbours are hidden by visibility and keep their places, which are read later as the
    // ends of their moves.
    shine->setScale(0);
    img_Book->setVisible(false);
    for (auto* neighbour : neighbours->childItems())
        neighbour->setVisible(false);
}

static void popUp(QQuickItem* neighbour)
{
    neighbour->setVisible(true);
    // The neighbour must be at rest, since its present y is taken as the end of the jump.
    const double home = neighbour->y();
    neighbour->setY(home + 300);
    motion::play(tw::y(neighbour, home, .35, QEasingCurve::OutBack), neighbour);
}

Steps UIPanel_CompleteTotal::Celebrate()
{
    for (auto* neighbour : neighbours->childItems()) {
        popUp(neighbour);
        co_await WaitSeconds { .07, true };
    }
    img_Book->setVisible(true);
    const double home = img_Book->y();
    // The book drops in from above its place.
    img_Book->setY(-700);
    motion::play(tw::y(img_Book, home, .45, QEasingCurve::OutBounce), img_Book);
    // Slightly longer than the drop of .45 seconds, so the book has landed before the sound, the
    // shine and the cards start.
    co_await WaitSeconds { .5, true };
    AudioManager::PlayEffect(&AudioClipSO::chest_open);
    motion::play(tw::scale(shine, 1, .6, QEasingCurve::OutBack), shine);
    swirl->FlyOut(1.3);
    co_await WaitSeconds { 2.6, true };
    swirl->FlyHome(.9);
    // As long as the time given to FlyHome, so that the stamp follows the cards' return.
    co_await WaitSeconds { .9, true };
    Stamp();
    co_await WaitSeconds { .18, true };
    AudioManager::PlayEffect(&AudioClipSO::albumComplete);
    fireworks->Play(24);
    co_await WaitSeconds { .8, true };
    ShowPrize();
}
