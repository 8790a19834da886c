// Before a piece of the jigsaw is played.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIpanelData_Match_JigsawStart : UIPanelDataBase {
    UIpanelData_Match_JigsawStart(int group, int index)
        : UIPanelDataBase("UIPanel_Match_JigsawStart", UIShowLayer::Popup), group(group), index(index)
    {
    }
    int group, index; // picture and piece
};
