// The game's way to its content, and to objects that are made from a template and destroyed again, such as effects. An
// item needs no template: its key, "Blender_4", gives its picture.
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
    QQuickItem* SpawnUI(const QString& key, QQuickItem* parent) const; // visible at once, whatever the template says

    // These two destroy what was made; null is fine.
    void DestoryGameObject(QQuickItem* item) const;
    void UnspawnUI(QQuickItem* item) const { DestoryGameObject(item); }
};
