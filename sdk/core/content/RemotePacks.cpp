#include "sdk/core/content/RemotePacks.h"
#include "engine/data/Catalogue.h"
#include "engine/data/DataFolder.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "sdk/core/config/ServedContent.h"
#include <QCoreApplication>
#include <QDateTime>
#include <QDir>
#include <QSaveFile>

namespace Quelto {

static QFileInfoList packsIn(const QString& folder)
{
    return QDir(folder).entryInfoList({ "*.rcc" }, QDir::Files | QDir::System);
}

static QDir downloaded() { return dataFolder() + "/packs"; }

RemotePacks::RemotePacks() : server(QCoreApplication::applicationDirPath() + "/remote") {}

// The pack that is offered for this key and not there yet. A key is compared with file names and never becomes one.
std::optional<QFileInfo> RemotePacks::missing(const QString& key) const
{
    for (const auto& offer : packsIn(server)) {
        const QFileInfo here(downloaded().filePath(offer.fileName()));
        const bool isCurrent
            = here.exists() && here.size() == offer.size() && here.lastModified() >= offer.lastModified();
        if (offer.completeBaseName() == key && !isCurrent)
            return offer;
    }
    return {};
}

void RemotePacks::OpenDownloaded()
{
    if (ServedContent::Instance().IsLeftOut())
        return;
    for (const auto& pack : packsIn(downloaded().path()))
        if (!catalogue().open(pack.filePath()))
            QFile::remove(pack.filePath()); // a pack that can't be opened will be downloaded again
}

Promise<qint64> RemotePacks::MissingBytes(const QString& key) const
{
    const auto offer = missing(key);
    if (offer && !offer->isReadable())
        return Promise<qint64>::Rejected(Error("The pack " + key + " is out of reach."));
    return Promise<qint64>::Resolved(offer ? offer->size() : 0);
}

ContentDownloadPtr RemotePacks::Download(const QString& key)
{
    if (const auto running = Running(key))
        return running;
    const auto download = std::make_shared<ContentDownload>();
    if (const auto offer = missing(key)) {
        m_running[key] = download;
        download->total = offer->size();
        loop().startSteps(nullptr, [this, offer = *offer, download] { return copy(offer, download); });
    } else {
        download->progress = 1;
        download->done.Resolve();
    }
    return download;
}

Steps RemotePacks::copy(QFileInfo offer, ContentDownloadPtr download)
{
    constexpr qint64 bytesPerFrame = 1 << 20;
    const QDir folder = downloaded();
    const QString pack = folder.filePath(offer.fileName());
    QFile from(offer.filePath());
    QSaveFile to(pack);
    co_await WaitFrame {};
    bool isGood = folder.mkpath(".") && from.open(QFile::ReadOnly) && to.open(QFile::WriteOnly);
    while (isGood && !from.atEnd()) {
        const QByteArray part = from.read(bytesPerFrame);
        isGood = !part.isEmpty() && to.write(part) == part.size();
        download->progress = double(from.pos()) / from.size();
        co_await WaitFrame {};
    }
    isGood = isGood && to.commit();
    if (isGood && !catalogue().open(pack)) {
        QFile::remove(pack);
        isGood = false;
    }
    forgetLooks();                              // pictures that were missing may be there now
    m_running.remove(offer.completeBaseName()); // before callers hear of the end, and may try again
    if (isGood)
        download->done.Resolve();
    else
        download->done.Reject(Error("The pack " + offer.completeBaseName() + " could not be downloaded."));
}

}
