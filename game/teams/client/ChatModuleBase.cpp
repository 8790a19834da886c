#include "game/teams/client/ChatModuleBase.h"
#include "engine/wiring/Single.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include <QPointer>

// Passes each message on to the module that listens to its chat.
struct ListeningModules {
    QMap<QString, QPointer<ChatModuleBase>> all; // by path

    ListeningModules()
    {
        auto& phone = Quelto::BraxoSdkListener::Instance();
        phone.OnChatMessage.listen(nullptr, [this](const QString& message) { Hear(message, false); });
        phone.OnChatMessageChanged.listen(nullptr, [this](const QString& message) { Hear(message, false); });
        phone.OnChatMessageRemoved.listen(nullptr, [this](const QString& message) { Hear(message, true); });
    }
    void Hear(const QString& text, bool isGone) const
    {
        const Json message = Json::parse(text.toUtf8());
        const Json* path = message.find("path");
        const QPointer module = path ? all.value(path->toQString()) : all.isEmpty() ? nullptr : all.first();
        if (module)
            module->Hear(message, isGone);
    }
};

void ChatModuleBase::Hear(const Json& json, bool isGone)
{
    const ChatMessage message = ParseOneChatMessage(json);
    if (message && (isGone ? RemoveOneChatMessage(message) : AddOneChatMessage(message)))
        MessageCallBackEvent(message);
}

void ChatModuleBase::StartListenChat(const QString& chat, const QString& database)
{
    _listen_chat_id = chat;
    _listen_chat_url = database;
    if (chat.isEmpty() || database.isEmpty())
        return;
    single<ListeningModules>().all[_Path()] = this;
    Quelto::BraxoSdk::Instance().ClubListenChat(chat, database);
}

void ChatModuleBase::StopListenChat()
{
    if (_listen_chat_id.isEmpty())
        return;
    if (!_listen_chat_url.isEmpty())
        Quelto::BraxoSdk::Instance().ClubUnlistenChat(_listen_chat_id, _listen_chat_url);
    single<ListeningModules>().all.remove(_Path());
    _listen_chat_id.clear();
}

void ChatModuleBase::SendChatMessage(const ChatMsgBase& message)
{
    if (!_listen_chat_id.isEmpty() && !_listen_chat_url.isEmpty())
        Quelto::BraxoSdk::Instance().ClubSendChat(
            _listen_chat_id, QString::fromStdString(message.ToJsonObject().write()), _listen_chat_url);
}

ChatMessage ChatModuleBase::ParseOneChatMessage(const Json& message) const
{
    static const QMap<QString, ChatMessage (*)(const Json&)> kinds {
        { ChatMsg_Text::type, Read<ChatMsg_Text> },
        { ChatMsg_Join::type, Read<ChatMsg_Join> },
        { ChatMsg_Leave::type, Read<ChatMsg_Leave> },
        { ChatMsg_Helps::type, Read<ChatMsg_Helps> },
        { ChatMsg_Share::type, Read<ChatMsg_Share> },
    };
    const auto read = kinds.value(message["type"].toQString());
    return read ? read(message) : nullptr;
}

bool ChatMsgData::TryAddChatMessage(const ChatMessage& message)
{
    if (message->messageID.isEmpty() || !message->sendDate.isValid())
        return false;
    const auto place = [](const ChatMessage& one) { return std::tuple(one->sendDate, one->messageID); };
    TryRemoveChatMessage(message);
    m_messages.insert(std::ranges::upper_bound(m_messages, place(message), {}, place), message);
    return true;
}

bool ChatMsgData::TryRemoveChatMessage(const ChatMessage& message)
{
    return m_messages.removeIf([&](auto& one) { return one->messageID == message->messageID; });
}
