// A volume of the collection book as it stands on its shelf: its sign and its name on the cover. It is grey until the
// player has found something of it.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class BookCover : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().coral)
    LOOK(QString, icon, SetIcon)
    LOOK(QString, name, SetName) // a short one, like a number, is written large
    LOOK(bool, locked, SetLocked)
public:
    static constexpr QSizeF size { 220, 276 };
    explicit BookCover(QQuickItem* parent = nullptr) : UiPainted(size, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 4, 0, 16, 24 }; }

private:
    void PaintSign(QPainter& painter, const UiRamp& cloth) const;
    void PaintLabel(QPainter& painter) const;
};
