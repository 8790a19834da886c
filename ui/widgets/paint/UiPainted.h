// Base of the widgets that are one painted picture. What a widget declares with LOOK makes up its look: items that look
// the same share one picture, and a change paints anew.
#pragma once
#include "ui/widgets/paint/UiPaint.h"
#include <QQuickItem>

// LOOK(QString, text, SetText): a property with a getter and a setter, and its start value where it needs one.
#define LOOK(T, name, Set, ...)                               \
    Q_PROPERTY(T name READ name WRITE Set NOTIFY lookChanged) \
public:                                                       \
    const T& name() const { return m_##name; }                \
    void Set(const T& value)                                  \
    {                                                         \
        if (value == m_##name)                                \
            return;                                           \
        m_##name = value;                                     \
        emit lookChanged();                                   \
    }                                                         \
                                                              \
private:                                                      \
    T m_##name { __VA_ARGS__ };

QString lookOf(const QObject* widget); // all that the widget declares with LOOK

class UiPainted : public QQuickItem {
    Q_OBJECT
public:
    explicit UiPainted(QSizeF size, QQuickItem* parent);

signals:
    void lookChanged();

protected:
    virtual void paint(QPainter& painter, const QRectF& rect) const = 0; // in canvas units
    virtual QMarginsF spill() const { return {}; }                       // room around the item, for shadows
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
};
