#include "game/menu/wallpapers/Painting.h"
#include "engine/scene/Node.h"
#include "engine/scene/Scene.h"
#include "game/shell/GameManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(Painting)

Painting::Painting(QQuickItem* parent) : UiGoldFrame(parent), m_original(new Picture(this))
{
    SetTall(2);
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

static void paintLamp(QPainter& painter, double middle)
{
    const auto& gold = palette().honey;
    painter.fillRect(QRectF(middle - 9, -32, 18, 40), gold.edge);
    paint::box(painter, { middle - 92, -46, 184, 34 }, 17, gold.edge.darker(140));
    paint::box(painter, { middle - 88, -43, 176, 22 }, 11, palette().sunLow);
}

QMarginsF Painting::spill() const { return UiGoldFrame::spill() + QMarginsF(0, lamp() ? 46 : 0, 0, 0); }

void Painting::paint(QPainter& painter, const QRectF& rect) const
{
    UiGoldFrame::paint(painter, rect);
    if (lamp())
        paintLamp(painter, rect.center().x());
}
