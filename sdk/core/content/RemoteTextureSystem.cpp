#include "sdk/core/content/RemoteTextureSystem.h"
#include "engine/data/Http.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Bond.h"
#include <QBuffer>
#include <QDebug>
#include <QFile>
#include <QImageReader>

namespace Quelto {

static constexpr QSize placeholder(8, 8); // what a picture server sends for a picture that it lacks

static QSize sizeOfDownload(const QByteArray& file) // empty: no picture
{
    const QSize size = QImage::fromData(file).size();
    return size == placeholder ? QSize() : size;
}

static QSize sizeOfKept(QByteArray file) // the header is enough: the whole file was read when it came
{
    QBuffer buffer(&file);
    return QImageReader(&buffer).size();
}

static QByteArray read(const QString& localPath)
{
    QFile file(localPath);
    return !localPath.isEmpty() && file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

static void download(const QString& uri, const QString& localPath, RemoteTextureSystem::FailCB failCB,
    std::function<void(const QByteArray&, QSize)> successCB)
{
    sendRequest({ localPath.isEmpty() ? QString() : uri }, nullptr, [=](const HttpAnswer& answer) {
        const QSize size = answer.isGood() ? sizeOfDownload(answer.body) : QSize();
        if (size.isEmpty()) {
            if (!localPath.isEmpty()) // an empty path was logged already
                qWarning() << "no picture from" << uri << answer.status << answer.fault;
            return failCB ? failCB() : void();
        }
        RemoteAssetSystem::SaveToLocal(localPath, answer.body);
        successCB(answer.body, size);
    });
}

void RemoteTextureSystem::Load(
    const QString& uri, const QString& localPath, QObject* host, FinishCB finishCB, FailCB failCB)
{
    const auto show = [=, bond = Bond(host)](const QByteArray& file, QSize size) {
        if (bond.isBroken())
            return;
        addPicture(uri, file);
        if (finishCB)
            finishCB({ uri, size });
    };
    const auto fail = [=, bond = Bond(host)] {
        if (failCB && !bond.isBroken())
            failCB();
    };
    const QByteArray kept = read(localPath);
    const QSize size = sizeOfKept(kept);
    if (size.isEmpty())
        download(uri, localPath, fail, show);
    else
        loop().after(0, host, [=] { show(kept, size); });
}

void RemoteTextureSystem::LoadTextureAsync(const QString& uri, QObject* host, FinishCB finishCB, FailCB failCB)
{
    if (!uri.isEmpty())
        Load(uri, RemoteAssetSystem::CachePath(uri), host, std::move(finishCB), std::move(failCB));
}

void RemoteTextureSystem::DownloadTextureAsync(const QString& uri, FailCB successCB, FailCB failCB)
{
    if (!uri.isEmpty())
        download(uri, RemoteAssetSystem::CachePath(uri), failCB, [=](const QByteArray&, QSize) {
            if (const auto& tell = HasTextureCache(uri) ? successCB : failCB) // the disk may be full
                tell();
        });
}

void RemoteTextureSystem::ClearTextureCache(const QString& uri)
{
    RemoteAssetSystem::ClearCache(uri);
    forgetPicture(uri);
}

}
