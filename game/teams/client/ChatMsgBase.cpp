/*
 * Builds messages with their sender and date, and works out what the player may do with them. Each
 * of these answers compares ids with the signed-in user's FirebaseID, and nothing here changes the
 * lists of helpers or takers.
 */
#include "game/teams/client/ChatMsgBase.h"
#include "base/Localization.h"
#include "game/teams/client/TeamClock.h"
#include "sdk/cloud/FirebaseSystem.h"

bool ChatMsgProfileCore::IsMyself() const
{
    // Without the first check, a message with no sender would count as the player's own whenever
    // FirebaseID is empty too.
    return !speakerUID.isEmpty() && speakerUID == Quelto::cloud().FirebaseID();
}

ChatMsgBase::ChatMsgBase(const char* type, const ChatMsgProfileCore& speaker)
    : ChatMsgProfileCore(speaker), msgType(type), sendDate(TeamClock::Now())
{
}

ChatMsg_Text::ChatMsg_Text(const ChatMsgProfileCore& speaker, const QString& content, const QString& listener)
    : ChatMsgBase(type, speaker), content(content)
{
    ListenerUID = listener;
}

QString ChatMsg_Text::Said() const
{
    return speakerUID.startsWith("town") ? Localization::Translate(content) : content;
}

ChatMsg_Request::ChatMsg_Request(
    const char* type, const ChatMsgProfileCore& speaker, int need_helps, const QString& need_item)
    : ChatMsgBase(type, speaker), need_helps(need_helps), need_item(need_item)
{
}

bool ChatMsg_Request::CanClaim() const
{
    // With help from a and b, and only a in claimed_helps, b still waits and the request can be
    // claimed.
    const auto isWaiting
        = [this](const ChatMsgProfileCore& helper) { return !claimed_helps.contains(helper.speakerUID); };
    return IsMyself() && std::ranges::any_of(current_helps, isWaiting);
}
// If need_helps is 3, two helpers leave it open and the third closes it.
bool ChatMsg_Request::CanHelp() const { return !IsMyself() && current_helps.size() < need_helps && !HadHelp(); }
bool ChatMsg_Request::HadHelp() const { return current_helps.contains(Quelto::cloud().FirebaseID()); }

ChatMsg_Share::ChatMsg_Share(
    const char* type, const ChatMsgProfileCore& speaker, int share_count, const QString& share_item)
    : ChatMsgBase(type, speaker), share_count(share_count), share_item(share_item)
{
}

bool ChatMsg_Share::CanClaim() const
{
    return !IsMyself() && claimed.size() < share_count && !claimed.contains(Quelto::cloud().FirebaseID());
}
