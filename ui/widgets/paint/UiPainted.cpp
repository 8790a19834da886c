/*
 * Joins a widget's LOOK values into a text key under which its picture is shared; lookChanged asks
 * for an update, and updatePaintNode then builds the key anew.
 */
#include "ui/widgets/paint/UiPainted.h"
#include "engine/drawing/Fonts.h"
#include "engine/drawing/Picture.h"
#include <QMetaProperty>

QString lookOf(const QObject* widget)
{
    const auto* meta = widget->metaObject();
    const int changed = meta->indexOfSignal("lookChanged()");
    QString look = meta->className();
    // Starts behind QQuickItem's own properties, and the common notify signal picks out the LOOK
    // ones. A type without a conversion to QString would add only an empty part.
    for (int i = QQuickItem::staticMetaObject.propertyCount(); i < meta->propertyCount(); ++i) {
        const auto property = meta->property(i);
        if (property.notifySignalIndex() == changed)
            look += QChar(0x1f) + property.read(widget).toString();
    }
    return look;
}

UiPainted::UiPainted(QSizeF size, QQuickItem* parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    setImplicitSize(size.width(), size.height());
    connect(this, &UiPainted::lookChanged, this, &QQuickItem::update);
    connect(&fonts(), &Fonts::changed, this, &UiPainted::lookChanged); // another language: texts have other widths
}

QSGNode* UiPainted::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, lookOf(this), spill(), [this](QPainter& painter) { paint(painter, boundingRect()); });
}
