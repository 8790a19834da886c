// A tree of invited friends. No feature uses it: the game invites by links, with InvitePlayerWithLinkSystem.
// Who enters a player's tag stands in that player's tree, the two give for a reward that both get, and the levels that
// a friend reaches pay too. Every answer brings all that the server knows of the player; the events tell that somebody
// else has changed some of that.
#pragma once
#include "sdk/cloud/social/InvitePlayerData.h"
#include "sdk/cloud/social/SocialClient.h"

namespace Quelto {

struct InvitePlayerParams_Init {
    QDateTime join;
    QString name;
    std::optional<QString> avatar;
    int level = 0;

    void Members(auto& member)
    {
        member("join", join);
        member("name", name);
        member("avatar", avatar);
        member("level", level);
    }
};
struct InvitePlayerParams_Update : InvitePlayerParams_Init {};

struct InvitePlayerParams_BindInviter {
    QString tag;
    void Members(auto& member) { member("tag", tag); }
};
struct InvitePlayerParams_ShowNewInvitee {
    QString friend_uid;
    void Members(auto& member) { member("friend_uid", friend_uid); }
};
struct InvitePlayerParams_Donate : InvitePlayerParams_ShowNewInvitee {};
struct InvitePlayerParams_ClaimDonate : InvitePlayerParams_ShowNewInvitee {};

struct InvitePlayerParams_AssignPos {
    QString assign_uid, assign_pos;
    void Members(auto& member)
    {
        member("assign_uid", assign_uid);
        member("assign_pos", assign_pos);
    }
};
struct InvitePlayerParams_ShowProgress {
    QString friend_uid;
    int showLevel = 0;
    void Members(auto& member)
    {
        member("friend_uid", friend_uid);
        member("show_level", showLevel);
    }
};
struct InvitePlayerParams_ClaimProgress {
    QString friend_uid;
    int claimLevel = 0;
    void Members(auto& member)
    {
        member("friend_uid", friend_uid);
        member("claim_level", claimLevel);
    }
};

class InvitePlayerSystem : public SocialClient {
    template <class Params> using Call = SocialCall<Params, InvitePlayerData<>>;

public:
    static constexpr auto CloudFunctionKey_Init = "invite-init";
    static constexpr auto CloudFunctionKey_Bind_Inviter = "invite-bind_inviter";
    static constexpr auto CloudFunctionKey_ShowNewInvitee = "invite-show_new_invitee";
    static constexpr auto CloudFunctionKey_Get = "invite-get";
    static constexpr auto CloudFunctionKey_Update = "invite-update";
    static constexpr auto CloudFunctionKey_AssignPos = "invite-assign_pos";
    static constexpr auto CloudFunctionKey_Donate = "invite-donate";
    static constexpr auto CloudFunctionKey_ClaimDonate = "invite-claim_donate";
    static constexpr auto CloudFunctionKey_ShowProgress = "invite-show_progress";
    static constexpr auto CloudFunctionKey_ClaimProgress = "invite-claim_progress";
    static constexpr auto CloudFunctionKey_ClaimFruit = "invite-claim_fruit";

    static constexpr auto SnapMessageKey_NewPlayerJoin = "invite_player_join";
    static constexpr auto SnapMessageKey_PlayerAchieveLevel = "invite_achieve_level";
    static constexpr auto SnapMessageKey_PlayerDonate = "invite_donate";

    static InvitePlayerSystem& Instance();

    const Call<InvitePlayerParams_Init> InitAsync { CloudFunctionKey_Init, { "player" }, {},
        [this] { ListenForNotices(); } };
    const Call<InvitePlayerParams_BindInviter> BindInviterAsync { CloudFunctionKey_Bind_Inviter, { "player" } };
    const Call<InvitePlayerParams_ShowNewInvitee> ShowNewInviteeAsync { CloudFunctionKey_ShowNewInvitee, { "player" } };
    const Call<NoParams> GetAsync { CloudFunctionKey_Get, { "player" } };
    const Call<InvitePlayerParams_Update> UpdateProfileAsync { CloudFunctionKey_Update, { "player" } };
    const Call<InvitePlayerParams_AssignPos> AssignToFriendTreeAsync { CloudFunctionKey_AssignPos, { "player" } };
    const Call<InvitePlayerParams_Donate> DonateAsync { CloudFunctionKey_Donate, { "player" } };
    const Call<InvitePlayerParams_ClaimDonate> ClaimDonateAsync { CloudFunctionKey_ClaimDonate, { "player" } };
    const Call<InvitePlayerParams_ShowProgress> ShowProgressAsync { CloudFunctionKey_ShowProgress, { "player" } };
    const Call<InvitePlayerParams_ClaimProgress> ClaimProgressAsync { CloudFunctionKey_ClaimProgress, { "player" } };
    const Call<NoParams> ClaimFruitAsync { CloudFunctionKey_ClaimFruit, { "player" } };

    static void Share(const QString& tag) { InvitePlayers(tag); }
    // Whether player `uid` can take the reward for what this pair has given.
    static bool CanClaimDonateReward(
        const QString& uid, int donate_max, const std::optional<InvitePlayerTreeDonate>& donate);

    // Raised once an InitAsync has succeeded.
    Signal<> NewPlayerJoinEvent, PlayerAchieveLevelEvent, PlayerDonateEvent;

private:
    void ListenForNotices();
};

}
