// Friends help with orders: a player asks, a friend gives, the player takes. No feature uses it yet.
// The server is that of FriendsSystem.
#pragma once
#include "sdk/cloud/social/FriendsData.h"
#include "sdk/cloud/social/SocialClient.h"

namespace Quelto {

// Describes the server calls by which players ask for help with an order, give it and take it.
// FriendsHelpSystem holds one constant call object for each cloud function, with the type of its
// parameters, the type of its answer and the key that goes with that answer. The Params structs
// are what is sent, and HelpOrder is what comes back, in lists by a text key; Members ties their
// fields to JSON names.
struct HelpOrder {
    QString request_uid, help_uid; // who asks, who helped: empty until somebody does
    // Plain profiles, without what a game adds in a type of its own derived from FriendsProfile.
    FriendsProfile request_profile, help_profile;
    QString order_id;
    QMap<QString, Json> orderInfo; // whatever the game wants to show of the order
    QDateTime requestDate, helpDate;
    bool handleHelp = false;

    bool HasHelp() const { return !help_uid.isEmpty(); }
    void Members(auto& member)
    {
        // These names are those of the JSON and partly differ from the fields: orderInfo is order,
        // and handleHelp is handle. A field can be renamed freely, but a name here has to stay
        // what the server uses.
        member("request_uid", request_uid);
        member("request_profile", request_profile);
        member("help_uid", help_uid);
        member("help_profile", help_profile);
        member("order_id", order_id);
        member("order", orderInfo);
        member("request_date", requestDate);
        member("help_date", helpDate);
        member("handle", handleHelp);
    }
};

struct Params_RequestOrder {
    QString order_id;
    QMap<QString, Json> orderInfo;
    void Members(auto& member)
    {
        member("order_id", order_id);
        member("order", orderInfo);
    }
};
struct Params_CancelRequest {
    // No list and an empty list are two different values: leave this unset, not empty, to send
    // null.
    std::optional<QList<QString>> order_id_list;
    void Members(auto& member) { member("order_id_list", ToJson(order_id_list)); } // without a list, null is sent
};
struct Params_HelpOrder {
    // Somebody else's order takes both: the friend and which order. The calls about the player's
    // own orders name them by order id alone.
    QString friend_uid, order_id;
    void Members(auto& member)
    {
        member("friend_uid", friend_uid);
        member("order_id", order_id);
    }
};
struct Params_HandleHelp {
    QString order_id;
    void Members(auto& member) { member("order_id", order_id); }
};

class FriendsHelpSystem : public SocialClient {
    using Orders = QMap<QString, QList<HelpOrder>>;
    using Players = QList<FriendDataCore<>>;
    static constexpr AnswerFaults faults { "parse_json_error2", "parse_json_error3", AnswerFaults::OfRefusals };

public:
    static constexpr auto CloudFunctionKey_GetAllOrder = "friends-get_all_order";
    static constexpr auto CloudFunctionKey_Request = "friends-request_order";
    static constexpr auto CloudFunctionKey_CancelRequest = "friends-cancel_request";
    static constexpr auto CloudFunctionKey_HelpOrder = "friends-help_order";
    static constexpr auto CloudFunctionKey_HandleHelp = "friends-handle_help";
    static constexpr auto CloudFunctionKey_GetAllLike = "friends-get_all_like";
    static constexpr auto CloudFunctionKey_GetAllHelp = "friends-get_all_help";

    // Notices for whoever shows the orders: SnapMessageSystem::AddListener.
    static constexpr auto SnapMessage_Friend_Order_Change = "friend_order_change";
    static constexpr auto SnapMessage_Friend_Order_Help = "friend_order_help";

    static FriendsHelpSystem& Instance() { return single<FriendsHelpSystem>(); }

    // The calls about orders share one answer type, so a change gives back lists in the same form
    // as GetAllOrderRequestAsync.
    const SocialCall<NoParams, Orders> GetAllOrderRequestAsync { CloudFunctionKey_GetAllOrder, { "orders" }, faults };
    const SocialCall<Params_RequestOrder, Orders> RequestOrderAsync { CloudFunctionKey_Request, { "orders" }, faults };
    const SocialCall<Params_CancelRequest, Orders> CancelRequestOrderAsync { CloudFunctionKey_CancelRequest,
        { "orders" }, faults };
    const SocialCall<Params_HelpOrder, Orders> HelpOrderAsync { CloudFunctionKey_HelpOrder, { "orders" }, faults };
    const SocialCall<Params_HandleHelp, Orders> HandleHelpOrderAsync { CloudFunctionKey_HandleHelp, { "orders" },
        faults };
    const SocialCall<NoParams, Players> GetAllLikeAsync { CloudFunctionKey_GetAllLike, { "like" }, faults };
    const SocialCall<NoParams, Players> GetAllHelpAsync { CloudFunctionKey_GetAllHelp, { "help" }, faults };
};

}
