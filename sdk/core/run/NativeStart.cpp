#include "sdk/core/run/NativeStart.h"
#include "engine/run/Loop.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/reports/GameMessageUtil.h"
#include "sdk/core/run/GameUtil.h"
#include <QLocale>

namespace Quelto {
static void listen()
{
    RemoteConfigSystem::Instance().Initialize();
    BraxoSdkListener::Instance().Enable();
}

static void connectPhone()
{
    GameUtil::UnEnableDebug();
    guard("the phone's side", [] { BraxoSdk::Instance().OnStart(); });
    QLocale::setDefault(QLocale("en")); // numbers are written and read the same way everywhere
    GameMessageUtil::Instance().AddListener();
}

Steps NativeStart::InitAsync()
{
    if (!BraxoSdk::Instance().BeginInit())
        co_return;
    const double latest = loop().unscaledTime + 10;
    const auto initialized = std::make_shared<bool>(false); // the listener may outlive these steps
    BraxoSdkListener::Instance().OnInitialized.listen(nullptr, [initialized] { *initialized = true; });
    listen();
    co_await WaitFrame {};

    connectPhone();
    co_await WaitUntil { [&initialized, &latest] { return *initialized || loop().unscaledTime > latest; } };
    co_await WaitSeconds { 0.5 };
}

void NativeStart::Init()
{
    if (!BraxoSdk::Instance().BeginInit())
        return;
    listen();
    connectPhone();
}

void NativeStart::Init(std::function<void()> completed)
{
    const bool isFirst = !BraxoSdk::Instance().HasInit();
    Init();
    if (completed && isFirst)
        loop().after(0.5, nullptr, completed);
    else if (completed)
        completed();
}
}
