#include "game/shell/panels/IntroFilm.h"

REGISTER(IntroFilm)

void IntroFilm::onCreated()
{
    for (auto* seller : people)
        seller->setScale(0);
    const auto play = tw::play(Story(), this);
    play->begin();
    play->killed = [this] { isOver = true; };
    onClick = [play] { play->kill(); };
    tw::play(tw::y(rain, 0, .5, QEasingCurve::Linear), this)->loops = -1;
}

tw::SequencePtr IntroFilm::Story() // seconds from its beginning
{
    const auto story = tw::sequence();
    const auto at = [&](double start, tw::ClipPtr clip) { story->insert(start, std::move(clip)); };

    at(0, tw::x(clouds, -700, 5, QEasingCurve::Linear));
    at(.6, tw::x(umbrella, -300, 2.6, QEasingCurve::InSine));
    at(.6, tw::turn(umbrella, -900, 2.6, QEasingCurve::Linear));
    for (const double flash : { .5, .75, 2.6 }) {
        at(flash, tw::fade(lightning, .8, .05));
        at(flash + .05, tw::fade(lightning, 0, .35));
    }

    constexpr double dark = 3.6;
    at(dark, tw::fade(night, .78, 1.2));
    at(dark, tw::fade(storm, 0, 1.2));
    at(dark + 1, tw::scale(owl, 1, .4, QEasingCurve::OutBack));

    constexpr double firstLight = 6.2;
    at(firstLight - 1, tw::scale(town, 1.25, 1.6, QEasingCurve::InOutSine));
    at(firstLight + .3, tw::scale(earlyBird, 1, .4, QEasingCurve::OutBack));
    for (int i = 0; i < lights.size(); ++i) {
        const double start = firstLight + (i ? 1.2 + .22 * i : 0); // the first one stays alone for a while
        at(start, tw::fade(lights[i], 1, .3));
        at(start, tw::scale(lights[i], 1, .5, QEasingCurve::OutBack));
    }
    at(firstLight + 1.4, tw::scale(town, 1, 1.6, QEasingCurve::InOutSine));

    constexpr double morning = 9.2;
    at(morning, tw::fade(night, 0, 1.4));
    at(morning, tw::fade(goods, 1, 1.4));
    for (auto* gone : lights + QList<QQuickItem*> { earlyBird, owl })
        at(morning + .4, tw::fade(gone, 0, 1));
    for (int i = 0; i < people.size(); ++i)
        at(morning + .2 * i, tw::scale(people[i], 1, .4, QEasingCurve::OutBack));
    at(morning + 1.2, tw::scale(logo, 1, .5, QEasingCurve::OutBack));
    story->callAt(morning + 1.4, [this] { stars->play(30); });
    story->callAt(13, [] {});
    return story;
}
