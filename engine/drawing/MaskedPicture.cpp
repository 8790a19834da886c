/*
 * Paints a picture, then erases what lies outside its round corners and the sector that the fill
 * hasn't reached. Each change asks for an update, where paintedNode() gets paint() as a callback.
 */
#include "engine/drawing/MaskedPicture.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(MaskedPicture)

MaskedPicture::MaskedPicture(QQuickItem* parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    connect(this, &MaskedPicture::changed, this, &QQuickItem::update);
}

void MaskedPicture::setFill(double share)
{
    share = std::clamp(share, 0., 1.);
    if (share != std::exchange(m_fill, share))
        emit changed();
}

// What lies outside is painted away: a clip path would leave a jagged edge.
void MaskedPicture::paint(QPainter& painter) const
{
    const QRectF rect = boundingRect();
    paintPicture(painter, rect, { .address = m_source });
    QPainterPath outside;
    outside.addRect(rect.adjusted(-1, -1, 1, 1));
    // Under the path's odd-even rule the overlap of both shapes stays unfilled, so only the rim
    // and corners are erased.
    outside.addRoundedRect(rect, m_radius, m_radius);
    painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
    painter.fillPath(outside, Qt::black);
    if (m_fill < 1) {
        const double reach = std::hypot(rect.width(), rect.height());
        painter.setPen(Qt::NoPen);
        painter.setBrush(Qt::black);
        // Angles are sixteenths of a degree, counterclockwise from three o'clock. A fill of 0.75
        // erases 90 degrees, from the top back to nine o'clock.
        painter.drawPie(QRectF(rect.center() - QPointF(reach, reach), QSizeF(2 * reach, 2 * reach)), 90 * 16,
            qRound(360 * 16 * (1 - m_fill)));
    }
}

QSGNode* MaskedPicture::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    const QString key = m_fill < 1 ? QString() : QStringLiteral("masked|%1|").arg(m_radius) + m_source;
    return paintedNode(old, this, key, {}, [this](QPainter& painter) { paint(painter); });
}
