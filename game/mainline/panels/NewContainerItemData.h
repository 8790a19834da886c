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
    QStringList next; // found just after it: they follow by a tap, and the panel stays
};
