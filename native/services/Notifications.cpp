#include "engine/run/Clock.h"
#include "engine/run/Loop.h"
#include "native/NativeFamily.h"
#include "native/Outcome.h"
#include "native/Records.h"

namespace {
// Short messages that the phone shows at a set time.
struct Notifications {
    LocalNative& phone;
    Records waiting { phone.store, "notifications" }; // by key
    Records device { phone.store, "device" };

    explicit Notifications(LocalNative& phone) : phone(phone)
    {
        loop().startSteps(&phone.host, [this]() -> Steps {
            // The first round shows nothing: a phone would have shown what was due while the game was closed.
            for (bool isNews = false;; isNews = true) {
                co_await WaitSeconds { 1, true };
                ShowDue(isNews);
            }
        });
    }

    void Push(const QString& key, const QString& title, const QString& text, int seconds, int interval, bool,
        const QString&, const QString& userInfo)
    {
        waiting.Set(key,
            Json::Object { { "title", title }, { "text", text }, { "at", clocks().device.now() + seconds * 1000ll },
                { "interval", interval }, { "userInfo", userInfo } });
    }
    void Cancel(const QString& key) { waiting.Remove(key); }

    void ShowDue(bool isNews)
    {
        for (const auto& key : waiting.Keys())
            if (!guard("a notification", [&] { ShowIfDue(key, isNews); }))
                waiting.Remove(key); // a damaged one would fail again every second
    }
    void ShowIfDue(const QString& key, bool isNews)
    {
        const qint64 now = clocks().device.now();
        const Json one = waiting.Get(key);
        const qint64 at = one["at"].toInt(), interval = one["interval"].toInt() * 1000;
        if (at > now)
            return;
        if (interval > 0) // the next one lies ahead, however long the computer was off
            waiting.Set(key, With(one, "at", now + interval - (now - at) % interval));
        else
            waiting.Remove(key);
        phone.Report("notification", one["title"]);
        if (isNews && phone.screen && IsAllowed())
            phone.screen->Say(one["title"].toQString() + "\n" + one["text"].toQString());
    }

    QString List() // for tests
    {
        Json all = Json::Object();
        for (const auto& key : waiting.Keys())
            all.set(key.toStdString(), waiting.Get(key));
        return QString::fromStdString(all.write());
    }

    bool IsAllowed() { return device.Get("notifications").toBool(true); } // until the player says no
    void AskLeave()
    {
        const PhoneDialog dialog { "News", "1f514", "May Vantorel send you news?",
            "A short word when your energy is back or a present waits.", "Yes", "Not now" };
        Decide(phone, "notifications", dialog,
            [this](Outcome outcome, const PhoneChoice&) { device.Set("notifications", outcome == Outcome::Succeed); });
    }
    QString PushToken() { return ""; } // no server sends notifications
};
}

static const NativeFamily<Notifications> notificationsFamily {
    {
        { "pushLocalMessage", &Notifications::Push },
        { "cancelLocalMessage", &Notifications::Cancel },
        { "requestPostNotificationPermission", &Notifications::AskLeave },
        { "isPostNotificationPermissionGranted", &Notifications::IsAllowed },
        { "getPushToken", &Notifications::PushToken },
        { "waitingNotifications", &Notifications::List },
    },
    { { "notifications", "ask", "May the game send any? ask, succeed or cancel." } },
};
