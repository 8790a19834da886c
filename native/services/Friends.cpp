#include "native/NativeFamily.h"
#include "native/Outcome.h"
#include "native/Records.h"

namespace {
// The player's account in a social network.
struct Friends {
    LocalNative& phone;
    Records device { phone.store, "device" };

    bool IsIn() { return device.Get("friends").isText(); }
    QString Me() // {"name": …}; empty: not signed in
    {
        return IsIn() ? QString::fromStdString(Json(Json::Object { { "name", device.Get("friends") } }).write()) : "";
    }
    void LogOut() { device.Remove("friends"); }
    void LogIn()
    {
        const PhoneDialog dialog { "Sign in", "1f465", "Play with friends", "The name that they know you by.",
            "Sign in", "Cancel" };
        DecideSignIn(phone, dialog, [this](Outcome outcome, const PhoneChoice& choice) {
            const bool done = outcome == Outcome::Succeed && device.Set("friends", choice.name);
            phone.SendCallback("onReceiveLoginResult", done ? "0" : "1");
        });
    }
    void Ask(const QString& heading, const char* callback, const char* done, const char* refused)
    {
        const PhoneDialog dialog { "Friends", "1f465", heading, "", "Yes", "No" };
        Decide(phone, "share", dialog, [=, this](Outcome outcome, const PhoneChoice&) {
            phone.SendCallback(callback, outcome == Outcome::Succeed ? done : refused);
        });
    }
    void Invite() { Ask("Invite your friends?", "onReceiveInviteResult", "0", "1"); }
    void Like() { Ask("Do you like Vantorel?", "onReceiveLikeResult", "0", "1"); }
    void Challenge(const QString& title, const QString&) { Ask(title, "onReceiveChallengeResult", "1", "0"); }
};
}

static const NativeFamily<Friends> friendsFamily { {
    { "isLogin", &Friends::IsIn },
    { "login", &Friends::LogIn },
    { "logout", &Friends::LogOut },
    { "logoutFacebook", &Friends::LogOut },
    { "me", &Friends::Me },
    { "getFacebookUserInfo", &Friends::Me },
    { "invite", &Friends::Invite },
    { "like", &Friends::Like },
    { "challenge", &Friends::Challenge },
} };
