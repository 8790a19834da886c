// Celebrates an item that the player has found for the first time.
#pragma once
#include "ui/panels/UIPanelDataBase.h"
#include <QStringList>

struct NewContainerItemData : UIPanelDataBase {
    explicit NewContainerItemData(const QString& prefabName)
        : UIPanelDataBase("UIPanel_NewItemDiscovered", UIShowLayer::Top), prefabName(prefabName)
    {
    }
    QString prefabName;
    QStringList next; // further finds: a tap shows the next one in the same panel
};
