#include "game/teams/page/GoAction.h"

void GoAction::VerticalInAction(double wait)
{
    if (m_fade)
        m_fade->kill(); // a VerticalOutAction that still runs would hide the view
    setVisible(true);
    auto story = tw::sequence();
    for (const auto& [part, start] : { std::pair { moveTopTrans.get(), wait }, { moveBottomTrans.get(), wait + .05 } })
        if (part) {
            part->setOpacity(0);
            story->insert(start, tw::fade(part, 1, .1));
        }
    SwallowTaps(.4);
    m_fade = tw::play(story, this);
}

void GoAction::VerticalOutAction(const std::function<void()>& finish)
{
    if (m_fade)
        m_fade->kill();
    auto story = tw::sequence();
    story->callAt(.15, [this] { setVisible(false); });
    SwallowTaps(.15);
    m_fade = tw::play(story, this);
    if (finish)
        finish();
}
