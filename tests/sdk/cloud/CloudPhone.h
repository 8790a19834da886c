// The desktop's stand-in for a phone, with a cloud that hears everything and says nothing: the test gives its answers.
#pragma once
#include "engine/run/Clock.h"
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "tests/support/Game.h"
#include <QRegularExpression>
#include <QTemporaryDir>

struct CloudPhone : LocalNative {
    explicit CloudPhone(const QString& folder) : LocalNative(folder) { settings.Set("cloud", "silent"); }
    QVariant CallStatic(const QString& method, const QVariantList& arguments) override
    {
        QStringList texts;
        for (const QVariant& argument : arguments)
            texts << argument.toString();
        asked << method + '(' + texts.join(", ") + ')';
        if (method.endsWith("ProgressBar"))
            hasBar = method.startsWith("show");
        return answers.contains(method) ? answers[method] : LocalNative::CallStatic(method, arguments);
    }
    bool SyncSaves() override { return !isFull && LocalNative::SyncSaves(); }
    QStringList askedFor(const QString& method) // the calls of this method since askedFor() was last called
    {
        return std::exchange(asked, {}).filter(QRegularExpression("^" + method + "\\("));
    }

    QStringList asked;
    QHash<QString, QVariant> answers; // by method, in place of the stand-in's own
    bool hasBar = false;
    bool isFull = false; // the phone's disk
};

struct CloudPhoneTest : GameTest {
    CloudPhoneTest()
    {
        clocks().device.set(1'700'000'000'000);
        SetNativeSide(&phone);
        single<Quelto::BraxoSdk_Android>().CreateBridge();
        phone.callback = [this](auto& name, auto& text) { hear(name, text); };
        cloud.InitSystem();
        phone.asked.clear();
    }
    ~CloudPhoneTest() { SetNativeSide(nullptr); }

    void hear(const QString& callback, const QString& text)
    {
        Quelto::BraxoSdkListener::Instance().Receive(callback, text);
    }
    QStringList answer(const QString& callback, const QString& text) // what the game tells after this callback
    {
        hear(callback, text);
        return news(.2);
    }
    QStringList news(double seconds = 0)
    {
        run(seconds);
        return std::exchange(told, {});
    }
    // A callback that notes its name and what it hears.
    auto note(const QString& name)
    {
        return [=, this](auto&... texts) { told << QStringList({ name, texts... }).join(' '); };
    }

    QTemporaryDir folder;
    CloudPhone phone { folder.path() };
    Quelto::FirebaseSystem& cloud = Quelto::FirebaseSystem::Instance();
    QStringList told;
};
