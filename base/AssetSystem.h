// The game's way to its content, and to what is made of a template for a while: effects of the interface.
#pragma once
#include "sdk/core/ContentCatalogSystem.h"

class AssetSystem : public Quelto::ContentCatalogSystem {
public:
    static AssetSystem& Instance() { return single<AssetSystem>(); }

    // Each gives null where there is no such template.
    using ContentCatalogSystem::Instantiate;
    QQuickItem* Instantiate(
        const QString& prefabName, QQuickItem* parent, QPointF position, double rotation, double scale) const;
    QQuickItem* SpawnUI(const QString& key, QQuickItem* parent) const; // to be seen at once, whatever the template says

    // Give back what was made; null is fine.
    void DestoryGameObject(QQuickItem* item) const;
    void UnspawnUI(QQuickItem* item) const { DestoryGameObject(item); }
};
