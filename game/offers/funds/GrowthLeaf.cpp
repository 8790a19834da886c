/*
 * Shows the prizes, tick and padlock of one leaf, and moves them. SetData hands the leaf to a
 * level and has to come before Refresh, which compares the lock with that of the call before. Each
 * movement ends in the resting pose, so the leaf can be used again.
 */
#include "game/offers/funds/GrowthLeaf.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(GrowthLeaf)

void GrowthLeaf::SetData(const Rewards& rewards, double lean)
{
    face->SetLean(lean);
    prizes->Show(rewards, { .hasInfo = true, .hidesOne = true });
    m_isLocked = false; // the leaf may have been another level's, with a padlock
    tw::kill(this);
    setRotation(0);
}

void GrowthLeaf::Refresh(RewardLadder::State state, bool isLocked)
{
    const bool isTaken = state == RewardLadder::Taken;
    tick->setVisible(isTaken);
    prizes->item()->setOpacity(isTaken ? .55 : 1);

    // Keeps the new state and falls only from locked to open, so the first Refresh after SetData
    // never drops the padlock.
    const bool drops = std::exchange(m_isLocked, isLocked) && !isLocked;
    // A fall that still runs has to end before y is read as home, or the padlock would come back
    // too low.
    tw::kill(lock, true);
    if (!drops)
        return lock->setVisible(isLocked);
    const double home = lock->y();
    const auto fall = tw::sequence();
    fall->append(tw::y(lock, home + 160, .35, QEasingCurve::InBack)).join(tw::fade(lock, 0, .35, QEasingCurve::InQuad));
    motion::play(fall, lock)->completed = [this, home] {
        lock->setVisible(false);
        lock->setY(home);
        lock->setOpacity(1);
    };
}

void GrowthLeaf::SwingOut()
{
    // The sign follows the side to which the leaf grows: either way it starts with its tip raised.
    setRotation(face->golden() ? -24 : 24);
    motion::play(tw::turn(this, 0, .3, QEasingCurve::OutBack), this);
}

void GrowthLeaf::Nod()
{
    const auto nod = tw::sequence();
    nod->append(tw::turn(this, face->golden() ? 7 : -7, .12)).append(tw::turn(this, 0, .3, QEasingCurve::OutBack));
    motion::play(nod, this);
}
