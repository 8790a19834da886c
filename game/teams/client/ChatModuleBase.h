// Chats live in a database that tells at once which messages came, changed or went. A module listens to one chat at a
// time, and makes typed messages of what it hears there.
//
//   ChatSystem chat;
//   chat.InitSystem(database);
//   chat.MessageCallBackEvent.listen(this, [](const ChatMessage& message) { … });
//   chat.StartListenChat(teamId);
#pragma once
#include "engine/wiring/Signal.h"
#include "game/teams/client/ChatMsgBase.h"
#include <QObject>

class ChatModuleBase : public QObject {
public:
    QString _Path() const { return "chats/" + _listen_chat_id; }
    const QString& ListensTo() const { return _listen_chat_id; } // empty: to none
    virtual void StartListenChat(const QString& chat, const QString& database);
    virtual void StopListenChat();
    virtual void SendChatMessage(const ChatMsgBase& message); // the message is there once the database tells of it

    // Null: the message is damaged, or of a kind that this game doesn't know.
    virtual ChatMessage ParseOneChatMessage(const Json& message) const;

    Signal<const ChatMessage&> MessageCallBackEvent; // a message was added, changed or removed

protected:
    template <class Message> static ChatMessage Read(const Json& json)
    {
        const auto message = Quelto::TryFromJson<Message>(json);
        return message ? std::make_shared<Message>(*message) : nullptr;
    }
    // Replaces an older message of the same id. False: nothing has changed.
    virtual bool AddOneChatMessage(const ChatMessage& message) = 0;
    virtual bool RemoveOneChatMessage(const ChatMessage& message) = 0;

    QString _listen_chat_url, _listen_chat_id;

private:
    friend struct ListeningModules;
    void Hear(const Json& message, bool isGone);
};

// The messages of one chat, the oldest first.
class ChatMsgData {
public:
    const QList<ChatMessage>& ChatMessage_InOrder() const { return m_messages; }
    void ClearChatMessage() { m_messages.clear(); }
    bool TryAddChatMessage(const ChatMessage& message); // false: the message lacks its id or date
    bool TryRemoveChatMessage(const ChatMessage& message);

private:
    QList<ChatMessage> m_messages;
};
