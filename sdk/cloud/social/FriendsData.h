// What the friends service knows of the player and their friends. No feature uses it yet.
// A game with more to tell of a player derives its own profile, and gives it to all of these:
//
//   struct MyProfile : FriendsProfile {
//       QString frame;
//       void Members(auto& member)
//       {
//           FriendsProfile::Members(member);
//           member("frame", frame);
//       }
//   };
//   struct MyFriends : FriendsData<MyProfile> {};
#pragma once
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/PlainName.h"

namespace Quelto {

struct FriendsProfile {
    QString name, avatar;
    int level = 0;

    void Members(auto& member)
    {
        member("name", name, PlainNameJsonConverter());
        member("avatar", avatar);
        member("level", level);
    }
};

template <std::derived_from<FriendsProfile> Profile = FriendsProfile> struct FriendDataCore { // another player
    Profile profile;
    QString uid; // the player's account
    QDateTime refresh;

    void Members(auto& member)
    {
        member("profile", profile);
        member("uid", uid);
        member("refresh", refresh);
    }
};

template <std::derived_from<FriendsProfile> Profile = FriendsProfile> struct FriendsSubData : FriendDataCore<Profile> {
};

template <std::derived_from<FriendsProfile> Profile = FriendsProfile> struct FriendsData { // the player's own record
    using Others = QMap<QString, FriendDataCore<Profile>>;

    Profile profile;
    QString tag;                      // others find the player by it
    Others applicationList, sendList; // who waits for the player's answer, and whose answer the player waits for
    QMap<QString, FriendsSubData<Profile>> friends;
    Others recommend_List;
    QDateTime RecommendRefreshDate;
    Others sendGifts;
    QDateTime sendGiftRefreshDate;
    QList<FriendDataCore<Profile>> receiveGifts;

    void Members(auto& member)
    {
        member("profile", profile);
        member("tag", tag);
        member("wait_list", applicationList);
        member("send_list", sendList);
        member("friends", friends);
        member("recommends", recommend_List);
        member("recommend_refresh", RecommendRefreshDate);
        member("send_gift", sendGifts);
        member("gift_refresh", sendGiftRefreshDate);
        member("receive_gift", receiveGifts);
    }
};

enum class ClaimGiftState { NoGift, Success, Error };

template <std::derived_from<FriendsProfile> Profile = FriendsProfile> struct ClaimGiftResult {
    ClaimGiftState claimState = ClaimGiftState::Error;
    std::optional<FriendDataCore<Profile>> claimData; // who gave the gift, if the server says so
};

template <class Profile> struct PlainJson<ClaimGiftResult<Profile>> {
    static ClaimGiftResult<Profile> Read(const Json& answer)
    {
        const QString message = ConvertExtensions::Text(answer["message"]);
        if (message.isEmpty())
            return {};
        return { message == "success"  ? ClaimGiftState::Success
                : message == "no_gift" ? ClaimGiftState::NoGift
                                       : ClaimGiftState::Error,
            FromJson<std::optional<FriendDataCore<Profile>>>(answer["claim"]) };
    }
};

}
