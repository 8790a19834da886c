#include "sdk/core/reports/GameMessageUtil.h"
#include "engine/wiring/Single.h"
#include "sdk/bridge/BraxoSdkListener.h"

namespace Quelto {
GameMessageUtil& GameMessageUtil::Instance() { return single<GameMessageUtil>(); }

void GameMessageUtil::AddListener()
{
    if (!std::exchange(hasAddListener, true))
        BraxoSdkListener::Instance().OnGameMessage.listen(
            nullptr, [](const QString& message) { Instance().OnGameMessageListener(message); });
}

void GameMessageUtil::OnGameMessageListener(const QString& str)
{
    const auto bar = str.indexOf('|');
    if (bar <= 0 || bar == str.size() - 1)
        return;
    const QString type = str.left(bar), data = str.mid(bar + 1);
    guard("a game message", [&] { CommonAction(type, data); });
    if (const auto found = EventDict.find(type); found != EventDict.end())
        found->second(data);
}

void GameMessageUtil::CommonAction(const QString& type, const QString& data)
{
    if (type == "promote")
        BraxoSdk::Instance().OpenUrl(data);
}
}
