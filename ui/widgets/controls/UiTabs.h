// The tabs inside a panel.
//
//   UiTabs { id: tabs; labels: ["Options", "Friends", "Mail"]; badges: ["", "", "2"] }
//
//   tabs->onChange = [this](int tab) { ShowPage(tab); };
#pragma once
#include "ui/widgets/controls/UiChoice.h"

class UiTabs : public UiChoice {
    Q_OBJECT
public:
    explicit UiTabs(QQuickItem* parent = nullptr);

protected:
    void Arrange() override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
};
