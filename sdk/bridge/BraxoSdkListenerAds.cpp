/*
 * Turns the texts of ad callbacks into the four values of OnAdEvent. Some texts begin with a
 * status or kind, others with the ad's tag, but clicks of both sorts get their event from ClickOn.
 * Texts that are too short get fixed fallback values, and the event is still told.
 */
#include "sdk/bridge/BraxoSdkListenerAds.h"

namespace Quelto {
AdCallbacks::Event AdCallbacks::Reward(const CallbackText& text)
{
    if (text.size() < 2)
        return { Type::RewardAdShowFailed, -1, "Default", BraxoSdk::ADTYPE_VIDEO };
    // Status 0 means earned: "0|7|shop" gives (RewardAdShowFinished, 7, "shop"), while "1|7" gives
    // RewardAdShowFailed with tag "Default".
    const bool earned = text.number(1) == 0;
    const int rewardId = text.number(2);
    if (text.size() > 3)
        text.number(4); // not used, but if this is no number, the text is damaged
    return { earned ? Type::RewardAdShowFinished : Type::RewardAdShowFailed, rewardId,
        text.size() > 2 ? text.field(3) : "Default", BraxoSdk::ADTYPE_VIDEO };
}

AdCallbacks::Event AdCallbacks::Shown(const CallbackText& text)
{
    if (text.size() < 2)
        return { Type::FullAdShown, -1, "Default", BraxoSdk::ADTYPE_INTERTITIAL };
    const int kind = text.numberOrZero(1);
    // Other kinds become AdShown, and the kind itself is still passed on.
    const Type type = kind == BraxoSdk::ADTYPE_INTERTITIAL ? Type::FullAdShown
        : kind == BraxoSdk::ADTYPE_VIDEO                   ? Type::RewardAdShown
                                                           : Type::AdShown;
    return { type, -1, text.field(2), kind };
}

AdCallbacks::Type AdCallbacks::ClickOn(int kind)
{
    switch (kind) {
    case BraxoSdk::ADTYPE_VIDEO:
        return Type::RewardAdClicked;
    case BraxoSdk::ADTYPE_BANNER:
        return Type::BannerAdClicked;
    case BraxoSdk::ADTYPE_ICON:
        return Type::IconAdClicked;
    case BraxoSdk::ADTYPE_NATIVE:
        return Type::NativeAdClicked;
    // Interstitials end up here, and so do kinds that have no click event of their own.
    default:
        return Type::FullAdClicked;
    }
}

AdCallbacks::Event AdCallbacks::Clicked(const CallbackText& text)
{
    if (text.size() < 2)
        return { Type::FullAdClicked, -1, "Default", BraxoSdk::ADTYPE_INTERTITIAL };
    const int kind = text.numberOrZero(1);
    return { ClickOn(kind), -1, text.field(2), kind };
}

AdCallbacks::Event AdCallbacks::ClickedTagFirst(const CallbackText& text)
{
    // A click without a kind counts as one on an interstitial, not as the -1 that Number would
    // give.
    const int kind = text.size() < 2 ? int(BraxoSdk::ADTYPE_INTERTITIAL) : text.numberOrZero(2);
    return { ClickOn(kind), -1, Tag(text), kind };
}

AdCallbacks::Event AdCallbacks::RewardTagFirst(const CallbackText& text)
{
    qDebug("adReward : %s", qPrintable(text.whole));
    return { Type::RewardAdShowFinished, Number(text), Tag(text), BraxoSdk::ADTYPE_VIDEO };
}
}
