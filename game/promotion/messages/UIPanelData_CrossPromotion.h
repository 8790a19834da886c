// Recommends the game that is promoted. If a message asks for that, it gives its id, and the promotion begins with the
// panel.
#pragma once
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_CrossPromotion : UIPanelDataBase {
    explicit UIPanelData_CrossPromotion(const QString& messageId = {})
        : UIPanelDataBase("UIPanel_CrossPromotion", UIShowLayer::Popup), inAppMessagePackID(messageId)
    {
    }
    QString inAppMessagePackID;
};
