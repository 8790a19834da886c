// Opens a picture of the town over the whole screen, with its story.
#pragma once
#include "engine/scene/Stage.h"
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_CollectStoryView : UIPanelDataBase {
    explicit UIPanelData_CollectStoryView(const QString& skin, const QQuickItem* painting = nullptr)
        : UIPanelDataBase("UIPanel_CollectStoryView", UIShowLayer::TopPopup),
          m_skinID(skin),
          from(painting ? painting->mapRectToItem(stage().canvas, painting->boundingRect()) : QRectF())
    {
    }
    QString m_skinID;
    QRectF from; // the place on the canvas out of which the picture grows; empty: it doesn't grow
};
