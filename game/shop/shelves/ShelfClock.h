// A dark pill that counts down to the end of an offer, or to new goods. Its right edge stays where it is.
#pragma once
#include "ui/widgets/paint/UiPainted.h"
#include "ui/widgets/words/ClockItem.h"

class ShelfClock : public UiPainted {
    Q_OBJECT
    LOOK(QString, text, SetText)
public:
    explicit ShelfClock(QQuickItem* parent = nullptr);
    void Until(const QDateTime& end); // by the server's clock

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;

private:
    ClockItem m_clock;
};
