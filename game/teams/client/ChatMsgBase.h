// What is said in a team's chat, and what its members ask of each other and give there. When somebody has helped or
// taken something, the server writes that into the message and sends it again.
#pragma once
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/PlainName.h"

struct ChatMsgProfileCore { // a player as messages name them: the sender, or somebody who helped
    QString speakerUID, speakerName, speakerAvatar;

    bool IsMyself() const;
    bool operator==(const ChatMsgProfileCore&) const = default;
    void Members(auto& member)
    {
        member("uid", speakerUID);
        member("name", speakerName, Quelto::PlainNameJsonConverter());
        member("avatar", speakerAvatar, Quelto::IfAny());
    }
};
using ChatProfiles = QMap<QString, ChatMsgProfileCore>; // by user

struct ChatMsgBase : ChatMsgProfileCore {
    QString messageID;   // the server gives it
    QString ListenerUID; // receiver of a message between two players; empty in a team's chat
    QString msgType;
    QDateTime sendDate; // by the server's clock

    explicit ChatMsgBase(const char* type) : msgType(type) {}
    ChatMsgBase(const char* type, const ChatMsgProfileCore& speaker); // sent now
    virtual ~ChatMsgBase() = default;
    virtual Json ToJsonObject() const = 0;

    void Members(auto& member)
    {
        ChatMsgProfileCore::Members(member);
        member("_id", messageID, Quelto::IfAny());
        member("listener_id", ListenerUID, Quelto::IfAny());
        member("type", msgType);
        member("timestamp", sendDate);
    }
};
using ChatMessage = std::shared_ptr<const ChatMsgBase>; // never changed: a newer one takes its place

struct ChatMsg_Text : ChatMsgBase {
    static constexpr auto type = "text";
    QString content; // as it was written; from townsfolk a key of the texts: see Said

    ChatMsg_Text() : ChatMsgBase(type) {}
    ChatMsg_Text(const ChatMsgProfileCore& speaker, const QString& content, const QString& listener = {});
    QString Said() const; // as the player reads it
    Json ToJsonObject() const override { return Quelto::ToJson(*this); }
    void Members(auto& member)
    {
        ChatMsgBase::Members(member);
        member("content", content, Quelto::ShortTextJsonConverter<500>());
    }
};

struct ChatMsg_Join : ChatMsgBase {
    static constexpr auto type = "join";
    ChatMsg_Join() : ChatMsgBase(type) {}
    Json ToJsonObject() const override { return Quelto::ToJson(*this); }
};

struct ChatMsg_Leave : ChatMsgBase {
    static constexpr auto type = "leave";
    ChatMsg_Leave() : ChatMsgBase(type) {}
    Json ToJsonObject() const override { return Quelto::ToJson(*this); }
};

// A member asks for something, and others help.
struct ChatMsg_Request : ChatMsgBase {
    int need_helps = 0;
    QString need_item;
    ChatProfiles current_helps; // members who have helped
    ChatProfiles claimed_helps; // those whose help the sender has fetched

    bool CanClaim() const; // the player's own request, with help to be fetched
    bool CanHelp() const;  // somebody else's request, still open, and the player hasn't helped yet
    bool HadHelp() const;  // the player has helped
    void Members(auto& member)
    {
        ChatMsgBase::Members(member);
        member("need_helps", need_helps);
        member("need_item", need_item, Quelto::IfAny());
        member("current_helps", current_helps, Quelto::IfAny());
        member("claimed_helps", claimed_helps, Quelto::IfAny());
    }

protected:
    explicit ChatMsg_Request(const char* type) : ChatMsgBase(type) {}
    ChatMsg_Request(const char* type, const ChatMsgProfileCore& speaker, int need_helps, const QString& need_item);
};

struct ChatMsg_Helps : ChatMsg_Request { // a request for energy
    static constexpr auto type = "helps";
    ChatMsg_Helps() : ChatMsg_Request(type) {}
    ChatMsg_Helps(const ChatMsgProfileCore& speaker, int need_helps, const QString& need_item = {})
        : ChatMsg_Request(type, speaker, need_helps, need_item)
    {
    }
    Json ToJsonObject() const override { return Quelto::ToJson(*this); }
};

struct ChatMsg_CollectCard : ChatMsg_Request { // a request for a card of the album
    static constexpr auto type = "collectcard";
    ChatMsg_CollectCard() : ChatMsg_Request(type) {}
    ChatMsg_CollectCard(const ChatMsgProfileCore& speaker, int need_helps, const QString& need_item)
        : ChatMsg_Request(type, speaker, need_helps, need_item)
    {
    }
    Json ToJsonObject() const override { return Quelto::ToJson(*this); }
};

// A member gives something to whoever comes first.
struct ChatMsg_Share : ChatMsgBase {
    static constexpr auto type = "share";
    int share_count = 0; // how many members can take something
    QString share_item;
    ChatProfiles claimed; // members who have taken something

    ChatMsg_Share() : ChatMsgBase(type) {}
    ChatMsg_Share(const ChatMsgProfileCore& speaker, int share_count, const QString& share_item)
        : ChatMsg_Share(type, speaker, share_count, share_item)
    {
    }
    bool CanClaim() const; // somebody else's gift, not all gone, and the player hasn't taken any
    Json ToJsonObject() const override { return Quelto::ToJson(*this); }
    void Members(auto& member)
    {
        ChatMsgBase::Members(member);
        member("share_count", share_count);
        member("share_item", share_item, Quelto::IfAny());
        member("claimed", claimed, Quelto::IfAny());
    }

protected:
    explicit ChatMsg_Share(const char* type) : ChatMsgBase(type) {}
    ChatMsg_Share(const char* type, const ChatMsgProfileCore& speaker, int share_count, const QString& share_item);
};

struct ChatMsg_BPSend : ChatMsg_Share { // a parcel for the team, from a member who has bought the month's pass
    static constexpr auto type = "bpsend";
    ChatMsg_BPSend() : ChatMsg_Share(type) {}
    ChatMsg_BPSend(const ChatMsgProfileCore& speaker, int share_count, const QString& share_item)
        : ChatMsg_Share(type, speaker, share_count, share_item)
    {
    }
    Json ToJsonObject() const override { return Quelto::ToJson(*this); }
};
