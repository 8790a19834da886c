/*
 * Passes lookups to the catalogue and downloads to RemotePacks, and makes items from templates. It
 * keeps one thing itself, the scene loaded last, so that LoadScene() can replace it.
 */
#include "sdk/core/content/ContentCatalogSystem.h"
#include "engine/data/Catalogue.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include <numeric>

namespace Quelto {

ContentCatalogSystem& ContentCatalogSystem::Instance() { return single<ContentCatalogSystem>(); }

bool ContentCatalogSystem::ContainsKey(const QString& key) const { return catalogue().has(key); }

std::optional<Asset> ContentCatalogSystem::LoadAsset(const QString& assetName, Asset::Type type) const
{
    return Asset::Find(assetName, type);
}

QQuickItem* ContentCatalogSystem::Instantiate(const QString& prefabName, QQuickItem* parent) const
{
    auto* instance = prefabName.isEmpty() ? nullptr : catalogue().make(prefabName, parent);
    if (instance)
        instance->setObjectName(prefabName);
    return instance;
}

QQuickItem* ContentCatalogSystem::LoadScene(const QString& assetName)
{
    auto* scene = Instantiate(assetName, stage().canvas);
    // The new scene exists before the old one goes. What exchange() hands over is null on the
    // first load, or when the old scene was deleted elsewhere, as a QPointer clears itself.
    if (scene)
        destroyItem(std::exchange(m_scene, scene));
    return scene;
}

Promise<qint64> ContentCatalogSystem::GetDownloadSizeAsync(const QStringList& keys) const
{
    const Promise<qint64> sum;
    QList<Promise<qint64>> sizes;
    // The set drops repeated keys, which would otherwise be added to the sum twice: "a", "a", "b"
    // asks for two sizes.
    for (const auto& key : QSet(keys.begin(), keys.end()))
        sizes << single<RemotePacks>().MissingBytes(key);
    Promise<qint64>::All(sizes).Then(
        [sum](const QList<qint64>& all) { sum.Resolve(std::accumulate(all.begin(), all.end(), qint64(0))); },
        [sum](const Error& error) { sum.Reject(error); });
    return sum;
}

ContentDownloadPtr ContentCatalogSystem::DownloadDependenciesAsync(const QString& key) const
{
    return single<RemotePacks>().Download(key);
}

ContentDownloadPtr ContentCatalogSystem::IsAssetDownloading(const QString& key) const
{
    return single<RemotePacks>().Running(key);
}

}
