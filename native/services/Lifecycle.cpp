#include "native/NativeFamily.h"
#include <QCoreApplication>

namespace {
// The game begins, rests and ends.
struct Lifecycle {
    LocalNative& phone;

    void Begin() { Create({}); }
    void Create(const QVariant&) // a phone gives the screen that the game runs in
    {
        phone.SendCallback("onInitialized", "");
        phone.SendCallback("onRemoteConfigPrepared", "");
        phone.started();
    }
    void Note() {} // a desktop has nothing to do when the game pauses or goes on
    bool IsDebugMode() { return phone.settings["debugMode"].toBool(); }
    void Quit() { QCoreApplication::quit(); }

    void AskToQuit()
    {
        const PhoneDialog dialog { "Leaving?", "1f44b", "Close Vantorel?", "Everything is saved.", "Close", "Stay" };
        if (phone.screen)
            phone.screen->Ask(dialog, [](const PhoneChoice& choice) { // the phone may have gone before its dialog
                if (choice.yes)
                    QCoreApplication::quit();
            });
        else
            Quit();
    }
};
}

static const NativeFamily<Lifecycle> lifecycleFamily {
    {
        { "onCreate", &Lifecycle::Begin },
        { "onCreate", &Lifecycle::Create },
        { "onStart", &Lifecycle::Note },
        { "onResume", &Lifecycle::Note },
        { "onPause", &Lifecycle::Note },
        { "onStop", &Lifecycle::Note },
        { "onDestroy", &Lifecycle::Note },
        { "onQuit", &Lifecycle::AskToQuit },
        { "onKill", &Lifecycle::Quit },
        { "forceQuit", &Lifecycle::Quit },
        { "isDebugMode", &Lifecycle::IsDebugMode },
    },
    { { "debugMode", false, "Does the game run as its makers' own copy?" } },
};
