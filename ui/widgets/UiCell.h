// A cell of the board with what lies in it.
#pragma once
#include "ui/widgets/UiPainted.h"

class UiCell : public UiPainted {
    Q_OBJECT
    LOOK(QString, icon, SetIcon)      // the item; empty: a free cell
    LOOK(bool, odd, SetOdd)           // every second cell is darker
    LOOK(bool, producer, SetProducer) // makes items when tapped
    LOOK(bool, wanted, SetWanted)     // an order waits for the item
    LOOK(bool, locked, SetLocked)     // under a web
    LOOK(bool, boxed, SetBoxed)       // nobody knows what is in there
    LOOK(bool, selected, SetSelected) // stands above its neighbours
public:
    explicit UiCell(QQuickItem* parent = nullptr);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;

private:
    void PaintFace(QPainter& painter, const QRectF& rect) const;
    void PaintItem(QPainter& painter, const QRectF& rect) const;
};
