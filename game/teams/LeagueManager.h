// The player's team: who is in it, what is said there, and what its members give each other. Everything that they give or get is
// booked here, when the server's answer comes; the screens call an operation, and draw anew when a signal tells.
//
//   auto& teams = LeagueManager::Instance();
//   teams.HelpOthers(request, FlyTargets::MiddleOf(btnHelp), failed);
//
// Its concerns stand in files of their own: LeagueManager (the team), LeagueManagerChat, LeagueManagerClaims.
#pragma once
#include "base/Saved.h"
#include "engine/run/Service.h"
#include "engine/wiring/Signal.h"
#include "game/items/CardTeam.h"
#include "game/teams/client/LeagueSystem.h"

class LeagueManager : public Service, public CardTeam {
    Q_OBJECT
public:
    using Done = std::function<void()>;
    using Teams = std::function<void(const QList<LeagueData>&)>;
    using Team = std::function<void(const LeagueData&)>;
    using Told = std::function<void(const QString& error)>;
    static constexpr int UnLockLevel = 7;   // of the town
    static constexpr int cost = 50;         // gems, for a team of one's own
    static constexpr int energyHelpers = 5; // of one request

    static LeagueManager& Instance();

    // ---- Where the player stands
    bool IsOpenLeague() const;                        // his level is reached
    bool isInitSucess = false;                        // the server has answered, and for this account
    std::optional<LeaguePlayerData> leaguePlayerData; // none before that
    std::optional<LeagueData> leagueData;             // his team; stays when he leaves it: ask JoinState
    std::optional<LeagueData> otherLeagueData;        // the one at whose door he waits, or that refused him
    LeaguePlayerState JoinState() const;
    bool IsInLeague() const override;
    bool IsWaitOrReject() const;
    bool IsLeagueLeader() const;
    bool IsLastPlayer() const; // nobody else plays in the team, which ends without them
    bool IsMyself(const LeagueMemberCore& member) const;
    bool IsMemberHasBP(const QString& member) const; // the season pass
    bool IsBanned() const;                           // he reads what is said, and neither speaks nor gives
    bool IsShowRedPoint() const;                     // somebody needs energy, and he can help
    bool HasGift() const;                            // one waits for him in the chat
    static bool IsGift(const ChatMessage& message);  // a card or a parcel that he can take

    // Any of it has changed, be it by an answer, by another member, or because another account plays now.
    Signal<> changed;
    Signal<> founded; // a team of his own, which is paid for

    int currentPage = 0;        // of the menu, which writes it
    bool isInGuide = false;     // the lesson leads to the team page, whose house is still shut then
    bool isGameLeaving = false; // another saved game takes its place: what members give now is for that one

    void InitLeagueManager(); // after signing in, and after every level
    void TryAgain();          // after a start that failed; it also does so by itself, every minute

    // ---- Operations. Either callback may be {}; where teams aren't open, none is called. On the team page a veil lies over
    // the screen until the answer comes.
    void SearchLeague(const QString& name, Teams done, Done failed = {});
    void GetRecommendLeague(Teams done, Done failed = {});
    void CreateLeague(CreateCloudFuncParams params, Done done = {}, Told failed = {}); // takes the gems then
    // Refused as "too_low", the player hears nothing of it yet: the caller shows which level the team asks for.
    void JoinLeague(const JoinCloudFuncParams& params, Done done = {}, Told failed = {});
    void CancelJoinLeague(Done done = {}, Done failed = {});
    void LeaveLeague(Done done = {}, Done failed = {}); // the last player first fetches what waits there
    void ChangeLeader(const ChangeLeaderCloudFuncParams& params, Done done = {}, Done failed = {});
    void RemoveMember(const RemoveMemberCloudFuncParams& params, Done done = {}, Done failed = {});
    void ChangeLeagueInfo(const ChangeLeagueInfoCloudFuncParams& params, Done done = {}, Done failed = {});
    void ProcessJoinLeague(const ProcessJoinCloudFuncParams& params, Done done = {}, Done failed = {});
    void ProcessJoinCallBackLeagueAsync(); // he has seen what came of his knocking
    void RequestMyselfLeagueAsync(Done done = {}, Done failed = {});
    void RequestOtherLeagueAsync(const RequestOtherParams& params, Team done, Done failed = {});
    void RequestLeagueAsync(Done done = {}, Done failed = {}); // otherLeagueData
    void UpdateDataAsync();                                    // name, portrait, level or pass have changed

