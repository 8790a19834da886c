#include "base/AssetSystem.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Scene.h"

AssetSystem& AssetSystem::Instance() { return single<AssetSystem>(); }

bool AssetSystem::ContainsKey(const QString& key) const
{
    return ContentCatalogSystem::ContainsKey(PictureOfItem(key)) || ContentCatalogSystem::ContainsKey(key);
}

QQuickItem* AssetSystem::Instantiate(const QString& prefabName, QQuickItem* parent) const
{
    const bool isSprite = prefabName.endsWith(']'); // a picture from an atlas, such as "Items[Blender_4]"
    const QString source = isSprite ? prefabName : PictureOfItem(prefabName);
    if (!ContentCatalogSystem::ContainsKey(source))
        return ContentCatalogSystem::Instantiate(prefabName, parent);
    auto* picture = qobject_cast<Picture*>(ContentCatalogSystem::Instantiate("ItemPicture", parent));
    picture->setObjectName(prefabName);
    picture->setSource(source);
    return picture;
}

QQuickItem* AssetSystem::Instantiate(
    const QString& prefabName, QQuickItem* parent, QPointF position, double rotation, double scale) const
{
    auto* item = Instantiate(prefabName, parent);
    if (item) {
        item->setPosition(position);
        item->setRotation(rotation);
        item->setScale(scale);
    }
    return item;
}

QQuickItem* AssetSystem::SpawnUI(const QString& key, QQuickItem* parent) const
{
    auto* item = Instantiate(key, parent);
    if (item)
        item->setVisible(true);
    return item;
}

void AssetSystem::DestoryGameObject(QQuickItem* item) const { destroyItem(item); }
