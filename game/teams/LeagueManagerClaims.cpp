// What members give each other. The server's answer gives or takes something, and may come late, twice, never, or after
// a restart. So a claim is saved before the server hears of it, and deleted in the frame in which its answer is booked.
// The game asks again for each open claim, and the server repeats its answer. Where a claim costs gems or a card, only
// a tap makes the server act: by itself, the game only asks whether that was done. The names of claims:
//
//   ACCOUNT/teams/found                     the player founds a team, for gems
//   ACCOUNT/teams/help/TEAM/MESSAGE         the player helps a member
//   ACCOUNT/teams/energy/TEAM/MESSAGE/2     the player fetches energy that members gave, all but the 2 fetched before
//   ACCOUNT/teams/card/TEAM/MESSAGE         the player fetches a card that they had asked for
//   ACCOUNT/teams/gift/TEAM/MESSAGE         the player takes a card that a member gives away
//   ACCOUNT/teams/pass/TEAM/MESSAGE         the player takes energy from the parcel of a member with the month's pass
//   ACCOUNT/teams/sent/TEAM/MS              the player gives a card away: see SettleGifts
#include "base/SaveUtils.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Guard.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/Currencies.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/client/LeagueSystem.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/mail/MailClaims.h"

static Quelto::Mail::MailClaims& claims() { return Quelto::Mail::MailClaims::Instance(); }
static CardSeason& season() { return upstairs<CardSeason>(); }
static QString claimsOf(const QString& account, const char* kind = "") { return account + "/teams/" + kind; }

// A card belongs to an album: the next season may have one of the same name.
static Json ofAlbum(const QString& card) { return Json::Object { { "card", card }, { "album", season().Album() } }; }
static CardTeam::Parting parting(const Json& about, bool isGift)
{
    return { about["card"].toQString(), about["album"].toQString(), isGift };
}

// ---- The road of a claim

QString LeagueManager::ClaimOf(const ChatMsgBase& message) const
{
    const auto named = [&](const char* kind, const QString& more = {}) {
        return claimsOf(m_account, kind) + '/' + leaguePlayerData->LeagueID + '/' + message.messageID + more;
    };
    if (message.msgType == ChatMsg_Share::type)
        return named("gift");
    if (message.msgType == ChatMsg_BPSend::type)
        return named("pass");
    const auto* request = message.IsMyself() ? dynamic_cast<const ChatMsg_Request*>(&message) : nullptr;
    if (!request)
        return named("help");
    if (message.msgType == ChatMsg_CollectCard::type)
        return named("card");
    return named("energy", '/' + QString::number(request->claimed_helps.size()));
}

bool LeagueManager::IsUnderway(const ChatMsgBase& message) const
{
    const QString claim = IsInLeague() ? ClaimOf(message) : QString();
    return m_taps.contains(claim) || m_paid.contains(claim);
}

// If the claim is open already, the server is asked again.
void LeagueManager::Claim(const QString& claim, const Json& about, Tap tap)
{
    if (m_paid.contains(claim)) // the chat will show it in a moment
        return;
    tap.turn = ++m_lastTurn;
    tap.isAnother = claims().Find(claim);
    m_taps[claim] = tap;
    if (!claims().Begin(claim, TeamClock::Now().toMSecsSinceEpoch(), about))
        return Fail(claim, ""); // the claim can't be saved, so its answer could be lost
    if (tap.manner == BehindVeil)
        ShowVeil(true);
    constexpr double patience = 30;
    loop().after(patience, this, [=, this] {
        if (m_taps.value(claim).turn == tap.turn)
            Fail(claim, ""); // an answer that comes later still pays
    });
    AskFor(claim);
    changed();
}

void LeagueManager::Fail(const QString& claim, const QString& why)
{
    const Tap tap = m_taps.take(claim); // empty: the game has asked by itself, and nobody waits
    if (tap.manner == BehindVeil)
        ShowVeil(false);
    if (tap.manner != Quiet)
        TellWhy(why);
    m_isInitDue |= why.isEmpty(); // no answer: InitLeagueManager asks again, as the button may have gone
    if (tap.failed)
        tap.failed(why);
    changed();
}

// A later claim may have the same name, but it has another token.
static bool isOpen(const QString& claim, const QString& token)
{
    const auto* known = claims().Find(claim);
    return known && known->token == token;
}

