/*
 * Splits each game message into a type and its data, runs the action common to all games, then the
 * handler that EventDict has for the type.
 */
#include "sdk/core/GameMessageUtil.h"
#include "engine/Single.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include <QUrl>

namespace Quelto {
GameMessageUtil& GameMessageUtil::Instance() { return single<GameMessageUtil>(); }

void GameMessageUtil::AddListener()
{
    // The flag is set with the first call, so further calls don't make a message arrive twice.
    if (!std::exchange(hasAddListener, true))
        BraxoSdkListener::Instance().OnGameMessage.listen(
            nullptr, [](const QString& message) { Instance().OnGameMessageListener(message); });
}

void GameMessageUtil::OnGameMessageListener(const QString& str)
{
    const auto bar = str.indexOf('|');
    // Both parts must have text: "gift|a|b" gives "gift" and "a|b", while "gift", "|a" and "gift|"
    // are dropped.
    if (bar <= 0 || bar == str.size() - 1)
        return;
    const QString type = str.left(bar), data = str.mid(bar + 1);
    guard("a game message", [&] { CommonAction(type, data); });
    if (const auto found = EventDict.find(type); found != EventDict.end())
        found->second(data);
}

void GameMessageUtil::CommonAction(const QString& type, const QString& data)
{
    if (type != "promote")
        return;
    const QString scheme = QUrl(data).scheme();
    if (scheme == "https" || scheme == "http" || scheme == "market") // the last: the phone's store
        BraxoSdk::Instance().OpenUrl(data);
    else
        qWarning("a game message wants to open a link that leads neither to the web nor to the store");
}
}
