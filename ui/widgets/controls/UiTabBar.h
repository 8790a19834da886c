// The main menu's wooden bar. The chosen tab is wider, higher and cream; its picture grows. Make the item as high as
// the bar and the screen's rounded foot together: the wood fills it, the tabs stay at the top.
#pragma once
#include "ui/widgets/controls/UiChoice.h"

class UiTabBar : public UiChoice {
    Q_OBJECT
    LOOK(QStringList, icons, SetIcons)
public:
    static constexpr double usualHeight = 176;
    explicit UiTabBar(QQuickItem* parent = nullptr);
    QQuickItem* PictureOf(int tab) const;

protected:
    void Arrange() override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
};
