#include "native/services/RemoteValues.h"
#include "engine/data/Catalogue.h"
#include "native/NativeFamily.h"
#include <QFileInfo>

Json remoteValues()
{
    Json all = Json::Object();
    for (const QString& file : catalogue().addresses("remote")) {
        Json::Fault fault;
        all.set(QFileInfo(file).completeBaseName().toStdString(), Json::parse(catalogue().read(file), &fault, true));
        if (!fault.what.empty())
            qWarning("%s is not used: %s", qPrintable(file), fault.what.c_str());
    }
    return all;
}

namespace {
// Values that the makers of a game change from afar.
struct RemoteValues {
    LocalNative& phone;
    Json last = phone.settings["remoteConfig"];

    explicit RemoteValues(LocalNative& phone) : phone(phone)
    {
        phone.settings.changed.listen(nullptr, [this] {
            const Json& now = this->phone.settings["remoteConfig"];
            if (!(std::exchange(last, now) == now))
                this->phone.SendCallback("onRemoteConfigPrepared", "");
        });
    }

    const Json& Find(const QString& key) { return phone.settings["remoteConfig"][key.toStdString()]; }
    QString Text(const QString& key)
    {
        const Json& value = Find(key);
        if (value.isNull())
            return "";
        return value.isText() ? value.toQString() : QString::fromStdString(value.write());
    }
    qint64 Long(const QString& key)
    {
        const Json& value = Find(key);
        return value.isText() ? value.toQString().toLongLong() : value.toInt(value.toBool());
    }
    int Int(const QString& key) { return int(std::clamp<qint64>(Long(key), INT_MIN, INT_MAX)); }
    double Double(const QString& key)
    {
        const Json& value = Find(key);
        return value.isText() ? value.toQString().toDouble() : value.toDouble();
    }
    bool Boolean(const QString& key)
    {
        const Json& value = Find(key);
        return value.isText() ? value.toQString().compare("true", Qt::CaseInsensitive) == 0 : value.toBool(Long(key));
    }
    QString Segment() { return phone.settings["segment"].toQString(); }
};
}

static const NativeFamily<RemoteValues> remoteValuesFamily {
    {
        { "getRemoteConfigString", &RemoteValues::Text },
        { "getRemoteConfigInt", &RemoteValues::Int },
        { "getRemoteConfigLong", &RemoteValues::Long },
        { "getRemoteConfigDouble", &RemoteValues::Double },
        { "getRemoteConfigBoolean", &RemoteValues::Boolean },
        { "getProductSegment", &RemoteValues::Segment },
    },
    {
        { "remoteConfig", {}, "What the game's makers set from afar: see content/remote. The game hears of a change.",
            remoteValues },
        { "segment", "default", "The group of players that this one belongs to." },
    },
};
