#include "Version.h" // CMake writes it from the version in CMakeLists.txt
#include "engine/run/Clock.h"
#include "native/NativeFamily.h"
#include "native/Records.h"
#include <QGuiApplication>
#include <QScreen>
#include <QUuid>

namespace {
// What the game asks about the phone and about its own installation.
struct Device {
    LocalNative& phone;
    bool online = phone.settings["online"].toBool();
    QString uuid {}, deviceTime {}, serverTime {};

    explicit Device(LocalNative& phone) : phone(phone)
    {
        phone.settings.changed.listen(nullptr, [this] { Follow(); });
        Follow();
    }

    enum Item {
        AppId = 1,
        ApiVersion = 3,
        ScreenWidth,
        ScreenHeight,
        Language,
        Country,
        VersionCode,
        VersionName,
        PackageName,
        Uuid,
    };
    QString About(int item)
    {
        const auto screen = QGuiApplication::primaryScreen()->size();
        switch (item) {
        case AppId:
            return "vantorel";
        case ApiVersion:
        case VersionCode:
            return "1";
        case ScreenWidth:
            return QString::number(screen.width());
        case ScreenHeight:
            return QString::number(screen.height());
        case Language:
            return phone.settings["language"].toQString();
        case Country:
            return phone.settings["country"].toQString();
        case VersionName:
            return phone.settings["version"].toQString();
        case PackageName:
            return package;
        case Uuid:
            return InstallId();
        default:
            return "";
        }
    }
    QString AboutOther(const QString& name, int item) { return name == package ? About(item) : ""; }

    QString InstallId() // made once, and not by the game's chance(), whose seed could repeat it
    {
        if (!uuid.isEmpty())
            return uuid;
        Records device(phone.store, "device");
        const bool isRead = guard("the phone's id", [&] { uuid = device.Get("uuid").toQString(); });
        if (uuid.isEmpty()) {
            uuid = QUuid::createUuid().toString(QUuid::WithoutBraces);
            if (isRead) // a saved id that can't be read now stays: the next start may read it
                device.Set("uuid", uuid);
        }
        return uuid;
    }

    bool IsOnline() { return online; }
    bool HasNotch() { return false; }
    int NotchHeight() { return 0; }
    QString Appstore() { return phone.settings["appstore"].toQString(); }
    QString Encode(const QString& text) { return QString::fromLatin1(text.toUtf8().toBase64()); }

    void Follow()
    {
        if (const bool now = phone.settings["online"].toBool(); now != std::exchange(online, now))
            phone.SendCallback("onNetworkChanged", now ? "1" : "0");
        SetClock(clocks().device, "deviceClock", deviceTime);
        SetClock(clocks().server, "serverClock", serverTime);
    }
    void SetClock(WallClock& clock, const char* setting, QString& last)
    {
        const QString text = phone.settings[setting].toQString();
        if (text == std::exchange(last, text))
            return;
        const auto time = timeFrom(text);
        if (text.isEmpty())
            clock.release();
        else if (time.isValid())
            clock.set(time.toMSecsSinceEpoch());
        else
            qWarning("the setting %s is no time like 2026-03-01T10:00:00Z", setting);
    }

    static inline const QString package = "com.vantorel.game";
};
}

static const NativeFamily<Device> deviceFamily {
    {
        { "getConfig", &Device::About },
        { "getConfig", &Device::AboutOther },
        { "isNetworkConnected", &Device::IsOnline },
        { "hasNotch", &Device::HasNotch },
        { "getNotchHeight", &Device::NotchHeight },
        { "getAppstore", &Device::Appstore },
        { "encodeParams", &Device::Encode },
    },
    {
        { "version", gameVersion, "The version that the game takes for its own." },
        { "language", "en", "Of the phone." },
        { "country", "US", "Of the phone." },
        { "appstore", "", "The store that the game came from." },
        { "online", true, "Does the phone say that it has a network?" },
        { "deviceClock", "", "A time like 2026-03-01T10:00:00Z; it runs on from there. Empty: this computer's." },
        { "serverClock", "",
            "The same for the servers' clock: days, offers, golden hours. Empty: the phone's time at the start." },
    },
};
