/*
 * Paints the whole button, icon and text included, as one picture, and asks for it anew when a
 * look property changes or the button is pressed or let go. A press also scales the item, so it
 * shows as movement and as another picture.
 */
#include "ui/widgets/UiButton.h"
#include "engine/Picture.h"
#include "engine/Tween.h"
#include "ui/widgets/UiPaint.h"

REGISTER(UiButton)

UiButton::UiButton(QQuickItem* parent) : TouchItem(parent)
{
    setFlag(ItemHasContents);
    setImplicitSize(214, 120);
    connect(this, &UiButton::lookChanged, this, &QQuickItem::update);
}

void UiButton::onHeld(bool held)
{
    tw::kill(this);
    tw::play(tw::scale(this, held ? .97 : 1, held ? .08 : .18, held ? QEasingCurve::OutQuad : QEasingCurve::OutBack));
    update();
}

QSGNode* UiButton::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    // Whatever paint reads from the button must stand in this key, or buttons that differ would
    // ask for the same picture.
    const QString key = QString("button|%1|%2|%3|%4|%5|%6|%7")
                            .arg(m_ramp.key(), m_text, m_icon, palette().family())
                            .arg(m_px)
                            .arg(m_radius)
                            .arg(isHeld());
    return paintedNode(old, this, key, paint::shadowSpill(10, 20), [this](QPainter& painter) { paint(painter); });
}

void UiButton::paint(QPainter& painter) const
{
    const QRectF rect = boundingRect();
    paint::shadow(painter, rect, m_radius, isHeld() ? 4 : 10, 20);
    paint::sweet(painter, rect, m_radius, m_ramp, isHeld());

    paint::Lettering letters { .size = m_px, .color = m_ramp.dark ? QColor(Qt::white) : palette().ink };
    if (m_ramp.dark) {
        letters.outline = std::max(3., m_px * .08);
        letters.edge = m_ramp.edge;
    }
    const double iconSize = m_icon.isEmpty() ? 0 : m_px * 1.35, gap = m_icon.isEmpty() || m_text.isEmpty() ? 0 : 8;
    const double textWidth = m_text.isEmpty() ? 0 : paint::measure(m_text, letters).width();
    // Icon, gap and text are centred as one row: 62 + 8 + 80 on a width of 214 starts at 32.
    const double left = rect.center().x() - (iconSize + gap + textWidth) / 2;
    // paint::sweet lowers its face by 6 when held, so the row goes down by the same amount.
    const double middle = rect.center().y() - 6 + (isHeld() ? 6 : 0);
    if (iconSize > 0)
        painter.drawImage(QRectF(left, middle - iconSize / 2, iconSize, iconSize), pictureOf({ .address = m_icon }));
    paint::text(painter, { left + iconSize + gap, middle - m_px, textWidth, 2 * m_px }, m_text, letters);
}
