#include "game/shell/panels/IntroFilm.h"

REGISTER(IntroFilm)

void IntroFilm::onCreated()
{
    const auto play = tw::play(Story(), this);
    play->begin();
    play->killed = [this] { isOver = true; };
    onClick = [play] { play->kill(true); }; // jumps to the film's last picture
    tw::play(tw::y(rain, 0, .5, QEasingCurve::Linear), this)->loops = -1;
}

tw::SequencePtr IntroFilm::Story() // all times in seconds from the film's beginning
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

    constexpr double nightfall = 3.6;
    at(nightfall, tw::fade(night, 1, 1.2));
    at(nightfall, tw::fade(storm, 0, 1.2));
    story->callAt(nightfall + 1.2, [this] { lane->setVisible(true); }); // unseen behind the night
    at(nightfall + 1.2, tw::scale(owl, 1, .4, QEasingCurve::OutBack));

    constexpr double firstLight = 6.2;
    at(firstLight, tw::fade(lamp, .6, .3));
    at(firstLight, tw::scale(lamp, 1, .5, QEasingCurve::OutBack));
    at(firstLight, tw::fade(dark, .55, .5));
    for (int i = 0; i < eyes.size(); ++i)
        at(firstLight + 1.4 + .22 * i, tw::scale(eyes[i], 1, .3, QEasingCurve::OutBack));

    constexpr double song = 9.2; // seconds: from here on the town wakes up
    at(song - 1, tw::scale(lane, 1, 2.4, QEasingCurve::InOutSine));
    at(song, tw::fade(dark, 0, 1.8));
    for (auto* gone : eyes + QList<QQuickItem*> { owl, lamp })
        at(song + .4, tw::fade(gone, 0, 1));
    at(song + 1.2, tw::scale(logo, 1, .5, QEasingCurve::OutBack));
    story->callAt(song + 1.4, [this] { stars->play(30); });
    story->callAt(13, [] {});
    return story;
}
