// What the server does for teams, a row for each of its functions, and the chat of the player's team. Nothing is kept
// here: LeagueManager does that.
#pragma once
#include "game/teams/client/CloudFuncParams.h"
#include "game/teams/client/LeagueChatSystem.h"
#include "game/teams/client/LeagueData.h"
#include "sdk/cloud/social/SocialClient.h"

// Where the player stands now. An answer that says they are in a team, but lacks its record, counts as damaged.
struct PlayerAndLeague {
    LeaguePlayerData player;
    std::optional<LeagueData> league;
};
struct LeagueList : QList<LeagueData> {}; // comes as a JSON object; a team that can't be read is left out

namespace Quelto {
template <> struct PlainJson<PlayerAndLeague> {
    static PlayerAndLeague Read(const Json& answer);
};
template <> struct PlainJson<LeagueList> {
    static LeagueList Read(const Json& leagues);
};
}

class LeagueSystem : public Quelto::SocialClient {
    using None = Quelto::NoParams;
    template <class Params, class... Results> using Call = Quelto::SocialCall<Params, Results...>;
    using Faults = Quelto::AnswerFaults;
    static constexpr Faults words { .message = Faults::Always }; // errors in the server's own words, where it has any
    template <class Params> struct Standing : Call<Params, PlayerAndLeague> {
        explicit Standing(const char* function, const Faults& faults = { "parse_json_error", "parse_json2_error" })
            : Call<Params, PlayerAndLeague>(function, { "" }, faults)
        {
        }
    };
    template <class Params> struct WordCall { // a call of whose answer only the "message" counts
        const char* function;
        void operator()(const Params& params, const Told& completed, const Told& error = {}) const
        {
            if (params.IsComplete())
                AskForWord(function, Quelto::ToJson(params), completed, error);
        }
    };
    struct TextCall { // sends the caller's JSON as it is, and passes on the answer as it comes
        const char* function;
        void operator()(const QString& params, const Told& completed, const Told& error = {}) const
        {
            if (!params.isEmpty())
                CallServer(function, params, completed, error);
        }
    };
    static void AskForWord(const char* function, const Json& params, const Told& completed, const Told& error);

public:
    static LeagueSystem& Instance();
    static bool IsValidLeagueName(const QString& name); // letters, digits, punctuation and spaces, but no web address
    static bool IsValidLeagueText(const QString& text, bool mayBeEmpty)
    {
        return mayBeEmpty || !text.trimmed().isEmpty();
    }
    LeagueChatSystem _ChatSystem;

    const Standing<InitCloudFuncParams> InitLeagueAsync { "league-init",
        { "parse_player_json_error", "parse_league_json_error" } };
    const Standing<UpdateCloudFuncParams> UpdateDataAsync { "league-update",
        { "parse_json_error", "parse_league_json_error" } };
    const Standing<None> RequestMyselfLeagueAsync { "league-request" };
    const Standing<PlayerParams> RequestPlayerLeagueAsync { "league-request_league" }; // where another player stands
    const Call<RequestOtherParams, LeagueData> RequestOtherLeagueAsync { "league-request_other", { "league" } };
    const Call<SearchCloudFuncParams, LeagueList> SearchLeagueAsync { "league-search", { "leagues" } };
    const Call<RecommendCloudFuncParams, LeagueList> RecomendLeagueAsync { "league-recommend", { "leagues" } };

    const Standing<CreateCloudFuncParams> CreateLeagueAsync { "league-create", words };
    // Only asks whether a team was founded: without a name, the server repeats its answer to the ticket, or refuses the
    // ticket for good.
    const Standing<None> WasCreatedAsync { "league-create", words };
    const Standing<JoinCloudFuncParams> JoinLeagueAsync { "league-join",
        { "parse_json_error", "parse_json2_error", Faults::OfRefusals } };
    const Call<CancelJoinCloudFuncParams, LeaguePlayerData> CancelJoinLeagueAsync { "league-cancel_join",
        { "player" } };
    const Standing<None> ProcessJoinCallBackLeagueAsync { "league-process_join_callback" };
    const Call<None, LeaguePlayerData> LeaveLeagueAsync { "league-leave", { "player" } };

    const Call<ProcessJoinCloudFuncParams, LeagueData> ProcessJoinLeagueAsync { "league-process_join", { "league" } };
    const Call<RemoveMemberCloudFuncParams, LeagueData> RemoveMemberAsync { "league-remove", { "league" } };
    const Call<ChangeLeaderCloudFuncParams, LeagueData> ChangeLeaderAsync { "league-change_leader", { "league" } };
    const Call<ChangeLeagueInfoCloudFuncParams, LeagueData> ChangeLeagueInfoAsync { "league-change_info", { "league" },
        words };

    const Call<AddHelpsParams, LeagueData> HelpOthersAsync { "league-helps_add", { "league" },
        { "parse_player_json_error" } };
    // Only asks whether the player has helped: without a message, the server just repeats its answer to the ticket.
    const Call<None, LeagueData> WasHelpedAsync { "league-helps_add", { "league" } };
    using Givers = std::optional<QList<ChatMsgProfileCore>>; // only those whose help this call fetches
    const Call<ClaimHelpsParams, Givers> ClaimHelpsAsync { "league-helps_claim", { "claim" } };
    const Call<ClaimHelpsParams, Json> ClaimShareAsync { "league-share_claim", { "" }, words };

    // No screen has these yet.
    const Call<PostCloudFuncParams, LeagueData> ChangePostAsync { "league-change_post", { "league" } };
    const Standing<InviteJoinCloudFuncParams> InviteJoinLeagueAsync { "league-invite_join", words };
    const Standing<CancelInviteJoinCFP> CancelInviteJoinLeagueAsync { "league-cancel_invite_join" };
    const Standing<ProcessInviteJoinCFP> ProcessInviteJoinLeagueAsync { "league-process_invite_join" };
    const Standing<ProcessInviteJoinCallBackCFP> ProcessInviteJoinCallBackLeagueAsync {
        "league-process_invite_join_cb"
    };
    const WordCall<RequestHelpParams> RequestHelpAsync { "league-helps_request" };
    const WordCall<CancelHelpParams> CancelHelpAsync { "league-helps_cancel" };
    const TextCall WarehouseGetAsync { "league-warehouse_get" }, WarehouseDonateAsync { "league-warehouse_donate" },
        WarehouseBuyAsync { "league-warehouse_buy" };
    const TextCall RaceGetAsync { "league-race_get" }, RaceBookAsync { "league-race_book" },
        RaceCancelBookAsync { "league-race_cancel_book" }, RaceDonateAsync { "league-race_donate" },
        RaceAddMsgAsync { "league-race_add_msg" };
};
