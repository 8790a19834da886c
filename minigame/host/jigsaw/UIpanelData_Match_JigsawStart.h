// Before a piece of the jigsaw is played.
#pragma once
#include "ui/panels/UIPanelDataBase.h"
#include <QRectF>

struct UIpanelData_Match_JigsawStart : UIPanelDataBase {
    UIpanelData_Match_JigsawStart(int group, int index, const QRectF& place = {})
        : UIPanelDataBase("UIPanel_Match_JigsawStart", UIShowLayer::Popup), group(group), index(index), place(place)
    {
    }
    int group, index; // picture and piece
    QRectF place;     // where it lies, on the canvas: from there it is lifted
};
