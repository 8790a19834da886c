// Opens the album at the page of one group.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanel_CollectCardData_Vorl : UIPanelDataBase {
    explicit UIPanel_CollectCardData_Vorl(const QString& groupName)
        : UIPanelDataBase("UIPanel_CollectCard", UIShowLayer::Popup), groupName(groupName)
    {
    }
    QString groupName;
};
