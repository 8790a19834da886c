// Outlined lettering for names, numbers and headings. Too wide for its item, it shrinks to 70 %, then wraps.
#pragma once
#include "ui/widgets/words/UiText.h"

class UiTitle : public UiText {
    Q_OBJECT
    LOOK(QColor, edge, SetEdge, palette().ink)
    LOOK(double, outline, SetOutline, 4)
public:
    explicit UiTitle(QQuickItem* parent = nullptr);

protected:
    paint::Lettering lettering() const override;
    QMarginsF spill() const override;
};
