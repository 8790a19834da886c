#include "game/teams/LeagueManager.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/shell/player/PlayerData.h"
#include "game/teams/client/LeagueSystem.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/bridge/BraxoSdkSettings.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/SnapMessageSystem.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UISystem.h"

using Quelto::NoParams;

static LeagueSystem& server() { return LeagueSystem::Instance(); }

LeagueManager& LeagueManager::Instance() { return service<LeagueManager>(); }

void LeagueManager::onCreated()
{
    server()._ChatSystem.MessageCallBackEvent.listen(this, &LeagueManager::Hear);

    Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(this, &LeagueManager::LookAtAccount);
    loop().startSteps(this, [this]() -> Steps {
        for (;; co_await WaitSeconds { 60, true })
            if (m_isInitDue)
                InitLeagueManager();
            else if (IsGiftOverdue())
                RequestMyselfLeagueAsync();
    });
    const auto hear = [](const char* notice, const Done& act) {
        Quelto::SnapMessageSystem::Instance().AddListener(notice, [act](const Json&) { act(); });
    };
    hear("league_join", [this] { RequestMyselfLeagueAsync([this] { LookAtDoor(); }); });
    hear("league_leader", [this] { RequestMyselfLeagueAsync(); });
    hear("league_change", [this] { RequestMyselfLeagueAsync(); });
}

// ---- The account

QString LeagueManager::Account() const
{
    return Quelto::cloud().IsGameOfAccount() && !isGameLeaving ? Quelto::cloud().FirebaseID() : QString();
}

void LeagueManager::LookAtAccount()
{
    if (!m_account.isEmpty() && Account() != m_account)
        Forget();
}

bool LeagueManager::IsStillFor(const QString& account)
{
    LookAtAccount();
    return account == m_account;
}

void LeagueManager::Forget()
{
    m_account.clear();
    isInitSucess = false;
    m_isInitDue = true; // the server is asked again if the player keeps this game for the new account
    leaguePlayerData.reset();
    leagueData.reset();
    otherLeagueData.reset();
    server()._ChatSystem.StopListenChat();
    m_taps.clear();
    m_keptTurn = 0;
    changed();
}

// ---- Where the player stands

bool LeagueManager::IsOpenLeague() const { return TaskGoalsManager::Instance().curLevelIndex() >= UnLockLevel; }

LeaguePlayerState LeagueManager::JoinState() const
{
    return leaguePlayerData ? leaguePlayerData->JoinState() : LeaguePlayerState::NoLeague;
}

bool LeagueManager::IsInLeague() const { return IsConnected() && JoinState() == LeaguePlayerState::InLeague; }

bool LeagueManager::IsWaitOrReject() const
{
    return JoinState() == LeaguePlayerState::WaitForJoin
        || (leaguePlayerData && leaguePlayerData->AcceptState() == AcceptResultState::Reject);
}

bool LeagueManager::IsLeagueLeader() const
{
    return leaguePlayerData && leagueData && leaguePlayerData->FirebaseID == leagueData->LeaderFirebaseID;
}

bool LeagueManager::IsLastPlayer() const
{
    const auto stays = [this](const LeagueMemberData& one) { return !IsMyself(one) && !one.IsOfTown(); };
    return IsInLeague() && leagueData && !leagueData->IsOfTown() && std::ranges::none_of(leagueData->Members, stays);
}

bool LeagueManager::IsMyself(const LeagueMemberCore& member) const
{
    return leaguePlayerData && member.FirebaseID == leaguePlayerData->FirebaseID;
}

bool LeagueManager::IsMemberHasBP(const QString& member) const
{
    return leagueData && leagueData->Members.value(member).battlePassEndDate > TeamClock::Now();
}

bool LeagueManager::IsBanned() const
{
    const auto isBanned = [](const auto& one) { return one && (one->IsBanned_Chat() || one->IsBanned_All()); };
    return isBanned(leaguePlayerData) || isBanned(leagueData);
}

// ---- The start

static void describe(UpdateCloudFuncParams& player)
{
    player.playerName = PlayerData::Instance().GetLocalPlayerName();
    player.playerAvatar = PlayerData::Instance().GetLocalPlayerHeadIcon();
    player.score = TaskGoalsManager::Instance().curLevelIndex();
    const auto& pass = BattlePassSystem::Instance();
    player.battlePassEndDate = pass.IsPay() ? pass.TryGetCurrentMonthFinishDate() : QDateTime();
}

static QString chatDatabase()
{
    namespace settings = Quelto::BraxoSdkSettings;
    const QString package = Quelto::BraxoSdk::Instance().GetConfig(Quelto::BraxoSdk::CONFIG_KEY_PACKAGE_NAME);
    return package == settings::partnerPackage ? settings::partnerChatDatabase : settings::chatDatabase;
}

