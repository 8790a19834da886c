// Friends: found by a tag that they share, asked, accepted; they send each other gifts. No feature uses them yet.
// Every answer brings all that the server knows of the player (FriendsData). The events tell that another player has
// changed some of that: GetAsync brings it.
#pragma once
#include "sdk/cloud/social/FriendsData.h"
#include "sdk/cloud/social/SocialClient.h"

namespace Quelto {

// Members pairs every field with its name in the request. Those strings are agreed with the
// server: a field here can be renamed freely, its string can't.
struct FriendsParams_Init {
    QString name;
    std::optional<QString> avatar;
    int level = 0;

    void Members(auto& member)
    {
        member("name", name);
        member("avatar", avatar);
        member("level", level);
    }
};
// Carries the whole profile again, not just what changed: a level left unset is passed on as 0.
struct FriendsParams_Update : FriendsParams_Init {};

struct FriendsParams_Add {
    QString tag, uid; // one of the two is empty

    // The flag picks the field that tagOrUid lands in: (true, "AB12") gives tag "AB12" and an
    // empty uid, (false, "u7") the reverse. An empty tagOrUid leaves both empty, and nothing here
    // rejects that.
    FriendsParams_Add(bool useTag, const QString& tagOrUid)
        : tag(useTag ? tagOrUid : QString()), uid(useTag ? QString() : tagOrUid)
    {
    }
    void Members(auto& member)
    {
        member("tag", tag);
        // Goes out as "friend_uid", not under the field's own name.
        member("friend_uid", uid);
    }
};

// This record and the next three each hold one account, but under a different name in the request,
// so they can't stand in for each other.
struct FriendsParams_Remove {
    QString remove_uid;
    void Members(auto& member) { member("remove_uid", remove_uid); }
};
struct FriendsParams_Cancel {
    QString cancel_uid;
    void Members(auto& member) { member("cancel_uid", cancel_uid); }
};
struct FriendsParams_Accept {
    QString accept_uid;
    void Members(auto& member) { member("accept_uid", accept_uid); }
};
struct FriendsParams_Refuse {
    QString refuse_uid;
    void Members(auto& member) { member("refuse_uid", refuse_uid); }
};
struct FriendsParams_SendGift {
    QString friend_uid;
    void Members(auto& member) { member("friend_uid", friend_uid); }
};
// Takes friend_uid from SendGift; the separate type keeps the two calls apart.
struct FriendsParams_ClaimGift : FriendsParams_SendGift {};

class FriendsSystem : public SocialClient {
    // For calls whose only result is FriendsData. GetTagAsync and ClaimGiftAsync have other
    // results, so they spell out SocialCall.
    template <class Params> using Call = SocialCall<Params, FriendsData<>>;

public:
    static constexpr auto CloudFunctionKey_GetTag = "friends-get_tag";
    static constexpr auto CloudFunctionKey_Init = "friends-init";
    static constexpr auto CloudFunctionKey_Get = "friends-get";
    static constexpr auto CloudFunctionKey_Update = "friends-update";
    static constexpr auto CloudFunctionKey_Add = "friends-add";
    static constexpr auto CloudFunctionKey_Cancel = "friends-cancel";
    static constexpr auto CloudFunctionKey_Remove = "friends-remove";
    static constexpr auto CloudFunctionKey_Accept = "friends-accept";
    static constexpr auto CloudFunctionKey_Refuse = "friends-refuse";
    static constexpr auto CloudFunctionKey_SendGift = "friends-send_gift";
    static constexpr auto CloudFunctionKey_ClaimGift = "friends-claim_gift";

    // Message keys have an underscore where the function keys have a hyphen: "friends_add" is
    // listened for, "friends-add" is called.
    static constexpr auto SnapMessageKey_Add = "friends_add";
    static constexpr auto SnapMessageKey_Remove = "friends_remove";
    static constexpr auto SnapMessageKey_Cancel = "friends_cancel";
    static constexpr auto SnapMessageKey_Accept = "friends_accept";
    static constexpr auto SnapMessageKey_Refuse = "friends_refuse";
    static constexpr auto SnapMessageKey_Gift = "friends_gift";

    static FriendsSystem& Instance();

    const SocialCall<NoParams, QString> GetTagAsync { CloudFunctionKey_GetTag, { "tag" } };
    // The lambda holds `this`, so it works on the object it was made in: use the shared one from
    // Instance(), not a copy.
    const Call<FriendsParams_Init> InitAsync { CloudFunctionKey_Init, { "player" }, {},
        [this] { ListenForNotices(); } };
    const Call<NoParams> GetAsync { CloudFunctionKey_Get, { "player" } };
    const Call<FriendsParams_Update> UpdateAsync { CloudFunctionKey_Update, { "player" } };
    const Call<FriendsParams_Add> AddAsync { CloudFunctionKey_Add, { "player" } };
    const Call<FriendsParams_Cancel> CancelAsync { CloudFunctionKey_Cancel, { "player" } };
    const Call<FriendsParams_Remove> RemoveAsync { CloudFunctionKey_Remove, { "player" } };
    const Call<FriendsParams_Accept> AcceptAsync { CloudFunctionKey_Accept, { "player" } };
    const Call<FriendsParams_Refuse> RefuseAsync { CloudFunctionKey_Refuse, { "player" } };
    const Call<FriendsParams_SendGift> SendGiftAsync { CloudFunctionKey_SendGift, { "player" } };
    // Two results here, so two names, in the order of the types: "player" belongs to FriendsData.
    const SocialCall<FriendsParams_ClaimGift, ClaimGiftResult<>, FriendsData<>> ClaimGiftAsync {
        CloudFunctionKey_ClaimGift, { "", "player" }, { "parse_json_error2", "parse_json_error3" }
    };

    // Needs no instance and no InitAsync; the tag is handed on unchecked.
    static void ShareTag(const QString& tag) { InvitePlayers(tag); }

    // Raised once an InitAsync has succeeded.
    Signal<> AddEvent, RemoveEvent, CancelEvent, AcceptEvent, RefuseEvent, ReceiveGiftEvent;

private:
    // Run by the callback of InitAsync. A new signal needs a line there with its own message key.
    void ListenForNotices();
};

}
