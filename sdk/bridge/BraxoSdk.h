// The process-wide facade to the phone's services, and the values that its callers and the phone's callbacks share.
#pragma once
#include "sdk/bridge/BraxoSdkBase.h"

namespace Quelto {
class BraxoSdk {
public:
    BraxoSdk() = delete;
    static BraxoSdkBase& Instance();
    static double GetCurrentTimeInMills(); // the device's local time, for the time between two readings

    enum BannerPosition {
        POS_BANNER_LEFT_TOP = 1,
        POS_BANNER_LEFT_BOTTOM,
        POS_BANNER_MIDDLE_TOP,
        POS_BANNER_MIDDLE_BOTTOM,
        POS_BANNER_MIDDLE_MIDDLE,
        POS_BANNER_RIGHT_TOP,
        POS_BANNER_RIGHT_BOTTOM,
        POS_BANNER_LEFT_MIDDLE,
        POS_BANNER_RIGHT_MIDDLE,
    };
    enum BannerAnimation { // bits
        ANIMATE_BANNER_NONE = 0,
        ANIMATE_BANNER_TOP = 1,
        ANIMATE_BANNER_BOTTOM = 2,
        ANIMATE_BANNER_LEFT = 4,
        ANIMATE_BANNER_RIGHT = 8,
        ANIMATE_BANNER_ROTATION = 16,
    };

    // Where an ad may stand.
    static constexpr const char* M_START = "start";
    static constexpr const char* M_PAUSE = "pause";
    static constexpr const char* M_PASSLEVEL = "passlevel";
    static constexpr const char* M_PASSLEVEL_1 = "passlevel1";
    static constexpr const char* M_CUSTOM = "custom";

    enum { PAYMENT_RESULT_SUCCESS = 1, PAYMENT_RESULT_FAILS, PAYMENT_RESULT_CANCEL };

    enum ConfigKey { // for GetConfig
        CONFIG_KEY_APP_ID = 1,
        CONFIG_KEY_LEADER_BOARD_URL,
        CONFIG_KEY_API_VERSION,
        CONFIG_KEY_SCREEN_WIDTH,
        CONFIG_KEY_SCREEN_HEIGHT,
        CONFIG_KEY_LANGUAGE,
        CONFIG_KEY_COUNTRY,
        CONFIG_KEY_VERSION_CODE,
        CONFIG_KEY_VERSION_NAME,
        CONFIG_KEY_PACKAGE_NAME,
        CONFIG_KEY_UUID,
    };
    enum AdType {
        ADTYPE_OTHER = -1,
        ADTYPE_INTERTITIAL = 1,
        ADTYPE_VIDEO,
        ADTYPE_BANNER,
        ADTYPE_ICON,
        ADTYPE_NATIVE,
    };

    using FullAdType = BraxoSdkBase::FullAdType;
    enum class PaymentVerifyType { UnVerify, QueltoVerify };
    enum class PaymentResult { Success = 1, Failed, Cancel, PaymentSystemError, PaymentSystemValid };
    enum class AdEventType {
        FullAdLoadCompleted = 1,
        FullAdLoadFailed,
        RewardAdLoadFailed,
        RewardAdLoadCompleted,
        RewardAdShown,
        RewardAdShowFinished,
        RewardAdShowFailed,
        RewardAdClosed,
        RewardAdClicked,
        FullAdClosed,
        FullAdShown,
        FullAdClicked,
        BannerAdClicked,
        CrossAdClicked,
        AdLoadCompleted,
        AdLoadFailed,
        AdShown,
        AdClosed,
        AdClicked,
        IconAdClicked,
        NativeAdClicked,
    };
    enum class SnsEventType {
        LoginSuccess = 1,
        LoginFailed,
        InviteSuccess,
        InviteFailed,
        ChallengeSuccess,
        ChallengeFailed,
        LikeSuccess,
        LikeFailed,
        ShareSuccess,
        ShareFailed,
        ShareCancel,
    };
    enum class GoogleEventType {
        SilentLoginSuccess,
        SilentLoginFailed,
        LoginSuccess,
        LoginFailed,
        LogoutSuccess,
        LogoutFailed,
        UpdateLeaderBoardSuccess,
        UpdateLeaderBoardFailed,
        UpdateAchievementSuccess,
        UpdateAchievementFailed,
    };
    enum class LocalPushType { // bits
        NoCycle = 0,
        YearCycle = 4,
        MonthCycle = 8,
        DayCycle = 16,
        HourCycle = 32,
        MinuteCycle = 64,
        SecondCycle = 128,
        WeekDayCycle = 512,
        WeekDayOrDinalCycle = 1024,
    };
    enum class NetworkStatus {
        StatusUnknown = -1,
        StatusNotReachable,
        StatusReachableViaWWAN,
        StatusReachableViaWiFi,
        StatusReachable,
    };
};
}
