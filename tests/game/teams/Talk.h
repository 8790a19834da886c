// What members say in a chat.
#pragma once
#include "base/TimeManager.h"
#include "game/teams/client/ChatMsgBase.h"

namespace Talk {

// Fills in what the kinds share; the caller adds the rest. The id is taken as it is, so callers
// must keep ids distinct within a chat. A speaker's name is the first 12 characters of the uid, or
// the whole uid if it is shorter.
template <class Kind> std::shared_ptr<Kind> By(const QString& who, const QString& id)
{
    auto message = std::make_shared<Kind>();
    message->speakerUID = who;
    message->speakerName = who.left(12);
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

// One message of each kind, all by the same member.
inline QList<ChatMessage> OfEachKind(const QString& who)
{
    // Each id is the uid and one digit, so for "lily" they run from "lily0" to "lily6" in the
    // order of the list.
    const auto text = By<ChatMsg_Text>(who, who + "1");
    text->content = "Under the cake. Don't ask.";
    const auto energy = By<ChatMsg_Helps>(who, who + "2");
    energy->need_helps = 5;
    const auto wish = By<ChatMsg_CollectCard>(who, who + "3");
    wish->need_helps = 1;
    wish->need_item = "Season1_Town_1";
    const auto gift = By<ChatMsg_Share>(who, who + "4");
    gift->share_count = 1;
    gift->share_item = "Season1_Town_2";
    const auto parcel = By<ChatMsg_BPSend>(who, who + "5");
    parcel->share_count = 20;
    return { By<ChatMsg_Join>(who, who + "0"), text, energy, wish, gift, parcel, By<ChatMsg_Leave>(who, who + "6") };
}

// A long talk with all kinds of messages, whose ids begin with "0001".
inline QList<ChatMessage> Of(int count)
{
    // A count of zero or less gives an empty list.
    QList<ChatMessage> all;
    for (int i = 1; i <= count; ++i) {
        // Padding to four digits keeps ids in number order when sorted as text, up to 9999. Each
        // third message is Lily's.
        const QString id = QString("%1").arg(i, 4, 10, QChar('0')), who = i % 3 ? "andrew" : "lily";
        switch (i % 8) {
        case 0:
            all << By<ChatMsg_Join>(who, id);
            break;
        case 3: {
            auto request = By<ChatMsg_Helps>(who, id);
            request->need_helps = 5;
            // An empty value still makes a key, so one helper is noted out of five.
            request->current_helps["max"] = {};
            all << request;
            break;
        }
        case 5: {
            auto gift = By<ChatMsg_Share>(who, id);
            gift->share_count = 1;
            // The card's number stays within 1 to 9: message 5 gives 6, message 13 gives 5.
            gift->share_item = "Season1_Town_" + QString::number(1 + i % 9);
            all << gift;
            break;
        }
        default:
            // The length varies from one sentence to five: message 10 has one, message 4 has five.
            all << Says(id, who, QString("There are %1 ladders in this house. ").arg(i).repeated(1 + i % 5));
        }
    }
    return all;
}

}
