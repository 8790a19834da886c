// The third page of the widget sheet: a stall with goods, each sold once.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/controls/UiButton.h"

class SheetShop : public Node {
    Q_OBJECT
    Q_PROPERTY(QList<QQuickItem*> goods MEMBER goods) // the price buttons of the goods
    REF(UiButton, gift)
public:
    QList<QQuickItem*> goods;
    std::function<void()> onGift;
    void onCreated() override;
};
