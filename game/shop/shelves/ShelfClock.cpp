#include "game/shop/shelves/ShelfClock.h"

REGISTER(ShelfClock)

ShelfClock::ShelfClock(QQuickItem* parent) : UiPainted({ 200, 52 }, parent)
{
    connect(&m_clock, &ClockItem::changed, this, [this] { SetText(m_clock.text()); });
}

void ShelfClock::Until(const QDateTime& end) { m_clock.RefreshEndTime(end); }

void ShelfClock::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const paint::Lettering letters { .size = 32, .color = c.lamp, .weight = QFont::DemiBold };
    const auto words = paint::set(text(), letters, { .width = rect.width() - 68, .lines = 1, .least = 22 });
    const double width = words.area.width() + 68;
    const QRectF pill = rect.adjusted(rect.width() - width, 0, 0, 0);
    paint::box(painter, pill, pill.height() / 2, c.bark.darker(125));
    paint::icon(painter, { pill.x() + 12, pill.center().y() - 18, 36, 36 }, "23f0");
    paint::words(painter, { pill.x() + 52, pill.y(), words.area.width(), pill.height() }, words, letters);
}
