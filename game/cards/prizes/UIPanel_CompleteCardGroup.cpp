/*
 * Celebrates one complete group of cards. OnInitUI lays the cards out in a grid, unseen, and
 * Celebrate then throws them in one after the other, stamps the page, plays confetti and shows the
 * prize. Prize and Claim ask the album about the group that the panel's data names.
 */
#include "game/cards/prizes/UIPanel_CompleteCardGroup.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/drawing/Burst.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Random.h"
#include "game/cards/CardFace.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/prizes/Postmark.h"
#include "game/cards/prizes/UIPanel_CompleteCardGroupData.h"
#include "game/shell/GameManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_CompleteCardGroup)

QString UIPanel_CompleteCardGroup::groupName() { return data<UIPanel_CompleteCardGroupData>()->groupName; }

std::optional<Rewards> UIPanel_CompleteCardGroup::Prize()
{
    // Empty when the album doesn't allow a claim, so the rewards are looked up only for a group
    // that can be claimed.
    return album().CanClaim(groupName()) ? std::optional(album().RewardsOf(groupName())) : std::nullopt;
}

bool UIPanel_CompleteCardGroup::Claim(QPointF from) { return album().ClaimGroupReward(groupName(), from); }

void UIPanel_CompleteCardGroup::OnInitUI()
{
    CompletePanel::OnInitUI();
    t_Wonderful->SetText(Localization::Translate("Obj/CollectCards/SetCompleted/Tip"));
    t_Complete->SetText(Localization::Translate("Obj/CollectCards/SetCompleted"));
    const auto* group = album().Group(groupName());
    // An unknown group leaves the grid empty, and Celebrate goes on without cards.
    if (!group)
        return;
    GameManager::ShowPicture(img_Group, groupName());
    t_GroupName->SetText(group->Name());
    constexpr int columns = 3;
    constexpr double gap = 20;
    // The gaps are taken off first: a width of 640 gives cards of (640 - 40) / 3 = 200, in columns
    // at 0, 220 and 440. Card 4 stands in column 1, row 1. The height is shared among three rows,
    // so a tenth card would lie below the area.
    const QSizeF size((cards->width() - (columns - 1) * gap) / columns, cards->height() / 3 - gap);
    for (int i = 0; i < group->cardList.size(); ++i) {
        auto* face = new CardFace(cards);
        face->setSize(size);
        face->setPosition({ i % columns * (size.width() + gap), i / columns * (size.height() + gap) });
        face->Show(group->cardList[i]->cardName);
        face->SetSpare(0);
        // The card waits at its final place, where slap() reads its home, and stays unseen until
        // slap() shows it.
        face->setOpacity(0);
    }
}

static void slap(QQuickItem* card) // the card flies onto the page
{
    // Must be read before the card is moved: the flight starts 900 lower and up to 500 to the
    // side, and ends here.
    const QPointF home = card->position();
    card->setPosition(home + QPointF(chance().between(-500, 500), 900));
    card->setScale(1.5);
    card->setRotation(chance().between(-40, 40));
    card->setOpacity(1);
    const auto story = tw::sequence();
    story->append(tw::move(card, home, .3, QEasingCurve::OutCubic))
        .join(tw::turn(card, chance().between(-2.5, 2.5), .3))
        .join(tw::scale(card, 1, .3, QEasingCurve::InQuad));
    motion::play(story, card)->completed = [] { AudioManager::PlayEffect(&AudioClipSO::cardTurn); };
}

Steps UIPanel_CompleteCardGroup::Celebrate()
{
    for (auto* card : cards->childItems()) {
        slap(card);
        // Shorter than a flight of .3 seconds, so several cards are in the air at once.
        co_await WaitSeconds { .07, true };
    }
    // Lets the last card land before the stamp comes down.
    co_await WaitSeconds { .4, true };
    Stamp();
    co_await WaitSeconds { .18, true };
    AudioManager::PlayEffect(&AudioClipSO::pageComplete);
    confetti->play(70);
    co_await WaitSeconds { .7, true };
    ShowPrize();
    const auto aside = tw::sequence(); // the stamp moves to the prize's corner, and leaves the cards free
    aside->append(tw::move(t_Complete, { 722, 1205 }, .4, QEasingCurve::InOutQuad))
        .join(tw::scale(t_Complete, .52, .4));
    motion::play(aside, t_Complete);
}
