/*
 * Counts in m_references who holds an asset, by its full address, and drops what was made of it
 * when the count runs out. LoadAssetFromKey(), InstantiatePrefab() with isUseKey and
 * ApplySpriteAsync() add references; the latter two also leave the address with the item's
 * SelfReleaseInstance as its release key. Release() takes one reference back. The async methods do
 * their work inside the call and wrap the outcome in a settled promise.
 */
#include "sdk/core/content/AssetLoaderService.h"
#include "engine/data/Catalogue.h"
#include "engine/scene/Stage.h"
#include "sdk/core/content/ContentCatalogSystem.h"
#include "sdk/core/content/SelfReleaseInstance.h"

namespace Quelto {

AssetLoaderService& AssetLoaderService::Instance() { return single<AssetLoaderService>(); }

void AssetLoaderService::InitSystem() { single<RemotePacks>().OpenDownloaded(); }

static Promise<Asset> settled(const std::optional<Asset>& asset)
{
    return asset ? Promise<Asset>::Resolved(*asset)
                 : Promise<Asset>::Rejected(Error("LoadFromResource sprite not existed!"));
}

Promise<Asset> AssetLoaderService::LoadAssetAsync(const QString& assetName, Asset::Type type) const
{
    return settled(Asset::Find(assetName, type));
}

std::optional<Asset> AssetLoaderService::LoadAssetFromKey(const QString& assetName, Asset::Type type)
{
    const auto asset = Asset::Find(assetName, type);
    // Adds 1, but 0 for a template. The entry is made even so, and a template that never gets an
    // instance is found by RemoveUnUsedAsset() through its 0.
    if (asset)
        m_references[asset->address] += asset->type != Asset::Prefab;
    return asset;
}

Promise<Asset> AssetLoaderService::LoadAssetAsyncFromKey(const QString& assetName, Asset::Type type)
{
    return settled(LoadAssetFromKey(assetName, type));
}

bool AssetLoaderService::Release(const QString& assetName)
{
    auto held = m_references.find(assetName);
    // The counts go by full address, so a simple name has to be turned into its address before it
    // can be found.
    if (held == m_references.end() && catalogue().has(assetName))
        held = m_references.find(Asset::Find(assetName)->address);
    // A count of 2 falls to 1 and the asset stays. A count of 1, or the 0 of a template without an
    // instance, ends at 0 or below and the entry goes.
    if (held == m_references.end() || --*held > 0)
        return false;
    // A copy, since erase() destroys the key that held refers to.
    const QString address = held.key();
    m_references.erase(held);
    catalogue().forget(address);
    forgetLooks(address);
    return true;
}

void AssetLoaderService::RemoveUnUsedAsset()
{
    // keys(0) is a list of its own, so Release() may erase entries while the loop runs.
    for (const auto& address : m_references.keys(0))
        Release(address);
    stage().templates.trimComponentCache();
}

QQuickItem* AssetLoaderService::InstantiatePrefab(const QString& prefabName, QQuickItem* parent, bool isUseKey)
{
    auto* instance = ContentCatalogSystem::Instance().Instantiate(prefabName, parent);
    if (instance && isUseKey) {
        // Count and release key must use the same full address, or the instance's reference
        // couldn't be matched when it is given back.
        const QString address = catalogue().find(prefabName);
        ++m_references[address];
        SelfReleaseInstance::Of(instance).SetReleaseKey(address);
    }
    return instance;
}

Promise<QQuickItem*> AssetLoaderService::InstantiatePrefabAsync(
    const QString& prefabName, QQuickItem* parent, bool isUseKey)
{
    if (auto* instance = InstantiatePrefab(prefabName, parent, isUseKey))
        return Promise<QQuickItem*>::Resolved(instance);
    // The text tells three cases apart: no name, a name in the catalogue that gave no instance,
    // and an unknown name.
    return Promise<QQuickItem*>::Rejected(Error(prefabName.isEmpty() ? "InstantiateAsync prefabName Empty!"
            : catalogue().has(prefabName) ? "InstantiateAsync prefab Find not!prefabName:" + prefabName
                                          : "InstantiatePrefab prefab not existed!"));
}

Promise<Asset> AssetLoaderService::ApplySpriteAsync(Picture* image, const QString& spriteName)
{
    // This adds the reference that the release key below stands for. Without such a sprite the
    // item is left untouched and goes on showing its old picture.
    const auto sprite = LoadAssetFromKey(spriteName, Asset::Sprite);
    if (!sprite)
        return Promise<Asset>::Rejected(Error("ApplySpriteAsync: no picture in the catalogue is named " + spriteName));
    SelfReleaseInstance::Of(image).SetReleaseKey(sprite->address);
    image->setSource(sprite->address);
    return Promise<Asset>::Resolved(*sprite);
}

}
