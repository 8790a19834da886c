// The player's team: who is in it, what is said there, and what its members give each other. What the player gives or
// gets is booked here, when the server's answer comes. Screens call an operation, and draw anew at a signal.
//
//   auto& teams = LeagueManager::Instance();
//   teams.HelpOthers(request, FlyTargets::MiddleOf(btnHelp), failed);
//
// Its sources: LeagueManager.cpp, LeagueManagerChat.cpp, and LeagueManagerClaims.cpp for what members give.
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
    static constexpr int UnLockLevel = 7;   // the level of the town that opens teams
    static constexpr int cost = 50;         // gems, for founding a team
    static constexpr int energyHelpers = 5; // members who can help with one request

    static LeagueManager& Instance();

    // ---- Where the player stands
    bool IsOpenLeague() const;                        // the player has reached UnLockLevel
    bool isInitSucess = false;                        // the server has answered, for the account that plays now
    std::optional<LeaguePlayerData> leaguePlayerData; // none until the server has answered
    std::optional<LeagueData> leagueData;             // the player's team, or their last one: JoinState tells
    std::optional<LeagueData> otherLeagueData;        // the team that the player asked to join; it may have refused
    LeaguePlayerState JoinState() const;
    bool IsInLeague() const override;
    bool IsWaitOrReject() const;
    bool IsLeagueLeader() const;
    bool IsLastPlayer() const; // all other members are townsfolk: the team ends when the player leaves
    bool IsMyself(const LeagueMemberCore& member) const;
    bool IsMemberHasBP(const QString& member) const; // BP: the month's pass
    bool IsBanned() const;                           // the player can read the chat, but not write, ask or give
    bool IsShowRedPoint() const;                     // a member asks for energy, and the player can help
    bool HasGift() const;                            // a gift waits for the player in the chat
    static bool IsGift(const ChatMessage& message);  // the message has a card or a parcel that the player can take

    // Any of the above has changed: by an answer, by another member, or because another account plays now.
    using CardTeam::changed;
    Signal<> founded; // the player has founded a team, and paid for it

    bool isOnTeamPage = false;  // the menu shows the team's page; the menu writes it
    bool isInGuide = false;     // a lesson leads to the team page, which still shows the closed house
    bool isGameLeaving = false; // another saved game replaces this one, or may do so: what members give waits for it

    void InitLeagueManager(); // called after signing in, and after every level
    void TryAgain();          // asks a silent server at once; it is asked every minute anyway

    // ---- Operations. Either callback may be {}; neither is called while teams aren't open. On the team page,
    // most operations cover the screen with UIPanel_RequestLoading until the answer comes.
    void SearchLeague(const QString& name, Teams done, Done failed = {});
    void GetRecommendLeague(Teams done, Done failed = {});
    void CreateLeague(CreateCloudFuncParams params, Done done = {}, Told failed = {}); // takes the gems if it succeeds
    // If the server refuses with "too_low", the player isn't told here: the caller shows which level the team asks for.
    void JoinLeague(const JoinCloudFuncParams& params, Done done = {}, Told failed = {});
    void CancelJoinLeague(Done done = {}, Done failed = {});
    void LeaveLeague(Done done = {}, Done failed = {}); // the last player's gifts are fetched from the chat first
    void ChangeLeader(const ChangeLeaderCloudFuncParams& params, Done done = {}, Done failed = {});
    void RemoveMember(const RemoveMemberCloudFuncParams& params, Done done = {}, Done failed = {});
    void ChangeLeagueInfo(const ChangeLeagueInfoCloudFuncParams& params, Done done = {}, Done failed = {});
    void ProcessJoinLeague(const ProcessJoinCloudFuncParams& params, Done done = {}, Done failed = {});
    void ProcessJoinCallBackLeagueAsync(); // tells the server that the player has seen a team's yes or no
    void RequestMyselfLeagueAsync(Done done = {}, Done failed = {});
    void RequestOtherLeagueAsync(const RequestOtherParams& params, Team done, Done failed = {});
    void RequestLeagueAsync(Done done = {}, Done failed = {}); // fetches otherLeagueData
    void UpdateDataAsync();                                    // sends the player's name, portrait, level and pass

    // ---- The chat
    QList<ChatMessage> GetLeagueChatData() const;    // the messages to show, the oldest first
    Signal<const ChatMessage&> MessageCallBackEvent; // a message has come, changed or gone
    void SendLeagueChatMsg(const QString& text);
    void RequestHelp();                      // asks the team for energy
    QDateTime GetNearHelpTimeOffset() const; // when the player last asked for energy; no date: not in the last hour
    QDateTime GetNearRequestCardTimeOffset() const;
    void RequestCard(const QString& card) override;
    bool IsRequestInCD() const override;
    void SendCardToLeague(const QString& card) override;
    QList<Parting> OnTheirWay() const override;
    // The player has bought the month's pass: their team gets a parcel as soon as the server knows of the purchase.
    void SharePass() { m_hasParcel = true; }

    // ---- Helping and being helped. Rewards are paid when the answer comes, however late, with or without a screen,
    // and fly from `from`. If no answer comes, the next tap asks again, and so does the next start of the game.
    void HelpOthers(const ChatMsg_Request& request, QPointF from, Done done = {}, Done failed = {});
    void ClaimHelpsAsync(const ChatMsg_Helps& request); // fetches energy that others gave for the player's own request
    void ClaimRequestCardAsync(const ChatMsg_CollectCard& request, Done done = {}, Done failed = {});
    void ClaimOtherSendCard(const ChatMsg_Share& gift, Done done = {}, Done failed = {});
    void ClaimOtherShare(const ChatMsg_BPSend& gift, QPointF from, Done done = {}, Done failed = {});
    bool IsUnderway(const ChatMsgBase& message) const; // asked for already, but the chat doesn't show the outcome yet

    // ---- Energy that members gave. It lies here until the player takes it, five at a time.
    const QList<ChatMsgProfileCore>& chatMsgProfileCores() const; // who gave energy, the oldest gift first
    Signal<> energyChanged;
    bool TakeEnergy(QPointF from);       // the oldest gift; false: there is none, or the player has 100 energy already
    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& givers);

