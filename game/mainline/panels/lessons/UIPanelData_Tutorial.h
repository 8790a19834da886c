// A page of help: how to merge, or what the storage is for.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

enum class TutorialType { none, merge, store };

struct UIPanelData_Tutorial : UIPanelDataBase {
    explicit UIPanelData_Tutorial(TutorialType type)
        : UIPanelDataBase("UIPanel_Tutorial_Merge", UIShowLayer::Popup), tutorialType(type)
    {
    }
    TutorialType tutorialType;
};
