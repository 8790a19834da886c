#include "sdk/core/content/DownloadTextureManager.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/content/DownLoadTextureAssetSO.h"
#include <QDebug>

namespace Quelto {

static bool isTrusted(const QString& uri)
{
    const QString server = DownLoadTextureAssetSO::Instance().PictureServer;
    // A server on this computer may use plain http.
    return uri.startsWith("https://") || (!server.isEmpty() && uri.startsWith(server));
}

QString DownloadTextureManager::CDNPath()
{
    const QString remote = RemoteConfigSystem::Instance().GetRemoteConfig_String("cdn_path_head");
    return remote.isEmpty() ? DownLoadTextureAssetSO::Instance().PictureServer : remote;
}

void DownloadTextureManager::SetSpriteFromFileOrRemote(bool isFullPath, const QString& path, QObject* host,
    RemoteTextureSystem::FinishCB finishCB, RemoteTextureSystem::FailCB failCB)
{
    const QString uri = isFullPath ? path : CDNPath() + path;
    QString localPath; // empty: Load() fails
    if (!isFullPath && !path.isEmpty())
        localPath = RemoteAssetSystem::CachePathOfName(path); // the copy is still found when the server moves
    else if (isTrusted(path))
        localPath = RemoteAssetSystem::CachePath(path);
    else if (!path.isEmpty())
        qWarning() << "no secure address:" << path;
    RemoteTextureSystem::Load(uri, localPath, host, std::move(finishCB), std::move(failCB));
}

}