    // ---- The chat
    QList<ChatMessage> GetLeagueChatData() const;    // as it is shown, the oldest first
    Signal<const ChatMessage&> MessageCallBackEvent; // one came, changed or went
    void SendLeagueChatMsg(const QString& text);
    void RequestHelp();                      // energy, of five members
    QDateTime GetNearHelpTimeOffset() const; // when he last asked for energy; no date: not lately
    QDateTime GetNearRequestCardTimeOffset() const;
    void RequestCard(const QString& card) override;
    bool IsRequestInCD() const override;
    void SendCardToLeague(const QString& card) override;
    QList<Parting> OnTheirWay() const override;
    void SharePass() { m_hasParcel = true; } // he has bought it: all members get a parcel once his team knows of that

    // ---- Helping and being helped. Paid when the answer comes, however late, with or without a screen; `from` is where it
    // flies from. An answer that never comes is asked for again by the next tap, and after the next start.
    void HelpOthers(const ChatMsg_Request& request, QPointF from, Done done = {}, Done failed = {});
    void ClaimHelpsAsync(const ChatMsg_Helps& request); // his own, whom others have helped
    void ClaimRequestCardAsync(const ChatMsg_CollectCard& request, Done done = {}, Done failed = {});
    void ClaimOtherSendCard(const ChatMsg_Share& gift, Done done = {}, Done failed = {});
    void ClaimOtherShare(const ChatMsg_BPSend& gift, QPointF from, Done done = {}, Done failed = {});
    bool IsUnderway(const ChatMsgBase& message) const; // he has tapped, and the answer isn't there

    // ---- Energy that members gave. It lies here until he takes it, five at a time.
    const QList<ChatMsgProfileCore>& chatMsgProfileCores() const; // from whom, the oldest first
    Signal<> energyChanged;
    bool TakeEnergy(QPointF from);       // of the oldest; false: none is there, or he has 100 already
    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& givers);

private:
    enum Manner { Quiet, Aloud, BehindVeil }; // aloud: the player is told of a failure. Behind a veil, too
    struct Tap {                              // that asks for something which the answer pays
        Manner manner = Quiet;
        std::optional<QPointF> from {};
        Done done {};
        Told failed {};
        int turn = 0;
        bool isAnother = false; // the answer to an earlier one has never come
    };

    void onCreated() override;

    // ---- The account
    QString Account() const; // whose game is played here; empty: not signed in, or the game is another's
    bool IsConnected() const { return isInitSucess && Account() == m_account; }
    void LookAtAccount();
    bool IsStillFor(const QString& account); // an answer
    void Forget();
    void LookAtDoor();

    // ---- Answers
    template <class Params, class Result>
    void Ask(const Quelto::SocialCall<Params, Result>& call, const std::type_identity_t<Params>& params, Manner manner,
        std::type_identity_t<std::function<void(const Result&)>> done = {}, Told failed = {});
    // Of two that tell where the player stands, that to the later question stays.
    void Keep(const PlayerAndLeague& now, int turn);
    void Keep(const LeaguePlayerData& player, int turn);
    void Keep(const LeagueData& team, int turn);
    void Keep(const LeagueList&, int) {}
    void ShowVeil(bool on) const;
    static void TellWhy(const QString& refusal); // empty: there was no answer
    static Told WithoutReason(const Done& failed);

    // ---- The chat
    void Hear(const ChatMessage& message);
    void Say(const ChatMsgBase& message);
    bool CanSpeak() const { return IsInLeague() && !IsBanned(); }
    void SendParcel();
    ChatMsgProfileCore Myself() const;
    QDateTime LastRequest(const char* type) const; // of the last hour

    // ---- Claims: an answer that pays may come late, twice, never, or after a restart.
    QString ClaimOf(const ChatMsgBase& message) const; // its name
    void Claim(const QString& claim, const Json& about, Tap tap);
    void ClaimCard(
        const ChatMsgBase& message, bool canClaim, const QString& card, const Done& done, const Done& failed);
    void AskFor(const QString& claim);
    template <class Result>
    std::function<void(const Result&)> Pays(const QString& claim, std::function<void(const Result&, QPointF from)> pay);
    void Fail(const QString& claim, const QString& why);
    void AskForOpenClaims();
    void FetchAll(const Done& done, const Done& failed);
    void SettleGifts();
    bool IsGiftOverdue() const;
    void SetEnergy(const QList<ChatMsgProfileCore>& givers);

    QString m_account; // whose records these are
    bool m_isInitDue = false;
    int m_lastTurn = 0, m_keptTurn = 0;
    QMap<QString, QDateTime> m_lastRequests; // by type; the chat may not have them yet
    Saved<bool> m_hasParcel { "League_PassParcel" };
    QMap<QString, Tap> m_taps; // by claim
    QSet<QString> m_paid;      // claims, in this run; the chat may not know yet
    mutable std::optional<QList<ChatMsgProfileCore>> m_energy;
};
