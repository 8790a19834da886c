// Content that players download after they have installed the game. What a server would offer lies in a folder: the
// pack NAME.rcc there is what the key NAME needs. A downloaded one is opened at once, and at every start after that.
#pragma once
#include "engine/run/Steps.h"
#include "sdk/core/run/Promise.h"
#include <QFileInfo>
#include <QHash>

namespace Quelto {

struct ContentDownload {
    Promise<> done;
    qint64 total = 0;    // bytes
    double progress = 0; // up to 1
};
using ContentDownloadPtr = std::shared_ptr<ContentDownload>;

class RemotePacks {
public:
    RemotePacks();
    QString server; // the folder with the packs on offer: "remote" beside the program

    void OpenDownloaded();
    Promise<qint64> MissingBytes(const QString& key) const;
    ContentDownloadPtr Download(const QString& key); // joins a download of this key that is under way
    ContentDownloadPtr Running(const QString& key) const { return m_running.value(key); } // null: none is running

private:
    std::optional<QFileInfo> missing(const QString& key) const;
    Steps copy(QFileInfo offer, ContentDownloadPtr download);

    QHash<QString, ContentDownloadPtr> m_running;
};

}
