// Whether the phone has put the game away: it lies behind others, or the phone sleeps. The end of the program
// begins with a pause, too. What counts as one is decided here and nowhere else.
//
//   appPause().changed.listen(this, &Panel::OnPause);       true: a pause begins
#pragma once
#include "engine/Signal.h"
#include <QObject>

class AppPause : public QObject {
public:
    AppPause();
    Signal<bool> changed;

private:
    void follow(Qt::ApplicationState state);
    bool m_isOn = false;
};
AppPause& appPause();