// Until the server answers, the team stays as it is, and its chat goes on.
void LeagueManager::InitLeagueManager()
{
    LookAtAccount();
    m_isInitDue = IsOpenLeague();
    if (!IsOpenLeague() || Account().isEmpty())
        return;
    m_account = Account();
    server()._ChatSystem.InitSystem(chatDatabase());
    InitCloudFuncParams player;
    describe(player);
    const auto begin = [this, account = m_account, turn = ++m_lastTurn](const PlayerAndLeague& now) {
        if (!IsStillFor(account))
            return;
        isInitSucess = true;
        m_isInitDue = false;
        Keep(now, turn);
        LookAtDoor();
        AskForOpenClaims();
    };
    server().InitLeagueAsync(player, begin);
}

// Looks for the team's answer to the player's request to join. A yes is confirmed to the server at once, a no only when
// the team page has shown it.
void LeagueManager::LookAtDoor()
{
    if (leaguePlayerData->AcceptState() == AcceptResultState::Accept)
        ProcessJoinCallBackLeagueAsync();
    RequestLeagueAsync();
}

void LeagueManager::TryAgain()
{
    if (!Quelto::cloud().IsFirebaseLinked())
        Quelto::cloud().SignInAuto({}, {}); // signing in calls InitLeagueManager
    else if (!isInitSucess)
        InitLeagueManager();
}

// ---- Questions and answers

void LeagueManager::ShowVeil(bool on) const
{
    constexpr auto veil = "UIPanel_RequestLoading";
    if (!on)
        UISystem::Instance().HideUI(veil);
    else if (isOnTeamPage)
        UISystem::Instance().ShowUI(UIPanelDataBase(veil, UIShowLayer::Popup), { .skipHide = true });
}

void LeagueManager::TellWhy(const QString& refusal)
{
    static const QMap<QString, const char*> reasons {
        { "no_right", "Obj/Team/NoRight" },
        { "full", "Obj/Team/TeamFull" },
        { "same_name", "Obj/Team/CreatSameName" },
        { "no_name", "Obj/Team/CreatLimitTip" },
        { "no_team", "Obj/Team/Gone" },
        { "gone", "Obj/Team/Gone" },
        { "too_late", "Obj/Team/Gone" },
        { "enough", "Obj/Team/Quicker" },
        { "done", "Obj/Team/Quicker" },
        { "banned", "Obj/Team/Banned" },
    };
    if (refusal != "too_low") // the team's own page tells which level it asks for
        TextTipSystem::Instance().ShowTip(stage().canvasToWorld(stage().center()),
            Localization::Translate(reasons.value(refusal, "Obj/Team/Connectioncontent")), TextTipColorType::Yellow);
}

template <class Params, class Result>
void LeagueManager::Ask(const Quelto::SocialCall<Params, Result>& call, const std::type_identity_t<Params>& params,
    Manner manner, std::type_identity_t<std::function<void(const Result&)>> done, Told failed)
{
    if (!IsOpenLeague())
        return;
    const auto fail = [=, this](const QString& why) {
        if (manner == BehindVeil) {
            TellWhy(why);
            if (!why.isEmpty()) // refused: what the screen shows is out of date
                RequestMyselfLeagueAsync();
        }
        if (failed)
            failed(why);
    };
    if (!IsConnected())
        return fail("");
    if (manner == BehindVeil)
        ShowVeil(true);
    const auto isAwaited = [=, this, account = m_account] {
        if (manner == BehindVeil)
            ShowVeil(false);
        return IsStillFor(account);
    };
    const auto refused = [=](const QString& why) {
        if (isAwaited())
            fail(why);
    };
    call(
        params,
        [=, this, turn = ++m_lastTurn](const Result& answer) {
            if (!isAwaited())
                return;
            Keep(answer, turn);
            if (done)
                done(answer);
        },
        [=](const QString&) { refused(""); }, { .refused = refused });
}

void LeagueManager::Keep(const PlayerAndLeague& now, int turn)
{
    TeamClock::Hear(now.player.RefreshDate);
    if (turn < m_keptTurn)
        return;
    m_keptTurn = turn;
    leaguePlayerData = now.player;
    if (now.league)
        leagueData = now.league;
    if (auto& chat = server()._ChatSystem; chat.ListensTo() != now.player.LeagueID) {
        chat.StopListenChat();
        chat.StartListenChat(now.player.LeagueID);
    }
    SettleGifts();
    SendParcel();
    changed();
}

void LeagueManager::Keep(const LeaguePlayerData& player, int turn)
{
    // The leader has let the player in meanwhile: this answer lacks the team.
    if (player.JoinState() == LeaguePlayerState::InLeague)
        RequestMyselfLeagueAsync();
    else
        Keep(PlayerAndLeague { player, {} }, turn);
}

