// A cell of the board with what lies in it.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

namespace paint {

// What a cell and the things on it are painted of, in a square of 150.
enum class CellFace { Plain, Wanted, Sunny, Locked, Boxed };
void cell(QPainter& painter, CellFace face, bool odd);
void selection(QPainter& painter, bool isLocked); // lies over a cell and reaches `selectionGlow` beyond it
constexpr double selectionGlow = 40;
void onCell(QPainter& painter, const QString& icon, double size, double opacity = 1); // with the shadow it stands on
constexpr int boxLooks = 3;
void boxOnCell(QPainter& painter, int look = 0);
void webOnCell(QPainter& painter);

}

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
};
