/*
 * Shows a group's progress and its three best cards. InitCardGroup sets what stays the same and
 * then calls RefreshCardGroup, which looks the group up again by its name and can be called alone
 * whenever the album changes. DropIn only moves what is there, through the nudge, the opacity and
 * the `fanned` share.
 */
#include "game/cards/album/Item_CardGroup.h"
#include "base/Localization.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(Item_CardGroup)

void Item_CardGroup::InitCardGroup(const CardGroupData& group, const UiRamp& colour)
{
    m_group = group.groupName;
    setObjectName(m_group);
    pocket->SetRamp(colour);
    t_GroupName->SetEdge(colour.edge);
    t_GroupName->SetText(group.Name());
    t_Complete->SetEdge(colour.edge);
    t_Complete->SetText(Localization::Translate("Obj/CollectCards/Completed"));
    redPoint->Ask([name = m_group] { return album().HasNews(name) ? "!" : ""; });
    RefreshCardGroup();
}

void Item_CardGroup::RefreshCardGroup()
{
    const auto* group = album().Group(m_group);
    if (!group)
        return;
    const int found = album().Found(*group), all = int(group->cardList.size());
    m_isComplete = found >= all;
    // A group without cards counts as complete, and its bar is full rather than divided by zero.
    slider_CollectProgress->SetValue(all ? double(found) / all : 1);
    slider_CollectProgress->SetText(QString("%1 / %2").arg(found).arg(all));
    emit refreshed();

    QList<const CollectCardDefinition*> best; // the group's most precious cards that the player has
    std::ranges::copy_if(
        group->cardList, std::back_inserter(best), [](auto* card) { return album().Has(card->cardName); });
    // Gold only decides between equal stars: a golden card of 4 gives 9, a plain one 8, but a
    // plain card of 5 gives 10. Equals keep the group's order.
    std::ranges::stable_sort(best, std::greater(), [](auto* card) { return 2 * card->rarity + card->isGold; });
    // The middle comes first and so gets the best card; places left over show a back.
    for (CardFace* face : { img_GroupCard.get(), leftCard.get(), rightCard.get() }) {
        if (best.isEmpty()) {
            face->SetSide(CardFace::Back);
            continue;
        }
        face->Show(best.takeFirst()->cardName);
        face->SetSpare(0); // there is no room for spare copies
    }
    redPoint->Refresh();
}

void Item_CardGroup::DropIn(double delay)
{
    constexpr double fall = .32, fan = .3;
    QEasingCurve bounces(QEasingCurve::OutBack);
    bounces.setOvershoot(1.2);
    const auto drop = [nudge = Nudge::Of(this)](double share) {
        // The share passes 1 on its way, so the pocket sinks a little below its place and comes
        // back.
        nudge->shift.setY(-700 * (1 - share));
        nudge->update();
    };
    const auto spread = [this](double share) {
        m_fanned = share;
        emit fanning();
    };
    // Set at once and not by the story, so that nothing is seen during the delay.
    setOpacity(0);
    spread(0);
    const auto story = tw::sequence();
    story->append(tw::value(fall, drop, bounces)).join(tw::fade(this, 1, .1));
    // Begins at .224, before the pocket has landed, and ends at .524.
    story->insert(fall * .7, tw::value(fan, spread, QEasingCurve::OutBack));
    const auto play = motion::play(story, this);
    play->begin();
    play->delay = delay;
}
