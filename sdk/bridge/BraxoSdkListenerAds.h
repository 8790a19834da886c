// How the texts of ad and sign-in callbacks become the values of their signals.
#pragma once
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/bridge/CallbackText.h"
#include <tuple>

namespace Quelto {
// These functions serve as readers in the callback table. The order of Event must match the
// parameters of OnAdEvent, since the tuple is spread into that signal.
struct AdCallbacks {
    using Type = BraxoSdk::AdEventType;
    using Event = std::tuple<Type, int, QString, int>; // what happened, reward id, the ad's tag, BraxoSdk::AdType

    static Event Reward(const CallbackText& text);          // status|reward id|tag
    static Event Shown(const CallbackText& text);           // kind|tag
    static Event Clicked(const CallbackText& text);         // kind|tag
    static Event ClickedTagFirst(const CallbackText& text); // tag|kind
    static Event RewardTagFirst(const CallbackText& text);  // tag|reward id
    // The second field becomes the kind: "shop|2" gives (type, -1, "shop", 2), and "shop" alone
    // gives kind -1.
    template <Type type> static Event TagFirst(const CallbackText& text)
    {
        return { type, -1, Tag(text), Number(text) };
    }
    // The kind comes from the table entry; the text supplies only the tag.
    template <Type type, int kind> static Event Tagged(const CallbackText& text)
    {
        return { type, -1, Tag(text), kind };
    }

private:
    static QString Tag(const CallbackText& text) { return text.whole.isEmpty() ? "Default" : text.field(1); }
    // The second field is a reward id for RewardTagFirst but a kind for TagFirst; -1 says it is
    // absent.
    static int Number(const CallbackText& text) { return text.size() < 2 ? -1 : text.numberOrZero(2); }
    static Type ClickOn(int kind);
};

struct GoogleCallbacks {
    using Type = BraxoSdk::GoogleEventType;

    template <Type success, Type failure> static std::tuple<Type> Flag(const CallbackText& text)
    {
        return IsFailure(text.whole) ? failure : success;
    }
    // "board|0" gives (success, "board"). Without a second field it is a failure with id "-1".
    template <Type success, Type failure> static std::tuple<Type, QString> IdAndFlag(const CallbackText& text)
    {
        if (text.size() < 2)
            return { failure, "-1" };
        return { IsFailure(text.field(2)) ? failure : success, text.field(1) };
    }

private:
    // Here "1" means failure, and so does an empty flag; anything else counts as success.
    static bool IsFailure(const QString& flag) { return flag.isEmpty() || flag == "1"; }
};
}