template <class Result>
std::function<void(const Result&)> LeagueManager::Pays(
    const QString& claim, std::function<void(const Result&, QPointF from)> pay)
{
    return [=, this, account = m_account, token = claims().Find(claim)->token](const Result& answer) {
        if (!IsStillFor(account) || !isOpen(claim, token)) // another account plays now, or this is paid already
            return;
        claims().Drop(claim);
        m_paid << claim;
        const Tap tap = m_taps.take(claim);
        if (tap.manner == BehindVeil)
            ShowVeil(false);
        pay(answer, tap.from.value_or(stage().center()));
        if (tap.done)
            tap.done();
        changed();
    };
}

void LeagueManager::AskFor(const QString& claim)
{
    const auto [token, end, isPaid, about] = *claims().Find(claim);
    const QString kind = claim.section('/', 2, 2);
    const ClaimCardHelpsParams message { { claim.section('/', 4, 4) }, about["card"].toQString() };
    const auto failed = [=, this](const QString&) {
        if (isOpen(claim, token))
            Fail(claim, "");
    };
    const auto refused = [=, this, account = m_account](const QString& why) {
        if (!IsStillFor(account) || !isOpen(claim, token))
            return;
        const Json wanted = claims().Find(claim)->about;
        claims().Drop(claim);
        if (const Tap tap = m_taps.value(claim); tap.isAnother) // the server has only repeated its no to an earlier tap
            Claim(claim, wanted, tap);
        else
            Fail(claim, why);
    };
    const Quelto::SocialClient::Ticket ticket { token, refused };
    const auto pay = [](const char* name, int count, const char* reason, QPointF from) {
        GameManager::Instance().GiveRewardItem(MergeRewardItem { name, count }, reason, from);
    };
    const auto receiveCard = [=](int count) {
        if (season().Album() == about["album"].toQString() && season().CanTrade(message.reward))
            season().AddCardByNameAndCount(message.reward, count);
    };

    auto& server = LeagueSystem::Instance();
    const bool isTapped = m_taps.contains(claim);
    if (kind == "found") {
        const auto found = [this, turn = ++m_lastTurn](const PlayerAndLeague& now, QPointF) {
            auto& wallet = Currencies::Instance(); // the player may have spent the gems meanwhile
            wallet.Spend(CurrencyID::Gems, std::min(cost, wallet.Gems()), "createLeague");
            Keep(now, turn);
            founded();
        };
        const auto pays = Pays<PlayerAndLeague>(claim, found);
        if (isTapped)
            server.CreateLeagueAsync(Quelto::FromJson<CreateCloudFuncParams>(about), pays, failed, ticket);
        else
            server.WasCreatedAsync(Quelto::NoParams(), pays, failed, ticket);
    } else if (kind == "help") {
        const auto helped = [=, this, turn = ++m_lastTurn](const LeagueData& team, QPointF from) {
            if (message.reward.isEmpty())
                pay("Coins", 5, "leagueHelp", from);
            else
                cardLeft(parting(about, false));
            Keep(team, turn);
        };
        const auto pays = Pays<LeagueData>(claim, helped);
        if (isTapped || message.reward.isEmpty())
            server.HelpOthersAsync(AddHelpsParams { 1, message.message_id }, pays, failed, ticket);
        else
            server.WasHelpedAsync(Quelto::NoParams(), pays, failed, ticket);
    } else if (kind == "energy" || kind == "card") {
        const auto fetched = [=, this](const LeagueSystem::Givers& givers, QPointF) {
            if (kind == "card")
                receiveCard(givers ? givers->size() : 0);
            else
                SetEnergy(chatMsgProfileCores() + givers.value_or(QList<ChatMsgProfileCore>()));
        };
        server.ClaimHelpsAsync(message, Pays<LeagueSystem::Givers>(claim, fetched), failed, ticket);
    } else if (kind == "gift" || kind == "pass") {
        const auto taken = [=](const Json&, QPointF from) {
            if (kind == "gift")
                receiveCard(1);
            else
                pay("energy", 20, "LeagueMsg", from);
        };
        server.ClaimShareAsync(ClaimHelpsParams { message.message_id }, Pays<Json>(claim, taken), failed, ticket);
    }
}

void LeagueManager::AskForOpenClaims()
{
    for (const auto& claim : claims().Open(claimsOf(m_account))) {
        const Json* album = claims().Find(claim)->about.find("album");
        const bool isOfOther = album && album->toQString() != season().Album();
        if (isOfOther && !season().Album().isEmpty())
            claims().Drop(claim);  // the claim's album has gone, with all its cards
        m_isInitDue |= !isOfOther; // the server is asked again every minute until it answers
        if (!isOfOther && !m_taps.contains(claim))
            guard("a claim", [&] { AskFor(claim); });
    }
}

