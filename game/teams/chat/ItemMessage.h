// A row of the chat's list. It finds the template of its message by name, because some templates stand on a higher
// floor: game/cards has those with a card of the album.
#pragma once
#include "game/teams/chat/ItemChatMsgBase.h"

class ItemMessage : public Node {
    Q_OBJECT
public:
    using CycleDic = QHash<QString, QList<ItemChatMsgBase*>>; // messages that no row needs now, by template

    void SetData(const ChatMessage& message, CycleDic& cycleDic);
    const ChatMessage& data() const { return m_data; }
    void PopUp(); // for a message that has just come

    static double HeightOf(const ChatMsgBase& message, double words); // with the air around it

private:
    ItemChatMsgBase* GetOrCreateUI(const QString& key, CycleDic& cycleDic);
    ChatMessage m_data;
    QString m_key;
    QPointer<ItemChatMsgBase> m_cell;
};
