// A picture of the jigsaw is finished: it goes into the collection.
#pragma once
#include "ui/panels/UIPanelDataBase.h"
#include <QRectF>

struct UIPanelData_Match_JigsawGetCollection : UIPanelDataBase {
    explicit UIPanelData_Match_JigsawGetCollection(const QString& id, const QRectF& place = {})
        : UIPanelDataBase("UIPanel_Match_JigsawGetCollection", UIShowLayer::Popup), m_id(id), place(place)
    {
    }
    QString m_id; // the picture's id
    QRectF place; // where the picture's frame comes from, on the canvas; empty: the frame grows out of nothing
};
