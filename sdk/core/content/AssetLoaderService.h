// Content that several views share: it counts who holds an asset, and what was made of it (scaled pictures, a compiled
// template) is forgotten with the last one. Views that don't care just show an address; then nothing is counted.
//
// Names are addresses or simple names. Everything is there inside the call; the promises are for callers that chain.
#pragma once
#include "engine/drawing/Picture.h"
#include "sdk/core/content/Asset.h"
#include "sdk/core/run/Promise.h"
#include <QHash>

namespace Quelto {

class AssetLoaderService {
public:
    static AssetLoaderService& Instance();
    void InitSystem(); // once, before anything is loaded

    Promise<Asset> LoadAssetAsync(const QString& assetName, Asset::Type type) const; // adds no reference

    // Adds a reference, which Release() takes back. A template counts only the instances that were made with isUseKey.
    std::optional<Asset> LoadAssetFromKey(const QString& assetName, Asset::Type type);
    Promise<Asset> LoadAssetAsyncFromKey(const QString& assetName, Asset::Type type);
    bool Release(const QString& assetName); // true: that was the last reference
    void RemoveUnUsedAsset();               // templates without an instance

    // With isUseKey the instance holds its template.
    QQuickItem* InstantiatePrefab(const QString& prefabName, QQuickItem* parent, bool isUseKey = false);
    Promise<QQuickItem*> InstantiatePrefabAsync(const QString& prefabName, QQuickItem* parent, bool isUseKey = false);

    // The item holds this picture until it gets another or goes.
    Promise<Asset> ApplySpriteAsync(Picture* image, const QString& spriteName);

private:
    QHash<QString, int> m_references; // by full address
};

}
