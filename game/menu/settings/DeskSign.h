// An enamel sign on the settings' desk. A tap opens what stands on it.
#pragma once
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPainted.h"

class DeskSign : public UiClickable {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().blue)
    LOOK(QString, icon, SetIcon)
    LOOK(QString, text, SetText)
public:
    explicit DeskSign(QQuickItem* parent = nullptr);

signals:
    void lookChanged();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
};
