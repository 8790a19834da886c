// What is said in the team.
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/client/LeagueSystem.h"
#include "ui/panels/TextTipSystem.h"

// Sends the player's messages to the team and works out from the chat's list what there is to
// show, claim or ask for. Player-written text and requests go out through Say, which looks ten
// seconds later whether the chat shows them. Each message that arrives passes through Hear, which
// settles gifts and claims energy before it signals the screens. The answers are worked out anew
// from the chat's list at each call; m_lastRequests only bridges the seconds until the player's
// own request appears there.
static constexpr int hour = 3600;

static LeagueChatSystem& chat() { return LeagueSystem::Instance()._ChatSystem; }
static const QList<ChatMessage>& messages() { return chat().ChatMsg.ChatMessage_InOrder(); }
static bool isOfLastHour(const QDateTime& date)
{
    // secsTo gives 0 for an invalid date, so a missing date passes this test too.
    return std::abs(date.secsTo(TeamClock::Now())) <= hour; // abs: the sender's clock may be ahead
}

ChatMsgProfileCore LeagueManager::Myself() const
{
    // Reads leaguePlayerData unchecked, so callers test CanSpeak() first.
    return { leaguePlayerData->FirebaseID, leaguePlayerData->PlayerName, leaguePlayerData->PlayerAvatar };
}

void LeagueManager::Hear(const ChatMessage& message)
{
    SettleGifts();
    const auto* request = dynamic_cast<const ChatMsg_Helps*>(message.get());
    // The claim's name ends with the number of helps already fetched, so help that comes after a
    // paid claim ".../2" gets a new name and isn't taken for underway.
    if (request && request->CanClaim() && !IsUnderway(*request))
        ClaimHelpsAsync(*request);
    MessageCallBackEvent(message);
}

QList<ChatMessage> LeagueManager::GetLeagueChatData() const
{
    // A copy, because a request hidden here must stay in the chat's own list: with five helpers
    // after ten minutes it leaves the screen, but LastRequest still finds it and holds back the
    // next one.
    QList<ChatMessage> shown = messages();
    shown.removeIf([](const ChatMessage& message) { // requests for energy go when five have helped, or after an hour
        const auto* request = dynamic_cast<const ChatMsg_Helps*>(message.get());
        return request && (!isOfLastHour(request->sendDate) || request->current_helps.size() >= energyHelpers);
    });
    return shown;
}

bool LeagueManager::IsShowRedPoint() const
{
    return !IsBanned() && std::ranges::any_of(messages(), [](const ChatMessage& message) {
        const auto* request = dynamic_cast<const ChatMsg_Helps*>(message.get());
        return request && request->CanHelp() && isOfLastHour(request->sendDate);
    });
}

bool LeagueManager::IsGift(const ChatMessage& message)
{
    const auto& season = upstairs<CardSeason>();
    if (const auto* request = dynamic_cast<const ChatMsg_CollectCard*>(message.get()))
        return request->CanClaim() && season.CanTrade(request->need_item);
    const auto* gift = dynamic_cast<const ChatMsg_Share*>(message.get());
    // A parcel passes the cast to ChatMsg_Share as well, but it holds energy, so the season isn't
    // asked about it.
    return gift && gift->CanClaim() && (gift->msgType == ChatMsg_BPSend::type || season.CanTrade(gift->share_item));
}

bool LeagueManager::HasGift() const { return std::ranges::any_of(messages(), IsGift); }

// The chat's only answer to a message is to show it. If the player's own isn't there by then, they are told so.
static constexpr int untilHeard = 10; // seconds

void LeagueManager::Say(const ChatMsgBase& message)
{
    chat().SendChatMessage(message);
    // Type and date are copied, as the message itself may be gone when the timer fires.
    loop().after(untilHeard, this, [type = message.msgType, said = message.sendDate, where = chat().ListensTo()] {
        const auto isIt
            = [&](const ChatMessage& one) { return one->msgType == type && one->sendDate == said && one->IsMyself(); };
        // If the chat listens elsewhere by now, a missing message proves nothing, and the player
        // is told nothing.
        if (chat().ListensTo() == where && std::ranges::none_of(messages(), isIt))
            TellWhy("");
    });
}

void LeagueManager::SendLeagueChatMsg(const QString& text)
{
    if (CanSpeak() && !text.trimmed().isEmpty())
        Say(ChatMsg_Text(Myself(), text.trimmed()));
}

// The server accepts one parcel for each month's pass, and only once it knows that the player has the pass.
void LeagueManager::SendParcel()
{
    if (!m_hasParcel || !CanSpeak() || leaguePlayerData->battlePassEndDate <= TeamClock::Now())
        return;
    // With a pass that ends on 1 July, a parcel sent on 10 May belongs to an earlier pass and
    // doesn't count.
    const QDateTime begin = leaguePlayerData->battlePassEndDate.addMonths(-1);
    // The saved flag falls only when the chat shows the parcel, so one that got lost is sent again
    // at the next call.
    m_hasParcel = std::ranges::none_of(messages(), [&](const ChatMessage& message) {
        return message->msgType == ChatMsg_BPSend::type && message->IsMyself() && message->sendDate >= begin;
    });
    if (m_hasParcel)
        chat().SendChatMessage(ChatMsg_BPSend(Myself(), 20, "energy"));
}

// ---- Requests, one of each kind an hour

QDateTime LeagueManager::LastRequest(const char* type) const
{
    QDateTime last = m_lastRequests.value(type);
    // Asked at 12:00:00, the request counts at 12:00:04 even if the chat lacks it; from 12:00:10
    // only the chat or the player's record can prove it.
    if (last.secsTo(TeamClock::Now()) >= untilHeard) // a request that the chat doesn't show by now was lost
        last = {};
    // No break at a match: the list runs from old to new, so the latest request wins.
    for (const auto& message : messages())
        if (message->msgType == type && message->IsMyself() && isOfLastHour(message->sendDate))
            last = message->sendDate;
    if (last.isValid() || !leaguePlayerData)
        return last;
    const QDateTime before = leaguePlayerData->AskedDates.value(type); // the player may have asked in another team
    return isOfLastHour(before) ? before : QDateTime();
}

QDateTime LeagueManager::GetNearHelpTimeOffset() const { return LastRequest(ChatMsg_Helps::type); }
QDateTime LeagueManager::GetNearRequestCardTimeOffset() const { return LastRequest(ChatMsg_CollectCard::type); }
bool LeagueManager::IsRequestInCD() const { return GetNearRequestCardTimeOffset().isValid(); }

void LeagueManager::RequestHelp()
{
    if (!CanSpeak() || GetNearHelpTimeOffset().isValid())
        return;
    const ChatMsg_Helps request(Myself(), energyHelpers);
    // Noted before sending, so that a second tap is refused while the chat doesn't show the first
    // request yet.
    m_lastRequests[request.msgType] = request.sendDate;
    Say(request);
}

void LeagueManager::RequestCard(const QString& card)
{
    if (!CanSpeak() || IsRequestInCD() || !upstairs<CardSeason>().CanTrade(card))
        return;
    const ChatMsg_CollectCard request(Myself(), 1, card);
    m_lastRequests[request.msgType] = request.sendDate;
    Say(request);
    // The tip doesn't wait for the chat; if the request fails to appear there, Say reports that
    // later.
    TextTipSystem::Instance().ShowTip(stage().canvasToWorld(stage().center()),
        Localization::Translate("Obj/CollectCards/TeamSendRequest"), TextTipColorType::Green);
}
