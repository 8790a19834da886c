/*
 * Sorts what one chat brings into a conversation per other player, which otherPlayer finds from a
 * message's sender and listener. Adding and removing both go through it, so a message that isn't
 * for the player is never filed. Sending and deleting use the chat that is being listened to.
 */
#include "game/teams/client/ChatModule_Private.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"

void ChatModule_Private::StartListenChat(const QString& chat, const QString& database)
{
    ChatMsgDic.clear();
    ChatModuleBase::StartListenChat(chat, database);
}

void ChatModule_Private::StopListenChat()
{
    ChatModuleBase::StopListenChat();
    ChatMsgDic.clear();
}

void ChatModule_Private::SendChatMessage(const ChatMsgBase& message)
{
    if (message.speakerUID.isEmpty() || message.ListenerUID.isEmpty() || _listen_chat_id.isEmpty())
        return;
    ChatModuleBase::SendChatMessage(message);
    // The listener's copy goes to the same id with the sender's id swapped: "chat_u1" becomes
    // "chat_u2" when u1 writes to u2.
    Quelto::BraxoSdk::Instance().ClubSendChat(QString(_listen_chat_id).replace(message.speakerUID, message.ListenerUID),
        QString::fromStdString(message.ToJsonObject().write()), _listen_chat_url);
}

static QString otherPlayer(const ChatMsgBase& message) // empty: the message isn't for the player
{
    if (message.IsMyself())
        return message.ListenerUID;
    return message.ListenerUID == Quelto::cloud().FirebaseID() ? message.speakerUID : QString();
}

bool ChatModule_Private::AddOneChatMessage(const ChatMessage& message)
{
    const QString player = otherPlayer(*message);
    return !player.isEmpty() && ChatMsgDic[player].TryAddChatMessage(message);
}

bool ChatModule_Private::RemoveOneChatMessage(const ChatMessage& message)
{
    // find, unlike [], leaves no empty conversation behind.
    const auto known = ChatMsgDic.find(otherPlayer(*message));
    return known != ChatMsgDic.end() && known->TryRemoveChatMessage(message);
}

void ChatModule_Private::DeleteChatMessage(const QString& player)
{
    // Taken out first, so the list shrinks at once; an unknown player gives an empty list and
    // nothing is deleted.
    const ChatMsgData gone = ChatMsgDic.take(player);
    for (const auto& message : gone.ChatMessage_InOrder())
        Quelto::BraxoSdk::Instance().ClubDeleteChat(_listen_chat_id + '/' + message->messageID, _listen_chat_url);
}