private:
    // Aloud: the player hears of a failure. BehindVeil: that, and UIPanel_RequestLoading covers the screen.
    enum Manner { Quiet, Aloud, BehindVeil };
    struct Tap { // what waits for the answer to a claim
        Manner manner = Quiet;
        std::optional<QPointF> from {};
        Done done {};
        Told failed {};
        int turn = 0;
        bool isAnother = false; // the same was asked for before, and no answer came
    };

    void onCreated() override;

    // ---- The account
    QString Account() const; // empty: nobody is signed in, or the game here belongs to another account
    bool IsConnected() const override { return isInitSucess && Account() == m_account; }
    void LookAtAccount();
    // False: another account plays now, and the answer for this one comes too late.
    bool IsStillFor(const QString& account);
    void Forget();
    void LookAtDoor();

    // ---- Answers
    template <class Params, class Result>
    void Ask(const Quelto::SocialCall<Params, Result>& call, const std::type_identity_t<Params>& params, Manner manner,
        std::type_identity_t<std::function<void(const Result&)>> done = {}, Told failed = {});
    // Answers may overtake each other: the one to the later question stays. `turn` is the question's number.
    void Keep(const PlayerAndLeague& now, int turn);
    void Keep(const LeaguePlayerData& player, int turn);
    void Keep(const LeagueData& team, int turn);
    void Keep(const LeagueList&, int) {}
    void ShowVeil(bool on) const;
    static void TellWhy(const QString& refusal); // empty: no answer came
    static Told WithoutReason(const Done& failed);

    // ---- The chat
    void Hear(const ChatMessage& message);
    void Say(const ChatMsgBase& message);
    bool CanSpeak() const { return IsInLeague() && !IsBanned(); }
    void SendParcel();
    ChatMsgProfileCore Myself() const;
    QDateTime LastRequest(const char* type) const; // the player's own, of this type; no date: none in the last hour

    // ---- Claims: an answer that pays may come late, twice, never, or after a restart.
    QString ClaimOf(const ChatMsgBase& message) const; // the claim's name, as listed in LeagueManagerClaims.cpp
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

    QString m_account; // the account that leaguePlayerData and leagueData belong to
    bool m_isInitDue = false;
    int m_lastTurn = 0, m_keptTurn = 0;
    QMap<QString, QDateTime> m_lastRequests; // the player's own, by type of message; the chat may not have them yet
    Saved<bool> m_hasParcel { "League_PassParcel" };
    QMap<QString, Tap> m_taps; // by claim
    QSet<QString> m_paid;      // claims paid since the game started; the chat may not show it yet
    mutable std::optional<QList<ChatMsgProfileCore>> m_energy;
};
