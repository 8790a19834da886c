// A card that looks like a stamp, torn off its sheet. It is painted once and shared, as all widgets are.
#pragma once
#include "ui/widgets/surfaces/UiCard.h"

class StampCard : public UiCard {
    Q_OBJECT
public:
    using UiCard::UiCard;

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
