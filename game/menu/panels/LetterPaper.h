// The paper of an air mail letter, as it hangs out of the slot of a pillar box.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class LetterPaper : public UiPainted {
    Q_OBJECT
public:
    explicit LetterPaper(QQuickItem* parent = nullptr) : UiPainted({ 820, 956 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(18, 30); }
};
