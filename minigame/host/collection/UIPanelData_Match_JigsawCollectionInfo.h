// The pictures of a group, one after the other, with their stories.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_Match_JigsawCollectionInfo : UIPanelDataBase {
    UIPanelData_Match_JigsawCollectionInfo(const QString& group, int index)
        : UIPanelDataBase("UIPanel_Match_JigsawCollectionInfo", UIShowLayer::Popup), group(group), index(index)
    {
    }
    QString group;
    int index; // the picture that is seen first, from 1
};
