#include "game/menu/wallpapers/Painting.h"
#include "engine/Node.h"
#include "engine/Scene.h"
#include "game/shell/GameManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(Painting)

Painting::Painting(QQuickItem* parent) : UiPainted({ 280, 382 }, parent), m_original(new Picture(this))
{
    connect(m_original, &Picture::changed, this, [this] {
        SetPicture(m_original->source());
        if (!picture().isEmpty())
            destroyItem(m_hourglass);
    });
}

void Painting::Show(const QString& name)
{
    GameManager::ShowPicture(m_original, name);
    if (name.isEmpty())
        destroyItem(m_hourglass);
    else if (picture().isEmpty() && !m_hourglass)
        TurnHourglass();
}

void Painting::TurnHourglass()
{
    constexpr double size = 110;
    m_hourglass = new Picture(this);
    m_hourglass->setSource("231b");
    m_hourglass->setSize({ size, size });
    m_hourglass->setPosition(boundingRect().center() - QPointF(size, size) / 2);
    motion::turn(m_hourglass);
}

void Painting::PaintFrame(QPainter& painter, const QRectF& rect, double band)
{
    const auto& c = palette();
    const auto& gold = c.honey;
    paint::box(painter, rect, 22, gold.edge.darker(140));
    const QRectF face = rect.adjusted(4, 4, -4, -9), groove = rect.adjusted(band - 4, band - 4, 4 - band, 4 - band);
    paint::box(painter, face, 19, paint::down(face, { { 0, c.sunTop }, { .3, c.sunFoot }, { 1, gold.lip } }));
    paint::box(painter, groove, 12, gold.edge.darker(120));
    paint::box(painter, groove.adjusted(4, 4, -4, -4), 9, c.fieldShade);
}

static void paintLamp(QPainter& painter, double middle)
{
    const auto& gold = palette().honey;
    painter.fillRect(QRectF(middle - 9, -32, 18, 40), gold.edge);
    paint::box(painter, { middle - 92, -46, 184, 34 }, 17, gold.edge.darker(140));
    paint::box(painter, { middle - 88, -43, 176, 22 }, 11, palette().sunLow);
}

QMarginsF Painting::spill() const { return paint::shadowSpill(22, 30) + QMarginsF(0, lamp() ? 46 : 0, 0, 0); }

void Painting::paint(QPainter& painter, const QRectF& rect) const
{
    paint::shadow(painter, rect, 22, 22, 30, .6);
    PaintFrame(painter, rect, band());
    const QRectF canvas = rect.adjusted(band(), band(), -band(), -band());
    if (!picture().isEmpty()) {
        painter.save();
        painter.setClipRect(canvas);
        const double height = 2 * canvas.width(); // its sky and its foot are for the home page
        paintPicture(painter, { canvas.x(), canvas.y() - (height - canvas.height()) * .42, canvas.width(), height },
            { .address = picture() });
        painter.setOpacity(.1); // glass
        painter.translate(canvas.center() - QPointF(canvas.width() * .3, 0));
        painter.rotate(24);
        painter.fillRect(
            QRectF(-canvas.width() * .17, -canvas.height(), canvas.width() * .34, 2 * canvas.height()), Qt::white);
        painter.restore();
    }
    if (lamp())
        paintLamp(painter, rect.center().x());
}
