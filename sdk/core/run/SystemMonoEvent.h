// Hosts the step sequences of code that has no object of its own. No feature uses it yet.
//
//   loop().startSteps(&SystemMonoEvent::Instance(), []() -> Steps { … });
#pragma once
#include "engine/run/Loop.h"
#include "engine/run/Service.h"

namespace Quelto {

class SystemMonoEvent : public Service {
    Q_OBJECT
public:
    static SystemMonoEvent& Instance() { return service<SystemMonoEvent>(); }
};

}
