// A place in the chat's list. What stands in it is made by the name of its kind, also where a higher floor has the template:
// those with a card of the album.
#pragma once
#include "game/teams/chat/ItemChatMsgBase.h"

class ItemMessage : public Node {
    Q_OBJECT
public:
    using CycleDic = QHash<QString, QList<ItemChatMsgBase*>>; // those that no place needs now, by kind

    void SetData(const ChatMessage& message, CycleDic& cycleDic);
    const ChatMessage& data() const { return m_data; }
    void PopUp(); // it has just been said

    static double HeightOf(const ChatMsgBase& message, double words); // with the air around it

private:
    ItemChatMsgBase* GetOrCreateUI(const QString& key, CycleDic& cycleDic);
    ChatMessage m_data;
    QString m_key;
    QPointer<ItemChatMsgBase> m_cell;
};
