#include "game/seasons/quick/UI_RotateMergeMoveItem.h"
#include "engine/drawing/Picture.h"
#include "ui/widgets/paint/UiPaint.h"

UI_RotateMergeMoveItem::UI_RotateMergeMoveItem(QQuickItem* parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    setSize({ MergeItem::side, MergeItem::side });
}

void UI_RotateMergeMoveItem::SetData(const MergeItemPtr& item)
{
    m_item = item;
    m_lent = nullptr;
    setObjectName(item->PrefabName());
    Refresh();
}

void UI_RotateMergeMoveItem::Refresh()
{
    const QString icon = m_lent ? QString() : m_item->PrefabName();
    if (icon != std::exchange(m_icon, icon))
        update();
}

void UI_RotateMergeMoveItem::Paint(QPainter& painter, const QString& icon)
{
    paint::ground(painter, { -68, -26, 136, 100 });
    paint::box(painter, { -62, -54, 124, 118 }, 60, QColor(0x7E9FB8));
    const QRectF face(-59, -54, 118, 108);
    paint::box(painter, face, 56, paint::down(face, { { 0, Qt::white }, { 1, QColor(0xD8E9F4) } }));
    paint::box(painter, { -45, -43, 90, 82 }, 42, QColor(0xB5D0E2));
    paint::box(painter, { -42, -40, 84, 76 }, 40, QColor(0xF4FAFD));
    if (!icon.isEmpty())
        paint::icon(painter, { -56, -72, 112, 112 }, "Items[" + icon + "]");
}

QSGNode* UI_RotateMergeMoveItem::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, "beltPlate" + m_icon, {}, [this](QPainter& painter) {
        painter.translate(boundingRect().center());
        Paint(painter, m_icon);
    });
}
