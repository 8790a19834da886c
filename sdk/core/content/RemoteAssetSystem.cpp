#include "sdk/core/content/RemoteAssetSystem.h"
#include "engine/data/DataFolder.h"
#include "engine/data/Http.h"
#include <QDebug>
#include <QDir>
#include <QFile>
#include <QRegularExpression>
#include <QSaveFile>

namespace Quelto {

static bool isSafe(QStringView part)
{
    const auto isControl = [](QChar letter) { return letter.category() == QChar::Other_Control || letter == '\\'; };
    return !part.isEmpty() && part != u"." && part != u".." && std::none_of(part.begin(), part.end(), isControl);
}

QString RemoteAssetSystem::CachePathOfName(const QString& fileName)
{
    const auto parts = QStringView(fileName).split(u'/');
    const QString folder = dataFolder() + "/RemoteAsset/", path = folder + fileName;
    if (!std::all_of(parts.begin(), parts.end(), isSafe)
        || !QDir::cleanPath(path).startsWith(QDir::cleanPath(folder) + '/')) {
        qWarning() << "no place to keep" << fileName; // quoted: it may hold anything
        return {};
    }
    return path;
}

QString RemoteAssetSystem::CachePath(const QString& uri)
{
    static const QRegularExpression doubled("(?<=[^/])//+(?=[^/])"); // after a base address that ends in "/"
    if (uri.startsWith("https://") || uri.startsWith("http://"))
        return CachePathOfName(QString(uri).remove("https://").remove("http://").replace(doubled, "/"));
    qWarning() << "no web address:" << uri;
    return {};
}

bool RemoteAssetSystem::HasCache(const QString& uri)
{
    const QString path = CachePath(uri);
    return !path.isEmpty() && QFile::exists(path);
}

void RemoteAssetSystem::ClearCache(const QString& uri)
{
    if (const QString path = CachePath(uri); !path.isEmpty())
        QFile::remove(path);
}

void RemoteAssetSystem::DownloadAsync(const QString& uri, std::function<void()> successCB, std::function<void()> failCB)
{
    if (uri.isEmpty())
        return;
    const QString path = CachePath(uri);
    sendRequest({ path.isEmpty() ? QString() : uri }, nullptr, [=](const HttpAnswer& answer) {
        const bool isKept = answer.isGood() && !answer.body.isEmpty() && SaveToLocal(path, answer.body);
        if (const auto& tell = isKept ? successCB : failCB)
            tell();
    });
}

bool RemoteAssetSystem::SaveToLocal(const QString& localPath, const QByteArray& bytes)
{
    QSaveFile file(localPath); // whole or not at all: nobody would fetch a broken one again
    if (QDir().mkpath(QFileInfo(localPath).path()) && file.open(QFile::WriteOnly) && file.write(bytes) == bytes.size()
        && file.commit())
        return true;
    qWarning() << "[SaveTextureToLocal error]" << localPath << file.errorString();
    return false;
}

}
