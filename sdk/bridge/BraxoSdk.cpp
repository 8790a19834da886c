#include "sdk/bridge/BraxoSdk.h"
#include "engine/run/Clock.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include <QDateTime>

namespace Quelto {
BraxoSdkBase& BraxoSdk::Instance() { return single<BraxoSdk_Android>(); }

double BraxoSdk::GetCurrentTimeInMills()
{
    const qint64 now = clocks().device.now();
    return now + QDateTime::fromMSecsSinceEpoch(now).offsetFromUtc() * 1000.0;
}
}
