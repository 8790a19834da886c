// For a browser, where there is no phone: every operation gives the answer of the base. No feature uses it yet.
#pragma once
#include "sdk/bridge/BraxoSdkBase.h"

namespace Quelto {
class BraxoSdk_WebGL : public BraxoSdkBase {};
}
