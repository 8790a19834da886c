#include "game/offers/funds/GrowthLeaf.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(GrowthLeaf)

void GrowthLeaf::Show(const Rewards& rewards, double lean)
{
    face->SetLean(lean);
    prizes->Show(rewards, { .hasInfo = true, .hidesOne = true });
    tw::kill(this);
    setRotation(0);
}

void GrowthLeaf::Refresh(RewardLadder::State state, bool isLocked)
{
    const bool isTaken = state == RewardLadder::Taken;
    tick->setVisible(isTaken);
    prizes->item()->setOpacity(isTaken ? .55 : 1);
    lock->setVisible(isLocked);
}

void GrowthLeaf::DropLock()
{
    const double top = lock->y();
    const auto fall = [=, this](double share) {
        lock->setY(top + 160 * share * share);
        lock->setOpacity(1 - share);
        lock->setVisible(share < 1);
    };
    lock->setVisible(true);
    motion::play(tw::value(.45, fall, QEasingCurve::Linear), lock);
}

void GrowthLeaf::Nod()
{
    const double down = face->golden() ? 7 : -7;
    const auto nod = tw::sequence();
    nod->append(tw::turn(this, down, .12)).append(tw::turn(this, 0, .3, QEasingCurve::OutBack));
    motion::play(nod, this);
}
