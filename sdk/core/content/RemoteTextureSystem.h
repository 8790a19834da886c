// Pictures from the web. Each is downloaded once and shown from the device's own copy after that.
//
//   RemoteTextureSystem::LoadTextureAsync(url, this, [this](const RemotePicture& banner) {
//       image->setSource(banner.address);
//   });
//
// Answers come with a later frame, and not at all once their host is gone; the download goes on then and is kept.
#pragma once
#include "sdk/core/content/RemoteAssetSystem.h"
#include <QObject>
#include <QSize>

namespace Quelto {

struct RemotePicture {
    QString address; // the source for an item that shows pictures
    QSize size;      // the picture's own, in pixels
};

class RemoteTextureSystem {
public:
    using FinishCB = std::function<void(const RemotePicture&)>;
    using FailCB = std::function<void()>;

    static void LoadTextureAsync(const QString& uri, QObject* host, FinishCB finishCB, FailCB failCB = {});
    static void DownloadTextureAsync(
        const QString& uri, FailCB successCB = {}, FailCB failCB = {}); // only downloads, even a picture that is there
    static bool HasTextureCache(const QString& uri) { return RemoteAssetSystem::HasCache(uri); }
    static void ClearTextureCache(const QString& uri);

    // Reads the picture from `localPath`, or downloads it from `uri` to there. Fails without a path.
    static void Load(const QString& uri, const QString& localPath, QObject* host, FinishCB finishCB, FailCB failCB);
};

}
