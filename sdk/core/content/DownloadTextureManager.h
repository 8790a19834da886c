// Shows the pictures that DownLoadTextureAssetSO lists, from the device's own copy or the picture server.
#pragma once
#include "sdk/core/content/RemoteTextureSystem.h"

namespace Quelto {

class DownloadTextureManager {
public:
    static QString CDNPath(); // the beginning of addresses for paths without a server

    // A full path is an https address, or one of our own picture server. Always ends in one of the callbacks, unless
    // the host goes first.
    static void SetSpriteFromFileOrRemote(bool isFullPath, const QString& path, QObject* host,
        RemoteTextureSystem::FinishCB finishCB, RemoteTextureSystem::FailCB failCB = {});
};

}