// ---- What is claimed

void LeagueManager::CreateLeague(CreateCloudFuncParams params, Done done, Told failed)
{
    if (!IsOpenLeague())
        return;
    if (!IsConnected())
        TellWhy("");
    if (!IsConnected() || !Currencies::Instance().CanAffordOrTip(CurrencyID::Gems, cost))
        return failed ? failed("") : void();
    params.maxCount = LeagueData::largest;
    if (JoinState() == LeaguePlayerState::WaitForJoin)
        CancelJoinLeague();
    const QString claim = claimsOf(m_account, "found");
    m_paid.remove(claim);
    Claim(claim, Quelto::ToJson(params), { .manner = BehindVeil, .done = done, .failed = failed });
}

void LeagueManager::HelpOthers(const ChatMsg_Request& request, QPointF from, Done done, Done failed)
{
    const bool isForCard = request.msgType == ChatMsg_CollectCard::type;
    const auto canSpare = [&] { // a card that was promised to this request no longer counts as spare
        return season().CanTrade(request.need_item)
            && (season().Spare(request.need_item) > 0 || claims().Find(ClaimOf(request)));
    };
    if (CanSpeak() && request.CanHelp() && (!isForCard || canSpare()))
        Claim(ClaimOf(request), isForCard ? ofAlbum(request.need_item) : Json(),
            { .manner = BehindVeil, .from = from, .done = done, .failed = WithoutReason(failed) });
    else if (failed)
        failed();
}

void LeagueManager::ClaimHelpsAsync(const ChatMsg_Helps& request)
{
    if (IsInLeague() && request.CanClaim())
        Claim(ClaimOf(request), {}, {});
}

void LeagueManager::ClaimRequestCardAsync(const ChatMsg_CollectCard& request, Done done, Done failed)
{
    ClaimCard(request, request.CanClaim(), request.need_item, done, failed);
}
void LeagueManager::ClaimOtherSendCard(const ChatMsg_Share& gift, Done done, Done failed)
{
    ClaimCard(gift, gift.CanClaim(), gift.share_item, done, failed);
}
void LeagueManager::ClaimCard(
    const ChatMsgBase& message, bool canClaim, const QString& card, const Done& done, const Done& failed)
{
    if (IsInLeague() && canClaim && season().CanTrade(card))
        Claim(ClaimOf(message), ofAlbum(card), { .manner = Aloud, .done = done, .failed = WithoutReason(failed) });
    else if (failed)
        failed();
}

void LeagueManager::ClaimOtherShare(const ChatMsg_BPSend& gift, QPointF from, Done done, Done failed)
{
    if (IsInLeague() && gift.CanClaim())
        Claim(ClaimOf(gift), {}, { .manner = Aloud, .from = from, .done = done, .failed = WithoutReason(failed) });
    else if (failed)
        failed();
}

// The team ends when its last player leaves, so all that still waits for them in the chat is fetched first.
void LeagueManager::FetchAll(const Done& done, const Done& failed)
{
    struct Open {
        int count = 1;
        bool isAnswered = true;
    };
    const auto open = std::make_shared<Open>();
    const auto settle = [=, this](bool isAnswered) {
        open->isAnswered &= isAnswered;
        if (--open->count > 0)
            return;
        if (open->isAnswered)
            return done();
        ShowVeil(false);
        TellWhy("");
        if (failed)
            failed();
    };
    ShowVeil(true);
    const auto messages = LeagueSystem::Instance()._ChatSystem.ChatMsg.ChatMessage_InOrder();
    for (const auto& message : messages) {
        const auto* request = dynamic_cast<const ChatMsg_Request*>(message.get());
        const auto* gift = dynamic_cast<const ChatMsg_Share*>(message.get());
        const bool waits = request ? request->CanClaim() : IsGift(message);
        if (!waits || m_paid.contains(ClaimOf(*message)))
            continue;
        const bool isCard = message->msgType == ChatMsg_CollectCard::type || message->msgType == ChatMsg_Share::type;
        ++open->count;
        Claim(ClaimOf(*message), isCard ? ofAlbum(request ? request->need_item : gift->share_item) : Json(),
            { .done = [=] { settle(true); }, .failed = [=](const QString& why) { settle(!why.isEmpty()); } });
    }
    settle(true);
}

