// Something that runs beside the screen for as long as the game does: it gets the hooks of the frame loop, and may host
// sequences, without being an item. service<TimerSystem>() makes it when it is first asked for.
#pragma once
#include "engine/scene/Node.h"
#include "engine/wiring/Single.h"

class Service : public QObject, public Hooks {
    Q_OBJECT
public:
    Service() : Hooks(this) {}
};

template <class T> T& service()
{
    struct Running : T {
        Running()
        {
            this->create();
            this->setActive(true);
        }
    };
    return single<Running>();
}
