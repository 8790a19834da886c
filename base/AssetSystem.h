// The game's way to its content, and to what is made of a template for a while: effects of the interface. An item needs
// no template: by its key, "Blender_4", comes its picture.
#pragma once
#include "sdk/core/content/ContentCatalogSystem.h"

class AssetSystem : public Quelto::ContentCatalogSystem {
public:
    static AssetSystem& Instance();

    bool ContainsKey(const QString& key) const;
    static QString PictureOfItem(const QString& key) { return "Items[" + key + "]"; }

    // Each gives null where there is no such template.
    QQuickItem* Instantiate(const QString& prefabName, QQuickItem* parent) const;
    QQuickItem* Instantiate(
        const QString& prefabName, QQuickItem* parent, QPointF position, double rotation, double scale) const;
    QQuickItem* SpawnUI(const QString& key, QQuickItem* parent) const; // to be seen at once, whatever the template says

    // Give back what was made; null is fine.
    void DestoryGameObject(QQuickItem* item) const;
    void UnspawnUI(QQuickItem* item) const { DestoryGameObject(item); }
};
