/*
 * Lays prizes on a dish and moves them in and out. Serve() sets them in place without a price, and
 * Sell() builds on it and adds the button, whose callback lets them fly off through TakeThings().
 * DropThings() works on what was served before, so it comes after either.
 */
#include "game/offers/tea/TeaDish.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(TeaDish)

static void move(QQuickItem* thing, double y, double opacity)
{
    auto* nudge = Nudge::Of(thing);
    nudge->shift.setY(y);
    nudge->update();
    thing->setOpacity(opacity);
}

void TeaDish::Sell(const PayPackDefinition& pack)
{
    // Serve() hides the button, so it has to run before the button is shown.
    Serve(pack.RewardItems);
    buy->setVisible(true);
    buy->Sell(pack, [this] { TakeThings(); });
}

void TeaDish::Serve(const Rewards& rewards)
{
    constexpr double rim = 90, place = 212, largest = 1.35;
    prizes->Show(rewards, { .hasInfo = true, .hidesOne = true });
    // On a dish 514 wide, four prizes get 424 / 848 = .5, while a single one would get 2 and is
    // held at 1.35. max() keeps an empty list from dividing by zero.
    prizes->item()->setScale(std::min(largest, (width() - rim) / (place * std::max(1, int(rewards.size())))));
    for (auto* thing : prizes->item()->childItems()) {
        tw::kill(thing);
        move(thing, 0, 1); // TakeThings() may have let it fly off before
    }
    buy->setVisible(false);
}

void TeaDish::DropThings(double delay)
{
    for (auto* thing : prizes->item()->childItems()) {
        const auto fall = [=](double share) { move(thing, -400 * (1 - share), std::min(1., share * 4)); };
        const auto play = motion::play(tw::value(.4, fall, QEasingCurve::OutBounce), thing);
        play->begin();
        play->delay = delay;
        delay += .07;
    }
}

void TeaDish::TakeThings()
{
    for (auto* thing : prizes->item()->childItems()) {
        const auto rise = [=](double share) { move(thing, -300 * share, 1 - share); };
        motion::play(tw::value(.25, rise, QEasingCurve::InQuad), thing);
    }
}
