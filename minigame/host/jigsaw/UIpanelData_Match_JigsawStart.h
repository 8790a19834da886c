// Opens the panel for a piece of the jigsaw, before its level is played.
#pragma once
#include "ui/panels/UIPanelDataBase.h"
#include <QRectF>

struct UIpanelData_Match_JigsawStart : UIPanelDataBase {
    UIpanelData_Match_JigsawStart(int group, int index, const QRectF& place = {})
        : UIPanelDataBase("UIPanel_Match_JigsawStart", UIShowLayer::Popup), group(group), index(index), place(place)
    {
    }
    int group, index; // picture and piece
    QRectF place;     // where the piece lies on the canvas: it is lifted from there
};
