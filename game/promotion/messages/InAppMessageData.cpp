#include "game/promotion/messages/InAppMessageData.h"
#include "sdk/core/data/ConvertExtensions.h"

InAppMessageData InAppMessageData::Parse(const QString& json)
{
    const Json members = Json::parse(json.toUtf8());
    const auto text = [&](const char* name) { return Quelto::ConvertExtensions::Text(members[name]); };
    InAppMessageData message { text("id"), text("catalog"), text("title"), text("body"), text("image") };
    if (!message.image.startsWith("https://"))
        message.image.clear();
    message.SetAction(text("action"));
    return message;
}

void InAppMessageData::SetAction(const QString& address)
{
    action = address;
    msgTarget = address.section("://", 1).section('?', 0, 0);
    msgContent.clear();
    for (const QString& parameter : address.section('?', 1).split('&')) {
        const QString name = parameter.section('=', 0, 0), value = parameter.section('=', 1);
        if (!name.isEmpty() && !value.isEmpty() && !msgContent.contains(name))
            msgContent[name] = value;
    }
    msgType = msgContent.value("type");
}
