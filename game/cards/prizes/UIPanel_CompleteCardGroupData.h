// Celebrates a complete page of the album, and pays its prize.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanel_CompleteCardGroupData : UIPanelDataBase {
    explicit UIPanel_CompleteCardGroupData(const QString& groupName)
        : UIPanelDataBase("UIPanel_CompleteCardGroup", UIShowLayer::Popup), groupName(groupName)
    {
    }
    QString groupName;
};
