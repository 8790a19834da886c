// The way to all content, by address or simple name: "pictures/1fa99.webp", "1fa99", "Items[Blender_4]",
// "UIPanel_Shop". What is in an open pack is there inside the call. Only what must be downloaded takes time.
#pragma once
#include "engine/wiring/Single.h"
#include "sdk/core/content/Asset.h"
#include "sdk/core/content/RemotePacks.h"
#include <QPointer>
#include <QQuickItem>

namespace Quelto {

class ContentCatalogSystem {
public:
    static ContentCatalogSystem& Instance();

    bool ContainsKey(const QString& key) const;
    std::optional<Asset> LoadAsset(const QString& assetName, Asset::Type type = Asset::Any) const;
    QQuickItem* Instantiate(const QString& prefabName, QQuickItem* parent) const; // named like its template, or null

    // Loads a template that has the canvas for itself, in place of the scene that was loaded before. Null: there is no
    // such template, and the old scene stays.
    QQuickItem* LoadScene(const QString& assetName);

    Promise<qint64> GetDownloadSizeAsync(const QStringList& keys) const; // bytes; 0: everything is there
    ContentDownloadPtr DownloadDependenciesAsync(const QString& key) const;
    ContentDownloadPtr IsAssetDownloading(const QString& key) const; // null: no download of `key` is running

private:
    QPointer<QQuickItem> m_scene;
};

}
