// Opens one volume of the collection book.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_Collection : UIPanelDataBase {
    explicit UIPanelData_Collection(const QString& group)
        : UIPanelDataBase("UIPanel_Collection", UIShowLayer::Popup), group(group)
    {
    }
    QString group; // "1_3"
};
