// A picture of the jigsaw is finished: it goes into the collection.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_Match_JigsawGetCollection : UIPanelDataBase {
    explicit UIPanelData_Match_JigsawGetCollection(const QString& id)
        : UIPanelDataBase("UIPanel_Match_JigsawGetCollection", UIShowLayer::Popup), m_id(id)
    {
    }
    QString m_id; // of the picture
};
