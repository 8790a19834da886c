// Brings the phone's side up, once. The game waits for it, but never longer than ten seconds.
#pragma once
#include "engine/run/Steps.h"

namespace Quelto {
class NativeStart {
public:
    static Steps InitAsync(); // ends when the phone's side is ready
    static void Init();       // doesn't wait for it
    static void Init(std::function<void()> completed);
};
}
