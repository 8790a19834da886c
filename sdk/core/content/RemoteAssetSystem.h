// Files from the web, kept on the device as they came: the address without its scheme is the path below "RemoteAsset"
// in the data folder. Addresses come from outside, so one that leads anywhere else is refused.
#pragma once
#include <QByteArray>
#include <QString>
#include <functional>

namespace Quelto {

class RemoteAssetSystem {
public:
    static QString CachePath(const QString& uri);            // null: refused
    static QString CachePathOfName(const QString& fileName); // for a path below "RemoteAsset"; null: refused
    static bool HasCache(const QString& uri);
    static void ClearCache(const QString& uri);

    static void DownloadAsync(const QString& uri, std::function<void()> successCB, std::function<void()> failCB);
    static bool SaveToLocal(const QString& localPath, const QByteArray& bytes); // false and one log line: not written
};

}
