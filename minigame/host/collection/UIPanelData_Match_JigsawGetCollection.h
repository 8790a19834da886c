// A picture of the jigsaw is finished: it goes into the collection.
#pragma once
#include "ui/panels/UIPanelDataBase.h"
#include <QRectF>

struct UIPanelData_Match_JigsawGetCollection : UIPanelDataBase {
    explicit UIPanelData_Match_JigsawGetCollection(const QString& id, const QRectF& place = {})
        : UIPanelDataBase("UIPanel_Match_JigsawGetCollection", UIShowLayer::Popup), m_id(id), place(place)
    {
    }
    QString m_id; // of the picture
    QRectF place; // on the canvas, from which its frame comes; empty: it grows out of nothing
};
