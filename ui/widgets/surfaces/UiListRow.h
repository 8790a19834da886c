// A row of a list: someone's round portrait with a badge, two lines, and room for a button at the right.
//
//   UiListRow { icon: "1f475-1f3fb"; badge: "2"; title: "Victoria"; text: "Level 27"; UiButton { … } }
#pragma once
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPainted.h"

class UiListRow : public UiClickable {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().honey) // of the portrait's ring
    LOOK(QString, icon, SetIcon)
    LOOK(UiRamp, badgeRamp, SetBadgeRamp, palette().honey)
    LOOK(QString, badge, SetBadge)
    LOOK(QString, title, SetTitle)
    LOOK(QString, text, SetText)
public:
    explicit UiListRow(QQuickItem* parent = nullptr);

signals:
    void lookChanged();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
};
