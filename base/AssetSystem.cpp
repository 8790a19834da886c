#include "base/AssetSystem.h"
#include "engine/Scene.h"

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
