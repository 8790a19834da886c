#include "game/offers/tea/TeaDish.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(TeaDish)

void TeaDish::Serve(const Rewards& rewards)
{
    setVisible(!rewards.isEmpty());
    if (rewards.isEmpty())
        return;
    constexpr double rim = 90, largest = 212;
    const double room = std::min(largest, (width() - rim) / rewards.size());
    prizes->item()->setProperty("spacing", room - prizes->cell());
    prizes->Show(rewards, { .hasInfo = true });
    prizes->item()->setOpacity(1);
}

static void shift(QQuickItem* thing, double y)
{
    auto* nudge = Nudge::Of(thing);
    nudge->shift.setY(y);
    nudge->update();
}

void TeaDish::DropThings()
{
    double delay = 0;
    for (auto* thing : prizes->item()->childItems()) {
        const auto fall = [=](double share) {
            shift(thing, -500 * (1 - share));
            thing->setOpacity(std::min(1., share * 4));
        };
        const auto play = motion::play(tw::value(.35, fall, QEasingCurve::OutBounce), thing);
        play->delay = delay;
        play->begin();
        delay += .07;
    }
}

void TeaDish::TakeThings()
{
    for (auto* thing : prizes->item()->childItems()) {
        const auto rise = [=](double share) {
            shift(thing, -300 * share);
            thing->setOpacity(1 - share);
        };
        motion::play(tw::value(.25, rise, QEasingCurve::InQuad), thing);
    }
}