void LeagueManager::Keep(const LeagueData& team, int turn)
{
    if (turn < m_keptTurn || JoinState() != LeaguePlayerState::InLeague || team.LeagueID != leaguePlayerData->LeagueID)
        return;
    leagueData = team;
    changed();
}

LeagueManager::Told LeagueManager::WithoutReason(const Done& failed)
{
    return failed ? [failed](const QString&) { failed(); } : Told();
}
template <class Result> static std::function<void(const Result&)> withoutAnswer(const LeagueManager::Done& done)
{
    return done ? [done](const Result&) { done(); } : std::function<void(const Result&)>();
}

// ---- Operations

void LeagueManager::SearchLeague(const QString& name, Teams done, Done failed)
{
    Ask(server().SearchLeagueAsync, { name, 50 }, BehindVeil, done, WithoutReason(failed));
}
void LeagueManager::GetRecommendLeague(Teams done, Done failed)
{
    Ask(server().RecomendLeagueAsync, { 30 }, Quiet, done, WithoutReason(failed));
}

void LeagueManager::JoinLeague(const JoinCloudFuncParams& params, Done done, Told failed)
{
    const auto joined = [=, this](const PlayerAndLeague&) {
        RequestLeagueAsync();
        if (done)
            done();
    };
    const auto join = [=, this] { Ask(server().JoinLeagueAsync, params, BehindVeil, joined, failed); };
    UpdateCloudFuncParams player;
    describe(player);
    if (leaguePlayerData && leaguePlayerData->Score < player.score) // by the old level, the server might refuse
        Ask(server().UpdateDataAsync, player, BehindVeil, withoutAnswer<PlayerAndLeague>(join), failed);
    else
        join();
}
void LeagueManager::CancelJoinLeague(Done done, Done failed)
{
    const QString door = leaguePlayerData ? leaguePlayerData->JoinLeagueID : QString();
    Ask(server().CancelJoinLeagueAsync, { door }, BehindVeil, withoutAnswer<LeaguePlayerData>(done),
        WithoutReason(failed));
}
void LeagueManager::LeaveLeague(Done done, Done failed)
{
    const auto leave = [=, this] {
        Ask(server().LeaveLeagueAsync, {}, BehindVeil, withoutAnswer<LeaguePlayerData>(done), WithoutReason(failed));
    };
    IsLastPlayer() ? FetchAll(leave, failed) : leave();
}

void LeagueManager::ChangeLeader(const ChangeLeaderCloudFuncParams& params, Done done, Done failed)
{
    Ask(server().ChangeLeaderAsync, params, BehindVeil, withoutAnswer<LeagueData>(done), WithoutReason(failed));
}
void LeagueManager::RemoveMember(const RemoveMemberCloudFuncParams& params, Done done, Done failed)
{
    Ask(server().RemoveMemberAsync, params, BehindVeil, withoutAnswer<LeagueData>(done), WithoutReason(failed));
}
void LeagueManager::ChangeLeagueInfo(const ChangeLeagueInfoCloudFuncParams& params, Done done, Done failed)
{
    Ask(server().ChangeLeagueInfoAsync, params, BehindVeil, withoutAnswer<LeagueData>(done), WithoutReason(failed));
}
void LeagueManager::ProcessJoinLeague(const ProcessJoinCloudFuncParams& params, Done done, Done failed)
{
    Ask(server().ProcessJoinLeagueAsync, params, BehindVeil, withoutAnswer<LeagueData>(done), WithoutReason(failed));
}

void LeagueManager::ProcessJoinCallBackLeagueAsync() { Ask(server().ProcessJoinCallBackLeagueAsync, {}, Quiet); }
void LeagueManager::RequestMyselfLeagueAsync(Done done, Done failed)
{
    Ask(server().RequestMyselfLeagueAsync, {}, Quiet, withoutAnswer<PlayerAndLeague>(done), WithoutReason(failed));
}
void LeagueManager::RequestOtherLeagueAsync(const RequestOtherParams& params, Team done, Done failed)
{
    Ask(server().RequestOtherLeagueAsync, params, BehindVeil, done, WithoutReason(failed));
}
void LeagueManager::RequestLeagueAsync(Done done, Done failed)
{
    if (!IsWaitOrReject())
        return;
    const auto keep = [=, this](const LeagueData& team) {
        otherLeagueData = team;
        changed();
        if (done)
            done();
    };
    Ask(server().RequestOtherLeagueAsync, { leaguePlayerData->JoinLeagueID }, Quiet, keep, WithoutReason(failed));
}
void LeagueManager::UpdateDataAsync()
{
    UpdateCloudFuncParams player;
    describe(player);
    const auto tellLater = [this](const QString&) { m_isInitDue = true; }; // InitLeagueManager sends this data, too
    Ask(server().UpdateDataAsync, player, Quiet, {}, tellLater);
}
