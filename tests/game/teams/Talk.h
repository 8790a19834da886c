// What members say in a chat.
#pragma once
#include "base/TimeManager.h"
#include "game/teams/client/ChatMsgBase.h"

namespace Talk {

template <class Kind> std::shared_ptr<Kind> By(const QString& who, const QString& id)
{
    auto message = std::make_shared<Kind>();
    message->speakerUID = who;
    message->speakerName = who;
    message->speakerAvatar = "Avatar3";
    message->messageID = id;
    message->sendDate = TimeManager::ServerUtcNow();
    return message;
}

inline ChatMessage Says(const QString& id, const QString& who, const QString& words)
{
    auto message = By<ChatMsg_Text>(who, id);
    message->content = words;
    return message;
}

// All kinds of messages, from "0001" on.
inline QList<ChatMessage> Of(int count)
{
    QList<ChatMessage> all;
    for (int i = 1; i <= count; ++i) {
        const QString id = QString("%1").arg(i, 4, 10, QChar('0')), who = i % 3 ? "andrew" : "lily";
        switch (i % 8) {
        case 0:
            all << By<ChatMsg_Join>(who, id);
            break;
        case 3: {
            auto request = By<ChatMsg_Helps>(who, id);
            request->need_helps = 5;
            request->current_helps["max"] = {};
            all << request;
            break;
        }
        case 5: {
            auto gift = By<ChatMsg_Share>(who, id);
            gift->share_count = 1;
            gift->share_item = "Season1_Town_" + QString::number(1 + i % 9);
            all << gift;
            break;
        }
        default:
            all << Says(id, who, QString("There are %1 ladders in this house. ").arg(i).repeated(1 + i % 5));
        }
    }
    return all;
}

}
