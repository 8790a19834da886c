// Whether the game was put away: it lies behind other programs, the phone sleeps, or its window is an icon. An advert
// that covers the game is a pause, too, and the end of the program begins with one. What counts as a pause is decided
// here and nowhere else. The frame in which one begins is the last: game time and sound rest, as far as the platform
// lets the program run at all.
//
//   appPause().changed.listen(this, &Panel::OnPause);       true: a pause begins
#pragma once
#include "engine/wiring/Signal.h"
#include <QObject>

class AppPause : public QObject {
public:
    AppPause();
    Signal<bool> changed;
    bool isOn() const { return m_isOn; }

    // Begins a pause: something of the phone, such as an advert, hides all of the game, and `by` gets the time in its
    // place. An empty `by` ends the pause.
    void cover(std::function<void(double seconds)> by);

private:
    void look();
    bool m_isAway = false, m_isOn = false;
};
AppPause& appPause();
