// A step on the way to a dish: what two of it are merged into comes next.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

class UI_ChainLineItem : public Node {
    Q_OBJECT
    REF(QQuickItem, go_Arrow)
    REF(Picture, trans_Icon)
public:
    using Node::Node;
    void SetData(const QString& iconName, bool isShowArrow);

private:
    QString m_iconName;
};
