// Asks to see an outfit worn: "Rozez_1".
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_DressNpcPreview : UIPanelDataBase {
    explicit UIPanelData_DressNpcPreview(const QString& id)
        : UIPanelDataBase("UIPanel_DressNpcPreview", UIShowLayer::Popup), PreviewID(id)
    {
    }
    QString PreviewID;
};