// ---- Cards that the player gives away

// The account that the game belongs to counts, whether or not the player is signed in.
QList<CardTeam::Parting> LeagueManager::OnTheirWay() const
{
    QList<Parting> partings;
    const QString account = Quelto::FirebaseSystem::AccountOfGame();
    for (const char* kind : { "sent/", "help/" })
        for (const auto& claim : claims().Open(claimsOf(account, kind)))
            if (const Json& about = claims().Find(claim)->about; about.find("card"))
                partings << parting(about, kind == QString("sent/"));
    return partings;
}

void LeagueManager::SendCardToLeague(const QString& card)
{
    if (!CanSpeak() || !season().CanTrade(card) || season().Spare(card) < 1)
        return;
    const ChatMsg_Share gift(Myself(), 1, card);
    const qint64 now = gift.sendDate.toMSecsSinceEpoch();
    const QString claim = claimsOf(m_account, "sent/") + leaguePlayerData->LeagueID + '/' + QString::number(now);
    if (!claims().Find(claim) && claims().Begin(claim, now, ofAlbum(card))) // gifts are told apart by their time
        Say(gift);
}

static QDateTime sentAt(const QString& claim)
{
    return QDateTime::fromMSecsSinceEpoch(claim.section('/', 4).toLongLong(), Qt::UTC);
}
static constexpr int onItsWay = 10 * 60; // seconds: the server refuses a gift that is older

bool LeagueManager::IsGiftOverdue() const
{
    const auto sent = claims().Open(claimsOf(m_account, "sent/"));
    return std::ranges::any_of(
        sent, [](const QString& claim) { return sentAt(claim).addSecs(onItsWay) < TeamClock::Now(); });
}

// A gift has left when the chat shows it, or the player's record lists it, even if they are in another team by then.
// The server refuses a gift whose date is ten minutes off, so one that a later record doesn't list was never sent.
void LeagueManager::SettleGifts()
{
    const auto& messages = LeagueSystem::Instance()._ChatSystem.ChatMsg.ChatMessage_InOrder();
    for (const auto& claim : claims().Open(claimsOf(m_account, "sent/"))) {
        const QString ms = claim.section('/', 4);
        const QDateTime sent = sentAt(claim);
        const auto isIt = [&](const ChatMessage& message) {
            return message->msgType == ChatMsg_Share::type && message->IsMyself() && message->sendDate == sent;
        };
        const bool hasLeft = leaguePlayerData->Gifts.contains(ms) || std::ranges::any_of(messages, isIt);
        if (!hasLeft && leaguePlayerData->RefreshDate <= sent.addSecs(onItsWay))
            continue;
        const Parting gift = parting(claims().Find(claim)->about, true);
        claims().Drop(claim);
        if (hasLeft)
            cardLeft(gift);
    }
}

// ---- Energy

static constexpr auto energyKey = "chatMsgProfileCores";

static QList<ChatMsgProfileCore> readGivers(const Json::Array& list)
{
    QList<ChatMsgProfileCore> givers;
    for (const Json& giver : list)
        if (const auto one = Quelto::TryFromJson<ChatMsgProfileCore>(giver))
            givers << *one;
    return givers;
}

const QList<ChatMsgProfileCore>& LeagueManager::chatMsgProfileCores() const
{
    if (!m_energy)
        m_energy = readGivers(SaveUtils::GetList(energyKey));
    return *m_energy;
}

Json LeagueManager::GetSaveDataToFirestore() const { return Quelto::ToJson(chatMsgProfileCores()); }
void LeagueManager::SetSaveDataFromFirestore(const Json& givers)
{
    if (givers.isArray())
        SetEnergy(readGivers(givers.array()));
}

void LeagueManager::SetEnergy(const QList<ChatMsgProfileCore>& givers)
{
    m_energy = givers;
    SaveUtils::SetString(energyKey, Quelto::JsonUtil::Serialize(givers));
    energyChanged();
}

bool LeagueManager::TakeEnergy(QPointF from)
{
    constexpr int enough = 100;
    if (chatMsgProfileCores().isEmpty() || Currencies::Instance().Energy() >= enough)
        return false;
    GameManager::Instance().GiveRewardItem(MergeRewardItem { "energy", 5 }, "leagueHelp", from);
    SetEnergy(chatMsgProfileCores().sliced(1));
    return true;
}
